/**
 * Fixes the words in which rewards, offers, extras and punch cards are described, so that code
 * compares against a named constant and not a loose string. Each object is paired with a type of
 * the same name that is the union of its values; the punch card's activation status is a lone
 * string. Several sets share keys but differ in letter case, and strict equality tells them apart,
 * so a value has to be compared with the set it belongs to.
 */
export const RewardsPointsCategory = {
  CATEGORY_350: '350',
  CATEGORY_500: '500',
  CATEGORY_1000: '1000',
  CATEGORY_1200: '1200',
} as const;
/**
 * The points are strings: a numeric 350 is not strictly equal to '350' and must be converted
 * before it is compared.
 */
export type RewardsPointsCategory = (typeof RewardsPointsCategory)[keyof typeof RewardsPointsCategory];

export const OfferMainType = { BONUS_OFFER: 'BONUS_OFFER', STORE_OFFER: 'STORE_OFFER' } as const;
export type OfferMainType = (typeof OfferMainType)[keyof typeof OfferMainType];

export const OfferSubType = { FUEL: 'FUEL', TOBACCO: 'TOBACCO', UNSPECIFIED: 'UNSPECIFIED' } as const;
export type OfferSubType = (typeof OfferSubType)[keyof typeof OfferSubType];

/**
 * The keys are those of OfferSubType but the values are in lower case, so 'FUEL' from there never
 * equals 'fuel' from here.
 */
export const OfferProductCategory = { FUEL: 'fuel', TOBACCO: 'tobacco', UNSPECIFIED: 'unspecified' } as const;
export type OfferProductCategory = (typeof OfferProductCategory)[keyof typeof OfferProductCategory];

export const OfferCouponRedemptionType = {
  SINGLE_USE: 'SINGLE_USE',
  EVERGREEN: 'EVERGREEN',
  UNSPECIFIED: 'UNSPECIFIED',
} as const;
export type OfferCouponRedemptionType = (typeof OfferCouponRedemptionType)[keyof typeof OfferCouponRedemptionType];

export const OfferCouponStatus = { ACTIVE: 'ACTIVE' } as const;
export type OfferCouponStatus = (typeof OfferCouponStatus)[keyof typeof OfferCouponStatus];

/**
 * Letter case is part of the value: BOTH is in lower case, while the two single channels are in
 * capitals.
 */
export const REWARD_REDEMPTION_CHANNEL = { BOTH: 'both', IN_STORE: 'IN_STORE', IN_APP: 'IN_APP' } as const;
export type REWARD_REDEMPTION_CHANNEL = (typeof REWARD_REDEMPTION_CHANNEL)[keyof typeof REWARD_REDEMPTION_CHANNEL];

export const REWARD_EXTRAS_REDEMPTION_CHANNEL = {
  RUVO_APP: 'RUVO_APP',
  INSTORE_REGISTER: 'INSTORE_REGISTER',
  INAPP_DELIVERY: 'INAPP_DELIVERY',
} as const;
export type REWARD_EXTRAS_REDEMPTION_CHANNEL =
  (typeof REWARD_EXTRAS_REDEMPTION_CHANNEL)[keyof typeof REWARD_EXTRAS_REDEMPTION_CHANNEL];

/**
 * Key and value differ in number here: SAVING stands for the plural 'savings'.
 */
export const RewardExtrasType = { SAVING: 'savings', POINTS: 'points', PUNCHCARD: 'punchcard' } as const;
export type RewardExtrasType = (typeof RewardExtrasType)[keyof typeof RewardExtrasType];

export const RewardExtrasCategory = { FUEL: 'fuel', FOOD: 'food_beverage', TOBACCO: 'tobacco' } as const;
export type RewardExtrasCategory = (typeof RewardExtrasCategory)[keyof typeof RewardExtrasCategory];

export const RewardExtraPunchcardState = { LIVE: 'live', COMPLETED: 'completed', UNKNOWN: 'unknown' } as const;
export type RewardExtraPunchcardState = (typeof RewardExtraPunchcardState)[keyof typeof RewardExtraPunchcardState];

/**
 * 'fuel' is also a RewardExtrasCategory, so the compiler can't notice when that value is taken
 * from the wrong set.
 */
export const RewardExtraDisclaimerType = { FUEL: 'fuel', NO_DISCLAIMER: 'noDisclaimer' } as const;
export type RewardExtraDisclaimerType = (typeof RewardExtraDisclaimerType)[keyof typeof RewardExtraDisclaimerType];

export const REWARDS_PUNCH_CARD_ACTIVATION_STATUS_ACTIVATED = 'ACTIVATED';

export const RewardStatuses = { PENDING: 'Pending', COMPLETE: 'Complete' } as const;
export type RewardStatuses = (typeof RewardStatuses)[keyof typeof RewardStatuses];

/**
 * PENDING is in capitals here and 'Pending' in RewardStatuses, so the two can't stand in for each
 * other.
 */
export const RewardTransactionStatus = {
  NOT_AVAILABLE: 'NOT_AVAILABLE',
  AVAILABLE: 'AVAILABLE',
  PENDING: 'PENDING',
} as const;
export type RewardTransactionStatus = (typeof RewardTransactionStatus)[keyof typeof RewardTransactionStatus];

export const RewardsBagType = { INAPPLICABLE: 'INAPPLICABLE' } as const;
export type RewardsBagType = (typeof RewardsBagType)[keyof typeof RewardsBagType];

/** Rewards are unavailable while the loyalty service's circuit breaker is open. */
export const RewardsCircuitBreaker = { OPEN: 'open', CLOSE: 'closed' } as const;
export type RewardsCircuitBreaker = (typeof RewardsCircuitBreaker)[keyof typeof RewardsCircuitBreaker];
