import type { ActionsOf } from '../actionsOf';

export type DeliveryActions = ActionsOf<typeof import('./deliveryAddress')>;
