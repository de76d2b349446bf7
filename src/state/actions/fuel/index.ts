import type { ActionsOf } from '#/state/actions/actionsOf';

export type FuelActions = ActionsOf<typeof import('./fuelPayment')>;
