/*
 * Drives the address search through a real store and a served network, and judges it by what is
 * drawn, dispatched and sent. The open helper sets up one page and returns the handles for it:
 * actions stand in for answers of the state, and navigation events are told by hand. Where a test
 * dispatches a success or failure itself, it fixes the moment at which the page learns of it.
 * Checks and geocoding run through the served answers instead, so those tests wait for the result.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Activity } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { LocationGrant } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  deviceLocationPermissionSuccessAction,
  getDeviceCoordinatesSuccessAction,
} from '#/state/actions/app/deviceSettings';
import {
  getDeliveryLocationsFailureAction,
  getDeliveryLocationsSuccessAction,
  getNearestStoreSuccessAction,
  getRecentAddressFailureAction,
  getRecentAddressSuccessAction,
  updateDeliveryAddressEditModeAction,
} from '#/state/actions/delivery/deliveryAddress';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import { serve, startStore } from '#/state/store.testing';
import { DeliveryLocationScreen } from './DeliveryLocation';

// Globals stubbed in one test would otherwise go on into the next.
afterEach(() => vi.unstubAllGlobals());

/**
 * The description holds both the name and the street, which lets a test tell whether the check was
 * sent the full text or only a part.
 */
const market: PlacePrediction = {
  place_id: 'market',
  description: 'Corner Market, 12 Elm St, Larkmoor, KS, USA',
  types: ['establishment'],
  structured_formatting: { main_text: 'Corner Market', secondary_text: '12 Elm St, Larkmoor, KS, USA' },
};

/**
 * A place without an address gives an empty geocoding result, just as an unknown position does.
 */
type Place = { lat: string; address?: string };

/** Answers the place services: how exact an address is, and which one lies where. */
function open({ granularity = 'PREMISE', places = [] }: { granularity?: string; places?: Place[] } = {}) {
  // The order of the cases counts: validation is answered first, then geocoding, and whatever is
  // left gets the details of a place.
  const sent = serve(({ url }) => {
    if (url.includes('validateAddress')) {
      return { body: { result: { verdict: { validationGranularity: granularity } } } };
    }
    // Compares only the start of the coordinates, so 38.8 finds its place whatever longitude
    // follows.
    const found = places.find(({ lat }) => url.includes(`latlng=${lat}`));
    if (!url.includes('geocode')) return { body: { formattedAddress: '12 Elm St, Larkmoor, KS 67496, USA' } };
    return { body: { results: found?.address ? [{ formatted_address: found.address, place_id: found.lat }] : [] } };
  });
  const store = startStore();
  const { navigation, tell } = createTestNavigation();
  const page = <DeliveryLocationScreen navigation={navigation} />;
  // The Activity is there from the start, so that cover can hide and show the same page without
  // mounting a new one.
  const { rerender } = drawScreen(store, <Activity>{page}</Activity>);
  // All actions of one call share a single act, so the page is drawn after the last of them and
  // not in between.
  const dispatch = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => {
      for (const action of actions) store.dispatch(action);
    });
  return {
    store,
    sent,
    dispatch,
    tell: (event: 'didFocus' | 'willBlur') => act(() => tell(event)),
    cover: (isCovered: boolean) => rerender(<Activity mode={isCovered ? 'hidden' : 'visible'}>{page}</Activity>),
  };
}

const field = () => screen.getByTestId<HTMLInputElement>('address');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
/**
 * Reads the record at the moment of the call, so it has to be called again after each step.
 */
const typesOf = ({ store }: ReturnType<typeof open>) => store.dispatched.map(action => action.type);

// Two characters search for nothing. The third may be a space, as the length is taken untrimmed,
// and emptying the field clears the results instead of searching.
it('searches from the third letter on', () => {
  const page = open();
  type('12');
  expect(typesOf(page)).not.toContain('GET_ADDRESS_SUGGESTIONS');
  type('12 ');
  type('');
  expect(typesOf(page).slice(-2)).toEqual(['GET_ADDRESS_SUGGESTIONS', 'CLEAR_ADDRESS_SEARCH_RESULTS']);
});

// Only a sensible range is checked, so the limit itself can change without breaking the test.
it('takes no more text than an address can have', () => {
  open();
  expect(field().maxLength).toBeGreaterThan(0);
  expect(field().maxLength).toBeLessThan(1000);
});

it('checks a business by its name and its address, and then asks who delivers there', async () => {
  const page = open();
  type('corner');
  page.dispatch(getDeliveryLocationsSuccessAction({ predictions: [market] }));
  const row = screen.getByRole('button', { name: /^Corner Market/ });
  // Both clicks fall into one act, before the page can be drawn again with its loading state.
  // Exactly one request for the details shows that the second click was ignored.
  act(() => {
    row.click();
    row.click();
  });
  // The store is asked for only after the check has been answered, hence the wait.
  await vi.waitFor(() => expect(typesOf(page)).toContain('GET_NEAREST_STORE'));
  expect(page.sent[0]?.body).toMatchObject({ address: { addressLines: [market.description] } });
  expect(page.sent.filter(({ url }) => url.includes('fields='))).toHaveLength(1);
});

// The earlier addresses fail first and their note needs a short text, so it is looked for before
// anything is typed. The search then shows its waiting text until its own failure replaces it.
it('says what it waits for, and what it can’t show', () => {
  const page = open();
  page.dispatch(loadCustomerHomeSuccessAction({ hasDeliveryAddress: true }));
  page.dispatch(getRecentAddressFailureAction({ error: 'Error-0', description: 'Gone' }));
  screen.getByText('We can’t look them up right now. Please use search instead.');
  type('corner');
  screen.getByText('Looking for addresses …');
  page.dispatch(getDeliveryLocationsFailureAction({ error: 'Error-0', description: 'Gone' }));
  screen.getByText(/^We can’t look up addresses right now/);
});

