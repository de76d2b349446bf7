// The customer's ways to pay have changed: they are loaded anew for whatever is being paid.

import { AddPhysicalGiftCardFlow, PaymentMethodsType, ScreenName } from '#/foundation/constants';
import { getFuelPaymentMethodsAction } from '#/state/actions/fuel/fuelPayment';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import type { RootState } from '#/state/storeRef';

/** At the pump the card of that kind and id which has just come becomes the chosen one. */
export const reloadFuelWays = ({ fuel }: RootState, paymentMethodId?: number, cardId?: number) =>
  getFuelPaymentMethodsAction(
    fuel.currentFuelOrder?.selectedFuelStore?.storeId,
    paymentMethodId && cardId ? { paymentMethodId, paymentMethodServerId: cardId } : undefined,
  );

/** After a gift card has come, or has got new money. Each form calls the place where the customer set out by a name of its own. */
export function reloadWays(state: RootState, from: string | undefined, giftCardID?: number) {
  switch (from) {
    case ScreenName.FUEL:
    case AddPhysicalGiftCardFlow.FUEL_PAYMENT:
      return reloadFuelWays(state, PaymentMethodsType.GIFT_CARD, giftCardID);
    case ScreenName.CHECKOUT:
    case AddPhysicalGiftCardFlow.PICKUP_SCHEDULE:
      return getPaymentMethodsAction(state.orderingSummary.selectedStore?.storeNumber);
    default:
      return getPaymentMethodsAction();
  }
}
