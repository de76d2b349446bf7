import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { addFavoritesSuccessAction, getStoresSuccessAction, parseAddedFavorite } from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { gatewayStore } from '../store.testing';
import { SelectStoreFavoritesScreen } from './SelectStoreFavorites';

const here = { latitude: 38.84, longitude: -97.61 };
const hint = () => screen.queryByText('Find your favorites');

it('claims neither that there are favorites nor that there are none until a search has told', () => {
  const store = startStore();
  drawScreen(store, <SelectStoreFavoritesScreen navigation={createTestNavigation().navigation} />);
  expect(hint()).not.toBeNull();

  const sent = { customerFavoriteID: '7', location: gatewayStore() };
  act(() => void store.dispatch(addFavoritesSuccessAction(sent, parseAddedFavorite(sent))));
  expect(screen.queryByTestId('stores_address_list_item_0')).not.toBeNull();
  expect(hint()).not.toBeNull();

  act(() => void store.dispatch(getStoresSuccessAction({ nearestStores: [], favoriteStores: [] }, here)));
  expect(hint()).toBeNull();
});
