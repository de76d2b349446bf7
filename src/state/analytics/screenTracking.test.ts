/*
 * Runs the middleware in a real Redux store and checks which services hear of a screen, and in
 * what order. The fakes append to one shared list, so the order across services becomes visible.
 * Recording continues after dispatch returns, so each test settles before reading the list.
 */
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { beforeEach, expect, it, vi } from 'vitest';
import * as platform from '#/platform/customerData';
import * as phone from '#/platform/phoneAnalytics';
import { screenTrackingMiddleware } from './screenTracking';

vi.mock('#/platform/phoneAnalytics');

/**
 * Emptied in place before each test, because the fakes below keep writing to this same array.
 */
const heard: unknown[][] = [];

beforeEach(() => {
  heard.length = 0;
  vi.mocked(phone.logScreenView)
    .mockReset()
    .mockImplementation(async fields => void heard.push(['phone', fields]));
  vi.mocked(phone.logEvent)
    .mockReset()
    .mockImplementation(async (name, fields) => {
      heard.push([name, fields.app_screen_view]);
    });
  vi.spyOn(platform.customerData, 'screen').mockImplementation(async (name, fields) => void heard.push([name, fields]));
});

type Shown = { routeName: string; key: string; params?: object };

/**
 * Nests the routes one level down, as a flow inside the app, with index 0 marking the current one
 * at both levels.
 */
const navOf = (...routes: Shown[]) => ({ index: 0, routes: [{ routeName: 'App', key: 'app', index: 0, routes }] });

const initial = { nav: navOf({ routeName: 'Home', key: '1' }) };
/**
 * Without a route the same state object is returned, so the middleware sees no change at all.
 */
const reducer = (state = initial, { route }: { type: string; route?: Shown }) =>
  route ? { nav: navOf(route) } : state;

const start = () => createStore(reducer, initial, applyMiddleware(screenTrackingMiddleware));

/**
 * A timer fires after the pending promise callbacks, which lets the chain of awaited fakes finish.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

// The state is read straight after dispatch, and the action must come back unchanged, because the
// middleware passes on the result of next.
it('tells all three services of a new screen, in order, once it is reduced', async () => {
  const { dispatch, getState } = start();
  const action = { type: 'GO', route: { routeName: 'ReviewOrder', key: '2' } };
  expect(dispatch(action)).toBe(action);
  expect(getState().nav.routes[0]?.routes[0]).toBe(action.route);
  await settle();
  expect(heard).toEqual([
    ['phone', { screen_name: 'ReviewOrder', screen_class: 'ReviewOrder' }],
    ['app_screen_view', 'ReviewOrder'],
    ['revieworder', { platform: 'mobile', login_status: 'not logged in' }],
  ]);
});

// A new key counts as a new screen and gives three entries, one per service. New parameters alone
// replace the nav object but keep the name and key, so nothing is recorded.
it.each([
  ['the same screen opened anew', { routeName: 'Home', key: '2' }, 3],
  ['other parameters of the same screen', { routeName: 'Home', key: '1', params: {} }, 0],
  ['no change of the route', undefined, 0],
])('knows %s', async (_, route, count) => {
  start().dispatch({ type: 'GO', route });
  await settle();
  expect(heard).toHaveLength(count);
});

// The phone's service is awaited first, so its rejection ends the recording before the other two
// are called, and dispatch itself doesn't throw.
it('skips the rest when the phone’s service refuses', async () => {
  vi.mocked(phone.logScreenView).mockRejectedValue(new Error('refused'));
  start().dispatch({ type: 'GO', route: { routeName: 'Menu', key: '2' } });
  await settle();
  expect(heard).toEqual([]);
});
