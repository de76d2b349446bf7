// An item, a combo or a product group is loaded, and then its screen opens. Whatever stands in the way of that is told: the
// customer has tapped on something and waits.

import {
  catchError,
  concat,
  filter,
  type MonoTypeOperatorFunction,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  race,
  switchMap,
  takeUntil,
} from 'rxjs';
import { ItemCustomizationFriendlyType } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';
import { entriesOf } from '#/foundation/sent';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { loadComboDetailsFailureAction, loadComboDetailsSuccessAction } from '#/state/actions/items/comboDetails';
import { setMenuItemCustomizationType } from '#/state/actions/items/customizationType';
import {
  loadMenuItemDetailsFailureAction,
  loadMenuItemDetailsSuccessAction,
  setComboCustomizingModeAction,
} from '#/state/actions/items/itemDetails';
import {
  GET_PRODUCT_GROUP_DETAILS,
  LOAD_COMBO_DETAILS,
  LOAD_MENU_ITEM_DETAILS,
} from '#/state/actions/items/itemLoading';
import type { ItemDetailsReply } from '#/state/actions/items/itemRecord';
import {
  getProductGroupDetailsFailureAction,
  getProductGroupDetailsSuccessAction,
  SET_PRODUCT_GROUP_FINAL_CONDIMENTS_SELECTION,
  setProductGroupFinalCondimentsSelectionAction,
} from '#/state/actions/items/productGroupDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler, errorModalOpenAction } from '#/state/epics/failure';
import type { Epic, On } from '#/state/epics/runner';
import { onLeaving } from '#/state/epics/visit';
import { getEarlierChoice } from '#/state/reducers/items/earlierChoice';
import type * as services from '#/state/services/items/itemDetails';

/** The menu has it, and the store has nothing to say of it. */
const UNAVAILABLE = 'ITEM_CALL_204';

const unavailable = (id: string | null | undefined): ApiError => ({
  error: UNAVAILABLE,
  title: 'Oh, Crumbs!',
  messageDescription: 'This item is unavailable right now. Select a new item to continue',
  description: `menuitems/${id} call returned a 204`,
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
});

const isUnavailable = (error: unknown): error is ApiError =>
  typeof error === 'object' && error !== null && 'error' in error && error.error === UNAVAILABLE;

function failLoad(error: unknown, failureAction: (record: ApiError) => AppAction): Observable<AppAction> {
  if (!isUnavailable(error)) return epicFailureActionErrorHandler(error, failureAction, { isAwaited: true });
  return of(failureAction(error), errorModalOpenAction({ error, shouldShowErrorCode: false }));
}

const GIVEN_UP: ApiError = { error: 'ITEM_GIVEN_UP', displayType: ErrorDisplayType.IGNORE };

/** Whoever goes elsewhere or is led away before the answer comes is led nowhere by it, and hears of no failure. */
function unlessGivenUp<Reply>(on: On): MonoTypeOperatorFunction<Reply> {
  // From a question of a product group to the one before it no screen is left, but the answers are taken back.
  const takenBack = on(SET_PRODUCT_GROUP_FINAL_CONDIMENTS_SELECTION).pipe(
    filter(({ selectedCondiments }) => selectedCondiments.size === 0),
  );
  const givenUp = merge(onLeaving(on), takenBack).pipe(
    map(() => {
      throw GIVEN_UP;
    }),
  );
  // An answer ends the wait before it is passed on: it opens a screen, too.
  return reply => race(reply, givenUp);
}

const openItem = (id: string, slideUp: boolean) =>
  navigateAction({ routeName: 'MenuItemDetails', key: id ? `MenuItemDetails-${id}` : 'key', params: { slideUp } });
const openCombo = () => navigateAction(to('ComboDetails', { slideUp: true }));
const openProductGroup = () => navigateAction(to('ProductGroupDetails', { slideUp: true }));

// Whoever signs out meanwhile is led nowhere.

