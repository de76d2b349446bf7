/*
 * Builds the events for taps on a sweepstakes tile and on an entry; the caller's fields are spread
 * last, so one of the same name would replace a fixed one.
 */
import { event } from './event';
import { EventHeaderTags, REWARDS_LANDING, SWEEPSTAKES_ENTRIES_SCREEN } from './vocabulary';

export const trackSweepsTileComponentTap = event(
  EventHeaderTags.COMPONENT_TAP,
  (tile: { image_name: string; image_url?: string }) => ({
    component_type: 'sweeps tile',
    firebaseScreen: REWARDS_LANDING,
    ...tile,
  }),
);
export const trackSweepsEntryComponentTap = event(
  EventHeaderTags.COMPONENT_TAP,
  (entry: { component_label?: string }) => ({
    component_type: 'sweeps entry',
    firebaseScreen: SWEEPSTAKES_ENTRIES_SCREEN,
    ...entry,
  }),
);
