/*
 * Runs the stores reducer through a real test store, so the action creators and reply parsers are
 * exercised along with it. The helpers build gateway replies and dispatch the start and success of
 * a search by hand, without a request. Each test then reads the slice for the selection, the
 * markers and the favourites.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import * as stores from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';

let store: ReturnType<typeof startStore>;
// A fresh store for each test, so no selection or favourite carries over.
beforeEach(() => {
  store = startStore();
});
/**
 * Reads the state anew on each call, since every change replaces the slice.
 */
const slice = () => store.getState().stores;
const numbersOf = (list: readonly stores.Store[]) => list.map(({ storeNumber }) => storeNumber);

const here = { latitude: 39, longitude: -98 };
/**
 * The gateway puts longitude first in loc, unlike the here object, and has the position in the
 * second address. The first is left undefined because these tests don't need it.
 */
const storeAt = (storeNumber: string, longitude: number): stores.GatewayStore => ({
  storeNumber,
  addresses: [undefined, { loc: [longitude, here.latitude] }],
});
/**
 * At latitude 39 a degree of longitude is about 54 miles, so near lies roughly half a mile from
 * here and far about 54 miles.
 */
const [near, far] = [storeAt('near', -98.01), storeAt('far', -97)];

/**
 * A whole search of a signed-in customer. The start has to be dispatched too, as it is what stores
 * shouldUpdateSelectedStore for the success to read.
 */
const find = (sent: stores.SentStores, shouldUpdateSelectedStore?: boolean, shouldEvaluateGorvane = false) => {
  const reply = stores.parseStoresReply({ nearestStores: [], ...sent });
  store.dispatch(stores.getStoresAction(true, here, shouldEvaluateGorvane, shouldUpdateSelectedStore));
  store.dispatch(stores.getStoresSuccessAction(reply, here, { coords: here }, shouldEvaluateGorvane));
};
const addFavorite = (sent: stores.SentFavorite) =>
  store.dispatch(stores.addFavoritesSuccessAction(sent, stores.parseAddedFavorite(sent)));
/**
 * Dispatches the success alone, so shouldUpdateSelectedStore keeps its initial true.
 */
const findAsGuest = (locations: stores.GatewayStore[]) =>
  store.dispatch(
    stores.getStoresUnauthSuccessAction(stores.parseLocationsReply({ locations }), here, { coords: here }),
  );

describe('a search', () => {
  it('selects the nearest store, unless the customer’s own choice is to stay', () => {
    // far comes first in the reply, so the selection has to go by distance and not by order.
    find({ nearestStores: [far, near] });
    expect(slice()).toMatchObject({ selectedStore: { storeNumber: 'near' }, isLoading: false });
    // The reply no longer contains near, yet the choice stays because the search was told not to
    // replace it.
    find({ nearestStores: [far] }, false);
    expect(slice().selectedStore?.storeNumber).toBe('near');
  });

  it('chooses nothing for a customer who has chosen while it ran', () => {
    find({ nearestStores: [near, far] });
    // Only starts the search; its reply is dispatched after the customer has chosen.
    store.dispatch(stores.getStoresAction(true, here, false, true));
    // Fails the test here if the marker is missing, instead of passing undefined on.
    const chosen = slice().storeMarkers.find(({ storeNumber }) => storeNumber === 'far') ?? expect.unreachable();
    store.dispatch(stores.updateSelectedStoreAction(chosen));
    const reply = stores.parseStoresReply({ nearestStores: [near, far] });
    store.dispatch(stores.getStoresSuccessAction(reply, here, { coords: here }));
    expect(slice().selectedStore?.storeNumber).toBe('far');
  });

  it('without stores leaves none selected, and the next one selects again', () => {
    find({ nearestStores: [near] });
    find({});
    expect(slice()).toMatchObject({ storeMarkers: [], foundNoStores: true });
    expect(slice().selectedStore).toBeUndefined();
    // Asks to keep the selection, but none is left to keep, so far is chosen all the same.
    find({ nearestStores: [far] }, false);
    expect(slice()).toMatchObject({ selectedStore: { storeNumber: 'far' }, foundNoStores: false });
  });

  it('without stores leaves a guest those of the search before', () => {
    findAsGuest([near, far]);
    findAsGuest([]);
    expect(slice()).toMatchObject({ selectedStore: { storeNumber: 'near' }, foundNoStores: true });
    expect(numbersOf(slice().storeMarkers)).toEqual(['near', 'far']);
  });

  it('tells of the lane when asked to, and a store that has it is near', () => {
    const lane = { ...near, deliveryOptions: [{ deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }] };
    find({ nearestStores: [lane] }, true, true);
    expect(slice().showGorvaneIntro).toBe(true);
    // The same store is near, but the search doesn't ask for the lane, so the flag falls back to
    // false.
    find({ nearestStores: [lane] });
    expect(slice().showGorvaneIntro).toBe(false);
  });
});

describe('a favourite', () => {
  const favoriteNear = { location: near, customerFavoriteID: '1', customerFavoriteType: 'STORE' };

  it('is marked in the list as soon as it is one, and no longer', () => {
    find({ nearestStores: [far, near], favoriteStores: [favoriteNear] });
    // far is first in the markers, as the reply listed it first, so index 0 below is the store
    // being added and removed.
    addFavorite({ customerFavoriteID: '2', location: far });
    expect(numbersOf(slice().favoriteStores)).toEqual(['near', 'far']);
    expect(slice().storeMarkers[0]?.isFavorite).toBe(true);

    // Removal passes only the favourite's id, so the reducer has to find the store behind it.
    store.dispatch(stores.removeFavoritesSuccessAction({}, '2'));
    expect(numbersOf(slice().favoriteStores)).toEqual(['near']);
    expect(slice().storeMarkers[0]?.isFavorite).toBe(false);
  });

  it('is listed once', () => {
    find({ favoriteStores: [favoriteNear] });
    // The same store under another id: the entry already listed, with id '1', wins.
    addFavorite({ customerFavoriteID: '9', location: near });
    expect(slice().favoriteStores).toMatchObject([{ customerFavoriteID: '1' }]);
  });
});

it('keeps why stores are looked up when the list is left, and nothing at a sign-out', () => {
  find({ nearestStores: [near] });
  // The initial value is true, so false shows that clearing keeps the flag and that signing out
  // resets it.
  store.dispatch(stores.setFromOrderFlowAction(false));
  store.dispatch(stores.clearStoresAction());
  expect(slice()).toMatchObject({ storeMarkers: [], center: null, fromOrderFlow: false });
  store.dispatch(logoutSuccessAction());
  expect(slice().fromOrderFlow).toBe(true);
});
