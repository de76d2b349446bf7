/*
 * Gathers the tobacco epics into one table and hands each factory the services it calls. The epics
 * import these services as types alone, so others can be put in their place.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { findPhonePlace } from '#/state/services/app/location';
import { getStoreDetail } from '#/state/services/stores/storeDetails';
import { getStores } from '#/state/services/stores/stores';
import { getUserTobaccoRewards, tobaccoRewardRedemption } from '#/state/services/tobacco/tobaccoRewards';
import { followAdultChoiceEpic } from './adultChoice';
import { createTobaccoRewardRedemptionEpic } from './redemption';
import {
  createGetSelectedTobaccoRewardStoreDetailsEpic,
  createGetTobaccoRewardStoresEpic,
  createGetTobaccoRewardsEpic,
} from './tobaccoRewards';

/**
 * `satisfies` checks the table against `EpicTable` but keeps its exact keys and types.
 * `followAdultChoiceEpic` goes in as it is, since it needs no service.
 */
export const tobaccoEpics = {
  createGetTobaccoRewardsEpic: createGetTobaccoRewardsEpic(getUserTobaccoRewards),
  createGetTobaccoRewardStoresEpic: createGetTobaccoRewardStoresEpic(findPhonePlace, getStores),
  createGetSelectedTobaccoRewardStoreDetailsEpic: createGetSelectedTobaccoRewardStoreDetailsEpic(
    findPhonePlace,
    getStoreDetail,
  ),
  createTobaccoRewardRedemptionEpic: createTobaccoRewardRedemptionEpic(tobaccoRewardRedemption),
  ownFollowAdultChoiceEpic: followAdultChoiceEpic,
} satisfies EpicTable;
