/*
 * Joins the actions of the pay modules into one union by type alone, so nothing is loaded at run
 * time.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type PayActions =
  | ActionsOf<typeof import('./checkoutDetails')>
  | ActionsOf<typeof import('./creditCard')>
  | ActionsOf<typeof import('./defaultPayment')>
  | ActionsOf<typeof import('./paymentMethod')>
  | ActionsOf<typeof import('./rewardCard')>;
