/*
 * Pins how long requests wait for a server that never answers. Fetch is replaced by a promise that
 * never settles and time is moved by hand, so a call can end only by a limit of its own side. The
 * first test brackets that limit from below and above, the second sets a shorter upper bound for
 * one report.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { OrderConfigurationFlow } from '#/state/actions/bag/orderSetup';
import { STORE_FAVORITE_TYPE } from '#/state/actions/stores/stores';
import { signIn } from '#/state/store.testing';
import { deleteCustomerAccount, getCustomerAccount } from './account/customerAccount';
import { addItemToOrder, adjustItemQuantity, getBagDetails } from './bag/orderBag';
import { setOrderConfiguration } from './bag/orderSetup';
import { getNearestStore } from './delivery/delivery';
import { getCustomerHome } from './home/customerHome';
import { getRewardsGames } from './rewards/memberRewards';
import { offlineRewardsSync } from './rewards/rewards';
import { getAppPreference } from './session/startUp';
import { getStoreDeliveryDetails } from './stores/storeDetails';
import { addFavorites, getStores, removeFavorites } from './stores/stores';
import { getUserTobaccoRewards } from './tobacco/tobaccoRewards';

// Both replacements are global. Fake timers left on would stall whatever waits for real time in
// the next test.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Names no store, as what counts here is the wait and not what is sent.
 */
const configuration = { deliveryMethod: DeliveryMethods.IN_STORE_PICKUP, flow: OrderConfigurationFlow.SETUP };

// The loading overlay covers the app while these are under way.
it.each([
  ['the account', getCustomerAccount],
  ['Home, which asks again after a failure', getCustomerHome],
  ['the end of an account', deleteCustomerAccount],
  ['stores', () => getStores({ latitude: 38.8, longitude: -97.6 })],
  ['a new favorite', () => addFavorites({ favoriteType: STORE_FAVORITE_TYPE, locationID: '1' })],
  ['a favorite less', () => removeFavorites({ favoriteID: '1' })],
  ['the store of an order', () => setOrderConfiguration(configuration)],
  ['the bag', () => getBagDetails({ includeRecommendations: true })],
  ['who delivers', () => getNearestStore('a place')],
  ['a new item in the bag', () => addItemToOrder({})],
  ['a changed one', () => adjustItemQuantity({})],
  ['the offers for adults', () => getUserTobaccoRewards('01204')],
  ['games', getRewardsGames],
  // These name no time of their own.
  ['the ways to pick up', () => getStoreDeliveryDetails('01204')],
  ['the preferences', () => getAppPreference(true)],
])('waits half a minute for %s, and no longer', async (_, ask) => {
  // Must come before the subscription: a timeout that was set on the real clock would not move
  // with the fake one.
  vi.useFakeTimers();
  // The stub takes no notice of its arguments, an abort signal included, so the failure can't come
  // from fetch itself.
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  signIn();
  const onFailure = vi.fn();
  ask().subscribe({ error: onFailure });
  // The async variant lets promises settle between timers, which a chain of awaited steps before
  // the request needs.
  await vi.advanceTimersByTimeAsync(29_000);
  expect(onFailure).not.toHaveBeenCalled();
  // 31 seconds in all, one more than the limit. For a call that asks again after a failure, the
  // tries together have to fit into that time; a fresh half minute for the second one would fail
  // here.
  await vi.advanceTimersByTimeAsync(2000);
  expect(onFailure).toHaveBeenCalledOnce();
});

it('hides the tab bar no longer than ten seconds for a report of offers that nobody answers', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  signIn();
  const onFailure = vi.fn();
  offlineRewardsSync([]).subscribe({ error: onFailure });
  // Eleven seconds are far below the half minute of the calls above, so this passes only if the
  // report has a shorter limit of its own.
  await vi.advanceTimersByTimeAsync(11_000);
  expect(onFailure).toHaveBeenCalledOnce();
});
