/*
 * Maps the slice names of rewards and fuel to their reducers, and derives their part of RootState
 * from that same table.
 */
import type { SlicesOf } from '../../storeRef';
import { fuelReducer } from '../fuel';
import { redeemedRewardsReducer } from '../redeemedRewards';
import { rewardsReducer } from '../rewards';

export const rewardsSlices = {
  rewards: rewardsReducer,
  redeemedRewards: redeemedRewardsReducer,
  fuel: fuelReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof rewardsSlices> {}
}
