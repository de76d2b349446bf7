/*
 * Loads the deliveries that support can deal with, in three groups. The success action takes the
 * raw reply and parses it itself, so handlers receive three lists without gaps.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { SentOrders } from './recentOrders';

export const LOAD_ORDER_SUPPORT_LIST = 'LOAD_ORDER_SUPPORT_LIST';
export const LOAD_ORDER_SUPPORT_LIST_SUCCESS = 'LOAD_ORDER_SUPPORT_LIST_SUCCESS';
export const LOAD_ORDER_SUPPORT_LIST_FAILURE = 'LOAD_ORDER_SUPPORT_LIST_FAILURE';

/** Deliveries of the last days, by what the chain has done about them. */
export type OrderSupportList = Sent<{
  availableForRefund: SentOrders;
  processingRequest: SentOrders;
  refunded: SentOrders;
}>;

/**
 * Each list is cleaned on its own, so a missing group becomes an empty list and does not affect
 * the others.
 */
const parseOrderSupport = (reply: OrderSupportList) => ({
  availableForRefund: entriesOf(reply.availableForRefund),
  processingRequest: entriesOf(reply.processingRequest),
  refunded: entriesOf(reply.refunded),
});

export type OrderSupport = Readonly<ReturnType<typeof parseOrderSupport>>;

export const loadOrderSupportListAction = () => ({ type: LOAD_ORDER_SUPPORT_LIST }) as const;
/**
 * Pass the reply as it came; it is parsed here, while the action is built.
 */
export const loadOrderSupportListSuccessAction = (reply: OrderSupportList) =>
  ({ type: LOAD_ORDER_SUPPORT_LIST_SUCCESS, orderSupport: parseOrderSupport(reply) }) as const;
export const loadOrderSupportListFailureAction = (error: ApiError) =>
  ({ type: LOAD_ORDER_SUPPORT_LIST_FAILURE, error }) as const;
