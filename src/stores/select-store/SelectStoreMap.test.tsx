import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction, initializeSuccessAction } from '#/state/actions/session/session';
import { setSearchLocationInputValueAction } from '#/state/actions/stores/placeSearch';
import { getStoresSuccessAction, parseStoresReply, updateSelectedStoreAction } from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { gatewayStore } from '../store.testing';
import { SelectStoreMapScreen } from './SelectStoreMap';

const place = { latitude: 38.84, longitude: -97.61 };

it.each([
  ['nobody has chosen a store yet', [], 'Search for a place first.'],
  ['the store takes no orders', [gatewayStore({ orderingAvailable: false })], /can’t order from this store/],
])('says why there is no way on while %s', (_, nearestStores, reason) => {
  const store = startStore();
  store.dispatch(initializeSuccessAction({ authorized: true }));
  if (nearestStores.length) {
    store.dispatch(getStoresSuccessAction(parseStoresReply({ nearestStores }), place, { coords: place }));
  }
  drawScreen(store, <SelectStoreMapScreen navigation={createTestNavigation().navigation} />);
  expect(screen.queryByText(reason)).not.toBeNull();
});

it('tells neighbouring stores apart by their distance', () => {
  const store = startStore();
  const reply = parseStoresReply({ nearestStores: [gatewayStore()] });
  store.dispatch(getStoresSuccessAction(reply, place, { coords: { ...place, latitude: 38.8418 } }));
  drawScreen(store, <SelectStoreMapScreen navigation={createTestNavigation().navigation} />);
  expect(screen.queryByText('0.12 mi')).not.toBeNull();
});

it('looks again whether the chosen store takes orders when the customer comes back to the map of a place', async () => {
  const store = startStore();
  store.dispatch(initializeSuccessAction({ authorized: true }));
  store.dispatch(setSearchLocationInputValueAction('Larkmoor'));
  const find = (orderingAvailable: boolean) => {
    const other = gatewayStore({ storeNumber: '00342', orderingAvailable });
    const reply = parseStoresReply({ nearestStores: [gatewayStore(), other] });
    return getStoresSuccessAction(reply, place, { coords: place });
  };
  store.dispatch(find(true));
  store.dispatch(updateSelectedStoreAction(store.getState().stores.storeMarkers[1] ?? expect.unreachable()));
  drawScreen(store, <SelectStoreMapScreen navigation={createTestNavigation().navigation} />);
  expect(screen.queryByText(/can’t order from this store/)).toBeNull();

  for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE]) {
    await act(async () => void store.dispatch(appStateUpdateAction(state)));
  }
  expect(store.dispatched).toContainEqual(expect.objectContaining({ type: 'GET_STORES', coords: place }));
  await act(async () => void store.dispatch(find(false)));
  expect(store.getState().stores.selectedStore?.storeNumber).toBe('00342');
  expect(screen.queryByText(/can’t order from this store/)).not.toBeNull();
});
