/*
 * Records what a customer does in the menu: choosing a delivery method, tapping a card, viewing a
 * product and adding it to the bag. Each recorder shapes its input into fields and passes them to
 * record with its own name for the breadcrumb. Values that go through filled become empty texts
 * when absent. Those kept outside it may stay undefined.
 */
import { getValidNumber } from '#/foundation/commonUtils';
import { deliveryMethodTrackingText } from '#/foundation/orderingHelpers';
import {
  MENU_CARD_TAPPED,
  type MENU_LANDING_VIEWED,
  ORDER,
  type ORDER_FULFILLMENT_METHOD_TAPPED,
  PRODUCT_ADDED,
} from './customerData';
import { filled, record } from './customerDataEvents';
import type { Id } from './event';

type Place = { screen: string; fulfillmentMethod?: string; storeNumber?: Id };

export const segmentDeliveryOption = (
  event: typeof MENU_LANDING_VIEWED | typeof ORDER_FULFILLMENT_METHOD_TAPPED,
  fulfillmentMethod: string | undefined,
  screen: string,
  storeNumber?: Id,
) =>
  record('segmentDeliveryOption', event, screen, {
    function: ORDER,
    order_fulfillment_method: fulfillmentMethod ?? '',
    store_number: storeNumber,
  });

type MenuCard = Place & {
  parentCategory?: string;
  immediateCategory?: string;
  cardName?: string;
  productName?: string;
};

/** What a card doesn't name is told by what stands next above it. */
export const segmentMenuCardTap = ({ screen, fulfillmentMethod, storeNumber, ...card }: MenuCard) => {
  // The fallbacks treat an empty text like a missing one. With a parent "Lunch", an immediate
  // category "Subs" and no card name, menu_card_name is "Subs". The name field never falls back to
  // a category and is empty without a product or card name.
  const { parentCategory, immediateCategory, cardName, productName } = card;
  return record(
    'segmentMenuCardTap',
    MENU_CARD_TAPPED,
    screen,
    filled({
      function: ORDER,
      order_fulfillment_method: fulfillmentMethod,
      store_number: storeNumber,
      parent_category: parentCategory,
      menu_card_name: cardName || immediateCategory || parentCategory,
      immediate_category: immediateCategory || parentCategory,
      name: (productName || cardName)?.toLowerCase(),
    }),
  );
};

/**
 * The order type is a number that still has to be turned into a label, whereas the other events
 * here are handed the label itself.
 */
type ViewedItem = {
  menuItem: { menuItemId?: Id; displayName?: string; isCombo?: boolean; details?: { categoryName?: string } };
  parentCategoryName: string;
  storeNumber?: Id;
  orderType?: number;
  price?: number;
  quantity?: number;
};

/** A combo's details name a category that is not its own. */
export function extractCategoryNames({ isCombo, details }: ViewedItem['menuItem'], parentCategoryName: string) {
  // "Lunch" with the item's own "Hot Subs" gives "lunch" and "hot subs". A combo, or an item
  // without a category, gives "lunch" alone.
  const ownCategory = isCombo ? undefined : details?.categoryName;
  return (ownCategory ? [parentCategoryName, ownCategory] : [parentCategoryName]).map(name => name.toLowerCase());
}

/**
 * Reads the names by position, so the parent must come first. A list of one leaves
 * immediate_category undefined.
 */
export const buildCategoryList = ([parent_category, immediate_category]: readonly string[]) => ({
  parent_category,
  immediate_category,
});

/**
 * The categories stay outside filled, so a combo's missing category is undefined and not an empty
 * text. A price of 0 or none spreads to nothing and drops the quantity too. A price of 7.49
 * without a quantity gives that price and an empty quantity.
 */
export const parseMenuItemSegment = ({ menuItem, price, quantity, ...item }: ViewedItem) => ({
  ...buildCategoryList(extractCategoryNames(menuItem, item.parentCategoryName)),
  ...filled({
    order_fulfillment_method: deliveryMethodTrackingText(item.orderType),
    store_number: item.storeNumber?.toString(),
    product_id: menuItem.menuItemId?.toString(),
    name: menuItem.displayName?.toLowerCase(),
    function: ORDER,
  }),
  ...(price && { price, quantity: quantity ?? '' }),
});

export const segmentViewMenuItem = (screen: string, item: ViewedItem) =>
  record('segmentViewMenuItem', 'Product Viewed', screen, parseMenuItemSegment(item));

type AddedProduct = Place & {
  productId?: Id;
  name?: string;
  quantity?: number | string;
  price?: number;
  parentCategory?: string;
  immediateCategory?: string;
};

/**
 * A price of 0 is kept here, since filled replaces only absent values, unlike in
 * parseMenuItemSegment. The quantity may arrive as a text, so it goes through getValidNumber
 * first.
 */
export const segmentProductAdded = ({ screen, storeNumber, ...product }: AddedProduct) =>
  record('segmentProductAdded', PRODUCT_ADDED, screen, {
    ...filled({
      function: ORDER,
      order_fulfillment_method: product.fulfillmentMethod,
      product_id: product.productId?.toString(),
      name: product.name?.toLowerCase(),
      price: product.price,
      parent_category: product.parentCategory,
      // This event alone writes it so.
      immediateCategory: product.immediateCategory,
    }),
    quantity: getValidNumber(product.quantity),
    store_number: storeNumber,
  });
