import { useSyncExternalStore } from 'react';

const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  // What the app writes; a page isn't told of its own writing.
  window.addEventListener('storage', listener);
  return () => {
    listeners.delete(listener);
    window.removeEventListener('storage', listener);
  };
}

/** A record that this page and the app inside it share. */
export const useStored = (key: string): Record<string, unknown> =>
  JSON.parse(useSyncExternalStore(subscribe, () => localStorage.getItem(key)) ?? '{}');

export function setStored(key: string, record: object) {
  localStorage.setItem(key, JSON.stringify(record));
  for (const listener of listeners) listener();
}
