import type { SlicesOf } from '#/state/storeRef';
import { giftCardReducer } from './giftCards';
import { giftCardTransactionReducer } from './giftCardTransaction';
import { reloadAlertReducer, reloadRuleReducer } from './reload';
import { addGiftCardReducer, balanceReducer, removeCardReducer, virtualGiftCardReducer } from './wishes';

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
