import type { ActionType } from '#/state/actions';

/**
 * Which actions raise the loading overlay and which lower it. It goes by the type alone: the latest start or end wins,
 * nothing is counted. Each feature lists its own beside its slices.
 */
export type LoadingTable = { starts: readonly ActionType[]; ends: readonly ActionType[] };
