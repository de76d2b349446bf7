/*
 * Checks the order tiles as a customer sees them, with a real list of orders put through the
 * store. Each test draws OrderTiles by way of draw, then reads the screen, the recorded navigation
 * or the dispatched actions. The timers are faked around each test, so a minute of waiting costs
 * nothing.
 */
import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import type { HomeOrder } from '#/state/actions/home/customerHomeRecord';
import { startStore } from '#/state/store.testing';
import { OrderTiles } from './OrderTiles';

// Has to come before the drawing, so that the interval started by the tiles runs on the faked time
// that the last test advances.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Fills the store with the action of a finished load, so the orders are there at the first
 * drawing. The name Ann is what the tiles show and the first test looks for.
 */
function draw(...orders: HomeOrder[]) {
  const store = startStore();
  store.dispatch(loadCustomerHomeSuccessAction({ firstName: 'Ann', orders }));
  const { navigation, actions } = createTestNavigation();
  drawScreen(store, <OrderTiles navigation={navigation} />);
  return { ...store, actions };
}

/**
 * The extra fields are spread last, so a test can replace any default, such as the delivery
 * method.
 */
const order = (orderId: number, orderStatus: string, more: HomeOrder = {}): HomeOrder => ({
  orderId,
  orderStatus,
  transactionIdToDisplay: orderId,
  deliveryMethod: 0,
  store: { storeNumber: '01204' },
  ...more,
});

it('shows what is ready first, the newest before the others, and no catering', () => {
  draw(
    order(99, 'SUBMITTED'),
    order(12, 'COMPLETED', { deliveryMethod: 2 }),
    order(40, 'COMPLETED'),
    order(50, 'COMPLETED', { deliveryMethod: 5 }),
  );
  // Texts come in the order in which they are drawn. Of 99, 12, 40 and 50, the completed 40 and 12
  // come first, the pending 99 follows without a number, and 50 is dropped for its method 5.
  const names = screen.getAllByText(/^(Ann|#)/, { ignore: '[inert] *' }).map(({ textContent }) => textContent);
  expect(names).toEqual(['Ann', '#40', 'Ann', '#12', 'Ann']);
});

it('says where a delivery goes before the store has taken it', () => {
  draw(order(99, 'SUBMITTED', { deliveryMethod: 2, delivery: { deliveryAddress: '12 Elm Street' } }));
  expect(screen.queryByText('12 Elm Street')).not.toBeNull();
});

it('explains an order under the number that the customer was told at checkout', () => {
  const { actions } = draw(order(99, 'SUBMITTED'));
  press('HOW DO I FIND MY ORDER?');
  expect(actions).toMatchObject([{ params: { orderData: { transactionIdToDisplay: 99 } } }]);
});

// The type of the expected value matters: an order still to be paid gets the constant 0, even if
// it came with '0', while '1' is passed on as it came.
it.each([
  ['nobody has told how it is paid', {}, 0],
  ['it is paid at the register', { paymentType: '0' }, 0],
  ['it is paid in the app', { paymentType: '1' }, '1'],
])('sends to the register whoever may have to pay there: %s', (_, more, paymentType) => {
  const { actions } = draw(order(99, 'SUBMITTED', more));
  press('HOW DO I FIND MY ORDER?');
  expect(actions).toMatchObject([{ params: { orderData: { paymentType } } }]);
});

it('looks every minute whether an order has been collected, as long as there is one', () => {
  const countLoads = ({ dispatched }: ReturnType<typeof draw>) =>
    dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME').length;
  // Drawing alone loads nothing, so the single load counted after a minute comes from the
  // interval. Once the orders are gone, two more minutes add none.
  const store = draw(order(99, 'SUBMITTED'));
  act(() => vi.advanceTimersByTime(60_000));
  expect(countLoads(store)).toBe(1);
  act(() => void store.dispatch(loadCustomerHomeSuccessAction({ orders: [] })));
  act(() => vi.advanceTimersByTime(120_000));
  expect(countLoads(store)).toBe(1);
});
