/*
 * Tests two epics of Home: the one that loads recent and favourite items, and the one that checks
 * whether the customer is at the right store for an order. The item tests look at two things
 * together, the names in the state and whether the loading overlay is still up. The store tests
 * fake the timers, since that check waits four seconds before it asks anything.
 */
import { NEVER, of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { showLoadingAction, unseen } from '#/state/actions/app/common';
import { asKept } from '#/state/actions/app/kept';
import {
  loadCustomerHomeSuccessAction,
  loadRecentAndFavoriteMenuItemsAction,
  verifyOrderStoreLocationAction,
} from '#/state/actions/home/customerHome';
import type { getCurrentPosition } from '#/state/services/app/location';
import type { getRecentAndFavoriteMenuItems, getVerifyOrderStoreLocation } from '#/state/services/home/customerHome';
import { startStore } from '#/state/store.testing';
import { createGetRecentAndFavoriteItemsEpic } from './customerHomeItems';
import { createVerifyOrderStoreLocationEpic } from './customerHomeStoreCheck';

const answer = (displayName: string) => ({ httpStatus: 200, favoriteMenuItems: [{ displayName }] });

const getItems = vi.fn<typeof getRecentAndFavoriteMenuItems>();
beforeEach(() => {
  // mockReset also clears answers queued with mockReturnValueOnce, so a late or silent answer from
  // one test can't reach the next.
  getItems.mockReset().mockReturnValue(of(answer('Latte')));
});

function start() {
  const started = startStore(createGetRecentAndFavoriteItemsEpic(getItems));
  // The overlay goes up first, so that a test can tell whether the epic took it down.
  const load = () => {
    started.dispatch(showLoadingAction());
    started.dispatch(loadRecentAndFavoriteMenuItemsAction());
  };
  const names = () => started.getState().home.favoriteMenuItems?.map(({ displayName }) => displayName);
  return { ...started, load, names };
}

it('shows the saved items and ends the wait', () => {
  const { load, names, getState } = start();
  expect(names()).toBeUndefined();
  load();
  // The answer names no recent items, and the state then holds [] for them, not undefined.
  expect([names(), getState().home.recentMenuItems, getState().loading.isActive]).toEqual([['Latte'], [], false]);
});

it.each([
  ['keeps them after a refusal', throwError(() => ({ error: 'SE500' })), ['Latte']],
  ['has none after an answer that names none', of({ httpStatus: 200 }), []],
])('%s, and ends the wait', (_, second, left) => {
  const { load, names, getState } = start();
  load();
  // Latte is in the state by now, so what is left after the second load shows whether it was kept
  // or replaced.
  getItems.mockReturnValue(second);
  load();
  expect([names(), getState().loading.isActive]).toEqual([left, false]);
});

it('takes the newest answer', () => {
  const late = new Subject<ReturnType<typeof answer>>();
  // The first request hangs on the Subject and the second answers Latte at once. switchMap has
  // left the first by then, so its Bagel goes unheard.
  getItems.mockReturnValueOnce(late);
  const { load, names } = start();
  load();
  load();
  late.next(answer('Bagel'));
  expect(names()).toEqual(['Latte']);
});

it('leaves another wait alone when nobody waits for the items', () => {
  const { dispatch, names, getState } = start();
  dispatch(showLoadingAction());
  // An unseen load doesn't set isAwaited, so its answer brings the items without hiding an overlay
  // that something else put up.
  dispatch(unseen(loadRecentAndFavoriteMenuItemsAction()));
  expect([names(), getState().loading.isActive]).toEqual([['Latte'], true]);
});

it('ends the wait for items that were meanwhile loaded anew', () => {
  // NEVER keeps the awaited load open, so only the unseen one that replaces it can answer. That
  // one finds isAwaited still true and ends the wait on behalf of the first.
  getItems.mockReturnValueOnce(NEVER);
  const { dispatch, load, getState } = start();
  load();
  dispatch(unseen(loadRecentAndFavoriteMenuItemsAction()));
  expect(getState().loading.isActive).toBe(false);
});

const store = { storeNumber: '00571' };
const homeWithOrder = { orders: [{ orderId: 1, orderStatus: 'SUBMITTED', store: { storeNumber: '00571' } }] };
const far = { httpStatus: 200, distance: 2.1, time: 6, store };

it.each([
  ['is told so, once home had its time', of(far), { distance: 2.1, time: 6, orderStore: store }],
  ['sees nothing when the store is right', of({ httpStatus: 204 }), undefined],
  ['sees nothing when nobody can tell', throwError(() => ({ error: 'SE500' })), undefined],
  ['sees nothing while nobody answers', NEVER, undefined],
])('who has gone to another store than the order’s %s', (_, reply, modalProps) => {
  // Has to come before the dispatch, because the epic's delay sets its timer when the action
  // arrives.
  vi.useFakeTimers();
  // An undefined position is no failure: the epic passes position?.coords on, so the store is
  // still asked about, without coordinates.
  const getPosition = vi.fn<typeof getCurrentPosition>(() => of(undefined));
  const verify = vi.fn<typeof getVerifyOrderStoreLocation>(() => reply);
  const { dispatch, dispatched } = startStore(createVerifyOrderStoreLocationEpic(getPosition, verify));
  dispatch(loadCustomerHomeSuccessAction(homeWithOrder));
  dispatch(verifyOrderStoreLocationAction('00571'));
  // 3999 and 1 make up the epic's 4000 ms, so asking even one millisecond early would fail the
  // test.
  vi.advanceTimersByTime(3999);
  expect(verify).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  vi.useRealTimers();
  // When no modal is expected, the && gives undefined, which is also what find returns if none was
  // opened. One assertion thus covers both outcomes.
  expect(dispatched.find(({ type }) => type === 'OPEN_MODAL')).toEqual(
    modalProps && expect.objectContaining({ modalName: 'VERIFY_ORDER_STORE_LOCATION_MODAL', modalProps }),
  );
});

it('asks nothing about an order of the kept Home that has been collected since', () => {
  vi.useFakeTimers();
  const verify = vi.fn<typeof getVerifyOrderStoreLocation>(() => of(far));
  const { dispatch } = startStore(createVerifyOrderStoreLocationEpic(() => of(undefined), verify));
  // The kept Home still has the order, and the fresh reply empties the list before the four
  // seconds are over. The epic looks at the orders only after its delay, so it finds none for
  // 00571 and stops there.
  dispatch(asKept(loadCustomerHomeSuccessAction(homeWithOrder)));
  dispatch(verifyOrderStoreLocationAction('00571'));
  dispatch(loadCustomerHomeSuccessAction({ orders: [] }));
  vi.runAllTimers();
  vi.useRealTimers();
  expect(verify).not.toHaveBeenCalled();
});
