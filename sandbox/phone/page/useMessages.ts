/*
 * Polls the sandbox for pushes each second, unless the page is hidden, and hands them on one by
 * one. A failed request is dropped, and the next tick asks again.
 */
import { useEffect, useEffectEvent } from 'react';
import type { Push } from '../../world/pushes';

const PERIOD_MS = 1000;

/** The messages that the chain sends to this phone. */
export function useMessages(take: (message: Push) => void) {
  // Calls the newest `take` without restarting the timer on each render.
  const onMessage = useEffectEvent(take);
  useEffect(() => {
    const timer = setInterval(async () => {
      if (document.hidden) return;
      const answer = await fetch('/sandbox/push').catch(() => undefined);
      if (answer?.ok) for (const message of await answer.json()) onMessage(message);
    }, PERIOD_MS);
    return () => clearInterval(timer);
  }, []);
}
