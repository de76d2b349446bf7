import type { ReactNode } from 'react';
import { FailedFace } from '#/common/faces/FailedFace';
import { useAppSelector } from '#/state/hooks';
import { useFuelWallet } from './useFuelWallet';

/** What can pay for fuel. After a failed load nobody knows what that is now, and a card that was just added may be missing. */
export function FuelWallet({ children }: { children: ReactNode }) {
  const { error, failedRequest } = useAppSelector(state => state.fuel);
  const load = useFuelWallet();
  if (failedRequest !== 'paymentMethods') return children;
  return <FailedFace title="We couldn’t load your ways to pay" error={error} onRetry={() => load()} />;
}
