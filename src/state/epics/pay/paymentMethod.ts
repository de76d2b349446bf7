import { catchError, map, mergeMap, switchMap, withLatestFrom } from 'rxjs';
import * as atCheckout from '#/state/actions/pay/defaultPayment';
import * as payment from '#/state/actions/pay/paymentMethod';
import { epicFailureActionErrorHandler, failLoad } from '#/state/epics/failure';
import { loadPast } from '#/state/epics/loadOn';
import type { Epic } from '#/state/epics/runner';
import { closeVisit } from '#/state/epics/visit';
import { CARD_CHANGES } from '#/state/reducers/giftCards/heldCards';
import type * as services from '#/state/services/pay/paymentMethod';

type AddDefaultPayment = typeof services.addDefaultPayment;

/** Gift cards don't pay for what only adults may buy. */
export const createEditDefaultPaymentMethodEpic =
  (getPaymentMethod: typeof services.getPaymentMethod): Epic =>
  (on, getState) =>
    on(payment.GET_PAYMENT_METHOD).pipe(
      switchMap(load => {
        const { currentOrder, isCheckoutMode } = getState().currentOrder;
        const shouldSkipGiftCards = isCheckoutMode && currentOrder.hasAgeRestrictedMenuItems === true;
        return loadPast(on, CARD_CHANGES, () =>
          getPaymentMethod(load.storeNumber).pipe(
            map(response => payment.getPaymentMethodSuccessAction(response, shouldSkipGiftCards)),
            catchError(error => failLoad(load, error, payment.getPaymentMethodFailureAction)),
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
