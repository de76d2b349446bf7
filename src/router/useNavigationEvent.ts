import { useEffect, useEffectEvent } from 'react';
import type { NavigationEvent, Whereabouts } from './types';

/** Calls the listener, as the last drawing left it, at each such event while the component is mounted. */
export function useNavigationEvent({ addListener }: Whereabouts, event: NavigationEvent, listener: () => void) {
  const onEvent = useEffectEvent(listener);
  useEffect(() => addListener(event, () => onEvent()).remove, [addListener, event]);
}
