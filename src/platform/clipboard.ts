import { setStringAsync } from 'expo-clipboard';

/** Leaves a text where the customer can paste it from. */
export async function copyText(text: string): Promise<void> {
  await setStringAsync(text);
}
