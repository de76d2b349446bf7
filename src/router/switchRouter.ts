import { fixedRouter } from './fixedRouter';
import type { Router, RouteTable } from './types';

/**
 * Worlds of their own, which may use the same names and keys: an action is looked for in the shown one alone, and only a
 * route's own name leads to another.
 */
export const switchRouter = (routes: RouteTable, initialRouteName?: string): Router =>
  fixedRouter(routes, { initialRouteName, searchesHidden: false });
