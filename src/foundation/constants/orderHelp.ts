/**
 * Fixed texts of the order help flow: the states of help and refund, the names of its screens, and
 * the reasons that go to the delivery partner. They are compared as exact strings.
 */
export const orderHelpStatus = {
  AVAILABEL_FOR_HELP: 'availableForHelp',
  REFUNDED: 'refunded',
  PROCESSING_REQUEST: 'processingRequest',
} as const;
export type orderHelpStatus = (typeof orderHelpStatus)[keyof typeof orderHelpStatus];

/**
 * Shares 'processingRequest' and 'refunded' with `orderHelpStatus`, but the available state
 * differs: 'availableForRefund' here, 'availableForHelp' there.
 */
export const OrderRefundStatusType = {
  AVAILABLE_FOR_REFUND: 'availableForRefund',
  PROCESSING_REQUEST: 'processingRequest',
  REFUNDED: 'refunded',
} as const;
export type OrderRefundStatusType = (typeof OrderRefundStatusType)[keyof typeof OrderRefundStatusType];

/**
 * Route names must equal those registered with the navigator; they follow no single pattern, since
 * only the next one has a hyphen.
 */
export const ORDER_HELP_NAVIGATION = 'OrderHelp';
export const ORDER_HELP_REFUND_REQUEST_TYPES_NAVIGATION = 'OrderHelp-RefundRequestTypes';
export const ORDER_HELP_PRODUCT_LIST_NAVIGATION = 'OrderHelpProductList';
export const DOOR_DASH_SUPPORT_NAVIGATION = 'DoorDashSupport';
export const ORDER_HELP_STEP2_NAVIGATION = 'OrderHelpStep2';

/** The support method of orders that the delivery partner brings. */
export const DELIVERY_SUPPORT_METHOD = 'DOORDASH';

// Reasons that the delivery partner answers for, as lower-cased titles
export const MY_ORDER_WAS_NOT_DELIVERED = 'my order was not delivered';
/**
 * Lower-case a title before comparing: 'My Order Arrived Late' matches only after that.
 */
export const MY_ORDER_ARRIVED_LATE = 'my order arrived late';
export const I_HAD_AN_ISSUE_WITH_MY_DRIVER = 'i had an issue with my driver';
