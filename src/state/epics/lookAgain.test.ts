import { throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { deleteOrderAction } from '#/state/actions/bag/order';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { startStore } from '#/state/store.testing';
import { createDeleteOrderEpic } from './checkout/orderChange';
import { ownLookAgainEpic } from './lookAgain';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['refuses', 'OE021', 1],
  ['says nothing', 'Error-0', 3],
])('looks how a cancelled order stands when the store %s', async (_, error, times) => {
  const fail = () => throwError(() => ({ error, displayType: 'Ignore', description: '' }));
  const { dispatch, dispatched } = startStore(createDeleteOrderEpic(fail), ownLookAgainEpic);
  const countLooks = () => dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME').length;
  dispatch(deleteOrderAction({ orderId: 7 }));
  expect(countLooks()).toBe(1);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(times);
  dispatch(deleteOrderAction({ orderId: 7 }));
  dispatch(logoutSuccessAction());
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(times + 1);
});
