import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { addItemToOrderSuccessAction, loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeFailureAction, loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { findInMenu } from '#/state/actions/menu/menuPaths';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import { createOpenInMenuEpic } from '#/state/epics/menu/menuOpening';
import { startStore } from '#/state/store.testing';
import { useAddOne } from './useAddOne';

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
  return { store, ...renderHook(() => useAddOne('Somewhere'), { wrapper }).result.current };
}

const unavailable = { error: 'Error-503', description: '' };
const holding = (menuItemQuantity: number) => ({ orderId: 1, menuItems: [{ menuItemQuantity }] });

it.each([
  ['chips', 9, { type: 'ADD_ITEM_TO_ORDER', menuItemId: 'chips', quantity: 1 }],
  ['chips', 10, { type: 'OPEN_MODAL', modalProps: { title: 'Item Limit Reached' } }],
  ['lager', 9, { type: 'NAVIGATE', key: 'AuthorizedAgeVerificationScreen' }],
])('answers the wish for %s, with %i things in the bag, as room and age allow', (menuItemId, itemsInCart, answer) => {
  const { store, addItem } = open();
  store.dispatch(loadCustomerHomeSuccessAction({ itemsInCart }));
  const item = findInMenu({ menuItemId }, menu.categories)?.item;
  if (item) addItem(item);
  expect(store.dispatched.at(-1)).toMatchObject(answer);
});

it.each([
  ['an add', addItemToOrderSuccessAction(holding(10))],
  ['a look into the bag', loadBagDetailsSuccessAction({ orderData: holding(10), includeRecommendations: false })],
])('knows a full bag from %s, also when Home doesn’t load', (_, answered) => {
  const { store, hasRoom } = open();
  store.dispatch(answered);
  store.dispatch(loadCustomerHomeFailureAction(unavailable));
  expect(hasRoom()).toBe(false);
});
