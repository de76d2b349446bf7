import type { TextStyle, ViewStyle } from 'react-native';
import { ENDS_LOADING, STARTS_LOADING } from './loadingTypes';

export type LoadingState = {
  isActive: boolean;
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

const locatingStore: LoadingState = { ...shown, messageBelow: 'We are locating the closest Ruvo store' };

const activatingPump: LoadingState = {
  isActive: true,
  semiClearBackground: false,
  messageAbove: 'Activating...',
  messageBelow: 'Don’t lift the nozzle and\nselect fuel grade, yet.',
  messageBelowStyle: {
    fontSize: 25,
    lineHeight: 32,
    letterSpacing: 0,
    fontWeight: 'bold',
    textAlign: 'center',
    width: '100%',
  },
  loadingViewStyle: { marginVertical: 30 },
};

/** Whatever else loads or ends meanwhile: until a pump has answered, nobody may lift the nozzle or press again. */
const ENDS_ACTIVATION = ['AUTHORIZE_FUEL_PAYMENT_SUCCESS', 'AUTHORIZE_FUEL_PAYMENT_FAILURE', 'LOGOUT_SUCCESS'];

export function loadingReducer(state = hidden, action: { type: string }): LoadingState {
  if (state === activatingPump) return ENDS_ACTIVATION.includes(action.type) ? hidden : state;
  if (ENDS_LOADING.has(action.type)) return hidden;
  if (STARTS_LOADING.has(action.type)) return 'isUnseen' in action ? state : shown;
  switch (action.type) {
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
