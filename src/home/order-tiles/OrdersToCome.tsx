import { FailedPart } from '#/common/faces/FailedPart';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Right after a sign-in there are no earlier orders to show in place of those that couldn't be loaded. Later there are, or there
 * are none: an answer may say so by leaving them out.
 */
export function OrdersToCome() {
  const dispatch = useAppDispatch();
  const { hasError, isLoading, altCustomerId } = useAppSelector(state => state.home);
  if (!hasError || altCustomerId !== null) return null;
  const load = () => dispatch(loadCustomerHomeAction());
  return <FailedPart text="We couldn’t load your orders." onRetry={load} isTrying={isLoading} />;
}
