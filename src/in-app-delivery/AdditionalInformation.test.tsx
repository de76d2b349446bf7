/*
 * Tests the screen that gathers the last details of a delivery, from what it begins with to what
 * it sends. The address and the phone number are put into the store first, as earlier steps would
 * have left them, and the screen is then used through its labels and buttons. What was confirmed
 * is read from the store's dispatched actions. The loading display is drawn beside the screen
 * because the last test needs the back button to be held while a request runs.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { LoadingDisplay } from '#/navigation/monitors/LoadingDisplay';
import { createTestNavigation } from '#/router/screen.testing';
import {
  confirmDeliveryLocationFailureAction,
  getNearestStoreSuccessAction,
} from '#/state/actions/delivery/deliveryAddress';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { startStore } from '#/state/store.testing';
import { AdditionalInformationScreen } from './AdditionalInformation';

/**
 * By default there is an address but no phone number, so a test that doesn't give one begins with
 * the button off.
 */
function open({ phoneNumber = '', address = '12 Elm St' } = {}) {
  const store = startStore();
  store.dispatch(loadCustomerHomeSuccessAction({ phoneNumber }));
  store.dispatch(getNearestStoreSuccessAction({ addressId: 7, eta: 25, locations: [] }, address));
  // Drops the preparing actions, so that the tests can compare the whole list with what the screen
  // itself sends.
  store.dispatched.length = 0;
  drawScreen(
    store,
    <>
      <AdditionalInformationScreen navigation={createTestNavigation().navigation} />
      <LoadingDisplay />
    </>,
  );
  return store;
}

const confirm = () => screen.getByRole('button', { name: 'Confirm and View Menu' });
/**
 * The button is marked as off through aria-disabled, so the disabled property would tell nothing
 * here.
 */
const isOff = () => confirm().getAttribute('aria-disabled') === 'true';
const phoneField = () => screen.getByLabelText<HTMLInputElement>('Mobile Phone Number (Required)');
const typePhone = (value: string) => fireEvent.change(phoneField(), { target: { value } });

// Punctuation and a leading +1 don't spoil a known number, while a missing address keeps the
// button off even with a good one.
it.each([
  ['a number with punctuation', { phoneNumber: '785-555-0142' }, false],
  ['a number with its country', { phoneNumber: '+17855550142' }, false],
  ['no number', {}, true],
  ['no address', { phoneNumber: '7855550142', address: '' }, true],
])('begins with %s', (_, known, expected) => {
  open(known);
  expect(isOff()).toBe(expected);
});

it('tells the driver what was chosen, in words where nothing was typed', () => {
  const store = open({ phoneNumber: '(785) 555-0142' });
  // The blank at the end is there on purpose: the driver gets "4b".
  fireEvent.change(screen.getByLabelText('Apartment/Building/Floor'), { target: { value: '4b ' } });
  fireEvent.click(screen.getByRole('radio', { name: 'Hand it to me' }));
  fireEvent.click(confirm());
  // With no instructions typed, the chosen option is sent as a sentence, and the same choice makes
  // the delivery not contactless.
  expect(store.dispatched).toMatchObject([
    {
      deliveryLocation: {
        addressId: 7,
        address: '12 Elm St',
        secondaryAddress: '4b',
        mobilePhoneNumber: '7855550142',
        receiveTextMessages: true,
        deliveryInstructions: 'Hand it to me.',
        isContactlessDelivery: false,
      },
    },
  ]);
});

it('gives the driver the customer’s own words, without the blank that a keyboard puts behind them', () => {
  const store = open({ phoneNumber: '7855550142' });
  fireEvent.change(screen.getByLabelText('Delivery Instructions'), { target: { value: 'Ring twice ' } });
  fireEvent.click(confirm());
  expect(store.dispatched).toMatchObject([{ deliveryLocation: { deliveryInstructions: 'Ring twice' } }]);
});

// "Apartment 4b" has 12 characters and fits into 20; "Building C, Apartment 12" has 24. Twelve
// characters repeated 21 times make 252, past the 240 for instructions.
it.each([
  ['Apartment/Building/Floor', 'Apartment 4b', []],
  ['Apartment/Building/Floor', 'Building C, Apartment 12', ['Only 20 characters fit here.']],
  ['Delivery Instructions', 'Ring twice. '.repeat(21), ['Only 240 characters fit here.']],
])('says whether all of an entry fits: %s, %s', async (field, entry, notes) => {
  open();
  await userEvent.click(screen.getByLabelText(field));
  await userEvent.paste(entry);
  expect(screen.queryAllByText(/characters fit here/).map(({ textContent }) => textContent)).toEqual(notes);
});

// Both entries hold eleven digits with the country's 1 in front; the ten behind it are what is
// sent.
it.each(['1 785 555 0123', '+17855550123'])('gives the driver the number that was pasted as "%s"', async pasted => {
  const store = open();
  const user = userEvent.setup();
  await user.click(phoneField());
  await user.paste(pasted);
  await user.click(confirm());
  expect(store.dispatched).toMatchObject([{ deliveryLocation: { mobilePhoneNumber: '7855550123' } }]);
});

// The number has ten digits but begins with 0, so counting them isn't enough to refuse it.
it('sends no number that nobody can have, and lets it be mended', () => {
  const store = open();
  typePhone('0785555014');
  fireEvent.click(confirm());
  // Confirming sends nothing at all; the note and the button that goes off are the whole answer.
  expect(store.dispatched).toEqual([]);
  screen.getByText('Please enter a valid phone number.');
  expect(isOff()).toBe(true);
  // A new entry turns the button on again without another confirmation.
  typePhone('7855550142');
  expect(isOff()).toBe(false);
});

it('has the back button wait while the order is sent to the address', () => {
  const store = open({ phoneNumber: '7855550142' });
  // Escape plays the part of the back button here.
  const pressBack = () => fireEvent.keyDown(window, { key: 'Escape' });
  const didGoBack = () => store.dispatched.some(({ type }) => type === 'BACK');
  fireEvent.click(confirm());
  pressBack();
  expect(didGoBack()).toBe(false);
  // The failure ends the request. It is dispatched from outside the screen, so act is needed for
  // the drawing to catch up before the next press.
  act(() => store.dispatch(confirmDeliveryLocationFailureAction({ error: 'VE400', description: 'No' })));
  pressBack();
  // The first press was dropped and not kept for later, or the list would have to be read
  // differently: this BACK comes after the second one.
  expect(didGoBack()).toBe(true);
});
