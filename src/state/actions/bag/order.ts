// What concerns the order as a whole rather than a line of the bag.

import type { DeliveryMethods, PaymentType } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import type { Deed } from '#/state/actions/app/modal';
import type {
  CheckoutUserSelection,
  PickupSelection,
  ReviewOrderConfig,
} from '#/state/actions/checkout/checkoutChoice';
import { parseInBagOffers } from './inBagOffer';
import { type OrderId, type OrderReply, type OrderStore, parseOrder } from './orderRecord';

/**
 * Each value here equals the name of its constant. Redux matches by the value alone, across all
 * modules, so a new one has to differ from every other, or listeners of another action answer it
 * too.
 */
export const SUBMIT_ORDER = 'SUBMIT_ORDER';
export const ACTIONED_ORDER_SUCCESS = 'ACTIONED_ORDER_SUCCESS';
export const ACTIONED_ORDER_FAILURE = 'ACTIONED_ORDER_FAILURE';
export const CLEAR_ORDER_HOME = 'CLEAR_ORDER_HOME';
export const DELETE_ORDER = 'DELETE_ORDER';
export const SWITCH_ORDER_IN_CART = 'SWITCH_ORDER_IN_CART';
export const GET_GOOGLE_PAY_TOKEN = 'GET_GOOGLE_PAY_TOKEN';
export const RESOLVE_GOOGLE_PAY_TOKEN = 'RESOLVE_GOOGLE_PAY_TOKEN';
export const SET_CURBSIDE = 'SET_CURBSIDE';
export const ORDER_HELP_REQUEST = 'ORDER_HELP_REQUEST';
export const ORDER_HELP_REQUEST_SUCCESS = 'ORDER_HELP_REQUEST_SUCCESS';
export const ORDER_HELP_REQUEST_FAILURE = 'ORDER_HELP_REQUEST_FAILURE';
export const LOAD_REVIEW_ORDER = 'LOAD_REVIEW_ORDER';
export const LOAD_REVIEW_ORDER_SUCCESS = 'LOAD_REVIEW_ORDER_SUCCESS';
export const LOAD_REVIEW_ORDER_FAILURE = 'LOAD_REVIEW_ORDER_FAILURE';
export const CLEAR_PROMO_CODE = 'CLEAR_PROMO_CODE';
export const SET_ORDER_CHECKOUT_USER_SELECTION = 'SET_ORDER_CHECKOUT_USER_SELECTION';
export const CLEAR_CHECKOUT_CACHED_DATA = 'CLEAR_CHECKOUT_CACHED_DATA';

/** What follows a failure once the customer has read of it. */
export type OrderErrorCallback = (error: ApiError) => Deed | undefined;

/**
 * Each coordinate may be missing or null by itself, so check both. 0 is a real latitude or
 * longitude and must not count as missing.
 */
type Position = { lat?: number | null; lng?: number | null };

// Placing an order

export type CurbsideOptions = {
  deliveryMethod: DeliveryMethods;
  tripOptions: readonly string[] | null;
  phoneNumber: string | null;
};

/**
 * The action is this payload laid flat with a `type`, so a field added here reaches the listeners
 * by itself.
 */
export type SubmitOrderPayload = Position & {
  orderId?: OrderId | null;
  customerId?: OrderId | null;
  altCustomerId?: string | null;
  store: OrderStore | null;
  /**
   * Gets the error and gives back an action to dispatch, a function to call, or nothing. As a
   * function it is lost when the action is written out as JSON.
   */
  callback?: OrderErrorCallback;
  /** With the store's offset; none as soon as possible. */
  pickupDateTime?: string | null;
  isASAPOrder?: boolean;
  orderPickupTime?: PickupSelection | null;
  deliveryMethod: DeliveryMethods;
  /**
   * The delivery method occurs here again, and once more in `curbsideOptions`. The types don't tie
   * the three together, so the caller fills in each.
   */
  deliveryOptions?: {
    isContactlessDelivery: boolean;
    tip: number;
    deliveryInstructions: string;
    deliveryMethod: DeliveryMethods;
  };
  curbsideOptions?: CurbsideOptions | null;
  paymentType: PaymentType;
  /**
   * By its type this is a kind of payment too, and not the id of a stored one.
   */
  paymentMethodId: PaymentType;
  markAsDefaultPaymentMethod: boolean;
  roundUpAccepted?: boolean;
  giftCardId?: OrderId;
  userPaymentSourceId?: OrderId;
  /** A phone wallet's own. */
  paymentData?: unknown;
  transactionIdentifier?: string | null;
  walletBillingZipcode?: string | null;
};

export type ActionedOrderReply = Sent<{ status: string; surveyFormId: string; pickupDateTime: string }>;

