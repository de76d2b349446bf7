/*
 * Joins the actions of order, ordering summary and order setup.
 */
import type { ActionsOf } from '../actionsOf';

export type BagActions =
  | ActionsOf<typeof import('../order')>
  | ActionsOf<typeof import('../orderingSummary')>
  | ActionsOf<typeof import('../orderSetup')>;
