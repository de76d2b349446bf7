import type { ApiError } from '#/foundation/errors';
import type { BonusOffer, RewardStoreOffer } from './rewardOffer';

export const REWARD_IN_STORE_REDEMPTION = 'REWARD_IN_STORE_REDEMPTION';
export const REWARD_IN_STORE_REDEMPTION_SUCCESS = 'REWARD_IN_STORE_REDEMPTION_SUCCESS';
export const REWARD_REDEMPTION_SENT = 'REWARD_REDEMPTION_SENT';
export const REWARD_REDEMPTION_UNANSWERED = 'REWARD_REDEMPTION_UNANSWERED';
export const REWARD_REDEMPTION_VOID = 'REWARD_REDEMPTION_VOID';
export const LOAD_REDEEMED_REWARDS = 'LOAD_REDEEMED_REWARDS';
export const SET_REDEMPTION_CODES = 'SET_REDEMPTION_CODES';
export const SET_REDEEMED_REWARD_TIMER_STATUS = 'SET_REDEEMED_REWARD_TIMER_STATUS';
export const SELECT_OFFER = 'SELECT_OFFER';
export const SELECT_OFFER_FROM_BAG = 'SELECT_OFFER_FROM_BAG';
export const SELECT_OFFER_FROM_FUEL = 'SELECT_OFFER_FROM_FUEL';
export const SELECT_OFFER_SENT = 'SELECT_OFFER_SENT';
export const SELECT_OFFER_VOID = 'SELECT_OFFER_VOID';
export const SELECT_OFFER_SUCCESS = 'SELECT_OFFER_SUCCESS';
export const OFFLINE_REWARDS_SYNC = 'OFFLINE_REWARDS_SYNC';
export const OFFLINE_REWARDS_SYNC_SUCCESS = 'OFFLINE_REWARDS_SYNC_SUCCESS';
export const GET_REWARD_COUPON_STATUS = 'GET_REWARD_COUPON_STATUS';
export const GET_REWARD_COUPON_STATUS_SUCCESS = 'GET_REWARD_COUPON_STATUS_SUCCESS';
export const GET_REWARD_COUPON_STATUS_FAILURE = 'GET_REWARD_COUPON_STATUS_FAILURE';
export const VERIFY_REWARD_COUPON_STATUS = 'VERIFY_REWARD_COUPON_STATUS';
// The blank at the end belongs to these values.
export const REWARD_IN_STORE_REDEMPTION_FAILURE = 'REWARD_IN_STORE_REDEMPTION_FAILURE ';
export const SELECT_OFFER_FAILURE = 'SELECT_OFFER_FAILURE ';
export const OFFLINE_REWARDS_SYNC_FAILURE = 'OFFLINE_REWARDS_SYNC_FAILURE ';

/** Any offer, given or bought, activated or not. `isBonusOffer()` tells what it is. */
export type Offer = Partial<Omit<BonusOffer & RewardStoreOffer, 'isBonusOffer'>> & { readonly isBonusOffer?: boolean };

/** An offer that the customer activated for use in a store, in the form in which the phone keeps it. */
export type RedeemedOffer = Offer & {
  /** Date-time texts. */
  readonly redemptionTime?: string;
  readonly redemptionExpirationTime?: string;
  /** The gateway knows of the activation. */
  readonly isSynced?: boolean;
  /** A register has taken its coupon. */
  readonly isScanned?: boolean;
  readonly isTimerExpired?: boolean;
  /** The balance when the gateway was asked to book the offer. Set only while nobody knows whether it has. */
  readonly pointsBefore?: number;
  /** How many bonus offers the customer had when the gateway was asked. */
  readonly offersBefore?: number;
  /** The gateway's answer may still come. */
  readonly isUnderWay?: boolean;
  /** The gateway has refused the offer. It may have booked it a moment before, if the network sent the request twice. */
  readonly isRefused?: boolean;
  /** The time by which the gateway can no longer be at work on the offer, even if nobody hears its answer. */
  readonly openUntil?: number;
};

/** What the gateway is told of an offer that was activated offline. */
export type OfflineSyncEntry = Pick<
  RedeemedOffer,
  'offerId' | 'rootOfferId' | 'userOfferId' | 'amsOfferId' | 'couponCode' | 'couponRedemptionType'
>;

/** Where the barcode shows in place, nobody is taken to the active offers. */
export const rewardInStoreRedemptionAction = (offer: Offer, isShownInPlace = false) =>
  ({ type: REWARD_IN_STORE_REDEMPTION, offer, isShownInPlace }) as const;
export const rewardInStoreRedemptionSuccessAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: REWARD_IN_STORE_REDEMPTION_SUCCESS, redeemedOffer }) as const;
export const rewardInStoreRedemptionFailureAction = (error?: ApiError) =>
  ({ type: REWARD_IN_STORE_REDEMPTION_FAILURE, error }) as const;

