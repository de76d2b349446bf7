import type { ActionsOf } from '../actionsOf';

export type SessionActions =
  | ActionsOf<typeof import('./authStatus')>
  | ActionsOf<typeof import('../account/customerAccount')>
  | ActionsOf<typeof import('./login')>
  | ActionsOf<typeof import('./logout')>
  | ActionsOf<typeof import('../account/registration')>
  | ActionsOf<typeof import('./session')>;
