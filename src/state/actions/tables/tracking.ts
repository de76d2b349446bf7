/**
 * Has no members, so it contributes no action types.
 */
export type TrackingActions = never;
