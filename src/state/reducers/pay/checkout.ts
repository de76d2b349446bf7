/*
 * Holds the checkout details with the state of their loading, and keeps the gift cards in them up
 * to date between loads. A new load clears the last failure but leaves the old details in place,
 * and so does a failed one.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import * as checkout from '#/state/actions/pay/checkoutDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { followCardChange } from '#/state/reducers/giftCards/heldCards';

type CheckoutState = {
  isLoading: boolean;
  /** The words of the last failed load. */
  error: string | null;
  /** All that is known of it. */
  failure: ApiError | null;
  details: checkout.CheckoutDetails | null;
};

const initialState: CheckoutState = { isLoading: false, error: null, failure: null, details: null };

export function checkoutReducer(state = initialState, action: AppAction): CheckoutState {
  switch (action.type) {
    case checkout.GET_CHECKOUT_DETAILS:
      return { ...state, isLoading: true, error: null, failure: null };
    case checkout.GET_CHECKOUT_DETAILS_SUCCESS:
      return { ...state, details: action.details, isLoading: false };
    case checkout.GET_CHECKOUT_DETAILS_FAILURE:
      return { ...state, error: action.error.description ?? null, failure: action.error, isLoading: false };
    // Same content in a new object, so that a comparison by reference sees a change.
    case checkout.RELOAD_DATA:
      return { ...state };
    case LOGOUT_SUCCESS:
      return initialState;
    // Any other action may concern a gift card. Without details there is nothing to follow, and
    // when followCardChange returns the very same list, the state object stays the same too.
    default: {
      const { details } = state;
      const giftCards = details && followCardChange(details.giftCards, action);
      return giftCards && giftCards !== details.giftCards ? { ...state, details: { ...details, giftCards } } : state;
    }
  }
}
