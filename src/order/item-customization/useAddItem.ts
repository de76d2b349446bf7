/*
 * Takes a chosen item to its destination and tells analytics about it. The page calls addToBag,
 * which edits a line if one is open for edit and adds a new one otherwise, or addToCombo, which
 * fills a place and returns to the combo. Both work on the opened item from the last drawing,
 * while the rest of the state is read from the store at the press. The check against double taps
 * and the description of the item are exported for use elsewhere.
 */
import { useStore } from 'react-redux';
import { navigateAction } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { setTappedMenuItemAction } from '#/state/actions/app/analyticsData';
import { clearItemDetailsAction, clearProductGroupDetailsAction } from '#/state/actions/bag/itemClearing';
import { addItemToOrderAction, editItemInOrderAction } from '#/state/actions/bag/orderBag';
import { addToBagItemDetailActionSheetModalAction } from '#/state/actions/bag/orderDialogs';
import { addItemToComboAction } from '#/state/actions/items/comboDetails';
import type { Condiment } from '#/state/actions/items/condiment';
import { removedCondimentFromArray } from '#/state/actions/items/condimentSelection';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { segmentViewMenuItem } from '#/state/analytics/customerDataMenu';
import { type PricedItem, trackAddToCart } from '#/state/analytics/item';
import { MENU_ITEM_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { getSetupPlace } from '#/state/reducers/bag/orderSetup';
import type { RootState } from '#/state/storeRef';
import type { OpenedItem } from './useOpenedItem';

/** The second of two quick taps comes before what the first has put over the page is drawn. */
export const isCovered = ({ loading, actionSheetModal }: RootState) => loading.isActive || actionSheetModal.isActive;

/** As they stand on the screen. */
const byPlace = (one: Condiment, other: Condiment) =>
  one.condimentSetDisplayOrder - other.condimentSetDisplayOrder ||
  (one.displayName ?? '').localeCompare(other.displayName ?? '');

/** What analytics are told of the item, when it is looked at and when it is added. */
export function describeItem(opened: OpenedItem, state: RootState): PricedItem {
  const { menuItem, productGroup } = opened;
  // Only the first badge is told. Without a list, or with an empty one, badge is undefined and
  // both of its fields are too.
  const [badge] = menuItem?.details?.badgesList ?? [];
  // The name of the group goes before that of the item, and a missing store is told as -1.
  return {
    currency: 'USD',
    app_screen_view: MENU_ITEM_DETAIL_SCREEN,
    fulfillment_method: getDeliveryMethod(state.orderSetup.deliveryMethod),
    store_number: state.orderingSummary.selectedStore?.storeId ?? -1,
    item_id: menuItem?.menuItemId,
    item_name: productGroup?.displayName ?? menuItem?.displayName ?? '',
    badge_type: badge?.type,
    badge_text: badge?.displayName,
    item_category: state.menu.parentSelectedCategoryName ?? '',
    parent_category: state.analyticsData.trackedMenuItem?.parentCategoryName ?? '',
    price: menuItem?.price,
    quantity: 1,
    recommendation_uuid: opened.menuItemRecommendationIdToAdd,
    add_type: 'regular',
  };
}

/** Brings the item as it is chosen to where it belongs: the bag, a line of it, or a place in a combo. */
export function useAddItem(navigation: Navigation, opened: OpenedItem) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const { menuItem, productGroup, menuItemForEdit } = opened;
  const productGroupId = productGroup?.productGroupId;

  // Sends the difference between the line and the selection, not the selection itself. If the line
  // had A and B and the customer now has B and C, then C is added and A removed. If A can't be
  // modified it is missing from the selection as well, and is kept out of the removed ones for
  // that reason.
  function editLine(selection: readonly Condiment[], quantity: number) {
    const { orderSetup, currentOrder } = getState();
    // With no details both lists are empty, so the whole selection counts as added and nothing as
    // removed.
    const { selectedCondimentsDetails = [], requiredUnmodifiableCondimentsDetails = [] } = menuItem?.details ?? {};
    dispatch(
      editItemInOrderAction({
        orderId: currentOrder.currentOrder.orderId,
        storeNumber: orderSetup.orderSelectedStore?.storeNumber,
        deliveryMethod: orderSetup.deliveryMethod,
        menuItemId: menuItem?.menuItemId,
        productGroupId,
        orderMenuItemId: menuItem?.orderMenuItemId,
        menuItemQuantity: quantity,
        addedCondiments: removedCondimentFromArray(selection, selectedCondimentsDetails),
        // What can't be chosen can't be given up either.
        removedCondiments: removedCondimentFromArray(selectedCondimentsDetails, [
          ...selection,
          ...requiredUnmodifiableCondimentsDetails,
        ]),
        originalMenuItemForEdit: menuItemForEdit,
      }),
    );
  }

  // Asks for the sheet first and for the new line second. The sheet gets a sorted copy, because
  // sort changes an array in place and the selection belongs to the caller; the order gets the
  // selection in the sequence it came in.
  function addLine(selection: readonly Condiment[], quantity: number) {
    const state = getState();
    const { orderSetup, menu, item } = state;
    dispatch(
      addToBagItemDetailActionSheetModalAction({
        quantity,
        shouldShowMiniBag: item.shouldShowMiniBag,
        selectedCondiments: [...selection].sort(byPlace),
      }),
    );
    dispatch(
      addItemToOrderAction({
        ...getSetupPlace(state),
        menuItemId: menuItem?.menuItemId,
        menuItemRecommendationId: opened.menuItemRecommendationIdToAdd,
        productGroupId,
        displayName: menuItem?.displayName,
        selectedCondiments: selection,
        quantity,
        parentSelectedCategoryName: menu.parentSelectedCategoryName,
        immediateCategory: navigation.getParam('immediateCategory', ''),
        screenName: MENU_ITEM_DETAIL_SCREEN,
        orderFulfillmentMethod: getDeliveryMethod(orderSetup.deliveryMethod),
        shouldRequestRecommendations: true,
      }),
    );
  }

  return {
    // A tap while something covers the page ends before anything is tracked or changed. Otherwise
    // both an edit and a new line are tracked, unlike in the combo, where an edit is not.
    addToBag(selection: readonly Condiment[], quantity: number) {
      const state = getState();
      if (isCovered(state)) return;
      trackAddToCart(describeItem(opened, state));
      if (menuItemForEdit) editLine(selection, quantity);
      else addLine(selection, quantity);
      // Still uses the state read at the start, so it describes the order as it was before the
      // item was sent.
      segmentViewMenuItem(MENU_ITEM_DETAIL_SCREEN, {
        menuItem: { menuItemId: menuItem?.menuItemId, displayName: menuItem?.displayName, isCombo: false },
        storeNumber: Number(state.orderSetup.orderSelectedStore?.storeNumber),
        parentCategoryName: state.menu.parentSelectedCategoryName ?? '',
        orderType: state.orderSetup.deliveryMethod,
        quantity,
        price: menuItem?.price ?? 0,
      });
    },

    addToCombo(selectedCondiments: readonly Condiment[], calories: number) {
      if (!menuItem) return;
      // The item's own total wins even if it is 0; the calories passed in are used only where it
      // is null or undefined.
      const totalCaloriesCount = menuItem.nutrition?.totalCaloriesPerServing ?? calories;
      // The item is handed over whole, so it has to be sent before the details are cleared below.
      // An item without a group gets an empty group id.
      dispatch(
        addItemToComboAction({
          menuItem,
          productGroupId: productGroupId ?? '',
          totalCaloriesCount,
          selectedCondiments,
        }),
      );
      // Past the picker that led here.
      navigation.navigate({
        routeName: 'ComboDetails',
        key: 'ComboDetails',
        action: navigateAction({ routeName: 'Combo' }),
      });
      // The answers of the group are no longer needed once the place is filled, in an edit or not.
      dispatch(clearProductGroupDetailsAction());
      // In an edit the details of the item and the tapped item are left in the store.
      if (menuItemForEdit) return;
      dispatch(clearItemDetailsAction());
      dispatch(setTappedMenuItemAction());
    },
  };
}
