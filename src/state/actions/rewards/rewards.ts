import { REWARDS_DISABLED_ERROR, REWARDS_DISABLED_ERROR_TITLE } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import { noAction } from '#/state/actions/app/common';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import type { RedeemedOffer } from './redeemedOffer';
import type { GatewayRewardExtra } from './rewardExtra';
import type { GatewayBonusOffer, RewardStoreCategory } from './rewardOffer';

export * from './redeemedOffer';
export * from './rewardExtra';
export * from './rewardOffer';

export const GET_REWARDS = 'GET_REWARDS';
export const GET_REWARDS_SUCCESS = 'GET_REWARDS_SUCCESS';
export const LIST_REWARDS_AGAIN = 'LIST_REWARDS_AGAIN';
// The blank at the end belongs to the value.
export const GET_REWARDS_FAILURE = 'GET_REWARDS_FAILURE ';

/** The gateway's answer. Without its extras it is also what the phone keeps for when there is no network. */
export type RewardsResponse = Sent<{
  availablePoints: number;
  bonusOffers: readonly (GatewayBonusOffer | null)[];
  rewardStoreOffers: readonly (RewardStoreCategory | null)[];
  extras: readonly (GatewayRewardExtra | null)[];
  firstExpiringBonusOfferEndDate: string;
  availableAgeRestrictedExtraAndBonusOfferCount: number;
  isFuelOfferSelected: boolean;
  /** How the age-restricted programme stands for the customer. */
  tobaccoLoyalty: Sent<{ tobaccoOffersAvailable: boolean; locatedStoreNumber: string }>;
  /** Noted by the app where the answer had no balance: these are the points known before. */
  isBalanceOld: boolean;
}>;

export const getRewardsAction = (
  shouldShowErrorOnFailure: boolean,
  shouldIncludeTobaccoRewards: boolean,
  shouldIncludeExtras: boolean,
) => ({ type: GET_REWARDS, shouldShowErrorOnFailure, shouldIncludeTobaccoRewards, shouldIncludeExtras }) as const;
/** Loads offers and points anew, and tells the customer nothing of a failure. */
export const reloadRewards = getRewardsAction(false, false, false);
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
/** Something that is listed has come to its end. */
export const listRewardsAgainAction = () => ({ type: LIST_REWARDS_AGAIN }) as const;
/** Without an error the failure stays unseen. */
export const getRewardsFailureAction = (error?: ApiError) => ({ type: GET_REWARDS_FAILURE, error }) as const;

const CLOSE_BUTTON_DIMENSIONS = { maxWidth: 240, maxHeight: 48 } as const;

/** `onConfirm`, an action or a function, follows once the dialog has closed. */
export const openRewardsUnavailableModalAction = ({ onConfirm }: { onConfirm?: Deed } = {}) =>
  openModalAction('CONFIRMATION_MODAL', {
    action: onConfirm ?? noAction(),
    title: REWARDS_DISABLED_ERROR_TITLE,
    content: REWARDS_DISABLED_ERROR,
    closeText: 'Got It',
    isConfirmationModal: false,
    displayRedButton: false,
    displayMode: 'horizontal',
    contentTextStyle: { marginHorizontal: 20 },
    closeButtonStyle: { ...CLOSE_BUTTON_DIMENSIONS, marginHorizontal: 'auto' },
  });
