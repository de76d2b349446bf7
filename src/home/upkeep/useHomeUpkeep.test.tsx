/*
 * Tests what the hook dispatches when the customer comes back, to Home or to the app, and when an
 * order goes. A component that draws nothing carries the hook, the test navigation plays leaving
 * and returning, and the store's list of dispatched actions is the evidence.
 */
import { act } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { ScreenProps } from '#/router/types';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { appSessionStartAction, appStateUpdateAction, initializeSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { useHomeUpkeep } from './useHomeUpkeep';

function Upkeep({ navigation }: ScreenProps) {
  useHomeUpkeep(navigation);
  return null;
}

it.each([
  ['an order is listed', ['SUBMITTED'], 1],
  ['none is', [], 0],
])('looks how things stand when the customer comes back to Home while %s', (_, orders, loads) => {
  const store = startStore();
  const { navigation, tell } = createTestNavigation();
  store.dispatch(loadCustomerHomeSuccessAction({ orders: orders.map(orderStatus => ({ orderId: 7, orderStatus })) }));
  drawScreen(store, <Upkeep navigation={navigation} />);
  // The blur has to come first: the hook reacts to a change, and Home is in front from the start.
  act(() => tell('didBlur'));
  act(() => tell('didFocus'));
  expect(store.dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME')).toHaveLength(loads);
});

it('brings the campaigns of today to who comes back after a night', () => {
  // Just the date is faked, so that the time away can be set while the timers go on as usual.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const store = startStore();
  drawScreen(store, <Upkeep navigation={createTestNavigation().navigation} />);
  const returnAfter = (hours: number) => {
    // Emptied on each call, so that the ads fetched at the start or on an earlier return don't
    // count.
    store.dispatched.length = 0;
    act(() => void store.dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND)));
    vi.setSystemTime(Date.now() + hours * 3_600_000);
    act(() => void store.dispatch(appStateUpdateAction(RuvoAppState.ACTIVE)));
    return store.dispatched.map(({ type }) => type).filter(type => /ADS/.test(type));
  };
  // 0.1 hours are six minutes, too short to fetch ads anew; eight hours are past the limit.
  expect(returnAfter(0.1)).toEqual([]);
  expect(returnAfter(8)).toEqual(['GET_ADS_BLOCK', 'GET_HOME_RETAIL_MEDIA_ADS']);
});

it('asks for an opinion when the customer comes back to Home, and not as they open the app', () => {
  const store = startStore();
  const { navigation, tell } = createTestNavigation();
  drawScreen(store, <Upkeep navigation={navigation} />);
  const answer = { altCustomerId: 'a1', viewHomeScreenSurveyFormId: 'visit' };
  act(() => void store.dispatch(loadCustomerHomeSuccessAction(answer)));
  // The survey is already known when the session starts, so the 0 below shows that the start
  // itself doesn't ask.
  act(() => void store.dispatch(appSessionStartAction()));
  const countSurveys = () => store.dispatched.filter(({ type }) => type === 'TRACK_SURVEY').length;
  const atStart = countSurveys();
  act(() => tell('didBlur'));
  act(() => tell('didFocus'));
  expect([atStart, countSurveys()]).toEqual([0, 1]);
});

it('counts the points anew once an order has been collected', () => {
  const store = startStore();
  // Replaces the whole list of orders and returns how many times rewards have been loaded so far,
  // not just since the last call.
  const haveOrders = (...ids: number[]) => {
    const orders = ids.map(orderId => ({ orderId, orderStatus: 'SUBMITTED' }));
    act(() => void store.dispatch(loadCustomerHomeSuccessAction({ orders })));
    return store.dispatched.filter(({ type }) => type === 'GET_REWARDS').length;
  };
  store.dispatch(initializeSuccessAction({ authorized: true }));
  // Two orders are there before the hook is drawn, so they are its starting point and not a
  // change.
  haveOrders(7, 8);
  drawScreen(store, <Upkeep navigation={createTestNavigation().navigation} />);
  // From two orders to three nothing is loaded; from three to two, as order 7 goes, the rewards
  // are loaded once.
  expect([haveOrders(7, 8, 9), haveOrders(8, 9)]).toEqual([0, 1]);
});
