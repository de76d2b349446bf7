/*
 * Checks the parsers and helpers for payments, saved cards, checkout details and fuel rewards by
 * their results, with no gateway or store involved. The payment tests send one shared `reply`
 * through both parsing steps by way of `parse`; the fuel tests share the parsed `bonus` and
 * `store` offers. Where expiry matters the date is faked, and real time returns after each test.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { validateExpiryDate } from '#/foundation/cardValidationHelpers';
import { comparePhoneClock } from '#/foundation/phoneClock';
import * as fuel from './fuel/fuelHelpers';
import { parseCheckoutDetails } from './pay/checkoutDetails';
import { addCreditCardAction, cardIsExpired, parseCreditCardsResponse } from './pay/creditCard';
import * as payment from './pay/paymentMethod';
import { parseBonusOffers, parseRewardStoreOffers } from './rewards/rewardOffer';

afterEach(() => vi.useRealTimers());

/**
 * Counts from the real present in milliseconds, 86,400,000 to a day, so the fixture's expired and
 * valid cards stay so whenever the tests run.
 */
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
const granted = { payByCreditCard: true };

/**
 * The order of the keys is what the first test checks, so it mustn't be sorted. The id '8' is text
 * on purpose and has to come out as a number.
 */
const reply = {
  creditCards: [
    {
      userPaymentSourceId: 7,
      paymentMethodId: 4,
      defaultFlag: true,
      description: 'Visa...1111',
      expiryDate: inDays(-1),
    },
    { userPaymentSourceId: '8', paymentMethodId: 4, expiryDate: inDays(1) },
    null,
  ],
  bankAccount: [{ id: 1 }],
  giftCard: [
    { giftCardID: 1, paymentMethodId: 1, defaultFlag: true, balance: 0, fdcGiftCardId: '', fdcReloadRuleId: 0 },
    // Nobody could read what is on it.
    { giftCardID: 2, paymentMethodId: 1, defaultFlag: true, balance: -1 },
  ],
  applePay: { paymentMethodId: 2 },
  googlePay: { paymentMethodId: 3 },
};

const parse = (canPay = true, grants = granted) =>
  payment.parsePaymentMethodsResponse(payment.parsePaymentMethods(reply), grants, canPay);
const idsOf = (entries: payment.PaymentMethodEntry[]) => entries.map(entry => entry.paymentMethodServerId);

describe('the ways to pay', () => {
  it('stand in the gateway’s order, without those that this customer or phone lacks', () => {
    // 7 and 8 are credit cards, 1 and 2 gift cards, and 3 is Google Pay, as the phone in the tests
    // isn't an iPhone. Apple Pay would have added a second 2.
    expect(idsOf(parse())).toEqual([7, 8, 1, 2, 3]);
    expect(idsOf(parse(false))).toEqual([7, 8, 1, 2]);
    expect(idsOf(parse(true, { payByCreditCard: false }))).toEqual([1, 2, 3]);
    expect(payment.parsePaymentMethodsResponse(null, null, true)).toEqual([]);
  });

  it('don’t choose an empty or expired card, though it is the default', () => {
    const entries = parse();
    // In order: 7 is a default but expired, 8 is no default, 1 is empty, 2 is a default with an
    // unknown balance and so may be full, and the wallet is no default.
    expect(entries.map(({ isSelected }) => isSelected)).toEqual([false, false, false, true, false]);
    expect(entries[0]).toMatchObject({ defaultFlag: true, isExpired: true });
    // An empty card id becomes undefined, but a rule id of 0 survives, as only null and undefined
    // are replaced there.
    expect(entries[2]).toMatchObject({ defaultFlag: true, fdcGiftCardId: undefined, fdcReloadRuleId: 0 });
    expect(payment.getSelectedPaymentMethod(entries)?.paymentMethodServerId).toBe(2);
    // A single entry counts as chosen even though this card has expired; with two entries and no
    // choice the result is undefined.
    expect(payment.getSelectedPaymentMethod(entries.slice(0, 1))?.paymentMethodServerId).toBe(7);
    expect(payment.getSelectedPaymentMethod(entries.slice(0, 2))).toBeUndefined();
  });

  it('can be chosen anew', () => {
    // Both carry the number 8 and differ in kind alone, so a comparison by id only would select
    // the two of them.
    const giftCard = { paymentMethodId: 1, paymentMethodServerId: 8 };
    const card = { ...giftCard, paymentMethodId: 4 };
    const entries = [{ ...giftCard, isSelected: true, defaultFlag: true }, ...parse()];
    const chosen = payment.resetSelectedPaymentMethod(entries, card);
    expect(chosen.filter(({ isSelected }) => isSelected)).toMatchObject([card]);
    expect(payment.resetSelectedPaymentMethod(parse())).toEqual(parse());
    expect(payment.getTotalNumberOfPaymentMethodsByType(chosen, 4)).toBe(2);
  });
});

