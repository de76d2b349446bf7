import type { ActionsOf } from '../actionsOf';

export type SupportActions =
  | ActionsOf<typeof import('./orderAgain')>
  | ActionsOf<typeof import('./orderSupport')>
  | ActionsOf<typeof import('./recentOrders')>;
