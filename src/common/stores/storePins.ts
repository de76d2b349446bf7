import type { PinLook } from '#/platform/map';
import addressPinImage from '../../images/map-pins/addressPin.png';
import selectedStorePinImage from '../../images/map-pins/selectedStorePin.png';
import storePinImage from '../../images/map-pins/storePin.png';

export const storePin: PinLook = { source: storePinImage, width: 32, height: 39 };
export const selectedStorePin: PinLook = { source: selectedStorePinImage, width: 40, height: 49 };
/** Where an order is brought. */
export const addressPin: PinLook = { source: addressPinImage, width: 40, height: 49 };
