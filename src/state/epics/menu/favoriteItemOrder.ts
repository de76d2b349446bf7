/*
 * Adds a favourite item or combo to the bag and turns the answer into the actions that bring the
 * app up to date. Both epics take their wishes through `inLine` and send them through `addIfRoom`.
 * On success they reload Home, clear the details left from before and report the add; a failure
 * goes to `failSaved`. Only the item falls back to the store of the order's setup, is recorded and
 * may end in a dialog.
 */
import { catchError, mergeMap } from 'rxjs';
import { itemAddedToBag } from '#/foundation/bagEvents';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { clearComboDetailsAction, clearItemDetailsAction } from '#/state/actions/bag/itemClearing';
import {
  addComboToOrderFailureAction,
  addComboToOrderSuccessAction,
  addItemToOrderFailureAction,
  addItemToOrderSuccessAction,
} from '#/state/actions/bag/orderBag';
import { getAddedToBagModal } from '#/state/actions/bag/orderDialogs';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { ADD_FAVORITE_COMBO_TO_ORDER, ADD_FAVORITE_ITEM_TO_ORDER } from '#/state/actions/menu/menuFavorites';
import { ORDER_FAVOURITE_SCREEN } from '#/state/analytics/screenNames';
import { asksForStore, recordAdded } from '#/state/epics/bag/bagAdding';
import { clearLater } from '#/state/epics/bag/bagChange';
import { addIfRoom } from '#/state/epics/bag/bagFull';
import { failSaved } from '#/state/epics/bag/recentItemOrder';
import { inLine } from '#/state/epics/inLine';
import type { Epic } from '#/state/epics/runner';
import { getSetupPlace } from '#/state/reducers/bag/orderSetup';
import type { addComboToOrder, addItemToOrder } from '#/state/services/bag/orderBag';

export const createAddFavoriteItemToOrderEpic =
  (addItem: typeof addItemToOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, ADD_FAVORITE_ITEM_TO_ORDER, ({ type, ...item }) => {
      // Read before the request, so that `asksForStore` judges the bag as it was without this
      // item.
      const state = getState();
      // An empty store number falls back to the setup as well, not just a missing one.
      const storeNumber = item.storeNumber || getSetupPlace(state).storeNumber;
      // Prepared before the request and called after the answer, since the customer may open
      // something else in between, and that must not be cleared.
      const clear = clearLater(getState, clearItemDetailsAction());
      // The request is passed as a function, so nothing is sent unless `addIfRoom` calls it.
      return addIfRoom(getState, () => addItem({ ...item, storeNumber })).pipe(
        mergeMap((reply): AppAction[] => {
          recordAdded(item, item.menuItemId);
          itemAddedToBag.call(item);
          // `noAction` fills the last place when no dialog is due, so the list holds actions only.
          return [
            loadCustomerHomeAction(),
            ...clear(),
            addItemToOrderSuccessAction(reply),
            asksForStore(state, item) ? getAddedToBagModal() : noAction(),
          ];
        }),
        catchError(error => failSaved(error, addItemToOrderFailureAction, ORDER_FAVOURITE_SCREEN)),
      );
    });

export const createAddFavoriteComboToOrderEpic =
  (addCombo: typeof addComboToOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, ADD_FAVORITE_COMBO_TO_ORDER, ({ type, ...combo }) => {
      // An item may be open as well as a combo, so both kinds of details are up for clearing, on
      // the same terms as above.
      const clear = clearLater(getState, clearItemDetailsAction(), clearComboDetailsAction());
      return addIfRoom(getState, () => addCombo(combo)).pipe(
        mergeMap(reply => [loadCustomerHomeAction(), ...clear(), addComboToOrderSuccessAction(reply)]),
        catchError(error => failSaved(error, addComboToOrderFailureAction, ORDER_FAVOURITE_SCREEN)),
      );
    });
