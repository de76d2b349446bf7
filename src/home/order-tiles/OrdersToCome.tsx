import { FailedPart } from '#/common/faces/FailedPart';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Right after a sign-in there are no earlier orders to show in place of those that couldn't be loaded. */
export function OrdersToCome() {
  const dispatch = useAppDispatch();
  const { hasError, isLoading, pendingOrders } = useAppSelector(state => state.home);
  if (!hasError || pendingOrders) return null;
  const load = () => dispatch(loadCustomerHomeAction());
  return <FailedPart text="We couldn’t load your orders." onRetry={load} isTrying={isLoading} />;
}
