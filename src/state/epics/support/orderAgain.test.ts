/*
 * Checks that ordering a past order again sends its items as new lines, to the right store and by
 * the right delivery method. A store with this one epic gets a count of items in the bag and a
 * confirmed setup, then the wish to order again, and the body of the first request is examined.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { parseOrder } from '#/state/actions/bag/orderRecord';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { orderAgainAction } from '#/state/actions/support/orderAgain';
import { orderAgain } from '#/state/services/support/orderAgain';
import { serve, signIn } from '#/state/store.testing';
import { createOrderAgainEpic } from './orderAgain';

afterEach(() => vi.unstubAllGlobals());

const past = parseOrder({
  storeNumber: '00571',
  deliveryMethod: 1,
  menuItems: [
    {
      comboId: 5,
      menuItemUUID: 'trio',
      isCombo: true,
      menuItemQuantity: 2,
      comboMenuItems: [
        {
          orderMenuItemId: 6,
          menuItemUUID: 'club',
          comboGroupUUID: 'sandwich',
          menuItemDetails: [{ orderMenuItemDetailId: 7, condimentUUID: 'sourdough' }],
        },
      ],
    },
  ],
});

// Both rows confirm store 01204 with method 0. With 0 items in the bag the past order's own 00571
// and method 1 must win over that setup; with 1 item the setup must win.
it.each([
  ['where they came from, when the bag is empty', 0, { storeNumber: '00571', deliveryMethod: 1 }],
  ['where the rest of the bag comes from', 1, { storeNumber: '01204', deliveryMethod: 0 }],
])('orders the same things anew, as lines of their own, %s', async (_, itemsInCart, place) => {
  const { dispatch, dispatched } = signIn(undefined, createOrderAgainEpic(orderAgain));
  dispatch(loadCustomerHomeSuccessAction({ itemsInCart }));
  dispatch(confirmOrderSetupAction(0, { storeNumber: '01204', address: null, coords: null }));
  const sent = serve(() => ({ body: { orderId: 9 } }));
  dispatch(orderAgainAction(past));
  await vi.waitFor(() => expect(dispatched).toContainEqual(expect.objectContaining({ routeName: 'OrderBag' })));

  const text = JSON.stringify(sent[0]?.body);
  expect(sent[0]?.body).toMatchObject({ ...place, menuItems: [{ menuItemUUID: 'trio', menuItemQuantity: 2 }] });
  expect(text).toContain('"condimentUUID":"sourdough"');
  // The past order carries the ids 5, 6 and 7 for its old lines; none of these keys may go out
  // again.
  expect(text).not.toMatch(/"(orderMenuItemId|comboId|orderMenuItemDetailId)"/);
});
