/*
 * Derives the union of home actions from what `customerHome` exports.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type HomeActions = ActionsOf<typeof import('./customerHome')>;
