/*
 * Gathers the reducers for checkout, cards, payment methods and the rewards card under their keys
 * in RootState, and lists the action types that start and end loading for payment work.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { checkoutReducer } from './checkout';
import { creditCardReducer, editCreditCardReducer, inAppCreditCardReducer } from './creditCard';
import { paymentMethodReducer } from './paymentMethods';
import { googleWalletPassReducer, rewardCardReducer } from './rewardCard';

export const paySlices = {
  checkout: checkoutReducer,
  creditCard: creditCardReducer,
  editCreditCard: editCreditCardReducer,
  googleWalletPass: googleWalletPassReducer,
  inAppCreditCard: inAppCreditCardReducer,
  paymentMethods: paymentMethodReducer,
  rewardCard: rewardCardReducer,
};

/**
 * This list stands apart from the isLoading flags of the slices. REMOVE_IN_APP_CREDIT_CARD is a
 * start here, for example, while creditCardReducer only notes which card is to go. A renamed
 * action type must be renamed here as well, as these are plain strings.
 */
export const payLoading: LoadingTable = {
  starts: [
    'CHECKOUT_PAY_NOW',
    'REMOVE_CREDIT_CARD',
    'REMOVE_IN_APP_CREDIT_CARD',
    'REMOVE_FUEL_IN_APP_CREDIT_CARD',
    'ADD_DEFAULT_PAYMENT_TYPE',
    'PIN_CARD_TO_FRONT',
    'GENERATE_GOOGLE_WALLET_PASS',
  ],
  ends: [
    'GET_PAYMENT_METHOD_FAILURE',
    'REMOVE_CREDIT_CARD_SUCCESS',
    'REMOVE_CREDIT_CARD_FAILURE',
    'REMOVE_IN_APP_CREDIT_CARD_SUCCESS',
    'REMOVE_IN_APP_CREDIT_CARD_FAILURE',
    'ADD_DEFAULT_PAYMENT_TYPE_SUCCESS',
    'ADD_DEFAULT_PAYMENT_TYPE_FAILURE',
    'PIN_CARD_TO_FRONT_SUCCESS',
    'PIN_TO_FRONT_FAILURE',
    'GENERATE_GOOGLE_WALLET_PASS_SUCCESS',
    'GENERATE_GOOGLE_WALLET_PASS_FAILURE',
  ],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof paySlices> {}
}
