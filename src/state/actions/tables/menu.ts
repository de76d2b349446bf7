/**
 * Leaves a union it is joined to unchanged.
 */
export type MenuActions = never;
