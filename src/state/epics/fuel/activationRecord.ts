/*
 * Reports a fuel activation to the analytics at three moments: when the button is pressed, when
 * the pump is on, and when the phone couldn't be found. The three exported functions share
 * `describe`, which turns the order and the state into the two shapes that the trackers take. They
 * return nothing and dispatch nothing themselves.
 */
import { getPaymentType, getStoreAddress } from '#/foundation/commonUtils';
import { validateErrorWrapper } from '#/foundation/errors';
import { type CurrentFuelOrder, findClaimedFuelOffer } from '#/state/actions/fuel/fuel';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { branchComponentFuelPaymentConfirmation } from '#/state/analytics/attributionEvents';
import { fuelActivationStepFailed, trackFuelActivationCompleted } from '#/state/analytics/customerDataFuel';
import { type FuelPayment, trackComponentFuelPaymentConfirmation } from '#/state/analytics/fuel';
import {
  BONUS_REWARDS,
  EARNED_REWARDS,
  FUEL_CONFIRMATION_DETAIL_SCREEN,
  FUEL_PUMP_ACTIVATED_NJ_SCREEN,
  FUEL_PUMP_ACTIVATED_SCREEN,
} from '#/state/analytics/vocabulary';
import type { FuelAuthorization } from '#/state/services/fuel/fuel';
import type { RootState } from '#/state/storeRef';

/**
 * `activation` has the camelCase fields of the customer data calls, `payment` the snake_case ones
 * of the payment events. The amount is in `payment` alone.
 */
function describe(order: CurrentFuelOrder, { fuel }: RootState) {
  const { selectedFuelStore, pumpNumber, selectedPaymentMethod, fuelingDollarAmount } = order;
  const offer = findClaimedFuelOffer(fuel.fuelRewards);
  // Without a claimed offer the promotion is an empty string, while `offer` itself stays undefined
  // for callers to test.
  const activation = {
    promotion: offer?.title ?? '',
    storeNumber: selectedFuelStore?.storeNumber ?? undefined,
    storeLocation: getStoreAddress(selectedFuelStore?.address),
    pumpNumber,
    paymentMethod: getPaymentType(selectedPaymentMethod?.paymentMethodId),
  };
  const payment: FuelPayment = {
    store_number: activation.storeNumber,
    pump_number: pumpNumber,
    payment_method: activation.paymentMethod,
    fuel_amount: fuelingDollarAmount,
  };
  return { offer, activation, payment };
}

/** For the analytics: the button was pressed, whatever comes of it. */
export function recordPress(order: CurrentFuelOrder, state: RootState) {
  const { offer, activation, payment } = describe(order, state);
  // The same event as for a pump that is on; the screen name sets the press apart. Without an
  // offer the spread adds nothing, so the reward fields are missing rather than empty.
  trackComponentFuelPaymentConfirmation({
    ...payment,
    app_screen_view: FUEL_CONFIRMATION_DETAIL_SCREEN,
    store_location: activation.storeLocation,
    ...(offer && {
      reward_name: offer.title ?? '',
      reward_type: isBonusOffer(offer) ? BONUS_REWARDS : EARNED_REWARDS,
    }),
  });
}

/** For the analytics: a pump is on. */
export function recordActivation({ transactionId }: FuelAuthorization, order: CurrentFuelOrder, state: RootState) {
  const { activation, payment } = describe(order, state);
  trackComponentFuelPaymentConfirmation(payment);
  branchComponentFuelPaymentConfirmation({ transactionId }, payment);
  const isNewJersey = order.selectedFuelStore?.isNewJersey;
  const screen = isNewJersey ? FUEL_PUMP_ACTIVATED_NJ_SCREEN : FUEL_PUMP_ACTIVATED_SCREEN;
  // `??` turns a null transaction into undefined but keeps 0, which is a possible transaction
  // number.
  trackFuelActivationCompleted(screen, { ...activation, transactionId: transactionId ?? undefined });
}

/** For the analytics: the pump stays off, since the phone couldn't be found. */
export function recordUnlocated(error: unknown, order: CurrentFuelOrder, state: RootState) {
  // The error may be whatever was thrown, a timeout included, as it is brought into the common
  // shape below.
  const { activation } = describe(order, state);
  fuelActivationStepFailed(
    FUEL_CONFIRMATION_DETAIL_SCREEN,
    'fuel store detail',
    activation,
    validateErrorWrapper(error),
  );
}
