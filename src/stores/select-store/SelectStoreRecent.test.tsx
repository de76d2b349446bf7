import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { parseRecentStores } from '#/state/actions/stores/storeRecord';
import { getRecentStoresSuccessAction } from '#/state/actions/stores/stores';
import { startStore } from '#/state/store.testing';
import { gatewayStore } from '../store.testing';
import { SelectStoreRecentScreen } from './SelectStoreRecent';

it('looks again who is open when the customer comes back to the app, and shows what is known meanwhile', () => {
  const store = startStore();
  store.dispatch(getRecentStoresSuccessAction(parseRecentStores([gatewayStore()])));
  drawScreen(store, <SelectStoreRecentScreen navigation={createTestNavigation().navigation} />);
  for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE]) {
    act(() => void store.dispatch(appStateUpdateAction(state)));
  }
  expect(store.dispatched).toContainEqual({ type: 'GET_RECENT_STORES', isUnseen: true });
  expect(screen.queryByTestId('stores_address_list_item_0')).not.toBeNull();
});
