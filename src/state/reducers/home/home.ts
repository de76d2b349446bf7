/*
 * Keeps the customer's home data, their favourite and recent items, and the push messages for the
 * home page. Replies from the home load are merged in by takeReply, or by showKept where they are
 * kept ones, while answers about the bag, orders and favourites correct single fields in between.
 * Changes to favourites are counted or queued when they set out and settled when they are
 * answered, and the lists change only on success. Clearing the home page or logging out drops all
 * of it, the open changes included.
 */
import { DeliveryMethods } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import { isKept } from '#/state/actions/app/kept';
import { ACTIONED_ORDER_SUCCESS } from '#/state/actions/bag/order';
import * as bag from '#/state/actions/bag/orderBag';
import {
  CLEAR_CUSTOMER_HOME,
  CLEAR_SURVEY_FORM_ID,
  type CustomerHome,
  type CustomerHomeReply,
  LOAD_CUSTOMER_HOME,
  LOAD_CUSTOMER_HOME_FAILURE,
  LOAD_CUSTOMER_HOME_SUCCESS,
  LOAD_RECENT_AND_FAVORITE_MENU_ITEMS,
  LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_FAILURE,
  LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_SUCCESS,
  parseResponse,
  TRACK_SURVEY_SUCCESS,
} from '#/state/actions/home/customerHome';
import type { FavoriteRecentMenuItem, RecentsAndFavorites } from '#/state/actions/home/customerHomeItems';
import {
  FAVORITE_MENU_ITEM,
  FAVORITE_MENU_ITEM_FAILURE,
  FAVORITE_MENU_ITEM_SUCCESS,
  RENAME_FAVORITE_MENU_ITEM,
  RENAME_FAVORITE_MENU_ITEM_FAILURE,
  RENAME_FAVORITE_MENU_ITEM_SUCCESS,
  type RenamedFavorite,
  UNFAVORITE_MENU_ITEM,
  UNFAVORITE_MENU_ITEM_FAILURE,
  UNFAVORITE_MENU_ITEM_SUCCESS,
} from '#/state/actions/menu/menuFavorites';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import { ARCHIVE_NOTIFICATION, SET_NOTIFICATIONS_DETAILS } from '#/state/actions/messages/notifications';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type Unloaded = 'giftCards' | 'adImageUrl';

/**
 * The home fields are optional, but the two in Unloaded and both item lists have to be present and
 * are null until loaded. An empty list thus means that there are none, and null that it isn't
 * known yet.
 */
type HomeState = Omit<Partial<CustomerHome>, Unloaded> & { [Name in Unloaded]: CustomerHome[Name] | null } & {
  /** Null until they have come. */
  [Name in keyof RecentsAndFavorites]: RecentsAndFavorites[Name] | null;
} & {
  isLoading: boolean;
  hasError: boolean;
  /** The last load of the favourite and recent items failed. */
  hasItemsError: boolean;
  /** How many hearts wait for the gateway. */
  openHearts: number;
  /** The favourites' names that the gateway has yet to answer, oldest first. */
  openNames: readonly RenamedFavorite[];
  /** The push message that opened the app, until Home has dealt with it. */
  notificationDetails?: NormalizedNotification;
  /** Ids of the push messages that were dealt with. */
  archivedNotifications: readonly string[];
};

