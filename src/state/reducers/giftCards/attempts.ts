// What the customer is waiting for. Each page of the gift cards has a slice that says whether it is under way, and how it failed.

import { type AddPhysicalGiftCardFlow, RuvoAppState } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import * as add from '#/state/actions/giftCards/addGiftCard';
import * as balance from '#/state/actions/giftCards/giftCard';
import * as detail from '#/state/actions/giftCards/giftCardDetail';
import { LOAD_GIFTCARD } from '#/state/actions/giftCards/giftCardList';
import * as removal from '#/state/actions/giftCards/removeGiftCard';
import * as virtual from '#/state/actions/giftCards/virtualGiftCard';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { APP_STATE_UPDATE } from '#/state/actions/session/session';
import { type Attempt, attemptOf, failed, idle } from '#/state/reducers/attempt';

/** What failed is nothing to who opens the page anew, or has left the app since. What fails while they are away waits for them. */
const isRead = (action: AppAction) =>
  action.type === APP_STATE_UPDATE
    ? action.ruvoAppState === RuvoAppState.BACKGROUND
    : action.type === LOAD_GIFTCARD && !('isUnseen' in action);

/** Balance, name and first place of one card. */
export const balanceReducer = attemptOf({
  starts: [balance.GET_BALANCE_DETAILS, detail.SET_PRIMARY_CARD, detail.SET_CARD_NAME],
  fails: [balance.GET_BALANCE_DETAILS_FAILURE, detail.SET_PRIMARY_CARD_FAILURE, detail.SET_CARD_NAME_FAILURE],
  ends: [balance.GET_BALANCE_DETAILS_SUCCESS, detail.SET_PRIMARY_CARD_SUCCESS, detail.SET_CARD_NAME_SUCCESS],
  forgets: isRead,
});

export const removeCardReducer = attemptOf({
  starts: [removal.REMOVE_CARD, removal.REMOVE_PROFILE_GIFT_CARD],
  fails: [removal.REMOVE_CARDS_FAILURE, removal.REMOVE_PROFILE_GIFT_CARD_FAILURE],
  ends: [removal.REMOVE_CARDS_SUCCESS, removal.REMOVE_PROFILE_GIFT_CARDS_SUCCESS],
  forgets: isRead,
});

export const virtualGiftCardReducer = attemptOf({
  starts: [virtual.POST_VIRTUAL_GIFT_CARD],
  fails: [virtual.POST_VIRTUAL_GIFT_CARD_FAILURE],
  ends: [virtual.POST_VIRTUAL_GIFT_CARD_SUCCESS, virtual.POST_VIRTUAL_GIFT_CARD_RESET],
});

type AddState = Attempt & {
  /** Where the customer set out, and returns to. */
  readonly giftCardAddedFrom?: AddPhysicalGiftCardFlow;
};

export function addGiftCardReducer(state: AddState = idle, action: AppAction): AddState {
  switch (action.type) {
    // Loading lasts until the card is linked. A customer who opens the form anew meanwhile doesn't wait for that.
    case add.ADD_GIFT_CARD:
      return { ...state, isLoading: true };
    case add.ADD_GIFT_CARD_FAIL:
    case add.LINK_GIFT_CARD_FAIL:
      return { ...state, ...failed(action.error) };
    case add.LINK_GIFT_CARD_SUCCESS:
      return { ...state, isLoading: false };
    case add.ADD_GIFT_CARD_FROM:
      return { ...state, giftCardAddedFrom: action.giftCardAddedFrom };
    case add.RESET_GIFT_CARD:
      return { ...idle, giftCardAddedFrom: action.giftCardAddedFrom };
    case LOGOUT_SUCCESS:
      return idle;
    default:
      return state;
  }
}
