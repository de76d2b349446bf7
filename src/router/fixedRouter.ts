/*
 * Builds a router whose set of routes never changes: opening creates a record for each name, and
 * navigating only swaps records and moves the index. Destinations are answered here, other actions
 * by the `answer` of the rules.
 */
import { NAVIGATE, type NavigationAction } from './actions';
import { applyAction, revisitRoute } from './applyAction';
import { openRoute, withRoute } from './routeRecords';
import type { Destination, NavigationState, Route, RouteParams, Router, RouteTable } from './types';

/**
 * Keeps the same object when nothing moves, so callers can compare by identity.
 */
export const showPlace = <State extends NavigationState>(state: State, index: number): State =>
  state.index === index ? state : { ...state, index };

type Rules = Pick<Router, 'searchesHidden'> & {
  initialRouteName?: string;
  /** Answers what the router doesn't answer itself. */
  answer?: Router['answer'];
};

/** All routes are there from the start, and one of them is shown. */
export function fixedRouter(
  routes: RouteTable,
  { initialRouteName, searchesHidden, answer: answerRest }: Rules,
): Router {
  // The order of the names is also the order of `state.routes`, so a place found here is valid
  // there.
  const names = Object.keys(routes);
  const initial = initialRouteName === undefined ? 0 : names.indexOf(initialRouteName);

  const show = <State extends NavigationState>(state: State, place: number, route: Route) =>
    showPlace(withRoute(state, place, route), place);

  // Goes by name and ignores the key. Undefined for an unknown name lets `applyAction` ask the
  // next navigator.
  function navigate<State extends NavigationState>(state: State, to: Destination) {
    const place = names.indexOf(to.routeName);
    const route = state.routes[place];
    return route && show(state, place, revisitRoute(router, route, to));
  }

  function answer<State extends NavigationState>(state: State, action: NavigationAction, from: number) {
    return action.type === NAVIGATE ? navigate(state, action) : answerRest?.(state, action, from);
  }

  // Parameters go to the initial route alone; the action is then played on the finished state.
  function open(params?: RouteParams, action?: NavigationAction): NavigationState {
    const opened = {
      index: initial,
      routes: names.map((routeName, place) =>
        openRoute(routes, { routeName, params: place === initial ? params : undefined }),
      ),
    };
    return action ? applyAction(router, opened, action) : opened;
  }

  const router: Router = { routes, searchesHidden, open, answer, show };
  return router;
}
