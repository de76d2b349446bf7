// What the customer asks of the bag, and what became of it. The gateway holds the bag; the app shows what it answers.

import { safeGet } from '#/foundation/commonUtils/values';
import type { DeliveryMethods } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { ChosenCondiment, SavedComboOrder, SavedItemOrder } from '#/state/actions/home/savedItemOrder';
import type { MenuBadge } from '#/state/actions/menu/menuBadge';
import { parseInBagOffers } from './inBagOffer';
import {
  parseRecommendedMenuItems,
  parseRecommendedMenuItemsResponse,
  type RecommendedMenuItems,
} from './orderRecommendations';
import { type OrderId, type OrderMenuItem, type OrderRecord, type OrderReply, parseOrder } from './orderRecord';

/**
 * Where a request has outcomes, they bear its name with _SUCCESS or _FAILURE. All values equal
 * their constants' names but one, EDIT_COMBO_IN_ORDER_FAILURE, which borrows that of the add.
 */
export const LOAD_CURRENT_ORDER = 'LOAD_CURRENT_ORDER';
export const LOAD_CURRENT_ORDER_SUCCESS = 'LOAD_CURRENT_ORDER_SUCCESS';
export const LOAD_CURRENT_ORDER_FAILURE = 'LOAD_CURRENT_ORDER_FAILURE';
export const CLEAR_CURRENT_ORDER = 'CLEAR_CURRENT_ORDER';
export const LOAD_BAG_DETAILS = 'LOAD_BAG_DETAILS';
export const LOAD_BAG_DETAILS_SUCCESS = 'LOAD_BAG_DETAILS_SUCCESS';
export const LOAD_BAG_DETAILS_FAILURE = 'LOAD_BAG_DETAILS_FAILURE';
export const CLEAR_BAG_DETAILS = 'CLEAR_BAG_DETAILS';
export const ADD_ITEM_TO_ORDER = 'ADD_ITEM_TO_ORDER';
export const ADD_ITEM_TO_ORDER_SUCCESS = 'ADD_ITEM_TO_ORDER_SUCCESS';
export const ADD_ITEM_TO_ORDER_FAILURE = 'ADD_ITEM_TO_ORDER_FAILURE';
export const EDIT_ITEM_IN_ORDER = 'EDIT_ITEM_IN_ORDER';
export const EDIT_ITEM_IN_ORDER_SUCCESS = 'EDIT_ITEM_IN_ORDER_SUCCESS';
export const EDIT_ITEM_IN_ORDER_FAILURE = 'EDIT_ITEM_IN_ORDER_FAILURE';
export const ADD_COMBO_TO_ORDER = 'ADD_COMBO_TO_ORDER';
export const ADD_COMBO_TO_ORDER_SUCCESS = 'ADD_COMBO_TO_ORDER_SUCCESS';
export const ADD_COMBO_TO_ORDER_FAILURE = 'ADD_COMBO_TO_ORDER_FAILURE';
export const EDIT_COMBO_IN_ORDER = 'EDIT_COMBO_IN_ORDER';
export const EDIT_COMBO_IN_ORDER_SUCCESS = 'EDIT_COMBO_IN_ORDER_SUCCESS';
/** To whoever listens, an edit of a combo fails as an add does. */
export const EDIT_COMBO_IN_ORDER_FAILURE = ADD_COMBO_TO_ORDER_FAILURE;
export const ADJUST_ITEM_QUANTITY_IN_ORDER = 'ADJUST_ITEM_QUANTITY_IN_ORDER';
export const ADJUST_ITEM_QUANTITY_IN_ORDER_SUCCESS = 'ADJUST_ITEM_QUANTITY_IN_ORDER_SUCCESS';
export const ADJUST_ITEM_QUANTITY_IN_ORDER_FAILURE = 'ADJUST_ITEM_QUANTITY_IN_ORDER_FAILURE';
export const REMOVE_BAG_ITEM_FROM_ORDER_CONFIRMATION_MODAL = 'REMOVE_BAG_ITEM_FROM_ORDER_CONFIRMATION_MODAL';
export const ADJUST_COMBO_QUANTITY_IN_ORDER = 'ADJUST_COMBO_QUANTITY_IN_ORDER';
export const ADJUST_COMBO_QUANTITY_IN_ORDER_SUCCESS = 'ADJUST_COMBO_QUANTITY_IN_ORDER_SUCCESS';
export const ADJUST_COMBO_QUANTITY_IN_ORDER_FAILURE = 'ADJUST_COMBO_QUANTITY_IN_ORDER_FAILURE';
export const REMOVE_MISSING_INGREDIENTS = 'REMOVE_MISSING_INGREDIENTS';
export const REMOVE_MISSING_INGREDIENTS_SUCCESS = 'REMOVE_MISSING_INGREDIENTS_SUCCESS';
export const REMOVE_MISSING_INGREDIENTS_FAILURE = 'REMOVE_MISSING_INGREDIENTS_FAILURE';
export const SET_CHECKOUT_MODE = 'SET_CHECKOUT_MODE';
export const LOAD_RECOMMENDED_MENU_ITEMS = 'LOAD_RECOMMENDED_MENU_ITEMS';
export const LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS = 'LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS';
export const LOAD_RECOMMENDED_MENU_ITEMS_FAILURE = 'LOAD_RECOMMENDED_MENU_ITEMS_FAILURE';
export const CLEAR_RECOMMENDED_MENU_ITEMS = 'CLEAR_RECOMMENDED_MENU_ITEMS';
export const INVALID_DAYPART_ITEMS_IN_BAG = 'INVALID_DAYPART_ITEMS_IN_BAG';
export const CLEAR_DAYPART_ERROR = 'CLEAR_DAYPART_ERROR';

