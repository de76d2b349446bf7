// Limits that are texts stand in for remote preferences, which are always texts.

export const DEFAULT_ORDER_MIN_QUANTITY = 1;
export const DEFAULT_ITEM_MAX_QUANTITY = 9;
export const DEFAULT_ORDER_MAX_QUANTITY = 10;

export const DEFAULT_GIFT_CARD_AMOUNT = 25;
export const DEFAULT_GIFT_CARD_TOTAL_LIMIT = '5';
export const DEFAULT_RELOAD_CARD_MIN_VALUE = 15;
export const DEFAULT_RELOAD_CARD_MAX_VALUE = 65;
export const DEFAULT_RELOAD_THRESHOLD_MIN_VALUE = 10;
export const DEFAULT_RELOAD_THRESHOLD_MAX_VALUE = 99;

export const GOOGLE_SEARCH_INPUT_MIN_CHARACTERS = 3;
export const DEFAULT_TEXT_INPUT_GOOGLE_GEOCODE_LIMIT = 3;
/** In letters. */
export const LONGEST_DELIVERY_INSTRUCTION = 240;
/** Of a typed place: no address comes near it, and all of it goes into one request. */
export const LONGEST_PLACE = 200;
export const MAX_FIREBASE_ANALYTICS_PARAM_LIMIT = 99;
export const REWARD_CARD_LENGTH = 17;
export const DEFAULT_TOBACCO_AGE_LIMIT = 21;
/** Longer first names are left out of the greeting. */
export const FIRST_NAME_LENGTH = 10;
export const FUEL_POINTS_EARNED_PER_GALLON = '5';

/** The choice to enter a tip of one's own. */
export const INVALID_TIP = -1;
export const DEFAULT_TIP = 0;
export const ZERO_DEFAULT_TIP = '0';
export const INVALID_CALORIES_COUNT = -1;
export const INVALID_DONATION_AMOUNT = 0;
export const PRICE_ZERO = 0;
export const ZERO_COUNT = 0;
export const ZERO_TOBACCO_OFFER = 0;
