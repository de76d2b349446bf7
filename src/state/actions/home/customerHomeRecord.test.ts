/*
 * Checks how `parseResponse` turns the gateway's reply into the home record: the defaults for an
 * empty reply, the sorting of orders by status, the fields of an order, gaps in lists and repeated
 * age verifications. The cases go through the whole parser rather than its helpers, and build
 * their orders from a completed one with a store.
 */
import { describe, expect, it } from 'vitest';
import { type CustomerHomeReply, type HomeOrder, parseResponse } from './customerHomeRecord';

const store = { storeNumber: '00571', name: 'Ruvo Main Street', addressLine1: '1020 Main Street', zipCode: '67496' };
/**
 * `fields` is spread last so that a case can replace the status or the store, even with undefined
 * or null.
 */
const order = (orderId: string, fields: HomeOrder = {}): HomeOrder => ({
  orderId,
  orderStatus: 'COMPLETED',
  store,
  ...fields,
});

describe('the customer’s home', () => {
  it('of a reply with nothing in it has no order lists, and empty ones of the rest', () => {
    // Drops only undefined values; the null order lists stay and are compared.
    const known = Object.entries(parseResponse({})).filter(([, value]) => value !== undefined);
    expect(Object.fromEntries(known)).toEqual({
      adImageUrl: '',
      completedOrders: null,
      pendingOrders: null,
      giftCards: [],
      ageVerificationDetails: {},
      shouldShowDonationPrompt: false,
    });
  });

  it.each([
    ['COMPLETED', 'completed'],
    ['COMPLETED_AND_PAID', 'completed'],
    ['SUBMITTED', 'pending'],
    ['COMPLETED_AND_UNPAID', 'in no list'],
    ['CONFIRMED', 'in no list'],
    [undefined, 'in no list'],
  ])('has an order that is %s %s', (orderStatus, place) => {
    const { completedOrders, pendingOrders } = parseResponse({ orders: [order('1', { orderStatus })] });
    // Since orders were sent, neither list is null, and a length of 0 means that the list left the
    // order out.
    expect([completedOrders?.length, pendingOrders?.length]).toEqual([
      place === 'completed' ? 1 : 0,
      place === 'pending' ? 1 : 0,
    ]);
  });

  it('tells of an order what the gateway said, with or without its store', () => {
    // A `paymentStatus` of false still counts as paid, because any value but null or undefined
    // does. The null number stays null while the missing one becomes '', as a destructuring
    // default replaces only undefined.
    const orders = [
      order('1', { transactionIdToDisplay: '412', paymentStatus: false }),
      order('2', { store: null, transactionIdToDisplay: null }),
      order('3'),
    ];
    expect(parseResponse({ orders }).completedOrders).toMatchObject([
      { orderNumber: '412', isPaid: true, name: 'Ruvo Main Street', address: '1020 Main Street', zip: '67496' },
      { orderNumber: null, isPaid: false, coords: {} },
      { orderNumber: '' },
    ]);
  });

  it('passes over the gaps in its lists', () => {
    // Parsing from text gets the nulls past the compiler, which wouldn't accept them in these
    // lists.
    const reply: CustomerHomeReply = JSON.parse('{"orders":[null],"giftCards":[null],"verifications":[null]}');
    expect(parseResponse(reply)).toMatchObject({
      completedOrders: [],
      pendingOrders: [],
      giftCards: [],
      ageVerificationDetails: {},
    });
  });

  it('knows of each age verification the last word', () => {
    const verificationType = 'TOBACCO_AGE';
    const verifications = ['VERIFIED', 'PASS'].map(verificationStatus => ({ verificationType, verificationStatus }));
    const isVerified = (sent: typeof verifications) =>
      parseResponse({ verifications: sent }).ageVerificationDetails[verificationType]?.isVerified;
    // The later entry for a purpose replaces the earlier: VERIFIED then PASS isn't verified, and
    // the reverse order is.
    expect([isVerified(verifications), isVerified(verifications.toReversed())]).toEqual([false, true]);
  });
});
