/*
 * Checks the texts and decisions of the review page as plain functions, without rendering
 * anything: titles, pickup times, the deeds on offer, warnings and payment details. Most cases are
 * tables whose rows pair an input with the exact result. Orders mostly go through parseOrder, so a
 * row names only the fields that matter to it and the parser settles the rest. The clock is frozen
 * for every test, because the pickup texts depend on what day and time it is.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ReviewType } from '#/foundation/constants';
import { parseOrder } from '#/state/actions/bag/orderRecord';
import { listOrderTroubles } from './OrderErrorHeaders';
import { listOrderDeeds } from './orderBar';
import { getOrderTitle } from './orderTitle';
import { findCards, getPaymentNotes, getPaymentText, isDefaultPayment } from './payment';
import { getPickupText } from './pickupText';

// The time has no offset, so it is 3:40 pm on March 10 in whatever zone the tests run. The void
// drops the return value, since Vitest treats a function returned from beforeEach as cleanup.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T15:40:00') }));
// Puts the real clock back, so that the frozen one doesn't leak out of a test.
afterEach(() => void vi.useRealTimers());

// Every row gets the number 12, so a title without it shows that the status, and not a missing
// number, keeps it out.
it.each([
  ['COMPLETED_AND_UNPAID', 'Your Order: #12'],
  ['CONFIRMED', 'Your Order: #12'],
  ['FAILED', 'Your Failed Order: #12'],
  ['ARCHIVED', 'Not Ordered'],
  ['PROCESSED', 'Your Order: Processed'],
  ['CANCELLED', 'Your Order: Canceled'],
  ['DELIVERY_ORDER_DENIED', 'Your Order: Denied'],
  ['SUBMITTED', 'Your Order: Pending'],
  [undefined, 'Your Order'],
])('calls an order that is %s "%s"', (orderStatus, title) => {
  expect(getOrderTitle(ReviewType.RECENT, { orderStatus, transactionIdToDisplay: '12' })).toBe(title);
});

const far = { timeZoneId: 'Asia/Tokyo', timeZoneMobileAbbreviation: 'JST', timeZoneAbbreviation: 'JST' };

// All rows are read against the frozen clock: 'Tomorrow' is March 11, and ASAP is ready at 3:55
// pm, 15 minutes after 3:40. A day outranks the word beside it, so 'Today' with the day 2026-03-09
// reads as March 09, and 'Tomorrow' with 2026-03-10 reads as Today. A zone adds its abbreviation,
// but not to an empty pickup. The last row passes a timestamp with an offset and expects the 8:15
// written in it, unconverted.
it.each([
  [{ date: 'Today', time: '4:45 pm' }, undefined, 'Today @ 4:45 pm'],
  [{ date: 'Tomorrow', time: '7:30 am' }, undefined, 'March 11 @ 7:30 am'],
  [{ date: 'Today', time: 'ASAP' }, undefined, 'Today @ ASAP - Ready by 3:55 pm'],
  [{ date: 'Today', time: '4:45 pm' }, far, 'Today @ 4:45 pm JST'],
  [{ date: '', time: '' }, far, ''],
  [{ date: 'Today', day: '2026-03-09', time: '11:45 pm' }, undefined, 'March 09 @ 11:45 pm'],
  [{ date: 'Tomorrow', day: '2026-03-10', time: '7:30 am' }, undefined, 'Today @ 7:30 am'],
  ['2026-04-02T08:15:00-05:00', undefined, 'April 2, 2026 8:15 AM'],
])('says when %o is picked up', (pickup, zone, text) => {
  expect(getPickupText(pickup, zone)).toBe(text);
});

/**
 * The extra fields are spread last and only one level deep, so a delivery among them replaces the
 * whole default. That is why the row with a tracking link has to repeat its deliveryStatus.
 */
const delivery = (deliveryStatus: string, more: Parameters<typeof parseOrder>[0] = {}) =>
  parseOrder({ deliveryMethod: 2, orderStatus: 'SUBMITTED', sourceType: 1, delivery: { deliveryStatus }, ...more });

const helped = { orderHelp: { helpStatus: 'availableForHelp' } };

