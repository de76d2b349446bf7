/*
 * Checks which block `findNextBlock` reports, if any. `ready` holds facts that let the customer go
 * on, and each row changes a few of them, so the outcome can be traced to that change.
 */
import { expect, it } from 'vitest';
import { findNextBlock, type NextFacts } from './nextStep';

/**
 * `as const` keeps the 3 a literal, which the type of a payment can require; a plain number would
 * be too wide.
 */
const googlePay = { paymentType: 3 } as const;
const card = {
  userPaymentSourceId: 7,
  description: '...1111',
  cardType: 'Visa',
  paymentMethodId: 4,
  defaultFlag: true,
};
const pickup = { date: 'Today', time: 'ASAP' };

/** Somebody who comes to the store, and pays in the app with a card. */
const ready: NextFacts = {
  isDelivery: false,
  isPaidInStore: false,
  payment: { paymentType: 4, card },
  pickup,
  isTimeAsked: true,
  hasTimes: true,
  isTimeOrderingAvailable: true,
  isInStoreTimeOrderingAvailable: true,
  allowedToPayInApp: true,
  isWalletAccepted: true,
  isWalletReleased: false,
};
const wallet = { payment: googlePay };
/**
 * The undefined payment is written out because spreading it over `ready` removes the card there.
 */
const inStore = { isPaidInStore: true, payment: undefined };
/**
 * Turns off only the times for orders paid in the app. The flag for paying in the store stays
 * true, which is why a past time still gives `noTime` in the row that combines this with
 * `inStore`.
 */
const withoutTimes = { isTimeOrderingAvailable: false };

// The first rule that applies wins, so a row can break several. A released wallet is looked at
// before them: with `hasTimes` false the answer is still undefined, but without a pickup the rules
// run and give `noTime`.
it.each<[string, Partial<NextFacts>, string | undefined]>([
  ['time and card', {}, undefined],
  ['time and wallet', wallet, undefined],
  ['a time, to be paid in the store', inStore, undefined],
  ['a card for a delivery, which has no time', { isDelivery: true, pickup: undefined }, undefined],
  ['a card where nobody chooses a time', { isTimeAsked: false, hasTimes: false, pickup: undefined }, undefined],
  // What stands in the way
  ['nothing to pay with', { payment: undefined }, 'noPayment'],
  ['a wallet that the store doesn’t take', { ...wallet, isWalletAccepted: false }, 'walletRefused'],
  ['a delivery whose time has passed', { isDelivery: true, timeError: 'past' }, 'noTime'],
  ['a time that has passed, to be paid in the store', { ...inStore, ...withoutTimes, timeError: 'past' }, 'noTime'],
  ['a wallet where no time can be chosen', { ...wallet, ...withoutTimes }, 'cardNeeded'],
  ['no time', { ...withoutTimes, pickup: undefined }, 'noTime'],
  ['breakfast at night', { ...withoutTimes, timeError: 'daypart' }, 'noTime'],
  ['a store that has no times left', { hasTimes: false }, 'noTimes'],
  // A wallet that was set up just now
  ['it, whatever the store says of times', { ...wallet, isWalletReleased: true, hasTimes: false }, undefined],
  ['it, before a time is chosen', { ...wallet, isWalletReleased: true, pickup: undefined }, 'noTime'],
  [
    'it, where the store doesn’t take it',
    { ...wallet, isWalletReleased: true, isWalletAccepted: false },
    'walletRefused',
  ],
  ['it, unticked again', { payment: undefined, isWalletReleased: true }, 'noPayment'],
])('with %s', (_, facts, block) => expect(findNextBlock({ ...ready, ...facts })).toBe(block));
