/*
 * Says what to cut from the bag, checkout and order answers. The names of store and line fields
 * are kept once and turned into dotted paths where such a record sits inside another, so a name
 * added to either list shortens several routes at once.
 */
import type { FrugalAnswers } from './answers';

/**
 * Bare names: each user puts its own prefix before them, as in store.timeZone for an order and
 * selectedStore.timeZone for the summary.
 */
const STORE = [
  'storeId',
  'name',
  'crossRoadsText',
  'zipCode',
  'storeOpen',
  'storeClose',
  'storeClosedMessage',
  'deliveryOpen',
  'deliveryClose',
  'sodiumThreshold',
  'timeZone',
];
const LINE = [
  'badge',
  'imageName',
  'menuItemPrice',
  'totalCalories',
  'totalSodium',
  'servingUnitName',
  'servingUnitQuantity',
  'customizableIndicator',
  'orderMenuItemStatus',
  'requiresUserAction',
  'hasCondimentSets',
  'hasExtras',
];

/** What an order is read for is its lines, its sum and how it stands. */
const ORDER = [
  'transactionId',
  'customerId',
  'altCustomerId',
  ...STORE.map(name => `store.${name}`),
  ...LINE.map(name => `menuItems.${name}`),
];

/**
 * The review leaves out store as a whole, so the store paths it takes over from ORDER find nothing
 * there to cut.
 */
export const orderAnswers: FrugalAnswers = {
  // Bag
  'GET /v6/orders/bag': ORDER,
  'POST /v6/orders/bag': { only: ['orderId'] },
  'PUT /v6/orders/bag': '',
  'PUT /v6/orders/store': '',
  'GET /v6/orders/summary': STORE.map(name => `selectedStore.${name}`),
  // Checkout
  'GET /v6/location/:storeNumber/ordering/schedule': ['deliveryMethod'],
  'POST /v6/orders/review': ['orderId', 'store', 'tax', 'deliveryMethod', ...ORDER],
  'POST /paymentgateway/pg/v6/orders/:orderId/submit': { only: ['status'] },
  // Placed orders
  'GET /v6/orders': ['activeMenuId', 'customerId', 'pageNumber', 'totalNumOfPages'],
  'GET /v6/orders/:orderId': ORDER,
  'DELETE /v6/orders/:orderId': '{}',
  'PUT /v6/orders/:orderId/switchtoincart': '{}',
  'POST /v6/help/order/request': 'Thank you',
  'GET /v6/orders/:orderId/pickup': ['orderId', 'pickUpDateTime', 'storeLocation.telephone'],
  'POST /v6/orders/:orderId/pickup': 'OK',
  'PUT /v6/orders/submit/asap': { only: ['status'] },
};
