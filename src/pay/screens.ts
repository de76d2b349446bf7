export { PaymentMethodsLandingScreen } from './PaymentMethodsLandingScreen';
