import { BACK, JUMP_TO, type NavigationAction } from './actions';
import { fixedRouter, showPlace } from './fixedRouter';
import type { NavigationState, Router, RouteTable } from './types';

type Settings = {
  /** The tab that back leads to from every other one. Without it, back leaves the tabs. */
  home?: string;
};

/** Tabs: a destination is found behind the hidden ones too, which then come to the front. */
export function tabRouter(routes: RouteTable, { home }: Settings = {}): Router {
  const homePlace = Object.keys(routes).indexOf(home ?? '');

  function answer<State extends NavigationState>(state: State, action: NavigationAction, from: number) {
    if (action.type === JUMP_TO) return state.routes[action.index] ? showPlace(state, action.index) : undefined;
    const canGoHome = homePlace !== -1 && from === state.index && from !== homePlace;
    return action.type === BACK && canGoHome ? showPlace(state, homePlace) : undefined;
  }

  return fixedRouter(routes, { initialRouteName: home, searchesHidden: true, answer });
}
