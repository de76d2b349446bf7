import type { ActionsOf } from '#/state/actions/actionsOf';

export type AccountActions = ActionsOf<typeof import('./customerAccount')> | ActionsOf<typeof import('./registration')>;
