/*
 * Turns a press on the order button into one submission at most, and its outcome into the actions
 * that the customer sees. An earlier try at the same order is asked about first, and a new one is
 * sent only if the gateway still has that order open. Each new try is remembered before it goes
 * out. Success and failure alike become a function that builds the closing actions, and it runs
 * only at the end of the stream, behind the processing dialog.
 */
import { catchError, map, mergeMap, type ObservableInput, of } from 'rxjs';
import { PaymentType } from '#/foundation/constants';
import { type ApiError, validateErrorWrapper } from '#/foundation/errors';
import { hasConnection } from '#/platform/connection';
import type { AppAction } from '#/state/actions';
import { actionedOrderFailureAction, SUBMIT_ORDER, type SubmitOrderPayload } from '#/state/actions/bag/order';
import {
  errorSubmitModalOpenAction,
  OrderErrors,
  orderProcessingModalOpenAction,
} from '#/state/actions/bag/orderDialogs';
import type { OpenOrder } from '#/state/actions/checkout/checkoutFlow';
import { trackReviewOrderIssue } from '#/state/analytics/checkout';
import { segmentOrderStatus } from '#/state/analytics/customerDataOrder';
import { trackDeliveryPartnerProblem, trackDeliveryUnavailableNow } from '#/state/analytics/delivery';
import { REVIEW_ORDER_SCREEN } from '#/state/analytics/vocabulary';
import { fromAsync, type Wait } from '#/state/epics/fromAsync';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { type ApplePaySheet, tellSheet } from '#/state/epics/pay/applePaySheet';
import type { Epic } from '#/state/epics/runner';
import { behindDialog } from '#/state/epics/whileAway';
import type { getOrderDetails } from '#/state/services/bag/orderBag';
import type { submitOrder } from '#/state/services/checkout/order';
import type { RootState } from '#/state/storeRef';
import { confirmOrder, describeSent } from './confirmedOrder';
import { explainOpenOrder, forgetOnceKnown, recallTry, rememberOrder, toOpenOrder } from './openOrder';
import { findOrderOutcome, orderFailedError, orderStillOpenError, place } from './submissionOutcome';

function recordFailure({ error }: ApiError, { paymentType }: SubmitOrderPayload) {
  trackDeliveryPartnerProblem();
  trackReviewOrderIssue({
    app_screen_view: REVIEW_ORDER_SCREEN,
    review_issue: paymentType === PaymentType.IN_STORE ? 'order_submission_error' : 'payment_error',
    review_issue_type: 'Custom Dialog',
  });
  if (error === OrderErrors.DELIVERY_UNAVAILABLE_AREA) trackDeliveryUnavailableNow();
}

/** The bag, and all that was chosen for it, stays as it was. */
function fail(failure: unknown, submission: SubmitOrderPayload, open: OpenOrder, state: RootState): AppAction[] {
  const error = validateErrorWrapper(failure);
  const { paymentType, callback } = submission;
  recordFailure(error, submission);
  // Compared by identity: only the very object that is thrown for a reply with status "failed" is
  // reported here, not a refusal or an unknown outcome.
  if (error === orderFailedError) segmentOrderStatus({ status: 'failed' }, describeSent(submission, state));
  // The callback runs here whichever dialog follows, because its result is an argument of
  // explainOpenOrder. The general dialog is used only if that call returns null or undefined.
  return [
    actionedOrderFailureAction(error),
    explainOpenOrder(error, open, callback?.(error)) ??
      errorSubmitModalOpenAction({ paymentType, error, callback, disableAndroidHardwarePress: true }),
  ];
}

/**
 * A second tap while the first order is on its way is not a second order. Nor is one by a customer who was told that nobody knows:
 * then the last try is asked about first.
 */
export const createSubmitOrderEpic =
  (submit: typeof submitOrder, getOrder: typeof getOrderDetails, applePay: ApplePaySheet): Epic =>
  (on, getState) =>
    oneAtATime(on, SUBMIT_ORDER, order => {
      // Taken at the press, so that a confirmation or a failure is told with the bag as it was
      // sent, even if the state has changed since.
      const state = getState();
      /** The try whose outcome is told. */
      let open: OpenOrder;

      async function findOutcome(wait: Wait) {
        const last = await wait(() => recallTry(order));
        if (last) {
          // Set before asking, so that a failure is explained for the earlier try and not for one
          // that was never sent.
          open = last;
          try {
            // The await has to stay: without it a rejection would bypass this catch, and an order
            // that is still open could not be sent anew.
            return await wait(() => findOrderOutcome(getOrder, last));
          } catch (error) {
            if (error !== orderStillOpenError) throw error;
          }
        }
        // Read right before sending. Without a connection the try counts as cut off, and a lost
        // answer is then followed up for 5 seconds instead of the whole submit timeout.
        open = toOpenOrder(order, !(await wait(hasConnection)));
        // Has to be finished before the order goes out, or an app that closes in between would
        // know of no try to ask about.
        await rememberOrder(open);
        return wait(() => place(submit, getOrder, order, open.wasCutOff));
      }

      type Tell = () => ObservableInput<AppAction>;
      // The sheet and the remembered try come first in the pipe, where they still meet the reply
      // or the error itself. Further down both have become functions.
      return fromAsync(findOutcome).pipe(
        tellSheet(applePay, order.paymentType === PaymentType.APPLE_PAY),
        forgetOnceKnown(),
        map(reply => () => confirmOrder(reply, order, state)),
        // Catches failures of the order alone. `confirmOrder` only runs afterwards: an error in it must not say that the order
        // has failed.
        catchError(failure => of(() => fail(failure, order, open, state))),
        behindDialog<Tell>(on, getState, () => () => [orderProcessingModalOpenAction(true)]),
        mergeMap(tell => tell()),
      );
    });
