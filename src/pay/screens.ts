export { AddCreditCardScreen } from './credit-card/AddCreditCard';
export { AddInAppCreditCardScreen } from './credit-card/AddInAppCreditCard';
export { EditDefaultPaymentScreen } from './default-payment/EditDefaultPayment';
export { EditCreditCardScreen } from './manage-credit-cards/EditCreditCard';
export { ManageCreditCardsScreen } from './manage-credit-cards/ManageCreditCards';
export { PaymentMethodsLandingScreen } from './PaymentMethodsLandingScreen';
export { PayScreen } from './PayScreen';
export { OtpVerificationScreen } from './passcode/OtpVerification';