/**
 * An id that a caller may also hand over as null.
 */
type Id = OrderId | null;

/**
 * One shared empty map for recommendations that were asked for but couldn't be read. Every such
 * action gets this same object, so nobody may write to it: an entry added once would turn up in
 * all later ones.
 */
const nothingRecommended: RecommendedMenuItems = new Map();

/**
 * Reads a whole order with its rewards and lets errors through. The loads use it, since without a
 * readable order they have nothing to bring; the changes use `readChanged`, which forgives that.
 */
const readOrder = (reply: OrderReply) => ({ order: parseOrder(reply), inBagOffers: parseInBagOffers(reply) });

/** Unreadable recommendations don't make the whole answer fail. If none were asked for, the old ones stay. */
const readRecommendations = (reply: Pick<OrderReply, 'recommendations'>, isAskedFor = false) =>
  isAskedFor ? (safeGet(() => parseRecommendedMenuItems(reply)) ?? nothingRecommended) : undefined;

/**
 * The bag as it is after the change, as far as the reply tells: a change that was made is no failure for want of it. Only a load
 * always brings the rewards in the bag.
 */
const readChanged = (reply: OrderReply) =>
  Array.isArray(reply.menuItems)
    ? safeGet(() => ({ order: parseOrder(reply), inBagOffers: reply.offers ? parseInBagOffers(reply) : undefined }))
    : null;

// Loads

type OrderWish = {
  orderId: OrderId;
  storeNumber?: string | null;
  /** The bag shows the order. */
  isBag?: boolean;
  orderHelpDetails?: boolean;
  /** The page asks again by itself: a failure is nothing to tell the customer. */
  isRepeated?: boolean;
};

/**
 * Makes the two flags plain booleans for the listeners. `isRepeated` and `storeNumber` get no
 * default and stay missing when they weren't given.
 */
export const loadCurrentOrderAction = ({ isBag = false, orderHelpDetails = false, ...order }: OrderWish) =>
  ({ ...order, type: LOAD_CURRENT_ORDER, isBag, orderHelpDetails }) as const;
/**
 * The reply comes wrapped in `orderData`. If `readOrder` throws on it, no action comes about, and
 * the caller has to deal with the error.
 */
export const loadCurrentOrderSuccessAction = ({ orderData }: { orderData: OrderReply }) =>
  ({ ...readOrder(orderData), type: LOAD_CURRENT_ORDER_SUCCESS }) as const;
export const loadCurrentOrderFailureAction = (error: ApiError) =>
  ({ type: LOAD_CURRENT_ORDER_FAILURE, error }) as const;
/** The bag's recommendations stay. */
export const clearCurrentOrderAction = () => ({ type: CLEAR_CURRENT_ORDER }) as const;

/**
 * The flag has to be handed on to the success as well, which doesn't work out from the reply
 * whether recommendations were asked for.
 */
export const loadBagDetailsAction = (includeRecommendations: boolean) =>
  ({ type: LOAD_BAG_DETAILS, includeRecommendations }) as const;
