/*
 * Answers two checkout actions, each with a request followed by a choice of the next screen. The
 * first epic loads the ordering summary and goes on to the payment options or to the pay-now
 * action, which the second epic picks up. That one loads the payment methods and leads to the
 * order review when a payment is settled and no time is to be chosen, otherwise to the pickup
 * schedule. On success both store the reply and hide the loading sign even if the customer has
 * left meanwhile; only the step onward is dropped.
 */
import { catchError, concat, EMPTY, from, mergeMap, of, switchMap, withLatestFrom } from 'rxjs';
import { DeliveryMethods, PaymentType } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { phone } from '#/platform/phone';
import type { Wallets } from '#/platform/wallets';
import { backAction } from '#/router/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { CHECKOUT_PAY_NOW, checkoutPayNowAction, type PayNowConfig } from '#/state/actions/checkout/checkoutFlow';
import {
  getPaymentMethodFailureAction,
  getPaymentMethodSuccessAction,
  type PaymentMethodResponse,
} from '#/state/actions/pay/paymentMethod';
import {
  LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT,
  loadOrderingSummaryFailureAction,
  loadOrderingSummarySuccessAction,
  type OrderingSummaryReply,
} from '#/state/actions/tracking/orderingSummary';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving } from '#/state/epics/visit';
import type { getPaymentMethod } from '#/state/services/pay/paymentMethod';
import type { getOrderingSummary } from '#/state/services/tracking/orderingSummary';
import type { RootState } from '#/state/storeRef';
import { navigateToPaymentOptions, navigateToPickupScheduleScreen, navigateToReviewOrderScreen } from './checkoutSteps';

/** Whoever fetches the order in the store may also pay there, and is asked. */
const goesStraightToPaying = (
  { selectedStore: store, ...allowed }: OrderingSummaryReply,
  deliveryMethod?: DeliveryMethods | null,
) =>
  deliveryMethod !== DeliveryMethods.IN_STORE_PICKUP &&
  Boolean(store?.deliveryOptions?.length) &&
  allowed.allowedToPayInApp === true &&
  allowed.allowedTimeOfDayOrdering === true &&
  store?.inAppPaymentAvailable === true &&
  store.isTimeOfDayOrderingAvailable === true;

/**
 * switchMap drops a summary still on its way when the action comes again, so a repeated request
 * leads to a single step. catchError stands inside it: a failure ends only its own request, and
 * the epic hears the next action.
 */
export const createLoadOrderingSummaryAndNavigateToCheckoutEpic =
  (getSummary: typeof getOrderingSummary): Epic =>
  (on, getState) =>
    on(LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT).pipe(
      switchMap(load => {
        const { deliveryMethod } = load;
        const fail = watchFailure(getState, load);
        // withLatestFrom discards a reply that comes before watchLeaving has given a first value,
        // so that stream must emit without waiting for the customer to leave.
        return getSummary().pipe(
          withLatestFrom(watchLeaving(on)),
          mergeMap(([reply, hasLeft]) => {
            // An order that is not for in-store pickup goes to pay-now if the store lists delivery
            // options and all four flags are true; a single flag that is false or missing sends it
            // to the payment options.
            const next = goesStraightToPaying(reply, deliveryMethod)
              ? checkoutPayNowAction({ deliveryMethod })
              : navigateToPaymentOptions();
            // The summary goes out before the step, because the pay-now epic reads the store and
            // its flags from state.orderingSummary as soon as its action arrives.
            return [
              loadOrderingSummarySuccessAction({ orderingSummaryData: reply }),
              hideLoadingAction(),
              ...(hasLeft ? [] : [next]),
            ];
          }),
          catchError(error =>
            concat(of(hideLoadingAction()), fail(error, loadOrderingSummaryFailureAction, { isAwaited: true })),
          ),
        );
      }),
    );

type ApplePay = Pick<Wallets['applePay'], 'canMakePayment' | 'isCardConfigured'>;

async function isApplePayReady({ canMakePayment, isCardConfigured }: ApplePay, { orderingSummary }: RootState) {
  // Both checks come before the wallet is touched: off iOS, or with mobile pay disabled, neither
  // wallet call is made.
  if (phone.os !== 'ios' || !orderingSummary.isMobilePayEnabled) return false;
  captureSentryBreadcrumb('async_action_createCheckoutPayNowEpic', APPLICATION_ACTION);
  const canPay = await canMakePayment();
  const hasCard = await isCardConfigured();
  return canPay && hasCard;
}

