/*
 * Taps favourites into the bag with mocked services and watches the dialogs, the calls and the
 * state that follow. The first test is about the item alone, as only its epic may ask for the
 * store; the others run for item and combo alike. By default the services answer synchronously, so
 * results can be read right after the dispatch, and tests that need a pending or failed request
 * replace that answer.
 */
import { NEVER, of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { loadComboDetailsSuccessAction } from '#/state/actions/items/comboDetails';
import { addFavoriteComboToOrderAction, addFavoriteItemToOrderAction } from '#/state/actions/menu/menuFavorites';
import type { addComboToOrder, addItemToOrder } from '#/state/services/bag/orderBag';
import { startStore } from '#/state/store.testing';
import { createAddFavoriteComboToOrderEpic, createAddFavoriteItemToOrderEpic } from './favoriteItemOrder';

const addItem = vi.fn<typeof addItemToOrder>();
const addCombo = vi.fn<typeof addComboToOrder>();
beforeEach(() => {
  // The reset also removes the calls and the answers of the test before, so the count of calls
  // starts at 0.
  for (const add of [addItem, addCombo]) add.mockReset().mockReturnValue(of({ httpStatus: 200, orderId: 7 }));
});

/**
 * Opens a store with both epics, a chosen shop and a known number of items in the bag. `dialog`
 * names the first modal opened so far, or gives undefined.
 */
function start(itemsInCart = 0) {
  const started = startStore(createAddFavoriteItemToOrderEpic(addItem), createAddFavoriteComboToOrderEpic(addCombo));
  started.dispatch(
    confirmOrderSetupAction(DeliveryMethods.CURBSIDE, { coords: null, storeNumber: '00571', address: null }),
  );
  started.dispatch(loadCustomerHomeSuccessAction({ itemsInCart }));
  const dialog = () => {
    const action = started.dispatched.find(({ type }) => type === 'OPEN_MODAL');
    // The type is compared again because `find` doesn't narrow the action, and `modalName` exists
    // only on this one.
    return action?.type === 'OPEN_MODAL' ? action.modalName : undefined;
  };
  return { ...started, dialog };
}

const { CURBSIDE, IN_APP_DELIVERY } = DeliveryMethods;

// The first row meets all the conditions for the dialog. Each other row changes just one of them:
// the number in the bag, the screen or the delivery method.
it.each([
  ['from Home into an empty bag', 0, 'HomeScreen', CURBSIDE, 'ADDED_TO_BAG_MODAL'],
  ['from Home into a bag with more', 1, 'HomeScreen', CURBSIDE, undefined],
  ['from the favourites', 0, 'OrderFavouriteScreen', CURBSIDE, undefined],
  ['for an order to the door', 0, 'HomeScreen', IN_APP_DELIVERY, undefined],
])('asks for the store only after an item %s', (_, itemsInCart, screenName, deliveryMethod, expected) => {
  const { dispatch, dialog } = start(itemsInCart);
  dispatch(addFavoriteItemToOrderAction({ menuItemId: 'latte', screenName, deliveryMethod }));
  // The action names no store, so 00571 must come from the order's setup.
  expect(addItem).toHaveBeenCalledWith(expect.objectContaining({ storeNumber: '00571', quantity: 1 }));
  expect(dialog()).toBe(expected);
});

/**
 * `as const` keeps each row a tuple, so that name, action and mock have their own types in the
 * tests.
 */
const adds = [
  ['an item', addFavoriteItemToOrderAction({ menuItemId: 'latte' }), addItem],
  ['a combo', addFavoriteComboToOrderAction({ comboMenuItem: {}, comboSelection: new Map() }), addCombo],
] as const;

it.each(adds)('takes %s once, however often it is tapped', (_, action, add) => {
  // The first request never ends, so the second tap comes while it is still under way and must not
  // lead to another call.
  add.mockReturnValue(NEVER);
  const { dispatch } = start();
  for (const _tap of [1, 2]) dispatch(action);
  expect(add).toHaveBeenCalledTimes(1);
});

it.each(adds)('says so when %s didn’t get into the bag, and ends the wait', (_, action, add) => {
  add.mockReturnValue(throwError(() => ({ error: 'OAE004', displayType: 'Custom Dialog' })));
  const { dispatch, dialog, getState } = start();
  dispatch(action);
  expect(dialog()).toBe('ERROR_MODAL');
  expect(getState().loading.isActive).toBe(false);
});

it.each(adds)('forgets nothing of a combo that was opened while %s was on its way', (_, action, add) => {
  // A Subject lets the test choose when the answer comes: here after the customer has opened a
  // combo, which the clearing that follows an add must then leave alone.
  const answer = new Subject<{ httpStatus: number }>();
  add.mockReturnValue(answer);
  const { dispatch, getState } = start();
  const combo = { comboUUID: 'trio', comboItems: [{ comboGroupUUID: 'side', displayName: 'Side' }] };
  dispatch(action);
  dispatch(loadComboDetailsSuccessAction({ response: combo }));
  answer.next({ httpStatus: 200 });
  expect(getState().comboDetails.comboMenuItem?.comboId).toBe('trio');
});
