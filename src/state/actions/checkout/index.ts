import type { ActionsOf } from '../actionsOf';

export type CheckoutActions = ActionsOf<typeof import('./checkoutFlow')> | ActionsOf<typeof import('./pickupSchedule')>;
