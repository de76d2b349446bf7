import type { ApiError } from '#/foundation/errors';
import type { BonusOffer, RewardStoreOffer } from './rewardOffer';

export const REWARD_IN_STORE_REDEMPTION = 'REWARD_IN_STORE_REDEMPTION';
export const REWARD_IN_STORE_REDEMPTION_SUCCESS = 'REWARD_IN_STORE_REDEMPTION_SUCCESS';
export const LOAD_REDEEMED_REWARDS = 'LOAD_REDEEMED_REWARDS';
export const SET_REDEEMED_REWARD_TIMER_STATUS = 'SET_REDEEMED_REWARD_TIMER_STATUS';
export const SELECT_OFFER = 'SELECT_OFFER';
export const SELECT_OFFER_FROM_BAG = 'SELECT_OFFER_FROM_BAG';
export const SELECT_OFFER_FROM_FUEL = 'SELECT_OFFER_FROM_FUEL';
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

type Offer = BonusOffer | RewardStoreOffer;

/** An offer that the customer activated for use in a store, in the form in which the phone keeps it. */
export type RedeemedOffer = Partial<Omit<BonusOffer & RewardStoreOffer, 'isBonusOffer'>> & {
  readonly isBonusOffer?: boolean;
  /** Date-time texts. */
  readonly redemptionTime?: string;
  readonly redemptionExpirationTime?: string;
  /** The gateway knows of the activation. */
  readonly isSynced?: boolean;
  /** A register has taken its coupon. */
  readonly isScanned?: boolean;
  readonly isTimerExpired?: boolean;
};

/** What the gateway is told of an offer that was activated offline. */
export type OfflineSyncEntry = Pick<
  RedeemedOffer,
  'offerId' | 'rootOfferId' | 'userOfferId' | 'amsOfferId' | 'couponCode' | 'couponRedemptionType'
>;

export const rewardInStoreRedemptionAction = (offer: Offer) => ({ type: REWARD_IN_STORE_REDEMPTION, offer }) as const;
export const rewardInStoreRedemptionSuccessAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: REWARD_IN_STORE_REDEMPTION_SUCCESS, redeemedOffer }) as const;
export const rewardInStoreRedemptionFailureAction = (error?: ApiError) =>
  ({ type: REWARD_IN_STORE_REDEMPTION_FAILURE, error }) as const;

/** Takes the list as all that was ever activated and may still count. */
export const loadRedeemedOffersAction = (redeemedOffers: readonly RedeemedOffer[]) =>
  ({ type: LOAD_REDEEMED_REWARDS, redeemedOffers }) as const;
export const setRedeemedRewardTimerStatusAction = (redeemedOffer: RedeemedOffer) =>
  ({ type: SET_REDEEMED_REWARD_TIMER_STATUS, redeemedOffer }) as const;

/** Puts an offer into the mobile order. */
export const selectOfferAction = (offer: Offer) => ({ type: SELECT_OFFER, offer }) as const;
export const selectOfferFromBagAction = (offer: Offer) => ({ type: SELECT_OFFER_FROM_BAG, offer }) as const;
export const selectOfferFromFuelFlowAction = (offer: Offer) => ({ type: SELECT_OFFER_FROM_FUEL, offer }) as const;
export const selectOfferSuccessAction = () => ({ type: SELECT_OFFER_SUCCESS }) as const;
export const selectOfferFailureAction = (error?: ApiError) => ({ type: SELECT_OFFER_FAILURE, error }) as const;

/** Reports what was activated offline; `allRedeemedOffers` are all that the phone keeps, reported or not. */
export const offlineRewardsSyncAction = (
  offlineRedeemedOffers: readonly OfflineSyncEntry[],
  allRedeemedOffers: readonly RedeemedOffer[],
) => ({ type: OFFLINE_REWARDS_SYNC, offlineRedeemedOffers, allRedeemedOffers }) as const;
export const offlineRewardsSyncSuccessAction = () => ({ type: OFFLINE_REWARDS_SYNC_SUCCESS }) as const;
export const offlineRewardsSyncFailureAction = (error: ApiError) =>
  ({ type: OFFLINE_REWARDS_SYNC_FAILURE, error }) as const;

/** Asks whether a register has taken the coupons that can be used once. */
export const verifyRewardCouponStatusAction = () => ({ type: VERIFY_REWARD_COUPON_STATUS }) as const;
export const getRewardCouponStatusAction = (
  redeemedSingleUsedOffers: readonly RedeemedOffer[],
  activeRedeemedOffers: readonly RedeemedOffer[],
  isSingleRewardCouponStatusCheck?: boolean,
  shouldReloadRewards?: boolean,
  shouldResetRedeemedOffers?: boolean,
) =>
  ({
    type: GET_REWARD_COUPON_STATUS,
    redeemedSingleUsedOffers,
    activeRedeemedOffers,
    isSingleRewardCouponStatusCheck,
    shouldReloadRewards,
    shouldResetRedeemedOffers,
  }) as const;
export const getRewardCouponStatusSuccessAction = (updatedActiveRedeemedOffers: readonly RedeemedOffer[]) =>
  ({ type: GET_REWARD_COUPON_STATUS_SUCCESS, updatedActiveRedeemedOffers }) as const;
export const getRewardCouponStatusFailureAction = (error?: ApiError) =>
  ({ type: GET_REWARD_COUPON_STATUS_FAILURE, error }) as const;
