/*
 * Gives a page the function that brings a filled combo to the bag. A press reads the store afresh,
 * then either replaces the line in edit or, if the bag has room, tracks the combo, asks for the
 * sheet and adds it. The checks come before any tracking, so a press that is turned away is not
 * counted.
 */
import { useStore } from 'react-redux';
import type { Navigation } from '#/router/types';
import { addComboToOrderAction, editComboInOrderAction } from '#/state/actions/bag/orderBag';
import { addToBagComboItemDetailActionSheetModalAction } from '#/state/actions/bag/orderDialogs';
import type { ComboSelection, MenuCombo } from '#/state/actions/items/comboRecord';
import { trackAddToCart } from '#/state/analytics/item';
import { getDeliveryMethod } from '#/state/analytics/pickup';
import { COMBO_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch } from '#/state/hooks';
import { getSetupPlace } from '#/state/reducers/bag/orderSetup';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';
import { isCovered } from './useAddItem';

/** Puts the filled combo into the bag, or into the place of the line that is edited. */
export function useAddCombo(navigation: Navigation, comboMenuItem: MenuCombo | null, comboSelection: ComboSelection) {
  const dispatch = useAppDispatch();
  // The state is read at the press and not while drawing, so the component doesn't draw again for
  // it and the press still sees the latest values.
  const { getState } = useStore<RootState>();

  return () => {
    if (!comboMenuItem) return;
    const state = getState();
    if (isCovered(state)) return;
    const { deliveryMethod } = state.orderSetup;
    const isOwn = (place: string) => comboMenuItem.categories.some(({ categoryId }) => categoryId === place);
    // Choices for places that this combo doesn't have are dropped. With choices for a side and a
    // drink, and a combo whose categories hold only the drink, only the drink is sent.
    const ownSelection = new Map([...comboSelection].filter(([place]) => isOwn(place)));
    const combo = { ...getSetupPlace(state), comboMenuItem, comboSelection: ownSelection };
    const { menuItemForEdit } = state.item;
    // An edit leaves here: it is neither stopped by a full bag nor tracked as an addition.
    if (menuItemForEdit) {
      // The id of the cart stands in where the current order has none.
      const orderId = state.currentOrder.currentOrder.orderId ?? state.orderingSummary.cartOrderId;
      return dispatch(editComboInOrderAction({ ...combo, orderId, originalItem: menuItemForEdit }));
    }
    // Has to stay above the tracking, or a combo that was refused would be counted as added.
    if (isBagFull(state)) return dispatch(showTooManyItemsConfirmationAction(COMBO_DETAIL_SCREEN));

    const fulfillmentMethod = getDeliveryMethod(deliveryMethod);
    const immediateCategory = navigation.getParam('immediateCategory', '');
    trackAddToCart({
      app_screen_view: COMBO_DETAIL_SCREEN,
      fulfillment_method: fulfillmentMethod,
      store_number: state.orderingSummary.selectedStore?.storeId ?? -1,
      item_id: comboMenuItem.comboId,
      item_name: comboMenuItem.displayName,
      currency: 'USD',
      index: 0,
      item_category: immediateCategory,
      quantity: 1,
      add_type: 'combo',
    });
    // The request for the sheet goes out before the one that adds the combo.
    dispatch(addToBagComboItemDetailActionSheetModalAction({ shouldShowMiniBag: state.item.shouldShowMiniBag }));
    dispatch(
      addComboToOrderAction({
        ...combo,
        displayName: comboMenuItem.displayName,
        parentSelectedCategoryName: state.menu.parentSelectedCategoryName,
        immediateCategory,
        screenName: COMBO_DETAIL_SCREEN,
        orderFulfillmentMethod: fulfillmentMethod,
        shouldRequestRecommendations: true,
      }),
    );
  };
}
