/*
 * Merges what ActionsOf derives from two action modules, with nothing imported at run time.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type TrackingActions =
  ActionsOf<typeof import('./curbsideCheckIn')> | ActionsOf<typeof import('./orderingSummary')>;
