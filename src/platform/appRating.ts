import { isAvailableAsync, requestReview } from 'expo-store-review';
import { navigateToTheAppStorePage } from './forceUpgrade';

/** Asks for stars in the app store, within the app where the phone can do that. */
export async function askForRating() {
  if (await isAvailableAsync().catch(() => false)) await requestReview();
  else await navigateToTheAppStorePage();
}
