export { AdditionalInformationScreen } from './AdditionalInformation';
export { AvailableDeliveryAreaScreen } from './AvailableDeliveryArea';
export { DeliveryLocationScreen } from './DeliveryLocation';
export { DeliveryOptionScreen } from './DeliveryOption';
export { AddressNotInRangeScreen, DeliveryUnavailableScreen } from './DeliveryRefusal';
