/*
 * Holds the customer's gift cards, how their loading stands, and the new names still waiting for
 * an answer. The load actions are handled by the reducer itself; other actions, save logout, pass
 * through both followCardChange and followNames. A successful rename therefore changes the card
 * and leaves the queue in one step.
 */
import type { AppAction } from '#/state/actions';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import { SET_CARD_NAME, SET_CARD_NAME_FAILURE, SET_CARD_NAME_SUCCESS } from '#/state/actions/giftCards/giftCardDetail';
import * as list from '#/state/actions/giftCards/giftCardList';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle } from '#/state/reducers/attempt';
import { followCardChange } from './heldCards';

type GiftCardsState = Attempt & {
  /** Nothing until they have been loaded; a load that fails takes none away. */
  giftCards: readonly GiftCardInfo[] | null;
  /** The names that the gateway has yet to answer, oldest first. */
  openNames: readonly { giftCardID: number; alias: string }[];
};

const initialState: GiftCardsState = { ...idle, giftCards: null, openNames: [] };

/**
 * Answers carry no check against the queue: whichever comes, the oldest name goes. With two names
 * open, one answer leaves the second, so this relies on answers coming in the order of the
 * requests.
 */
function followNames(openNames: GiftCardsState['openNames'], action: AppAction) {
  switch (action.type) {
    case SET_CARD_NAME:
      return [...openNames, action];
    case SET_CARD_NAME_SUCCESS:
    case SET_CARD_NAME_FAILURE:
      return openNames.slice(1);
    default:
      return openNames;
  }
}

export function giftCardReducer(state = initialState, action: AppAction): GiftCardsState {
  switch (action.type) {
    case list.LOAD_GIFTCARD:
      return { ...state, isLoading: true };
    case list.LOAD_GIFTCARD_SUCCESS:
      // Only the attempt is put back to idle; openNames survives, as a name may still be open
      // while the list is loaded.
      return { ...state, ...idle, giftCards: action.giftCards };
    case list.LOAD_GIFTCARD_FAILURE:
      return { ...state, ...failed(action.error) };
    case LOGOUT_SUCCESS:
      return initialState;
    default: {
      // Null stays null here, so a change to a card can't pass for a loaded list.
      const giftCards = state.giftCards && followCardChange(state.giftCards, action);
      const openNames = followNames(state.openNames, action);
      // Both helpers return the same array for actions that don't concern them, so comparing
      // references is enough to keep the state object and spare its readers an update.
      const isSame = giftCards === state.giftCards && openNames === state.openNames;
      return isSame ? state : { ...state, giftCards, openNames };
    }
  }
}
