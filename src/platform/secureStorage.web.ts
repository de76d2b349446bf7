import { tabStore } from './browserStorage';

// A browser has no store for secrets. They last as long as the tab does.
export const secureStorage = {
  getItem: async (key: string) => tabStore.getItem(key),
  setItem: async (key: string, text: string) => tabStore.setItem(key, text),
  removeItem: async (key: string) => tabStore.removeItem(key),
  getItemNow: (key: string) => tabStore.getItem(key),
  setItemNow: (key: string, text: string) => tabStore.setItem(key, text),
  isLeftover: async () => false,
};
