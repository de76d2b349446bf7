export { AgeRestrictionWarningScreen } from './age-restriction/AgeRestrictionWarning';
export { ChangeDeliveryLocationScreen } from './change-location/ChangeDeliveryLocation';
export { CheckoutPaymentOptionsScreen } from './payment-options/CheckoutPaymentOptions';
export { OrderStorePickupCheckoutScreen } from './pickup-option/OrderStorePickupCheckout';
export { PickupScheduleScreen } from './pickup-schedule/PickupSchedule';
export { TripOptionsScreen } from './trip-options/TripOptions';
