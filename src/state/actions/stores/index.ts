/*
 * Unites the actions of the three store modules.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type StoresActions =
  | ActionsOf<typeof import('./placeSearch')>
  | ActionsOf<typeof import('./storeDetails')>
  | ActionsOf<typeof import('./stores')>;
