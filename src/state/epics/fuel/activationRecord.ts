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

function describe({ selectedFuelStore, pumpNumber, selectedPaymentMethod }: CurrentFuelOrder, { fuel }: RootState) {
  const offer = findClaimedFuelOffer(fuel.fuelRewards);
  return {
    offer,
    promotion: offer?.title ?? '',
    storeNumber: selectedFuelStore?.storeNumber ?? undefined,
    storeLocation: getStoreAddress(selectedFuelStore?.address),
    pumpNumber,
    paymentMethod: getPaymentType(selectedPaymentMethod?.paymentMethodId),
  };
}

/** For the analytics: a pump is on. */
export function recordActivation({ transactionId }: FuelAuthorization, order: CurrentFuelOrder, state: RootState) {
  const { offer, ...activation } = describe(order, state);
  const payment: FuelPayment = {
    app_screen_view: FUEL_CONFIRMATION_DETAIL_SCREEN,
    store_number: activation.storeNumber,
    store_location: activation.storeLocation,
    pump_number: activation.pumpNumber,
    payment_method: activation.paymentMethod,
    fuel_amount: order.fuelingDollarAmount,
    ...(offer && {
      reward_name: offer.title ?? '',
      reward_type: isBonusOffer(offer) ? BONUS_REWARDS : EARNED_REWARDS,
    }),
  };
  trackComponentFuelPaymentConfirmation(payment);
  branchComponentFuelPaymentConfirmation({ transactionId }, payment);
  const isNewJersey = order.selectedFuelStore?.isNewJersey;
  const screen = isNewJersey ? FUEL_PUMP_ACTIVATED_NJ_SCREEN : FUEL_PUMP_ACTIVATED_SCREEN;
  trackFuelActivationCompleted(screen, { ...activation, transactionId: transactionId ?? undefined });
}

/** For the analytics: the pump stays off, since the phone couldn't be found. */
export function recordUnlocated(error: unknown, order: CurrentFuelOrder, state: RootState) {
  const { offer: _, ...activation } = describe(order, state);
  fuelActivationStepFailed(
    FUEL_CONFIRMATION_DETAIL_SCREEN,
    'fuel store detail',
    activation,
    validateErrorWrapper(error),
  );
}
