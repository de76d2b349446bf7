/*
 * Fails page loads after a delay and checks whether a dialog opens, depending on whether the
 * customer is still on the page that asked. A helper starts a store with the loading epics, leaves
 * the chosen load hanging, may move the customer to another page, and then lets the load fail. It
 * returns the modal's active flag, so a case comes down to one boolean for staying and one for
 * leaving. The move has to come between the dispatch and the failure, or there would be no change
 * of page to notice.
 */
import { of, Subject } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { getRecentAddressAction } from '#/state/actions/delivery/deliveryAddress';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { searchMenuItemsAction } from '#/state/actions/menu/menuSearch';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { getInAppCreditCardsAction, getSupportedInAppCreditCardsAction } from '#/state/actions/pay/creditCard';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { getStoreDeliveryDetailsAction, getStoreDetailAction } from '#/state/actions/stores/storeDetails';
import { getRecentStoresAction, getStoresAction } from '#/state/actions/stores/stores';
import { startStoreAt } from '#/state/store.testing';
import { createGetRecentAddressEpic } from './delivery/deliveryAddress';
import { createLoadMenuEpic } from './menu/menu';
import { createSearchMenuItemsEpic } from './menu/menuSearch';
import { createGetCheckoutDetailsEpic } from './pay/checkoutDetails';
import { createGetInAppCreditCardsEpic, createGetSupportedInAppCreditCardsEpic } from './pay/creditCard';
import { createEditDefaultPaymentMethodEpic } from './pay/paymentMethod';
import { createGetStoreDeliveryDetailsEpic, createGetStoreDetailEpic } from './stores/storeDetails';
import { createGetRecentStoresEpic, createGetStoresEpic } from './stores/stores';

// Vitest runs the returned function after each test, so the real clock comes back even when a test
// fails.
beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

const town = { latitude: 38.76, longitude: -97.45 };

/** Loads something on a page, and lets the load fail later. Returns whether a dialog says so. */
function isTold(load: AppAction, { isLeft = false, isCustomer = true } = {}) {
  // The loading services share this Subject. It stays silent until it is made to fail, which
  // leaves time to move the customer while the load is open.
  const answer = new Subject<never>();
  const place = { index: 1, routes: ['Home', 'SelectStore'].map(name => ({ routeName: name, key: name })) };
  const { dispatch, getState } = startStoreAt(
    place,
    createGetStoresEpic(
      () => of(undefined),
      () => answer,
      () => answer,
    ),
    createGetRecentStoresEpic(() => answer),
    createGetStoreDetailEpic(() => answer),
    createSearchMenuItemsEpic(() => answer),
    createLoadMenuEpic(() => answer),
    createGetStoreDeliveryDetailsEpic(() => answer),
    createGetRecentAddressEpic(() => answer),
    createEditDefaultPaymentMethodEpic(() => answer),
    createGetCheckoutDetailsEpic(() => answer),
    createGetInAppCreditCardsEpic(() => answer),
    createGetSupportedInAppCreditCardsEpic(() => answer),
  );
  dispatch(initializeSuccessAction({ authorized: isCustomer }));
  dispatch(confirmOrderSetupAction(DeliveryMethods.CURBSIDE, { coords: null, storeNumber: '00571' }));
  dispatch(load);
  vi.runAllTimers();
  // Changing the object in place moves the customer from SelectStore (index 1) to Home (index 0)
  // without dispatching an action.
  if (isLeft) place.index = 0;
  answer.error({ error: 'SE500', displayType: 'Custom Dialog' });
  const rest = { isLoading: false };
  // Whether or not a dialog opens, none of these slices may still be loading, or its page would go
  // on waiting.
  expect(getState()).toMatchObject({ stores: rest, storeDetails: rest, menu: rest, menuSearch: rest });
  return getState().modal.isActive;
}

it.each([
  ['stores', getStoresAction(true, town), {}],
  ['a guest’s stores', getStoresAction(true, town), { isCustomer: false }],
  ['the recent stores', getRecentStoresAction()],
  ['a store', getStoreDetailAction('00571', true)],
  ['the menu', loadMenuAction(false)],
  ['what was searched for', searchMenuItemsAction('club', '00571')],
  ['the ways to get an order', getStoreDeliveryDetailsAction('00571')],
  ['the recent addresses', getRecentAddressAction()],
  ['the ways to pay', getPaymentMethodsAction()],
  ['the cards for checkout', getCheckoutDetailsAction()],
  ['the cards for orders', getInAppCreditCardsAction()],
  ['what a new card needs', getSupportedInAppCreditCardsAction()],
])('tells only who is still there that %s can’t be loaded', (_, load, who = {}) => {
  // Each load runs in two separate stores. The spread keeps a guest a guest in the second run, so
  // that leaving is the one difference.
  expect([isTold(load, who), isTold(load, { ...who, isLeft: true })]).toEqual([true, false]);
});

// The same load as in the first row of the table, but marked as unseen: even a customer who stays
// gets no dialog.
it('says nothing of a search that nobody has asked for', () =>
  expect(isTold(unseen(getStoresAction(true, town)))).toBe(false));
