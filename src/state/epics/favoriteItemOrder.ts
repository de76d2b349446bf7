/*
 * Puts a saved favorite, an item or a combo, into the bag. Each factory takes the service call as
 * a parameter and listens through `oneAtATime` for one action type. A reply becomes a fixed list
 * of follow-up actions, and an error goes to `failSaved` with the matching failure action. The
 * item's path alone reads the state, for a store number and for the question whether a dialog
 * follows.
 */
import { catchError, mergeMap } from 'rxjs';
import { itemAddedToBag } from '../../foundation/bagEvents';
import type { AppAction } from '../actions';
import { noAction } from '../actions/common';
import { loadCustomerHomeAction } from '../actions/customerHome';
import { clearComboDetailsAction, clearItemDetailsAction } from '../actions/itemClearing';
import { ADD_FAVORITE_COMBO_TO_ORDER, ADD_FAVORITE_ITEM_TO_ORDER } from '../actions/menuFavorites';
import {
  addComboToOrderFailureAction,
  addComboToOrderSuccessAction,
  addItemToOrderFailureAction,
  addItemToOrderSuccessAction,
} from '../actions/orderBag';
import { getAddedToBagModal } from '../actions/orderDialogs';
import { ORDER_FAVOURITE_SCREEN } from '../analytics/screenNames';
import type { addComboToOrder, addItemToOrder } from '../services/orderBag';
import { asksForStore, recordAdded } from './bagAdding';
import { oneAtATime } from './bagChange';
import { failSaved } from './recentItemOrder';
import type { Epic } from './runner';

export const createAddFavoriteItemToOrderEpic =
  (addItem: typeof addItemToOrder): Epic =>
  (on, getState) =>
    oneAtATime(on, ADD_FAVORITE_ITEM_TO_ORDER, ({ type, ...item }) => {
      // Read before the request goes out, so the check for the dialog further down works with the
      // state of the press and not with that of the answer.
      const state = getState();
      // With `||`, an empty store number falls back to the selected store too, which `??` would
      // let through.
      const storeNumber = item.storeNumber || state.orderSetup.orderSelectedStore?.storeNumber;
      return addItem({ ...item, storeNumber }).pipe(
        mergeMap((reply): AppAction[] => {
          // This and the next call get the item as the action brought it, without the store number
          // filled in for the request.
          recordAdded(item, item.menuItemId);
          itemAddedToBag.call(item);
          return [
            loadCustomerHomeAction(),
            clearItemDetailsAction(),
            addItemToOrderSuccessAction(reply),
            asksForStore(state, item) ? getAddedToBagModal() : noAction(),
          ];
        }),
        catchError(error => failSaved(error, addItemToOrderFailureAction, ORDER_FAVOURITE_SCREEN)),
      );
    });

export const createAddFavoriteComboToOrderEpic =
  (addCombo: typeof addComboToOrder): Epic =>
  on =>
    oneAtATime(on, ADD_FAVORITE_COMBO_TO_ORDER, ({ type, ...combo }) =>
      addCombo(combo).pipe(
        mergeMap(reply => [
          loadCustomerHomeAction(),
          clearItemDetailsAction(),
          clearComboDetailsAction(),
          addComboToOrderSuccessAction(reply),
        ]),
        catchError(error => failSaved(error, addComboToOrderFailureAction, ORDER_FAVOURITE_SCREEN)),
      ),
    );
