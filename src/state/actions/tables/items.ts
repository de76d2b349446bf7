/**
 * Holds no action, so no object can have this type.
 */
export type ItemsActions = never;
