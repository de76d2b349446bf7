/*
 * Joins the actions of the reward modules by type alone; a further module's actions count only
 * once it is listed here.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type RewardsActions =
  | ActionsOf<typeof import('./fuelOffer')>
  | ActionsOf<typeof import('./games')>
  | ActionsOf<typeof import('./orderRewards')>
  | ActionsOf<typeof import('./pointsExpiration')>
  | ActionsOf<typeof import('./punchCard')>
  | ActionsOf<typeof import('./rewards')>
  | ActionsOf<typeof import('./transactionDetails')>
  | ActionsOf<typeof import('./transactions')>;
