// The customer's ways to pay have changed: they are loaded anew for whatever is being paid.

import { AddPhysicalGiftCardFlow, PaymentMethodsType, ScreenName } from '#/foundation/constants';
import { unseen } from '#/state/actions/app/common';
import { getFuelPaymentMethodsAction } from '#/state/actions/fuel/fuelPayment';
import { getPaymentMethodsAction, type PaymentMethodKey } from '#/state/actions/pay/paymentMethod';
import type { RootState } from '#/state/storeRef';

export const reloadFuelWays = ({ fuel }: RootState, added?: PaymentMethodKey) =>
  getFuelPaymentMethodsAction(fuel.currentFuelOrder?.selectedFuelStore?.storeId, added);

/**
 * Begins when the customer asks for a card, and gives what reloads their ways to pay once it has come. At the pump it becomes
 * the chosen one, unless they have chosen another meanwhile.
 */
export function awaitFuelCard(getState: () => RootState, paymentMethodId: number) {
  const { wantedPaymentMethod: before } = getState().fuel;
  return (paymentMethodServerId?: number) => {
    const isWanted = paymentMethodServerId && getState().fuel.wantedPaymentMethod === before;
    return reloadFuelWays(getState(), isWanted ? { paymentMethodId, paymentMethodServerId } : undefined);
  };
}

/**
 * The same for a gift card that is added or loaded. The forms have names of their own for the place where the customer set out.
 * Should the load fail, that page says so: a dialog's "try again" would be taken for the card.
 */
export function awaitGiftCard(getState: () => RootState, from: string | undefined) {
  switch (from) {
    case ScreenName.FUEL:
    case AddPhysicalGiftCardFlow.FUEL_PAYMENT:
      return awaitFuelCard(getState, PaymentMethodsType.GIFT_CARD);
    case ScreenName.CHECKOUT:
    case AddPhysicalGiftCardFlow.PICKUP_SCHEDULE:
      return () => unseen(getPaymentMethodsAction(getState().orderingSummary.selectedStore?.storeNumber));
    default:
      return () => unseen(getPaymentMethodsAction());
  }
}
