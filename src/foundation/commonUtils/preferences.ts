/*
 * Answers questions about the server's preference list, a list of keys with descriptions. A getter
 * looks up its key through getPreference, mostly by way of getText, and reads the description as a
 * switch, a text or a limit. Nearly all getters are wrapped in remembered, which holds one answer
 * per getter and compares the list by identity, so a changed preference must arrive in a new list,
 * not be written into the old one. Three features also need a switch from the build's
 * configuration.
 */
import { DAYPART_ENABLED, FUEL_BURN_ENABLED, SPOTLIGHT_ENABLED } from '../config';
import {
  AgeVerificationPreference,
  AgeVerifyNudgePreference,
  APP_START_ORDER_CATERING_URL,
  AssociateLinkingPreference,
  CALL_CENTER_NUMBER,
  CreditCardPreference,
  DaypartPreference,
  DEFAULT_GIFT_CARD_TOTAL_LIMIT,
  DEFAULT_ITEM_MAX_QUANTITY,
  DEFAULT_ORDER_MAX_QUANTITY,
  FavoritesAndRecentPreference,
  FUEL_POINTS_EARNED_PER_GALLON,
  fuelActivationPreference,
  GeneralDisclaimer,
  GorvaneGeofencePreference,
  InAppDeliveryDisclaimers,
  InAppDeliveryPreference,
  OrderingEnabledPreference,
  OrderRefundPreference,
  OrdersPreference,
  PriceDisclaimer,
  REDEEMED_REWARD_SUC_OFFER_ACTIVE_MINUTES,
  REWARDS_STORE_OFFER_DURATION_MINUTES,
  RewardsDisclaimer,
  SodiumFeature,
  SpotLightPreference,
  TOTAL_GIFT_CARDS_LIMIT,
  TobaccoLoyaltyPreference,
} from '../constants';
import { getDateWithFormat } from '../dateUtils';
import { entriesOf } from '../sent';
import { remembered } from './remembered';

/**
 * A server's answer may hold null entries, or there may be no list yet, so getters take both
 * instead of leaving the check to their callers.
 */
export type PreferenceList =
  readonly ({ readonly preferenceCategory: string; readonly description?: string | null } | null)[] | null | undefined;

/**
 * The getters share this one step, so asking many of them about the same list sifts its entries
 * once.
 */
const readEntries = remembered((preferences: PreferenceList) => entriesOf(preferences));

/** What the server says of a key, be it nothing; the fallback counts only where it has no such entry. */
export function getPreference<Fallback = null>(
  preferences: PreferenceList,
  key: string,
  fallback?: Fallback,
): string | null | Fallback {
  // Keys are compared exactly, capitals included, and of several entries with one key the first
  // counts.
  const entry = readEntries(preferences).find(({ preferenceCategory }) => preferenceCategory === key);
  // Without a fallback the answer is null, not undefined, so callers can tell "no fallback given"
  // by null alone.
  if (!entry) return fallback ?? null;
  // Some entries are written as the number or the switch that they are.
  return entry.description === undefined || entry.description === null ? null : String(entry.description);
}

/**
 * Turns the null of an entry without a description into an empty text, so callers can use text
 * methods at once. The fallback stands in for a missing entry, not for an empty one.
 */
const getText = (preferences: PreferenceList, key: string, fallback = '') =>
  getPreference(preferences, key, fallback) ?? '';

/**
 * Makes a getter with its own remembered answer, so getters for different keys don't push out each
 * other's.
 */
const textOf = (key: string, fallback?: string) =>
  remembered((preferences: PreferenceList) => getText(preferences, key, fallback));

// Switches. Each key has its own word for "on", and without an entry all but two are off.

const switchOf = (key: string, on: 'on' | 'true' | 'yes', fallback?: string) =>
  remembered((preferences: PreferenceList) => getText(preferences, key, fallback).toLowerCase() === on);

/**
 * The description is lower-cased before the comparison, so 'ON' and 'On' count too, but 'true'
 * leaves this switch off. The word passed here must itself be in lower case, or it could never
 * match.
 */
export const isInAppPaymentCreditCardEnabled = switchOf(
  CreditCardPreference.IS_IN_APP_PAYMENT_CREDIT_CARD_ENABLED,
  'on',
);
export const isInAppFuelActivationEnabled = switchOf(fuelActivationPreference.IS_IN_APP_FUEL_ACTIVATION_ENABLED, 'on');
export const isInAppDeliveryEnabled = switchOf(InAppDeliveryPreference.IS_IN_APP_DELIVERY_ENABLED, 'on');
export const isAgeVerificationFeatureEnabled = switchOf(AgeVerificationPreference.AGE_VERIFICATION_ENABLED, 'on');
export const isAgeVerifyNudgeEnabled = switchOf(AgeVerifyNudgePreference.AGE_VERIFY_NUDGE_ENABLED, 'on');
export const isAssociateLinkingEnabled = switchOf(AssociateLinkingPreference.ASSOCIATE_LINKING, 'on');
export const isTobaccoLoyaltyAgeVerifyOfferEnable = switchOf(
  TobaccoLoyaltyPreference.TOBACCO_LOYALTY_AGE_VERIFY_OFFER_ENABLE,
  'on',
);
export const isOrderRefundPreferenceEnabled = switchOf(OrderRefundPreference.IS_ORDER_REFUND_ENABLED, 'on');
/**
 * From here on the word is 'true'; an entry that says 'on' leaves these switches off.
 */
