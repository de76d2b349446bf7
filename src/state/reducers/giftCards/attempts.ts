// What the customer is waiting for. Each page of the gift cards has a slice that says whether it is under way, and how it failed.

import type { AddPhysicalGiftCardFlow } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import * as add from '#/state/actions/giftCards/addGiftCard';
import * as balance from '#/state/actions/giftCards/giftCard';
import * as detail from '#/state/actions/giftCards/giftCardDetail';
import { LOAD_GIFTCARD } from '#/state/actions/giftCards/giftCardList';
import * as removal from '#/state/actions/giftCards/removeGiftCard';
import * as virtual from '#/state/actions/giftCards/virtualGiftCard';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle, underWay } from '#/state/reducers/attempt';

/** A page that is opened anew has nothing to do with what failed before. */
const startAnew = (state: Attempt): Attempt => (state.error ? { ...state, error: null } : state);

/** Balance, name and first place of one card. */
export function balanceReducer(state = idle, action: AppAction): Attempt {
  switch (action.type) {
    case balance.GET_BALANCE_DETAILS:
    case detail.SET_PRIMARY_CARD:
    case detail.SET_CARD_NAME:
      return underWay;
    case balance.GET_BALANCE_DETAILS_FAILURE:
    case detail.SET_PRIMARY_CARD_FAILURE:
    case detail.SET_CARD_NAME_FAILURE:
      return failed(action.error);
    case balance.GET_BALANCE_DETAILS_SUCCESS:
    case detail.SET_PRIMARY_CARD_SUCCESS:
    case detail.SET_CARD_NAME_SUCCESS:
    case LOGOUT_SUCCESS:
      return idle;
    case LOAD_GIFTCARD:
      return startAnew(state);
    default:
      return state;
  }
}

export function removeCardReducer(state = idle, action: AppAction): Attempt {
  switch (action.type) {
    case removal.REMOVE_CARD:
    case removal.REMOVE_PROFILE_GIFT_CARD:
      return underWay;
    case removal.REMOVE_CARDS_FAILURE:
    case removal.REMOVE_PROFILE_GIFT_CARD_FAILURE:
      return failed(action.error);
    case removal.REMOVE_CARDS_SUCCESS:
    case removal.REMOVE_PROFILE_GIFT_CARDS_SUCCESS:
    case LOGOUT_SUCCESS:
      return idle;
    case LOAD_GIFTCARD:
      return startAnew(state);
    default:
      return state;
  }
}

export function virtualGiftCardReducer(state = idle, action: AppAction): Attempt {
  switch (action.type) {
    case virtual.POST_VIRTUAL_GIFT_CARD:
      return underWay;
    case virtual.POST_VIRTUAL_GIFT_CARD_FAILURE:
      return failed(action.error);
    case virtual.POST_VIRTUAL_GIFT_CARD_SUCCESS:
    case virtual.POST_VIRTUAL_GIFT_CARD_RESET:
    case LOGOUT_SUCCESS:
      return idle;
    default:
      return state;
  }
}

type AddState = Attempt & {
  /** Where the customer set out, and returns to. */
  readonly giftCardAddedFrom?: AddPhysicalGiftCardFlow;
};

export function addGiftCardReducer(state: AddState = idle, action: AppAction): AddState {
  switch (action.type) {
    case add.ADD_GIFT_CARD:
    case add.LINK_GIFT_CARD:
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
