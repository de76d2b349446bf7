/*
 * Unites the session's actions, including the start-up ones that `./session` re-exports.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type SessionActions =
  | ActionsOf<typeof import('./authStatus')>
  | ActionsOf<typeof import('./login')>
  | ActionsOf<typeof import('./logout')>
  | ActionsOf<typeof import('./session')>;
