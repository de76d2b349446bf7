/*
 * Handles a curbside pickup: it sends the parking spot, loads the pickup details, finds the order
 * that waits, and tells the store that the customer has arrived. Each epic turns an action into a
 * request and its reply into further actions. Where the customer is by then decides whether they
 * are still led on. Requests to the store end at logout, so a late reply can't reach the next
 * customer.
 */
import {
  catchError,
  concat,
  exhaustMap,
  groupBy,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  take,
  takeUntil,
  withLatestFrom,
} from 'rxjs';
import { CurbsideOrderStatus, DeliveryMethods, MODAL_DISPLAY_MODE, ReviewType } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { getErrorMessage } from '#/foundation/errorMessages';
import { type ApiError, unreadableReply, validateErrorWrapper } from '#/foundation/errors';
import { NAVIGATE, navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { dismissModalAction, openModalAction } from '#/state/actions/app/modal';
import {
  LOAD_CUSTOMER_HOME_FAILURE,
  LOAD_CUSTOMER_HOME_SUCCESS,
  loadCustomerHomeAction,
  parseCompletedOrders,
} from '#/state/actions/home/customerHome';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import * as checkIn from '#/state/actions/tracking/curbsideCheckIn';
import {
  segmentSendSpotNumberClickedFailure,
  segmentSendSpotNumberClickedSuccess,
} from '#/state/analytics/customerDataOrder';
import { CURBSIDE_CHECK_IN_ARRIVE_SCREEN } from '#/state/analytics/vocabulary';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { keepBusy } from '#/state/epics/keepBusy';
import { lookAgain } from '#/state/epics/lookAgain';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving, watchPlace, watchVisit } from '#/state/epics/visit';
import type * as services from '#/state/services/tracking/curbsideCheckIn';
import { getDispatch } from '#/state/storeRef';

/** The store may have heard the customer all the same: Home shows how the order stands. */
const tellFailure = (failure: unknown, failureAction: (record: ApiError) => AppAction) =>
  concat(
    epicFailureActionErrorHandler(failure, failureAction, { isAwaited: true }),
    lookAgain(validateErrorWrapper(failure), loadCustomerHomeAction()),
  );

/**
 * `switchMap` isn't grouped by order here: a newer spot takes the place of the request before it,
 * whichever order that was for. `type` and `nextActions` are taken off, so the service gets the
 * rest.
 */
export const createSetPickupDetailsEpic =
  (setPickupDetails: typeof services.setPickupDetails): Epic =>
  (on, getState) =>
    on(checkIn.SET_PICKUP_DETAILS).pipe(
      switchMap(({ type, nextActions, ...request }) =>
        setPickupDetails(request).pipe(
          withLatestFrom(watchVisit(on, getState, 'CurbsideCheckIn')),
          mergeMap(([, isThere]) => {
            segmentSendSpotNumberClickedSuccess(CURBSIDE_CHECK_IN_ARRIVE_SCREEN, request);
            // The spot is stored in either case. `nextActions` may lead to another page, so they
            // run only while the customer is still at the check-in; otherwise Home is loaded
            // instead.
            return [
              checkIn.setPickupDetailsSuccessAction(request),
              ...(isThere ? nextActions : [loadCustomerHomeAction()]),
            ];
          }),
          catchError(failure => {
            // Worked out once, so that the analytics and the dialog speak of the same error.
            const error = validateErrorWrapper(failure);
            captureException(new Error('PICK_UP_API_ERROR'), { extra: { caughtIn: 'curbside-check-in/epic' } });
            segmentSendSpotNumberClickedFailure(CURBSIDE_CHECK_IN_ARRIVE_SCREEN, request, error);
            // The order's number is added to the error, so that the state knows which order has
            // stopped waiting.
            return tellFailure(error, record =>
              checkIn.setPickupDetailsFailureAction({ ...record, orderId: request.orderId }),
            );
          }),
          takeUntil(on(LOGOUT_SUCCESS)),
        ),
      ),
    );

export const createGetPickupDetailsEpic =
  (getPickupDetails: typeof services.getPickupDetails): Epic =>
  (on, getState) => {
    const load = (wish: ReturnType<typeof checkIn.getPickupDetailsAction>) => {
      const { orderId, storeNumber, isAwaited } = wish;
      // Set up before the request goes out, so that a failure can be held against the place where
      // the customer was when they asked.
      const tell = watchFailure(getState, wish);
      return getPickupDetails(orderId, storeNumber).pipe(
        map(reply => checkIn.getPickupDetailsSuccessAction(orderId, { ...reply, orderId })),
        catchError(error => {
          const toFailure = (record: ApiError) => checkIn.getPickupDetailsFailureAction(orderId, record);
          // A customer can say where the car stands without these details, so only who waits for them hears of the failure.
          return isAwaited ? tell(error, toFailure, { isAwaited }) : failOnPage(error, toFailure);
        }),
        takeUntil(on(LOGOUT_SUCCESS)),
      );
    };
    // Asking again for the same order replaces its earlier request, while other orders load side
    // by side. With a plain `switchMap`, asking for 8 would drop the reply for 7.
    return on(checkIn.GET_PICKUP_DETAILS).pipe(
      groupBy(({ orderId }) => orderId),
      mergeMap(ofOrder => ofOrder.pipe(switchMap(load))),
    );
  };

