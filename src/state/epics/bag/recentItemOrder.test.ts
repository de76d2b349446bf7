/*
 * Checks what follows when a recent item or combo is added to the bag: the error dialog and its
 * tracking on failure, and the closing dialog on success. The analytics modules are mocked, so
 * calls can be counted and nothing is reported.
 */
import { of, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { addRecentComboToOrderAction, addRecentItemToOrderAction } from '#/state/actions/menu/menuRecents';
import { trackPopUpModal } from '#/state/analytics/interactions';
import { startStore } from '#/state/store.testing';
import { createAddRecentComboToOrderEpic, createAddRecentItemToOrderEpic } from './recentItemOrder';

vi.mock('#/state/analytics/customerDataMenu');
vi.mock('#/state/analytics/interactions');
// Without this the second row below, which expects no call, would still count the one from the
// first.
beforeEach(() => void vi.clearAllMocks());

// One call, not two, for OAE004: the view is tracked at once, while the tap waits for a customer
// who isn't there.
it.each([
  ['OAE004', 1],
  ['SE500', 0],
])('tells of a recent item that fails with %s, and counts those that have left the menu', (error, counted) => {
  const failure = { error, description: 'No', displayType: 'Custom Dialog' };
  const { dispatch, dispatched } = startStore(createAddRecentItemToOrderEpic(() => throwError(() => failure)));
  dispatch(addRecentItemToOrderAction({ menuItemId: 'm1' }));
  expect(dispatched).toContainEqual(expect.objectContaining({ modalName: 'ERROR_MODAL' }));
  expect(trackPopUpModal).toHaveBeenCalledTimes(counted);
});

it('asks for the store after the first recent combo, however it is to be had', () => {
  const { dispatch, dispatched } = startStore(createAddRecentComboToOrderEpic(() => of({ httpStatus: 200 })));
  // Confirms a store but puts nothing in the bag, so the combo counts as the first.
  dispatch(confirmOrderSetupAction(2, { coords: null, storeNumber: '1', address: null }));
  dispatch(addRecentComboToOrderAction({ comboMenuItem: {}, comboSelection: new Map() }));
  expect(dispatched.at(-1)).toMatchObject({ modalName: 'ADDED_TO_BAG_MODAL' });
});
