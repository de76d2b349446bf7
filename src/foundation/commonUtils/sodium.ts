/*
 * Decides whether sodium warnings apply, from the server's switch and the store's threshold, and
 * whether an item exceeds that threshold.
 */
import { getSodiumWarningDisclaimerText, isSodiumFeatureEnabled, type PreferenceList } from './preferences';

type Sodium = number | null | undefined;

export const isSodiumFeatureEnabledAndSodiumThresholdExists = (preferences: PreferenceList, storeThreshold: Sodium) =>
  isSodiumFeatureEnabled(preferences) && (storeThreshold ?? 0) > 0;

export const getSodiumWarningInfo = (preferences: PreferenceList, storeThreshold: Sodium) => ({
  displaySodiumWarning: isSodiumFeatureEnabledAndSodiumThresholdExists(preferences, storeThreshold),
  sodiumWarningDisclaimerText: getSodiumWarningDisclaimerText(preferences),
});

/**
 * Missing or zero values give false, and so does equality: with a threshold of 2300, 2300 passes
 * and 2301 exceeds.
 */
export const isItemSodiumValueExceedStoreSodiumThresholdValue = (itemSodium: Sodium, storeThreshold: Sodium) =>
  Boolean(itemSodium && storeThreshold && itemSodium > storeThreshold);
