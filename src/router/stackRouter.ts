import { BACK, NAVIGATE, type NavigationAction, POP, POP_TO_TOP, REPLACE, RESET } from './actions';
import { applyAction, revisitRoute } from './applyAction';
import { hasRoute, type Opening, openRoute, withRoute } from './routeRecords';
import type { NavigationState, Route, RouteParams, Router, RouteTable } from './types';

/** The wanted key or, where a screen has it already, the next one like it. */
function freeKey(routes: readonly Route[], { routeName, key: wanted = routeName }: Opening) {
  let key = wanted;
  for (let copy = 2; routes.some(route => route.key === key); copy++) key = `${wanted}-${copy}`;
  return key;
}

const keepLowest = <State extends NavigationState>(state: State, count: number): State =>
  count >= state.routes.length ? state : { ...state, routes: state.routes.slice(0, count), index: count - 1 };

/** Screens on top of each other; the last is shown. */
export function stackRouter(routes: RouteTable, initialRouteName = Object.keys(routes)[0] ?? ''): Router {
  const openAmong = (open: readonly Route[], to: Opening) => openRoute(routes, { ...to, key: freeKey(open, to) });

  const put = <State extends NavigationState>(state: State, to: Opening): State => ({
    ...state,
    routes: [...state.routes, openAmong(state.routes, to)],
    index: state.routes.length,
  });

  function navigate<State extends NavigationState>(state: State, to: Opening): State {
    const isMeant = (route: Route) => (to.key ? route.key === to.key : route.routeName === to.routeName);
    const place = state.routes.findLastIndex(isMeant);
    const known = state.routes[place];
    return known ? show(state, place, revisitRoute(router, known, to)) : put(state, to);
  }

  function reset<State extends NavigationState>(state: State, destinations: readonly Opening[]): State | undefined {
    const isKnown = destinations.every(({ routeName }) => hasRoute(routes, routeName));
    if (!isKnown || destinations.length === 0) return undefined;
    const empty: State = { ...state, routes: [], index: -1, resets: (state.resets ?? 0) + 1 };
    return destinations.reduce(put, empty);
  }

  function answer<State extends NavigationState>(state: State, action: NavigationAction, from: number) {
    if ('routeName' in action && !hasRoute(routes, action.routeName)) return undefined;
    switch (action.type) {
      case NAVIGATE:
        return navigate(state, action);
      case REPLACE:
        return withRoute(state, from, openAmong(state.routes, action));
      case BACK:
      case POP:
        return from > 0 ? keepLowest(state, from) : undefined;
      case POP_TO_TOP:
        return keepLowest(state, 1);
      case RESET:
        return reset(state, action.actions.slice(0, action.index + 1));
      default:
        return undefined;
    }
  }

  const show = <State extends NavigationState>(state: State, place: number, route: Route) =>
    keepLowest(withRoute(state, place, route), place + 1);

  function open(params?: RouteParams, action?: NavigationAction): NavigationState {
    const empty = { routes: [], index: -1 };
    // Opened for one of its screens, a stack holds that screen alone.
    if (action?.type === NAVIGATE && hasRoute(routes, action.routeName)) return put(empty, action);
    const opened = put(empty, { routeName: initialRouteName, params });
    return action ? applyAction(router, opened, action) : opened;
  }

  const router: Router = { routes, searchesHidden: true, open, answer, show };
  return router;
}