const initialState: HomeState = {
  isLoading: false,
  hasError: false,
  hasItemsError: false,
  openHearts: 0,
  openNames: [],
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
  favoriteMenuItems: null,
  recentMenuItems: null,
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
 * Fields that parseResponse doesn't return, such as the hearts and names still open, pass through
 * from the state.
 */
const takeReply = (state: HomeState, reply: CustomerHomeReply): HomeState => ({
  ...state,
  ...parseResponse(reply),
  // A survey waits until it was shown, whatever comes after it.
  viewHomeScreenSurveyFormId: state.viewHomeScreenSurveyFormId || reply.viewHomeScreenSurveyFormId,
});

/** A survey that has been shown since would else come back with every start. */
const showKept = (state: HomeState, reply: CustomerHomeReply | undefined): HomeState =>
  reply ? takeReply(state, { ...reply, viewHomeScreenSurveyFormId: undefined }) : state;

/**
 * A count of undefined falls back to the one held, and an equal count returns the same state
 * object, so neither causes an update. With 3 in the cart, undefined and 3 change nothing, while 0
 * is a real count and is taken.
 */
const takeCount = (state: HomeState, itemsInCart = state.itemsInCart): HomeState =>
  itemsInCart === state.itemsInCart ? state : { ...state, itemsInCart };

/** The lists are loaded anew after each change; this holds should that fail. */
const changeItems = (
  items: HomeState['recentMenuItems'],
  idName: 'favoriteId' | 'orderMenuItemId',
  id: FavoriteRecentMenuItem['favoriteId'],
  fields: Partial<FavoriteRecentMenuItem>,
) => items?.map(item => (id && item[idName] === id ? { ...item, ...fields } : item)) ?? null;

export function homeReducer(state = initialState, action: AppAction): HomeState {
  switch (action.type) {
    case LOAD_CUSTOMER_HOME:
      // The error of the last load stands until this one is answered.
      return { ...state, isLoading: true };
    case LOAD_CUSTOMER_HOME_SUCCESS:
      // A kept reply fills in data but settles no load: isLoading and hasError stay as they are,
      // so a request still under way goes on counting as loading.
      if (isKept(action)) return showKept(state, action.response);
      // Without a response the data stays as it was, and only the flags change.
      return { ...(action.response ? takeReply(state, action.response) : state), isLoading: false, hasError: false };
    case LOAD_CUSTOMER_HOME_FAILURE:
      return { ...state, isLoading: false, hasError: true };
    case LOAD_RECENT_AND_FAVORITE_MENU_ITEMS:
      // The error is cleared here and not on success, which leaves hasItemsError alone. The lists
      // themselves stay while they are loaded anew.
      return { ...state, hasItemsError: false };
    case LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_FAILURE:
      return { ...state, hasItemsError: true };
    case LOAD_RECENT_AND_FAVORITE_MENU_ITEMS_SUCCESS:
      return { ...state, ...action.items };
    case FAVORITE_MENU_ITEM:
    case UNFAVORITE_MENU_ITEM:
      // A count and not a flag, since several hearts can be open at once: two taps make 2, the
      // first answer 1, the second 0. It comes out right only if each request gets exactly one
      // success or failure.
      return { ...state, openHearts: state.openHearts + 1 };
    case FAVORITE_MENU_ITEM_FAILURE:
    case UNFAVORITE_MENU_ITEM_FAILURE:
      return { ...state, openHearts: state.openHearts - 1 };
    case FAVORITE_MENU_ITEM_SUCCESS:
      // The recent item is found by orderMenuItemId, and only its heart is set. Its favoriteId and
      // the new entry in favoriteMenuItems have to come with the next load of the lists.
      return {
        ...state,
        openHearts: state.openHearts - 1,
        recentMenuItems: changeItems(state.recentMenuItems, 'orderMenuItemId', action.orderMenuItemId, {
          isFavorite: true,
        }),
      };
    case UNFAVORITE_MENU_ITEM_SUCCESS:
      // The item leaves the favourites but stays among the recent ones, with its heart off. Its
      // favoriteId becomes null too, so a later change under the old id no longer finds it;
      // changeItems in turn lets an empty id match nothing, or else it would hit every recent item
      // without a favourite. Lists not yet loaded stay null.
      return {
        ...state,
        openHearts: state.openHearts - 1,
        favoriteMenuItems: state.favoriteMenuItems?.filter(item => item.favoriteId !== action.favoriteId) ?? null,
        recentMenuItems: changeItems(state.recentMenuItems, 'favoriteId', action.favoriteId, {
          isFavorite: false,
          favoriteId: null,
        }),
      };
    case RENAME_FAVORITE_MENU_ITEM:
      // The action itself is queued, as it holds the fields of a RenamedFavorite. The lists keep
      // the old name until the gateway has agreed.
      return { ...state, openNames: [...state.openNames, action] };
    case RENAME_FAVORITE_MENU_ITEM_FAILURE:
      // The oldest name goes, whichever favourite the failure was about, so answers have to come
      // in the order of the requests.
      return { ...state, openNames: state.openNames.slice(1) };
    case RENAME_FAVORITE_MENU_ITEM_SUCCESS:
      // One favourite can stand in both lists, so the alias is written to each. The queue moves on
      // in the same step, which leaves no moment with neither the open name nor the new one.
      return {
        ...state,
        openNames: state.openNames.slice(1),
        favoriteMenuItems: changeItems(state.favoriteMenuItems, 'favoriteId', action.favoriteId, {
          alias: action.alias,
        }),
        recentMenuItems: changeItems(state.recentMenuItems, 'favoriteId', action.favoriteId, { alias: action.alias }),
      };
    // The bag's own answers are newer than the home page, which may not load.
    case bag.ADD_ITEM_TO_ORDER_SUCCESS:
    case bag.ADD_COMBO_TO_ORDER_SUCCESS:
    case bag.EDIT_ITEM_IN_ORDER_SUCCESS:
    case bag.EDIT_COMBO_IN_ORDER_SUCCESS:
    case bag.ADJUST_ITEM_QUANTITY_IN_ORDER_SUCCESS:
    case bag.ADJUST_COMBO_QUANTITY_IN_ORDER_SUCCESS:
    case bag.REMOVE_MISSING_INGREDIENTS_SUCCESS:
      // An answer may come without a changed order; the count is then undefined, and takeCount
      // keeps the one held.
      return takeCount(state, action.changed?.order.totalItemCount);
    case bag.LOAD_BAG_DETAILS_SUCCESS:
      return takeCount(state, action.order.totalItemCount);
    case ACTIONED_ORDER_SUCCESS:
      // Set outright, whereas takeReply lets an id that is already waiting stand: the survey of
      // this order replaces an older one.
      return { ...state, viewHomeScreenSurveyFormId: action.response.surveyFormId };
    case CLEAR_SURVEY_FORM_ID:
    case TRACK_SURVEY_SUCCESS:
      // With the id gone, the next home reply may bring a survey again.
      return { ...state, viewHomeScreenSurveyFormId: undefined };
    case SET_NOTIFICATIONS_DETAILS:
      return { ...state, notificationDetails: action.notificationDetails };
    case ARCHIVE_NOTIFICATION:
      return { ...state, archivedNotifications: [...state.archivedNotifications, action.notificationIdentifier] };
    case CLEAR_CUSTOMER_HOME:
    case LOGOUT_SUCCESS:
      // The ids of archived messages and the opening push message go as well.
      return initialState;
    default:
      return state;
  }
}
