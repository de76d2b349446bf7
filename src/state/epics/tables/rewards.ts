import { getCurrentPosition } from '../../services/location';
import { getUserRewards, offlineRewardsSync } from '../../services/rewards';
import type { EpicTable } from '../epicOrder';
import { createGetRewardsEpic, createOfflineRewardsSyncEpic, keepRedeemedOffersEpic } from '../rewards';

export const rewardsEpics = {
  createGetRewardsEpic: createGetRewardsEpic(getCurrentPosition, getUserRewards),
  createOfflineRewardsSyncEpic: createOfflineRewardsSyncEpic(offlineRewardsSync),
  keepRedeemedOffersEpic,
} satisfies EpicTable;
