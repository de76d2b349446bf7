/*
 * Ties the names of the payment pages to their screens and paths. All the screens come from one
 * module that is imported dynamically, so loading this table doesn't load them.
 */
import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

/**
 * The names given to `payScreen` are exports of that module, so renaming one there means changing
 * it here.
 */
export const payScreen = later(() => import('./screens'));

/**
 * `satisfies` checks the entries against `AppRoutes` yet keeps the exact route names in the type.
 */
export const payRoutes = {
  AddCreditCard: { screen: payScreen('AddCreditCardScreen'), path: 'base/add-credit-card' },
  AddInAppCreditCard: { screen: payScreen('AddInAppCreditCardScreen'), path: 'base/add-inapp-credit-card' },
  EditCreditCard: {
    screen: payScreen('EditCreditCardScreen'),
    path: 'base/src/profile/manage-credit-cards/edit-credit-card/EditCreditCardScreen',
  },
  EditDefaultPaymentMethod: {
    screen: payScreen('EditDefaultPaymentScreen'),
    path: 'base/src/profile/edit-payment-type/EditDefaultPaymentScreen',
  },
  ManageCreditCards: {
    screen: payScreen('ManageCreditCardsScreen'),
    path: 'base/src/profile/manage-credit-cards/ManageCreditCardsScreen',
  },
  OtpVerification: { screen: payScreen('OtpVerificationScreen'), path: 'base/otp-verification' },
  PaymentMethodsLanding: {
    screen: payScreen('PaymentMethodsLandingScreen'),
    path: 'base/src/pay/payment-method/PaymentMethodsLandingScreen',
  },
} satisfies AppRoutes;
