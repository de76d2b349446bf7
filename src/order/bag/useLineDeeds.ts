/*
 * Lets the customer edit, remove or recount a line of the bag, and reports each of these to
 * analytics. The functions read the store when they are called and dispatch actions; none of them
 * alters a line directly. Because the bag changes later, getQuantity looks through the unanswered
 * wishes first, and chooseQuantity compares against that number. Removal passes through a dialog
 * and then ends in setQuantity with 0, the same path that other quantity changes take.
 */
import { useRef } from 'react';
import { useStore } from 'react-redux';
import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import { openModalAction } from '#/state/actions/app/modal';
import {
  ADJUST_COMBO_QUANTITY_IN_ORDER,
  ADJUST_ITEM_QUANTITY_IN_ORDER,
  adjustComboQuantityInOrderAction,
  adjustItemQuantityInOrderAction,
} from '#/state/actions/bag/orderBag';
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import { setMenuItemForEditAction, shouldShowMiniBagModalAction } from '#/state/actions/items/itemDetails';
import {
  getProductGroupDetailsAction,
  loadComboDetailsAction,
  loadMenuItemDetailsAction,
} from '#/state/actions/items/itemLoading';
import { trackBagEditItem, trackRemoveBagItem } from '#/state/analytics/bag';
import { getDeliveryMethod, PRODUCT_EDIT_TAPPED, PRODUCT_REMOVED } from '#/state/analytics/customerData';
import { segmentItemActionInBag } from '#/state/analytics/customerDataOrder';
import { type PricedItem, trackAddToCart, trackItemQuantityChange } from '#/state/analytics/item';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch } from '#/state/hooks';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';
import { getStoreNumber } from './bagState';
import { useWishes } from './useWishes';

/**
 * Takes everything about the store and the order from a single state, so an event and an action
 * built from one result agree. The keys under order are named as the quantity actions want them,
 * which lets setQuantity spread them in unchanged.
 */
const readPlace = (state: RootState) => {
  const { orderId } = state.currentOrder.currentOrder;
  const { deliveryMethod } = state.orderSetup;
  return {
    order: { orderId, storeNumber: getStoreNumber(state), deliveryMethod },
    storeId: state.orderingSummary.selectedStore?.storeId ?? undefined,
    fulfillmentMethod: getDeliveryMethod(deliveryMethod),
  };
};

type Place = ReturnType<typeof readPlace>;

/**
 * Only the first badge is reported, and a line without badges gives '' for both texts. A null id
 * or price becomes undefined, while a missing quantity counts as 0.
 */
const describeItem = (line: OrderMenuItem, index: number, { storeId, fulfillmentMethod }: Place): PricedItem => ({
  index,
  currency: 'USD',
  app_screen_view: ORDER_BAG_SCREEN,
  fulfillment_method: fulfillmentMethod,
  store_number: storeId,
  item_id: line.menuItemId ?? undefined,
  item_name: line.displayName ?? '',
  badge_type: line.badgesList[0]?.type ?? '',
  badge_text: line.badgesList[0]?.displayName ?? '',
  price: line.menuItemPrice ?? undefined,
  quantity: line.menuItemQuantity ?? 0,
});

/**
 * Leaves out the name, since the callers differ: edit sends it in lower case, confirmRemoval as it
 * stands.
 */
const describeForSegment = (line: OrderMenuItem, { order, fulfillmentMethod }: Place) => ({
  screen: ORDER_BAG_SCREEN,
  fulfillmentMethod,
  storeNumber: order.storeNumber ?? undefined,
  productId: line.menuItemId ?? undefined,
  quantity: line.menuItemQuantity ?? undefined,
  price: line.menuItemPrice ?? undefined,
});

/** The quantity that a wish asks for, if it is about this line. */
function readQuantity(wish: AppAction, { orderMenuItemId, comboId }: OrderMenuItem) {
  // A wish for 0 counts as an answer: getQuantity drops just null and undefined, so a line whose
  // removal is under way shows 0 rather than its old quantity.
  if (wish.type === ADJUST_ITEM_QUANTITY_IN_ORDER && wish.orderMenuItemId === orderMenuItemId) return wish.quantity;
  // Combos are matched by comboId, not by orderMenuItemId. A wish that fits neither test falls
  // through to undefined.
  if (wish.type === ADJUST_COMBO_QUANTITY_IN_ORDER && wish.comboData.comboId === comboId) return wish.quantity;
}

