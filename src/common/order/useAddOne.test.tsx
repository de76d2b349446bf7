/*
 * Runs the hook `useAddOne` against a test store that records what is dispatched. Each test opens
 * a store of its own, feeds it actions that describe the bag, Home or the chosen store, and then
 * calls the functions the hook returned. The last recorded action, or the answer of `hasRoom`,
 * shows what came of it.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { asKept } from '#/state/actions/app/kept';
import { addItemToOrderSuccessAction, loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { confirmOrderSetupAction, setOrderConfigurationAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeFailureAction, loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { parseRecentsAndFavorites } from '#/state/actions/home/customerHomeItems';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { findInMenu } from '#/state/actions/menu/menuPaths';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import { loadOrderingSummarySuccessAction } from '#/state/actions/tracking/orderingSummary';
import { createOpenInMenuEpic } from '#/state/epics/menu/menuOpening';
import { startStore } from '#/state/store.testing';
import { useAddOne } from './useAddOne';

/**
 * Chips can go straight into the bag, while lager is expected to lead to the age check. The menu's
 * store number differs from the one in the last test, so the two can't be confused there.
 */
const menu = parseMenu({
  storeNumber: '01204',
  jsonMenu: {
    categories: [
      { displayName: 'Snacks', menuItems: [{ menuItemUUID: 'chips', displayName: 'Chips' }] },
      { displayName: 'Alcohol', menuItems: [{ menuItemUUID: 'lager', displayName: 'Lager' }] },
    ],
  },
});

function open() {
  const store = startStore(createOpenInMenuEpic());
  store.dispatch(confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY));
  store.dispatch(loadMenuSuccessAction(menu));
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  // The functions are taken from the first render. Tests dispatch after that, so the functions
  // have to find the state as it is when they are called.
  return { store, ...renderHook(() => useAddOne('Somewhere'), { wrapper }).result.current };
}

const unavailable = { error: 'Error-503', description: '' };
/**
 * One entry with a quantity, so a bag of 10 is full by the count of things and not by the number
 * of entries.
 */
const holding = (menuItemQuantity: number) => ({ orderId: 1, menuItems: [{ menuItemQuantity }] });

// The limit lies at 10: with 9 there is room for one more. Lager is tried with 9, so that age and
// not room decides.
it.each([
  ['chips', 9, { type: 'ADD_ITEM_TO_ORDER', menuItemId: 'chips', quantity: 1 }],
  ['chips', 10, { type: 'OPEN_MODAL', modalProps: { title: 'Item Limit Reached' } }],
  ['lager', 9, { type: 'NAVIGATE', key: 'AuthorizedAgeVerificationScreen' }],
])('answers the wish for %s, with %i things in the bag, as room and age allow', (menuItemId, itemsInCart, answer) => {
  const { store, addItem } = open();
  store.dispatch(loadCustomerHomeSuccessAction({ itemsInCart }));
  const item = findInMenu({ menuItemId }, menu.categories)?.item;
  // If the item weren't found, nothing would be added and the check below would fail on Home's
  // action.
  if (item) addItem(item);
  expect(store.dispatched.at(-1)).toMatchObject(answer);
});

it.each([
  ['an add', addItemToOrderSuccessAction(holding(10))],
  ['a look into the bag', loadBagDetailsSuccessAction({ orderData: holding(10), includeRecommendations: false })],
])('knows a full bag from %s, also when Home doesn’t load', (_, answered) => {
  const { store, hasRoom } = open();
  store.dispatch(answered);
  // Comes after the bag's answer on purpose: the failure must not wipe out the count already
  // known.
  store.dispatch(loadCustomerHomeFailureAction(unavailable));
  expect(hasRoom()).toBe(false);
});

const home = loadCustomerHomeSuccessAction({ selectedStore: { storeNumber: '00571' } });
const moving = setOrderConfigurationAction('setup');

it.each([
  ['the gateway has it while only a kept Home tells of a store', [asKept(home)], undefined],
  ['the gateway has it while the customer’s choice of another store is on its way', [home, moving], undefined],
  ['Home says it stands', [home], '00571'],
])('leaves the bag where %s', (_, before, storeNumber) => {
  const { store, addItem, addSaved } = open();
  // Replaces the delivery that `open` has set up.
  store.dispatch(confirmOrderSetupAction(DeliveryMethods.UNDEFINED));
  // The summary names the store in all three cases, so the expected place depends on what Home
  // said and not on whether a store is known.
  store.dispatch(
    loadOrderingSummarySuccessAction({ orderingSummaryData: { selectedStore: { storeNumber: '00571' } } }),
  );
  // The order counts: in the second case Home has answered before the change of store begins.
  for (const action of before) store.dispatch(action);
  // Store and method go together: without a store number the method is undefined too.
  const place = { storeNumber, deliveryMethod: storeNumber && DeliveryMethods.IN_STORE_PICKUP };
  const chips = findInMenu({ menuItemId: 'chips' }, menu.categories)?.item;
  if (chips) addItem(chips);
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'ADD_ITEM_TO_ORDER', ...place });
  const [favorite] = parseRecentsAndFavorites({ favoriteMenuItems: [{ menuItemUUID: 'chips' }] }).favoriteMenuItems;
  // A saved item goes out as another type of action, but must name the same place as one from the
  // menu.
  if (favorite) addSaved(favorite);
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'ADD_FAVORITE_ITEM_TO_ORDER', ...place });
});
