import { useMemo, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { watchWishes } from '#/state/epics/inLine';
import type { RootState } from '#/state/storeRef';

/** The changes to the order that nobody has answered yet, oldest first. */
export function useWishes() {
  const { getState } = useStore<RootState>();
  const { subscribe, read } = useMemo(() => watchWishes(getState), [getState]);
  return useSyncExternalStore(subscribe, read);
}
