/*
 * Draws the menu's landing and family pages over a test store with a small menu and checks tiles,
 * texts and dispatched actions. `start` sets up the store and the order, `openDrinks` shows an
 * ordinary category, and `openPlace` shows the choices for one place in a combo. Many lookups use
 * `getBy…`, which throws when nothing matches and so serves as an expectation of its own.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { itemAddedToBag } from '#/foundation/bagEvents';
import { DeliveryMethods } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { loadMenuAction, loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { parseMenu, parseMenuItem, type SentMenuItem } from '#/state/actions/menu/menuRecord';
import { createOpenInMenuEpic } from '#/state/epics/menu/menuOpening';
import { startStore } from '#/state/store.testing';
import { MenuFamilyScreen } from './MenuFamily';
import { MenuLandingScreen } from './MenuLanding';

/**
 * Spread into three drinks that differ in the beginning of their ad id; only those with `display_`
 * and `banner_` are expected to be reported.
 */
const sponsored = { isSponsoredItem: true, isProductGroup: true, isPackagedItem: true };
const drinks = {
  categoryUUID: 'drinks',
  displayName: 'Drinks',
  menuItems: [
    { menuItemUUID: 'water', displayName: 'Water', isPackagedItem: true },
    { menuItemUUID: 'ice', displayName: 'Ice', isPackagedItem: true, isAvailable: false },
    { menuItemUUID: 'cola', displayName: 'Cola', ...sponsored, sponsoredItemAdId: 'display_1' },
    { menuItemUUID: 'tea', displayName: 'Tea', ...sponsored, sponsoredItemAdId: 'banner_2' },
    { menuItemUUID: 'milk', displayName: 'Milk', ...sponsored, sponsoredItemAdId: 'somebody_3' },
  ],
};
/** Stands among the items of another category. */
const juices = {
  categoryUUID: 'juices',
  displayName: 'Juices',
  allergenDisclaimer: 'Pressed where nuts are used.',
  menuItems: [{ menuItemUUID: 'apple', displayName: 'Apple' }],
};
/**
 * Juices sit one level down, inside drinks. The store number is a parameter so that a test can
 * load a menu that doesn't belong to the order's store.
 */
const menuOf = (storeNumber: string) =>
  parseMenu({ storeNumber, jsonMenu: { categories: [{ ...drinks, subCategories: [juices] }] } });

/**
 * Sets up an order for store 01204, then applies the given actions in turn.
 */
function start(...actions: AppAction[]) {
  const store = startStore(createOpenInMenuEpic());
  store.dispatch(
    confirmOrderSetupAction(DeliveryMethods.IN_STORE_PICKUP, { storeNumber: '01204', coords: null, address: null }),
  );
  for (const action of actions) store.dispatch(action);
  // Empties the record after the setup, so that the tests count only what the page and their own
  // presses cause.
  store.dispatched.length = 0;
  const typesOf = (type: AppAction['type']) => store.dispatched.filter(action => action.type === type);
  return { store, typesOf };
}

function openDrinks(...actions: AppAction[]) {
  // Written without the leading zero of the order's "01204", so these tests run with both forms
  // side by side.
  const menu = menuOf('1204');
  const started = start(loadMenuSuccessAction(menu), ...actions);
  const { navigation } = createTestNavigation({ category: menu.categories[0] });
  drawScreen(started.store, <MenuFamilyScreen navigation={navigation} />);
  return started;
}

it('tells advertisers of every item of theirs, product groups too', () => {
  const { typesOf } = openDrinks();
  // For arrays `toMatchObject` also compares the length, so this shows that milk was not reported
  // as seen.
  expect(typesOf('VIEW_RETAIL_MEDIA_BANNER')).toMatchObject([{ adId: 'display_1' }, { adId: 'banner_2' }]);
  press(/^Milk/);
  expect(typesOf('TAP_ON_RETAIL_MEDIA_BANNER')).toEqual([]);
  // Milk is sent as a product group, so the opened item is known by `productGroupId`.
  expect(typesOf('OPEN_MENU_ITEM')).toMatchObject([{ item: { productGroupId: 'milk' } }]);
});

