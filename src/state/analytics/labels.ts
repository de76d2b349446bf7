// Labels and values that events carry.

export const CURRENCY = 'USD';
/**
 * This text and the next form a pair; a comparison has to use the whole text, because 'logged in'
 * is also contained in 'not logged in'.
 */
export const LOGGED_IN = 'logged in';
export const NOT_LOGGED_IN = 'not logged in';
export const EXISTING_ACCOUNT = 'existing account';
export const NEW_ACCOUNT = 'new account';
export const VIEW_ALL_ITEMS = 'view all items';
/**
 * The text is singular although the name is plural. With the next constant it also sets the values
 * that reward_type accepts in fuel.ts, so a new text changes that type as well.
 */
export const EARNED_REWARDS = 'earned reward';
export const BONUS_REWARDS = 'bonus reward';
export const GO_TO_MENU = 'go to menu';
export const START_YOUR_ORDER = 'start your order';
export const AVAILABLE = 'available';
export const UNAVAILABLE = 'unavailable';
export const ORDER_HELP = 'order help';
export const FUEL_UP = 'fuel up';
export const START_ORDER = 'start order';
export const SCAN_CARD = 'scan card';
export const PROMOTION = 'promotion';
export const REWARDS = 'rewards';
export const SIGN_IN_SIGN_UP = 'sign in/sign up';
export const ACCOUNT_SETTINGS_AND_PREFERENCES = 'account settings and preferences';

/**
 * The const assertion keeps each value as its own literal type instead of a plain string.
 */
export const ComponentTap = {
  BACK: 'back',
  CANCEL: 'cancel',
} as const;

// names of dialogs
export const ADD_PROMO_CODE = 'add a promo code';
/**
 * The brackets belong to the text; nothing here replaces them with a reward's name.
 */
export const REDEEM_REWARD_NOW = 'redeem [reward] now';
export const AGE_VERIFICATION_MODAL = '[age verification] are you sure';
export const REWARDS_NOT_REDEEMABLE = 'rewards not redeemable';

// the steps of a registration
export const CDP_REGISTRATION_PAGE_MESSAGES = {
  MOBILE_REGISTRATION_ENTER_EMAIL_STEP: 'mobile registration: enter email address (new or existing)',
  MOBILE_REGISTRATION_STEP1: 'mobile registration: required profile fields form',
  MOBILE_REGISTRATION_STEP2: 'mobile registration: optional profile fields form',
  MOBILE_REGISTRATION_STEP3: 'mobile registration: verification email',
} as const;
