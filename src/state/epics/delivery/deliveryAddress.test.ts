/*
 * Runs the delivery address epics in a test store with mocked services, and checks both the
 * actions that come out and the state they leave. It follows the customer's path: suggestions for
 * a typed text, the nearest store for a chosen address, then the confirmation that sets up the
 * order. Where timing matters, the service returns a Subject, so that a test can put another
 * action between the wish and its reply.
 */
import { NEVER, of, Subject, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { NAVIGATE, navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { OPEN_MODAL } from '#/state/actions/app/modal';
import {
  clearAddressSearchResultsAction,
  confirmDeliveryLocationAction,
  type DeliveryConfirmation,
  getDeliveryLocationsAction,
  getDeliveryStoresNearestCurrentLocationAction,
  getNearestStoreAction,
  getNearestStoreSuccessAction,
  getRecentAddressFailureAction,
  type NearestStoreReply,
} from '#/state/actions/delivery/deliveryAddress';
import { loadMenuAction } from '#/state/actions/menu/menu';
import type { PlacePrediction, SuggestionsReply } from '#/state/actions/stores/placeSearch';
import { createSetOrderConfigurationEpic } from '#/state/epics/bag/orderSetup';
import { startStore } from '#/state/store.testing';
import {
  createConfirmDeliveryAddressEpic,
  createGetDeliveryLocationsEpic,
  createGetNearestCurrentStoreEpic,
  createGetNearestStoreEpic,
} from './deliveryAddress';

const library: PlacePrediction = {
  place_id: 'library',
  description: 'Library, 1310 Main Street, Larkmoor, KS, USA',
  types: ['establishment'],
  structured_formatting: { main_text: 'Library', secondary_text: '1310 Main Street, Larkmoor, KS, USA' },
};
const found = { placeId: library.place_id, address: library };
const formattedAddress = '1310 Main Street, Larkmoor, KS 67496, USA';
const nearest = { httpStatus: 200, addressId: 7, eta: 25, locations: [{ storeNumber: '01204' }] };
const saved = { addressId: 3, address: '1425 7th Avenue, Larkmoor' };

/**
 * Shortens actions to one word each, so that a whole sequence can be compared as a list of
 * strings.
 */
const namesOf = (actions: readonly AppAction[]) =>
  actions.map(action => {
    // Navigation and modals share one type for all routes and dialogs, so the route or the modal's
    // name tells more.
    if (action.type === NAVIGATE) return action.routeName;
    return action.type === OPEN_MODAL ? action.modalName : action.type;
  });

// The selection is either a found place or an earlier address, and the last column is the text to
// be shown. The name 'Library' is put before the formatted address; '1310 Main Street', with which
// that address already begins, isn't repeated. Without details the description of the prediction
// has to do.
it.each([
  [
    'a business by its name and address',
    found,
    { formattedAddress, displayName: { text: 'Library' } },
    `Library, ${formattedAddress}`,
  ],
  ['a house by its address', found, { formattedAddress, displayName: { text: '1310 Main Street' } }, formattedAddress],
  ['a place of which little is known by what was found', found, {}, library.description],
  ['an earlier address as it was', { addressId: 3, address: saved }, {}, saved.address],
])('finds who delivers, and calls %s', (_, selection, details, address) => {
  const find = vi.fn(() => of(nearest));
  const { dispatch, dispatched, getState } = startStore(createGetNearestStoreEpic(find));
  dispatch(getNearestStoreAction(selection, details));
  // The service takes a place id and an address id, and a selection fills just one of them:
  // 'library' and undefined, or undefined and 3.
  expect(find).toHaveBeenCalledExactlyOnceWith(...('placeId' in selection ? ['library', undefined] : [undefined, 3]));
  // The page is opened before the stores are put into the state; the list fixes this order.
  expect(namesOf(dispatched)).toEqual([
    'GET_NEAREST_STORE',
    'DeliveryAdditionalInformation',
    'GET_NEAREST_STORE_SUCCESS',
  ]);
  expect(getState().addressSearch).toMatchObject({
    selectedDeliveryAddress: { address },
    nearestStore: { addressId: 7, eta: 25, locations: [{ storeNumber: '01204' }] },
    isLoading: false,
  });
});

/**
 * Makes the reply fail with an object in the form of an API error. The code in it decides which
 * explanation follows.
 */
const refusal = (error: string) => throwError(() => ({ error, description: 'No', displayType: 'Custom Dialog' }));

// Two codes have a page of their own, and the other failures end in the common dialog. A 204 reply
// raises no error by itself; it fails because it has no locations.
it.each([
  ['out of reach', refusal('IAD2040'), 'AddressNotInRange'],
  ['too late', refusal('IAD2041'), 'DeliveryUnavailable'],
  ['refused for another reason', refusal('VE400'), 'ERROR_MODAL'],
  [
    'without a network',
    throwError(() => ({ error: 'Error-0', description: '', displayType: 'Ignore' })),
    'ERROR_MODAL',
  ],
  ['answered with nothing', of({ httpStatus: 204 }), 'ERROR_MODAL'],
])('explains an address that is %s', (_, answer, explanation) => {
  const { dispatch, dispatched, getState } = startStore(createGetNearestStoreEpic(() => answer));
  dispatch(getNearestStoreAction(found, {}));
  // The failure comes before its explanation, so the state has stopped loading by the time the
  // page or dialog opens.
  expect(namesOf(dispatched)).toEqual(['GET_NEAREST_STORE', 'GET_NEAREST_STORE_FAILURE', explanation]);
  expect(getState().addressSearch.isLoading).toBe(false);
});

// Both failures concern the same part of the state. The later one, about the earlier addresses,
// mustn't replace IAD2040, which the customer is still reading about.
it('goes on explaining a refusal when the earlier addresses fail to come after it', () => {
  const { dispatch, getState } = startStore(createGetNearestStoreEpic(() => refusal('IAD2040')));
  dispatch(getNearestStoreAction(found, {}));
  dispatch(getRecentAddressFailureAction({ error: 'Error-0', description: 'Gone' }));
  expect(getState().addressSearch.error?.error).toBe('IAD2040');
});

it.each([
  ['a found address', getNearestStoreAction(found, {})],
  ['the phone’s own', getDeliveryStoresNearestCurrentLocationAction('here', formattedAddress)],
])('leads nobody on from %s who has left the search meanwhile', (_, wish) => {
  // One Subject serves both epics, but only the one that listens for the row's wish subscribes to
  // it.
  const reply = new Subject<NearestStoreReply & { httpStatus: number }>();
  const { dispatch, dispatched, getState } = startStore(
    createGetNearestStoreEpic(() => reply),
    createGetNearestCurrentStoreEpic(() => reply),
  );
  dispatch(wish);
  // The search empties its field whenever it is left, be it by a link.
  dispatch(clearAddressSearchResultsAction());
  // The answer comes after the field was emptied, so neither a page nor a success may follow it.
  reply.next(nearest);
  expect(namesOf(dispatched)).toEqual([wish.type, 'CLEAR_ADDRESS_SEARCH_RESULTS']);
  expect(getState().addressSearch.isLoading).toBe(false);
});

// The reply holds a prediction that would be shown if the request were still listened to; the list
// has to stay empty.
it('shows nothing of what an emptied field had asked for', () => {
  const reply = new Subject<SuggestionsReply & { httpStatus: number }>();
  const { dispatch, getState } = startStore(createGetDeliveryLocationsEpic(() => reply));
  dispatch(getDeliveryLocationsAction('lib'));
  dispatch(clearAddressSearchResultsAction());
  reply.next({ httpStatus: 200, predictions: [library] });
  expect(getState().addressSearch.predictions).toEqual([]);
});

const confirmation: DeliveryConfirmation = {
  addressId: 7,
  address: formattedAddress,
  secondaryAddress: '',
  mobilePhoneNumber: '7855550142',
  receiveTextMessages: true,
  deliveryInstructions: 'Leave it at the door',
  isContactlessDelivery: true,
};

// A row gives the stores found earlier, the gateway's answer and the actions expected after the
// confirmation. A refusal and a lost answer differ in the last step: after a lost one nobody knows
// whether the address was taken, so the summary of the order is loaded.
it.each([
  [
    'sets the order up once the gateway knows the door',
    [{ storeNumber: '01204' }],
    of({ httpStatus: 200 }),
    [
      'CLEAR_MENU',
      'CONFIRM_DELIVERY_LOCATION_SUCCESS',
      'SET_TEMPORARY_ORDER_DELIVERY_METHOD',
      'SET_TEMPORARY_ORDER_STORE',
      'SET_ORDER_CONFIGURATION',
    ],
  ],
  [
    'leaves the order alone when the gateway refuses',
    [{ storeNumber: '01204' }],
    refusal('VE400'),
    ['CONFIRM_DELIVERY_LOCATION_FAILURE', 'ERROR_MODAL'],
  ],
  [
    'looks where the order goes when the gateway’s answer is lost',
    [{ storeNumber: '01204' }],
    throwError(() => ({ error: 'Error-0', description: 'Gone', displayType: 'Ignore' })),
    ['CONFIRM_DELIVERY_LOCATION_FAILURE', 'ERROR_MODAL', 'LOAD_ORDERING_SUMMARY'],
  ],
  ['says that nobody delivers, and asks no gateway', [], NEVER, ['CONFIRM_DELIVERY_LOCATION_FAILURE', 'ERROR_MODAL']],
])('%s', (_, stores, answer, expected) => {
  const { dispatch, dispatched, getState } = startStore(createConfirmDeliveryAddressEpic(() => answer));
  const locations = stores.map(store => ({ ...store, coords: null, isFavorite: false, nearest: false }));
  // The confirmation takes its store and delivery time from the state, so the result of a search
  // has to be there first.
  dispatch(getNearestStoreSuccessAction({ addressId: 7, eta: 25, locations }, formattedAddress));
  dispatch(confirmDeliveryLocationAction(confirmation));
  // Leaves out the two actions that the test itself has dispatched.
  expect(namesOf(dispatched).slice(2)).toEqual(expected);
  // Whatever fails from here on, the order is shown to go where the gateway has it go.
  const isConfirmed = expected.includes('CONFIRM_DELIVERY_LOCATION_SUCCESS');
  // The address reaches the summary with the success of the confirmation, not with the wish, so
  // the failing rows find undefined.
  expect(getState().orderingSummary.delivery?.deliveryAddress).toBe(isConfirmed ? formattedAddress : undefined);
});

it.each([
  ['leads on to the menu of who waits for it', [], false],
  [
    'only loads the menu of who has gone elsewhere before the gateway knew the door',
    [navigateAction(to('RecentOrders'))],
    true,
  ],
])('%s', (_, meanwhile, reloadMenuOnly) => {
  // Leaves the confirmation open until the customer has had time to go elsewhere.
  const reply = new Subject<{ httpStatus: number }>();
  // The second epic takes up the SET_ORDER_CONFIGURATION that the first one sends, and so carries
  // the flag on to the loading of the menu.
  const { dispatch, dispatched } = startStore(
    createConfirmDeliveryAddressEpic(() => reply),
    createSetOrderConfigurationEpic(() => of({ httpStatus: 200 })),
  );
  const store = { storeNumber: '01204', coords: null, isFavorite: false, nearest: false };
  dispatch(getNearestStoreSuccessAction({ addressId: 7, eta: 25, locations: [store] }, formattedAddress));
  dispatch(confirmDeliveryLocationAction(confirmation));
  for (const action of meanwhile) dispatch(action);
  reply.next({ httpStatus: 200 });
  // Without navigation the flag is false and the customer is led to the menu. After the visit to
  // RecentOrders it is true, and the menu is loaded without leading anyone away from there.
  expect(dispatched).toContainEqual(loadMenuAction(reloadMenuOnly));
});
