import type { AppAction } from '#/state/actions';
import { GET_BALANCE_DETAILS_SUCCESS, type GiftCardInfo, updateBalance } from '#/state/actions/giftCards/giftCard';
import { SET_CARD_NAME_SUCCESS } from '#/state/actions/giftCards/giftCardDetail';
import { REMOVE_GIFT_CARDS_SUCCESS } from '#/state/actions/pay/checkoutDetails';

/** What changes single cards, in each of the lists that hold them. */
export const CARD_CHANGES = [GET_BALANCE_DETAILS_SUCCESS, SET_CARD_NAME_SUCCESS, REMOVE_GIFT_CARDS_SUCCESS] as const;

/** The cards after an action; the very same where it changes none. */
export function followCardChange(giftCards: readonly GiftCardInfo[], action: AppAction): readonly GiftCardInfo[] {
  switch (action.type) {
    case GET_BALANCE_DETAILS_SUCCESS:
      return updateBalance(action.details, action.giftCardID, giftCards);
    case SET_CARD_NAME_SUCCESS: {
      const { modifyGiftCardResponse, alias, giftCardID } = action;
      return updateBalance(modifyGiftCardResponse, giftCardID, giftCards).map(card =>
        card.giftCardID === giftCardID ? { ...card, alias } : card,
      );
    }
    case REMOVE_GIFT_CARDS_SUCCESS:
      return giftCards.filter(({ giftCardID }) => giftCardID !== action.giftCardID.giftCardId);
    default:
      return giftCards;
  }
}
