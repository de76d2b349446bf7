/*
 * Draws the recents and favorites screens over a test store, presses their buttons by
 * accessibility label, and checks the dispatched actions, the state or the analytics events. Saved
 * items go through the real parser and into the store before a screen is drawn. Where a request
 * matters, the epic gets a `Subject` in place of the gateway, so that the test itself decides when
 * the answer comes and can look at the time in between.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import { hideLoadingAction } from '#/state/actions/app/common';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadRecentAndFavoriteMenuItemsSuccessAction } from '#/state/actions/home/customerHome';
import { parseRecentsAndFavorites, type SentSavedItem } from '#/state/actions/home/customerHomeItems';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { renameFavoriteMenuItemAction } from '#/state/actions/menu/menuFavorites';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import { createFavoriteMenuItemEpic, renameFavoriteMenuItemEpic } from '#/state/epics/menu/menuFavorites';
import { createOpenInMenuEpic, createOpenMenuItemEpic } from '#/state/epics/menu/menuOpening';
import { startStore } from '#/state/store.testing';
import { OrderFavoritesScreen } from './OrderFavorites';
import { RecentItemsScreen } from './RecentItems';

// Vitest lifts this call above the imports, so the screens and this test share the same mocked
// `logEvent`, whose calls can be read back.
vi.mock('#/platform/phoneAnalytics');

/**
 * The saved items below carry no mark of their own for alcohol; only their place in this menu
 * tells lager and the party combo from chips.
 */
const menu = parseMenu({
  storeNumber: '00571',
  jsonMenu: {
    categories: [
      { displayName: 'Alcohol', menuItems: [{ menuItemUUID: 'lager' }, { menuItemUUID: 'party', isCombo: true }] },
      { displayName: 'Snacks', menuItems: [{ menuItemUUID: 'chips' }] },
    ],
  },
});

/**
 * Compared with the `key` of a `NAVIGATE` action, while the other expected value in the table is
 * an action type.
 */
const proofOfAge = 'AuthorizedAgeVerificationScreen';

// Each row holds a description, the button to press, what was sent of the item, and what the press
// must end in. Three rows end at the question of age, by way of both buttons and with a combo;
// chips go on to the bag unasked.
it.each<[string, string, SentSavedItem, string]>([
  ['an item to be chosen anew', 'START ORDER', { menuItemUUID: 'lager' }, proofOfAge],
  ['an item as it was', 'ADD TO BAG', { menuItemUUID: 'lager', isReadyForBag: true }, proofOfAge],
  ['a combo', 'ADD TO BAG', { comboUUID: 'party', isCombo: true, isReadyForBag: true }, proofOfAge],
  ['what is for everybody', 'ADD TO BAG', { menuItemUUID: 'chips', isReadyForBag: true }, 'ADD_RECENT_ITEM_TO_ORDER'],
])('lets nobody have delivered what is for adults without a proof of age: %s', (_, button, item, expected) => {
  const store = startStore(createOpenInMenuEpic(), createOpenMenuItemEpic());
  // The same store as the menu's, so that the order and the menu belong together.
  const place = { storeNumber: '00571', coords: null, address: null };
  store.dispatch(confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY, place));
  store.dispatch(loadMenuSuccessAction(menu));
  // The shared name gives every case the same label ending, as in "ADD TO BAG Party", and the
  // case's own fields are spread last so that they win.
  const recentMenuItems = [{ displayName: 'Party', isAvailable: true, ...item }];
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ recentMenuItems })));
  drawScreen(store, <RecentItemsScreen navigation={createTestNavigation().navigation} />);
  fireEvent.click(screen.getByRole('button', { name: `${button} Party` }));
  const last = store.dispatched.at(-1);
  // A navigation is judged by where it leads, anything else by its type: lager gives the screen's
  // key, chips give `ADD_RECENT_ITEM_TO_ORDER`.
  expect(last?.type === 'NAVIGATE' ? last.key : last?.type).toBe(expected);
  // No overlay covers the question.
  expect(store.getState().loading.isActive).toBe(expected !== proofOfAge);
});