/** What can be done with a line. The bag itself changes when the gateway has answered. */
export function useLineDeeds() {
  const dispatch = useAppDispatch();
  const wishes = useWishes();
  const { getState } = useStore<RootState>();
  /** Analytics hear of each removal together with those before it. */
  const removed = useRef<PricedItem[]>([]);

  // A combo is sent whole, as comboData, while another item is named by its ids. An item without
  // an orderMenuItemId can't be addressed in the order, so nothing is sent for it.
  const setQuantity = (line: OrderMenuItem, quantity: number) => {
    const { order } = readPlace(getState());
    const { menuItemId, productGroupId, orderMenuItemId, isAvailable } = line;
    // Asking for 1 or more marks the line as available. With 0 it keeps its own flag, so an
    // unavailable line is removed as unavailable.
    const change = { ...order, quantity, isAvailable: quantity > 0 || isAvailable };
    if (line.isCombo) dispatch(adjustComboQuantityInOrderAction({ ...change, comboData: line, isEditMode: true }));
    else if (orderMenuItemId) {
      dispatch(adjustItemQuantityInOrderAction({ ...change, menuItemId, productGroupId, orderMenuItemId }));
    }
  };

  function edit(line: OrderMenuItem) {
    const place = readPlace(getState());
    const { storeNumber, deliveryMethod } = place.order;
    // The line is put into the store as the one being edited before its details are asked for.
    dispatch(setMenuItemForEditAction(line));
    trackBagEditItem({
      product_1_name: line.displayName ?? '',
      app_screen_view: ORDER_BAG_SCREEN,
      store_id: Number(place.storeId),
    });
    const name = line.displayName?.toLowerCase();
    segmentItemActionInBag(PRODUCT_EDIT_TAPPED, { ...describeForSegment(line, place), name });
    // The combo test comes first, so a combo that also has a productGroupId still loads as a
    // combo. The last branch takes what is neither a combo nor part of a group.
    if (line.isCombo) {
      dispatch(shouldShowMiniBagModalAction(false));
      dispatch(loadComboDetailsAction({ storeNumber, deliveryMethod, comboId: line.menuItemId }));
    } else if (line.productGroupId) {
      const { productGroupId } = line;
      const group = { storeNumber, deliveryMethod, productGroupId, originalMenuItemForEdit: line };
      dispatch(getProductGroupDetailsAction(group));
    } else {
      dispatch(loadMenuItemDetailsAction(line.menuItemId, line.orderMenuItemId));
    }
  }

  // Runs once the customer has confirmed. The events go out before setQuantity, while the line
  // still has its old quantity to report.
  function confirmRemoval(line: OrderMenuItem, index: number) {
    const place = readPlace(getState());
    // The line joins the list before the event is built, so it is part of its own report: the
    // first removal sends one item, the second sends two. A ref keeps the list between renders
    // without causing one.
    removed.current = [...removed.current, describeItem(line, index, place)];
    // The screen is named once for the whole event, so app_screen_view is taken off each item.
    trackRemoveBagItem({
      app_screen_view: ORDER_BAG_SCREEN,
      fulfillment_method: place.fulfillmentMethod,
      store_number: place.storeId,
      items: removed.current.map(({ app_screen_view, ...item }) => item),
    });
    const name = line.displayName ?? undefined;
    segmentItemActionInBag(PRODUCT_REMOVED, { ...describeForSegment(line, place), name });
    setQuantity(line, 0);
  }

  // Opens the question and changes nothing yet. An empty image name is passed as undefined, like a
  // missing one.
  const remove = (line: OrderMenuItem, index: number) =>
    dispatch(
      openModalAction('CONFIRMATION_MODAL', {
        title: 'Are you sure?',
        content: 'This item will be removed from the Bag.',
        imageUrl: line.imageName || undefined,
        displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
        // Holds the line and index as they were when the dialog opened.
        action: () => confirmRemoval(line, index),
      }),
    );

  /** The quantity that the customer has asked for last, whether or not the bag has it yet. */
  const getQuantity = (line: OrderMenuItem) =>
    wishes.flatMap(wish => readQuantity(wish, line) ?? []).at(-1) ?? line.menuItemQuantity ?? 0;

  // Compares with the last quantity asked for, not with the bag's. With 2 in the bag and
  // unanswered wishes for 3 and then 4, before is 4, so choosing 4 again sends nothing, while
  // choosing 2 sends a change.
  function chooseQuantity(line: OrderMenuItem, quantity: number, index: number) {
    const state = getState();
    const before = getQuantity(line);
    // Stands ahead of the checks, so a choice that is refused or changes nothing is reported too.
    trackItemQuantityChange(ORDER_BAG_SCREEN, quantity, line.menuItemId ?? undefined);
    // A full bag blocks increases only: from 3, a choice of 4 opens the dialog, while 2 goes
    // through.
    if (isBagFull(state) && quantity > before) return dispatch(showTooManyItemsConfirmationAction(ORDER_BAG_SCREEN));
    if (quantity === before) return;
    // The chosen quantity comes after the spread and so replaces the line's old one; it is the new
    // total, not the difference.
    if (!line.isCombo) trackAddToCart({ ...describeItem(line, index, readPlace(state)), quantity });
    setQuantity(line, quantity);
  }

  return { edit, remove, getQuantity, chooseQuantity };
}

export type LineDeeds = ReturnType<typeof useLineDeeds>;
