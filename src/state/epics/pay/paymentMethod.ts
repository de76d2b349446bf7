import { catchError, map, mergeMap, switchMap } from 'rxjs';
import { backAction } from '#/router/actions';
import * as atCheckout from '#/state/actions/pay/defaultPayment';
import * as payment from '#/state/actions/pay/paymentMethod';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/pay/paymentMethod';

type AddDefaultPayment = typeof services.addDefaultPayment;

/** Gift cards don't pay for what only adults may buy. */
export const createEditDefaultPaymentMethodEpic =
  (getPaymentMethod: typeof services.getPaymentMethod): Epic =>
  (on, getState) =>
    on(payment.GET_PAYMENT_METHOD).pipe(
      switchMap(({ storeNumber }) => {
        const { currentOrder, isCheckoutMode } = getState().currentOrder;
        const shouldSkipGiftCards = isCheckoutMode && currentOrder.hasAgeRestrictedMenuItems === true;
        return getPaymentMethod(storeNumber).pipe(
          map(response => payment.getPaymentMethodSuccessAction(response, shouldSkipGiftCards)),
          catchError(error => epicFailureActionErrorHandler(error, payment.getPaymentMethodFailureAction)),
        );
      }),
    );

/** Saved on its own screen, which closes then. */
export const createAddDefaultPaymentMethodEpic =
  (addDefaultPayment: AddDefaultPayment): Epic =>
  on =>
    on(payment.ADD_DEFAULT_PAYMENT_TYPE).pipe(
      switchMap(({ paymentMethodId, giftCardId, userPaymentSourceId }) =>
        addDefaultPayment(paymentMethodId, giftCardId, userPaymentSourceId).pipe(
          mergeMap(() => [payment.addDefaultPaymentSuccessAction(), backAction('EditDefaultPaymentMethod')]),
          catchError(error =>
            epicFailureActionErrorHandler(error, payment.addDefaultPaymentTypeFailureAction, {
              isAwaited: true,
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
          mergeMap(() => [payment.getPaymentMethodsAction(), atCheckout.addDefaultPaymentSuccessAction()]),
          catchError(error =>
            epicFailureActionErrorHandler(error, atCheckout.addDefaultPaymentFailureAction, {
              isAwaited: true,
              look: payment.getPaymentMethodsAction(),
            }),
          ),
        ),
      ),
    );
