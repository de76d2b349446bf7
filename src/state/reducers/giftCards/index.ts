/*
 * Gathers the gift card reducers under the names of their slices and merges these into RootState.
 * The slices share no state, but several answer the same actions: a new card name, for one,
 * reaches both giftCards and giftCardDetail.
 */
import type { SlicesOf } from '#/state/storeRef';
import { addGiftCardReducer, balanceReducer, removeCardReducer, virtualGiftCardReducer } from './attempts';
import { giftCardReducer } from './giftCards';
import { giftCardTransactionReducer } from './giftCardTransaction';
import { reloadAlertReducer, reloadRuleReducer } from './reload';

export const giftCardsSlices = {
  giftCards: giftCardReducer,
  giftCardDetail: balanceReducer,
  giftCardTransaction: giftCardTransactionReducer,
  removedCard: removeCardReducer,
  addNewGiftCard: addGiftCardReducer,
  virtualGiftCard: virtualGiftCardReducer,
  reloadRule: reloadRuleReducer,
  reloadAlert: reloadAlertReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof giftCardsSlices> {}
}
