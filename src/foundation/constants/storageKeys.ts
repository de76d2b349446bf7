/**
 * Names the keys under which the app keeps its data, in a secure and a plain group, together with
 * the strengths of key derivation and the choices of where sensitive data is held. The strings are
 * what ties a new release to data written by an earlier one: if a value changes, whatever was
 * saved under the old key is no longer found.
 */
export const SecureLocalStorage = { CREDENTIALS: 'credentials' } as const;
export type SecureLocalStorage = (typeof SecureLocalStorage)[keyof typeof SecureLocalStorage];

/**
 * Most keys carry the prefix 'ruvo', but PLAIN_CREDENTIALS does not, so the prefix can't be used
 * to pick out all of them.
 */
export const PlainLocalStorage = {
  SHOULD_SKIP_CURBSIDE_INSTRUCTIONS_MODAL: 'ruvoShouldSkipCurbsideInstructionsModal',
  LAST_RATING_PROMPT_DATE_IOS: 'ruvoLastRatingPromptDateIos',
  LAST_RATING_PROMPT_APP_VERSION: 'ruvoLastRatingPromptAppVersion',
  HAS_CREDENTIALS: 'ruvoHascredentials',
  LAST_SELECTED_STORE_TIMESTAMP: 'ruvoLastSelectedStoreTimestamp',
  MENU_LANDING_PAGE: 'ruvoMenuLandingPage',
  READ_STRUCTURED_MESSAGES: 'ruvoReadStructuredMessages',
  IS_LOGGED_IN_USER: 'ruvoIsLoggedInUser',
  PLAIN_CREDENTIALS: 'plainCredentials',
  NOTIFICATIONS_PERMISSION: 'ruvoNotificationsPermission',
  LOCAL_REWARDS: 'ruvoRewardLocalStorage',
  LOCAL_HOME_DATA: 'ruvoHomeDataLocalStorage',
  LOCAL_SAVED_ITEMS: 'ruvoSavedItemsLocalStorage',
  LOCAL_HOME_ADS: 'ruvoHomeAdsLocalStorage',
  LOCAL_PREFERENCES: 'ruvoPreferencesLocalStorage',
  REDEEMED_OFFERS: 'ruvoRedeemedRewardsOffers',
  DEVICE_DATA: 'ruvoDeviceData',
  SHOW_SCAN_REWARD_TOOLTIP: 'ruvoShowScanRewardsToolTip',
  GORVANE_INTRO_COUNT: 'ruvoGorvaneIntroCount',
  LOCATION_DISCLOSURE_SHOWN: 'ruvoLocationDisclosureShown',
  PAYMENT_TOKEN: 'ruvoPaymentToken',
  TOKEN_ARRIVAL: 'ruvoTokenArrival',
  CLOCK_AHEAD: 'ruvoClockAhead',
  UNANSWERED: 'ruvoUnanswered',
  LANE_FENCES: 'ruvoLaneFences',
} as const;
export type PlainLocalStorage = (typeof PlainLocalStorage)[keyof typeof PlainLocalStorage];

/** Rounds of key derivation: strong for credentials and tokens, mild for data that is read often. */
export const CryptoIteration = { strong: 5000, mild: 1500 } as const;
/**
 * A different number of rounds derives a different key from the same secret, so data has to be
 * read with the count it was written with.
 */
export type CryptoIteration = (typeof CryptoIteration)[keyof typeof CryptoIteration];

export const SensitiveStorageLocations = { MEMORY: 'MEMORY', STORAGE: 'STORAGE', DEFAULT: 'DEFAULT' } as const;
export type SensitiveStorageLocations = (typeof SensitiveStorageLocations)[keyof typeof SensitiveStorageLocations];
