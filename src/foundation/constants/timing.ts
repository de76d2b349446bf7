/** Short waits in milliseconds; some names only come near their value. */
export const DelayValue = {
  HALF_SECOND: 500,
  QUARTER_SECOND: 200,
  FRACTION_SECOND: 5,
  ONE_SECOND: 1000,
  ONE_SECOND_AND_HALF: 1500,
  ONE_SECOND_AND_QUARTER: 1200,
  TWO_SECOND: 2000,
  THREE_SECONDS: 3000,
  FIVE_M_SECONDS: 50,
  FORTY_SECONDS: 40000,
  FIVE_SECONDS: 5000,
  MIN_SECOND: 4,
} as const;

export const IntervalRetryValue = { THIRTY_SECOND_INTERVAL: 30000 } as const;
export const ApiTimeout = { FIVE_SECONDS: 5000, THIRTY_SECONDS: 30000 } as const;
export const API_REQUEST_TIMEOUT = 5000;
export const API_REQUEST_SHORT_TIMEOUT = 1300;
export const AnimationDuration = { ONE_SECOND_AND_HALF: 1500 } as const;

/** After so long away from the app, prices and offers may be others. */
export const LONG_AWAY_MS = 3600000;

export const MAX_TIME_TO_WAIT_FOR_ORDER_COMPLETE = 40000;
export const MAX_TIME_TO_WAIT_FOR_SPOT_SUBMIT = 60000;
export const FUEL_ACTIVATION_SCREEN_DEFAULT_TIMEOUT = 180000;

export const REDEEMED_OFFER_ACTIVE_MINUTES = 30;
export const REDEEMED_OFFER_ACTIVE_MILLISECONDS = 1800000;
export const REDEEMED_REWARD_SUC_OFFER_ACTIVE_MINUTES = 1440;

/** Hours of the day from which the greeting is no longer the morning's, then no longer the afternoon's. */
export const MORNING_HOURS_LIMIT = 12;
export const AFTERNOON_HOURS_LIMIT = 16;
