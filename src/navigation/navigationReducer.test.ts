import { describe, expect, it, vi } from 'vitest';
import { AppFlow } from '#/foundation/constants';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { backAction, navigateAction, resetAction } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { NavigationState } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { goBackToRouteAction, resetNavigationRouteAction } from '#/state/actions/app/navigation';
import { navigationReducer } from './navigationReducer';
import { initialState } from './navigationState';

// Flows of a few screens each, so that the rules don't hang on the app's own table.
vi.mock('./routes', async () => {
  const { stackRouter } = await import('#/router/stackRouter');
  const { switchRouter } = await import('#/router/switchRouter');
  const leaf = { screen: () => () => null };
  const flow = (...names: string[]) => ({
    ...leaf,
    router: stackRouter(Object.fromEntries(names.map(name => [name, leaf]))),
  });
  const flows = {
    App: flow('HomeRoot', 'OrderBag', 'WebView', 'NotificationPermissions', 'ForcedUpgrade', 'Spotlight'),
    Offline: flow('OfflineLanding'),
    UnauthorizedFlow: flow('UnauthorizedFlowLanding'),
    AppLoadingFlow: leaf,
    StartupFlow: flow('StartupLanding'),
  };
  return { baseRouter: switchRouter(flows, 'AppLoadingFlow') };
});

const to = (routeName: RouteName) => navigateAction({ routeName, key: routeName });
const play = (actions: readonly AppAction[], from: NavigationState = initialState) =>
  actions.reduce(navigationReducer, from);
const shown = (state: NavigationState) => getCurrentRoute(state)?.routeName;

const deepInside = play([to('App'), to('OrderBag'), to('WebView'), to('NotificationPermissions')]);

it('starts with the loading flow', () => {
  expect(initialState.index).toBe(AppFlow.APP_LOADING);
});

describe('back', () => {
  it('is refused where the customer has to answer', () => {
    expect(play([backAction()], deepInside)).toBe(deepInside);
  });

  it.each<[string, RouteName | null, RouteName]>([
    ['a route two steps back, past a screen that refuses back', 'OrderBag', 'OrderBag'],
    ['no route that is not on the way', 'OfflineLanding', 'NotificationPermissions'],
    ['no route at all', null, 'NotificationPermissions'],
  ])('leads to %s', (_, routeName, expected) => {
    const state = play([goBackToRouteAction(routeName)], deepInside);
    expect(shown(state)).toBe(expected);
    expect(state === deepInside).toBe(expected === 'NotificationPermissions');
  });
});

it('starts every flow again, the shown one included', () => {
  const state = play([resetNavigationRouteAction(AppFlow.LOGGED_IN)], deepInside);
  expect(shown(state)).toBe('HomeRoot');
  expect(state.routes).toBe(initialState.routes);
  // So that a flow which is shown already is mounted anew.
  expect(state.resets).not.toBe(deepInside.resets);
});

it('finds a flow as it was left', () => {
  expect(shown(play([to('Offline'), to('App')], deepInside))).toBe('NotificationPermissions');
});

describe('an upgrade that is due', () => {
  const due = play([to('App'), to('OrderBag'), to('ForcedUpgrade')]);
  const contact = navigateAction({ routeName: 'WebView', params: { isOfUpgrade: true } });

  it.each<[string, AppAction[], RouteName]>([
    ['a link', [to('WebView')], 'ForcedUpgrade'],
    ['a link that resets the stack', [resetAction(0, [to('HomeRoot')])], 'ForcedUpgrade'],
    ['a step back', [backAction()], 'ForcedUpgrade'],
    ['a link over the chain’s messages', [to('Spotlight'), to('WebView')], 'Spotlight'],
    ['the end of the messages', [to('Spotlight'), backAction()], 'ForcedUpgrade'],
    ['the page where the chain can be asked', [contact], 'WebView'],
    ['a link over that page', [contact, to('OrderBag')], 'WebView'],
    ['the end of that page', [contact, backAction()], 'ForcedUpgrade'],
    ['a lost network', [to('Offline')], 'OfflineLanding'],
    ['a network that is back', [to('Offline'), to('App')], 'ForcedUpgrade'],
    ['a sign-out', [resetNavigationRouteAction(AppFlow.UNAUTHORIZED)], 'UnauthorizedFlowLanding'],
  ])('is left by nothing but another flow: %s', (_, actions, expected) => {
    expect(shown(play(actions, due))).toBe(expected);
  });
});
