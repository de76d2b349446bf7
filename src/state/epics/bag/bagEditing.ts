import { catchError, mergeMap, withLatestFrom } from 'rxjs';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { hideLoadingAction, unseen } from '#/state/actions/app/common';
import {
  clearComboDetailsAction,
  clearItemDetailsAction,
  clearProductGroupDetailsAction,
} from '#/state/actions/bag/itemClearing';
import * as bag from '#/state/actions/bag/orderBag';
import { toBag } from '#/state/actions/bag/ways';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { inLine } from '#/state/epics/inLine';
import type { Epic } from '#/state/epics/runner';
import { watchLeaving } from '#/state/epics/visit';
import type * as services from '#/state/services/bag/orderBag';
import { failChange } from './bagChange';

export const createEditItemInOrderEpic =
  (editItem: typeof services.editItemInOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.EDIT_ITEM_IN_ORDER, item =>
      editItem(item).pipe(
        withLatestFrom(watchLeaving(on)),
        mergeMap(([reply, hasLeft]) => [
          loadCustomerHomeAction(),
          ...(hasLeft ? [] : [toBag, clearItemDetailsAction(), clearProductGroupDetailsAction()]),
          bag.editItemInOrderSuccessAction(reply),
        ]),
        catchError(error => failChange(error, bag.editItemInOrderFailureAction)),
      ),
    );

export const createEditComboInOrderEpic =
  (editCombo: typeof services.editComboInOrder): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.EDIT_COMBO_IN_ORDER, combo =>
      editCombo(combo).pipe(
        withLatestFrom(watchLeaving(on)),
        mergeMap(([reply, hasLeft]) => [
          loadCustomerHomeAction(),
          ...(hasLeft ? [] : [navigateAction(to('OrderBag')), clearItemDetailsAction(), clearComboDetailsAction()]),
          bag.editComboInOrderSuccessAction(reply),
        ]),
        catchError(error => failChange(error, bag.editComboInOrderFailureAction)),
      ),
    );

/** The bag is loaded after the success action, which clears all that was known of the order but the changed lines. */
const finishAdjusting = (success: AppAction, isRemovedByLeaving = false) => [
  loadCustomerHomeAction(),
  success,
  hideLoadingAction(),
  unseen(bag.loadBagDetailsAction(true)),
  ...(isRemovedByLeaving ? [resetTabBarAndNavigateToTabScreen('Home')] : []),
];

export const createAdjustItemQuantityInOrderEpic =
  (adjustItem: typeof services.adjustItemQuantity): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.ADJUST_ITEM_QUANTITY_IN_ORDER, item =>
      adjustItem(item).pipe(
        mergeMap(reply =>
          finishAdjusting(
            bag.adjustItemQuantityInOrderSuccessAction(reply),
            item.isItemRemovedFromOrderConfirmationModal,
          ),
        ),
        catchError(error => failChange(error, bag.adjustItemQuantityInOrderFailureAction)),
      ),
    );

export const createAdjustComboQuantityInOrderEpic =
  (adjustCombo: typeof services.adjustComboQuantity): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.ADJUST_COMBO_QUANTITY_IN_ORDER, combo =>
      adjustCombo(combo).pipe(
        mergeMap(reply =>
          finishAdjusting(
            bag.adjustComboQuantityInOrderSuccessAction(reply),
            combo.isItemRemovedFromOrderConfirmationModal,
          ),
        ),
        catchError(error => failChange(error, bag.adjustComboQuantityInOrderFailureAction)),
      ),
    );

export const createRemoveMissingIngredientsEpic =
  (removeMissing: typeof services.removeMissingIngredients): Epic =>
  (on, getState) =>
    inLine(on, getState, bag.REMOVE_MISSING_INGREDIENTS, ({ orderData }) =>
      removeMissing(orderData).pipe(
        // The customer goes on to checkout once this bag has come, so it isn't loaded unseen.
        mergeMap(reply => [
          loadCustomerHomeAction(),
          bag.removeMissingIngredientsSuccessAction(reply),
          bag.loadBagDetailsAction(true),
        ]),
        catchError(error => failChange(error, bag.removeMissingIngredientsFailureAction)),
      ),
    );
