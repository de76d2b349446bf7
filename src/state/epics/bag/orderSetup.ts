/*
 * Sends the chosen delivery method and store to the gateway, and makes them the order's own once
 * it has agreed. The choice is read from the state when the request starts, and the same values
 * are used for the call, for the confirmation and for deciding where to go next. Success leads to
 * the menu or to checkout, depending on the flow and on whether the customer is still there.
 * Failure confirms nothing, reports the error and then asks for the order's standing again.
 */
import { catchError, concat, mergeMap, switchMap, takeUntil, withLatestFrom } from 'rxjs';
import type { DeliveryMethods } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import { hideLoadingAction } from '#/state/actions/app/common';
import { clearCheckoutCachedDataAction } from '#/state/actions/bag/order';
import {
  confirmOrderSetupAction,
  OrderConfigurationFlow,
  SET_ORDER_CONFIGURATION,
  setOrderConfigurationFailureAction,
  setOrderConfigurationSuccessAction,
} from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  loadOrderingSummaryAction,
  loadOrderingSummaryAndNavigateToCheckoutAction,
} from '#/state/actions/tracking/orderingSummary';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { onceSettled } from '#/state/epics/inLine';
import { lookAgain } from '#/state/epics/lookAgain';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving } from '#/state/epics/visit';
import { resolveSetupDeliveryMethod, type setOrderConfiguration } from '#/state/services/bag/orderSetup';

/** Another store has another menu, whose load then leads on. What was chosen for checkout may not be had there. */
const goOn = (flow: OrderConfigurationFlow, deliveryMethod: DeliveryMethods, hasLeft: boolean) =>
  flow === OrderConfigurationFlow.SETUP
    ? [loadOrderingSummaryAction(), loadMenuAction(hasLeft), clearCheckoutCachedDataAction()]
    : [hasLeft ? hideLoadingAction() : loadOrderingSummaryAndNavigateToCheckoutAction(deliveryMethod)];

/**
 * A second request makes switchMap drop the one before it, so only the latest choice can be
 * confirmed. Errors are caught inside the inner stream; caught outside, the first failure would
 * end the epic and later requests would go unheard.
 */
export const createSetOrderConfigurationEpic =
  (setConfiguration: typeof setOrderConfiguration): Epic =>
  (on, getState) =>
    on(SET_ORDER_CONFIGURATION).pipe(
      switchMap(({ flow, hasLeft: hadLeft }) => {
        // Taken once, before the call: a choice changed while the gateway is thinking must not be
        // confirmed in place of the one that was sent.
        const { temporaryDeliveryMethod: deliveryMethod, temporaryOrderStore: store } = getState().orderSetup;
        const configuration = { deliveryMethod, store, flow };
        // withLatestFrom lets an answer through only after the leaving stream has given a value,
        // so that stream has to start with one. Having left before the request or during it counts
        // alike: with flow checkout, either one ends in hiding the loader instead of opening
        // checkout.
        return onceSettled(getState, () => setConfiguration(configuration)).pipe(
          withLatestFrom(watchLeaving(on)),
          mergeMap(([, hasLeft]) => [
            setOrderConfigurationSuccessAction(),
            confirmOrderSetupAction(resolveSetupDeliveryMethod(configuration), store),
            loadCustomerHomeAction(),
            ...goOn(flow, deliveryMethod, hadLeft || hasLeft),
          ]),
          catchError(error =>
            concat(
              epicFailureActionErrorHandler(error, setOrderConfigurationFailureAction, { isAwaited: true }),
              // Only the gateway knows where the order stands now, and what it costs there.
              lookAgain(validateErrorWrapper(error), loadCustomerHomeAction(), loadOrderingSummaryAction()),
            ),
          ),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );
