/*
 * Tests the last page before the pump is switched on: when its button is off and why, which sum it
 * promises, when it asks for the payment methods again and what it sends once the phone's wallet
 * has answered. `open` draws the page on a store with a station, a pump number and a first answer,
 * and the tests then read the recorded actions or the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Activity } from 'react';
import { expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { wallets } from '#/platform/wallets';
import { createTestNavigation } from '#/router/screen.testing';
import {
  type FuelPaymentMethodsReply,
  parseFuelPaymentMethods,
  setFuelPumpNumberAction,
  setSelectedFuelStoreAction,
} from '#/state/actions/fuel/fuel';
import {
  getFuelPaymentMethodsFailureAction,
  getFuelPaymentMethodsSuccessAction,
} from '#/state/actions/fuel/fuelPayment';
import { trackComponentFuelPaymentConfirmation } from '#/state/analytics/fuel';
import { startStore } from '#/state/store.testing';
import { FuelRewardsPaymentScreen } from './FuelRewardsPayment';

// With `spy` the functions keep their own code and only record their calls.
vi.mock('#/state/analytics/fuel', { spy: true });

type Methods = FuelPaymentMethodsReply['paymentMethods'];

/**
 * Gives the buttons $20, $50 and Fill Up, the last worth 75, which is also the order's amount
 * after each answer.
 */
const fuelProperties = { maxFillup: 75, presets: [5, 10, 20, 30, 40, 50] };
const giftCard = { giftCardID: 5, paymentMethodId: 1, giftCardNumber: '4321', balance: 10 };
const googlePay = { paymentMethodId: 3, defaultFlag: true };

/**
 * The order matters: the station comes before the pump number, since choosing a station drops the
 * number, as a test below shows.
 */
function open(paymentMethods: Methods) {
  const store = startStore();
  store.dispatch(setSelectedFuelStoreAction({ storeNumber: '1', isNewJersey: false }));
  store.dispatch(setFuelPumpNumberAction('7'));
  const { navigation } = createTestNavigation();
  // An object, because `isFocused` reads it at the time of the call. A test can so lead the
  // customer away without any navigation.
  const place = { isShown: true };
  const page = <FuelRewardsPaymentScreen navigation={{ ...navigation, isFocused: () => place.isShown }} />;
  const { rerender } = drawScreen(store, <Activity>{page}</Activity>);
  // Hiding an `Activity` ends the effects of the page and showing it starts them again, while its
  // state is kept. That is how a short loss of the network looks to the page.
  const loseNetwork = () => {
    for (const mode of ['hidden', 'visible'] as const) rerender(<Activity mode={mode}>{page}</Activity>);
  };
  const load = (methods = paymentMethods) => {
    const grants = { payByCreditCard: true };
    const reply = { paymentMethods: methods, paymentMethodGrants: grants, fuelProperties };
    act(() => void store.dispatch(getFuelPaymentMethodsSuccessAction(parseFuelPaymentMethods(reply, true))));
  };
  load();
  // Emptied in place, because the store goes on writing to this same array. From here on it holds
  // only what the test itself brings about.
  store.dispatched.length = 0;
  return { ...store, load, place, loseNetwork };
}

/**
 * A function, so that each check looks up the button as it is at that moment.
 */
const activate = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Activate Pump' });
const isChosen = (amount: string) =>
  screen.getByRole('radio', { name: `Select fuel amount ${amount}` }).getAttribute('aria-checked');

// Two gift cards without a default leave the choice open, whereas a single one is taken by itself.
// The other cases use that to get a bad card chosen without a tap.
it.each<[string, Methods, string]>([
  ['nothing was chosen', { giftCard: [giftCard, { ...giftCard, giftCardID: 6 }] }, 'Choose how to pay first.'],
  ['the gift card is empty', { giftCard: [{ ...giftCard, balance: 0 }] }, 'This gift card is empty.'],
  ['the gift card is locked', { giftCard: [{ ...giftCard, isLocked: true }] }, 'This gift card is locked.'],
  [
    'the credit card has expired',
    { creditCards: [{ userPaymentSourceId: 5, paymentMethodId: 4, expiryDate: '2020-01-01T00:00:00Z' }] },
    'This card has expired.',
  ],
])('keeps the pump off, says why and offers another way to pay, while %s', (_, methods, reason) => {
  const { load } = open(methods);
  expect(activate().disabled).toBe(true);
  expect(document.body.textContent).toContain(reason);
  // The lookup throws if the heading is missing, so it is a check in itself.
  screen.getByRole('heading', { name: 'Add a Payment Method:' });
  load({ giftCard: [giftCard] });
  expect(activate().disabled).toBe(false);
});

it('keeps the pump off where its number isn’t known, since another store was chosen', () => {
  const { dispatch, load } = open({ giftCard: [giftCard] });
  act(() => void dispatch(setSelectedFuelStoreAction({ storeNumber: '2', isNewJersey: false })));
  // The methods are loaded again so that the way to pay is in order and only the pump number can
  // be what is missing.
  load();
  expect(activate().disabled).toBe(true);
});

// The card holds $10, so the footer stays at $10.00 both for the fill-up of 75 and for the chosen
// $20.
it('names all that the press does, and no more than a gift card holds', () => {
  open({ giftCard: [giftCard] });
  expect(document.body.textContent).toContain('Up to $10.00');
  fireEvent.click(screen.getByRole('radio', { name: 'Select fuel amount $20' }));
  expect(document.body.textContent).toContain('Up to $10.00');
  screen.getByLabelText('Ends in xx4321');
});

