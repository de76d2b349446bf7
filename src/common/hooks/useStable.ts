import { useCallback, useLayoutEffect, useRef } from 'react';

/** One function for the life of the component, which does what the latest drawing says: rows that hold it need no new drawing. */
export function useStable<Args extends unknown[], Result>(handler: (...args: Args) => Result) {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