export const isGeneralDisclaimerFeatureEnabled = switchOf(GeneralDisclaimer.GENERAL_DISCLAIMER, 'true');
export const isPriceDisclaimerOnAddToBagModalAvailable = switchOf(PriceDisclaimer.PRICE_DISCLAIMER, 'true');
export const recentAndFavoriteCalloutEnabled = switchOf(
  FavoritesAndRecentPreference.RECENT_AND_FAVORITE_CALLOUT_ENABLED,
  'true',
);
export const isGorvaneGeofenceEnabled = switchOf(GorvaneGeofencePreference.IS_GORVANE_GEOFENCE_ENABLED, 'true');
export const isGorvaneAndroidGeofenceEnabled = switchOf(
  GorvaneGeofencePreference.IS_GORVANE_ANDROID_GEOFENCE_ENABLED,
  'true',
);
export const isGlobalLiveActivityEnabled = switchOf(GorvaneGeofencePreference.LIVE_ACTIVITY_ENABLED, 'true');
export const isSodiumFeatureEnabled = switchOf(SodiumFeature.SODIUM_WARNING_FEATURE_ENABLED, 'true');
/** On without an entry. */
export const isTobaccoLoyaltyEnabled = switchOf(TobaccoLoyaltyPreference.TOBACCO_LOYALTY_PREFERENCE, 'yes', 'yes');
/** The same entry for the rewards store and the account, which take it for off where it is missing. */
export const isTobaccoLoyaltyNamed = switchOf(TobaccoLoyaltyPreference.TOBACCO_LOYALTY_PREFERENCE, 'yes');

/**
 * This and the next two are the server's half of a feature; the exported functions below add the
 * build's half.
 */
const isDaypartOn = switchOf(DaypartPreference.IS_DAYPART_ENABLED, 'true');
const isSpotlightOn = switchOf(SpotLightPreference.IS_SPOTLIGHT_ENABLED, 'true');
const isFuelBurnOn = switchOf(fuelActivationPreference.IS_REWARDS_FUEL_BURN_ENABLED, 'true');

/**
 * Where the build has the feature off, the list isn't looked at, so no server entry can turn it
 * on.
 */
export const isDaypartFeatureEnabled = (preferences: PreferenceList) => DAYPART_ENABLED && isDaypartOn(preferences);
export const isSpotlightEnabled = (preferences: PreferenceList) => SPOTLIGHT_ENABLED && isSpotlightOn(preferences);
/**
 * The build's value is a text here, not a boolean, so it is compared first; the bare text 'false'
 * would count as true.
 */
export const isRewardsFuelBurnEnabled = (preferences: PreferenceList) =>
  FUEL_BURN_ENABLED.toLowerCase() === 'true' && isFuelBurnOn(preferences);

/** In-store ordering has three switches; one that is on, or has no entry, is enough. */
export const getInStoreOrderingEnabled = remembered((preferences: PreferenceList) =>
  Object.values(OrderingEnabledPreference).some(key => getText(preferences, key, 'On').toLowerCase() === 'on'),
);

// Texts

const CREDIT_CARD_NOTE = 'You can always manage your saved cards in your Profile.';

export const getNutritionDisclaimer = textOf(GeneralDisclaimer.NUTRITION_DISCLAIMER);
export const getSodiumWarningDisclaimerText = textOf(SodiumFeature.SODIUM_WARNING_DISCLAIMER_TEXT);
/**
 * Uses || so that an empty description also gives way to the standard note; a fallback passed to
 * getText would cover just a missing entry.
 */
export const getInAppCreditCardNoteText = remembered(
  (preferences: PreferenceList) =>
    getText(preferences, CreditCardPreference.CREDIT_CARD_NOTE_DISCLAIMER_TEXT) || CREDIT_CARD_NOTE,
);
export const fuelDisclaimer = textOf(fuelActivationPreference.IN_APP_FUEL_DISCLAIMER);
export const getInAppDeliveryPriceDisclaimer = textOf(InAppDeliveryDisclaimers.PRICE_DISCLAIMER);
export const getInAppDeliveryDisabledText = textOf(InAppDeliveryPreference.IN_APP_DELIVERY_DISABLED_TEXT);
/**
 * Goes past getText, so a missing entry gives null while an empty description stays an empty text.
 */
export const getInAppDeliveryOptInDisclaimer = remembered((preferences: PreferenceList) =>
  getPreference(preferences, InAppDeliveryPreference.IN_APP_DELIVERY_OPTIN_DISCLAIMER),
);
/**
 * The built-in number covers a missing entry. An entry with an empty description still gives an
 * empty text.
 */
