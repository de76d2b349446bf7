import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { DeliveryMethods } from '../../foundation/constants';
import { unknownError } from '../../foundation/errors';
import { drawScreen } from '../../navigation/drawScreen.testing';
import { createTestNavigation } from '../../router/screen.testing';
import type { AppAction } from '../../state/actions';
import { loadBagDetailsFailureAction, loadBagDetailsSuccessAction } from '../../state/actions/orderBag';
import type { OrderReply } from '../../state/actions/orderRecord';
import { confirmOrderSetupAction } from '../../state/actions/orderSetup';
import { startStore } from '../../state/store.testing';
import { OrderBagScreen } from './OrderBag';

const club = {
  orderMenuItemId: 7,
  menuItemUUID: 'club',
  displayName: 'Club',
  menuItemQuantity: 1,
  menuItemDetails: [
    { orderMenuItemDetailId: 1, condimentUUID: 'sourdough', displayName: 'Sourdough' },
    { orderMenuItemDetailId: 2, condimentUUID: 'lettuce', displayName: 'Lettuce' },
  ],
};
const bag = { orderId: 5, orderStatus: 'INCART', storeNumber: '01204', tax: 0.5, totalPrice: 9.5, menuItems: [club] };

function openBag(reply: OrderReply, ...more: AppAction[]) {
  const store = startStore();
  drawScreen(store, <OrderBagScreen navigation={createTestNavigation().navigation} />);
  act(() => {
    for (const action of more) store.dispatch(action);
    store.dispatch(loadBagDetailsSuccessAction({ orderData: reply, includeRecommendations: false }));
  });
  store.dispatched.length = 0;
  return store;
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const gone = { ...club, isAvailable: false };
const [bread] = club.menuItemDetails;

it.each<[string, OrderReply, unknown]>([
  ['nothing stands in its way', bag, undefined],
  ['there is too much in it', { ...bag, menuItems: [{ ...club, menuItemQuantity: 11 }] }, 'Item Limit Reached'],
  ['an item has gone', { ...bag, menuItems: [gone] }, 'Item(s) Unavailable'],
  [
    'a choice is needed',
    { ...bag, menuItems: [{ ...club, menuItemDetails: [{ ...bread, requiresUserAction: true }] }] },
    'Edit Item',
  ],
  [
    'an ingredient has gone',
    { ...bag, menuItems: [{ ...club, menuItemDetails: [{ ...bread, isAvailable: false }] }] },
    'Continue?',
  ],
  ['nobody knows the tax', { ...bag, tax: null }, 'We’re Sorry…'],
  [
    'a reward fits nothing in it',
    { ...bag, offers: [{ offerId: '1', applicability: 'INAPPLICABLE' }] },
    'REWARD_INAPPLICABLE_MODAL',
  ],
])('goes to checkout or says why not when %s', (_, reply, expected) => {
  const store = openBag(reply);
  press('Check Out');
  const { isActive, modalName, modalProps } = store.getState().modal;
  const title = modalProps && 'title' in modalProps ? modalProps.title : undefined;
  expect(isActive ? (title ?? modalName) : undefined).toBe(expected);
  const goesOn = store.dispatched.some(({ type }) => type === 'LOAD_RECOMMENDED_MENU_ITEMS');
  expect(goesOn).toBe(expected === undefined);
});

it('sells what has an age limit at the door alone', () => {
  const beer = { ...bag, menuItems: [{ ...club, ageRestrictedCategory: 'Alcohol' }] };
  openBag(beer);
  expect(screen.getByRole('button', { name: 'Check Out' }).getAttribute('aria-disabled')).toBe('true');
  expect(screen.queryByText(/only be ordered for delivery/)).not.toBeNull();
});

it('lets a delivery order with an age limit go on', () => {
  const beer = { ...bag, menuItems: [{ ...club, ageRestrictedCategory: 'Alcohol' }] };
  openBag(beer, confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY));
  expect(screen.getByRole('button', { name: 'Check Out' }).getAttribute('aria-disabled')).not.toBe('true');
});

it('never calls a bag empty that didn’t load', () => {
  const store = openBag({ menuItems: [] });
  expect(screen.queryByText('Your bag is empty!')).not.toBeNull();
  act(() => void store.dispatch(loadBagDetailsFailureAction(unknownError)));
  expect(screen.queryByText('Your bag is empty!')).toBeNull();
  press('Try Again');
  expect(store.dispatched.some(({ type }) => type === 'LOAD_BAG_DETAILS')).toBe(true);
});
