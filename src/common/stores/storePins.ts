import type { PinLook } from '#/platform/map';
import addressPinImage from '../../images/map-pins/addressPin.png';
import selectedStorePinImage from '../../images/map-pins/selectedStorePin.png';
import storePinImage from '../../images/map-pins/storePin.png';

// Each picture leaves room for a finger around the pin: a phone's map hears touches on the picture alone.
export const storePin: PinLook = { source: storePinImage, width: 44, height: 44 };
export const selectedStorePin: PinLook = { source: selectedStorePinImage, width: 44, height: 49 };
/** Where an order is brought. */
export const addressPin: PinLook = { source: addressPinImage, width: 44, height: 49 };
