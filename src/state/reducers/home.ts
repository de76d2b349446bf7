import type { AppAction } from '../actions';
import {
  type CustomerHome,
  LOAD_CUSTOMER_HOME,
  LOAD_CUSTOMER_HOME_FAILURE,
  LOAD_CUSTOMER_HOME_SUCCESS,
  parseResponse,
} from '../actions/customerHome';
import { LOGOUT_SUCCESS } from '../actions/logout';

type HomeState = Omit<CustomerHome, 'giftCards'> & {
  isLoading: boolean;
  hasError: boolean;
  giftCards: CustomerHome['giftCards'] | null;
};

const initialState: HomeState = {
  isLoading: false,
  hasError: false,
  altCustomerId: null,
  firstName: null,
  lastName: null,
  emailAddress: null,
  rewardsCardNumber: null,
  rewardCardImageUrl: null,
  customerRewardCardId: null,
  giftCards: null,
  hasDeliveryAddress: false,
  itemsInCart: 0,
  showStoreNumberPreference: true,
};

export function homeReducer(state = initialState, action: AppAction): HomeState {
  switch (action.type) {
    case LOAD_CUSTOMER_HOME:
      return { ...state, isLoading: true };
    case LOAD_CUSTOMER_HOME_SUCCESS:
      return { ...state, ...(action.response && parseResponse(action.response)), isLoading: false, hasError: false };
    case LOAD_CUSTOMER_HOME_FAILURE:
      return { ...state, isLoading: false, hasError: true };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
