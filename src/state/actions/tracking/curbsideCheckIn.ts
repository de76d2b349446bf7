/*
 * Defines the actions by which a customer tells the store where they wait and that they have
 * arrived, and the ways to those screens. Requests may carry `nextActions`, which are meant to
 * follow once the store has heard, so the caller decides where the customer goes afterwards.
 * Orders are told apart by `orderId`, which the success and failure actions carry too. Calling the
 * store is a direct effect and not an action.
 */
import type { CurbsideOrderStatus } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { type PickupDetailsReply, parsePickupDetails } from '#/foundation/curbsideHoursHelpers';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import { dial } from '#/platform/dialer';
import { navigateAction, to } from '#/router/actions';
import { type goBackToRouteAction, toTabs } from '#/state/actions/app/navigation';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import type { loadCustomerHomeAction } from '#/state/actions/home/customerHome';

export const SET_PICKUP_DETAILS = 'SET_PICKUP_DETAILS';
export const SET_PICKUP_DETAILS_SUCCESS = 'SET_PICKUP_DETAILS_SUCCESS';
export const SET_PICKUP_DETAILS_FAILURE = 'SET_PICKUP_DETAILS_FAILURE';
export const GET_PICKUP_DETAILS = 'GET_PICKUP_DETAILS';
export const GET_PICKUP_DETAILS_SUCCESS = 'GET_PICKUP_DETAILS_SUCCESS';
export const GET_PICKUP_DETAILS_FAILURE = 'GET_PICKUP_DETAILS_FAILURE';
export const CLEAR_ORDER_PICKUP_DETAILS = 'CLEAR_ORDER_PICKUP_DETAILS';
/**
 * Needs no order id, unlike the other requests here.
 */
export const GET_ORDERS_AND_CHECK_IN = 'GET_ORDERS_AND_CHECK_IN';
export const PROCESS_ORDER = 'PROCESS_ORDER';
export const PROCESS_ORDER_SUCCESS = 'PROCESS_ORDER_SUCCESS';
export const PROCESS_ORDER_FAILURE = 'PROCESS_ORDER_FAILURE';

/**
 * The store number travels with the order id throughout the check-in.
 */
type PlacedOrder = { orderId: OrderId; storeNumber: string };
type PickupRequest = PlacedOrder & {
  /** None for somebody who comes in. */
  parkedLocation?: string;
};

/** What follows once the store has heard it. */
type NextAction =
  | ReturnType<typeof navigateAction>
  | ReturnType<typeof goBackToRouteAction>
  | ReturnType<typeof loadCustomerHomeAction>;
/**
 * A list, so several steps can follow; it is empty by default, and then nothing follows.
 */
type Next = readonly NextAction[];

/**
 * The order id sits inside the error, because the failure actions that use this type carry nothing
 * else. `getPickupDetailsFailureAction` takes a plain `ApiError` and puts the id beside it.
 */
type OrderError = ApiError & { orderId: OrderId };

/**
 * Each field can be missing, `details` as a whole as well as its texts, so readers must check
 * before showing them.
 */
export type ProcessOrderResult = Sent<{
  status: CurbsideOrderStatus;
  details: Sent<{ errorTitle: string; errorBody: string; storePhoneNumber: string }>;
}>;

// Where the customer waits

export const setPickupDetailsAction = (request: PickupRequest, nextActions: Next = []) =>
  ({ ...request, type: SET_PICKUP_DETAILS, nextActions }) as const;
/**
 * Its type has no `nextActions`; take those from the request action.
 */
export const setPickupDetailsSuccessAction = (request: PickupRequest) =>
  ({ ...request, type: SET_PICKUP_DETAILS_SUCCESS }) as const;
export const setPickupDetailsFailureAction = (error: OrderError) =>
  ({ type: SET_PICKUP_DETAILS_FAILURE, error }) as const;

/** `isAwaited`: the customer needs something from the details, such as the store's phone number, and must hear of a failure. */
export const getPickupDetailsAction = (orderId: OrderId, storeNumber: string, { isAwaited = false } = {}) =>
  ({ type: GET_PICKUP_DETAILS, orderId, storeNumber, isAwaited }) as const;
/**
 * Parses the reply while the action is built, so handlers get finished details. Pass the reply as
 * it came.
 */
export const getPickupDetailsSuccessAction = (orderId: OrderId, reply: PickupDetailsReply) =>
  ({ type: GET_PICKUP_DETAILS_SUCCESS, orderId, details: parsePickupDetails(reply) }) as const;
export const getPickupDetailsFailureAction = (orderId: OrderId, error: ApiError) =>
  ({ type: GET_PICKUP_DETAILS_FAILURE, orderId, error }) as const;
/**
 * Affects one order's details, so others under way keep theirs.
 */
export const clearOrderPickupDetailsAction = (orderId: OrderId) =>
  ({ type: CLEAR_ORDER_PICKUP_DETAILS, orderId }) as const;
export const getOrdersAndCheckInAction = () => ({ type: GET_ORDERS_AND_CHECK_IN }) as const;

// "I'm Here"

export const processOrderAction = (request: PlacedOrder, nextActions: Next = []) =>
  ({ ...request, type: PROCESS_ORDER, nextActions }) as const;
/**
 * The response is passed on unparsed, unlike pickup details, and its status must be read by the
 * handler.
 */
export const processOrderSuccessAction = (request: PlacedOrder, response: ProcessOrderResult) =>
  ({ ...request, type: PROCESS_ORDER_SUCCESS, response }) as const;
export const processOrderFailureAction = (error: OrderError) => ({ type: PROCESS_ORDER_FAILURE, error }) as const;

// The ways there and back

const checkIn = ({ orderId, storeNumber }: PlacedOrder) =>
  to('CurbsideCheckIn', { orderId, storeNumber, slideUp: true });

/**
 * Carries a second navigation inside the first: to `CurbsideCheckIn`, and within it to
 * `CurbsideCheckInArrive`. `action` is added after the spread, so it holds whatever `to` returns.
 */
export const goToCheckInAction = (orderId: OrderId, storeNumber: string) =>
  navigateAction({
    ...checkIn({ orderId, storeNumber }),
    action: navigateAction(to('CurbsideCheckInArrive')),
  });
/**
 * The same target and parameters as above, but without the inner step, so it names no screen
 * within the check-in.
 */
export const goToCheckInOrderAction = (orderId: OrderId, storeNumber: string) =>
  navigateAction(checkIn({ orderId, storeNumber }));
/**
 * Returns the shared `toTabs` action and builds no new one.
 */
export const goToHomeAction = () => toTabs;

/** Opens the dialer, where there is one and a number for it. */
export function openCallStoreModalAction(phoneNumber: string | null | undefined) {
  // A missing or empty number does nothing. A failed dial is caught and only noted as a
  // breadcrumb, so the customer gets no message and no rejection is left unhandled. Despite the
  // name nothing is returned to dispatch; call it directly.
  if (phoneNumber) dial(phoneNumber).catch(() => captureSentryBreadcrumb('openURL', APPLICATION_ACTION));
}
