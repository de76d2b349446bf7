/*
 * Pairs each store pin's image with its drawn size; the selected one is larger, 40 by 49.
 */
import selectedStorePinImage from '../images/map-pins/selectedStorePin.png';
import storePinImage from '../images/map-pins/storePin.png';
import type { PinLook } from '../platform/map';

export const storePin: PinLook = { source: storePinImage, width: 32, height: 39 };
export const selectedStorePin: PinLook = { source: selectedStorePinImage, width: 40, height: 49 };
