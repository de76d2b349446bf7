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

/** What this page and the app inside it share. */
export const useStoredText = (key: string) => useSyncExternalStore(subscribe, () => localStorage.getItem(key));

export function setStoredText(key: string, text?: string) {
  if (text === undefined) localStorage.removeItem(key);
  else localStorage.setItem(key, text);
  for (const listener of listeners) listener();
}

export const useStored = (key: string): Record<string, unknown> => JSON.parse(useStoredText(key) ?? '{}');
export const setStored = (key: string, record: object) => setStoredText(key, JSON.stringify(record));
