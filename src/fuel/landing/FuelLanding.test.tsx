/*
 * Draws the Fuel tab against a test store and a hand-driven navigation, then checks which loads it
 * asks for and what it shows. Most cases start with open(), which answers the question for the
 * location and hands out helpers that play the server's answer and the customer's moves.
 * Assertions read either the recorded actions or the words on the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { Navigation } from '#/router/types';
import {
  deviceLocationPermissionSuccessAction,
  getDeviceCoordinatesSuccessAction,
} from '#/state/actions/app/deviceSettings';
import {
  loadFuelHomeDataFailureAction,
  loadFuelHomeDataSuccessAction,
  parseFuelHome,
  setSelectedFuelStoreAction,
} from '#/state/actions/fuel/fuel';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { FuelLandingScreen } from './FuelLanding';

// Replaces one setting and keeps the rest of the real config; the test of fading rewards needs it
// besides the customer's preference.
vi.mock('#/foundation/config', async load => ({ ...(await load<object>()), FUEL_BURN_ENABLED: 'true' }));

/**
 * With isLocated false the customer has been asked, but the phone may not be located.
 */
function open(isLocated = true) {
  const store = startStore();
  store.dispatch(deviceLocationPermissionSuccessAction(true, isLocated, isLocated ? 'granted' : 'denied'));
  const { navigation, tell, actions } = createTestNavigation();
  // Read by isFocused at the moment of the blur, so leave() can change it between events.
  let areTabsShown = true;
  const tabs = { ...navigation, isFocused: () => areTabsShown };
  // useFuelHome asks the parent's parent whether the tabs are focused, hence two levels of
  // parents.
  const parent: Navigation = { ...navigation, getParent: () => tabs };
  drawScreen(store, <FuelLandingScreen navigation={{ ...navigation, getParent: () => parent }} />);
  // Drops what drawing the screen dispatched, so that tests see only their own actions.
  store.dispatched.length = 0;

  // Plays a successful answer with the given stores; with none given, no store gets selected.
  const find = (...fuelStores: { storeNumber: string; storeId?: string }[]) =>
    act(() => void store.dispatch(loadFuelHomeDataSuccessAction(parseFuelHome({ fuelStores }), undefined, false)));
  // Takes the loads out of the record as it reads them, so each call reports only those since the
  // last one.
  const takeLoads = () => store.dispatched.splice(0).filter(({ type }) => type === 'LOAD_FUEL_HOME_DATE');
  /** Leaves the tab by a page above it, or for another tab, and comes back. */
  const leave = (isByTab: boolean) => {
    // Must be set before the blur, as the hook decides then whether the tab was left for another
    // one.
    areTabsShown = isByTab;
    act(() => tell('didBlur'));
    areTabsShown = true;
    act(() => tell('didFocus'));
  };
  return { ...store, actions, tell, find, takeLoads, leave };
}

it('keeps the store that was chosen until the customer comes from another tab', () => {
  const { dispatch, find, takeLoads, tell, leave } = open();
  act(() => tell('didFocus'));
  expect(takeLoads()).toMatchObject([{ preserveSelectedFuelStore: false, isUnseen: true }]);
  // Answers the load, because a focus asks for nothing while one is still running.
  find({ storeNumber: '1' });
  act(() => void dispatch(setSelectedFuelStoreAction({ storeNumber: '9', isNewJersey: false })));
  leave(false);
  expect(takeLoads()).toMatchObject([{ preserveSelectedFuelStore: true }]);
  find({ storeNumber: '1' });
  leave(true);
  expect(takeLoads()).toMatchObject([{ preserveSelectedFuelStore: false }]);
});

// A storeId is what sets a store with pumps apart. Without it, and with no preferences loaded, the
// press opens the error dialog instead of the list of stores.
it.each([
  ['a store that has pumps', [{ storeNumber: '1', storeId: 'p97-1' }], 'VERIFY_USER_LOCATION_WITH_STORE'],
  ['a store without', [{ storeNumber: '1' }], 'OPEN_MODAL'],
  ['no store', [], 'OPEN_MODAL'],
])('begins with %s where the app can’t choose another one', (_, stores, type) => {
  const { dispatched, find } = open();
  find(...stores);
  dispatched.length = 0;
  const name = stores.length ? 'Activate Pump in App' : 'Select a Store to Start Fueling';
  fireEvent.click(screen.getByRole('button', { name }));
  expect(dispatched.at(-1)?.type).toBe(type);
});

// The offer excludes NJ: a store in NJ must give true, one in KS false, and the flag travels with
// the action that verifies the location.
it.each([
  ['NJ', true],
  ['KS', false],
])('warns of the claimed reward in %s, where the law forbids it in NJ', (state, isForbidden) => {
  const { dispatch, dispatched } = open();
  const fuelStores = [{ storeNumber: '1', storeId: 'p97-1', address: { state } }];
  const bonusOffers = [{ offerId: 1, isOfferInFuelWallet: true, offerExclusionStates: ['NJ'] }];
  act(() => void dispatch(loadFuelHomeDataSuccessAction(parseFuelHome({ fuelStores, bonusOffers }), undefined, false)));
  fireEvent.click(screen.getByRole('button', { name: 'Activate Pump in App' }));
  expect(dispatched.at(-1)).toMatchObject({ shouldShowInapplicableRewardModal: isForbidden });
});

it('shows no rewards of the last visit while the next ones load, and keeps their place', async () => {
  const { dispatch, find, tell } = open();
  const preferences = [{ preferenceCategory: 'rewards.fuel.burn.enabled', description: 'true' }];
  act(() => void dispatch(getAppPreferenceSuccessAction({ preferences })));
  find({ storeNumber: '1' });
  screen.getByText('Rewards');
  act(() => tell('didFocus'));
  // Held on to as a node, because the inert attribute it is found by may be gone once the rewards
  // are back.
  const hidden = screen.getByText('Rewards').closest('[inert]') ?? document.body;
  // Polled, since the opacity gets there by a fade and not at once.
  await vi.waitFor(() => expect(getComputedStyle(hidden).opacity).toBe('0'));
  find({ storeNumber: '1' });
  await vi.waitFor(() => expect(getComputedStyle(hidden).opacity).toBe('1'));
});

it('says that it looks for a store while the phone still asks for the location', () => {
  // Doesn't use open(), which would already have answered the question for the location.
  const store = startStore();
  drawScreen(store, <FuelLandingScreen navigation={createTestNavigation().navigation} />);
  screen.getByText('We are locating the closest Ruvo store');
  expect(screen.queryByText(/Enable location settings/)).toBeNull();
});

it('says so to whoever stands at no pump', () => {
  const { dispatch, find } = open();
  // A known position is what turns the words from not knowing where the phone is into not being at
  // a pump.
  act(() => void dispatch(getDeviceCoordinatesSuccessAction({ latitude: 10, longitude: 10 })));
  find();
  screen.getByText('You’re not at a Ruvo pump right now.');
});

it('helps whoever is nowhere to be found, and offers another try when nothing came', () => {
  const { dispatch, find } = open(false);
  // A failure with no earlier order shows the retry page; the empty but successful answer after it
  // brings the tab itself.
  act(() => void dispatch(loadFuelHomeDataFailureAction({ error: 'Error-0' })));
  screen.getByText('We couldn’t find the pumps');
  find();
  screen.getByText('Unable to Locate Store');
});