/**
 * An unreadable order makes this throw, unreadable recommendations don't. With the flag false,
 * `recommendedMenuItems` is undefined and the old ones stay; with it true it is a map, possibly
 * empty, that replaces them. So a listener must test for undefined and not for emptiness.
 */
export const loadBagDetailsSuccessAction = ({
  orderData,
  includeRecommendations,
}: {
  orderData: OrderReply;
  includeRecommendations: boolean;
}) =>
  ({
    ...readOrder(orderData),
    type: LOAD_BAG_DETAILS_SUCCESS,
    recommendedMenuItems: readRecommendations(orderData, includeRecommendations),
  }) as const;
export const loadBagDetailsFailureAction = (error: ApiError) => ({ type: LOAD_BAG_DETAILS_FAILURE, error }) as const;
export const clearBagDetailsAction = () => ({ type: CLEAR_BAG_DETAILS }) as const;

// New lines

export type AddItemRequest = SavedItemOrder & {
  /** The recommendation that the item was added from. */
  menuItemRecommendationId?: string;
  reloadOnSuccess?: boolean;
  /** Ask for what goes with it. */
  shouldRequestRecommendations?: boolean;
};

/**
 * The reply together with the flag of the request, which whoever handles the add lays beside it. A
 * missing flag counts as not asked for, and the recommendations aren't read.
 */
type AddReply = OrderReply & {
  shouldRequestRecommendations?: boolean;
};

/**
 * The defaults stand in for `undefined` alone: without a quantity one is added, but a 0 stays 0.
 * The other fields pass through as they are.
 */
export const addItemToOrderAction = ({
  selectedCondiments = [],
  quantity = 1,
  reloadOnSuccess = false,
  shouldRequestRecommendations = false,
  ...item
}: AddItemRequest) =>
  ({
    ...item,
    type: ADD_ITEM_TO_ORDER,
    selectedCondiments,
    quantity,
    reloadOnSuccess,
    shouldRequestRecommendations,
  }) as const;
/**
 * The add counts as done even when the reply doesn't show the bag. A reply with `orderId` 7 and no
 * `menuItems` or flags gives `orderId` 7, `changed` null, `miniBagRecommendedMenuItems` undefined
 * and `shouldResetOrder` false. The id is therefore taken from the reply itself and not from
 * `changed`.
 */
export const addItemToOrderSuccessAction = (reply: AddReply & { shouldResetOrder?: boolean }) =>
  ({
    type: ADD_ITEM_TO_ORDER_SUCCESS,
    orderId: reply.orderId,
    changed: readChanged(reply),
    miniBagRecommendedMenuItems: readRecommendations(reply, reply.shouldRequestRecommendations),
    shouldResetOrder: reply.shouldResetOrder ?? false,
  }) as const;
export const addItemToOrderFailureAction = (error: ApiError) => ({ type: ADD_ITEM_TO_ORDER_FAILURE, error }) as const;

export type AddComboRequest = SavedComboOrder & { shouldRequestRecommendations?: boolean };

/**
 * Fills in the count and the flag only; whatever else the combo holds passes through as it is.
 */
export const addComboToOrderAction = ({
  quantity = 1,
  shouldRequestRecommendations = false,
  ...combo
}: AddComboRequest) => ({ ...combo, type: ADD_COMBO_TO_ORDER, quantity, shouldRequestRecommendations }) as const;
/**
 * Like the success of an item, but without `shouldResetOrder`; a listener of both has to allow for
 * that.
 */
export const addComboToOrderSuccessAction = (reply: AddReply) =>
  ({
    type: ADD_COMBO_TO_ORDER_SUCCESS,
    orderId: reply.orderId,
    changed: readChanged(reply),
    miniBagRecommendedMenuItems: readRecommendations(reply, reply.shouldRequestRecommendations),
  }) as const;
export const addComboToOrderFailureAction = (error: ApiError) => ({ type: ADD_COMBO_TO_ORDER_FAILURE, error }) as const;

// Changed lines

/** Where the changed line is. */
type Place = { orderId?: Id; storeNumber?: string | null; deliveryMethod?: DeliveryMethods | null };

/** As a line has it, or as it was chosen for the line. */
export type EditedCondiment = ChosenCondiment & { readonly orderMenuItemDetailId?: Id };

