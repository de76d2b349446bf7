import type { LoadingTypes } from '#/state/reducers/app/loadingTypes';
import type { SlicesOf } from '#/state/storeRef';

export const tobaccoSlices = {};

export const tobaccoLoading: LoadingTypes = {
  starts: ['GET_TOBACCO_REWARDS', 'GET_TOBACCO_REWARD_STORES', 'TOBACCO_REWARDS_REDEMPTION'],
  ends: [
    'GET_TOBACCO_REWARDS_SUCCESS',
    'GET_TOBACCO_REWARDS_FAILURE',
    'GET_TOBACCO_REWARD_STORES_SUCCESS',
    'GET_TOBACCO_REWARD_STORES_FAILURE',
    'TOBACCO_REWARDS_REDEMPTION_SUCCESS',
    'TOBACCO_REWARDS_REDEMPTION_FAILURE',
  ],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof tobaccoSlices> {}
}
