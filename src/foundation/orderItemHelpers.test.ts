/*
 * Feeds small bag lines, saved items and orders to the helpers and compares what they name, add up
 * or allow. The cases about opening hours and dayparts set a fake clock first, since those helpers
 * ask for the present time themselves. `comparePhoneClock` tells the app the true time where the
 * phone's own clock is wrong.
 */
import { afterEach, expect, it, vi } from 'vitest';
import {
  calculateTotalTax,
  condimentSetIsValid,
  getDaypartErrorTimeFrame,
  getDaypartErrorTimeFrameDisplay,
  getMissingIngredientDisplayNames,
  getMissingIngredients,
  getOptionalDiscontinuedIngredients,
  getRequiresUserActionIngredientDisplayNames,
  isDeliveryStillOpen,
  isValidTimeString,
  shouldRenderTax,
  validDaypartItemsForIAD,
} from './orderItemHelpers';
import { comparePhoneClock } from './phoneClock';

// Gives the real clock back after a failed test too, so that no later one runs at a frozen hour.
afterEach(() => vi.useRealTimers());

const gone = (displayName: string, requiresUserAction = false) => ({
  displayName,
  isAvailable: false,
  requiresUserAction,
});

// An item that is gone stands for its Egg as well. In the combo the first Soda is a missing
// component; the two inside the other component are named once, but not merged with the first.
// `Bag` doesn't say that it is gone, and the empty name is dropped.
it.each([
  ['an item that is gone', { isAvailable: false, menuItemDetails: [gone('Egg')] }, ['Item']],
  [
    'a combo',
    {
      menuItemDetails: [gone('Napkin'), { displayName: 'Bag' }, gone('')],
      comboMenuItems: [gone('Soda'), { menuItemDetails: [gone('Soda'), gone('Soda')] }],
    },
    ['Soda', 'Soda', 'Napkin'],
  ],
])('names what is missing of %s', (_, line, names) => expect(getMissingIngredientDisplayNames(line)).toEqual(names));

it('names once what needs a choice', () => {
  const available = { displayName: 'Bread', requiresUserAction: true };
  const line = {
    menuItemDetails: [gone('Egg', true), gone('Ham'), available],
    comboMenuItems: [gone('Soda'), { menuItemDetails: [available, gone('Egg', true)] }],
  };
  // Soda is listed because the whole component is gone. Bread is available, yet inside a component
  // the need for a choice is enough; among the line's own ingredients it must also be missing,
  // which leaves Egg, named once for both places. Ham needs no choice.
  expect(getRequiresUserActionIngredientDisplayNames(line)).toEqual(['Soda', 'Bread', 'Egg']);
});

it('tells of a saved combo what is missing of each part', () => {
  const part = { isAvailable: true, condiments: [gone('Ham'), { ...gone('Egg'), isDiscontinued: true }] };
  const combo = { isCombo: true, comboMenuItems: [part, { isAvailable: true }] };
  // The second component misses nothing, and its empty list is left out. Egg is discontinued and
  // so not counted as missing, but as optional, since nothing marks it as required.
  expect(getMissingIngredients(combo)).toEqual([['Ham']]);
  expect(getOptionalDiscontinuedIngredients(combo)).toEqual([['Egg']]);
  // A saved item that doesn't say it is available counts as gone, the opposite of a line in the
  // bag.
  expect(getMissingIngredients({ displayName: 'Bagel' })).toEqual(['Bagel']);
});

const buffer = (minutes: string) => [{ preferenceCategory: 'in.app.delivery.closing.buffer', description: minutes }];

// With the default of 10 minutes a close at 21:00 ends orders at 20:50: 20:49 is in time, 20:50 is
// not, and the minute of opening is out too. A close at or before the opening belongs to the next
// day, so at 00:30 yesterday's delivery still runs, until 00:50. Hours that can't be read count as
// open.
it.each([
  ['the last order', '20:49', '10:00 AM', '9:00 PM', '', false],
  ['ten minutes before the end', '20:50', '10:00 AM', '9:00 PM', '', true],
  ['a longer buffer', '20:30', '10:00 AM', '9:00 PM', '30', true],
  ['the very opening', '10:00', '10:00 AM', '9:00 PM', '', true],
  ['the evening before a close at midnight', '22:00', '10:00 AM', '12:00 AM', '', false],
  ['the small hours before a close at one', '00:30', '10:00 AM', '1:00 AM', '', false],
  ['the small hours after it', '01:30', '10:00 AM', '1:00 AM', '', true],
  ['unknown hours', '03:00', undefined, '9:00 PM', '', false],
])('says whether delivery is over at %s', (_, time, deliveryOpen, deliveryClose, minutes, isOver) => {
  // A date and time without a zone is read as local time, so the cases hold wherever the tests
  // run.
  vi.useFakeTimers({ now: new Date(`2025-05-02T${time}:00`) });
  expect(isDeliveryStillOpen({ store: { deliveryOpen, deliveryClose } }, true, buffer(minutes))).toBe(isOver);
});

