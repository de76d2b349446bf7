import type { ActionsOf } from '../actionsOf';

export type HomeActions = ActionsOf<typeof import('./customerHome')>;