// The deeds are compared in order, as they stand from left to right. Source types 1 and 2 differ
// in 'edit', which only the first gets. The two delivered rows with help differ in the tracking
// link alone: without it only 'help' is left, and with it 'track' comes first.
it.each([
  ['one at checkout', ReviewType.CHECKOUT, parseOrder({ orderStatus: 'INCART', sourceType: 1 }), ['edit', 'place']],
  ['one just sent', ReviewType.RECENT, parseOrder({ orderStatus: 'SUBMITTED', sourceType: 1 }), ['cancel', 'edit']],
  ['one from elsewhere', ReviewType.RECENT, parseOrder({ orderStatus: 'SUBMITTED', sourceType: 2 }), ['cancel']],
  ['one on its way', ReviewType.RECENT, delivery('ASSIGNED'), ['track']],
  ['one delivered that can’t be looked up', ReviewType.RECENT, delivery('DELIVERED', helped), ['help']],
  [
    'one delivered that can',
    ReviewType.RECENT,
    delivery('DELIVERED', { ...helped, delivery: { deliveryStatus: 'DELIVERED', deliveryTrackingUrl: 'https://x' } }),
    ['track', 'help'],
  ],
  ['one whose delivery failed', ReviewType.RECENT, delivery('DELIVERY_FAILED', helped), ['help']],
  ['one whose delivery was called off', ReviewType.RECENT, delivery('CANCELED', helped), ['help']],
  [
    'one refunded',
    ReviewType.RECENT,
    delivery('DELIVERED', { orderHelp: { helpStatus: 'refunded' } }),
    ['cancel', 'edit'],
  ],
  ['one that is over', ReviewType.RECENT, parseOrder({ orderStatus: 'COMPLETED' }), []],
])('offers for %s what can still be done', (_, reviewType, order, deeds) => {
  expect(listOrderDeeds(reviewType, order)).toEqual(deeds);
});

it('warns of all that keeps a sent order from being made, and of nothing later', () => {
  const order = parseOrder({
    orderStatus: 'SUBMITTED',
    menuItems: [{ isAvailable: false }],
    hasMissingIngredients: true,
  });
  // Two troubles are set outright, and this order also has no tax at all, unlike the last one
  // here, whose tax is null and which gives no warning.
  expect(listOrderTroubles(order)).toHaveLength(3);
  // The same order with only its status changed, which shows that the status alone silences the
  // warnings.
  expect(listOrderTroubles({ ...order, orderStatus: 'PROCESSED' })).toEqual([]);
  // Null is a tax that the store works out.
  expect(listOrderTroubles(parseOrder({ orderStatus: 'SUBMITTED', tax: null }))).toEqual([]);
});

it('knows a card by the order that it paid for', () => {
  const order = parseOrder({
    paymentDetails: { ccType: 'visa', ccLastFourDigits: '1111', ccExpiry: '27/08', authRefNumber: 'A1' },
    defaultPaymentMethod: { paymentMethodId: 3 },
  });
  // No cards are passed, so the digits can only come from the paymentDetails of the order.
  expect(getPaymentText(4, ReviewType.RECENT, order, {})).toBe('Ends in xx1111');
  // The expiry in the order has the year first: '27/08' is turned into '08/2027'.
  expect(getPaymentNotes(order, {})).toEqual(['Exp: 08/2027', 'Reference Number: A1']);
  expect([isDefaultPayment(3, order, {}), isDefaultPayment(1, order, {})]).toEqual([true, false]);

  const methods = {
    giftCard: [{ giftCardID: 9, giftCardNumber: '60110025', paymentMethodId: 1, defaultFlag: false, imageUrl: '' }],
  };
  // The id is passed as the string '9' while the card holds the number 9, so the lookup has to
  // match across the two types. The text then takes the last four digits of 60110025.
  expect(getPaymentText(1, ReviewType.RECENT, order, findCards(methods, {}, '9'))).toBe('Ends in xx0025');
});

it('shows at checkout the card that pays now, also for an order that another one has paid for before', () => {
  const giftCard = [9, 10].map(giftCardID => ({
    giftCardID,
    giftCardNumber: `60110${giftCardID}`,
    paymentMethodId: 1,
    defaultFlag: false,
    imageUrl: '',
  }));
  // Both cards exist and both are named, 10 by the current choice and '9' by the third argument,
  // so the result shows that the choice wins.
  expect(findCards({ giftCard }, { giftCardId: 10 }, '9').giftCard?.giftCardID).toBe(10);
});

// The full date is cut down to month and year, and a missing one gives no note at all rather than
// an empty 'Exp:'.
it.each([
  ['2027-08-31', ['Exp: 08/2027']],
  [undefined, []],
])('says until when a card holds, as far as that is known: %s', (expiryDate, notes) => {
  const creditCard = {
    userPaymentSourceId: 7,
    description: 'Visa ...1111',
    cardType: 'Visa',
    expiryDate,
    paymentMethodId: 4,
    defaultFlag: false,
  };
  // The order is empty here, so the notes can come only from the card.
  expect(getPaymentNotes(parseOrder({}), { creditCard })).toEqual(notes);
});
