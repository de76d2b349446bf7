import type { SlicesOf } from '#/state/storeRef';
import { fuelReducer } from './fuel';
import { redeemedRewardsReducer } from './redeemedRewards';
import { rewardsReducer } from './rewards';

export const rewardsSlices = {
  rewards: rewardsReducer,
  redeemedRewards: redeemedRewardsReducer,
  fuel: fuelReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof rewardsSlices> {}
}
