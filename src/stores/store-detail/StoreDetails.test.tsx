import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { ApiError } from '#/foundation/errors';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { initializeSuccessAction } from '#/state/actions/session/session';
import {
  getStoreDetailFailureAction,
  getStoreDetailSuccessAction,
  parseStoreDetail,
} from '#/state/actions/stores/storeDetails';
import {
  addFavoritesSuccessAction,
  type GatewayStore,
  parseAddedFavorite,
  parseStore,
} from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { gatewayStore } from '../store.testing';
import { StoreDetailScreen } from './StoreDetails';

function open() {
  const store = startStore();
  store.dispatch(initializeSuccessAction({ authorized: true }));
  const { navigation } = createTestNavigation({ store: parseStore(gatewayStore()) });
  drawScreen(store, <StoreDetailScreen navigation={navigation} />);
  const answer = (record: GatewayStore) =>
    act(async () => void store.dispatch(getStoreDetailSuccessAction(parseStoreDetail(gatewayStore(record)))));
  const fail = (error: ApiError) => act(async () => void store.dispatch(getStoreDetailFailureAction(error)));
  return { ...store, answer, fail };
}

const CLOSED = 'Closed for the holidays.';

it.each<[string, GatewayStore, boolean, string | undefined]>([
  ['an open store', { storeClosedMessage: CLOSED }, true, undefined],
  ['a store without orders', { orderingAvailable: false }, false, undefined],
  ['a closed store', { isStoreOpen: false, storeClosedMessage: CLOSED }, false, CLOSED],
  ['one that is closed without a word', { isStoreOpen: false }, false, 'This store is closed now.'],
])('starts an order from %s only where one can be had', async (_, record, canOrder, note) => {
  await open().answer(record);
  const button = screen.getByRole('button', { name: 'Start Order' });
  expect(button.getAttribute('aria-disabled') !== 'true').toBe(canOrder);
  expect(screen.queryByText(/closed/i)?.textContent).toBe(note);
});

it.each<[string, GatewayStore, RegExp]>([
  ['takes no orders', { orderingAvailable: false }, /can’t order from this store/],
  ['is closed, and takes orders for later', { isStoreOpen: false }, /You can order for later/],
  [
    'is closed, and takes none for later',
    { isStoreOpen: false, isTimeOfDayOrderingAvailable: false },
    /can’t order from this store/,
  ],
])('says what can be ordered from a store that %s', async (_, record, words) => {
  await open().answer(record);
  expect(screen.queryByText(words)).not.toBeNull();
});

it('shows a store whose record writes its number without leading zeros', async () => {
  await open().answer({ storeNumber: '571' });
  expect(screen.queryByRole('heading', { name: '1020 MAIN STREET' })).not.toBeNull();
});

it.each([
  ['Error-0', /check your connection/],
  ['Error-503', /on our side/],
])('blames the connection only for its own faults: %s', async (error, text) => {
  await open().fail({ error, displayType: 'Ignore' });
  expect(screen.queryByText(text)).not.toBeNull();
});

it('doesn’t ask whether to let go of a store whose heart is tapped twice', async () => {
  const { answer, dispatch, getState } = open();
  await answer({});
  press('Add to favorites');
  const sent = { customerFavoriteID: '7', location: gatewayStore() };
  act(() => void dispatch(addFavoritesSuccessAction(sent, parseAddedFavorite(sent))));
  press('Remove from favorites');
  expect(getState().modal.isActive).toBe(false);
});
