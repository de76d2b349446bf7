/**
 * An empty set of actions, which widens no union.
 */
export type PayActions = never;
