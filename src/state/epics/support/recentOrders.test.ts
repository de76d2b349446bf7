/*
 * Checks how the two support lists behave on thin replies, failures, logout and a customer who has
 * moved on. The epics run in a test store with hand-made observables in place of the services, so
 * a test decides when an answer comes, if at all.
 */
import { of, Subject, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { unseen } from '#/state/actions/app/common';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { loadOrderSupportListAction } from '#/state/actions/support/orderSupport';
import { loadRecentOrdersAction, type RecentOrdersPage } from '#/state/actions/support/recentOrders';
import { startStore, startStoreAt } from '#/state/store.testing';
import { CreateLoadRecentOrdersEpic, createLoadOrderSupportEpic } from './recentOrders';

const failure = throwError(() => ({ error: 'Error-503', description: 'Gone', displayType: 'Ignore' }));

it('knows the lists that a reply leaves out to be empty', () => {
  // The first reply has no lists at all, the second has one of three, with a null among its
  // entries.
  const { dispatch, getState } = startStore(
    CreateLoadRecentOrdersEpic(() => of({ httpStatus: 200 })),
    createLoadOrderSupportEpic(() => of({ httpStatus: 200, refunded: [{ orderId: 7 }, null] })),
  );
  dispatch(loadRecentOrdersAction());
  dispatch(loadOrderSupportListAction());
  expect(getState().recentOrders).toMatchObject({ orders: [], isLoading: false });
  // toMatchObject compares the length of arrays too, so this also proves that the null was
  // dropped.
  expect(getState().orderSupport).toMatchObject({
    availableForRefund: [],
    processingRequest: [],
    refunded: [{ orderId: 7 }],
  });
});

it('knows nothing of the orders after a failure, until the next try', () => {
  // Three loads take these in turn: the first succeeds, the second fails, and the third never
  // answers, which leaves the loading state open to be looked at.
  const answers = [of({ httpStatus: 200, orders: [{ orderId: 7 }] }), failure, new Subject<never>()];
  const { dispatch, getState } = startStore(CreateLoadRecentOrdersEpic(() => answers.shift() ?? failure));
  dispatch(loadRecentOrdersAction());
  dispatch(loadRecentOrdersAction());
  // The orders of the first load must be gone, null rather than an empty list, which would mean
  // that there are none.
  expect(getState().recentOrders).toMatchObject({ orders: null, isLoading: false, error: { error: 'Error-503' } });
  dispatch(loadRecentOrdersAction());
  expect(getState().recentOrders).toMatchObject({ isLoading: true, error: null });
});

it('shows nobody the orders of somebody who has signed out', () => {
  const reply = new Subject<RecentOrdersPage & { httpStatus: number }>();
  const { dispatch, getState } = startStore(CreateLoadRecentOrdersEpic(() => reply));
  dispatch(loadRecentOrdersAction());
  dispatch(logoutSuccessAction());
  // The reply comes after the logout, when the epic must have stopped listening.
  reply.next({ httpStatus: 200, orders: [{ orderId: 7 }] });
  expect(getState().recentOrders.orders).toBeNull();
});

// The last two columns are isLeft and isTold. The last row stays on the page and still expects no
// modal, because its load is marked as unseen.
it.each([
  ['waits for them', loadRecentOrdersAction(), false, true],
  ['has left their page', loadRecentOrdersAction(), true, false],
  ['has left the page of deliveries', loadOrderSupportListAction(), true, false],
  ['only comes back to the app', unseen(loadRecentOrdersAction()), false, false],
])('tells a customer who %s that the orders don’t come: only who asked for them', (_, load, isLeft, isTold) => {
  const answer = new Subject<never>();
  const place = { index: 1, routes: ['Tabs', 'RecentOrders'].map(name => ({ routeName: name, key: name })) };
  const ask = () => answer;
  const { dispatch, getState } = startStoreAt(place, CreateLoadRecentOrdersEpic(ask), createLoadOrderSupportEpic(ask));
  dispatch(load);
  // Moves from RecentOrders at index 1 to Tabs at index 0 by changing the very object given to the
  // store, after the load was asked for and before it fails.
  if (isLeft) place.index = 0;
  answer.error({ error: 'SE500', displayType: 'Custom Dialog' });
  expect(getState().modal.isActive).toBe(isTold);
});