// ROUTE is less exact than a building, so the choice ends in the notice and no store is asked for.
// One more letter has to take the notice away.
it('asks for more when a driver could not find the door, until something else is typed', async () => {
  const page = open({ granularity: 'ROUTE' });
  type('corner');
  page.dispatch(getDeliveryLocationsSuccessAction({ predictions: [market] }));
  press(/^Corner Market/);
  await screen.findByText('Let’s try again!');
  expect(typesOf(page)).not.toContain('GET_NEAREST_STORE');
  type('corner m');
  expect(screen.queryByText('Let’s try again!')).toBeNull();
});

it('says that an address couldn’t be checked because the network has gone meanwhile', async () => {
  const page = open();
  type('corner');
  page.dispatch(getDeliveryLocationsSuccessAction({ predictions: [market] }));
  // Replaced only once the suggestion is on the page, so the failure meets the check of the
  // address and not the search.
  serve(() => ({ status: 0 }));
  press(/^Corner Market/);
  // Hiding an Activity cleans up its effects but keeps its state. The failure has to be shown
  // after the return, although the page was covered while the check was under way.
  page.cover(true);
  page.cover(false);
  await screen.findByText(/^We couldn’t check this address/);
});

/**
 * Grants the location without asking, which makes the page request coordinates.
 */
const allowed = deviceLocationPermissionSuccessAction(true, true, LocationGrant.GRANTED);
/**
 * The longitude stays the same, so places in these tests differ by latitude alone.
 */
const at = (latitude: number) => getDeviceCoordinatesSuccessAction({ latitude, longitude: -97.6 });

// Validation answers ROUTE here as well, yet the phone's address is offered. The exactness that a
// searched address needs does not keep this one from being shown.
it('follows the phone wherever it goes, and offers its address once there is one', async () => {
  const page = open({
    granularity: 'ROUTE',
    places: [
      { lat: '38.8', address: '1 North St' },
      { lat: '38.9', address: '2 South St' },
    ],
  });
  page.dispatch(allowed);
  expect(typesOf(page)).toContain('GET_DEVICE_COORDINATES');
  // Permission alone gives no address: the button may appear only after the coordinates have been
  // turned into one.
  expect(screen.queryByRole('button', { name: /St$/ })).toBeNull();
  page.dispatch(at(38.8));
  await screen.findByRole('button', { name: '1 North St' });
  const validated = page.sent.filter(({ url }) => url.includes('validateAddress'));
  expect(validated.map(({ body }) => body)).toMatchObject([{ address: { addressLines: ['1 North St'] } }]);
  // The second position has to replace the first address, and the click must send the new place,
  // 38.9, and not the one the button had before.
  page.dispatch(at(38.9));
  const south = await screen.findByRole('button', { name: '2 South St' });
  // A button hears for its new address a moment after it shows it.
  await act(() => new Promise<void>(resolve => setTimeout(resolve)));
  fireEvent.click(south);
  expect(page.store.dispatched.at(-1)).toMatchObject({ placeId: '38.9', formattedAddress: '2 South St' });
});

// An address is shown first, so the test also proves that an old one doesn't stay when the phone
// loses its position.
it('says when the phone is nowhere', async () => {
  const page = open({ places: [{ lat: '38.8', address: '1 North St' }] });
  page.dispatch(allowed, at(38.8));
  await screen.findByRole('button', { name: '1 North St' });
  page.dispatch(getDeviceCoordinatesSuccessAction());
  await screen.findByText(/^We're unable to locate your location/);
});

it('offers the last three addresses of who has some', () => {
  const page = open();
  page.dispatch(loadCustomerHomeSuccessAction({ hasDeliveryAddress: true }));
  page.tell('didFocus');
  expect(typesOf(page)).toContain('GET_RECENT_ADDRESS');
  // One more than the page shows, so that the limit is put to the test.
  const addresses = [1, 2, 3, 4].map(addressId => ({ addressId, address: `${addressId} Main St` }));
  page.dispatch(getRecentAddressSuccessAction(addresses));
  expect(screen.getAllByRole('button', { name: /Main St$/ })).toHaveLength(3);
  press('2 Main St');
  expect(page.store.dispatched.at(-1)).toMatchObject({ type: 'GET_NEAREST_STORE', address: { addressId: 2 } });
});

// The order is turned round against the test above: the page gets the focus while the flag is
// still unset, so only the later change can start the request.
it('asks for earlier addresses also when Home tells late that there are any', () => {
  const page = open();
  page.tell('didFocus');
  expect(typesOf(page)).not.toContain('GET_RECENT_ADDRESS');
  page.dispatch(loadCustomerHomeSuccessAction({ hasDeliveryAddress: true }));
  expect(typesOf(page)).toContain('GET_RECENT_ADDRESS');
});

// The store answer puts the address into the state, and leaving empties the field but not that
// state. Edit mode then types it again, and its nine characters are enough to start a search.
it('has the chosen address in its field for who comes back to change it', () => {
  const page = open();
  page.dispatch(getNearestStoreSuccessAction({ addressId: 1, eta: 20, locations: [] }, '12 Elm St'));
  page.tell('willBlur');
  expect(field().value).toBe('');
  page.dispatch(updateDeliveryAddressEditModeAction(true));
  expect(field().value).toBe('12 Elm St');
  expect(typesOf(page).at(-1)).toBe('GET_ADDRESS_SUGGESTIONS');
});
