import { type NavigationAction, SET_PARAMS } from './actions';
import { withParams } from './routeRecords';
import { createScreenNode } from './screenNode';
import type { Route, RouteParams } from './types';

/** For drawing one screen alone: keeps what it dispatches, takes over its parameters, tells it of its focus, and closes it. */
export function createTestNavigation(params?: RouteParams, routeName = 'Screen') {
  const actions: NavigationAction[] = [];
  let route: Route = { routeName, key: routeName, params };
  let isOpen = true;
  const node = createScreenNode(
    {
      readRoute: () => ({ index: 0, routes: [route] }),
      isFocused: () => true,
      isOpen: () => isOpen,
      getNavigation: () => undefined,
      dispatch(action) {
        actions.push(action);
        if (action.type === SET_PARAMS) route = withParams(route, action.params);
      },
    },
    route,
  );
  const close = () => {
    isOpen = false;
  };
  return { navigation: node.navigationFor(route), actions, tell: node.tell, close };
}
