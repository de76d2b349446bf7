/*
 * Checks opening hours, early curbside ordering and the reading of pickup details against a clock
 * that the tests set themselves. Fake timers are installed before each test and removed after it,
 * so a set time never leaks into the next one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { isCurbsideHours, isCurbsideOrGorvaneOrdersOpenForDelivery, parsePickupDetails } from './curbsideHoursHelpers';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * Month 6 is July, as months count from zero. Parts left out are zero, so [6] means 06:00:00 in
 * local time.
 */
const at = ([hour = 0, minute = 0, second = 0]: readonly number[]) =>
  vi.setSystemTime(new Date(2026, 6, 1, hour, minute, second));

it.each([
  ['6:00 am', '10:00 pm', [6], true],
  ['06:00:00', '22:00:00', [22], true],
  ['6:00 am', '10:00 pm', [22, 0, 30], false],
  ['10:00 pm', '2:00 am', [1], true],
  ['10:00 pm', '2:00 am', [3], false],
  [undefined, '10:00 pm', [12], false],
] as const)('is open from %s to %s at %s: %s', (opening, closing, time, isOpen) => {
  at(time);
  expect(isCurbsideOrGorvaneOrdersOpenForDelivery(opening, closing)).toBe(isOpen);
});

// With one hour ahead, 5:00 becomes 6:00 and the added minute makes it 6:01, which is past the
// opening at 06:00; 4:00 only reaches 5:01. Empty text counts as no hours ahead.
it.each([
  [5, '1', true],
  [4, '1', false],
  [5, '', false],
  [6, '', true],
])('takes orders at %s with "%s" hours ahead of six: %s', (hour, advance, isOpen) => {
  at([hour]);
  const preferences = [
    { preferenceCategory: 'curbside.default.store.open', description: '06:00' },
    { preferenceCategory: 'curbside.default.store.advance.hours', description: advance },
  ];
  expect(isCurbsideHours(preferences)).toBe(isOpen);
});

it('reads where a curbside order waits, with all that is known of the store', () => {
  const street = { address: '12 Main Street', city: 'Larkmoor', state: 'KS', zip: '67496' };
  const storeLocation = {
    storeNumber: '571',
    telephone: '(555) 010-0199',
    addresses: [street, { loc: [38.8, -97.6] }],
  };
  expect(parsePickupDetails({ orderId: 7, pickUpDateTime: '2026-07-01T12:00:00Z', storeLocation })).toEqual({
    orderId: 7,
    store: { storeNumber: '571', ...street, coords: { lat: 38.8, lng: -97.6 }, phoneNumber: '5550100199' },
    pickUpTime: Date.parse('2026-07-01T12:00:00Z'),
  });
  // toEqual ignores properties that are undefined, so a store whose fields are all undefined still
  // matches the empty object.
  expect(parsePickupDetails({ orderId: 7 })).toEqual({ orderId: 7, store: {} });
});
