import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '../../navigation/drawScreen.testing';
import { createTestNavigation } from '../../router/screen.testing';
import { loadRecentAndFavoriteMenuItemsSuccessAction } from '../../state/actions/customerHome';
import { parseRecentsAndFavorites } from '../../state/actions/customerHomeItems';
import { startStore } from '../../state/store.testing';
import { RecentItemsScreen } from './RecentItems';

it('opens an item that has to be chosen anew like any other of the menu, which may ask for the age first', () => {
  const store = startStore();
  const beer = { displayName: 'Lager', menuItemUUID: 'lager', isAvailable: true, isReadyForBag: false };
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ recentMenuItems: [beer] })));
  drawScreen(store, <RecentItemsScreen navigation={createTestNavigation().navigation} />);
  fireEvent.click(screen.getByRole('button', { name: 'START ORDER Lager' }));
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'OPEN_MENU_ITEM', item: { menuItemId: 'lager' } });
});
