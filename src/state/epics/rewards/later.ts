import type { EpicTable } from '#/state/epics/epicOrder';
import { activatePunchCard, getRewardsGames, getRewardsPointsExpiration } from '#/state/services/rewards/memberRewards';
import { removeSelectedReward, selectReward } from '#/state/services/rewards/orderRewards';
import { getRewardCouponsStatus, rewardInStoreRedemption } from '#/state/services/rewards/redemption';
import {
  getSweepstakeTransactions,
  getTransactionDetails,
  getTransactions,
} from '#/state/services/rewards/transactions';
import { createGetRewardCouponStatusEpic, createVerifyRewardCouponStatusEpic } from './couponStatus';
import {
  createClaimFuelRewardFromFuelFlowEpic,
  createRemoveClaimedFuelOfferEpic,
  removeInapplicableClaimedFuelOfferCheckoutEpic,
} from './fuelOffer';
import { keepOpenSelectionsEpic, lookUpLeftOpenEpic } from './leftOpen';
import { createFindLostCodesEpic } from './lostCodes';
import {
  createActivatePunchCardEpic,
  createGetRewardsGamesEpic,
  createGetRewardsPointsExpirationEpic,
  followBalanceEpic,
} from './memberRewards';
import { dropEndedOffersEpic } from './offerEnds';
import {
  createAddBagRewardToOrderEpic,
  createAddRewardToOrderEpic,
  createRemoveSelectedRewardFromBagEpic,
  createRemoveSelectedRewardFromReviewOrderEpic,
} from './orderRewards';
import { createRewardInStoreRedemptionEpic } from './redemption';
import { tellLateEpic } from './rewardOutcome';
import {
  createGetSweepstakesTransactionsEpic,
  createLoadTransactionDetailsEpic,
  createLoadTransactionEpic,
} from './transactions';

/** What only the screens of the rewards ask for. */
export const rewardsLaterEpics = {
  createRewardInStoreRedemptionEpic: createRewardInStoreRedemptionEpic(rewardInStoreRedemption),
  ownFindLostCodesEpic: createFindLostCodesEpic(rewardInStoreRedemption),
  ownTellLateEpic: tellLateEpic,
  ownDropEndedOffersEpic: dropEndedOffersEpic,
  ownKeepOpenSelectionsEpic: keepOpenSelectionsEpic,
  ownLookUpLeftOpenEpic: lookUpLeftOpenEpic,
  createGetRewardCouponStatusEpic: createGetRewardCouponStatusEpic(getRewardCouponsStatus),
  createVerifyRewardCouponStatusEpic: createVerifyRewardCouponStatusEpic(),
  createAddRewardToOrderEpic: createAddRewardToOrderEpic(selectReward),
  createAddBagRewardToOrderEpic: createAddBagRewardToOrderEpic(selectReward),
  createRemoveSelectedRewardFromBagEpic: createRemoveSelectedRewardFromBagEpic(removeSelectedReward),
  createRemoveSelectedRewardFromReviewOrderEpic: createRemoveSelectedRewardFromReviewOrderEpic(removeSelectedReward),
  createClaimFuelRewardFromFuelFlowEpic: createClaimFuelRewardFromFuelFlowEpic(selectReward),
  createRemoveClaimedFuelOfferEpic: createRemoveClaimedFuelOfferEpic(removeSelectedReward),
  removeInapplicableClaimedFuelOfferCheckoutEpic: removeInapplicableClaimedFuelOfferCheckoutEpic(removeSelectedReward),
  createGetRewardsGamesEpic: createGetRewardsGamesEpic(getRewardsGames),
  createGetRewardsPointsExpirationEpic: createGetRewardsPointsExpirationEpic(getRewardsPointsExpiration),
  ownFollowBalanceEpic: followBalanceEpic,
  createActivatePunchCardEpic: createActivatePunchCardEpic(activatePunchCard),
  createLoadTransactionEpic: createLoadTransactionEpic(getTransactions),
  createLoadTransactionDetailsEpic: createLoadTransactionDetailsEpic(getTransactionDetails),
  createGetSweepstakesTransactionsEpic: createGetSweepstakesTransactionsEpic(getSweepstakeTransactions),
} satisfies EpicTable;
