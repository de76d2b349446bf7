import { REWARDS_DISABLED_ERROR, REWARDS_DISABLED_ERROR_TITLE } from '../../foundation/constants';
import type { ApiError } from '../../foundation/errors';
import type { Sent } from '../../foundation/sent';
import { noAction } from './common';
import { openModalAction } from './modal';
import type { GatewayBonusOffer, OfferId } from './rewardOffer';

export * from './rewardOffer';

export const GET_REWARDS = 'GET_REWARDS';
export const GET_REWARDS_SUCCESS = 'GET_REWARDS_SUCCESS';
// The blank at the end belongs to the values.
export const GET_REWARDS_FAILURE = 'GET_REWARDS_FAILURE ';
export const LOAD_REDEEMED_REWARDS = 'LOAD_REDEEMED_REWARDS';
export const OFFLINE_REWARDS_SYNC = 'OFFLINE_REWARDS_SYNC';
export const OFFLINE_REWARDS_SYNC_SUCCESS = 'OFFLINE_REWARDS_SYNC_SUCCESS';
export const OFFLINE_REWARDS_SYNC_FAILURE = 'OFFLINE_REWARDS_SYNC_FAILURE ';
export const VERIFY_REWARD_COUPON_STATUS = 'VERIFY_REWARD_COUPON_STATUS';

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

/** The gateway's answer. Without its extras it is also what the phone keeps for when there is no network. */
export type RewardsResponse = Sent<{
  availablePoints: number;
  bonusOffers: readonly GatewayBonusOffer[];
  extras: readonly Sent<{ campaignId: OfferId }>[];
  firstExpiringBonusOfferEndDate: string;
  availableAgeRestrictedExtraAndBonusOfferCount: number;
  tobaccoLoyalty: object;
}>;

export const getRewardsAction = (
  shouldShowErrorOnFailure: boolean,
  shouldIncludeTobaccoRewards: boolean,
  shouldIncludeExtras: boolean,
) => ({ type: GET_REWARDS, shouldShowErrorOnFailure, shouldIncludeTobaccoRewards, shouldIncludeExtras }) as const;
export const getRewardsSuccessAction = (
  rewardsResponse: RewardsResponse | undefined,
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
/** Without an error the failure stays unseen. */
export const getRewardsFailureAction = (error?: ApiError) => ({ type: GET_REWARDS_FAILURE, error }) as const;

export const loadRedeemedOffersAction = (redeemedOffers: readonly RedeemedOffer[]) =>
  ({ type: LOAD_REDEEMED_REWARDS, redeemedOffers }) as const;
export const offlineRewardsSyncAction = (
  offlineRedeemedOffers: readonly OfflineSyncEntry[],
  allRedeemedOffers?: readonly RedeemedOffer[],
) => ({ type: OFFLINE_REWARDS_SYNC, offlineRedeemedOffers, allRedeemedOffers }) as const;
export const offlineRewardsSyncSuccessAction = () => ({ type: OFFLINE_REWARDS_SYNC_SUCCESS }) as const;
export const offlineRewardsSyncFailureAction = (error: ApiError) =>
  ({ type: OFFLINE_REWARDS_SYNC_FAILURE, error }) as const;
/** Asks whether a register has taken the coupons that can be used once. */
export const verifyRewardCouponStatusAction = () => ({ type: VERIFY_REWARD_COUPON_STATUS }) as const;

export const CLOSE_BUTTON_DIMENSIONS = { maxWidth: 240, maxHeight: 48 } as const;

/** `onConfirm`, an action or a function, follows once the dialog has closed. */
export const openRewardsUnavailableModalAction = ({ onConfirm }: { onConfirm?: unknown } = {}) =>
  openModalAction('CONFIRMATION_MODAL', {
    action: onConfirm ?? noAction(),
    title: REWARDS_DISABLED_ERROR_TITLE,
    content: REWARDS_DISABLED_ERROR,
    closeText: 'Got It',
    isConfirmationModal: false,
    displayRedButton: false,
    displayMode: 'horizontal',
    contentTextStyle: { marginHorizontal: 20 },
    closeButtonStyle: { ...CLOSE_BUTTON_DIMENSIONS },
  });
