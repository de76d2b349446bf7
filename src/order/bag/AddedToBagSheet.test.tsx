/*
 * Tests the added-to-bag sheet through the component for a single item, with a test store that
 * keeps a log of the dispatched actions. Most tests put an item on its way, draw the sheet, and
 * then play the server by dispatching success or failure by hand. The last one runs the real
 * adding epic with answers that it controls, because there the order of two requests matters. What
 * is checked is the text on the screen and the actions in the log.
 */
import { act, screen } from '@testing-library/react';
import { Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { unknownError } from '#/foundation/errors';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { closeModalAction } from '#/state/actions/app/modal';
import {
  addItemToOrderAction,
  addItemToOrderFailureAction,
  addItemToOrderSuccessAction,
} from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import { createAddItemToOrderEpic } from '#/state/epics/bag/bagAdding';
import type { Reply } from '#/state/services/apiClient';
import { startStore } from '#/state/store.testing';
import { AddToBagItemDetailActionSheetModal } from './AddToBagItemDetailActionSheetModal';

/** An item that is on its way into the bag. */
function addItem({ quantity = 1, shouldShowMiniBag = true } = {}) {
  // The add action comes before the drawing, since the sheet adds nothing for the item and would
  // otherwise find nothing to wait for.
  const store = startStore();
  const sheet = { quantity, shouldShowMiniBag, selectedCondiments: [] };
  store.dispatch(
    addItemToOrderAction({
      storeNumber: '01204',
      menuItemId: 'club',
      deliveryMethod: DeliveryMethods.IN_STORE_PICKUP,
      quantity,
      selectedCondiments: [],
      shouldRequestRecommendations: true,
    }),
  );
  drawScreen(store, <AddToBagItemDetailActionSheetModal {...sheet} />);
  // Emptied after the drawing, so that index 0 of the log is the answer that the test itself
  // dispatches.
  store.dispatched.length = 0;
  return store;
}

const succeed = () =>
  addItemToOrderSuccessAction({ recommendations: [], shouldRequestRecommendations: true, shouldResetOrder: true });

it('waits for the gateway before it says that something is in the bag', () => {
  const store = addItem({ quantity: 3 });
  expect(screen.queryByText(/Added to Your Bag/)).toBeNull();
  act(() => void store.dispatch(succeed()));
  expect(screen.queryByText('3 Items Added to Your Bag')).not.toBeNull();
  press('Order More');
  // The store holds no menu categories here, so ordering more has to load the menu as well.
  expect(store.dispatched.map(({ type }) => type)).toContain('LOAD_MENU');
});

it('goes back to the bag by itself when the customer came from there', () => {
  const store = addItem({ shouldShowMiniBag: false });
  act(() => void store.dispatch(succeed()));
  expect(screen.queryByText(/Added to Your Bag/)).toBeNull();
  // The slice drops the success action and the hole skips the closing of the modal. What remains
  // first is the closing of the sheet, then the reset to the bag: the order in which the sheet
  // leaves.
  const [, close, reset] = store.dispatched.slice(1);
  expect([close?.type, JSON.stringify(reset)]).toEqual([
    'CLOSE_ACTION_SHEET_MODAL',
    expect.stringContaining('OrderBag'),
  ]);
});

it('leaves a failure to its dialog, and the customer at the item', () => {
  const store = addItem();
  act(() => void store.dispatch(addItemToOrderFailureAction(unknownError)));
  // The exact list matters: no navigation and no clearing may follow, or the customer would lose
  // the item that failed.
  expect(store.dispatched.slice(1).map(({ type }) => type)).toEqual(['CLOSE_ACTION_SHEET_MODAL']);
});

it('leaves what is for adults to the menu, which asks for the age', () => {
  const store = addItem();
  // Being packaged would let it go into the bag at once; its place under Alcohol in the menu is
  // what prevents that.
  const lager = { menuItemUUID: 'lager', displayName: 'Lager', isPackagedItem: true };
  const categories = [{ displayName: 'Alcohol', menuItems: [lager] }];
  const place = { storeNumber: '01204', coords: null, address: null };
  act(() => {
    store.dispatch(confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY, place));
    store.dispatch(loadMenuSuccessAction(parseMenu({ storeNumber: '01204', jsonMenu: { categories } })));
    store.dispatch(addItemToOrderSuccessAction({ recommendations: [lager], shouldRequestRecommendations: true }));
  });
  press('Add Lager to bag');
  const types = store.dispatched.map(({ type }) => type);
  expect(types).toContain('ADD_COMPLEX_RECOMMENDED_ITEM');
  expect(types).not.toContain('ADD_ITEM_TO_ORDER');
});

it('waits for its own item when one that was asked for before is refused', () => {
  // One open answer per request, so the test decides when each of them ends and how.
  const answers: Subject<Reply<OrderReply>>[] = [];
  const store = startStore(
    createAddItemToOrderEpic(() => {
      const answer = new Subject<Reply<OrderReply>>();
      answers.push(answer);
      return answer;
    }),
  );
  const add = (menuItemId: string) => addItemToOrderAction({ menuItemId, shouldRequestRecommendations: true });
  // Both requests are made before the sheet is drawn, so it mounts with an earlier wish still
  // unanswered.
  for (const id of ['latte', 'club']) store.dispatch(add(id));
  drawScreen(store, <AddToBagItemDetailActionSheetModal quantity={1} shouldShowMiniBag selectedCondiments={[]} />);
  store.dispatched.length = 0;
  // Refuses the latte. The error dialog opens, but the sheet must not take this for the failure of
  // the club, which is still awaited.
  act(() => void answers[0]?.error(unknownError));
  expect(store.getState().modal.modalName).toBe('ERROR_MODAL');
  act(() => void store.dispatch(closeModalAction()));
  act(() => {
    answers[1]?.next({ httpStatus: 200 });
    answers[1]?.complete();
  });
  // Closing at any time since the log was emptied would show here, also if the later success had
  // hidden it.
  expect(store.dispatched.map(({ type }) => type)).not.toContain('CLOSE_ACTION_SHEET_MODAL');
  expect(screen.queryByText(/Added to Your Bag/)).not.toBeNull();
});
