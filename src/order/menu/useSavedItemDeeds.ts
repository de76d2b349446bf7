/*
 * Builds the set of handlers behind the rows of saved items, for favorites and for recents alike;
 * the screen decides which order action, which tracking and which extras apply. A tap on add goes
 * through addToBag, which reports it and then either adds the item directly or opens a dialog
 * about ingredients that are gone. The dialog's buttons lead back into the same two ways, opening
 * the item for editing or adding it with what is left. Handlers read the state through getState
 * when they run, so they don't go stale between renders.
 */
import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { useFavoriteDeeds } from '#/common/hooks/useFavoriteDeeds';
import { useAddOne } from '#/common/order/useAddOne';
import { TITLE_INGREDIENT_NO_LONGER_AVAILABLE } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK, USER_ACTION_SELECTION } from '#/foundation/crashReport';
import { getErrorMessage } from '#/foundation/errorMessages';
import {
  getOptionalDiscontinuedIngredients,
  getRequiredUserActionMissingIngredients,
} from '#/foundation/orderItemHelpers';
import { openModalAction } from '#/state/actions/app/modal';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import {
  addFavoriteItemToOrderAction,
  renameFavoriteMenuItemOpenModalAction,
  requiredIngredientDiscontinuedOpenModalAction,
} from '#/state/actions/menu/menuFavorites';
import { openMenuItemAction } from '#/state/actions/menu/menuOpening';
import { addRecentItemToOrderAction } from '#/state/actions/menu/menuRecents';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { trackAction } from '#/state/analytics/interactions';
import { trackAddToCart } from '#/state/analytics/item';
import { ORDER_FAVOURITE_SCREEN, type RECENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import type { SavedItemDeeds } from './SavedItemRow';
import { findDiscontinued } from './savedItemTexts';

type Item = FavoriteRecentMenuItem;

/** What can be done with the rows of the Favorites tab, or of the Recents tab. */
export function useSavedItemDeeds(screen: typeof ORDER_FAVOURITE_SCREEN | typeof RECENT_SCREEN): SavedItemDeeds {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const favorites = useFavoriteDeeds();
  const { addSaved, hasRoom } = useAddOne(screen);

  // The object stays the same until a dependency changes, so rows that receive it see no new props
  // on an ordinary render. Anything from the state has to be read inside the handlers for this to
  // hold.
  return useMemo(() => {
    const isFavorites = screen === ORDER_FAVOURITE_SCREEN;

    const startOrder = (item: Item) => dispatch(openMenuItemAction(item, screen));

    // The default applies when no list is given. An empty list is kept as it is, which matters to
    // addRest: if no condiment is available, the item goes on with none and not with its old ones.
    const add = (item: Item, condiments = item.condiments) => {
      if (isFavorites && !item.isCombo) captureSentryBreadcrumb('Fav. Item added to bag', USER_ACTION_SELECTION);
      addSaved(item, { condiments, order: isFavorites ? addFavoriteItemToOrderAction : addRecentItemToOrderAction });
    };

    /** The item can't be had as it was. What is left of it may do, or another choice. */
    const askAboutIngredients = (item: Item) => {
      const edit = () => startOrder(item);
      // With no optional ingredient among the missing ones, leaving something out is no way
      // forward. The dialog then gets edit as its one deed.
      if (getOptionalDiscontinuedIngredients(item).length === 0) {
        return requiredIngredientDiscontinuedOpenModalAction(
          getErrorMessage('itemRequiredIngredientDiscontinued'),
          edit,
        );
      }
      // Labels and deeds switch together. If something must be chosen, the buttons say Cancel and
      // Edit, and the main deed is edit. If not, they say Edit and Add To Bag: the main deed adds
      // the rest, and the dismiss button opens the item.
      const mustChoose = getRequiredUserActionMissingIngredients(item).length > 0;
      // Of three condiments with one unavailable, the two others are handed to add. The item
      // itself is passed unchanged.
      const addRest = () =>
        add(
          item,
          item.condiments.filter(({ isAvailable }) => isAvailable),
        );
      // This makes the action but doesn't send it; addToBag dispatches whichever of the two
      // dialogs comes back.
      return openModalAction('CONFIRMATION_MODAL', {
        title: TITLE_INGREDIENT_NO_LONGER_AVAILABLE,
        content: getErrorMessage('itemOptionalIngredientDiscontinued'),
        dismissText: mustChoose ? 'Cancel' : 'Edit',
        closeText: mustChoose ? 'Edit' : 'Add To Bag',
        action: mustChoose ? edit : addRest,
        // By its button alone: the hardware back button only closes the dialog.
        onDismissFunction: mustChoose ? undefined : edit,
      });
    };

    // The search runs from the end, so the latest entry for this favorite wins. If the item says
    // "Lunch" and openNames holds "Dinner" and later "Supper" for it, the dialog starts with
    // "Supper"; with no entry it starts with "Lunch".
    function rename(item: Item) {
      // The customer may have renamed the item since, and the list not know it yet.
      const { alias } = getState().home.openNames.findLast(open => open.favoriteId === item.favoriteId) ?? item;
      dispatch(renameFavoriteMenuItemOpenModalAction({ ...item, alias }));
    }

    return {
      startOrder,
      addToBag(item, index) {
        // One reading of the state serves the whole report. The report comes before the checks
        // below, so it counts the tap, also when a dialog follows.
        const state = getState();
        if (!isFavorites) captureSentryBreadcrumb('Recent Item: Add to bad', USER_ACTION_BUTTON_CLICK);
        trackAddToCart({
          // What is saved wears no badges.
          ...(!isFavorites && { index, badge_type: '', badge_text: '' }),
          app_screen_view: screen,
          fulfillment_method: getDeliveryMethod(state.orderSetup.deliveryMethod),
          store_number: state.orderingSummary.selectedStore?.storeId ?? -1,
          item_id: item.menuItemId ?? undefined,
          item_name: item.displayName,
          currency: 'USD',
          price: item.price,
          quantity: 1,
        });
        // Nothing discontinued means that the item goes straight to addSaved. Otherwise the bag's
        // room is asked about first, so that nobody has to answer questions about an item that
        // wouldn't fit.
        if (findDiscontinued(item).length === 0) add(item);
        else if (hasRoom()) dispatch(askAboutIngredients(item));
      },
      ...favorites,
      // Has to stand below the spread of favorites. That object has a forget of its own, which
      // would replace this one if it came later, and the removal would go unreported.
      forget(item) {
        trackAction('order_favorite_remove_item', { action: 'remove', app_screen_view: screen });
        favorites.forget(item);
      },
      rename: isFavorites ? rename : undefined,
    };
  }, [addSaved, dispatch, favorites, getState, hasRoom, screen]);
}
