/**
 * Texts for the outcome of asking for location and notifications, and for the kinds of
 * notification that the app tells apart. The sets are separate even where texts coincide, as with
 * 'denied' and 'unknown'.
 */
export const LocationGrant = {
  UNAVAILABLE: 'unavailable',
  BLOCKED: 'blocked',
  DENIED: 'denied',
  GRANTED: 'granted',
  LIMITED: 'limited',
  UNKNOWN: 'unknown',
} as const;
/**
 * LIMITED is a value of its own, so a check for GRANTED alone leaves it out.
 */
export type LocationGrant = (typeof LocationGrant)[keyof typeof LocationGrant];

/** The permission and the state of registration in one; a stored "null" means that the customer was never asked. */
export const NotificationPermission = {
  UNKNOWN: 'unknown',
  AUTHORIZED: 'authorized',
  DENIED: 'denied',
  RESTRICTED: 'restricted',
  ITERABLE_REGISTERED: 'IterableRegistered',
  ITERABLE_FAILED: 'IterableFailed',
  ERROR: 'error',
  ITERABLE_DEREGISTERED: 'IterableDeregistered',
  NULL: 'null',
  NOT_NOW: 'notNow',
} as const;
/**
 * Contains the text 'null', not the value null: it is truthy, and a check for null doesn't catch
 * it.
 */
export type NotificationPermission = (typeof NotificationPermission)[keyof typeof NotificationPermission];

/**
 * ORDER_DENIED and DELIVERY_ORDER_DENIED are distinct, as are DELIVERY_FAILURE and
 * DELIVERY_ORDER_FAILURE; handling one doesn't cover the other.
 */
export const NotificationsType = {
  FUEL_ACTIVATION_SUCCESS: 'FUEL_ACTIVATION_SUCCESS',
  ORDER_PROCESSED: 'ORDER_PROCESSED',
  ORDERING_NOT_AVAILABLE: 'ORDERING_NOT_AVAILABLE',
  ORDER_FAILURE: 'ORDER_FAILURE',
  ORDER_DENIED: 'ORDER_DENIED',
  DELIVERY_FAILURE: 'DELIVERY_FAILURE',
  ORDER_LOCKED_ITEMS: 'ORDER_LOCKED_ITEMS',
  DELIVERY_ORDER_REFUND: 'DELIVERY_ORDER_REFUND',
  DELIVERY_ORDER_FAILURE: 'DELIVERY_ORDER_FAILURE',
  DELIVERY_ORDER_PROCESSED: 'DELIVERY_ORDER_PROCESSED',
  ABANDONED_CART: 'ABANDONED_CART',
  DELIVERY_ORDER_DENIED: 'DELIVERY_ORDER_DENIED',
} as const;
export type NotificationsType = (typeof NotificationsType)[keyof typeof NotificationsType];
