/*
 * Keeps the bag: the order itself, its rewards and recommendations, and how a load or change of it
 * is going. A change raises two flags, a mere load only isLoading, and each has its matching way
 * to fail. When a change succeeds, most of the state is first forgotten and then filled again from
 * the reply, if that holds an order; otherwise the bag stays empty until a load brings it. Small
 * helpers build these states, and the reducer at the end picks among them by action.
 */
import type { ApiError } from '#/foundation/errors';
import { ErrorDisplayType } from '#/foundation/errors';
import { getDaypartErrorTimeFrameDisplay } from '#/foundation/orderItemHelpers';
import type { ActionOf, AppAction } from '#/state/actions';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import {
  CLEAR_PROMO_CODE,
  LOAD_REVIEW_ORDER,
  LOAD_REVIEW_ORDER_FAILURE,
  LOAD_REVIEW_ORDER_SUCCESS,
} from '#/state/actions/bag/order';
import * as bag from '#/state/actions/bag/orderBag';
import type { RecommendedMenuItems } from '#/state/actions/bag/orderRecommendations';
import { type OrderRecord, parseOrder } from '#/state/actions/bag/orderRecord';
import { DESELECT_OFFER_FROM_BAG, DESELECT_OFFER_FROM_REVIEW_ORDER } from '#/state/actions/rewards/orderRewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type CurrentOrderState = {
  /** The order is being loaded or changed. */
  isLoading: boolean;
  /** A line is on its way into the bag, or changes there. */
  isAddingItemToOrder: boolean;
  /** The bag has handed over to checkout. */
  isCheckoutMode: boolean;
  error: ApiError | null;
  inBagOffers: readonly InBagOffer[];
  recommendedMenuItems: RecommendedMenuItems;
  /** What goes with the line that was added last. */
  miniBagRecommendedMenuItems: RecommendedMenuItems;
  currentOrder: OrderRecord;
};

/**
 * Made by the same parser as a real reply, so whoever reads currentOrder finds a record before any
 * bag has come and needn't check for null.
 */
const emptyOrder: OrderRecord = {
  ...parseOrder({
    customerId: 0,
    dateCreated: null,
    receiptDateTime: null,
    completionTime: null,
    submittedTime: null,
  }),
  suggestedTipsPercentage: [],
};

/** As long as no bag has told what is recommended with it; one that tells of nothing has a map of its own. */
export const nothingRecommended: RecommendedMenuItems = new Map();

const initialState: CurrentOrderState = {
  isLoading: false,
  isAddingItemToOrder: false,
  isCheckoutMode: false,
  error: null,
  inBagOffers: [],
  recommendedMenuItems: nothingRecommended,
  miniBagRecommendedMenuItems: nothingRecommended,
  currentOrder: emptyOrder,
};

/** The bag has changed: what was known of it no longer holds. */
const forgetOrder = ({ recommendedMenuItems }: CurrentOrderState): CurrentOrderState => ({
  ...initialState,
  recommendedMenuItems,
});

/**
 * The old error goes at once, so that a failure seen later belongs to this change. The order in
 * view stays until the change has ended.
 */
const startChange = (state: CurrentOrderState): CurrentOrderState => ({
  ...state,
  isLoading: true,
  isAddingItemToOrder: true,
  error: null,
});

/** What was recommended with an earlier line must not outlive the wish for new recommendations. */
const startAdd = (state: CurrentOrderState, shouldRequestRecommendations: boolean): CurrentOrderState => ({
  ...startChange(state),
  miniBagRecommendedMenuItems: shouldRequestRecommendations ? nothingRecommended : state.miniBagRecommendedMenuItems,
});

/**
 * Leaves isAddingItemToOrder alone: a load that fails while a line is on its way must not end the
 * wait for that line.
 */
const fail = (state: CurrentOrderState, error: ApiError): CurrentOrderState => ({ ...state, isLoading: false, error });
/**
 * For the failures of what startChange began. With plain fail, isAddingItemToOrder would stay up.
 */
const failChange = (state: CurrentOrderState, error: ApiError): CurrentOrderState => ({
  ...fail(state, error),
  isAddingItemToOrder: false,
});

/**
 * A missing list means that the reply didn't tell, and what is known stays. An empty one means
 * that there are none, and replaces it.
 */
type Loaded = { order: OrderRecord; inBagOffers?: readonly InBagOffer[]; recommendedMenuItems?: RecommendedMenuItems };

/**
 * Neither isAddingItemToOrder nor isCheckoutMode is touched, so a bag that arrives during an add
 * doesn't end it.
 */
const takeOrder = (state: CurrentOrderState, loaded: Loaded): CurrentOrderState => ({
  ...state,
  isLoading: false,
  error: null,
  inBagOffers: loaded.inBagOffers ?? state.inBagOffers,
  recommendedMenuItems: loaded.recommendedMenuItems ?? state.recommendedMenuItems,
  currentOrder: loaded.order,
});

/** The bag after a change, where the answer tells: it is in view at once, with the rewards that were in it before. */
const takeChange = (ended: CurrentOrderState, { inBagOffers }: CurrentOrderState, changed?: Loaded | null) =>
  changed ? takeOrder({ ...ended, inBagOffers }, changed) : ended;

/**
 * Names the hours only where a single line is concerned and one of its badges has a start time:
 * 6:00 AM to 10:30 AM is then written into the text. For two lines or more, or none with such a
 * badge, the general text is used, since one time frame might not fit them all.
 */
