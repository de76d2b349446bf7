import type { TextStyle, ViewStyle } from 'react-native';
import { font, Weights } from '#/foundation/fonts';
import { BACK } from '#/router/actions';
import type { ActionType } from '#/state/actions';
import { SET_ONLINE } from '#/state/actions/app/network';
import { ENDS_LOADING, STARTS_LOADING } from './loadingTypes';

export type LoadingState = {
  isActive: boolean;
  /** The network is gone, and with it the customer's pages. */
  isOffline?: boolean;
  /** Back waits for the answer, which leads on from where the customer is. */
  isBackBlocked?: boolean;
  /** Back ends the waiting. */
  endsWithBack?: boolean;
  messageAbove?: string;
  messageAboveStyle?: TextStyle;
  messageBelow?: string;
  messageBelowStyle?: TextStyle;
  /** A veil through which the screen shows, in place of an opaque sheet. */
  semiClearBackground?: boolean;
  loadingViewStyle?: ViewStyle;
};

const hidden: LoadingState = { isActive: false, semiClearBackground: false, messageBelow: '' };
const shown: LoadingState = { isActive: true, semiClearBackground: false, messageBelow: '' };

/** Changes that lead on once they are made. They can't be called off by going back, as a page that only loads can. */
const LEADS_ON: ReadonlySet<string> = new Set<ActionType>([
  'SET_ORDER_CONFIGURATION',
  'CONFIRM_DELIVERY_LOCATION',
  'ADD_ITEM_TO_ORDER',
  'EDIT_ITEM_IN_ORDER',
  'EDIT_COMBO_IN_ORDER',
  'SWITCH_ORDER_IN_CART',
  'CREATE_ACCOUNT',
  'LINK_ASSOCIATE_ACCOUNT',
  'VERIFY_EMAIL',
]);
const leadingOn: LoadingState = { ...shown, isBackBlocked: true };

/** These are waited for on their own page alone: going back ends the waiting, though not the load or the change. */
const LEFT_BEHIND: ReadonlySet<string> = new Set<ActionType>([
  'GET_ACCOUNT',
  'GET_STORES',
  'ADD_FAVORITES',
  'REMOVE_FAVORITES',
  'LOAD_FUEL_HOME_DATE',
  'ADJUST_ITEM_QUANTITY_IN_ORDER',
  'ADJUST_COMBO_QUANTITY_IN_ORDER',
  'DESELECT_OFFER_FROM_BAG',
  'DESELECT_OFFER_FROM_REVIEW_ORDER',
  'REMOVE_CREDIT_CARD',
  'REMOVE_IN_APP_CREDIT_CARD',
  'REMOVE_FUEL_IN_APP_CREDIT_CARD',
  'ADD_DEFAULT_PAYMENT_TYPE',
  'PIN_CARD_TO_FRONT',
  'FAVORITE_MENU_ITEM',
  'UNFAVORITE_MENU_ITEM',
  'RENAME_FAVORITE_MENU_ITEM',
  'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT',
  'CHECKOUT_PAY_NOW',
  'LOAD_REVIEW_ORDER',
]);
const leftBehind: LoadingState = { ...shown, endsWithBack: true };

const locatingStore: LoadingState = { ...leftBehind, messageBelow: 'We are locating the closest Ruvo store' };

const activatingPump: LoadingState = {
  isActive: true,
  semiClearBackground: false,
  messageAbove: 'Activating...',
  messageBelow: 'Don’t lift the nozzle and\nselect fuel grade, yet.',
  messageBelowStyle: {
    ...font(Weights.Bold),
    fontSize: 25,
    lineHeight: 32,
    letterSpacing: 0,
    textAlign: 'center',
    width: '100%',
  },
  loadingViewStyle: { marginVertical: 30 },
};

/** Whatever else loads or ends meanwhile: until a pump has answered, nobody may lift the nozzle or press again. */
const ENDS_ACTIVATION: ReadonlySet<string> = new Set<ActionType>([
  'AUTHORIZE_FUEL_PAYMENT_SUCCESS',
  'AUTHORIZE_FUEL_PAYMENT_FAILURE',
  'LOGOUT_SUCCESS',
]);

export const isActivation = ({ messageAbove }: LoadingState) => messageAbove !== undefined;

function follow(state: LoadingState, action: { type: string }): LoadingState {
  if (isActivation(state)) return ENDS_ACTIVATION.has(action.type) ? hidden : state;
  if (ENDS_LOADING.has(action.type)) return hidden;
  if (STARTS_LOADING.has(action.type)) {
    if ('isUnseen' in action) return state;
    if (LEFT_BEHIND.has(action.type)) return leftBehind;
    return LEADS_ON.has(action.type) ? leadingOn : shown;
  }
  switch (action.type) {
    case BACK:
      return state.endsWithBack ? hidden : state;
    case 'GET_FUEL_STORES':
      return locatingStore;
    case 'AUTHORIZE_FUEL_PAYMENT':
      return activatingPump;
    // The others go on unseen: a barcode that is held up to a register must not be covered.
    case 'GET_REWARD_COUPON_STATUS':
      return 'isSingleRewardCouponStatusCheck' in action && action.isSingleRewardCouponStatusCheck === true
        ? { ...shown, semiClearBackground: true }
        : state;
    default:
      return state;
  }
}

/** Without a network the overlay would lie over the way back: only who tries that sees it, and who stands at a pump. */
export function loadingReducer(state = hidden, action: { type: string }): LoadingState {
  const { isOffline = false } = state;
  if (action.type === SET_ONLINE && 'isOnline' in action && action.isOnline === isOffline) {
    return { ...(isOffline || isActivation(state) ? state : hidden), isOffline: !isOffline };
  }
  const next = follow(state, action);
  if (!isOffline || next === state) return next;
  const isWanted = !next.isActive || isActivation(next) || 'isTryingAgain' in action;
  return isWanted ? { ...next, isOffline } : state;
}
