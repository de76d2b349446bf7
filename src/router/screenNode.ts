import { createListeners } from '#/platform/listeners';
import * as actions from './actions';
import type { Navigation, NavigationEvent, Route } from './types';

/** What lies around a screen. Everything answers for the present moment, drawn or not. */
export type Surroundings = {
  readRoute(): Pick<Route, 'index' | 'routes'>;
  isFocused(): boolean;
  isOpen(): boolean;
  dispatch: Navigation['dispatch'];
  getNavigation(): Navigation | undefined;
};

/** A screen of a navigator, which in turn is what lies around the screens of a navigator inside it. */
export type ScreenNode = Surroundings & {
  tell(event: NavigationEvent): void;
  /** The navigation for drawing a route: the same object until the route changes, so that nothing redraws in vain. */
  navigationFor(route: Route): Navigation;
};

/** A parameter of another kind than the fallback can't be meant. */
const isLike = <Value>(value: unknown, fallback: Value): value is Value =>
  value !== undefined &&
  value !== null &&
  (fallback === undefined || fallback === null || typeof value === typeof fallback);

export function createScreenNode(around: Surroundings, firstRoute: Route): ScreenNode {
  const { key } = firstRoute;
  // A store hands the action back, which an effect would take for its own way to clean up.
  const dispatch: Navigation['dispatch'] = action => void around.dispatch(action);
  const listeners = {
    willFocus: createListeners(),
    didFocus: createListeners(),
    willBlur: createListeners(),
    didBlur: createListeners(),
  };

  const findRoute = () => around.readRoute().routes?.find(route => route.key === key);
  let lastRoute = firstRoute;
  function readRoute() {
    lastRoute = findRoute() ?? lastRoute;
    return lastRoute;
  }
  function isFocused() {
    const { index = 0, routes } = around.readRoute();
    return around.isFocused() && routes?.[index]?.key === key;
  }

  const isOpen = () => around.isOpen() && findRoute() !== undefined;

  const operations: Omit<Navigation, 'state'> = {
    navigate: to => dispatch(actions.navigateAction(to)),
    replace: to => dispatch(actions.replaceAction(to, key)),
    goBack: (from = key) => dispatch(actions.backAction(from)),
    popToTop: () => dispatch(actions.popToTopAction(around.getNavigation()?.state.key)),
    setParams: params => dispatch(actions.setParamsAction(key, params)),
    getParam: <Value>(name: string, fallback?: Value) => {
      const value = readRoute().params?.[name];
      return isLike(value, fallback) ? value : fallback;
    },
    isFocused,
    isOpen,
    addListener: (event, listener) => listeners[event].add(listener),
    dispatch,
    getParent: around.getNavigation,
  };

  let navigation: Navigation = { ...operations, state: firstRoute };
  return {
    readRoute,
    isFocused,
    isOpen,
    dispatch,
    getNavigation: () => navigation,
    tell: event => listeners[event].call(),
    navigationFor(route) {
      if (route !== navigation.state) navigation = { ...operations, state: route };
      return navigation;
    },
  };
}
