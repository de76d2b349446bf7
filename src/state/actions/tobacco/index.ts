/*
 * Joins the actions of the three tobacco modules as types.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type TobaccoActions =
  | ActionsOf<typeof import('./ageProof')>
  | ActionsOf<typeof import('./foundation')>
  | ActionsOf<typeof import('./tobacco')>;
