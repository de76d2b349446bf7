/*
 * Keeps what the home page shows of the customer, along with the state of its loading and the push
 * messages that concern it. A reply passes through parseResponse and is laid over the state, so
 * that data from an earlier load stays visible during a new one and after a failure. Logout puts
 * everything back to the start.
 */
import { DeliveryMethods } from '../../foundation/constants';
import type { PushMessage } from '../../platform/push';
import type { AppAction } from '../actions';
import {
  type CustomerHome,
  type CustomerHomeReply,
  LOAD_CUSTOMER_HOME,
  LOAD_CUSTOMER_HOME_FAILURE,
  LOAD_CUSTOMER_HOME_SUCCESS,
  parseResponse,
} from '../actions/customerHome';
import { LOGOUT_SUCCESS } from '../actions/logout';
import { ARCHIVE_NOTIFICATION, SET_NOTIFICATIONS_DETAILS } from '../actions/notifications';

type Unloaded = 'giftCards' | 'adImageUrl';

/**
 * The fields of CustomerHome are optional, except for the two in Unloaded, which have to be
 * present and are null until a load brings them.
 */
type HomeState = Omit<Partial<CustomerHome>, Unloaded> & { [Name in Unloaded]: CustomerHome[Name] | null } & {
  isLoading: boolean;
  hasError: boolean;
  /** The push message that opened the app, until Home has dealt with it. */
  notificationDetails?: PushMessage;
  /** Ids of the push messages that were dealt with. */
  archivedNotifications: readonly string[];
};

const initialState: HomeState = {
  isLoading: false,
  hasError: false,
  altCustomerId: null,
  firstName: null,
  lastName: null,
  emailAddress: null,
  adImageUrl: null,
  rewardsCardNumber: null,
  rewardCardImageUrl: null,
  customerRewardCardId: null,
  completedOrders: null,
  pendingOrders: null,
  giftCards: null,
  hasDeliveryAddress: false,
  itemsInCart: 0,
  showStoreNumberPreference: true,
  deliveryMethod: DeliveryMethods.IN_STORE_PICKUP,
  ageVerificationDetails: {},
  shouldShowDonationPrompt: false,
  viewHomeScreenSurveyFormId: null,
  archivedNotifications: [],
};

/**
 * What parseResponse returns wins over the state, but a survey id already held wins over the one
 * in the reply; an empty one gives way to it.
 */
const takeReply = (state: HomeState, reply: CustomerHomeReply): HomeState => ({
  ...state,
  ...parseResponse(reply),
  // A survey waits until it was shown, whatever comes after it.
  viewHomeScreenSurveyFormId: state.viewHomeScreenSurveyFormId || reply.viewHomeScreenSurveyFormId,
});

export function homeReducer(state = initialState, action: AppAction): HomeState {
  switch (action.type) {
    case LOAD_CUSTOMER_HOME:
      return { ...state, isLoading: true };
    case LOAD_CUSTOMER_HOME_SUCCESS:
      // A success without a response still ends the loading and clears the error, and leaves the
      // data as it was. The flags come last, so nothing in the reply can override them.
      return { ...(action.response ? takeReply(state, action.response) : state), isLoading: false, hasError: false };
    case LOAD_CUSTOMER_HOME_FAILURE:
      return { ...state, isLoading: false, hasError: true };
    case SET_NOTIFICATIONS_DETAILS:
      return { ...state, notificationDetails: action.notificationDetails };
    case ARCHIVE_NOTIFICATION:
      // Ids are appended without a check for duplicates, into a new array so that the change is
      // noticed.
      return { ...state, archivedNotifications: [...state.archivedNotifications, action.notificationIdentifier] };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
