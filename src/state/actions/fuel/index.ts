/*
 * Joins the actions of the four fuel modules into one union type.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type FuelActions =
  | ActionsOf<typeof import('./fuel')>
  | ActionsOf<typeof import('./fuelPayment')>
  | ActionsOf<typeof import('./fuelTransaction')>
  | ActionsOf<typeof import('./fuelTransactionDetail')>;