type DefaultPayment = { paymentMethodId?: number | null; userPaymentSourceId?: string | number | null };

/** The customer's default; a gift card that is the only one stands for it. */
const findDefault = ({ currentOrder }: RootState, { paymentMethods }: PaymentMethodResponse) => {
  // A missing list counts as empty. Without a default, one gift card is taken, while two give
  // undefined, as nothing tells which is meant.
  const { giftCard = [] } = paymentMethods;
  return currentOrder.currentOrder.defaultPaymentMethod ?? (giftCard.length === 1 ? giftCard[0] : undefined);
};

/** What the wallets and cards pay by themselves, once it is clear that no time is to be chosen. */
async function findSettledPayment(applePay: ApplePay, state: RootState, response: PaymentMethodResponse) {
  const chosen: DefaultPayment | undefined = findDefault(state, response);
  // A default decides either way: one that does not rank above GIFT_CARD gives undefined, and
  // Apple Pay is not tried in its place. A missing id is compared as 0.
  if (chosen) return (chosen.paymentMethodId ?? 0) > PaymentType.GIFT_CARD ? chosen : undefined;
  // A single gift card has already been returned above as the default, so Apple Pay is left for
  // customers with neither a default nor a gift card.
  const hasSeveralCards = (response.paymentMethods.giftCard?.length ?? 0) > 1;
  const isReady = !hasSeveralCards && (await isApplePayReady(applePay, state));
  return isReady ? { paymentMethodId: PaymentType.APPLE_PAY } : undefined;
}

/**
 * An id that is no PaymentType gives undefined, which navigateToReviewOrderScreen replaces with
 * its own fallback.
 */
const toPaymentType = (id?: number | null) => Object.values(PaymentType).find(type => type === id);

async function decide(applePay: ApplePay, state: RootState, response: PaymentMethodResponse, config: PayNowConfig) {
  const { selectedStore: store, allowedTimeOfDayOrdering } = state.orderingSummary;
  const { deliveryMethod, isPayNow = false, resetInAppCard = false } = config;
  const settled = await findSettledPayment(applePay, state, response);
  const choosesTime = store?.isTimeOfDayOrderingAvailable === true && allowedTimeOfDayOrdering;
  // With Apple Pay settled there is no source id, so the review gets userPaymentSourceId -1; a
  // saved source '17' arrives as the number 17.
  if (settled && !choosesTime) {
    return navigateToReviewOrderScreen(state.currentOrder.currentOrder, {
      giftCardID: 0,
      paymentType: toPaymentType(settled.paymentMethodId),
      deliveryMethod: deliveryMethod ?? undefined,
      userPaymentSourceId: Number(settled.userPaymentSourceId ?? -1),
    });
  }
  // An unknown in-store flag counts as not available, and so does an unknown in-app flag; only an
  // explicit true for in-app payment makes this true.
  const isOnlyInAppPaymentOptionAvailable =
    store?.isInStorePaymentAvailable !== true && store?.inAppPaymentAvailable === true;
  return navigateToPickupScheduleScreen({
    deliveryMethod,
    isOnlyInAppPaymentOptionAvailable,
    isPayNow,
    resetInAppCard,
  });
}

export const createCheckoutPayNowEpic =
  (getMethods: typeof getPaymentMethod, applePay: ApplePay): Epic =>
  (on, getState) =>
    on(CHECKOUT_PAY_NOW).pipe(
      switchMap(load => {
        const { config } = load;
        // Taken before the request goes out and used for the whole decision, so the payment
        // methods have to be handed to decide separately as the response.
        const state = getState();
        const fail = watchFailure(getState, load);
        // Gift cards don't pay for what only adults may buy.
        const shouldSkipGiftCards = state.currentOrder.currentOrder.hasAgeRestrictedMenuItems;
        // decide already runs while concat is being built, but its screen waits until the methods
        // are stored and loading is hidden. If it rejects, the catchError below handles that like
        // a failed request.
        return getMethods(state.orderingSummary.selectedStore?.storeNumber).pipe(
          withLatestFrom(watchLeaving(on)),
          mergeMap(([response, hasLeft]) =>
            concat(
              of(getPaymentMethodSuccessAction(response, shouldSkipGiftCards), hideLoadingAction()),
              hasLeft ? EMPTY : from(decide(applePay, state, response, config)),
            ),
          ),
          catchError(error =>
            fail(error, getPaymentMethodFailureAction, { isAwaited: true, confirmAction: backAction() }),
          ),
        );
      }),
    );
