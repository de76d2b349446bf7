/*
 * Derives the delivery actions' type from the `deliveryAddress` module, importing nothing at
 * runtime.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type DeliveryActions = ActionsOf<typeof import('./deliveryAddress')>;
