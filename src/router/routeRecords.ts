import type { Destination, NavigationState, Route, RouteParams, Router, RouteTable } from './types';

export const hasRoute = (routes: RouteTable, routeName: string) => Object.hasOwn(routes, routeName);

/** What opens a route of one certain table, whatever the table calls it. */
export type Opening = Omit<Destination, 'routeName'> & { routeName: string };

export const openRoute = (routes: RouteTable, { routeName, key = routeName, params, action }: Opening): Route => ({
  routeName,
  key,
  ...(params && { params }),
  ...routes[routeName]?.router?.open(params, action),
});

export const isNavigator = (route: Route): route is Route & NavigationState =>
  route.routes !== undefined && route.index !== undefined;

/** The navigator that a route holds; a navigator's state is its route's own record. */
export function innerNavigator({ routes }: Router, route: Route) {
  const router = routes[route.routeName]?.router;
  return router && isNavigator(route) ? { router, state: route } : undefined;
}

/** The very same route when the parameters tell nothing new. */
export function withParams(route: Route, params: RouteParams = {}): Route {
  const isNew = Object.entries(params).some(([name, value]) => !Object.is(route.params?.[name], value));
  return isNew ? { ...route, params: { ...route.params, ...params } } : route;
}

/** The very same state when the route is the one that is there. */
export function withRoute<State extends NavigationState>(state: State, place: number, route: Route): State {
  if (state.routes[place] === route) return state;
  return { ...state, routes: state.routes.map((other, at) => (at === place ? route : other)) };
}

/** Whether the route is open anywhere, seen or not. */
export const isRouteOpen = ({ routes = [] }: Pick<Route, 'routes'>, key: string): boolean =>
  routes.some(route => route.key === key || isRouteOpen(route, key));
