/*
 * Defines the actions that load, fail, clear and pass on an ordering summary, and turns the
 * server's reply into the shape the success action carries. The raw reply goes in through the
 * success creator, which parses it before the action exists, so whoever handles that action finds
 * defaults where the reply had gaps. The creators return their objects as const, which keeps each
 * type field a literal that can tell the actions apart in a union.
 */
import type { DeliveryMethods } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import { type OrderId, parseStore, type SentOrderDelivery, type SentOrderStore } from '#/state/actions/bag/orderRecord';

export const LOAD_ORDERING_SUMMARY = 'LOAD_ORDERING_SUMMARY';
export const LOAD_ORDERING_SUMMARY_SUCCESS = 'LOAD_ORDERING_SUMMARY_SUCCESS';
export const LOAD_ORDERING_SUMMARY_FAILURE = 'LOAD_ORDERING_SUMMARY_FAILURE';
export const CLEAR_ORDERING_SUMMARY = 'CLEAR_ORDERING_SUMMARY';
export const LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT = 'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT';

/** What is in the bag, at which store, and how the customer may pay for it. */
export type OrderingSummaryReply = Sent<{
  cartOrderId: OrderId;
  itemsInCart: number;
  selectedStore: SentOrderStore;
  delivery: SentOrderDelivery;
  allowedTimeOfDayOrdering: boolean;
  allowedToPayInApp: boolean;
  allowedToPayInAppByApplePay: boolean;
  allowedToPayInAppByGooglePay: boolean;
}>;

/**
 * Gaps close towards the cautious side: a missing count becomes 0 and a missing permission false,
 * so a reply without allowedToPayInApp reads as not allowed. A 0 or false that was sent stays as
 * it is. cartOrderId alone passes through without a default.
 */
export const parseOrderingSummary = (reply: OrderingSummaryReply) => ({
  cartOrderId: reply.cartOrderId,
  itemsInCart: reply.itemsInCart ?? 0,
  selectedStore: parseStore(reply.selectedStore) ?? null,
  delivery: reply.delivery ?? null,
  allowedTimeOfDayOrdering: reply.allowedTimeOfDayOrdering ?? false,
  allowedToPayInApp: reply.allowedToPayInApp ?? false,
  allowedToPayInAppByApplePay: reply.allowedToPayInAppByApplePay ?? false,
  allowedToPayInAppByGooglePay: reply.allowedToPayInAppByGooglePay ?? false,
});

export type OrderingSummary = Readonly<ReturnType<typeof parseOrderingSummary>>;

export const loadOrderingSummaryAction = () => ({ type: LOAD_ORDERING_SUMMARY }) as const;
export const loadOrderingSummarySuccessAction = ({
  orderingSummaryData,
}: {
  orderingSummaryData: OrderingSummaryReply;
}) => ({ type: LOAD_ORDERING_SUMMARY_SUCCESS, summary: parseOrderingSummary(orderingSummaryData) }) as const;
export const loadOrderingSummaryFailureAction = (error: ApiError) =>
  ({ type: LOAD_ORDERING_SUMMARY_FAILURE, error }) as const;
export const clearOrderingSummaryAction = () => ({ type: CLEAR_ORDERING_SUMMARY }) as const;
/**
 * Called without an argument, it still puts a deliveryMethod key on the action, holding undefined.
 */
export const loadOrderingSummaryAndNavigateToCheckoutAction = (deliveryMethod?: DeliveryMethods | null) =>
  ({ type: LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT, deliveryMethod }) as const;