it('offers another try in place of ways to pay that may have changed', () => {
  const { dispatch, dispatched } = open({ giftCard: [giftCard] });
  act(() => void dispatch(getFuelPaymentMethodsFailureAction({ error: 'Error-0' })));
  expect(screen.queryByRole('button', { name: 'Activate Pump' })).toBeNull();
  // The button of the page that replaced the content, whose press has to send the request anew.
  press('Try Again');
  expect(dispatched.at(-1)?.type).toBe('GET_FUEL_PAYMENT_METHODS');
});

it('shows the amount of the order, also when an answer has brought it back', () => {
  const { load } = open({ giftCard: [giftCard] });
  fireEvent.click(screen.getByRole('radio', { name: 'Select fuel amount $20' }));
  expect([isChosen('$20'), isChosen('Fill Up')]).toEqual(['true', 'false']);
  // A new answer sets the order back to 75, and the lit button has to follow it instead of
  // remembering the tap.
  load();
  expect([isChosen('$20'), isChosen('Fill Up')]).toEqual(['false', 'true']);
});

it('asks anew after a time without a network only where no answer came: the chosen amount would go with it', () => {
  const { dispatch, dispatched, loseNetwork } = open({ giftCard: [giftCard] });
  loseNetwork();
  // The answer had come, so the return of the page must not send anything.
  expect(dispatched).toEqual([]);
  act(() => void dispatch(getFuelPaymentMethodsFailureAction({ error: 'Error-0' })));
  loseNetwork();
  expect(dispatched.at(-1)?.type).toBe('GET_FUEL_PAYMENT_METHODS');
});

// Closing the wallet is the customer's own decision and brings up no message, while a failure
// opens exactly one. The recorded amount of 75 is the fill-up, since no button was pressed.
it.each([
  ['closed', 'PAYMENT_CANCELLED', []],
  ['failed', 'PAYMENT_FAILED', [{ type: 'OPEN_MODAL', modalProps: { title: 'Google Pay Error' } }]],
])('switches nothing on when the wallet has %s, and records the press all the same', async (_, code, told) => {
  vi.spyOn(wallets.googlePay, 'isGooglePaySetup').mockResolvedValue(true);
  vi.spyOn(wallets.googlePay, 'requestPayment').mockRejectedValue(Object.assign(new Error('No'), { code }));
  const { dispatched } = open({ googlePay });
  // The spy is shared by all tests in this file, so earlier presses would spoil the count of one.
  vi.mocked(trackComponentFuelPaymentConfirmation).mockClear();
  // The asynchronous `act` also waits for the promises behind the press, up to the wallet's
  // refusal.
  await act(async () => void fireEvent.click(activate()));
  const types = dispatched.map(({ type }) => type);
  expect(types).not.toContain('AUTHORIZE_FUEL_PAYMENT');
  expect(dispatched.filter(({ type }) => type === 'OPEN_MODAL')).toMatchObject(told);
  expect(trackComponentFuelPaymentConfirmation).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ pump_number: '7', payment_method: 'google pay', fuel_amount: 75 }),
  );
});

/** A wallet that pays as soon as it is told to. */
function openWallet() {
  // Does nothing until the page asks for a payment, which puts the real `resolve` in its place.
  // The test therefore has to press the button before it calls the returned function.
  let pay = (_: string) => {};
  vi.spyOn(wallets.googlePay, 'isGooglePaySetup').mockResolvedValue(true);
  vi.spyOn(wallets.googlePay, 'requestPayment').mockImplementation(
    () =>
      new Promise(resolve => {
        pay = resolve;
      }),
  );
  return () => act(async () => pay(JSON.stringify({ tokenizationData: { token: 'token' } })));
}

it('sends what was on the screen when the wallet opened', async () => {
  const pay = openWallet();
  const { dispatch, dispatched } = open({ googlePay });
  fireEvent.click(screen.getByRole('radio', { name: 'Select fuel amount $20' }));
  await act(async () => void fireEvent.click(activate()));
  // Another station is chosen while the wallet is open. The order sent must still be the one from
  // the press, with station 1 and $20, as the customer agreed to that.
  act(() => void dispatch(setSelectedFuelStoreAction({ storeNumber: '2', isNewJersey: false })));
  await pay();
  expect(dispatched.find(({ type }) => type === 'AUTHORIZE_FUEL_PAYMENT')).toMatchObject({
    fuelOrder: { selectedFuelStore: { storeNumber: '1' }, fuelingDollarAmount: 20 },
    mobilePayData: { paymentData: 'token' },
  });
});

it('switches nothing on for a customer who was led away while the wallet was open', async () => {
  const pay = openWallet();
  const { dispatched, place } = open({ googlePay });
  await act(async () => void fireEvent.click(activate()));
  // The wallet still pays and its token is still resolved, but the page is no longer in front, and
  // so the pump must stay off.
  place.isShown = false;
  await pay();
  const types = dispatched.map(({ type }) => type);
  expect(types).toContain('RESOLVE_GOOGLE_PAY_TOKEN');
  expect(types).not.toContain('AUTHORIZE_FUEL_PAYMENT');
});
