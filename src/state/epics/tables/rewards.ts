/*
 * Builds the epics that load rewards, sync offline ones and take a selected reward off an order.
 */
import { getCurrentPosition } from '../../services/location';
import { removeSelectedReward } from '../../services/orderRewards';
import { getUserRewards, offlineRewardsSync } from '../../services/rewards';
import type { EpicTable } from '../epicOrder';
import { createRemoveSelectedRewardFromBagEpic, createRemoveSelectedRewardFromReviewOrderEpic } from '../orderRewards';
import { createGetRewardsEpic, createOfflineRewardsSyncEpic, keepRedeemedOffersEpic } from '../rewards';

/**
 * keepRedeemedOffersEpic is an epic already and goes in uncalled. Removing a reward from the bag
 * and from the order review are separate epics over one service.
 */
export const rewardsEpics = {
  createGetRewardsEpic: createGetRewardsEpic(getCurrentPosition, getUserRewards),
  createRemoveSelectedRewardFromBagEpic: createRemoveSelectedRewardFromBagEpic(removeSelectedReward),
  createRemoveSelectedRewardFromReviewOrderEpic: createRemoveSelectedRewardFromReviewOrderEpic(removeSelectedReward),
  createOfflineRewardsSyncEpic: createOfflineRewardsSyncEpic(offlineRewardsSync),
  keepRedeemedOffersEpic,
} satisfies EpicTable;
