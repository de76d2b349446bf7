/*
 * Binds the epics that load, sync and keep rewards to the services they call, and gathers them in
 * one table.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import { getUserRewards, offlineRewardsSync } from '#/state/services/rewards/rewards';
import { createOfflineRewardsSyncEpic, keepRedeemedOffersEpic, reportAgainEpic } from './redeemedOffers';
import { askAroundPhoneEpic, createGetRewardsEpic, keepSpentRewardsEpic } from './rewards';

/**
 * Checking with satisfies holds the table to EpicTable and still keeps its exact keys in the type.
 */
export const rewardsEpics = {
  createGetRewardsEpic: createGetRewardsEpic(getCurrentPosition, getUserRewards),
  createOfflineRewardsSyncEpic: createOfflineRewardsSyncEpic(offlineRewardsSync),
  keepRedeemedOffersEpic,
  ownAskAroundPhoneEpic: askAroundPhoneEpic,
  ownKeepSpentRewardsEpic: keepSpentRewardsEpic,
  ownReportAgainEpic: reportAgainEpic,
} satisfies EpicTable;
