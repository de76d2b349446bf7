import { BACK, JUMP_TO, NAVIGATE, type NavigationAction, POP, POP_TO_TOP, REPLACE, RESET, SET_PARAMS } from './actions';
import { innerNavigator, withParams, withRoute } from './routeRecords';
import type { Destination, NavigationState, Route, Router } from './types';

/** Leads to a route: its place in each navigator, from the outermost inward. */
type Way = readonly number[];
type Found = { way: Way; route: Route };

/** Every route: the shown one of each navigator first, and what a route holds before the route itself. */
function findRoutes(router: Router, state: NavigationState): Found[] {
  const places = state.routes.map((_, place) => place).filter(place => place !== state.index);
  const hidden = places.filter(place => router.searchesHidden || place === state.ground).reverse();
  return [state.index, ...hidden].flatMap(place => {
    const route = state.routes[place];
    if (!route) return [];
    const inner = innerNavigator(router, route);
    const inside = inner ? findRoutes(inner.router, inner.state) : [];
    return [...inside.map(found => ({ ...found, way: [place, ...found.way] })), { way: [place], route }];
  });
}

const outward = (way: Way = []): Way[] => way.map((_, steps) => way.slice(0, way.length - steps));

/** The navigators to ask for an answer, in this order: for each way the one that holds the route at its end. */
function waysToAsk(action: NavigationAction, found: readonly Found[], ground?: number): Way[] {
  const shown = found[0]?.way;
  const covered = found.find(({ way: [place] }) => place === ground)?.way;
  const withKey = (key: string) => found.find(({ route }) => route.key === key);
  /** Its first screen may go by the same name. */
  const navigatorOf = (wanted: string) =>
    found.flatMap(({ way, route: { key, index } }) => (key === wanted && index !== undefined ? [[...way, index]] : []));

  switch (action.type) {
    case NAVIGATE:
      return found.map(({ way }) => way);
    case BACK:
      return outward(action.key ? withKey(action.key)?.way : shown);
    case REPLACE:
      return outward(action.replacedKey ? withKey(action.replacedKey)?.way : shown);
    case POP:
      return outward(shown);
    case POP_TO_TOP:
      return action.stackKey ? navigatorOf(action.stackKey) : outward(shown);
    case JUMP_TO:
      return action.navigatorKey ? navigatorOf(action.navigatorKey) : outward(shown);
    case RESET:
      return action.stackKey ? navigatorOf(action.stackKey) : [shown, covered].flatMap(way => outward(way).reverse());
    case SET_PARAMS: {
      const changed = withKey(action.key);
      return changed ? [changed.way] : [];
    }
    default:
      return [];
  }
}

function ask<State extends NavigationState>(
  router: Router,
  state: State,
  action: NavigationAction,
  [place = 0, ...further]: Way,
): State | undefined {
  const route = state.routes[place];
  if (!route) return undefined;
  if (further.length === 0) {
    return action.type === SET_PARAMS
      ? withRoute(state, place, withParams(route, action.params))
      : router.answer(state, action, place);
  }

  const inner = innerNavigator(router, route);
  const next = inner && ask(inner.router, inner.state, action, further);
  if (!next) return undefined;
  return action.type === NAVIGATE ? router.show(state, place, next) : withRoute(state, place, next);
}

/** What an action makes of a navigator and all in it; the very same state when it changes nothing. */
export function applyAction<State extends NavigationState>(
  router: Router,
  state: State,
  action: NavigationAction,
): State {
  for (const way of waysToAsk(action, findRoutes(router, state), state.ground)) {
    const next = ask(router, state, action, way);
    if (next) return next;
  }
  return state;
}

/** An open route that is gone to again, with what the destination brings for it. */
export function revisitRoute(
  router: Router,
  route: Route,
  { params, action }: Pick<Destination, 'params' | 'action'>,
): Route {
  const revisited = withParams(route, params);
  const inner = innerNavigator(router, revisited);
  return action && inner ? applyAction(inner.router, inner.state, action) : revisited;
}
