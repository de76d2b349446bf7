import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { getStoresSuccessAction, parseStoresReply } from '#/state/actions/stores/stores';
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
