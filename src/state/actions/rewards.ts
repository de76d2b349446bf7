export const GET_REWARDS = 'GET_REWARDS';
export const GET_REWARDS_SUCCESS = 'GET_REWARDS_SUCCESS';
export const LOAD_REDEEMED_REWARDS = 'LOAD_REDEEMED_REWARDS';
export const OFFLINE_REWARDS_SYNC = 'OFFLINE_REWARDS_SYNC';

/** An offer that the customer activated for use in a store. */
export type RedeemedOffer = {
  offerId?: string;
  rootOfferId?: string;
  userOfferId?: string;
  amsOfferId?: string;
  couponCode?: string;
  couponRedemptionType?: string;
  /** A date-time text. */
  redemptionExpirationTime?: string;
  /** The gateway knows of the activation. */
  isSynced?: boolean;
  isScanned?: boolean;
  isBonusOffer?: boolean;
  points?: number;
};

/** What the gateway is told of an offer that was activated offline. */
export type OfflineSyncEntry = Pick<
  RedeemedOffer,
  'offerId' | 'rootOfferId' | 'userOfferId' | 'amsOfferId' | 'couponCode' | 'couponRedemptionType'
>;

export const getRewardsAction = (
  shouldShowErrorOnFailure: boolean,
  shouldIncludeTobaccoRewards: boolean,
  shouldIncludeExtras: boolean,
) => ({ type: GET_REWARDS, shouldShowErrorOnFailure, shouldIncludeTobaccoRewards, shouldIncludeExtras }) as const;
export const getRewardsSuccessAction = (
  rewardsResponse: unknown,
  activeRedeemedOffers: readonly RedeemedOffer[],
  expiredNotSyncedRedeemedOffers: readonly RedeemedOffer[],
  isRewardsFuelBurnEnabled: boolean,
  isAppOnline: boolean,
) =>
  ({
    type: GET_REWARDS_SUCCESS,
    rewardsResponse,
    activeRedeemedOffers,
    expiredNotSyncedRedeemedOffers,
    isRewardsFuelBurnEnabled,
    isAppOnline,
  }) as const;
export const loadRedeemedOffersAction = (redeemedOffers: readonly RedeemedOffer[]) =>
  ({ type: LOAD_REDEEMED_REWARDS, redeemedOffers }) as const;
export const offlineRewardsSyncAction = (
  offlineRedeemedOffers: readonly OfflineSyncEntry[],
  allRedeemedOffers?: readonly RedeemedOffer[],
) => ({ type: OFFLINE_REWARDS_SYNC, offlineRedeemedOffers, allRedeemedOffers }) as const;
