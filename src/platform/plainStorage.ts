import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts by key, readable by anyone who holds the unlocked phone. */
export const plainStorage = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
};
