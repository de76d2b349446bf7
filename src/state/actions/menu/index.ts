/*
 * Gathers what `ActionsOf` derives from six menu modules into one union; its type imports load
 * nothing at run time.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type MenuActions =
  | ActionsOf<typeof import('./menu')>
  | ActionsOf<typeof import('./menuFavorites')>
  | ActionsOf<typeof import('./menuOpening')>
  | ActionsOf<typeof import('./menuRecents')>
  | ActionsOf<typeof import('./menuSearch')>
  | ActionsOf<typeof import('./retailMedia')>;