/** Noted before the gateway is asked, so that the offer isn't lost with the answer, or with the app. */
export const rewardRedemptionSentAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: REWARD_REDEMPTION_SENT, redeemedOffer }) as const;
/** The answer was lost. The next balance tells whether the offer is booked. */
export const rewardRedemptionUnansweredAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: REWARD_REDEMPTION_UNANSWERED, redeemedOffer }) as const;
/** The gateway has not booked the offer. */
export const rewardRedemptionVoidAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: REWARD_REDEMPTION_VOID, redeemedOffer }) as const;

/** Takes the list as all that was ever activated and may still count. */
export const loadRedeemedOffersAction = (redeemedOffers: readonly RedeemedOffer[]) =>
  ({ type: LOAD_REDEEMED_REWARDS, redeemedOffers }) as const;
export const setRedeemedRewardTimerStatusAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: SET_REDEEMED_REWARD_TIMER_STATUS, redeemedOffer }) as const;

/** What a register scans of an offer that is active already. */
export const setRedemptionCodesAction = (redeemedOffer: RedeemedOffer, codes: Pick<Offer, 'barcode' | 'couponCode'>) =>
  ({ type: SET_REDEMPTION_CODES, redeemedOffer, codes }) as const;

/** Puts an offer into the mobile order. */
export const selectOfferAction = (offer: Offer) => ({ type: SELECT_OFFER, offer }) as const;
export const selectOfferFromBagAction = (offer: Offer) => ({ type: SELECT_OFFER_FROM_BAG, offer }) as const;
export const selectOfferFromFuelFlowAction = (offer: Offer) => ({ type: SELECT_OFFER_FROM_FUEL, offer }) as const;
/** A choice that the gateway was asked for and hasn't answered. */
export type OpenSelection = {
  readonly offer: Offer;
  /** From this time on the gateway can no longer be at work on the choice. */
  readonly openUntil: number;
  /** How often the customer had it already. */
  readonly chosenBefore: number;
};

/** Noted before the gateway is asked: it may be chosen or not, and the next load of the rewards tells. */
export const selectOfferSentAction = (selection: OpenSelection) => ({ type: SELECT_OFFER_SENT, selection }) as const;
/** It was not chosen. */
export const selectOfferVoidAction = (offer: Offer) => ({ type: SELECT_OFFER_VOID, offer }) as const;
/** `isKnown`: the rewards have shown the choice before this answer came, and its price is off already. */
export const selectOfferSuccessAction = (offer: Offer, isKnown = false) =>
  ({ type: SELECT_OFFER_SUCCESS, offer, isKnown }) as const;
export const selectOfferFailureAction = (error?: ApiError) => ({ type: SELECT_OFFER_FAILURE, error }) as const;

/** Tells the gateway of all that was activated offline; `isQuiet` while the customer is at something else. */
export const offlineRewardsSyncAction = (isQuiet = false) => ({ type: OFFLINE_REWARDS_SYNC, isQuiet }) as const;
/** What the gateway took, and what it won't take: it needs to hear of neither again. Only the former were paid with points. */
export const offlineRewardsSyncSuccessAction = (
  takenOffers: readonly RedeemedOffer[],
  refusedOffers: readonly RedeemedOffer[] = [],
) => ({ type: OFFLINE_REWARDS_SYNC_SUCCESS, takenOffers, refusedOffers }) as const;
export const offlineRewardsSyncFailureAction = (error: ApiError) =>
  ({ type: OFFLINE_REWARDS_SYNC_FAILURE, error }) as const;

/** Asks whether a register has taken the coupons that can be used once. */
export const verifyRewardCouponStatusAction = () => ({ type: VERIFY_REWARD_COUPON_STATUS }) as const;

type CouponStatusCheck = {
  /** The customer waits for the answer about one offer, which stays in sight also when it was scanned. */
  readonly isSingleRewardCouponStatusCheck?: boolean;
  readonly shouldReloadRewards?: boolean;
  /** Takes a scanned one out of sight in any case. */
  readonly shouldResetRedeemedOffers?: boolean;
};

export const getRewardCouponStatusAction = (
  redeemedSingleUsedOffers: readonly RedeemedOffer[],
  check: CouponStatusCheck = {},
) => ({ type: GET_REWARD_COUPON_STATUS, redeemedSingleUsedOffers, ...check }) as const;
export const getRewardCouponStatusSuccessAction = (scannedOffers: readonly RedeemedOffer[], isKeptInSight = false) =>
  ({ type: GET_REWARD_COUPON_STATUS_SUCCESS, scannedOffers, isKeptInSight }) as const;
export const getRewardCouponStatusFailureAction = (error?: ApiError) =>
  ({ type: GET_REWARD_COUPON_STATUS_FAILURE, error }) as const;
