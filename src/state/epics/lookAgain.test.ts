import { NEVER, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { closeModalAction } from '#/state/actions/app/modal';
import { adjustItemQuantityInOrderAction } from '#/state/actions/bag/orderBag';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { startStore } from '#/state/store.testing';
import { createAdjustItemQuantityInOrderEpic } from './bag/bagEditing';
import { createBagDetailsEpic } from './bag/orderBag';
import { ownLookAgainEpic } from './lookAgain';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['refuses', 'OE021', 1],
  ['says nothing', 'Error-0', 3],
])('looks how the bag stands when the gateway %s, and lets nobody wait for that', async (_, error, times) => {
  const { dispatch, dispatched, getState } = startStore(
    createAdjustItemQuantityInOrderEpic(() => throwError(() => ({ error, displayType: 'Ignore', description: '' }))),
    createBagDetailsEpic(() => NEVER),
    ownLookAgainEpic,
  );
  const change = adjustItemQuantityInOrderAction({ orderMenuItemId: 7, quantity: 3 });
  const countLooks = () => dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME').length;
  dispatch(change);
  expect(countLooks()).toBe(1);
  dispatch(closeModalAction());
  expect(getState()).toMatchObject({ currentOrder: { isLoading: true }, loading: { isActive: false } });
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(times);
  dispatch(change);
  dispatch(logoutSuccessAction());
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(times + 1);
});
