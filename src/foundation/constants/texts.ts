/**
 * Collects wording shown to customers, along with a few strings that code also works with: the
 * age-restricted categories, the directions entries and the date patterns. Some sentences end open
 * so that a phone number can follow them. Where two texts share wording they are separate
 * literals, and a change to one does not reach the other.
 */
export const DEFAULT_CALL_SUPPORT_MESSAGE =
  'This Gift Card is currently unavailable. For more information, please contact customer support at:';
export const CALL_SUPPORT_MESSAGE_DELIVERY_ISSUE =
  'We’re sorry! Something went wrong with this delivery. Please call us at';
export const TITLE_INGREDIENT_NO_LONGER_AVAILABLE = 'Ingredient(s) No Longer Available';
export const CLIENT_ORDERING_ERROR_DESCRIPTION = 'Client Ordering Error';
/**
 * The apostrophe is straight here and curly in CALL_SUPPORT_MESSAGE_DELIVERY_ISSUE, which matters
 * to anyone who searches for or compares the text.
 */
export const DELIVERY_DISABLED_ERROR = "We're sorry! Delivery is not available right now.";
export const REWARDS_DISABLED_ERROR_TITLE = 'Ruvo Rewards is Temporarily Unavailable';
export const REWARDS_DISABLED_ERROR =
  'You can still order, earn points and fuel up, but you may be unable to redeem offers or view your latest points balance due to a technical issue at this time. Please try again soon.';
export const FUEL_REWARD_RESTRICTIONS_MESSAGE =
  '*Restrictions apply. Certain offers may not be available in certain locations.';
/**
 * Opens with the whole of FUEL_REWARD_RESTRICTIONS_MESSAGE and adds the age rule, so shared
 * wording has to be edited in both.
 */
export const REWARD_STORE_SWEEPSTAKES_DISCLAIMER =
  '*Restrictions apply. Certain offers may not be available in certain locations. Must be 19 or older to enter Sweepstakes in AL.';
export const BONUS_OFFER_TOOLTIP_INFO =
  'Member-exclusive coupons you can apply to a purchase - some just for you, others for all members.';
export const VERIFY_MY_AGE_LINK_TEXT = 'Verify My Age';
export const TOBACCO_OFFER_NOTES =
  'Must be 21 or older. Purchases are subject to age verification (photo ID) at point of sale/delivery. Must use the Ruvo App or a registered Ruvo Rewards Card to receive tobacco discounts, as applicable by law. Certain age verification offers may only be available in certain states. Restrictions apply.';
/**
 * Equal to HAND_IT_TO_ME letter for letter, full stop included. A comparison between the default
 * and that choice holds only while both stay the same.
 */
export const DEFAULT_DELIVERY_INSTRUCTION = 'Hand it to me.';
export const HAND_IT_TO_ME = 'Hand it to me.';
export const LEAVE_IT_AT_THE_DOOR = 'Leave it at the door';
export const DELIVERY_ID_NOTE =
  "We'll need to check your ID for age-restricted products, so we'll hand your order to you directly.";
export const RUVO_DELIVERY = 'Ruvo Delivery';
export const LOCATION_PERMISSION_REQUESTED =
  'Location permission requested to detect your arrival for pickup, even when the app is closed.';
export const LOCATION_PERMISSION_DISCLOSURE = 'Location permission requested to find stores near you.';
export const LABEL_QUANTITY = 'Quantity';
export const FREE = 'Free';

/**
 * The two line breaks in the content set the closing question apart as a paragraph of its own.
 */
export const DeleteAccountWarning = {
  TITLE: 'We’ll Miss You!',
  CONTENT:
    'By closing your account you will no longer be able to earn or redeem rewards. Any orders that are in progress will be cancelled.\n\nAre you sure you want to close your account?',
} as const;

export const ProfileSaveWarning = {
  TITLE: 'Save changes?',
  CONTENT: 'You have changes that are not saved. Would you like to save them now?',
} as const;

/**
 * The first description warns that a tip may exceed the card's funds; the second asks for another
 * amount or a reload.
 */
export const InsufficientFund = {
  insufficientFundTitle: 'Insufficient Funds',
  insufficientFundDescription:
    'When you add a tip for the driver, your gift card may not have enough funds. Consider reloading your card now.',
  insufficientFundDescriptionTipSelection: 'Please choose another tip amount or reload your gift card.',
} as const;

export const SECTION = { FAVORITES: 'Favorites', RECENTS: 'Recents' } as const;

/** Names separated by vertical bars, as the preference that replaces them. */
export const DEFAULT_AGE_RESTRICTED_CATEGORIES = 'Alcohol & Tobacco|Alcohol|Tobacco|Nicotine';

/** Entries of the directions sheet, and the keys of their actions. */
export const MapOptions = {
  OPEN_MAPS: 'Open in Maps',
  OPEN_GOOGLE_MAPS: 'Open in Google Maps',
  OPEN_WAZE: 'Open in Waze',
  COPY_ADDRESS: 'Copy Address',
} as const;
/**
 * Since the labels are also keys, rewording an entry changes this type and the key its action is
 * found by.
 */
export type MapOptions = (typeof MapOptions)[keyof typeof MapOptions];

/**
 * Letter case matters in the patterns: MMMM is the month's full name and mm the minutes. In the
 * usual reading of these tokens, 13:05 on 1 July 2026 gives '1:05 pm' and 'July 1, 2026 1:05 pm'.
 */
export const DateFormat = { H_MM_A: 'h:mm a', M_D_Y_HMMA: 'MMMM D, YYYY h:mm a' } as const;
export type DateFormat = (typeof DateFormat)[keyof typeof DateFormat];
