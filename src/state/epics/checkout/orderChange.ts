import { catchError, concat, map, mergeMap, type Observable, of, switchMap, tap, timeout, withLatestFrom } from 'rxjs';
import { ApiTimeout, DeliveryMethods, OrderStatus } from '#/foundation/constants';
import { type ApiError, dialogError, ErrorMapping, unreadableReply, validateErrorWrapper } from '#/foundation/errors';
import { navigateAction, popAction, to } from '#/router/actions';
import type { ActionOf, AppAction } from '#/state/actions';
import { showMenuPageAction } from '#/state/actions/app/navigation';
import * as order from '#/state/actions/bag/order';
import { clearCurrentOrderAction } from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import {
  confirmOrderSetupAction,
  OrderSetupEdit,
  SET_ORDER_DELIVERY_METHOD,
  setOrderDeliveryMethodFailureAction,
  setOrderDeliveryMethodSuccessAction,
  setTemporaryOrderSetupConfigurationsAction,
} from '#/state/actions/bag/orderSetup';
import { backToBag } from '#/state/actions/bag/ways';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import { loadRecentOrdersAction } from '#/state/actions/support/recentOrders';
import { loadOrderingSummaryAction } from '#/state/actions/tracking/orderingSummary';
import { trackOrderHelpSubmit } from '#/state/analytics/pickup';
import { clearView, epicFailureActionErrorHandler, errorModalOpenAction } from '#/state/epics/failure';
import { keepBusy } from '#/state/epics/keepBusy';
import { lookAgain } from '#/state/epics/lookAgain';
import { oneAtATime } from '#/state/epics/oneAtATime';
import type { Epic, On } from '#/state/epics/runner';
import { watchLeaving, watchPlace } from '#/state/epics/visit';
import { followWhenBack } from '#/state/epics/whileAway';
import { isBreakdown, isUndecided, mayBeDone } from '#/state/services/api/lostAnswers';
import type { getOrderDetails } from '#/state/services/bag/orderBag';
import type { setOrderDeliverMethod } from '#/state/services/bag/orderSetup';
import type * as services from '#/state/services/checkout/order';
import { endOrderNews } from '#/state/services/messages/orderNews';

const { UNDEFINED } = DeliveryMethods;

type Wish = typeof order.DELETE_ORDER | typeof order.SWITCH_ORDER_IN_CART | typeof order.ORDER_HELP_REQUEST;

/** Until the store has answered, the order's page stays covered. The answer may come when the network has gone again. */
const createWishEpic =
  <Type extends Wish>(type: Type, run: (wish: ActionOf<Type>, on: On) => Observable<AppAction>): Epic =>
  (on, getState) =>
    oneAtATime(on, type, wish =>
      run(wish, on).pipe(keepBusy(on, getState, watchPlace(getState)), followWhenBack(on, getState)),
    );

/** Whether the store heard of it or not, Home and the list of orders show how the order stands. */
const failChange = (record: ApiError, { callback }: order.PlacedOrderRequest) =>
  concat(
    epicFailureActionErrorHandler(record, order.actionedOrderFailureAction, {
      isAwaited: true,
      confirmAction: callback?.(record),
    }),
    lookAgain(record, loadRecentOrdersAction(), loadCustomerHomeAction()),
  );

/** Without an answer the store may have made the change all the same. */
function explain(failure: unknown, uncertain: Pick<ApiError, 'title' | 'messageDescription'>) {
  const record = validateErrorWrapper(failure);
  return isUndecided(record) ? { ...record, ...uncertain } : record;
}

/**
 * If the answer is lost, the order itself is asked: its new status proves that the change was made. The old status proves
 * nothing, since the store may still be at work. Nor does the word of a gateway that broke down, if the order can't be read.
 */
const orFound =
  (getOrder: typeof getOrderDetails, placed: order.PlacedOrderRequest, status: OrderStatus) =>
  (answer: Observable<order.ActionedOrderReply>) =>
    answer.pipe(
      catchError(failure => {
        const record = validateErrorWrapper(failure);
        if (!mayBeDone(record)) throw failure;
        return getOrder({ ...placed, orderHelpDetails: false }).pipe(
          timeout(ApiTimeout.FIVE_SECONDS),
          catchError(() => of<OrderReply>({})),
          map(found => {
            if (found.orderStatus === status) return found;
            throw isBreakdown(record) && !found.orderStatus ? unreadableReply : failure;
          }),
        );
      }),
    );

