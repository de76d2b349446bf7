/*
 * Gives the cards of saved items their deeds: adding to the bag, ordering anew, and removing. Each
 * deed reads the store at the moment of the tap instead of subscribing to it, so changes in the
 * order don't redraw the cards through this hook. Reordering is the longest path: the item is
 * remembered in the store, a question is asked, and the answer either leads to setting up an order
 * or opens the item at once. The flag for favorites changes just what analytics is told.
 */
import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { useFavoriteDeeds } from '#/common/hooks/useFavoriteDeeds';
import { useStable } from '#/common/hooks/useStable';
import { useAddOne } from '#/common/order/useAddOne';
import { recentAndFavoriteCalloutEndDate } from '#/foundation/commonUtils';
import { DeliveryMethods, MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { navigateAction } from '#/router/actions';
import { openModalAction } from '#/state/actions/app/modal';
import { orderStart } from '#/state/actions/bag/ways';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { openItemAction } from '#/state/actions/items/itemLoading';
import { setPartiallyMappedMenuItemForAddAction } from '#/state/actions/menu/menu';
import { askAgeFirstAction } from '#/state/actions/menu/menuOpening';
import { trackHomeCards } from '#/state/analytics/app';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { trackAddToCart, trackQuickAddMenuItemTap, trackRecentAndFavoriteEvent } from '#/state/analytics/item';
import { HOME_SCREEN, ORDER_FAVOURITE_SCREEN, RECENT_SCREEN } from '#/state/analytics/vocabulary';
import { watchPage } from '#/state/epics/visit';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';

type Item = FavoriteRecentMenuItem;

const noBadge = { badge_type: '', badge_text: '' };

/** What can be done with the favourite or the recent items on Home. */
export function useSavedItemCards(isFavorites: boolean) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const favorites = useFavoriteDeeds();
  const { addSaved, hasRoom } = useAddOne(HOME_SCREEN);

  // Adds first and reports afterwards. A combo is added like the rest, but neither the cart event
  // nor the card event is sent for it.
  function add(item: Item, index: number) {
    addSaved(item);
    if (item.isCombo) return;
    const { orderSetup, orderingSummary } = getState();
    trackAddToCart({
      index,
      app_screen_view: isFavorites ? ORDER_FAVOURITE_SCREEN : RECENT_SCREEN,
      fulfillment_method: getDeliveryMethod(orderSetup.deliveryMethod),
      store_number: orderingSummary.selectedStore?.storeId ?? undefined,
      item_id: item.menuItemId ?? undefined,
      item_name: item.displayName,
      ...noBadge,
      currency: 'USD',
      price: item.price,
      quantity: 1,
    });
    trackHomeCards({
      home_card_name: 'menu_item_tile',
      app_screen_view: HOME_SCREEN,
      tap_text: 'add to bag',
      tap_destination: HOME_SCREEN,
    });
  }

  // The tap and the favorite or recent event are reported even when the bag has no room; the
  // adding and its own events depend on hasRoom.
  const addToBag = useStable((item: Item, index: number) => {
    const storeNumber = getState().orderSetup.orderSelectedStore?.storeNumber ?? '';
    const { menuItemId, displayName } = item;
    const tapped = { index, firebaseScreen: HOME_SCREEN, store_number: storeNumber, item_name: displayName };
    const categories = { item_category: '', parent_category: '' };
    // An item without an id of its own is reported here under its product group, while the later
    // event sends an empty id for it.
    trackQuickAddMenuItemTap({ ...tapped, ...categories, item_id: menuItemId || item.productGroupId });
    if (hasRoom()) add(item, index);
    trackRecentAndFavoriteEvent(isFavorites ? 'add_favorite' : 'add_recent', {
      ...tapped,
      ...categories,
      item_id: menuItemId ?? '',
      ...noBadge,
      price: item.price ?? 0,
      quantity: 1,
    });
  });

  /** The menu has changed since: the customer chooses anew, and the item is saved as it is then. */
  const reorder = useStable((item: Item) => {
    const { home, orderSetup, session } = getState();
    const { orderSelectedStore: store, deliveryMethod } = orderSetup;
    const isDelivery = deliveryMethod === DeliveryMethods.IN_APP_DELIVERY;
    // Delivery counts as a running order even with an empty bag. Otherwise it takes both a store
    // and something in the bag: a chosen store with 0 items, or with a count that is still null,
    // means that the order has to be set up first.
    const isOrderRunning = isDelivery || (store && (home.itemsInCart ?? 0) > 0);
    // Taken before the question opens, so that the answer is measured against the page on which it
    // was asked.
    const isStillThere = watchPage(getState);
    // A moment after the question, in which the customer may have gone elsewhere.
    const goOn = () => {
      // This way out leaves the remembered item in the store, because the menu needs it later. The
      // other ways clear it.
      if (isStillThere() && !isOrderRunning) {
        // The menu opens the item once the order is set up.
        dispatch(navigateAction(orderStart));
        return;
      }
      // Clearing comes before the second look at the page, so that an item isn't left waiting for
      // a customer who has gone elsewhere.
      dispatch(setPartiallyMappedMenuItemForAddAction());
      if (!isStillThere()) return;
      const place = { storeNumber: store?.storeNumber, deliveryMethod };
      // The categories are read again here, since the menu may have changed while the question was
      // open; the store and the delivery method are those from the time of the tap.
      dispatch(askAgeFirstAction(item, getState().menu.categories, openItemAction(item, place)));
    };
    // An empty date drops the whole " by …" from the sentence below.
    const endDate = recentAndFavoriteCalloutEndDate(session.preferences);
    // The item must be remembered before the question opens, because goOn relies on finding it
    // there. Dismissing clears it again.
    dispatch(setPartiallyMappedMenuItemForAddAction(item));
    dispatch(
      openModalAction(
        'CONFIRMATION_MODAL',
        {
          title: 'Reorder to Save',
          content: `Reorder this item${endDate && ` by ${endDate}`} to keep it saved for easy reordering. We’re upgrading our menu data to improve the app and your customizations were impacted.`,
          closeText: 'Continue',
          dismissText: 'Dismiss',
          displayMode: MODAL_DISPLAY_MODE.VERTICAL,
          action: goOn,
          isTwoConsecutiveModal: Boolean(store),
          dismissAction: setPartiallyMappedMenuItemForAddAction(),
        },
        { hasBlurredBackground: true },
      ),
    );
  });

  // The item is forgotten in a callback that goes along with the question, not here.
  const remove = useStable((item: Item) =>
    favorites.takeAway('Are you sure you want to remove?', () => favorites.forget(item)),
  );
  // The object stays the same until one of its parts changes, so it can be handed to memoized
  // cards without redrawing them.
  return useMemo(() => ({ addToBag, reorder, remove, favorites }), [addToBag, favorites, remove, reorder]);
}
