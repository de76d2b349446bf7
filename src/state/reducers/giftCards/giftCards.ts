import type { AppAction } from '#/state/actions';
import { GET_BALANCE_DETAILS_SUCCESS, type GiftCardInfo, updateBalance } from '#/state/actions/giftCards/giftCard';
import * as list from '#/state/actions/giftCards/giftCardList';
import { REMOVE_GIFT_CARDS_SUCCESS } from '#/state/actions/pay/checkoutDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle } from '#/state/reducers/attempt';

type GiftCardsState = Attempt & {
  /** Nothing until they have been loaded; a load that fails takes none away. */
  giftCards: readonly GiftCardInfo[] | null;
};

const initialState: GiftCardsState = { ...idle, giftCards: null };

export function giftCardReducer(state = initialState, action: AppAction): GiftCardsState {
  const { giftCards } = state;
  switch (action.type) {
    case list.LOAD_GIFTCARD:
      return { ...state, isLoading: true };
    case list.LOAD_GIFTCARD_SUCCESS:
      return { ...idle, giftCards: action.giftCards };
    case list.LOAD_GIFTCARD_FAILURE:
      return { ...state, ...failed(action.error) };
    case GET_BALANCE_DETAILS_SUCCESS:
      return { ...state, giftCards: giftCards && updateBalance(action.details, action.giftCardID, giftCards) };
    case list.MODIFY_ALIAS_GIFT_CARD_SUCCESS: {
      const { modifyResponse, alias, giftCardID } = action;
      const named = giftCards?.map(card => (card.giftCardID === giftCardID ? { ...card, alias } : card));
      return { ...state, giftCards: named ? updateBalance(modifyResponse, giftCardID, named) : null };
    }
    case REMOVE_GIFT_CARDS_SUCCESS: {
      const { giftCardId } = action.giftCardID;
      return { ...state, giftCards: giftCards?.filter(({ giftCardID }) => giftCardID !== giftCardId) ?? null };
    }
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
