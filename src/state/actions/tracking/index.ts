import type { ActionsOf } from '../actionsOf';

export type TrackingActions =
  ActionsOf<typeof import('./curbsideCheckIn')> | ActionsOf<typeof import('./orderingSummary')>;
