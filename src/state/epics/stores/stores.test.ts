import { of, Subject, take, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { noAction } from '#/state/actions/app/common';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { deviceLocationPermissionSuccessAction, initializeSuccessAction } from '#/state/actions/session/session';
import * as stores from '#/state/actions/stores/stores';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/stores/stores';
import { startStore } from '#/state/store.testing';
import {
  createAddFavoritesEpic,
  createGetRecentStoresEpic,
  createGetStoresEpic,
  createRemoveFavoritesEpic,
} from './stores';

const phone = { latitude: 38.84, longitude: -97.61 };
const town = { latitude: 38.76, longitude: -97.45 };
const measured = { accuracy: 9, altitude: 0, heading: 0, speed: 0, altitudeAccuracy: 0 };

const refusal = { error: 'SE500', description: 'Down', messageDescription: 'Come back', displayType: 'Custom Dialog' };
const refuse = () => throwError(() => refusal);

const getPosition = vi.fn<typeof getCurrentPosition>();
const getStores = vi.fn<typeof services.getStores>();
const getStoresForGuest = vi.fn<typeof services.getStoresForUnauthenticatedCustomer>();
const removeFavorites = vi.fn(() => of({ httpStatus: 200 }));

beforeEach(() => {
  vi.clearAllMocks();
  getStores.mockReturnValue(of({ httpStatus: 200, nearestStores: [] }));
  getStoresForGuest.mockReturnValue(of({ httpStatus: 200, locations: [] }));
  getPosition.mockImplementation(isSkipped =>
    of(isSkipped ? undefined : { coords: { ...phone, ...measured }, timestamp: 0 }),
  );
});

function start({ isCustomer = true, isLocationOn = true } = {}) {
  const store = startStore(
    createGetStoresEpic(getPosition, getStores, getStoresForGuest),
    createRemoveFavoritesEpic(removeFavorites),
  );
  if (isCustomer) store.dispatch(initializeSuccessAction({ authorized: true }));
  store.dispatch(deviceLocationPermissionSuccessAction(true, isLocationOn, 'granted'));

  /** What the epics answer the action with. */
  const ask = (action: Parameters<typeof store.dispatch>[0]) => {
    const before = store.dispatched.length;
    store.dispatch(action);
    return store.dispatched.slice(before + 1);
  };
  return { ...store, ask };
}

describe('a search', () => {
  const aroundPhone = stores.getStoresAction(false, undefined, false, true, true, 'Here');
  const aroundTown = stores.getStoresAction(true, town);
  const failure = [{ type: 'GET_STORES_FAILURE' }, { type: 'OPEN_MODAL' }];

  it.each([
    [
      'around the phone',
      {},
      aroundPhone,
      [{ type: 'GET_STORES_SUCCESS', newCenter: { coords: phone, name: 'Here' } }],
      [phone],
    ],
    [
      'around a place, though the phone may not be located',
      { isLocationOn: false },
      aroundTown,
      [{ type: 'GET_STORES_SUCCESS', searchedLocation: town, newCenter: null }],
      [town],
    ],
    ['around nothing', { isLocationOn: false }, aroundPhone, failure, undefined],
    ['by a guest around nothing', { isCustomer: false, isLocationOn: false }, aroundPhone, failure, undefined],
  ])('%s ends with its outcome and without the loading overlay', (_, setting, search, outcome, asked) => {
    const { ask, getState } = start(setting);
    expect(ask(search)).toMatchObject(outcome);
    expect(getStores.mock.lastCall).toEqual(asked);
    expect(getState()).toMatchObject({ loading: { isActive: false }, stores: { isLoading: false } });
  });

  it('finds nothing where the reply names no stores', () => {
    const reply = of({ httpStatus: 200 });
    getStores.mockReturnValue(reply);
    getStoresForGuest.mockReturnValue(reply);
    for (const isCustomer of [true, false]) {
      const { ask, getState } = start({ isCustomer });
      ask(aroundTown);
      expect(getState()).toMatchObject({ loading: { isActive: false }, stores: { foundNoStores: true, error: null } });
    }
    const { dispatch, getState } = startStore(createGetRecentStoresEpic(() => reply));
    dispatch(stores.getRecentStoresAction());
    expect(getState().stores).toMatchObject({ recentStores: [], isLoading: false, recentStoresError: null });
  });

  it('has found nothing when no store can be used', () => {
    getStores.mockReturnValue(of({ httpStatus: 200, nearestStores: [null, {}, { storeName: 'No number' }] }));
    const { ask, getState } = start();
    ask(aroundTown);
    expect(getState().stores).toMatchObject({ storeMarkers: [], foundNoStores: true });
  });

  it('doesn’t locate the phone when it has a place', () => {
    start().ask(aroundTown);
    expect(getPosition).not.toHaveBeenCalled();
  });

  it('of a guest lowers the overlay itself, be it answered or not', () => {
    const { ask, getState } = start({ isCustomer: false });
    expect(ask(aroundPhone)).toMatchObject([{ type: 'GET_STORES_UNAUTH_SUCCESS' }, { type: 'FINISH_LOADING_STORES' }]);
    getStoresForGuest.mockImplementationOnce(refuse);
    expect(ask(aroundPhone)).toMatchObject([
      { type: 'FINISH_LOADING_STORES' },
      { type: 'GET_STORES_UNAUTH_FAILURE', error: refusal },
      { type: 'OPEN_MODAL' },
    ]);
    expect(getState()).toMatchObject({ loading: { isActive: false }, stores: { error: refusal } });
  });

  it('offers another way when the phone can’t be located', () => {
    getPosition.mockImplementation(() => throwError(() => new Error('Location request timed out')));
    const [failed, dialog] = start().ask(aroundPhone);
    expect(failed).toMatchObject({ type: 'GET_STORES_FAILURE', error: { error: 'ME0000' } });
    expect(dialog).toMatchObject({ modalProps: { description: expect.stringContaining('ZIP code') } });
  });
});

describe('a removed favourite', () => {
  const remove = stores.removeFavoritesAction({ favoriteID: '7', shouldReloadStores: true });
  const removed = [{ type: 'REMOVE_FAVORITES_SUCCESS', favoriteID: '7' }, { type: 'LOAD_ORDERING_SUMMARY' }];

  it('repeats the search that is shown', () => {
    const { ask } = start({ isLocationOn: false });
    ask(stores.getStoresAction(true, town, false, true, true));
    expect(ask(remove)).toMatchObject([
      ...removed,
      { type: 'GET_STORES', skipLocationDetails: true, coords: town },
      { type: 'GET_STORES_SUCCESS' },
    ]);
  });

  it.each([
    ['looks around the phone when nothing was searched', true, ['GET_STORES', 'GET_STORES_SUCCESS']],
    ['searches nothing when the phone may not be located either', false, []],
  ])('%s', (_, isLocationOn, searched) =>
    expect(start({ isLocationOn }).ask(remove)).toMatchObject([...removed, ...searched.map(type => ({ type }))]),
  );
});

describe('a new favourite', () => {
  const add = stores.addFavoritesAction({ favoriteType: 'STORE', locationID: '00571', showMaxModal: true });

  it('tells that it was the last one to fit, once it is added', () => {
    const { dispatch, dispatched } = startStore(
      createAddFavoritesEpic(() =>
        of({ httpStatus: 200, customerFavoriteID: '7', location: { storeNumber: '00571' } }),
      ),
    );
    dispatch(add);
    expect(dispatched.slice(1)).toMatchObject([
      { type: 'ADD_FAVORITES_SUCCESS' },
      { type: 'OPEN_MODAL', modalProps: { title: 'Maximum Reached' } },
      { type: 'LOAD_ORDERING_SUMMARY' },
    ]);
  });

  const addStore = (locationID: string) =>
    stores.addFavoritesAction({ favoriteType: 'STORE', locationID, showMaxModal: false });
  const added = (storeNumber: string) => ({
    httpStatus: 200,
    customerFavoriteID: storeNumber,
    location: { storeNumber },
  });

  it.each([
    ['is added after one that is still being added', noAction(), ['1', '2'], ['1', '2']],
    ['isn’t added for the next customer', logoutSuccessAction(), ['1'], []],
  ])('%s', (_, meanwhile, sent, kept) => {
    const answers = new Subject<ReturnType<typeof added>>();
    const save = vi.fn((_: object) => answers.pipe(take(1)));
    const { dispatch, getState } = startStore(createAddFavoritesEpic(save));
    dispatch(addStore('1'));
    dispatch(addStore('2'));
    dispatch(meanwhile);
    for (const storeNumber of sent) answers.next(added(storeNumber));
    expect(save.mock.calls).toMatchObject(sent.map(locationID => [{ locationID }]));
    expect(getState().stores.favoriteStores.map(({ storeNumber }) => storeNumber)).toEqual(kept);
  });

  it('stays one, though a search that began before it is answered later', () => {
    const old = new Subject<{ httpStatus: number; nearestStores: object[]; favoriteStores: object[] }>();
    getStores.mockReturnValueOnce(old.pipe(take(1)));
    const location = { storeNumber: '00571' };
    const favoriteStores = [{ customerFavoriteID: '7', location }];
    getStores.mockReturnValue(of({ httpStatus: 200, nearestStores: [], favoriteStores }));
    const { dispatch, getState } = start();
    dispatch(stores.getStoresAction(true, town));
    const reply = { httpStatus: 200, customerFavoriteID: '7', location };
    dispatch(stores.addFavoritesSuccessAction(reply, stores.parseAddedFavorite(reply)));
    old.next({ httpStatus: 200, nearestStores: [], favoriteStores: [] });
    expect(getState().stores.favoriteStores).toMatchObject([{ storeNumber: '00571' }]);
  });

  it('is one though its reply says nothing of it, and is looked up for its id', () => {
    const { dispatch, dispatched, getState } = startStore(createAddFavoritesEpic(() => of({ httpStatus: 200 })));
    dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
    dispatch(addStore('00571'));
    expect(getState().stores.favoriteStores).toMatchObject([{ storeNumber: '00571', customerFavoriteID: null }]);
    expect(dispatched.at(-1)).toMatchObject({ type: 'GET_STORES' });
  });

  it.each([
    ['saved', createAddFavoritesEpic, () => addStore('00571')],
    ['removed', createRemoveFavoritesEpic, () => stores.removeFavoritesAction({ favoriteID: '7' })],
  ])('is looked for when nobody has answered whether it is %s', (_, create, change) => {
    const lost = { error: 'Error-0', description: '', displayType: 'Ignore' };
    const { dispatch, dispatched, getState } = startStore(create(() => throwError(() => lost)));
    dispatch(deviceLocationPermissionSuccessAction(true, true, 'granted'));
    dispatch(change());
    expect(getState().modal.modalProps).toMatchObject({ title: 'No Answer' });
    expect(dispatched.at(-1)).toMatchObject({ type: 'GET_STORES', isUnseen: true });
  });

  it('is none when the gateway refuses, which is told', () => {
    const { dispatch, dispatched } = startStore(createAddFavoritesEpic(refuse));
    dispatch(add);
    expect(dispatched.slice(1)).toMatchObject([{ type: 'ADD_FAVORITES_FAILURE' }, { type: 'OPEN_MODAL' }]);
  });
});
