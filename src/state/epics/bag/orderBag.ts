import { catchError, map, merge, mergeMap, of, raceWith, switchMap, takeUntil } from 'rxjs';
import { DeliveryMethods } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { entriesOf } from '#/foundation/sent';
import { BACK, backAction, navigateAction, to } from '#/router/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import * as bag from '#/state/actions/bag/orderBag';
import type { OrderId, OrderReply } from '#/state/actions/bag/orderRecord';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { loadOrderingSummaryAndNavigateToCheckoutAction } from '#/state/actions/tracking/orderingSummary';
import { segmentBagScreenViewed } from '#/state/analytics/customerDataOrder';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { onceSettled } from '#/state/epics/inLine';
import { isLook } from '#/state/epics/lookAgain';
import type { Epic } from '#/state/epics/runner';
import { giveUp, unlessLeft, watchPage } from '#/state/epics/visit';
import type * as services from '#/state/services/bag/orderBag';
import type { RootState } from '#/state/storeRef';

/** An order without a list of lines is half a reply: it would pass for an empty one. */
function checkIsOrder({ menuItems }: OrderReply) {
  if (!Array.isArray(menuItems)) throw unreadableReply;
}

/** Once all was taken out of it, a bag may have no list of lines any more. Whatever costs something has one. */
const holdsSomething = ({ orderId, menuItems, subTotal }: OrderReply) =>
  Boolean(orderId && (menuItems?.length || subTotal));

const recordBagViewed = ({ orderDiscounts, ...order }: OrderReply) =>
  segmentBagScreenViewed({
    ...order,
    orderCharge: entriesOf(order.orderCharge),
    menuItems: entriesOf(order.menuItems).map(({ menuItemDiscounts, comboMenuItems, ...line }) => line),
  });

/** The customer has the order before them, and hasn't asked for it again. */
const isInView = ({ currentOrder }: RootState, orderId: OrderId) =>
  String(currentOrder.currentOrder.orderId) === String(orderId);

export const createLoadCurrentOrderEpic =
  (getOrder: typeof services.getOrderDetails): Epic =>
  (on, getState) =>
    on(bag.LOAD_CURRENT_ORDER).pipe(
      switchMap(({ isBag, isRepeated, ...order }) =>
        getOrder(order).pipe(
          map(reply => {
            checkIsOrder(reply);
            const loaded = bag.loadCurrentOrderSuccessAction({ orderData: reply });
            if (isBag) recordBagViewed(reply);
            return loaded;
          }),
          catchError(error =>
            isRepeated || isInView(getState(), order.orderId)
              ? failOnPage(error, bag.loadCurrentOrderFailureAction)
              : epicFailureActionErrorHandler(error, bag.loadCurrentOrderFailureAction, {
                  confirmAction: backAction(),
                }),
          ),
          // Bag and placed order share one place in the store: an order that comes late must not pass for the bag. A customer who
          // has left the order's page isn't called back by its failure.
          takeUntil(merge(on(bag.LOAD_BAG_DETAILS), on(bag.CLEAR_CURRENT_ORDER), on(LOGOUT_SUCCESS))),
        ),
      ),
    );

export const createBagDetailsEpic =
  (getBag: typeof services.getBagDetails): Epic =>
  (on, getState) =>
    on(bag.LOAD_BAG_DETAILS).pipe(
      switchMap(load => {
        const { includeRecommendations } = load;
        const isStillThere = watchPage(getState);
        return onceSettled(getState, () => getBag({ includeRecommendations })).pipe(
          mergeMap(reply => {
            const isFilled = holdsSomething(reply);
            if (isFilled) checkIsOrder(reply);
            const loaded = bag.loadBagDetailsSuccessAction({ orderData: reply, includeRecommendations });
            recordBagViewed(reply);
            return isFilled ? [loaded] : [bag.clearCurrentOrderAction(), loaded];
          }),
          catchError(error => {
            // After a failed change the customer has been told enough.
            const fail = isLook(load) || !isStillThere() ? failOnPage : epicFailureActionErrorHandler;
            return fail(error, bag.loadBagDetailsFailureAction);
          }),
          // Nor must a late bag pass for the order.
          raceWith(giveUp(merge(on(BACK), on(bag.LOAD_CURRENT_ORDER)))),
          // The next customer must not see what the last one had in the bag.
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );

// On the way to checkout

const goToCheckout = (deliveryMethod: DeliveryMethods | undefined) =>
  deliveryMethod === DeliveryMethods.IN_APP_DELIVERY
    ? loadOrderingSummaryAndNavigateToCheckoutAction(deliveryMethod)
    : navigateAction(to('OrderStorePickupCheckout'));

const showSuggestions = () => navigateAction(to('LastMinuteSuggestionsScreen'));

/** Suggestions never stand in the way: without any, and when they fail, the customer goes on. */
export const createLoadRecommendedMenuItemsEpic =
  (getRecommended: typeof services.getRecommendedMenuItems): Epic =>
  on =>
    on(bag.LOAD_RECOMMENDED_MENU_ITEMS).pipe(
      switchMap(({ storeId, screenName, deliveryMethod }) =>
        getRecommended({ storeId, screenName }).pipe(
          map(bag.loadRecommendedMenuItemsSuccessAction),
          catchError(() => of(bag.loadRecommendedMenuItemsSuccessAction({}))),
          mergeMap(loaded => [
            hideLoadingAction(),
            loaded,
            loaded.menuItems.length > 0 ? showSuggestions() : goToCheckout(deliveryMethod),
          ]),
          unlessLeft(on),
          takeUntil(on(LOGOUT_SUCCESS)),
        ),
      ),
    );