// With 9 items in the bag one more is added at once; with 10 the press opens a dialog instead.
it.each([
  [9, 'ADD_ITEM_TO_ORDER'],
  [10, 'OPEN_MODAL'],
] as const)('answers a quick add to a bag of %i with %s', (itemsInCart, type) => {
  const { typesOf } = openDrinks(loadCustomerHomeSuccessAction({ itemsInCart }));
  const add = screen.getByRole('button', { name: 'Add Water to bag' });
  fireEvent.click(add);
  fireEvent.click(add);
  // The button is clicked twice in a row, and the second click must not add the item or open the
  // dialog again.
  expect(typesOf(type)).toHaveLength(1);
});

// Cola and tea are both product groups, so a tick on cola alone shows that the tile compares the
// group's own id and not merely its kind.
it('ticks off what went into the bag alone, also among product groups', () => {
  openDrinks();
  const add = (name: string) => screen.getByRole('button', { name: `Add ${name} to bag` });
  const names = ['Cola', 'Tea', 'Water'];
  // A copy of each button's markup, to find out afterwards which of them changed without saying
  // how a tick is drawn.
  const before = names.map(name => add(name).innerHTML);
  act(() => itemAddedToBag.call({ menuItemId: '', productGroupId: 'cola' }));
  expect(names.filter((name, index) => add(name).innerHTML !== before[index])).toEqual(['Cola']);
});

it('says of an item that has run out that it can’t be had, and doesn’t offer to add it', () => {
  openDrinks();
  // The tile's label must begin with the name and also hold the reason, so that a screen reader
  // tells both.
  screen.getByRole('button', { name: /^Ice.*Unavailable right now/ });
  expect(screen.queryByRole('button', { name: 'Add Ice to bag' })).toBeNull();
});

// The category handed over has an outdated id and no items; only its name fits the loaded menu.
// Apple can therefore come only from the store's menu, where juices are nested inside drinks.
it('opens the menu as it is now, at whatever depth', () => {
  const { store } = start(loadMenuSuccessAction(menuOf('01204')));
  const { navigation } = createTestNavigation({ category: { categoryId: 'older', displayName: 'Juices' } });
  drawScreen(store, <MenuFamilyScreen navigation={navigation} />);
  screen.getByRole('button', { name: 'Apple' });
});

/**
 * Builds the category by hand, marked as a combo slot, since such a place is no category of the
 * menu. The menu is loaded all the same, for what the page looks up there.
 */
function openPlace(...items: readonly SentMenuItem[]) {
  const { store } = start(loadMenuSuccessAction(menuOf('01204')));
  const menuItems = items.map(item => parseMenuItem(item, 'Side'));
  const category = { categoryId: 'side', displayName: 'Side', isComboSlot: true, menuItems, subcategories: [] };
  drawScreen(store, <MenuFamilyScreen navigation={createTestNavigation({ category }).navigation} />);
}

it('says so where nothing is left for a place in a combo', () => {
  openPlace();
  screen.getByText(/Please choose something else/);
});

// The hand-made category has no disclaimer of its own, so the text has to come from juices, where
// the menu lists the same apple.
it('says what the star in a combo’s place means, as the item’s own page of the menu does', () => {
  openPlace({ menuItemUUID: 'apple', displayName: 'Apple', hasAllergenDisclaimer: true });
  screen.getByText('*Pressed where nuts are used.');
});

// The order is for 01204 but the loaded menu belongs to 00571. None of its tiles may show, and
// exactly one request for a menu must go out.
it('has no tile of another store’s menu, and asks for the right one', () => {
  const { store, typesOf } = start(loadMenuSuccessAction(menuOf('00571')));
  drawScreen(store, <MenuLandingScreen navigation={createTestNavigation().navigation} />);
  expect(screen.queryByRole('button', { name: 'Drinks' })).toBeNull();
  expect(typesOf('LOAD_MENU')).toEqual([loadMenuAction(true)]);
});
