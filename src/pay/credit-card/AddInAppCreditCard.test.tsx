/*
 * Fills in the form for a card that pays in the app, presses Save, and checks what is sent or what
 * the customer is told. The helper `save` goes the whole way, from a prepared store to the press
 * of the button, and returns the store and whether the button was off. `provisionCard` is mocked,
 * so no card gets as far as the gateway.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import * as card from '#/state/actions/pay/creditCard';
import { getAppPreferenceAction, getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { AddInAppCreditCardScreen } from './AddInAppCreditCard';
import { provisionCard } from './provisionCard';

// The mock still has to return an action, because the screen dispatches whatever it gets.
vi.mock('./provisionCard', () => ({ provisionCard: vi.fn(() => noAction()) }));

/**
 * The keys are the ends of the fields' test IDs, which is why the ZIP code is called `address_zip`
 * here and not `zip`.
 */
const entries = { number: '4111111111111111', month: '7', year: '2039', cvv: '123', address_zip: '67496' };

/**
 * `changes` replaces single entries, `held` is the number of cards the customer already has, and
 * `asked` is one more action for the store before the screen is drawn.
 */
async function save(changes: Partial<typeof entries> = {}, held = 0, cardType = 'Visa', asked: AppAction = noAction()) {
  const store = startStore();
  const limit = { preferenceCategory: 'allowed.number.of.cards', description: '2' };
  store.dispatch(getAppPreferenceSuccessAction({ preferences: [limit] }));
  // The list of types holds a null as well, which the parsing must pass over to find the type
  // beside it.
  store.dispatch(
    card.getSupportedInAppCreditCardsSuccessAction({ cardTypes: [null, { cardType }], publicKey: 'a2V5' }),
  );
  store.dispatch(asked);
  const creditCards = Array.from({ length: held }, (_, id) => ({ userPaymentSourceId: id + 1 }));
  store.dispatch(card.getInAppCreditCardSuccessAction({ creditCards }));
  drawScreen(store, <AddInAppCreditCardScreen navigation={createTestNavigation().navigation} />);
  for (const [field, value] of Object.entries({ ...entries, ...changes })) {
    fireEvent.change(screen.getByTestId(`add_cc_${field}`), { target: { value } });
  }
  await userEvent.click(screen.getByRole('checkbox'));
  // Lets pending promises settle, so that the button is read in its final state.
  await act(async () => {});
  const button = screen.getByRole('button', { name: 'Save' });
  // Emptied right before the press, so that the list holds what Save caused and not what the
  // screen dispatched on opening.
  store.dispatched.length = 0;
  await act(async () => fireEvent.click(button));
  return { isOff: button.getAttribute('aria-disabled') === 'true', store };
}

it.each([
  ['a wrong check digit', { number: '4111111111111112' }, 'Please enter a valid credit card number.'],
  ['a month that has passed', { year: '2020' }, 'Please enter valid credit card Expiration date.'],
  ['half a ZIP code', { address_zip: '674' }, 'Please enter a valid ZIP code.'],
  ['a code of another brand', { cvv: '1234' }, 'Please check your entries and try again.'],
])('sends nothing with %s, and says so', async (_, changes, text) => {
  const { store } = await save(changes);
  expect(screen.queryByText(text)).not.toBeNull();
  expect(screen.queryByText('Please check your entries and try again.')).not.toBeNull();
  expect(store.dispatched).toEqual([]);
});

// In the first row a Visa number meets a gateway that takes only Discover; in the second, two
// cards are held and the limit is '2'.
it.each([
  ['of a brand that the gateway doesn’t take', 0, 'Discover', /type of card is not supported/],
  ['more than the customer may have', 2, 'Visa', /maximum number of cards/],
])('sends no card %s', async (_, held, supported, text) => {
  const { store } = await save({}, held, supported);
  expect(screen.queryByText(text)).not.toBeNull();
  expect(store.dispatched).toEqual([]);
});

// These numbers are turned down earlier than the entries above: Save is already off, and the
// reason is on the page.
it.each([
  ['9999999999999999', 'We don’t know this type of card.'],
  ['5555555555554443', 'Please check your card number.'],
])('knows why it can’t save %s yet', async (number, text) => {
  expect((await save({ number })).isOff).toBe(true);
  expect(screen.queryByText(text)).not.toBeNull();
});

// '7' is typed, and `card` already holds '07' when the screen passes it on. The extra action
// stands for another request of the app, which mustn't keep Save from working.
it('sends a month in two digits, as the gateway reads it, and waits for nothing else that the app asks', async () => {
  await save({}, 0, 'Visa', getAppPreferenceAction(true));
  expect(vi.mocked(provisionCard)).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ expiryMonth: '07', expiryYear: '2039' }),
    expect.anything(),
  );
});
