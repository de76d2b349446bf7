/*
 * Registers the tobacco reducer as a slice typed in RootState, and names the action that starts
 * the app-wide wait for an activation and the two that end it.
 */
import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { tobaccoLoyaltyReducer } from './tobaccoLoyalty';

export const tobaccoSlices = {
  tobaccoLoyalty: tobaccoLoyaltyReducer,
};

/** Pages wait in themselves; only an activation holds up everything. */
export const tobaccoLoading: LoadingTable = {
  starts: ['TOBACCO_REWARDS_REDEMPTION'],
  ends: ['REWARD_IN_STORE_REDEMPTION_SUCCESS', 'TOBACCO_REWARDS_REDEMPTION_FAILURE'],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof tobaccoSlices> {}
}
