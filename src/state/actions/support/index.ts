/*
 * Joins the actions of two modules as types only, loading neither.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type SupportActions = ActionsOf<typeof import('./orderSupport')> | ActionsOf<typeof import('./recentOrders')>;
