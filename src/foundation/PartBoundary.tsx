import { type ReactNode, Suspense, useSyncExternalStore } from 'react';
import { countArrivals, onArrival } from './later';

type Props = { fallback?: ReactNode; children: ReactNode };

/**
 * Stands around what may still be on its way. By itself React comes back to what waits only when nothing else is to be drawn,
 * and a sign that turns draws at every frame: on a slow machine the customer would watch it for ever.
 */
export function PartBoundary({ fallback, children }: Props) {
  useSyncExternalStore(onArrival, countArrivals);
  return <Suspense fallback={fallback}>{children}</Suspense>;
}
