import { useStable } from '#/common/hooks/useStable';
import { getFuelPaymentMethodsAction } from '#/state/actions/fuel/fuelPayment';
import type { PaymentMethodKey } from '#/state/actions/pay/paymentMethod';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Loads what the customer can pay with at the chosen store. What was just added is chosen. */
export function useFuelWallet() {
  const dispatch = useAppDispatch();
  const storeId = useAppSelector(state => state.fuel.currentFuelOrder?.selectedFuelStore?.storeId);
  return useStable((added?: PaymentMethodKey) => dispatch(getFuelPaymentMethodsAction(storeId, added)));
}
