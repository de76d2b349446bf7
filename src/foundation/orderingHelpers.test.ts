import { afterEach, expect, it, vi } from 'vitest';
import {
  findFavoritePartiallyMappedMenuItem,
  getPickupDateTime,
  getPromoCode,
  getStorePickupHours,
  storeBetweenHours,
  tipPercentage,
} from './orderingHelpers';

afterEach(() => vi.useRealTimers());

const discounts = (...codes: string[]) => codes.map(promoCode => ({ promoCode }));

it.each([
  ['the order', { orderDiscounts: discounts('', 'A'), menuItems: [{ menuItemDiscounts: discounts('B') }] }, 'A'],
  ['a part of a combo', { menuItems: [{}, { comboMenuItems: [{ menuItemDiscounts: discounts('C') }] }] }, 'C'],
  ['nothing', { orderDiscounts: discounts('') }, ''],
])('finds the promo code of %s', (_, order, code) => expect(getPromoCode(order)).toBe(code));

const curbside = (openHours: string | null, closeHours: string | null) => [
  { deliveryMethodCode: 1, openHours, closeHours },
];

it.each([
  ['by day', '12:00', curbside('07:00:00', '21:00:00'), null],
  ['after the end', '22:00', curbside('07:00:00', '21:00:00'), 'Available: 7:00 am - 9:00 pm'],
  ['past midnight', '23:00', curbside('22:00:00', '02:00:00'), null],
  ['always', '03:00', curbside('00:00:00', '23:59:59'), 'OPEN 24/7'],
  ['at hours that nobody knows', '03:00', curbside('07:00:00', null), 'OPEN 24/7'],
  ['nowhere', '12:00', [], null],
])('tells when an order comes to the curb %s', (_, time, options, text) => {
  vi.useFakeTimers({ now: new Date(`2025-05-02T${time}:00`) });
  expect(storeBetweenHours(1, options)).toBe(text);
});

it('looks at the clock of the store, and not of the phone, to see whether it is open', () => {
  vi.useFakeTimers({ now: new Date('2025-05-02T08:00:00Z') });
  const tokyo = { timeZoneId: 'Asia/Tokyo', timeZoneAbbreviation: 'JST', timeZoneMobileAbbreviation: 'JST' };
  expect(storeBetweenHours(1, curbside('16:00:00', '18:00:00'), tokyo)).toBeNull();
  expect(storeBetweenHours(1, curbside('07:00:00', '16:00:00'), tokyo)).toBe('Available: 7:00 am - 4:00 pm JST');
});

it('names the zone of a store that is in another one', () => {
  const zone = { timeZoneAbbreviation: 'AKT', timeZoneMobileAbbreviation: 'AKDT' };
  const [option] = curbside('07:00:00', '21:00:00');
  expect(getStorePickupHours(1, option, zone)).toBe('Available: 7:00 am - 9:00 pm AKT');
});

it.each([
  [{ date: 'Today', time: 'ASAP' }, '', { isASAPOrder: true }],
  [{ date: 'Tomorrow', time: '8:15 am' }, 'America/Chicago', '2025-05-03T08:15:00-05:00'],
  // It is still the day before on that clock.
  [{ date: 'Today', time: '10:30 pm' }, 'America/Los_Angeles', '2025-05-01T22:30:00-07:00'],
  [{ date: '2025-05-04', time: '10:30 am' }, 'America/Chicago', '2025-05-04T10:30:00-05:00'],
  // It was chosen before midnight.
  [{ date: 'Today', time: '11:45 pm', day: '2025-05-01' }, 'America/Chicago', '2025-05-01T23:45:00-05:00'],
  [{ date: 'Today' }, '', {}],
  [{ date: 'Today', time: 'soon' }, '', {}],
])('sends the pickup time %o as the clock of the store shows it', (pickup, zone, expected) => {
  vi.useFakeTimers({ now: new Date('2025-05-02T05:30:00Z') });
  const sent = typeof expected === 'string' ? { pickupDateTime: expected, isASAPOrder: false } : expected;
  expect(getPickupDateTime(pickup, zone)).toEqual(sent);
});

it.each([
  [20, 2.5, 13],
  [0, 2, 0],
])('reads a tip on %d of %d as %d percent', (subtotal, tip, percent) =>
  expect(tipPercentage(subtotal, tip)).toBe(percent),
);

it('finds the favourites that were chosen anew for an order', () => {
  const lines = [
    { menuItemId: 'a', orderMenuItemId: 1 },
    { menuItemId: 'b', productGroupId: 'g', orderMenuItemId: 2 },
  ];
  const ready = { menuItemId: 'a', isReadyForBag: true };
  const changed = { menuItemId: 'a', productGroupId: '', isReadyForBag: false };
  const grouped = { menuItemId: 'b', productGroupId: 'g' };
  const other = { menuItemId: 'b', productGroupId: '' };
  expect(findFavoritePartiallyMappedMenuItem(lines, [ready, changed, grouped, other])).toEqual([
    { ...changed, orderMenuItemId: 1 },
    { ...grouped, orderMenuItemId: 2 },
  ]);
});
