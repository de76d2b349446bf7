import { describe, expect, it, vi } from 'vitest';
import { now } from '../dates';
import { comparePhoneClock } from '../phoneClock';
import { setPhoneClock, withPhoneClock } from '../phoneClock.testing';
import {
  displayValidatedDay,
  getAsapButtonTime,
  getExpiryTimeFromPickup,
  getPickupDateFromOrder,
  getReadyTimeWindowFromPickup,
  getStoreClock,
  getVerifyOrderStoreDetailsOrder,
  isStoreTimeInLocalTimeZone,
  isTimeBetweenHours,
  isValidOrderPickupTime,
  withStoreZone,
} from './pickupTimes';

// Ten in the morning, on a phone an hour ahead of the store
withPhoneClock('America/New_York', '2025-05-02T14:00:00Z');
const STORE_ZONE = 'America/Chicago';

describe('opening hours', () => {
  it.each([
    ['10:00 pm', '02:00 am', '11:30 pm', true],
    ['10:00 pm', '02:00 am', '1:30 am', true],
    ['10:00 pm', '02:00 am', '3:00 am', false],
    ['10:00 pm', '02:00 am', '9:00 pm', false],
    ['06:00 am', '10:00 pm', '10:00 pm', true],
    ['06:00 am', '10:00 pm', '5:59 am', false],
    ['06:00:00', '22:00:00', '10:00 PM', true],
    ['18:00:00', '23:00:00', '6:30 am', false],
    ['00:00:00', '23:59:59', '12:00 am', true],
    ['06:00:00', '24:00:00', '11:59 pm', true],
    [undefined, '10:00 pm', '9:00 am', false],
    ['06:00 am', 'late', '9:00 am', false],
    ['06:00 am', '10:00 pm', 'noon', false],
  ])('from %s to %s hold %s: %s', (start, end, time, isOpen) =>
    expect(isTimeBetweenHours(start, end, time)).toBe(isOpen),
  );

  it('end on the second', () => {
    setPhoneClock('America/New_York', '2025-05-03T02:00:00Z');
    expect(isTimeBetweenHours('6:00 am', '10:00 pm')).toBe(true);
    setPhoneClock('America/New_York', '2025-05-03T02:00:30Z');
    expect(isTimeBetweenHours('6:00 am', '10:00 pm')).toBe(false);
  });
});

describe('the ASAP time', () => {
  it.each([
    ['2025-05-02T14:00:30Z', '10:15 am', '9:15 am'],
    ['2025-05-02T14:01:00Z', '10:15 am', '9:15 am'],
    ['2025-05-02T14:04:59Z', '10:15 am', '9:15 am'],
    ['2025-05-02T14:05:00Z', '10:20 am', '9:20 am'],
    ['2025-05-03T03:58:00Z', '12:10 am', '11:10 pm'],
  ])('at %s is %s at the phone and %s at the store', (time, atPhone, atStore) => {
    setPhoneClock('America/New_York', time);
    expect([getAsapButtonTime(), getAsapButtonTime(''), getAsapButtonTime(STORE_ZONE)]).toEqual([
      atPhone,
      atPhone,
      atStore,
    ]);
  });
});

describe('the pickup time of an order', () => {
  const pickup = (date: string | null, time: string | null, timeZoneId?: string) =>
    getPickupDateFromOrder({ orderPickupTime: { date, time }, timeZone: { timeZoneId } }).format();

  it.each([
    ['Today', '2:30 PM', STORE_ZONE, '2025-05-02T14:30:00-05:00'],
    ['Today', '2:30 pm', undefined, '2025-05-02T14:30:00-04:00'],
    ['Tomorrow', '9:00 am', STORE_ZONE, '2025-05-03T09:00:00-05:00'],
    ['05/04/2025', '14:30', STORE_ZONE, '2025-05-04T14:30:00-05:00'],
    ['2025-05-04', '12:15 am', STORE_ZONE, '2025-05-04T00:15:00-05:00'],
    ['May 4, 2025', '2:30 PM', undefined, '2025-05-04T14:30:00-04:00'],
    ['Today', 'ASAP', STORE_ZONE, '2025-05-02T09:15:00-05:00'],
    ['Today', null, STORE_ZONE, '2025-05-02T09:00:00-05:00'],
    ['someday', '2:30 PM', undefined, '2025-05-02T10:00:00-04:00'],
  ])('%s at %s in %s is %s', (date, time, zone, expected) => expect(pickup(date, time, zone)).toBe(expected));

  it('is today at the store, also when the phone is a day further', () => {
    setPhoneClock('America/New_York', '2025-05-03T04:30:00Z');
    expect(pickup('Today', '11:45 pm', STORE_ZONE)).toBe('2025-05-02T23:45:00-05:00');
  });

  it('is on the day that was meant, also when the order is placed after midnight', () => {
    const orderPickupTime = { date: 'Tomorrow', day: '2025-05-02', time: '1:00 pm' };
    const pickupTime = getPickupDateFromOrder({ orderPickupTime, timeZone: { timeZoneId: STORE_ZONE } });
    expect(pickupTime.format()).toBe('2025-05-02T13:00:00-05:00');
  });

  it('opens the windows around it', () => {
    expect(getReadyTimeWindowFromPickup(now())).toBe('2025-05-02T13:50:00.000Z');
    expect(getExpiryTimeFromPickup(now())).toBe('2025-05-02T14:30:00.000Z');
    expect(isValidOrderPickupTime(now())).toBe(false);
    expect(isValidOrderPickupTime(now(STORE_ZONE).plus(1, 'second'))).toBe(true);
  });
});

