/*
 * Defines the actions that save, remove and rename favourites, put them in an order, and open the
 * dialogs around these steps. Saving, removing and renaming each have a request, a success and a
 * failure action, and the success actions repeat ids from the request so that a handler can find
 * the entry concerned. The dialogs are built with `openModalAction` and carry the follow-up
 * actions as data, so nothing is dispatched here.
 */
import { DeliveryMethods, TITLE_INGREDIENT_NO_LONGER_AVAILABLE } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import type { FavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import type { SavedComboOrder, SavedItemOrder } from '#/state/actions/home/savedItemOrder';

export const FAVORITE_MENU_ITEM = 'FAVORITE_MENU_ITEM';
export const FAVORITE_MENU_ITEM_SUCCESS = 'FAVORITE_MENU_ITEM_SUCCESS';
export const FAVORITE_MENU_ITEM_FAILURE = 'FAVORITE_MENU_ITEM_FAILURE';
export const UNFAVORITE_MENU_ITEM = 'UNFAVORITE_MENU_ITEM';
export const UNFAVORITE_MENU_ITEM_SUCCESS = 'UNFAVORITE_MENU_ITEM_SUCCESS';
export const UNFAVORITE_MENU_ITEM_FAILURE = 'UNFAVORITE_MENU_ITEM_FAILURE';
export const RENAME_FAVORITE_MENU_ITEM = 'RENAME_FAVORITE_MENU_ITEM';
export const RENAME_FAVORITE_MENU_ITEM_SUCCESS = 'RENAME_FAVORITE_MENU_ITEM_SUCCESS';
export const RENAME_FAVORITE_MENU_ITEM_FAILURE = 'RENAME_FAVORITE_MENU_ITEM_FAILURE';
export const ADD_FAVORITE_ITEM_TO_ORDER = 'ADD_FAVORITE_ITEM_TO_ORDER';
export const ADD_FAVORITE_COMBO_TO_ORDER = 'ADD_FAVORITE_COMBO_TO_ORDER';

/**
 * Null is allowed besides a missing field; the actions that remove a favourite rule it out with
 * `NonNullable`.
 */
type Id = string | number | null;

/** What is saved as a favourite: an item of an earlier order, or of the present one. */
export type FavoriteRequest = {
  menuItemId?: string | null;
  orderMenuItemId?: Id;
  alias?: string | null;
  isCombo?: boolean;
  productGroupId?: string | null;
  comboId?: Id;
  /** The favourite whose place it takes. */
  replacedFavoriteId?: Id;
};

export type RenamedFavorite = { alias: string; favoriteId?: Id; isCombo?: boolean };

/**
 * `type` comes after the spread, so no field of the favourite can replace it.
 */
export const favoriteMenuItemAction = (favorite: FavoriteRequest) =>
  ({ ...favorite, type: FAVORITE_MENU_ITEM }) as const;
/**
 * Only `orderMenuItemId` is kept from the request, so a favourite saved without one has it
 * undefined here.
 */
export const favoriteMenuItemSuccessAction = (status: object, { orderMenuItemId }: FavoriteRequest) =>
  ({ type: FAVORITE_MENU_ITEM_SUCCESS, status, orderMenuItemId }) as const;
export const favoriteMenuItemFailureAction = (error: ApiError) =>
  ({ type: FAVORITE_MENU_ITEM_FAILURE, error }) as const;

export const unfavoriteMenuItemAction = (favoriteId: NonNullable<Id>, isCombo: boolean) =>
  ({ type: UNFAVORITE_MENU_ITEM, favoriteId, isCombo }) as const;
export const unfavoriteMenuItemSuccessAction = (status: object, favoriteId: NonNullable<Id>) =>
  ({ type: UNFAVORITE_MENU_ITEM_SUCCESS, status, favoriteId }) as const;
/**
 * Holds the error alone; a handler can't learn from it which favourite was to be removed.
 */
export const unfavoriteMenuItemFailureAction = (error: ApiError) =>
  ({ type: UNFAVORITE_MENU_ITEM_FAILURE, error }) as const;

export const renameFavoriteMenuItemAction = (favorite: RenamedFavorite) =>
  ({ ...favorite, type: RENAME_FAVORITE_MENU_ITEM }) as const;
/**
 * The new name comes from the request and not from the response, which is passed on unread.
 */
export const renameFavoriteMenuItemSuccessAction = (response: object, { alias, favoriteId }: RenamedFavorite) =>
  ({ type: RENAME_FAVORITE_MENU_ITEM_SUCCESS, response, alias, favoriteId }) as const;
export const renameFavoriteMenuItemFailureAction = (error: ApiError) =>
  ({ type: RENAME_FAVORITE_MENU_ITEM_FAILURE, error }) as const;

const { IN_STORE_PICKUP } = DeliveryMethods;

/**
 * The defaults stand before the spread, so the saved item's own values win: a quantity of 3 stays
 * 3, and a missing one becomes 1. A field that is present but undefined would still overwrite its
 * default.
 */
export const addFavoriteItemToOrderAction = (item: SavedItemOrder) =>
  ({
    selectedCondiments: [],
    quantity: 1,
    deliveryMethod: IN_STORE_PICKUP,
    ...item,
    type: ADD_FAVORITE_ITEM_TO_ORDER,
  }) as const;
/**
 * Follows the same order of defaults and spread, but sets no default for condiments.
 */
export const addFavoriteComboToOrderAction = (combo: SavedComboOrder) =>
  ({ quantity: 1, deliveryMethod: IN_STORE_PICKUP, ...combo, type: ADD_FAVORITE_COMBO_TO_ORDER }) as const;

// Dialogs

export const unfavoriteMenuItemModalAction = (dismissAction: Deed, action: Deed) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Remove Favorite',
    content: 'Are you sure?',
    dismissText: 'Cancel',
    closeText: 'Yes',
    showImage: 'IMAGE_FAVORITE',
    action,
    dismissAction,
  });

