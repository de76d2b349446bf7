export { DeliveryOptionScreen } from './DeliveryOption';