it('names a zone only where the store’s differs', () => {
  expect(['EDT', '', undefined, 'EST', 'CDT'].map(isStoreTimeInLocalTimeZone)).toEqual([
    true,
    true,
    true,
    false,
    false,
  ]);
});

it('reads the store’s own clock always, and names it only where it goes by another name', () => {
  const central = { timeZoneId: STORE_ZONE, timeZoneAbbreviation: 'CT', timeZoneMobileAbbreviation: 'CDT' };
  const near = { ...central, timeZoneMobileAbbreviation: 'EDT' };
  expect([central, near, null].map(getStoreClock)).toEqual([STORE_ZONE, STORE_ZONE, undefined]);
  expect([central, near].map(zone => withStoreZone('9:00 AM', zone))).toEqual(['9:00 AM CT', '9:00 AM']);
  expect(withStoreZone('', central)).toBe('');
});

it.each([
  ['2025-05-02T12:30:00-05:00', '12:30 pm'],
  ['2025-05-03T12:30:00-05:00', 'Tomorrow 12:30 pm'],
  ['2025-05-02T23:30:00-05:00', '11:30 pm'],
  ['2025-05-01T12:30:00-05:00', 'Yesterday at 12:30 PM'],
  ['2025-05-05T12:30:00-05:00', 'Monday at 12:30 PM'],
  ['2025-04-01T12:30:00-05:00', '04/01/2025'],
])('labels an order of %s with "%s"', (time, label) => expect(displayValidatedDay(time)).toBe(label));

it('labels it the same on a phone whose clock is a day ahead', () => {
  vi.setSystemTime(new Date('2025-05-03T14:00:00Z'));
  comparePhoneClock('Fri, 02 May 2025 14:00:00 GMT');
  expect(displayValidatedDay('2025-05-02T15:30:00-05:00')).toBe('3:30 pm');
  vi.setSystemTime(new Date('2025-05-02T14:00:00Z'));
  comparePhoneClock('Fri, 02 May 2025 14:00:00 GMT');
});

describe('the order whose store the customer may stand at', () => {
  const dueAt = (pickupDateTime: string | null, more = {}) => ({ pickupDateTime, ...more });

  it.each([
    ['due in 15 minutes and 50 seconds', dueAt('2025-05-02T09:15:50-05:00'), true],
    ['due in 16 minutes', dueAt('2025-05-02T09:16:00-05:00'), false],
    ['picked up half an hour ago', dueAt('2025-05-02T13:30:00Z'), true],
    ['picked up earlier', dueAt('2025-05-02T13:29:00Z'), false],
    ['with its receipt alone', dueAt(null, { receiptDateTime: '2025-05-02T14:00:00Z' }), true],
    ['with an empty pickup time', dueAt('', { receiptDateTime: '2025-05-02T14:00:00Z' }), true],
    ['timed by the store’s clock', dueAt('05/02/2025 9:05 AM', { timeZone: { timeZoneId: STORE_ZONE } }), true],
    ['for delivery', dueAt('2025-05-02T14:00:00Z', { deliveryMethod: 2 }), false],
    ['without a time', dueAt(null), false],
  ])('is an order %s: %s', (_, order, isIt) =>
    expect(getVerifyOrderStoreDetailsOrder([order])).toBe(isIt ? order : undefined),
  );

  it('is unknown when two are due', () => {
    const order = dueAt('2025-05-02T14:00:00Z');
    expect(getVerifyOrderStoreDetailsOrder([order, { ...order }])).toBeUndefined();
    expect(getVerifyOrderStoreDetailsOrder()).toBeUndefined();
  });
});
