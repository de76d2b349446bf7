/*
 * Checks when focusing the order screen may end the loading sign. Each case draws the screen on a
 * new store, dispatches one action, signals didFocus and then reads loading.isActive. A bare
 * loading sign has to go, while the start of an item, combo or product group load has to keep it.
 */
import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { tabRouter } from '#/router/tabRouter';
import type { AppAction } from '#/state/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import {
  getProductGroupDetailsAction,
  loadComboDetailsAction,
  loadMenuItemDetailsAction,
} from '#/state/actions/items/itemLoading';
import { startStore } from '#/state/store.testing';
import { OrderScreen } from './Order';

const place = { storeNumber: '00571', deliveryMethod: 0 } as const;

// The last column is the value expected of loading.isActive after focus.
it.each<[string, AppAction, boolean]>([
  ['ends the waiting of whoever was led to it', showLoadingAction(), false],
  ['shows that the item of a link is on its way', loadMenuItemDetailsAction('club'), true],
  ['shows that a saved combo is on its way', loadComboDetailsAction({ ...place, comboId: 'trio' }), true],
  ['shows that coffee is on its way', getProductGroupDetailsAction({ ...place, productGroupId: 'coffee' }), true],
])('%s', (_, wait, isBusy) => {
  // Made anew for each case, so that a load left unfinished by one cannot keep the next one busy.
  const store = startStore();
  const { navigation, tell } = createTestNavigation();
  drawScreen(store, <OrderScreen navigation={navigation} router={tabRouter({})} />);
  // The menu asks for the item while it comes, before anything is drawn anew.
  act(() => {
    store.dispatch(wait);
    tell('didFocus');
  });
  expect(store.getState().loading.isActive).toBe(isBusy);
});