export const getContactCenterPhoneNumber = textOf(
  InAppDeliveryPreference.CONTACT_CENTER_PHONE_NUMBER,
  CALL_CENTER_NUMBER,
);
export const getDoorDashContactNumber = textOf(InAppDeliveryPreference.IN_APP_DELIVERY_SUPPORT_DOORDASH_CONTACT_NUMBER);
export const getRewardsDisclaimer = textOf(RewardsDisclaimer.REWARDS_DISCLAIMER);
export const getGiftCardHelperText = textOf('gift.card.long.help.text', 'Pay and earn rewards');
/**
 * Null means no entry or no description; an empty text is handed on as it is.
 */
export const getAgeVerifiedTobaccoOfferEnableText = remembered((preferences: PreferenceList) =>
  getPreference(preferences, TobaccoLoyaltyPreference.TOBACCO_LOYALTY_AGE_VERIFY_OFFER_ENABLE_TEXT),
);
/**
 * Missing and empty addresses both become undefined, so callers have one case to test for.
 */
export const getOrderCateringUrl = remembered(
  (preferences: PreferenceList) => getText(preferences, APP_START_ORDER_CATERING_URL) || undefined,
);
export const recentAndFavoriteCalloutEndDate = remembered((preferences: PreferenceList) => {
  const endDate = getText(preferences, FavoritesAndRecentPreference.RECENT_AND_FAVORITE_CALLOUT_END_DATE);
  // An empty text is returned as it is and never reaches the date formatter.
  return endDate && getDateWithFormat(endDate, 'MM/DD/YY');
});

// Numbers, still as texts

export const getStoreClosingBufferTime = textOf(InAppDeliveryPreference.IN_APP_DELIVERY_CLOSING_BUFFER);
/**
 * A sent limit comes back as text and the default as it is declared, so '12' and 10 are both
 * possible results; convert before calculating. An empty description takes the default, but '0' is
 * a non-empty text and stays.
 */
export const getOrderLimitQuantity = remembered(
  (preferences: PreferenceList) =>
    getText(preferences, OrdersPreference.ORDER_LIMIT_QUANTITY) || DEFAULT_ORDER_MAX_QUANTITY,
);
/**
 * Follows the same rule as the order limit, with a default of its own.
 */
export const getOrderEachItemLimit = remembered(
  (preferences: PreferenceList) =>
    getText(preferences, OrdersPreference.ORDER_EACH_ITEM_LIMIT) || DEFAULT_ITEM_MAX_QUANTITY,
);
/**
 * There is no default here: without an entry the result is an empty text, which a caller has to
 * deal with before reading it as a number.
 */
export const getAllowedNumberOfCreditCards = textOf(CreditCardPreference.ALLOWED_NUMBER_OF_CARDS);
export const getInAppFuelStoreSearchRadiusInMeters = textOf(
  fuelActivationPreference.IN_APP_FUEL_STORE_SEARCH_RADIUS_METER,
);
export const getInAppFuelStoreLimit = textOf(fuelActivationPreference.IN_APP_FUEL_STORE_LIMIT);
export const pointsEarnedPerGallon = textOf(
  fuelActivationPreference.IN_APP_FUEL_POINTS_EARNED_PER_GALLON,
  FUEL_POINTS_EARNED_PER_GALLON,
);
/**
 * Fallbacks are texts like the descriptions, hence the conversion of the minutes.
 */
export const getRewardInStoreOfferExpiryTime = textOf(
  REWARDS_STORE_OFFER_DURATION_MINUTES,
  String(REDEEMED_REWARD_SUC_OFFER_ACTIVE_MINUTES),
);
/**
 * The key is part of what is remembered, so two keys never share an answer. Just the last pair is
 * kept, and callers that alternate between keys look the value up each time.
 */
export const getMaxRecentOrFavourites = remembered((preferences: PreferenceList, key: string) =>
  getPreference(preferences, key),
);
/**
 * The fallback is the gift-card limit whatever key is passed.
 */
export const getPaymentCardsLimit = remembered((preferences: PreferenceList, key: string) =>
  getText(preferences, key, DEFAULT_GIFT_CARD_TOTAL_LIMIT),
);

/**
 * Expects the number of cards held before the new one is added. With a limit of '3', 2 held gives
 * true and 3 held gives false.
 */
export function canAddGiftCard(preferences: PreferenceList, held: number) {
  // parseInt reads the leading digits, so '5 cards' counts as 5, while a text without leading
  // digits or an empty one gives NaN.
  const limit = Number.parseInt(getPaymentCardsLimit(preferences, TOTAL_GIFT_CARDS_LIMIT), 10);
  // NaN would make every comparison false and block adding any card, so the default limit takes
  // its place.
  return held < (Number.isFinite(limit) ? limit : Number(DEFAULT_GIFT_CARD_TOTAL_LIMIT));
}
