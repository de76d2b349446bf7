import { expect, it, vi } from 'vitest';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { startStore } from '#/state/store.testing';
import { tidyOrderNewsEpic } from './orderNews';

const endAllExceptOrders = vi.hoisted(() => vi.fn(async () => {}));
vi.mock('#/platform/liveActivities', () => ({ liveActivities: { endAllExceptOrders } }));

it.each([
  ['none is told', undefined, []],
  ['there are none', null, []],
  ['the store works on one', [{ orderId: 7, orderStatus: 'PROCESSED' }, { orderId: null }], ['7']],
])('leaves on the lock screen the orders that still stand, where %s', (_, orders, left) => {
  startStore(tidyOrderNewsEpic).dispatch(loadCustomerHomeSuccessAction({ orders }));
  expect(endAllExceptOrders).toHaveBeenLastCalledWith(left);
});
