/*
 * Registers the pickup schedule reducer as a slice and types it in RootState.
 */
import type { SlicesOf } from '../../storeRef';
import { pickupScheduleReducer } from '../pickupSchedule';

export const checkoutSlices = {
  pickupSchedule: pickupScheduleReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof checkoutSlices> {}
}
