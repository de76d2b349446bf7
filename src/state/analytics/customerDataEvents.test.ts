/*
 * Checks the customer-data events of the bag, the order, the menu, fuel and errors at the last
 * point before the platform. Only the platform's track call is replaced, so the field builders,
 * the common header and the sanitizing all run for real. The tests then read the event names and
 * fields from the recorded calls.
 */
import { beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import { customerData } from '#/platform/customerData';
import { segmentLogErrorViewed } from './customerDataEvents';
import { fuelActivationStepFailed } from './customerDataFuel';
import { parseMenuItemSegment, segmentMenuCardTap } from './customerDataMenu';
import {
  segmentBagScreenViewed,
  segmentCheckoutStepViewed,
  segmentItemActionInBag,
  segmentOrderStatus,
} from './customerDataOrder';

let track: MockInstance<typeof customerData.track>;
beforeEach(() => {
  track = vi.spyOn(customerData, 'track').mockResolvedValue();
});

/**
 * The charges add up to 0.5 + 0 + 1.25 = 1.75, since an entry without a value counts as 0. The tip
 * of 4.99 is cut to 4, and the line has no price, so it is told as 0.
 */
const order = {
  orderId: 5,
  tip: '4.99',
  orderCharge: [{ orderChargeValue: 0.5 }, {}, { orderChargeValue: 1.25 }],
  menuItems: [{ menuItemId: 1, menuItemUUID: 'u-1', displayName: 'Iced Tea', menuItemQuantity: 2 }],
};
const submission = { order, isASAPOrder: true };

it('reckons fee and tip, and tells the lines by the ids that each event has', async () => {
  await segmentBagScreenViewed(order);
  // The same line is told by its menuItemUUID when the bag is viewed and by its menuItemId, as a
  // text, when the order completes.
  await segmentOrderStatus({ status: 'submitted' }, submission);
  const product = { name: 'iced tea', quantity: 2, price: 0 };
  expect(track.mock.calls).toMatchObject([
    ['Bag Viewed', { fee: 1.75, tip: 4, product: [{ ...product, product_id: 'u-1' }] }],
    ['Order Completed', { fee: 1.75, tip: 4, product: [{ ...product, product_id: '1' }] }],
  ]);
});

// Of these replies only "failed" makes a failed order. A pending one, or one without a status,
// counts as completed.
it.each([
  ['submitted', ['Order Completed']],
  ['failed', ['Order Failed']],
  ['pending', ['Order Completed']],
  [undefined, ['Order Completed']],
])('names the outcome of a reply that says "%s"', async (status, names) => {
  await segmentOrderStatus({ status }, submission);
  expect(track.mock.calls.map(([name]) => name)).toEqual(names);
});

const bagLine = { screen: 'OrderBagScreen', productId: 1 };
const step = { screen: 'PickupScheduleScreen', step: 'x', fulfillmentMethod: 'undefined' };

// Each call is wrapped in a function because the table is built before beforeEach runs. Called
// directly, it would miss the spy.
it.each([
  ['an empty line', () => segmentItemActionInBag('Product Removed', { ...bagLine, quantity: 0 }), 'quantity'],
  ['an unknown fulfilment', () => segmentCheckoutStepViewed(step), 'order_fulfillment_method'],
])('leaves out what %s has not', async (_, run, field) => {
  await run();
  // The builders set these fields to undefined, and the test asks that the key itself be gone by
  // the time the platform is called.
  expect(track.mock.calls[0]?.[1]).not.toHaveProperty(field);
});

it('tells a card by what stands above it, where it has no name', async () => {
  await segmentMenuCardTap({ screen: 'MenuLandingScreen', parentCategory: 'Lunch', productName: 'Lunch' });
  const names = { menu_card_name: 'Lunch', immediate_category: 'Lunch', name: 'lunch', store_number: '' };
  expect(track).toHaveBeenCalledWith('Menu Card Tapped', expect.objectContaining(names));
});

it.each([
  ['an item', { isCombo: false }, 'hot subs'],
  ['a combo', { isCombo: true }, undefined],
])('tells the categories of %s', (_, kind, immediate_category) => {
  const menuItem = { ...kind, details: { categoryName: 'Hot Subs' } };
  const fields = parseMenuItemSegment({ menuItem, parentCategoryName: 'Lunch', price: 0, quantity: 1 });
  expect(fields).toMatchObject({ parent_category: 'lunch', immediate_category });
  // The price of 0 takes the quantity of 1 out with it, as the two are told together or not at
  // all.
  expect(fields).not.toHaveProperty('quantity');
});

it('tells a failure without the request that it came from', async () => {
  const failure = { error: 'FA1', messageDescription: 'No', headers: { authorization: 'Bearer secret' } };
  await fuelActivationStepFailed('FuelConfirmationDetailScreen', 'fuel store detail', {}, failure);
  // The calls are searched as one text, so a header would be found at any depth of the payload.
  expect(JSON.stringify(track.mock.calls)).toContain('FA1');
  expect(JSON.stringify(track.mock.calls)).not.toContain('secret');
});

it('costs its caller nothing when the platform is down', async () => {
  track.mockRejectedValue(new Error('down'));
  await expect(segmentLogErrorViewed()).resolves.toBeUndefined();
  // With no current route to name, the event falls back to the home screen.
  expect(track).toHaveBeenCalledWith('Error Viewed', expect.objectContaining({ screen_name: 'HomeScreen' }));
});
