import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { addFavoritesSuccessAction, getStoresSuccessAction, parseAddedFavorite } from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { gatewayStore } from '../store.testing';
import { SelectStoreFavoritesScreen } from './SelectStoreFavorites';

const here = { latitude: 38.84, longitude: -97.61 };
const hint = () => screen.queryByText(/aren’t here yet|to come/)?.textContent;

it('tells that favorites are still to come until a search has brought them, also after the first heart', () => {
  const store = startStore();
  drawScreen(store, <SelectStoreFavoritesScreen navigation={createTestNavigation().navigation} />);
  expect(hint()).toBe('Your favorites aren’t here yet');

  const sent = { customerFavoriteID: '7', location: gatewayStore() };
  act(() => void store.dispatch(addFavoritesSuccessAction(sent, parseAddedFavorite(sent))));
  expect(screen.queryByTestId('stores_address_list_item_0')).not.toBeNull();
  expect(hint()).toBe('More favorites to come');

  act(() => void store.dispatch(getStoresSuccessAction({ nearestStores: [], favoriteStores: [] }, here)));
  expect(hint()).toBeUndefined();
});
