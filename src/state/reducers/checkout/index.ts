/*
 * Gathers the checkout reducers under their slice names and adds their state to `RootState`.
 */
import type { SlicesOf } from '#/state/storeRef';
import { pickupScheduleReducer } from './pickupSchedule';

export const checkoutSlices = {
  pickupSchedule: pickupScheduleReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof checkoutSlices> {}
}