/**
 * `type` stands after the spread, so nothing in the payload can replace it.
 */
export const submitOrderAction = (payload: SubmitOrderPayload) => ({ ...payload, type: SUBMIT_ORDER }) as const;
export const actionedOrderSuccessAction = (response: ActionedOrderReply) =>
  ({ type: ACTIONED_ORDER_SUCCESS, response }) as const;
export const actionedOrderFailureAction = (error: ApiError) => ({ type: ACTIONED_ORDER_FAILURE, error }) as const;
/**
 * Asking for the token and resolving it are two actions, and neither carries the token.
 */
export const getGooglePayTokenAction = () => ({ type: GET_GOOGLE_PAY_TOKEN }) as const;
export const resolveGooglePayTokenAction = () => ({ type: RESOLVE_GOOGLE_PAY_TOKEN }) as const;
/** Adds to the options; null clears them. */
export const setCurbsideAction = (options: Partial<CurbsideOptions> | null) =>
  ({ type: SET_CURBSIDE, options }) as const;

// A placed order

export type PlacedOrderRequest = Position & {
  /**
   * The one field that must be there; a listener has to cope without the store, the position and
   * the delivery method.
   */
  orderId: OrderId;
  storeNumber?: string | null;
  callback?: OrderErrorCallback;
  deliveryMethod?: DeliveryMethods | null;
};

/**
 * Deleting and switching take the same request, and only the `type` tells the two apart.
 */
export const deleteOrderAction = (order: PlacedOrderRequest) => ({ ...order, type: DELETE_ORDER }) as const;
/** Makes it the bag again. */
export const switchOrderInCartAction = (order: PlacedOrderRequest) =>
  ({ ...order, type: SWITCH_ORDER_IN_CART }) as const;

export type OrderHelpWish = {
  orderId: OrderId;
  /** The id of the chosen type. */
  requestCategory?: OrderId | null;
  requestDescription?: string;
  requestTypeTitle?: string | null;
  /** The items that it is about, as text. */
  refundRequestedMenuItem?: string;
};

export const orderHelpRequestAction = (wish: OrderHelpWish) => ({ ...wish, type: ORDER_HELP_REQUEST }) as const;
/**
 * Names no order, so a listener that needs the id has to remember it from the request.
 */
export const orderHelpRequestSuccessAction = () => ({ type: ORDER_HELP_REQUEST_SUCCESS }) as const;
export const orderHelpRequestFailureAction = (error: ApiError) =>
  ({ type: ORDER_HELP_REQUEST_FAILURE, error }) as const;

// Review

export type ReviewOrderRequest = {
  orderId?: OrderId | null;
  storeNumber?: string | null;
  /**
   * Has to be given even for a review, while the order and the store may be missing.
   */
  paymentType: PaymentType;
  /**
   * A list, though its name is singular. It may be missing as well as empty, and a listener has to
   * take both.
   */
  promoCode?: readonly string[];
  /** The customer stays where the order is reviewed. */
  shouldShowDefaultPayment?: boolean;
  config?: ReviewOrderConfig;
};

export const loadReviewOrderAction = (request: ReviewOrderRequest) =>
  ({ ...request, type: LOAD_REVIEW_ORDER }) as const;
/**
 * Reads one reply twice: `parseOrder` makes the order, `parseInBagOffers` the rewards. Neither is
 * guarded, so an error in either leaves no action and falls to the caller. `isReviewedOrder` is
 * set after the parsed fields and is false unless the caller says otherwise.
 */
export const loadReviewOrderSuccessAction = (response: OrderReply, isReviewedOrder = false) =>
  ({
    type: LOAD_REVIEW_ORDER_SUCCESS,
    order: { ...parseOrder(response), isReviewedOrder },
    inBagOffers: parseInBagOffers(response),
  }) as const;
export const loadReviewOrderFailureAction = (error: ApiError) => ({ type: LOAD_REVIEW_ORDER_FAILURE, error }) as const;
export const clearPromoCodeAction = () => ({ type: CLEAR_PROMO_CODE }) as const;

/** Keeps choices for the other screens of checkout: `{ pickup }`, `{ paymentType, paymentCardId }`. */
export const setOrderCheckoutUserSelectionAction = (selection: Partial<CheckoutUserSelection>) =>
  ({ type: SET_ORDER_CHECKOUT_USER_SELECTION, selection }) as const;
/**
 * Has no payload, so it can't name single choices to drop.
 */
export const clearCheckoutCachedDataAction = () => ({ type: CLEAR_CHECKOUT_CACHED_DATA }) as const;

/** The customer has left the Order tab. */
export const clearOrderHomeAction = () => ({ type: CLEAR_ORDER_HOME }) as const;