it('lets go of a favorite that is no longer made, and records both', () => {
  const store = startStore();
  // Available but discontinued and not marked as ready for the bag, which is the case where the
  // row offers REMOVE.
  const gone = { favoriteId: 3, menuItemUUID: 'melt', displayName: 'Melt', isAvailable: true, isDiscontinued: true };
  // Its `isAvailable: false` is what makes the focus handler track the error banner.
  const missing = { favoriteId: 4, menuItemUUID: 'wrap', displayName: 'Wrap', isAvailable: false };
  const favoriteMenuItems = [gone, missing];
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ favoriteMenuItems })));
  const { navigation, tell } = createTestNavigation();
  drawScreen(store, <OrderFavoritesScreen navigation={navigation} />);
  // The screen has to be drawn first, since it is the screen that listens for this event.
  act(() => tell('willFocus'));
  press('REMOVE Melt');
  // The dialog isn't drawn here, so its `onClose` is taken from the store and called by hand. If
  // no dialog had opened, the call would do nothing and the next expectation would fail.
  const dialog: { onClose?: () => void } = store.getState().modal.modalProps ?? {};
  act(() => dialog.onClose?.());
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'UNFAVORITE_MENU_ITEM', favoriteId: 3 });
  const events = vi.mocked(logEvent).mock.calls.map(([name]) => name);
  // Order and further events don't matter, only that both names are among those recorded.
  expect(events).toEqual(expect.arrayContaining(['alert', 'order_favorite_remove_item']));
});

it('tells analytics that a recent item wears no badge', () => {
  const store = startStore();
  const recentMenuItems = [{ menuItemUUID: 'chips', displayName: 'Chips', isAvailable: true, isReadyForBag: true }];
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ recentMenuItems })));
  drawScreen(store, <RecentItemsScreen navigation={createTestNavigation().navigation} />);
  press('ADD TO BAG Chips');
  // Both badge fields must be there as empty strings; leaving them out would fail the test.
  expect(logEvent).toHaveBeenCalledWith('add_to_cart', expect.objectContaining({ badge_type: '', badge_text: '' }));
});

// After the first tap the heart already offers to remove, though the request is still open.
// Neither the end of the loading overlay nor a second tap may lead to another
// `FAVORITE_MENU_ITEM`. When the request fails, the heart goes back to offering to save.
it('keeps a heart as it was tapped until the gateway has answered, whatever else comes meanwhile', () => {
  // Emits nothing until told to, which keeps the request open for as long as the test needs.
  const answer = new Subject<{ httpStatus: number }>();
  const store = startStore(createFavoriteMenuItemEpic(() => answer));
  const recentMenuItems = [
    { orderMenuItemId: 7, menuItemUUID: 'chips', displayName: 'Chips', isAvailable: true, isReadyForBag: true },
  ];
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ recentMenuItems })));
  drawScreen(store, <RecentItemsScreen navigation={createTestNavigation().navigation} />);
  press('Save Chips to favorites');
  act(() => void store.dispatch(hideLoadingAction()));
  press('Remove Chips from favorites');
  // Counts every such action since the store began, so exactly one means that the second tap added
  // none.
  expect(store.dispatched.filter(({ type }) => type === 'FAVORITE_MENU_ITEM')).toHaveLength(1);
  act(() => answer.error({ error: 'OE1', description: 'No', displayType: 'Custom Dialog' }));
  expect(screen.queryByRole('button', { name: 'Save Chips to favorites' })).not.toBeNull();
});

// While the change from "Snack" to "Lunch" is under way, the row still reads "Snack" but the
// dialog must open with "Lunch". Otherwise the customer would see the old name in the field and
// could not tell what was about to be saved.
it('begins with the name that is still on its way, so that it can be changed back', () => {
  const answer = new Subject<{ httpStatus: number }>();
  const store = startStore(renameFavoriteMenuItemEpic(() => answer));
  const favoriteMenuItems = [
    { favoriteId: 3, menuItemUUID: 'chips', displayName: 'Chips', alias: 'Snack', isAvailable: true },
  ];
  store.dispatch(loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites({ favoriteMenuItems })));
  const { navigation, tell } = createTestNavigation();
  drawScreen(store, <OrderFavoritesScreen navigation={navigation} />);
  act(() => tell('willFocus'));
  act(() => void store.dispatch(renameFavoriteMenuItemAction({ favoriteId: 3, alias: 'Lunch' })));
  // The label still has the old alias, as the answer hasn't come.
  press('RENAME Snack');
  expect(store.getState().modal.modalProps).toMatchObject({ alias: 'Lunch' });
  act(() => answer.error({ error: 'OE1', description: 'No', displayType: 'Custom Dialog' }));
  // A failed request must leave no pending name behind, or the dialog would go on offering
  // "Lunch".
  expect(store.getState().home.openNames).toEqual([]);
});
