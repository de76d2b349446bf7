/*
 * Loads the customer's payment methods and saves a new default, from its own screen or on the way
 * to an order. In all three epics a newer action drops the answer to an older one, and catchError
 * sits inside switchMap, so a failed request ends in actions and the epic goes on listening. Both
 * saves fail through failCardChange. After success the screen's save plays the actions that
 * closeVisit has ready, and withLatestFrom lets nothing through until closeVisit has given some;
 * the order's save asks for the methods again.
 */
import { catchError, map, mergeMap, switchMap, withLatestFrom } from 'rxjs';
import { isRouteOpen } from '#/router/routeRecords';
import { unseen } from '#/state/actions/app/common';
import * as atCheckout from '#/state/actions/pay/defaultPayment';
import * as payment from '#/state/actions/pay/paymentMethod';
import { loadPast } from '#/state/epics/loadOn';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { closeVisit } from '#/state/epics/visit';
import { CARD_CHANGES } from '#/state/reducers/giftCards/heldCards';
import type * as services from '#/state/services/pay/paymentMethod';
import { failCardChange } from './goneCard';

type AddDefaultPayment = typeof services.addDefaultPayment;

/** Gift cards don't pay for what only adults may buy, but can be the default while such an order waits. */
export const createEditDefaultPaymentMethodEpic =
  (getPaymentMethod: typeof services.getPaymentMethod): Epic =>
  (on, getState) =>
    on(payment.GET_PAYMENT_METHOD).pipe(
      switchMap(load => {
        // Bag and route are read once, as the request is made, so leaving the screen while it runs
        // doesn't change what is skipped.
        const { currentOrder: bag, nav } = getState();
        const isForOrder = bag.isCheckoutMode && !isRouteOpen(nav, 'EditDefaultPaymentMethod');
        // A flag that is missing counts as no. An order with alcohol at PickupSchedule gives true
        // here; with EditDefaultPaymentMethod open the same order gives false.
        const shouldSkipGiftCards = isForOrder && bag.currentOrder.hasAgeRestrictedMenuItems === true;
        const fail = watchFailure(getState, load);
        // The request goes in as a function, so that loadPast decides when it is sent.
        return loadPast(on, CARD_CHANGES, () =>
          getPaymentMethod(load.storeNumber).pipe(
            map(response => payment.getPaymentMethodSuccessAction(response, shouldSkipGiftCards)),
            catchError(error => fail(error, payment.getPaymentMethodFailureAction)),
          ),
        );
      }),
    );

/** Saved on its own screen, which closes then. */
export const createAddDefaultPaymentMethodEpic =
  (addDefaultPayment: AddDefaultPayment): Epic =>
  (on, getState) =>
    on(payment.ADD_DEFAULT_PAYMENT_TYPE).pipe(
      switchMap(({ paymentMethodId, giftCardId, userPaymentSourceId }) =>
        addDefaultPayment(paymentMethodId, giftCardId, userPaymentSourceId).pipe(
          withLatestFrom(closeVisit(on, getState, 'EditDefaultPaymentMethod')),
          mergeMap(([, close]) => [payment.addDefaultPaymentSuccessAction(), ...close]),
          catchError(error =>
            failCardChange(error, payment.addDefaultPaymentTypeFailureAction, {
              look: payment.getPaymentMethodsAction(),
            }),
          ),
        ),
      ),
    );

/** Saved on the way to an order, which goes on. */
export const createAddDefaultPaymentEpic =
  (addDefaultPayment: AddDefaultPayment): Epic =>
  on =>
    on(atCheckout.ADD_DEFAULT_PAYMENT).pipe(
      switchMap(({ paymentMethodId, giftCardId, userPaymentSourceId }) =>
        addDefaultPayment(paymentMethodId, giftCardId, userPaymentSourceId).pipe(
          mergeMap(() => [unseen(payment.getPaymentMethodsAction()), atCheckout.addDefaultPaymentSuccessAction()]),
          catchError(error =>
            failCardChange(error, atCheckout.addDefaultPaymentFailureAction, {
              look: payment.getPaymentMethodsAction(),
            }),
          ),
        ),
      ),
    );
