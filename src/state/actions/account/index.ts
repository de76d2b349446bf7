/*
 * Joins the actions of five account modules into one union, taken from their creators' return
 * types.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type AccountActions =
  | ActionsOf<typeof import('./ageVerification')>
  | ActionsOf<typeof import('./associates')>
  | ActionsOf<typeof import('./customerAccount')>
  | ActionsOf<typeof import('./registration')>
  | ActionsOf<typeof import('./signIn')>;
