import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { GET_BALANCE_DETAILS_SUCCESS, type GiftCardInfo, updateBalance } from '#/state/actions/giftCards/giftCard';
import * as checkout from '#/state/actions/pay/checkoutDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type CheckoutState = {
  isLoading: boolean;
  /** The words of the last failed load. */
  error: string | null;
  /** All that is known of it. */
  failure: ApiError | null;
  details: checkout.CheckoutDetails | null;
};

const initialState: CheckoutState = { isLoading: false, error: null, failure: null, details: null };

const changeGiftCards = (
  state: CheckoutState,
  change: (giftCards: readonly GiftCardInfo[]) => readonly GiftCardInfo[],
): CheckoutState =>
  state.details
    ? { ...state, details: { ...state.details, giftCards: change(state.details.giftCards) }, isLoading: false }
    : { ...state, isLoading: false };

export function checkoutReducer(state = initialState, action: AppAction): CheckoutState {
  switch (action.type) {
    case checkout.GET_CHECKOUT_DETAILS:
      return { ...state, isLoading: true, error: null, failure: null };
    case checkout.GET_CHECKOUT_DETAILS_SUCCESS:
      return { ...state, details: action.details, isLoading: false };
    case checkout.GET_CHECKOUT_DETAILS_FAILURE:
      return { ...state, error: action.error.description ?? null, failure: action.error, isLoading: false };
    case GET_BALANCE_DETAILS_SUCCESS: {
      const { details } = state;
      if (!details || !action.details || !action.giftCardID) return state;
      const giftCards = updateBalance(action.details, action.giftCardID, details.giftCards);
      return { ...state, details: { ...details, giftCards } };
    }
    case checkout.MODIFY_GIFT_CARD_SUCCESS: {
      const { modifyResponse, alias, giftCardID } = action;
      return changeGiftCards(state, giftCards =>
        updateBalance(modifyResponse, giftCardID, giftCards).map(card =>
          card.giftCardID === giftCardID ? { ...card, alias } : card,
        ),
      );
    }
    case checkout.REMOVE_GIFT_CARDS_SUCCESS: {
      const { giftCardId } = action.giftCardID;
      return changeGiftCards(state, giftCards => giftCards.filter(({ giftCardID }) => giftCardID !== giftCardId));
    }
    case checkout.RELOAD_DATA:
      return { ...state };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
