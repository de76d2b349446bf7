/*
 * Wraps the browser's lasting store in promises, so a throw there becomes a rejection.
 */
import { lastingStore } from './browserStorage';

export const plainStorage = {
  getItem: async (key: string) => lastingStore.getItem(key),
  setItem: async (key: string, text: string) => lastingStore.setItem(key, text),
};
