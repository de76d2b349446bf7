/*
 * Tests the page that changes the payment method against a real store with the epics for loading
 * the methods and adding a card, whose requests are replaced by observables. The first test checks
 * which method stays ticked when a card is saved in the background, the second when a further gift
 * card is offered.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { of, Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { ScreenName } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { setSelectedFuelStoreAction } from '#/state/actions/fuel/fuel';
import { getFuelPaymentMethodsAction, setFuelPaymentMethodAction } from '#/state/actions/fuel/fuelPayment';
import { addInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import { inAppCard } from '#/state/actions/pay/creditCard.testing';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { createGetFuelPaymentMethodsEpic } from '#/state/epics/fuel/fuel';
import { createAddInAppCreditCardEpic } from '#/state/epics/pay/creditCard';
import { startStore } from '#/state/store.testing';
import { FuelChangePaymentMethodScreen } from './ChangePaymentMethod';

const paymentMethods = {
  giftCard: [
    { giftCardID: 1, paymentMethodId: 1, balance: 10, alias: 'Road trips', defaultFlag: true },
    { giftCardID: 2, paymentMethodId: 1, balance: 10, alias: 'From Dad' },
  ],
  creditCards: [{ userPaymentSourceId: 5, paymentMethodId: 4, description: 'Visa...1111' }],
};
/**
 * The same answer serves each load, so the credit card with source 5 is in the list from the
 * start. The id that the saving returns below points to it.
 */
const reply = { paymentMethods, paymentMethodGrants: { payByCreditCard: true }, httpStatus: 200 };

it.each([
  ['the new card', undefined, /1111/],
  ['another that is chosen while a new card is being saved', /From Dad/, /From Dad/],
])('keeps %s', async (_, chosen, kept) => {
  // A subject instead of a finished answer holds the saving open, so that a choice can be made
  // before it ends.
  const saved = new Subject<{ userPaymentSourceId: number; httpStatus: number }>();
  const store = startStore(
    createGetFuelPaymentMethodsEpic(() => of(reply)),
    createAddInAppCreditCardEpic(() => saved),
  );
  store.dispatch(setSelectedFuelStoreAction({ storeNumber: '1', isNewJersey: false }));
  store.dispatch(getFuelPaymentMethodsAction());
  const [roadTrips] = store.getState().fuel.paymentMethods;
  // Makes a method the order's own first. The page chooses that one again on each tap, which is
  // the step the second case depends on.
  if (roadTrips) store.dispatch(setFuelPaymentMethodAction(roadTrips));
  drawScreen(store, <FuelChangePaymentMethodScreen navigation={createTestNavigation().navigation} />);
  act(() => void store.dispatch(addInAppCreditCardAction(inAppCard, ScreenName.FUEL)));
  // The tap falls between the start of the saving and its answer. In the first case there is none,
  // and the new card may take over.
  if (chosen) fireEvent.click(screen.getByRole('radio', { name: chosen }));
  // Only now does the card count as saved, under the id of the Visa ending in 1111.
  act(() => saved.next({ userPaymentSourceId: 5, httpStatus: 200 }));
  expect(screen.queryByRole('radio', { name: kept, checked: true })).not.toBeNull();
});

// The wallet holds two gift cards: a limit of 3 leaves room for one more, a limit of 2 for none.
it.each([
  ['to a wallet with room for it', '3', true],
  ['to no full one', '2', false],
])('offers a further gift card %s', (_, description, isOffered) => {
  const store = startStore(createGetFuelPaymentMethodsEpic(() => of(reply)));
  // The limit is in the store before the methods are loaded and the page is drawn.
  store.dispatch(getAppPreferenceSuccessAction({ preferences: [{ preferenceCategory: 'total.limit', description }] }));
  store.dispatch(setSelectedFuelStoreAction({ storeNumber: '1', isNewJersey: false }));
  store.dispatch(getFuelPaymentMethodsAction());
  drawScreen(store, <FuelChangePaymentMethodScreen navigation={createTestNavigation().navigation} />);
  // The query gives null instead of throwing, so one line checks both the offered and the missing
  // button.
  expect(screen.queryByRole('button', { name: /Add a Gift Card/ }) !== null).toBe(isOffered);
});
