/*
 * Draws the card screen on a test store and feeds it the gateway's answers as actions, then reads
 * the texts on the screen or what the store has recorded. The open helper sets the in-app
 * preference, draws, tells the screen it has focus and then plays the answers in the order given.
 * The cases cover which sections are offered, how cards are named, and how empty, failed and
 * outdated lists differ.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import * as card from '#/state/actions/pay/creditCard';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { ManageCreditCardsScreen } from './ManageCreditCards';

const saved = {
  id: 1,
  description: 'Travel',
  lastFour: '0005',
  status: 'ACTIVE',
  expiration: { month: '07', year: '2020' },
};
const inApp = { userPaymentSourceId: 2, description: 'Visa...1111', expiryDate: '2039-07-31T23:59:59Z' };
const savedCards = card.getCreditCardsSuccessAction({ addCreditCard: true, creditCards: [saved] });
const inAppCards = card.getInAppCreditCardSuccessAction({ creditCards: [inApp] });
const failure = { error: 'Error-500' };

async function open(isInAppOn: boolean, ...answers: AppAction[]) {
  const store = startStore();
  const description = isInAppOn ? 'on' : 'off';
  // The preference has to be in the store before didFocus, when the screen uses it to decide
  // whether to ask for in-app cards.
  store.dispatch(
    getAppPreferenceSuccessAction({
      preferences: [{ preferenceCategory: 'in.app.payment.creditcard.enabled', description }],
    }),
  );
  const { navigation, tell } = createTestNavigation();
  const { unmount } = drawScreen(store, <ManageCreditCardsScreen navigation={navigation} />);
  await act(async () => {
    tell('didFocus');
    answers.forEach(store.dispatch);
  });
  return { ...store, unmount };
}
const has = (text: string) => screen.queryByText(text) !== null;

// The third case has the preference on, but the failure's second argument, true, withdraws the
// section all the same.
it.each<[string, boolean, AppAction, boolean]>([
  ['are there', true, inAppCards, true],
  ['are switched off', false, inAppCards, false],
  ['can’t be had by this customer', true, card.getInAppCreditCardsFailureAction({ error: 'COF001' }, true), false],
])('offers in-app cards only where they %s', async (_, isOn, answer, isOffered) => {
  await open(isOn, savedCards, answer);
  expect(has('Fuel & Mobile Order Payment:')).toBe(isOffered);
  expect(screen.getAllByText('Add a Credit Card')).toHaveLength(isOffered ? 2 : 1);
});

it('shows each card by what tells it from the others', async () => {
  // 'Visa...1111' is cut down to its last digits and 2039-07-31 to month and year; the saved
  // card's 07/2020 is past and says so.
  await open(true, savedCards, inAppCards);
  for (const text of ['Travel xx0005', 'Exp: 07/2020 - EXPIRED', 'Ends in xx1111', 'Exp: 07/2039']) {
    expect(has(text)).toBe(true);
  }
});

// An answer without creditCards counts as an empty list, whereas a failure leaves the list
// unknown. The saved card stays in both cases, as one failed list doesn't take down the page.
it.each([
  ['fails', card.getInAppCreditCardsFailureAction(failure), false],
  ['names none', card.getInAppCreditCardSuccessAction({}), true],
])('knows whether a list is empty whose answer %s', async (_, answer, isEmpty) => {
  await open(true, savedCards, answer);
  expect(has('We couldn’t load these cards.')).toBe(!isEmpty);
  expect(has('You have no cards.')).toBe(isEmpty);
  expect(has('Travel xx0005')).toBe(true);
});

it('doesn’t call a list empty to which a card was added, when no new one comes', async () => {
  const none = card.getInAppCreditCardSuccessAction({ creditCards: [] });
  const added = card.addInAppCreditCardSuccessAction({ userPaymentSourceId: 2 });
  // The added card makes the empty answer outdated, and the failure that follows brings no newer
  // one.
  const { dispatch } = await open(true, savedCards, none, added);
  await act(async () => void dispatch(card.getInAppCreditCardsFailureAction(failure)));
  expect([has('You have no cards.'), has('We couldn’t load these cards.')]).toEqual([false, true]);
});

it('asks for the list again when a card has been added after its form was left', async () => {
  const { dispatch, dispatched } = await open(true, savedCards, inAppCards);
  // Empties the recorded actions in place, so the requests made on opening drop out of the
  // comparison.
  dispatched.length = 0;
  await act(async () => void dispatch(card.addInAppCreditCardSuccessAction({ userPaymentSourceId: 3 })));
  expect(dispatched.map(({ type }) => type)).toEqual([card.ADD_INAPP_CREDIT_CARD_SUCCESS, card.GET_INAPP_CREDIT_CARD]);
});

it('leaves the default payment to checkout, also after a card was added', async () => {
  const { getState, unmount } = await open(true, card.addInAppCreditCardSuccessAction({ userPaymentSourceId: 2 }));
  // The new card's ID is there while the screen is open; the cleanup on unmount brings it back to
  // null.
  expect(getState().inAppCreditCard.newUserPaymentSourceId).toBe(2);
  unmount();
  expect(getState().inAppCreditCard.newUserPaymentSourceId).toBeNull();
});