/**
 * Every field may be missing, even the id of the line, so the type doesn't ensure that a line can
 * be found. The caller must hand over enough to name it.
 */
export type EditItemRequest = Place & {
  menuItemId?: string | null;
  productGroupId?: string | null;
  orderMenuItemId?: Id;
  /**
   * The change is told as a difference, what came and what went. A condiment that is in neither
   * list isn't mentioned to the listener at all.
   */
  addedCondiments?: readonly EditedCondiment[];
  removedCondiments?: readonly EditedCondiment[];
  menuItemQuantity?: number;
  /** The line as it stood before. */
  originalMenuItemForEdit?: OrderMenuItem;
};

/**
 * Without a quantity this asks for 1 and not for the old count: if a line of 3 gets other
 * condiments and `menuItemQuantity` is left out, the action says 1. Pass the count along if it is
 * to stay.
 */
export const editItemInOrderAction = ({
  addedCondiments = [],
  removedCondiments = [],
  menuItemQuantity = 1,
  ...item
}: EditItemRequest) =>
  ({ ...item, type: EDIT_ITEM_IN_ORDER, addedCondiments, removedCondiments, menuItemQuantity }) as const;
/**
 * `changed` has no value both when the reply lists no lines and when reading them fails, so test
 * for either and not for null alone. The edit itself was made in both cases. Unlike an add, it
 * reads no recommendations.
 */
export const editItemInOrderSuccessAction = (reply: OrderReply) =>
  ({ type: EDIT_ITEM_IN_ORDER_SUCCESS, orderId: reply.orderId, changed: readChanged(reply) }) as const;
export const editItemInOrderFailureAction = (error: ApiError) => ({ type: EDIT_ITEM_IN_ORDER_FAILURE, error }) as const;

/**
 * Takes only the combo and its selection from a saved order; a new count goes through
 * `AdjustComboRequest`. The old line is required here, while the edit of an item may do without
 * it.
 */
export type EditComboRequest = Place &
  Pick<SavedComboOrder, 'comboMenuItem' | 'comboSelection'> & {
    /** The line as it stood before. */
    originalItem: OrderMenuItem;
  };

export const editComboInOrderAction = (combo: EditComboRequest) => ({ ...combo, type: EDIT_COMBO_IN_ORDER }) as const;
export const editComboInOrderSuccessAction = (reply: OrderReply) =>
  ({ type: EDIT_COMBO_IN_ORDER_SUCCESS, orderId: reply.orderId, changed: readChanged(reply) }) as const;
/**
 * Its `type` equals that of a failed add, so a reducer can't tell the two apart by it, and a case
 * for both constants would be the same case twice.
 */
export const editComboInOrderFailureAction = (error: ApiError) =>
  ({ type: EDIT_COMBO_IN_ORDER_FAILURE, error }) as const;

/**
 * What the requests for items and combos have in common. An item then names its line by ids, a
 * combo by handing over the whole line as `comboData`.
 */
type Adjusted = Place & {
  /** The new count; 0 takes the line out. */
  quantity?: number;
  isAvailable?: boolean;
  /** Leads home once the line is gone. */
  isItemRemovedFromOrderConfirmationModal?: boolean;
};

export type AdjustItemRequest = Adjusted & Pick<EditItemRequest, 'menuItemId' | 'productGroupId' | 'orderMenuItemId'>;
export type AdjustComboRequest = Adjusted & {
  comboData: OrderMenuItem;
  /** Changes the combo's own line alone. */
  isEditMode?: boolean;
};

/**
 * A missing quantity becomes 1, so a removal has to pass 0 outright: `{ quantity: 0 }` stays 0 and
 * takes the line out, while a request without it asks for 1. An item counts as available unless
 * the caller says otherwise.
 */
export const adjustItemQuantityInOrderAction = ({ quantity = 1, isAvailable = true, ...item }: AdjustItemRequest) =>
  ({ ...item, type: ADJUST_ITEM_QUANTITY_IN_ORDER, quantity, isAvailable }) as const;
/**
 * Carries no `orderId`, unlike the successes of adds and edits; a listener finds the order in
 * `changed`, if there is one.
 */
export const adjustItemQuantityInOrderSuccessAction = (reply: OrderReply) =>
  ({ type: ADJUST_ITEM_QUANTITY_IN_ORDER_SUCCESS, changed: readChanged(reply) }) as const;
