import * as SecureStore from 'expo-secure-store';
import { plainStorage } from './plainStorage';

/** iOS keeps secure items when the app is deleted, but not the plain ones. */
const OWNER_KEY = 'ruvoSecureStorageOwner';

/** Readable from the first unlock after the phone's start, also while it is locked again. */
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** The phone's own store for secrets. */
export const secureStorage = {
  getItem: (key: string): Promise<string | null> => SecureStore.getItemAsync(key, OPTIONS),
  async setItem(key: string, text: string): Promise<void> {
    await SecureStore.setItemAsync(key, text, OPTIONS);
    // The item is kept, though the plain store may be full.
    await plainStorage.setItem(OWNER_KEY, 'true').catch(() => {});
  },
  removeItem: (key: string): Promise<void> => SecureStore.deleteItemAsync(key, OPTIONS),
  /** These two answer at once, and fail where the phone refuses. */
  getItemNow: (key: string) => SecureStore.getItem(key, OPTIONS),
  setItemNow: (key: string, text: string) => SecureStore.setItem(key, text, OPTIONS),
  /** Whether what is stored was left behind by an earlier installation of the app. */
  isLeftover: async (): Promise<boolean> => (await plainStorage.getItem(OWNER_KEY)) === null,
};
