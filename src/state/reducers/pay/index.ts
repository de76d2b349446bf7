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

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof paySlices> {}
}
