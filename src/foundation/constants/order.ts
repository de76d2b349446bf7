export const DeliveryMethods = {
  UNDEFINED: -1,
  IN_STORE_PICKUP: 0,
  CURBSIDE: 1,
  IN_APP_DELIVERY: 2,
  GORVANE: 3,
  WALK_UP_WINDOW: 4,
  CATERING: 5,
} as const;
export type DeliveryMethods = (typeof DeliveryMethods)[keyof typeof DeliveryMethods];

/** Stands where a pickup time would, for an order that is made at once. */
export const ASAP = 'ASAP';

/** The source type of an order placed in the app. */
export const DIGITAL = 1;

export const CurbsideProgressStep = { ORDER: 1, ARRIVE: 2, PICKUP: 3 } as const;
export type CurbsideProgressStep = (typeof CurbsideProgressStep)[keyof typeof CurbsideProgressStep];

/** The states of an order as the gateway tells them. */
export const OrderStatus = {
  SUBMITTED: 'SUBMITTED',
  PROCESSED: 'PROCESSED',
  CONFIRMED: 'CONFIRMED',
  COMPLETED: 'COMPLETED',
  COMPLETED_AND_PAID: 'COMPLETED_AND_PAID',
  COMPLETED_AND_UNPAID: 'COMPLETED_AND_UNPAID',
  DELIVERY_ORDER_DENIED: 'DELIVERY_ORDER_DENIED',
  CANCELLED: 'CANCELLED',
  /** Put aside without being ordered. */
  ARCHIVED: 'ARCHIVED',
  FAILED: 'FAILED',
  /** Still in the bag. */
  INCART: 'INCART',
} as const;
export type OrderStatus = (typeof OrderStatus)[keyof typeof OrderStatus];

/** What an order is shown as: one placed earlier, the one at checkout, or the bag. */
export const ReviewType = { RECENT: 'RECENT', CHECKOUT: 'CHECKOUT', BAG: 'BAG' } as const;
export type ReviewType = (typeof ReviewType)[keyof typeof ReviewType];

export const CurbsideOrderStatus = {
  PROCESSED: 'processed',
  TIMEOUT: 'timeout',
  SUCCESS: 'success',
  FAILURE: 'failure',
  UNAVAILABLE: 'unavailable',
} as const;
export type CurbsideOrderStatus = (typeof CurbsideOrderStatus)[keyof typeof CurbsideOrderStatus];

export const InAppDeliveryOrderStatus = {
  INITIAL: 'INITIAL',
  PENDING_ORDER: 'PENDING_ORDER',
  ORDER_FAILED: 'ORDER_FAILED',
  CREATED: 'CREATED',
  DELIVERY_FAILED: 'DELIVERY_FAILED',
  ASSIGNED: 'ASSIGNED',
  PICKED_UP: 'PICKED_UP',
  DELIVERED: 'DELIVERED',
  CANCELED: 'CANCELED',
  ABANDONED: 'ABANDONED',
} as const;
export type InAppDeliveryOrderStatus = (typeof InAppDeliveryOrderStatus)[keyof typeof InAppDeliveryOrderStatus];

export const OrderDeliveryChoiceOption = {
  HAND_IT_TO_ME: 'handItToMe',
  LEAVE_IT_AT_THE_DOOR: 'leaveItAtTheDoor',
} as const;
export type OrderDeliveryChoiceOption = (typeof OrderDeliveryChoiceOption)[keyof typeof OrderDeliveryChoiceOption];

/** What a curbside customer can tell the store ahead. */
export const DefaultTripOptions = {
  FurryFriends: 'Furry Friends',
  LittleOnes: 'Little Ones',
  SpecialInstructions: 'Special Instructions:',
} as const;

export const ORDERING_FLOW = 'orderingFlow';
export const HOME_ORDERING_FLOW = 'homeOrderingFlow';
export const RECOMMENDATION_SCREEN_NAME_LAST_MINUTE = 'lastminute';
