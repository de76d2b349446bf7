import type { AppAction } from '#/state/actions';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import * as list from '#/state/actions/giftCards/giftCardList';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle } from '#/state/reducers/attempt';
import { followCardChange } from './heldCards';

type GiftCardsState = Attempt & {
  /** Nothing until they have been loaded; a load that fails takes none away. */
  giftCards: readonly GiftCardInfo[] | null;
};

const initialState: GiftCardsState = { ...idle, giftCards: null };

export function giftCardReducer(state = initialState, action: AppAction): GiftCardsState {
  switch (action.type) {
    case list.LOAD_GIFTCARD:
      return { ...state, isLoading: true };
    case list.LOAD_GIFTCARD_SUCCESS:
      return { ...idle, giftCards: action.giftCards };
    case list.LOAD_GIFTCARD_FAILURE:
      return { ...state, ...failed(action.error) };
    case LOGOUT_SUCCESS:
      return initialState;
    default: {
      const giftCards = state.giftCards && followCardChange(state.giftCards, action);
      return giftCards === state.giftCards ? state : { ...state, giftCards };
    }
  }
}
