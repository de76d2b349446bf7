/*
 * Joins the actions of checkoutFlow and pickupSchedule into one union.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type CheckoutActions = ActionsOf<typeof import('./checkoutFlow')> | ActionsOf<typeof import('./pickupSchedule')>;
