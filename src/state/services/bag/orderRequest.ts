// A change of the bag, as the gateway reads it: only the lines that change, each with what is to become of it.

import { isNullOrUndefined } from '#/foundation/commonUtils/values';
import { type DeliveryMethods, DIGITAL } from '#/foundation/constants';
import { type OrderId, OrderMenuItemStatusEnum } from '#/state/actions/bag/orderRecord';

type Id = OrderId | null;

/** A parsed ingredient or line can serve as its own draft. */
export type IngredientDraft = {
  readonly displayName?: string | null;
  readonly orderMenuItemDetailId?: Id;
  readonly condimentId?: Id;
  readonly parentCondimentId?: Id;
  readonly itemStatus?: OrderMenuItemStatusEnum;
};

/**
 * Every field is optional. Whatever a caller leaves out, or holds as null, is missing from the
 * request instead of travelling as null.
 */
export type LineDraft = {
  readonly menuItemQuantity?: number | null;
  readonly orderMenuItemId?: Id;
  readonly comboId?: Id;
  readonly comboGroupInComboId?: Id;
  readonly displayName?: string | null;
  /** The place in its combo that a component fills. */
  readonly menuItemParentCategoryId?: string;
  readonly menuItemId?: Id;
  readonly productGroupId?: string | null;
  readonly menuItemRecommendationId?: string;
  readonly itemStatus?: OrderMenuItemStatusEnum;
  readonly isCombo?: boolean;
  readonly menuItemDetails?: readonly IngredientDraft[];
  readonly comboMenuItems?: readonly LineDraft[];
};

export type OrderDraft = {
  readonly orderId?: Id;
  readonly storeNumber?: string | null;
  readonly deliveryMethod?: DeliveryMethods | null;
  readonly menuItems: readonly LineDraft[];
};

const { ACTIVE, ARCHIVED } = OrderMenuItemStatusEnum;

/**
 * Drops only null and undefined. Zero, false, empty text and empty lists stay, so a
 * menuItemQuantity of 0 is still sent while a null one disappears.
 */
const withoutGaps = (fields: object): object =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => !isNullOrUndefined(value)));

/**
 * The status falls back to ACTIVE, so a draft without one counts as staying. A parent id that is
 * empty text is dropped here as well, whereas an empty condimentId would pass.
 */
export const buildOrderMenuItemDetailWrapper = (draft: IngredientDraft) =>
  withoutGaps({
    displayName: draft.displayName,
    orderMenuItemDetailId: draft.orderMenuItemDetailId,
    condimentUUID: draft.condimentId,
    parentCondimentUUID: draft.parentCondimentId || undefined,
    orderMenuItemDetailStatus: draft.itemStatus ?? ACTIVE,
  });

/** What leaves takes its components along; of what stays, a component can leave alone. */
const withStatusOf =
  ({ itemStatus }: LineDraft) =>
  (component: LineDraft): LineDraft => ({
    ...component,
    itemStatus: itemStatus === ARCHIVED ? ARCHIVED : component.itemStatus,
  });

/**
 * Calls itself for the components of a combo. Each component gets its status from withStatusOf
 * before its own wrapper is built, so an archived combo archives its components at every depth:
 * ARCHIVED with an ACTIVE component sends both as ARCHIVED, while ACTIVE with an ARCHIVED
 * component sends each as it is. The ingredients in menuItemDetails don't inherit; they keep their
 * own status. Both lists are sent even when empty.
 */
export const buildOrderMenuItemMappingWrapper = (draft: LineDraft): object =>
  withoutGaps({
    menuItemQuantity: draft.menuItemQuantity,
    orderMenuItemId: draft.orderMenuItemId,
    comboId: draft.comboId,
    comboGroupInComboId: draft.comboGroupInComboId,
    displayName: draft.displayName,
    comboGroupUUID: draft.menuItemParentCategoryId,
    menuItemUUID: draft.menuItemId,
    productGroupUUID: draft.productGroupId,
    recommendationUUID: draft.menuItemRecommendationId,
    orderMenuItemStatus: draft.itemStatus ?? ACTIVE,
    isCombo: draft.isCombo ?? false,
    menuItemDetails: (draft.menuItemDetails ?? []).map(buildOrderMenuItemDetailWrapper),
    comboMenuItems: (draft.comboMenuItems ?? []).map(withStatusOf(draft)).map(buildOrderMenuItemMappingWrapper),
  });

/**
 * An unknown customerId or a null store is left out by withoutGaps, but menuItems is sent even if
 * no line changes.
 */
export const buildOrderRequestBody = (
  { orderId, storeNumber, deliveryMethod, menuItems }: OrderDraft,
  customerId: string | undefined,
) =>
  withoutGaps({
    orderId,
    storeNumber,
    customerId,
    altCustomerId: '0',
    deliveryMethod,
    sourceType: DIGITAL,
    menuItems: menuItems.map(buildOrderMenuItemMappingWrapper),
  });