it('lists the saved cards that are in use, good to the end of their month', () => {
  // Mixed forms on purpose: the month is text and the year a number, yet both come out as text,
  // and the type in capitals.
  const sent = [
    { id: 1, type: 'mastercard', lastFour: '4444', expiration: { month: '12', year: 2024 }, status: 'ACTIVE' },
    { id: 2, status: 'active' },
    { id: 3, status: 'LOCKED' },
  ];
  // Month 11 is December. Only `Date` is faked, so timers and promises run as usual.
  vi.useFakeTimers({ now: new Date(2024, 11, 31, 23, 59), toFake: ['Date'] });
  const [card, ...others] = parseCreditCardsResponse(sent);
  expect(card).toMatchObject({ type: 'MASTERCARD', expirationDate: { month: '12', year: '2024' }, isExpired: false });
  expect(others).toEqual([]);
  // Two minutes later the month is over. The cards are parsed again because `isExpired` is worked
  // out at parsing and doesn't change by itself.
  vi.setSystemTime(new Date(2025, 0, 1, 0, 1));
  expect(parseCreditCardsResponse(sent)).toMatchObject([{ isExpired: true }]);
});

it('refuses no card on a phone whose clock is a year ahead', () => {
  const time = new Date(2024, 11, 31);
  vi.useFakeTimers({ now: new Date(2025, 11, 31), toFake: ['Date'] });
  // The phone says the end of 2025, but the time it is compared with is the end of 2024, when a
  // card for 12/2024 is still good.
  comparePhoneClock(time.toUTCString());
  const sent = [{ id: 1, expiration: { month: '12', year: 2024 }, status: 'ACTIVE' }];
  // Collected before anything is asserted, so that a failing check can't skip the lines that set
  // the clock right again.
  const faults = [
    parseCreditCardsResponse(sent)[0]?.isExpired,
    cardIsExpired('2025-01-01T00:00:00Z'),
    validateExpiryDate('12', '2024'),
  ];
  // Real timers don't undo the comparison. Comparing once more with equal times removes the year's
  // difference for the tests that follow.
  vi.setSystemTime(time);
  comparePhoneClock(time.toUTCString());
  expect(faults).toEqual([false, false, false]);
});

// Digits are regrouped with hyphens, while an empty number stays empty instead of turning into
// bare hyphens.
it.each([
  ['(555) 010-0121', '555-010-0121'],
  ['', ''],
])('sends the phone number %j as %j', (phone, sent) => {
  const form = { cardNickName: '', cardNumber: '41', expiryMonth: '', expiryYear: '', cvv: '', streetAddress: '' };
  const rest = {
    address2: '',
    city: '',
    state: '',
    zip: '',
    countryCode: 'US',
    customerName: '',
    cardStatus: 'ACTIVE',
  };
  const action = addCreditCardAction({ ...form, ...rest, phone, cardType: '', oneTimeCard: false });
  expect(action.addCreditCardFields).toMatchObject({ phone: sent, cardNumber: '41' });
});

