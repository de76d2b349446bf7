/*
 * Joins the actions of the bag's four modules into one union type.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type BagActions =
  | ActionsOf<typeof import('./itemClearing')>
  | ActionsOf<typeof import('./order')>
  | ActionsOf<typeof import('./orderBag')>
  | ActionsOf<typeof import('./orderSetup')>;