export const createLoadMenuItemDetailsEpic =
  (getMenuItemDetails: typeof services.getMenuItemDetails): Epic =>
  (on, getState) =>
    on(LOAD_MENU_ITEM_DETAILS).pipe(
      switchMap(({ menuItemId, orderMenuItemId }) => {
        const { orderSetup, item, productGroupMenuItem } = getState();
        const { productGroup } = productGroupMenuItem;
        return getMenuItemDetails({
          storeNumber: orderSetup.orderSelectedStore?.storeNumber ?? '',
          deliveryMethod: orderSetup.deliveryMethod,
          menuItemId: menuItemId ?? '',
          orderMenuItemId,
          menuItemForEdit: item.menuItemForEdit,
        }).pipe(
          unlessGivenUp(on),
          mergeMap((reply): AppAction[] => {
            // Without an id it can't be ordered; without a name, if only that of its group, nobody could tell what it is.
            const name = reply.menuItemJson?.displayName || productGroup?.displayName;
            if (!reply.menuItemUUID || !reply.menuItemJson || !name) throw unavailable(menuItemId);
            // The gateway itself knows how a plain line was made.
            const earlier = orderMenuItemId
              ? undefined
              : getEarlierChoice(getState(), { menuItemId, productGroupId: productGroup?.productGroupId });
            const chosenSets = productGroup?.productGroupCondimentSets;
            return [
              loadMenuItemDetailsSuccessAction(reply, orderMenuItemId, chosenSets, earlier?.condiments),
              openItem(menuItemId ?? '', !productGroup),
            ];
          }),
          catchError(error => {
            // The answers that led to the item have led nowhere.
            const forget = setProductGroupFinalCondimentsSelectionAction(new Map());
            return concat(of(forget), failLoad(error, loadMenuItemDetailsFailureAction));
          }),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );

export const createLoadComboDetailsEpic =
  (getComboDetails: typeof services.getComboDetails): Epic =>
  on =>
    on(LOAD_COMBO_DETAILS).pipe(
      switchMap(({ storeNumber, deliveryMethod, comboId }) =>
        getComboDetails({ storeNumber: storeNumber ?? '', deliveryMethod, comboId: comboId ?? '' }).pipe(
          unlessGivenUp(on),
          mergeMap((response): AppAction[] => {
            // Without a place to fill there is nothing to order.
            if (!response.comboUUID || entriesOf(response.comboItems).length === 0) throw unavailable(comboId);
            return [loadComboDetailsSuccessAction({ response }), setComboCustomizingModeAction(true), openCombo()];
          }),
          catchError(error => failLoad(error, loadComboDetailsFailureAction)),
          takeUntil(on(LOGOUT_SUCCESS)),
        ),
      ),
    );

/** The screen that asks for the item, unless the group has a recipe card that comes first. */
function openGroup(reply: ItemDetailsReply, isEditMode: boolean): AppAction[] {
  const { menuItemUUID, menuItemJson } = reply;
  const kind = setMenuItemCustomizationType(menuItemJson?.customizableIndicator);
  if (isEditMode || kind === ItemCustomizationFriendlyType.CUSTOMIZABLE) return [openProductGroup()];
  if (kind === ItemCustomizationFriendlyType.HAS_RECIPE_CARD)
    return [loadMenuItemDetailsSuccessAction(reply), openItem(menuItemUUID ?? '', true)];
  // The group has no screen on which the customer could choose one of its items.
  throw unavailable(menuItemUUID);
}

export const createGetProductGroupDetailsEpic =
  (getProductGroupDetails: typeof services.getProductGroupDetails): Epic =>
  on =>
    on(GET_PRODUCT_GROUP_DETAILS).pipe(
      switchMap(({ storeNumber, deliveryMethod, productGroupId, originalMenuItemForEdit }) =>
        getProductGroupDetails({ storeNumber: storeNumber ?? '', deliveryMethod, productGroupId }).pipe(
          unlessGivenUp(on),
          mergeMap(reply => {
            if (!reply.menuItemUUID || !reply.menuItemJson) throw unavailable(productGroupId);
            const isEditMode = Boolean(originalMenuItemForEdit);
            return [getProductGroupDetailsSuccessAction(reply, isEditMode), ...openGroup(reply, isEditMode)];
          }),
          catchError(error => failLoad(error, getProductGroupDetailsFailureAction)),
          takeUntil(on(LOGOUT_SUCCESS)),
        ),
      ),
    );
