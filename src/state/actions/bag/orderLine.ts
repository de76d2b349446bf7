/*
 * Turns the order lines the gateway sends into the lines the app works with. A list goes through
 * parseOrderItems, which hands each entry to parseOrderItem; that reads the line's own fields with
 * toLine and then goes back to parseOrderItems for the parts of a combo. Ingredients are read by
 * toCondiment on the way. The types of the result are inferred from these functions, so a field
 * added to one of them appears in its type as well.
 */
import { replaceHttpWithHttps } from '#/foundation/commonUtils/texts';
import { entriesOf, type Sent } from '#/foundation/sent';
import { setMenuItemCustomizationType } from '#/state/actions/items/customizationType';
import { parseBadge, type SentBadge } from '#/state/actions/menu/menuBadge';

/** Ids are the gateway's own: they are held and sent back as they came. */
export type OrderId = string | number;

/** What becomes of a line, or of one of its ingredients. */
export const OrderMenuItemStatusEnum = {
  INACTIVE: 1,
  ACTIVE: 2,
  /** Taken out of the order. */
  ARCHIVED: 3,
} as const;
export type OrderMenuItemStatusEnum = (typeof OrderMenuItemStatusEnum)[keyof typeof OrderMenuItemStatusEnum];

/** A promo code is empty where the discount needs none. */
export type OrderDiscount = Sent<{ promoCode: string; description: string }>;

/**
 * As it arrives: fields can be absent, and toCondiment settles the defaults.
 */
export type SentOrderItemCondiment = Sent<{
  orderMenuItemDetailId: OrderId;
  condimentUUID: string;
  displayName: string;
  price: number;
  calories: number;
  orderMenuItemDetailStatus: OrderMenuItemStatusEnum;
  isAvailable: boolean;
  isExtra: boolean;
  isRequired: boolean;
  requiresUserAction: boolean;
}>;

/**
 * The type refers to itself through comboMenuItems, so a part of a combo is sent in the same form
 * as a line. The lists may hold nulls, which entriesOf drops before they are read.
 */
export type SentOrderItem = Sent<{
  orderMenuItemId: OrderId;
  menuItemUUID: string;
  productGroupUUID: string;
  comboId: OrderId;
  comboGroupInComboId: OrderId;
  comboGroupUUID: string;
  longDisplayName: string;
  displayName: string;
  menuItemQuantity: number;
  menuItemPrice: number;
  subTotal: number;
  totalMenuItemDiscount: number;
  menuItemDiscounts: readonly (OrderDiscount | null)[];
  totalCalories: number;
  totalSodium: number;
  servingUnitName: string;
  servingUnitQuantity: number;
  isPackagedItem: boolean;
  imageName: string;
  badge: SentBadge;
  customizableIndicator: number;
  orderMenuItemStatus: OrderMenuItemStatusEnum;
  isAvailable: boolean;
  isCombo: boolean;
  isFavorite: boolean;
  requiresUserAction: boolean;
  hasCondimentSets: boolean;
  hasExtras: boolean;
  ageRestrictedCategory: string;
  menuItemDetails: readonly (SentOrderItemCondiment | null)[];
  comboMenuItems: readonly (SentOrderItem | null)[];
}>;

/**
 * A status of 0 or none becomes ACTIVE. An ingredient is available unless the gateway says false,
 * while the other flags hold only for a real true: a 1 or the text 'true' counts as false.
 */
const toCondiment = (sent: SentOrderItemCondiment) => ({
  orderMenuItemDetailId: sent.orderMenuItemDetailId,
  condimentId: sent.condimentUUID,
  displayName: sent.displayName,
  price: sent.price,
  calories: sent.calories,
  itemStatus: sent.orderMenuItemDetailStatus || OrderMenuItemStatusEnum.ACTIVE,
  isAvailable: sent.isAvailable ?? true,
  isExtra: sent.isExtra === true,
  isRequired: sent.isRequired === true,
  requiresUserAction: sent.requiresUserAction === true,
});

/** An ingredient of a line, as the customer has it. */
export type OrderMenuItemDetail = Readonly<ReturnType<typeof toCondiment>>;

/**
 * For a single ingredient that may be missing. Lists don't need it, since toLine calls toCondiment
 * on entries already rid of nulls.
 */
export const parseOrderItemCondiment = (
  sent: SentOrderItemCondiment | null | undefined,
): OrderMenuItemDetail | undefined => (sent ? toCondiment(sent) : undefined);

/**
 * Leaves comboMenuItems to parseOrderItem: ComboMenuItem is inferred from this result, and reading
 * the parts here would make the type depend on itself. An empty longDisplayName gives way to
 * displayName, but a quantity of 0 stays 0, as only a missing one becomes 1. A line without a
 * badge still gets one, read from an empty object.
 */
const toLine = (sent: SentOrderItem) => ({
  orderMenuItemId: sent.orderMenuItemId,
  menuItemId: sent.menuItemUUID,
  productGroupId: sent.productGroupUUID,
  comboId: sent.comboId,
  comboGroupInComboId: sent.comboGroupInComboId,
  /** The place in its combo that a component fills. */
  menuItemParentCategoryId: sent.comboGroupUUID ?? '',
  displayName: sent.longDisplayName || sent.displayName || '',
  // A line is there at least once.
  menuItemQuantity: sent.menuItemQuantity ?? 1,
  menuItemPrice: sent.menuItemPrice,
  subTotal: sent.subTotal,
  totalMenuItemDiscount: sent.totalMenuItemDiscount,
  menuItemDiscounts: entriesOf(sent.menuItemDiscounts),
  totalCalories: sent.totalCalories,
  totalSodium: sent.totalSodium,
  servingUnitName: sent.servingUnitName,
  servingUnitQuantity: sent.servingUnitQuantity,
  isPackagedItem: sent.isPackagedItem,
  imageName: replaceHttpWithHttps(sent.imageName),
  badgesList: parseBadge([sent.badge ?? {}]),
  customizableIndicator: setMenuItemCustomizationType(sent.customizableIndicator),
  itemStatus: sent.orderMenuItemStatus || OrderMenuItemStatusEnum.ACTIVE,
  isAvailable: sent.isAvailable ?? true,
  isCombo: sent.isCombo === true,
  isFavorite: sent.isFavorite === true,
  requiresUserAction: sent.requiresUserAction === true,
  hasCondimentSets: sent.hasCondimentSets === true,
  hasExtras: sent.hasExtras === true,
  menuItemDetails: entriesOf(sent.menuItemDetails).map(toCondiment),
});

/** One item of a combo, with ingredients of its own. */
export type ComboMenuItem = Readonly<ReturnType<typeof toLine>> & { readonly comboMenuItems: readonly ComboMenuItem[] };

/** A line of an order: an item, or a combo of several. */
export type OrderMenuItem = ComboMenuItem;

/**
 * Goes as deep as the combos are nested and ends where a line has no parts. A combo of two items
 * gives one line with two entries in comboMenuItems, each with an empty list of its own.
 */
export const parseOrderItem = (sent: SentOrderItem | null | undefined): OrderMenuItem | undefined =>
  sent ? { ...toLine(sent), comboMenuItems: parseOrderItems(sent.comboMenuItems) } : undefined;

/**
 * A missing list gives an empty one, so callers can loop without a check. The ?? [] makes flatMap
 * skip a line that came out undefined.
 */
export const parseOrderItems = (sent: SentOrderItem['comboMenuItems']): OrderMenuItem[] =>
  entriesOf(sent).flatMap(line => parseOrderItem(line) ?? []);
