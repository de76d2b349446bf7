/*
 * Draws the start-of-order screen against a test store and a test navigation, then checks where it
 * leads, what it dispatches and what it tracks. open() prepares the store, empties its record of
 * actions, draws the screen and hands back the route names asked for so far together with a way to
 * send navigation events. A tap takes effect after the fake clock has been moved on, whereas a
 * link acts as soon as the screen gets focus or the link changes.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { openModalAction } from '#/state/actions/app/modal';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { setFromRecentFavoritesAction } from '#/state/actions/stores/stores';
import { trackStartOrderScreenView } from '#/state/analytics/stores';
import { startStore } from '#/state/store.testing';
import { DeliveryOptionScreen } from './DeliveryOption';

vi.mock('#/state/analytics/stores');

beforeEach(() => {
  // The mocked tracker is shared by the tests here, so calls left from an earlier one would upset
  // the check for exactly one visit.
  vi.mocked(trackStartOrderScreenView).mockClear();
  vi.useFakeTimers();
  // Vitest runs a function returned from beforeEach as clean-up, so the real timers come back even
  // after a failed test.
  return () => vi.useRealTimers();
});

const preferences = (...entries: [string, string][]) =>
  getAppPreferenceSuccessAction({
    preferences: entries.map(([preferenceCategory, description]) => ({ preferenceCategory, description })),
  });
const withDelivery = preferences(['in.app.delivery.enabled', 'on']);

function open({ before = [], from }: { before?: AppAction[]; from?: string } = {}) {
  const store = startStore();
  for (const action of before) store.dispatch(action);
  // Forgets what the preparation dispatched, so that the tests count just what the screen itself
  // sends.
  store.dispatched.length = 0;
  const { navigation, actions, tell } = createTestNavigation({ from });
  drawScreen(store, <DeliveryOptionScreen navigation={navigation} />);
  // Reads the actions anew at each call, so a test can look before and after moving the clock.
  // Actions without a route name, such as SET_PARAMS, are left out.
  const opened = () => actions.flatMap(action => ('routeName' in action ? [action.routeName] : []));
  return { store, opened, tell: (event: 'didFocus' | 'willBlur' | 'didBlur') => act(() => tell(event)) };
}

it('goes on half a second after the first of two taps, once', () => {
  const { opened } = open({ before: [withDelivery] });
  press(/Delivery/);
  press(/Delivery/);
  // At 499 ms the timer is one millisecond short. The 2000 ms that follow would also bring out a
  // second navigation, had the second tap started one.
  act(() => vi.advanceTimersByTime(499));
  expect(opened()).toEqual([]);
  act(() => vi.advanceTimersByTime(2000));
  expect(opened()).toEqual(['DeliveryLocation']);
});

it('goes nowhere after all when the screen is closed meanwhile', () => {
  const { opened, tell } = open();
  press(/Store Pick-up/);
  tell('willBlur');
  act(() => vi.advanceTimersByTime(2000));
  expect(opened()).toEqual([]);
});

it('offers pick-up alone while nothing is known', () => {
  const { opened } = open();
  press(/Delivery/);
  act(() => vi.advanceTimersByTime(2000));
  expect(opened()).toEqual([]);
  expect(screen.queryByText('Catering')).toBeNull();
  press(/Store Pick-up/);
  act(() => vi.advanceTimersByTime(500));
  expect(opened()).toEqual(['SelectStore']);
});

// Each row holds the link, the actions dispatched beforehand and the routes expected. The second
// focus must add no route, because following the link uses it up.
it.each([
  ['startdelivery', [withDelivery], ['DeliveryLocation']],
  ['startdelivery', [], []],
  ['startinstore', [preferences(['in.store.payment.enable', 'off'])], ['SelectStore']],
])('follows the link "%s" once, with %j', (from, before, expected) => {
  const { opened, tell } = open({ before, from });
  tell('didFocus');
  tell('didBlur');
  tell('didFocus');
  expect(opened()).toEqual(expected);
});

type Way = ReturnType<typeof createTestNavigation>;

function OpenedTwice({ first, linked }: { first: Way; linked: Way }) {
  // Swapping the navigation in state changes the link under a screen that stays mounted, which is
  // why the visit must still count once.
  const [{ navigation }, setWay] = useState(first);
  return (
    <>
      <button type="button" aria-label="A link" onClick={() => setWay(linked)} />
      <DeliveryOptionScreen navigation={navigation} />
    </>
  );
}

it('follows a link that comes while it is open, and counts one visit', () => {
  const linked = createTestNavigation({ from: 'startinstore' });
  drawScreen(startStore(), <OpenedTwice first={createTestNavigation()} linked={linked} />);
  press(/A link/);
  expect(linked.actions).toMatchObject([{ routeName: 'SelectStore' }, { type: 'SET_PARAMS' }]);
  expect(trackStartOrderScreenView).toHaveBeenCalledOnce();
});

it('asks for the preferences once', () => {
  const { store, tell } = open();
  tell('didFocus');
  tell('didFocus');
  expect(store.dispatched.filter(({ type }) => type === 'GET_APP_PREFERENCE')).toHaveLength(1);
});

it('leaves by the back button with nothing half chosen', () => {
  // The flag alone doesn't bring up the question about losing items; the cart must hold something
  // too, so BACK is still expected.
  const { store } = open({ before: [setFromRecentFavoritesAction(true)] });
  fireEvent.keyDown(window, { key: 'Escape' });
  expect(store.dispatched.map(({ type }) => type).slice(-5)).toEqual([
    'SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS',
    'CLEAR_SELECTED_RETAIL_MEDIA_AD',
    'SET_PARTIAL_MENU_ITEM_FOR_ADD',
    'CLEAR_SELECTED_DEEP_LINK_MENU_CAMPAIGN',
    'BACK',
  ]);
});

it('leaves the back button to a dialog that is open', () => {
  const { store } = open({ before: [openModalAction('ERROR_MODAL', {})] });
  fireEvent.keyDown(window, { key: 'Escape' });
  expect(store.dispatched.map(({ type }) => type)).not.toContain('BACK');
});