/**
 * `confirmAction` is the action creator itself and not a finished action, because the new alias is
 * known only once the customer has typed it. A null `favoriteId` becomes undefined, and the
 * condiment names form one subtitle such as "Milk, Sugar".
 */
export const renameFavoriteMenuItemOpenModalAction = (favorite: FavoriteRecentMenuItem) =>
  openModalAction(
    'RENAME_FAVORITE_MODAL',
    {
      favoriteId: favorite.favoriteId ?? undefined,
      alias: favorite.alias,
      isCombo: favorite.isCombo,
      imageUrl: favorite.imageUrl,
      subtitle: favorite.condiments.map(({ displayName }) => displayName).join(', '),
      confirmAction: renameFavoriteMenuItemAction,
    },
    { hasDismissButton: false },
  );

/**
 * No follow-up action is passed for either button. The 10 is plain text, not read from a setting,
 * so it has to be kept in step with the real limit by hand.
 */
export const favoriteMaxLimitReachedOpenModalAction = () =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Maximium Reached',
    content: 'You can save up to 10 favorite items.',
    dismissText: 'Cancel',
    closeText: 'OK',
  });

/**
 * Without a `confirmAction` the dialog gets undefined in its place.
 */
export const itemDiscontinuedOpenModalAction = (title: string, description: string, confirmAction?: Deed) =>
  openModalAction('ERROR_MODAL', { title, description, confirmAction });

/**
 * Takes the description before the title, the reverse of the function it calls. Both are strings,
 * so the type checker wouldn't notice a swap.
 */
export const itemActionNotAllowedModalAction = (description: string, title: string, confirmAction?: Deed) =>
  itemDiscontinuedOpenModalAction(title, description, confirmAction);

/**
 * `confirmAction` is required here, since the button offers to edit and needs somewhere to lead.
 */
export const requiredIngredientDiscontinuedOpenModalAction = (description: string, confirmAction: Deed) =>
  openModalAction('ERROR_MODAL', {
    title: TITLE_INGREDIENT_NO_LONGER_AVAILABLE,
    description,
    confirmText: 'Edit',
    confirmAction,
  });
