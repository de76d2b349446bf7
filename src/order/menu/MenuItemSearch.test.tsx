/*
 * Draws the search screen on a test store and plays the server's part by dispatching success and
 * failure actions by hand. The first test follows the list through results, a failure and a text
 * too short to search; the second changes the store under a search that has been typed.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import {
  parseSearchMenuItems,
  searchMenuItemsFailureAction,
  searchMenuItemsSuccessAction,
} from '#/state/actions/menu/menuSearch';
import { startStore } from '#/state/store.testing';
import { MenuItemSearchScreen } from './MenuItemSearch';

it('lists whatever was found, also twice, but not below a text that couldn’t be searched for', () => {
  const store = startStore();
  drawScreen(store, <MenuItemSearchScreen navigation={createTestNavigation().navigation} />);
  const latte = { menuItemUUID: 'latte', displayName: 'Latte' };
  // The same item under two categories. Both rows must show, so their keys can't rest on the item
  // alone.
  const found = parseSearchMenuItems(['Coffee', 'Breakfast'].map(categoryName => ({ ...latte, categoryName })));
  act(() => void store.dispatch(searchMenuItemsSuccessAction(found)));
  expect(screen.getAllByTestId('menu_search_item')).toHaveLength(2);

  // Goes through the real field, so the screen's own minimum length applies.
  const type = (value: string) => fireEvent.change(screen.getByTestId('menu_search_txt_field'), { target: { value } });
  type('latte');
  act(() => void store.dispatch(searchMenuItemsFailureAction({ error: 'SE500' })));
  // The two rows are still in the state, but the failure hides them and the retry button takes
  // their place.
  expect(screen.queryAllByTestId('menu_search_item')).toEqual([]);
  screen.getByRole('button', { name: 'Try Again' });
  // Too short to be searched for.
  type('la');
  // The error is still in the state as well; two letters are enough to replace the retry with the
  // opening prompt.
  expect(screen.queryByRole('button', { name: 'Try Again' })).toBeNull();
});

it('searches again when the order goes to another store', () => {
  const store = startStore();
  // The screen searches with the order's store number but watches the menu state for a change of
  // place, so both are dispatched.
  const choose = (storeNumber: string) => {
    store.dispatch(confirmOrderSetupAction(0, { storeNumber, coords: null, address: null }));
    store.dispatch(loadMenuSuccessAction(parseMenu({ storeNumber, jsonMenu: { categories: [] } })));
  };
  // Chosen before drawing, so the later choice is a change that the screen sees while open.
  choose('01204');
  drawScreen(store, <MenuItemSearchScreen navigation={createTestNavigation().navigation} />);
  fireEvent.change(screen.getByTestId('menu_search_txt_field'), { target: { value: 'latte' } });
  act(() => void store.dispatch(searchMenuItemsSuccessAction(parseSearchMenuItems([{ displayName: 'Latte' }]))));
  act(() => choose('00571'));
  expect(screen.queryAllByTestId('menu_search_item')).toEqual([]);
  // The last action is the search, because the screen clears the old results first.
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'SEARCH_MENU_ITEMS', storeNumber: '00571' });
});