// Taxes and fees are rounded to cents: 0.1 + 0.2 would otherwise come out slightly above 0.3. A
// fee of 0 doesn't count as a fee, so the tax stands alone.
it.each([
  ['a pickup order', { tax: 1.5 }, 0, true],
  ['a pickup order with a fee', { tax: 1.5, orderCharge: [{ orderChargeValue: 0.1 }] }, 1.6, false],
  ['a pickup order with a fee of nothing', { tax: 1.5, orderCharge: [{ orderChargeValue: 0 }] }, 0, true],
  ['a delivery order', { tax: 0.1, deliveryFee: 0.2, deliveryMethod: 2 }, 0.3, false],
])('shows the tax of %s once, alone or among the fees', (_, order, fees, isAlone) => {
  expect(calculateTotalTax(order)).toBe(fees);
  expect(shouldRenderTax(order)).toBe(isAlone);
});

it('finds what isn’t made at this hour', () => {
  vi.useFakeTimers({ now: new Date('2025-05-02T11:00:00') });
  const made = (daypartBadgeStartTime: string, daypartBadgeEndTime: string) => ({
    badgesList: [{}, { daypartBadgeStartTime, daypartBadgeEndTime }],
  });
  const breakfast = made('6:00 AM', '10:30 AM');
  const lunch = made('11:00 AM', '2:00 PM');
  // At 11:00 breakfast has been over since 10:30, while lunch starts this very minute and counts
  // as made. A badge without hours makes no daypart item, so the third line is not listed.
  expect(getDaypartErrorTimeFrame([breakfast, lunch, { badgesList: [{}] }])).toEqual([breakfast]);
  expect(validDaypartItemsForIAD([lunch, {}])).toBe(true);
  expect(getDaypartErrorTimeFrameDisplay('6:00 AM', '10:30 AM')).toBe('6:00 am - 10:30 am');
});

it('knows what can be had at this hour on a phone that is days ahead, and from a store in another zone', () => {
  const lunchtime = new Date('2025-05-02T12:00:00');
  const store = { deliveryOpen: '10:00 AM', deliveryClose: '9:00 PM' };
  const lunch = { badgesList: [{ daypartBadgeStartTime: '11:00 AM', daypartBadgeEndTime: '2:00 PM' }] };
  vi.useFakeTimers({ now: new Date('2025-05-09T12:00:00') });
  // The phone stands at the same hour seven days on. This tells the app the true time, which the
  // daypart check then goes by.
  comparePhoneClock(lunchtime.toISOString());
  expect(isDeliveryStillOpen({ store }, true, [])).toBe(false);
  expect(validDaypartItemsForIAD([lunch])).toBe(true);

  vi.setSystemTime(lunchtime);
  // Compared again with the phone set right, so that the seven days don't carry over into the
  // second half.
  comparePhoneClock(lunchtime.toISOString());
  const timeZone = { timeZoneId: 'Pacific/Kiritimati' };
  // Noon in the store's zone, which is 22:00 of the day before in UTC. Delivery and lunch have to
  // follow the store's clock here and not the phone's.
  vi.setSystemTime(new Date('2025-05-02T12:00:00+14:00'));
  expect(isDeliveryStillOpen({ store: { ...store, timeZone } }, true, [])).toBe(false);
  expect(validDaypartItemsForIAD([lunch], timeZone.timeZoneId)).toBe(true);
});

it('reads small things as the bag needs them', () => {
  // One condiment alone is not enough; it takes two.
  expect([[], ['one'], ['one', 'two']].map(condimentSetIsValid)).toEqual([false, false, true]);
  // The text has to begin with a letter and hold a time further on, so a bare time fails, and null
  // is treated as empty text.
  expect(['Until 10:30', '10:30 AM', null].map(isValidTimeString)).toEqual([true, false, false]);
});
