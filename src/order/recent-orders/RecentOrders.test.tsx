/*
 * Follows the list of recent orders across midnight: an order is shown, the app goes away and
 * returns the next day, and the new load fails. The list must survive that failure, and its dates
 * must be worded for the new day.
 */
import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { loadRecentOrdersFailureAction, loadRecentOrdersSuccessAction } from '#/state/actions/support/recentOrders';
import { startStore } from '#/state/store.testing';
import { RecentOrdersScreen } from './RecentOrders';

// The clock is pinned because 'Today' depends on it: the pickup at 22:15 is 75 minutes ahead on
// the same day.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T21:00:00Z') }));
afterEach(() => void vi.useRealTimers());

it('looks anew when the customer comes back, beneath the list, which calls no day by its old name', () => {
  const { dispatch, ...store } = startStore();
  drawScreen({ dispatch, ...store }, <RecentOrdersScreen navigation={createTestNavigation().navigation} />);
  const order = { orderId: 7, orderStatus: 'SUBMITTED', paymentType: 1, pickupDateTime: '2026-03-10T22:15:00Z' };
  act(() => void dispatch(loadRecentOrdersSuccessAction({ orders: [order] })));
  expect(screen.queryByText(/Today @ 10:15 pm/)).not.toBeNull();

  // Emptied in place, since the store goes on recording into this same array. The load made on
  // mounting is thereby out of the way.
  store.dispatched.length = 0;
  // Eleven hours on, the pickup lies on the day before.
  vi.setSystemTime(new Date('2026-03-11T08:00:00Z'));
  act(() => void dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND)));
  act(() => void dispatch(appStateUpdateAction(RuvoAppState.ACTIVE)));
  expect(store.dispatched).toContainEqual({ type: 'LOAD_RECENT_ORDERS', isUnseen: true });
  // The error arrives while orders are known, so the screen keeps the list instead of the face for
  // a failed load.
  act(() => void dispatch(loadRecentOrdersFailureAction({ displayType: 'Ignore', description: 'Gone' })));
  expect(screen.queryByText('March 10, 2026 10:15 pm')).not.toBeNull();
});
