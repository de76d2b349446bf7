import { catchError, ignoreElements, merge, mergeMap, take, takeUntil, tap } from 'rxjs';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { BACK, navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import {
  clearComboDetailsAction,
  clearItemDetailsAction,
  clearProductGroupDetailsAction,
} from '#/state/actions/bag/itemClearing';
import * as bag from '#/state/actions/bag/orderBag';
import { toBag } from '#/state/actions/bag/ways';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { oneAtATime } from '#/state/epics/oneAtATime';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/bag/orderBag';
import { failChange } from './bagChange';

export const createEditItemInOrderEpic =
  (editItem: typeof services.editItemInOrder): Epic =>
  on =>
    oneAtATime(on, bag.EDIT_ITEM_IN_ORDER, item =>
      editItem(item).pipe(
        mergeMap(reply => [
          loadCustomerHomeAction(),
          toBag,
          clearItemDetailsAction(),
          clearProductGroupDetailsAction(),
          bag.editItemInOrderSuccessAction(reply),
        ]),
        catchError(error => failChange(error, bag.editItemInOrderFailureAction)),
      ),
    );

export const createEditComboInOrderEpic =
  (editCombo: typeof services.editComboInOrder): Epic =>
  on =>
    oneAtATime(on, bag.EDIT_COMBO_IN_ORDER, combo =>
      editCombo(combo).pipe(
        mergeMap(reply => [
          loadCustomerHomeAction(),
          navigateAction(to('OrderBag')),
          clearItemDetailsAction(),
          clearComboDetailsAction(),
          bag.editComboInOrderSuccessAction(reply),
        ]),
        catchError(error => failChange(error, bag.editComboInOrderFailureAction)),
      ),
    );

/** The state forgets the order with the success, so that the reload comes after it. */
const reloadAfter = (success: AppAction, isRemovedByLeaving: boolean | undefined) => [
  loadCustomerHomeAction(),
  success,
  bag.loadBagDetailsAction(true),
  ...(isRemovedByLeaving ? [resetTabBarAndNavigateToTabScreen('Home')] : []),
];

export const createAdjustItemQuantityInOrderEpic =
  (adjustItem: typeof services.adjustItemQuantity): Epic =>
  on =>
    oneAtATime(on, bag.ADJUST_ITEM_QUANTITY_IN_ORDER, item =>
      adjustItem(item).pipe(
        mergeMap(reply =>
          reloadAfter(bag.adjustItemQuantityInOrderSuccessAction(reply), item.isItemRemovedFromOrderConfirmationModal),
        ),
        catchError(error => failChange(error, bag.adjustItemQuantityInOrderFailureAction)),
      ),
    );

export const createAdjustComboQuantityInOrderEpic =
  (adjustCombo: typeof services.adjustComboQuantity): Epic =>
  on =>
    oneAtATime(on, bag.ADJUST_COMBO_QUANTITY_IN_ORDER, combo =>
      adjustCombo(combo).pipe(
        mergeMap(reply =>
          reloadAfter(
            bag.adjustComboQuantityInOrderSuccessAction(reply),
            combo.isItemRemovedFromOrderConfirmationModal,
          ),
        ),
        catchError(error => failChange(error, bag.adjustComboQuantityInOrderFailureAction)),
      ),
    );

export const createRemoveMissingIngredientsEpic =
  (removeMissing: typeof services.removeMissingIngredients): Epic =>
  on =>
    oneAtATime(on, bag.REMOVE_MISSING_INGREDIENTS, ({ orderData, onRemoved }) =>
      removeMissing(orderData).pipe(
        mergeMap(reply => {
          const goOn = on(bag.LOAD_BAG_DETAILS_SUCCESS).pipe(
            take(1),
            tap(({ order }) => onRemoved?.(order)),
            ignoreElements(),
            takeUntil(merge(on(bag.LOAD_BAG_DETAILS_FAILURE), on(bag.LOAD_CURRENT_ORDER), on(BACK))),
          );
          return merge(goOn, reloadAfter(bag.removeMissingIngredientsSuccessAction(reply), false));
        }),
        catchError(error => failChange(error, bag.removeMissingIngredientsFailureAction)),
      ),
    );