// A missing message gets the standard text. Otherwise the first phone number is cut out and the
// end trimmed; a second number stays, which is why the last row keeps two blanks in the middle.
it.each([
  [undefined, 'This Gift Card is currently unavailable. For more information, please contact customer support at:'],
  ['Locked. Please call 1-800-555-0199', 'Locked. Please call'],
  ['Call 555-0199 or 555-0100', 'Call  or 555-0100'],
])('says of a locked card %j', (lockedCardMessage, text) =>
  expect(parseCheckoutDetails({ lockedCardMessage, customerRewardCardId: 12 })).toMatchObject({
    lockedCardMessage: text,
    customerRewardCardId: '12',
    giftCards: [],
  }),
);

describe('fuel', () => {
  // Excluded in New Jersey unless `fields`, spread last, says otherwise.
  const offer = (offerId: string, fields = {}) => ({ offerId, offerExclusionStates: ['NJ'], ...fields });
  const bonus = parseBonusOffers([offer('bonus')]);
  // The category is the price in points. 'soon' is no number, and its offer appears in none of the
  // results below, though it is marked as claimed.
  const store = parseRewardStoreOffers([
    { pointsCategory: '300', offer: [offer('cheap', { offerExclusionStates: null })] },
    { pointsCategory: '500', offer: [offer('dear'), offer('claimed', { countOfferInFuelWallet: 1 })] },
    { pointsCategory: 'soon', offer: [offer('odd', { countOfferInFuelWallet: 1 })] },
  ]);
  const available = (points: number, state: string) => {
    const { availableFuelRewards, hasExcludedFuelOffer } = fuel.getAvailableFuelRewards(bonus, store, points, state);
    return [availableFuelRewards.map(({ offerId }) => offerId), hasExcludedFuelOffer];
  };

  it('rewards are offered where they may be used, by whoever can pay them or has claimed them', () => {
    // With 400 points 'cheap' at 300 is within reach and 'dear' at 500 isn't; 'claimed' also costs
    // 500 but stays, being claimed already.
    expect(available(400, 'ks')).toEqual([['bonus', 'cheap', 'claimed'], false]);
    // Having exactly the price is enough.
    expect(available(500, 'ks')).toEqual([['bonus', 'cheap', 'dear', 'claimed'], false]);
    // Only 'cheap' has no excluded states. The match ignores case: 'nj' meets 'NJ'.
    expect(available(400, 'nj')).toEqual([['cheap'], true]);
  });

  it('tells what is claimed, and how far the first reward is', () => {
    const claimed = fuel.getClaimedFuelOffer(bonus, store);
    expect(claimed?.offerId).toBe('claimed');
    expect(fuel.isClaimedFuelOfferValidAtSelectedStore(claimed, 'nj')).toBe(true);
    expect(fuel.isClaimedFuelOfferValidAtSelectedStore(undefined, 'nj')).toBe(false);
    // The cheapest reward costs 300: 100 points leave 200 to go, and 300 leave none, though the
    // next price is 500.
    expect([100, 300].map(points => fuel.getPointToNextFuelRewards(points, { rewardStoreOffers: store }))).toEqual([
      200, 0,
    ]);
  });

  it('stores know how far they are, and their state', () => {
    // The first store lies exactly where the customer is. The second has neither address nor
    // place, and its distance must be undefined, as 0 would make it the nearest.
    const [near, unknown] = fuel.parseFuelStoresResponse(
      [{ address: { state: 'NJ' }, geoLocation: { latitude: 38.84, longitude: -97.61 } }, {}],
      { latitude: 38.84, longitude: -97.61 },
    );
    expect(near).toMatchObject({ distance: 0, isNewJersey: true, storeLocationState: 'nj' });
    expect(unknown).toMatchObject({ distance: undefined, isNewJersey: false, storeLocationState: '' });
  });
});
