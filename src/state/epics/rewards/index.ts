import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import { removeSelectedReward } from '#/state/services/rewards/orderRewards';
import { getUserRewards, offlineRewardsSync } from '#/state/services/rewards/rewards';
import { createRemoveSelectedRewardFromBagEpic, createRemoveSelectedRewardFromReviewOrderEpic } from './orderRewards';
import { createGetRewardsEpic, createOfflineRewardsSyncEpic, keepRedeemedOffersEpic } from './rewards';

export const rewardsEpics = {
  createGetRewardsEpic: createGetRewardsEpic(getCurrentPosition, getUserRewards),
  createRemoveSelectedRewardFromBagEpic: createRemoveSelectedRewardFromBagEpic(removeSelectedReward),
  createRemoveSelectedRewardFromReviewOrderEpic: createRemoveSelectedRewardFromReviewOrderEpic(removeSelectedReward),
  createOfflineRewardsSyncEpic: createOfflineRewardsSyncEpic(offlineRewardsSync),
  keepRedeemedOffersEpic,
} satisfies EpicTable;