/** Leads a customer who comes back to the app to the order that waits at the curb. */
export const getOrdersAndCheckInEpic: Epic = on =>
  on(checkIn.GET_ORDERS_AND_CHECK_IN).pipe(
    switchMap(() =>
      merge(
        of(loadCustomerHomeAction(), checkIn.goToHomeAction()),
        on(LOAD_CUSTOMER_HOME_SUCCESS).pipe(
          take(1),
          takeUntil(on(LOAD_CUSTOMER_HOME_FAILURE)),
          map(({ response }) => {
            // A spot that is already known means that the order is on its way to the car, so it is
            // passed over. The first order left is taken.
            const order = parseCompletedOrders(response?.orders)?.find(
              ({ deliveryMethod, parkedLocation }) => deliveryMethod === DeliveryMethods.CURBSIDE && !parkedLocation,
            );
            // The check-in needs both numbers. `map` has to return an action, so `noAction` stands
            // for nothing to do.
            return order?.orderId && order.storeNumber
              ? checkIn.goToCheckInAction(order.orderId, order.storeNumber)
              : noAction();
          }),
        ),
      ),
    ),
  );

// "I'm Here"

type Arrival = Parameters<typeof checkIn.processOrderSuccessAction>[0];

const waitForStore = (params: Arrival) => navigateAction(to('HomeProcessOrder', params));

const editOrder = ({ orderId, storeNumber }: Arrival) =>
  navigateAction(to('HomeReviewOrder', { orderId, storeNumber, reviewType: ReviewType.RECENT }));

/**
 * `||` and not `??`, so that an empty text counts as missing too and the dialog is never blank.
 */
const textsOf = ({ details }: checkIn.ProcessOrderResult) => ({
  title: details?.errorTitle || 'Something Went Wrong',
  content: details?.errorBody || getErrorMessage('generic'),
  dismissText: 'OK',
});

/**
 * Serves a timeout as well as a failure. Both ways out of the dialog lead Home.
 */
const offerCall = (reply: checkIn.ProcessOrderResult) =>
  openModalAction(
    'CONFIRMATION_MODAL',
    {
      ...textsOf(reply),
      closeText: 'Call Store',
      // Runs when the button is tapped, long after the epic has sent its actions, so it needs the
      // store's own dispatch.
      action: () => {
        checkIn.openCallStoreModalAction(reply.details?.storePhoneNumber);
        getDispatch()(checkIn.goToHomeAction());
      },
      dismissAction: checkIn.goToHomeAction(),
    },
    { hasBlurredBackground: true },
  );

/**
 * Unlike in `offerCall`, dismissing only closes the dialog and leaves the customer where they are.
 */
const offerEditing = (reply: checkIn.ProcessOrderResult, order: Arrival) =>
  openModalAction('CONFIRMATION_MODAL', {
    ...textsOf(reply),
    closeText: 'Edit Order',
    showImage: null,
    displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    action: editOrder(order),
    dismissAction: dismissModalAction(),
  });

/** Each answer of the store takes its own road. */
function answerArrival(reply: checkIn.ProcessOrderResult, order: Arrival): AppAction {
  switch (reply.status) {
    case CurbsideOrderStatus.PROCESSED:
      return waitForStore(order);
    case CurbsideOrderStatus.SUCCESS:
      return checkIn.goToCheckInAction(order.orderId, order.storeNumber);
    case CurbsideOrderStatus.TIMEOUT:
    case CurbsideOrderStatus.FAILURE:
      return offerCall(reply);
    case CurbsideOrderStatus.UNAVAILABLE:
      return offerEditing(reply, order);
    default:
      // Thrown inside `mergeMap`, so it ends up in the `catchError` of `createProcessOrderEpic`
      // and is told like a failed request.
      throw unreadableReply;
  }
}

/** While the store still answers it isn't told again, whatever has lifted the overlay from the button. */
export const createProcessOrderEpic =
  (processOrder: typeof services.processOrder): Epic =>
  (on, getState) => {
    // `withLatestFrom` drops a reply that comes before `watchLeaving` has emitted, so this counts
    // on it to emit as soon as it is subscribed to.
    const arrive = ({ type, nextActions, ...order }: ReturnType<typeof checkIn.processOrderAction>) =>
      processOrder(order).pipe(
        withLatestFrom(watchLeaving(on)),
        mergeMap(([reply, hasLeft]) => {
          // Must come before the list: an unreadable status throws here, and no success action
          // goes out for it.
          const answer = answerArrival(reply, order);
          const isProcessed = reply.status === CurbsideOrderStatus.PROCESSED;
          // A customer who has left isn't led anywhere, but a dialog still reaches them. After
          // leaving, `success` gives only the success action and the load of Home, while `timeout`
          // also gives the offer to call.
          return [
            checkIn.processOrderSuccessAction(order, reply),
            ...(isProcessed ? nextActions : []),
            ...(hasLeft && answer.type === NAVIGATE ? [] : [answer]),
            // The store may have begun: Home shows how the order stands.
            loadCustomerHomeAction(),
          ];
        }),
        catchError(error =>
          tellFailure(error, record => checkIn.processOrderFailureAction({ ...record, orderId: order.orderId })),
        ),
        keepBusy(on, getState, watchPlace(getState)),
        takeUntil(on(LOGOUT_SUCCESS)),
      );
    // `exhaustMap` ignores further taps while a request is open; `switchMap` would send the
    // arrival again. Grouping keeps orders apart: taps for 7, 7 and 8 make two requests.
    return on(checkIn.PROCESS_ORDER).pipe(
      groupBy(({ orderId }) => orderId),
      mergeMap(ofOrder => ofOrder.pipe(exhaustMap(arrive))),
    );
  };