function createDaypartError({
  daypartOutsideBadages: lines,
}: ActionOf<typeof bag.INVALID_DAYPART_ITEMS_IN_BAG>): ApiError {
  const [line, ...others] = lines;
  const badge = line?.badgesList?.find(({ daypartBadgeStartTime }) => daypartBadgeStartTime);
  const messageDescription =
    badge && others.length === 0
      ? `We're sorry! You have items in your Bag that are only available from ${getDaypartErrorTimeFrameDisplay(badge.daypartBadgeStartTime, badge.daypartBadgeEndTime)}. Please remove them to proceed with your delivery order.`
      : "We're sorry! Items in bag are unavailable at this time. Please remove them to proceed with your delivery order.";
  return {
    error: bag.INVALID_DAYPART_ITEMS_IN_BAG,
    description: 'User attempting to order daypart items outside of allowable time frame.',
    displayType: ErrorDisplayType.BANNER,
    messageDescription,
  };
}

export function currentOrderReducer(state = initialState, action: AppAction): CurrentOrderState {
  switch (action.type) {
    case bag.ADD_ITEM_TO_ORDER:
    case bag.ADD_COMBO_TO_ORDER:
      return startAdd(state, action.shouldRequestRecommendations);
    case bag.EDIT_ITEM_IN_ORDER:
    case bag.EDIT_COMBO_IN_ORDER:
    case bag.REMOVE_MISSING_INGREDIENTS:
      return startChange(state);
    case LOAD_REVIEW_ORDER:
    case bag.LOAD_CURRENT_ORDER:
      // Unlike startChange, this leaves isAddingItemToOrder as it is: nothing is being added.
      return { ...state, isLoading: true, error: null };
    case bag.LOAD_BAG_DETAILS:
    case bag.ADJUST_ITEM_QUANTITY_IN_ORDER:
    case bag.ADJUST_COMBO_QUANTITY_IN_ORDER:
    case DESELECT_OFFER_FROM_BAG:
    case DESELECT_OFFER_FROM_REVIEW_ORDER:
      // An error from before stays in view here until a load or change succeeds, or something else
      // clears it.
      return { ...state, isLoading: true };

    case bag.ADD_ITEM_TO_ORDER_SUCCESS:
    case bag.ADD_COMBO_TO_ORDER_SUCCESS: {
      // Taken from the old state, because forgetOrder empties this map. A reply without
      // recommendations keeps those already held.
      const miniBagRecommendedMenuItems = action.miniBagRecommendedMenuItems ?? state.miniBagRecommendedMenuItems;
      // Only the add of an item can keep the order; a combo resets it whatever the action says.
      const isOrderKept = action.type === bag.ADD_ITEM_TO_ORDER_SUCCESS && !action.shouldResetOrder;
      const ended = isOrderKept ? { ...state, isLoading: false, isAddingItemToOrder: false } : forgetOrder(state);
      // The recommendations are spread last, or the emptied map from forgetOrder would win.
      return { ...takeChange(ended, state, action.changed), miniBagRecommendedMenuItems };
    }
    case bag.REMOVE_MISSING_INGREDIENTS_SUCCESS:
    case bag.ADJUST_ITEM_QUANTITY_IN_ORDER_SUCCESS:
    case bag.ADJUST_COMBO_QUANTITY_IN_ORDER_SUCCESS:
    case bag.EDIT_ITEM_IN_ORDER_SUCCESS:
    case bag.EDIT_COMBO_IN_ORDER_SUCCESS:
      // The old state is passed as well, because forgetOrder has dropped the rewards and the reply
      // may leave them out. Checkout mode ends here too.
      return takeChange(forgetOrder(state), state, action.changed);
    case bag.CLEAR_CURRENT_ORDER:
      // What is on its way into the bag is still on its way.
      return { ...forgetOrder(state), isAddingItemToOrder: state.isAddingItemToOrder };
    case LOAD_REVIEW_ORDER_SUCCESS:
    case bag.LOAD_CURRENT_ORDER_SUCCESS:
    case bag.LOAD_BAG_DETAILS_SUCCESS:
      // The action itself serves as Loaded: its order, and the lists where it has them.
      return takeOrder(state, action);

    case bag.ADD_ITEM_TO_ORDER_FAILURE:
    case bag.ADD_COMBO_TO_ORDER_FAILURE:
    case bag.EDIT_ITEM_IN_ORDER_FAILURE:
    case bag.REMOVE_MISSING_INGREDIENTS_FAILURE:
      return failChange(state, action.error);
    case bag.ADJUST_ITEM_QUANTITY_IN_ORDER_FAILURE:
    case bag.ADJUST_COMBO_QUANTITY_IN_ORDER_FAILURE:
    case LOAD_REVIEW_ORDER_FAILURE:
    case bag.LOAD_CURRENT_ORDER_FAILURE:
    case bag.LOAD_BAG_DETAILS_FAILURE:
      return fail(state, action.error);

    case bag.SET_CHECKOUT_MODE:
      return { ...state, isCheckoutMode: true };
    case bag.INVALID_DAYPART_ITEMS_IN_BAG:
      // Only the error is set. The order and the loading flags stay, so the customer can still see
      // and remove the lines.
      return { ...state, error: createDaypartError(action) };
    case CLEAR_PROMO_CODE:
    case bag.CLEAR_DAYPART_ERROR:
      // Takes away whatever error is held, not just one about a promo code or the hours.
      return { ...state, error: null };
    case bag.CLEAR_BAG_DETAILS:
    case LOGOUT_SUCCESS:
      // Goes further than forgetOrder, which would keep the recommendations for the bag.
      return initialState;
    default:
      return state;
  }
}