export const adjustItemQuantityInOrderFailureAction = (error: ApiError) =>
  ({ type: ADJUST_ITEM_QUANTITY_IN_ORDER_FAILURE, error }) as const;
/**
 * Has the same defaults as for an item. `isEditMode` gets none and stays undefined when it wasn't
 * given.
 */
export const adjustComboQuantityInOrderAction = ({ quantity = 1, isAvailable = true, ...combo }: AdjustComboRequest) =>
  ({ ...combo, type: ADJUST_COMBO_QUANTITY_IN_ORDER, quantity, isAvailable }) as const;
/**
 * Within `changed`, `inBagOffers` is undefined when the reply has no `offers`, which says nothing
 * of the rewards. An empty list in the reply gives an empty list here, and that does say there are
 * none.
 */
export const adjustComboQuantityInOrderSuccessAction = (reply: OrderReply) =>
  ({ type: ADJUST_COMBO_QUANTITY_IN_ORDER_SUCCESS, changed: readChanged(reply) }) as const;
export const adjustComboQuantityInOrderFailureAction = (error: ApiError) =>
  ({ type: ADJUST_COMBO_QUANTITY_IN_ORDER_FAILURE, error }) as const;
/**
 * Sends alone the flag that an adjusting request can carry too, so it can be set or taken back
 * without touching a line.
 */
export const removeBagItemFromOrderConfirmationModalAction = (isItemRemovedFromOrderConfirmationModal: boolean) =>
  ({ type: REMOVE_BAG_ITEM_FROM_ORDER_CONFIRMATION_MODAL, isItemRemovedFromOrderConfirmationModal }) as const;

/**
 * Takes an order record, while the success takes the gateway's reply and reads the changed bag
 * from it.
 */
export const removeMissingIngredientsAction = (orderData: OrderRecord) =>
  ({ type: REMOVE_MISSING_INGREDIENTS, orderData }) as const;
/**
 * Goes by `readChanged` like the other changes, so a reply without lines still makes a success,
 * with `changed` null.
 */
export const removeMissingIngredientsSuccessAction = (reply: OrderReply) =>
  ({ type: REMOVE_MISSING_INGREDIENTS_SUCCESS, changed: readChanged(reply) }) as const;
export const removeMissingIngredientsFailureAction = (error: ApiError) =>
  ({ type: REMOVE_MISSING_INGREDIENTS_FAILURE, error }) as const;

// On the way to checkout

export const setCheckoutModeAction = () => ({ type: SET_CHECKOUT_MODE }) as const;

type SuggestionsWish = { storeId: string; screenName: string; deliveryMethod?: DeliveryMethods };

/** Leads on to the suggestions, or to checkout when there are none. */
export const loadRecommendedMenuItemsAction = (wish: SuggestionsWish) =>
  ({ ...wish, type: LOAD_RECOMMENDED_MENU_ITEMS }) as const;
/**
 * Uses another parser than the bag and no `safeGet`. The recommendations are the whole answer
 * here, so an error goes to the caller instead of passing for an empty list.
 */
export const loadRecommendedMenuItemsSuccessAction = (reply: Pick<OrderReply, 'recommendations'>) =>
  ({ type: LOAD_RECOMMENDED_MENU_ITEMS_SUCCESS, menuItems: parseRecommendedMenuItemsResponse(reply) }) as const;
export const loadRecommendedMenuItemsFailureAction = (error: ApiError) =>
  ({ type: LOAD_RECOMMENDED_MENU_ITEMS_FAILURE, error }) as const;
export const clearRecommendedMenuItemsAction = () => ({ type: CLEAR_RECOMMENDED_MENU_ITEMS }) as const;

/**
 * Asks for no more than the badges, so whatever has a fitting `badgesList` will do. The list may
 * be missing or null.
 */
type DaypartLine = { readonly badgesList?: readonly MenuBadge[] | null };

/** A delivery bag holds lines that are not made at this hour. */
export const invalidDaypartItemsInBagAction = (daypartOutsideBadages: readonly DaypartLine[]) =>
  ({ type: INVALID_DAYPART_ITEMS_IN_BAG, daypartOutsideBadages }) as const;
/**
 * Names no lines, so it can't clear the error for some of them and keep it for others.
 */
export const clearDaypartErrorAction = () => ({ type: CLEAR_DAYPART_ERROR }) as const;
