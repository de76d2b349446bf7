/*
 * Checks how ways to pay are listed, told apart and worded, from parsed gateway data to the rows'
 * texts. The list and the pump are fed from one fixture, so their wording can be compared
 * directly.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { setPhoneClock, withPhoneClock } from '#/foundation/phoneClock.testing';
import { phone } from '#/platform/phone';
import { parseCreditCardsResponse } from '#/state/actions/pay/creditCard';
import { parsePaymentMethods, parsePaymentMethodsResponse } from '#/state/actions/pay/paymentMethod';
import { entryWay, getWayKey, isSameWay, listPayWays, savedCardWay } from './payWays';

afterEach(() => vi.restoreAllMocks());

/**
 * The order of the kinds matters, as the expected names follow it. The id 5 belongs to a credit
 * card and to a gift card, one credit card has long expired, and the balance of -1 has to read as
 * unknown.
 */
const methods = parsePaymentMethods({
  creditCards: [
    { userPaymentSourceId: 5, paymentMethodId: 4, description: 'Visa...1111', expiryDate: '2039-07-31T23:59:59Z' },
    { userPaymentSourceId: 6, paymentMethodId: 4, description: 'Visa...2222', expiryDate: '2020-07-31T23:59:59Z' },
  ],
  googlePay: { paymentMethodId: 3, defaultFlag: true },
  applePay: { paymentMethodId: 2 },
  giftCard: [
    { giftCardID: 5, paymentMethodId: 1, giftCardNumber: '60600017', alias: 'Road trips', balance: 42.5 },
    { giftCardID: 7, paymentMethodId: 1, giftCardNumber: '60600025', balance: -1 },
  ],
});

const cards = ['Ends in xx1111', 'Ends in xx2222'];
const giftCards = ['Road trips xx0017', 'Ends in xx0025'];

// Gift cards need no means of the phone, so they alone remain when both flags are false.
it.each([
  ['android', true, true, [...cards, 'Google Pay', ...giftCards]],
  ['android', false, false, giftCards],
  ['ios', true, true, [...cards, 'Apple Pay', ...giftCards]],
] as const)('are the customer’s own on %s, in the gateway’s order', (os, hasInAppCards, hasWallet, names) => {
  // Has to come before `listPayWays`, which reads the system at the time of the call to pick the
  // wallet.
  vi.spyOn(phone, 'os', 'get').mockReturnValue(os);
  const ways = listPayWays(methods, { hasInAppCards, hasWallet }).flatMap(group => group.ways);
  expect(ways.map(({ name }) => name)).toEqual(names);
  // The same id in two kinds is two cards.
  expect(new Set(ways.map(getWayKey)).size).toBe(ways.length);
  // The id is a string here and a number in the list; `isSameWay` compares them as strings. Credit
  // card 5 is kept out by its kind.
  expect(ways.filter(way => isSameWay(way, { paymentType: 1, cardId: '5' }))).toHaveLength(1);
  // The gift cards come last in the fixture, so the last two ways are theirs.
  expect(ways.slice(-2).map(({ detail }) => detail)).toEqual(['Bal: $42.50', 'Balance unknown']);
});

// The pump writes "Balance: " where the list writes "Bal: ", and the replacement evens that out.
// "Balance unknown" has no "Bal: " in it and stays as it is.
it('read the same at the pump, but for the balance', () => {
  const atPump = parsePaymentMethodsResponse(methods, { payByCreditCard: true }, true).map(entryWay);
  const elsewhere = listPayWays(methods, { hasInAppCards: true, hasWallet: true }).flatMap(group => group.ways);
  const show = ({ name, detail, isExpired }: (typeof atPump)[number]) => [name, detail, isExpired];
  expect(atPump.map(show)).toEqual(
    elsewhere.map(way => show({ ...way, detail: way.detail?.replace('Bal: ', 'Balance: ') })),
  );
});

const savedCard = { id: 1, lastFour: '4242', status: 'ACTIVE', expiration: { month: '11', year: 2044 } };

// Blanks are trimmed to nothing and give way to "Ends in". A name over 24 characters keeps its
// first 23, here up to "holida", and gets an ellipsis.
it.each([
  ['Travel', 'Travel xx4242'],
  ['  ', 'Ends in xx4242'],
  ['The card for our holidays by the sea', 'The card for our holida… xx4242'],
])('call a card “%s” by its name and its digits', (description, name) =>
  expect(parseCreditCardsResponse([{ ...savedCard, description }]).map(savedCardWay)).toMatchObject([{ name }]),
);

describe('on a journey', () => {
  withPhoneClock('America/New_York', '2026-03-05T12:00:00Z');

  it('expire in the month that stands on the card', () => {
    const cards = parseCreditCardsResponse([savedCard]);
    // The cards were parsed on New York time; the zone changes before they are worded, and the
    // month must not move with it.
    setPhoneClock('America/Los_Angeles', '2026-03-06T12:00:00Z');
    expect(cards.map(savedCardWay)).toMatchObject([{ detail: 'Exp: 11/2044' }]);
  });
});
