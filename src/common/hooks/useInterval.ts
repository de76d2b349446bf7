import { useEffect, useEffectEvent } from 'react';

/** Calls the function, as the last drawing left it, once every period. Without a period nothing is called. */
export function useInterval(tick: () => void, periodMs: number) {
  const onTick = useEffectEvent(tick);
  useEffect(() => {
    if (periodMs <= 0) return;
    const timer = setInterval(() => onTick(), periodMs);
    return () => clearInterval(timer);
  }, [periodMs]);
}
