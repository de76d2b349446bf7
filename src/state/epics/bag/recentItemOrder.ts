/*
 * Adds items and combos from the recent list to the bag, one epic for each. Both prepare the
 * clearing of the details before the request, call the service through the check for room, and on
 * success refresh the home data, clear the details and report the reply. Their failures meet in
 * one handler, which also tracks the case where the item is no longer on the menu.
 */
import { catchError, mergeMap, type Observable } from 'rxjs';
import { ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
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
import { ADD_RECENT_COMBO_TO_ORDER, ADD_RECENT_ITEM_TO_ORDER } from '#/state/actions/menu/menuRecents';
import { trackPopUpModal } from '#/state/analytics/interactions';
import { type ORDER_FAVOURITE_SCREEN, RECENT_SCREEN } from '#/state/analytics/screenNames';
import { inLine } from '#/state/epics/inLine';
import type { Epic } from '#/state/epics/runner';
import type { addComboToOrder, addItemToOrder } from '#/state/services/bag/orderBag';
import { isFirstInBag, recordAdded } from './bagAdding';
import { clearLater, failAdd } from './bagChange';
import { addIfRoom } from './bagFull';

/**
 * Names the lists an unavailable item can be reported from; failSaved takes the recent one unless
 * told otherwise.
 */
type SavedItemsScreen = typeof RECENT_SCREEN | typeof ORDER_FAVOURITE_SCREEN;

const trackUnavailable = (action: 'tap' | 'view', screen: SavedItemsScreen) =>
  trackPopUpModal({
    action,
    pop_up_modal_name: 'item_not_available',
    tap_text: 'OK',
    tap_destination: 'none',
    app_screen_view: screen,
  });

/** What was ordered or saved once may have left the store's menu. */
export function failSaved(
  error: unknown,
  failureAction: Parameters<typeof failAdd>[1],
  screen: SavedItemsScreen = RECENT_SCREEN,
): Observable<AppAction> {
  // Any other failure is an ordinary failed add, shown in the same way but without tracking.
  if (validateErrorWrapper(error).error !== ErrorMapping.ORDER_MENU_NOT_AVAILABLE) return failAdd(error, failureAction);
  trackUnavailable('view', screen);
  // The tap goes along as a callback, so that it isn't counted together with the view above.
  return failAdd(error, failureAction, () => trackUnavailable('tap', screen));
}

/**
 * The action's type is taken off first, so the service and the tracking get only the fields of the
 * item.
 */
export const createAddRecentItemToOrderEpic =
  (addItem: typeof addItemToOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, ADD_RECENT_ITEM_TO_ORDER, ({ type, ...item }) => {
      // Prepared before the request but called only with the reply, so a failed add never reaches
      // this clearing.
      const clear = clearLater(getState, clearItemDetailsAction());
      return addIfRoom(getState, () => addItem(item)).pipe(
        mergeMap(reply => {
          // Recorded here rather than at the request, so that only items the gateway accepted are
          // counted as added.
          recordAdded(item, item.menuItemId);
          return [loadCustomerHomeAction(), ...clear(), addItemToOrderSuccessAction(reply)];
        }),
        catchError(error => failSaved(error, addItemToOrderFailureAction)),
      );
    });

export const createAddRecentComboToOrderEpic =
  (addCombo: typeof addComboToOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, ADD_RECENT_COMBO_TO_ORDER, ({ type, ...combo }) => {
      // Must be asked before the request: once the combo has been added, the bag no longer tells
      // whether it was empty before.
      const asksForStore = isFirstInBag(getState());
      const clear = clearLater(getState, clearItemDetailsAction(), clearComboDetailsAction());
      // The dialog comes last, after the success action has been handled. For a bag that already
      // held something, noAction fills that place and the list keeps its shape.
      return addIfRoom(getState, () => addCombo(combo)).pipe(
        mergeMap((reply): AppAction[] => [
          loadCustomerHomeAction(),
          ...clear(),
          addComboToOrderSuccessAction(reply),
          asksForStore ? getAddedToBagModal() : noAction(),
        ]),
        catchError(error => failSaved(error, addComboToOrderFailureAction)),
      );
    });