const uncertainCancel = {
  title: 'Is Your Order Cancelled?',
  messageDescription: 'We haven’t heard from the store. Please look at your orders before you cancel it again.',
};

export const createDeleteOrderEpic = (deleteOrder: typeof services.deleteOrder, getOrder: typeof getOrderDetails) =>
  createWishEpic(order.DELETE_ORDER, (placed, on) =>
    deleteOrder(placed).pipe(
      orFound(getOrder, placed, OrderStatus.CANCELLED),
      tap(() => endOrderNews(String(placed.orderId))),
      withLatestFrom(watchLeaving(on)),
      mergeMap(([reply, hasLeft]) => [
        order.actionedOrderSuccessAction(reply),
        loadRecentOrdersAction(),
        ...(hasLeft ? [] : [showMenuPageAction('RecentOrders')]),
        ...clearView(),
        loadCustomerHomeAction(),
        reloadRewards,
      ]),
      catchError(failure => failChange(explain(failure, uncertainCancel), placed)),
    ),
  );

/** No list shows an order that is in the bag: its customer would come for food that nobody makes. */
const uncertainEdit = {
  title: 'Is Your Order in Your Bag?',
  messageDescription:
    'We haven’t heard from the store. If your order is in your bag, nobody makes it until you place it again.',
};

/** The order comes back as the bag, with the store and the method that it was placed with. */
export const createSwitchOrderInCartEpic = (
  switchOrderInCart: typeof services.switchOrderInCart,
  getOrder: typeof getOrderDetails,
) =>
  createWishEpic(order.SWITCH_ORDER_IN_CART, placed =>
    switchOrderInCart(placed).pipe(
      orFound(getOrder, placed, OrderStatus.INCART),
      tap(() => endOrderNews(String(placed.orderId))),
      mergeMap(reply => [
        setTemporaryOrderSetupConfigurationsAction(UNDEFINED, undefined, OrderSetupEdit.RESET_NAVIGATE),
        confirmOrderSetupAction(UNDEFINED),
        popAction(),
        clearCurrentOrderAction(),
        loadOrderingSummaryAction(),
        order.actionedOrderSuccessAction(reply),
        loadRecentOrdersAction(),
        loadCustomerHomeAction(),
        backToBag,
        ...clearView(),
        reloadRewards,
      ]),
      catchError(failure => failChange(explain(failure, uncertainEdit), placed)),
    ),
  );

const helpNotSent = dialogError(
  'Order Help',
  "We're sorry, there was a problem sending your feedback. Please try again!",
);

/** Whoever has left the form meanwhile is led nowhere, and hears only what they still have to do. */
function showHelpOutcome(requestCategory: unknown, error: ApiError | undefined, hasLeft: boolean): AppAction[] {
  if (!hasLeft) return [navigateAction(to('OrderHelpConfirmation', { requestCategory, success: !error, error }))];
  if (!error || error.error === ErrorMapping.DUPLICATE_ORDER_HELP_REQUEST) return [];
  return [errorModalOpenAction({ error: helpNotSent, confirmText: 'OK' })];
}

/**
 * The next page tells the customer how it went, without a dialog. A request may ask for money back, so the app never repeats it
 * by itself.
 */
export const createOrderHelpRequestEpic = (sendRequest: typeof services.orderHelpRequest) =>
  createWishEpic(order.ORDER_HELP_REQUEST, ({ type, ...wish }, on) =>
    sendRequest(wish).pipe(
      map(() => undefined),
      catchError(failure => of(validateErrorWrapper(failure))),
      withLatestFrom(watchLeaving(on)),
      mergeMap(([error, hasLeft]) => {
        trackOrderHelpSubmit(error ? 'failure' : 'success', wish.requestTypeTitle);
        return [
          error ? order.orderHelpRequestFailureAction(error) : order.orderHelpRequestSuccessAction(),
          ...showHelpOutcome(wish.requestCategory, error, hasLeft),
        ];
      }),
    ),
  );

export const createSetOrderDeliveryMethodEpic =
  (setDeliveryMethod: typeof setOrderDeliverMethod): Epic =>
  on =>
    on(SET_ORDER_DELIVERY_METHOD).pipe(
      switchMap(({ deliveryMethod, storeNumber }) =>
        setDeliveryMethod(deliveryMethod, storeNumber).pipe(
          map(() => setOrderDeliveryMethodSuccessAction()),
          catchError(failure =>
            epicFailureActionErrorHandler(failure, setOrderDeliveryMethodFailureAction, { isAwaited: true }),
          ),
        ),
      ),
    );
