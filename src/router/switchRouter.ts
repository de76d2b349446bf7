import { fixedRouter } from './fixedRouter';
import { withRoute } from './routeRecords';
import type { NavigationState, Router, RouteTable } from './types';

/**
 * Worlds of their own, which may use the same names and keys: an action is looked for in the shown one alone and, where that
 * only covers another, in what lies beneath. Only a route's own name leads to another.
 */
export function switchRouter(routes: RouteTable, initialRouteName?: string): Router {
  const router = fixedRouter(routes, { initialRouteName, searchesHidden: false });

  function cover<State extends NavigationState>({ index, ground = index }: State, next: State): State {
    if (next.index === index) return next;
    const isCover = routes[next.routes[next.index]?.routeName ?? '']?.isCover === true;
    return { ...next, ground: isCover ? ground : undefined };
  }

  return {
    ...router,
    answer(state, action, from) {
      const next = router.answer(state, action, from);
      return next && cover(state, next);
    },
    show: (state, place, route) =>
      place === state.ground ? withRoute(state, place, route) : cover(state, router.show(state, place, route)),
  };
}
