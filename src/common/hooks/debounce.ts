import { useEffect, useMemo, useRef } from 'react';
import { DelayValue } from '#/foundation/constants';

const BUTTON_WAIT_MS = 600;
const ROW_WAIT_MS = 500;

type Handler<Args extends unknown[]> = (...args: Args) => void;

/** Lets a call through when none came in the time before it. A dropped call starts the wait anew. */
export function onLeadingEdge<Args extends unknown[]>(handler: Handler<Args>, waitMs: number): Handler<Args> {
  let last = Number.NEGATIVE_INFINITY;
  return (...args) => {
    const now = performance.now();
    const isFree = now - last >= waitMs;
    last = now;
    if (isFree) handler(...args);
  };
}

/** One debounced handler for the life of the component, which always calls the latest function. */
export function useLeadingEdge<Args extends unknown[]>(handler: Handler<Args> | undefined, waitMs: number) {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  return useMemo(() => onLeadingEdge<Args>((...args) => latest.current?.(...args), waitMs), [waitMs]);
}

export const useButtonPress = <Args extends unknown[]>(handler?: Handler<Args>, waitMs = BUTTON_WAIT_MS) =>
  useLeadingEdge(handler, waitMs);
export const useRowPress = <Args extends unknown[]>(handler?: Handler<Args>) => useLeadingEdge(handler, ROW_WAIT_MS);
export const useNavigationPress = <Args extends unknown[]>(handler?: Handler<Args>) =>
  useLeadingEdge(handler, DelayValue.ONE_SECOND);
