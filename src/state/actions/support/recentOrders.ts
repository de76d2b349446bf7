/*
 * Loads a page of recent orders and fills in what the gateway left out. The success action runs
 * the raw reply through `parseRecentOrders`, so handlers need no null checks on the page itself.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Sent } from '#/foundation/sent';
import type { OrderId, OrderReply } from '#/state/actions/bag/orderRecord';

export const LOAD_RECENT_ORDERS = 'LOAD_RECENT_ORDERS';
export const LOAD_RECENT_ORDERS_SUCCESS = 'LOAD_RECENT_ORDERS_SUCCESS';
export const LOAD_RECENT_ORDERS_FAILURE = 'LOAD_RECENT_ORDERS_FAILURE';

/** Lists of orders show them as the gateway sends them. */
export type RecentOrder = OrderReply;
/**
 * Entries can be null here, and the order support lists share this type; `entriesOf` takes the
 * gaps out.
 */
export type SentOrders = readonly (RecentOrder | null)[];

export type RecentOrdersPage = Sent<{
  orders: SentOrders;
  activeMenuId: number;
  customerId: OrderId;
  pageNumber: number;
  totalNumOfPages: number;
}>;

/**
 * Missing numbers become 0, so a `pageNumber` or `totalNumOfPages` of 0 can also mean that nothing
 * was sent. The orders themselves stay unparsed.
 */
const parseRecentOrders = (reply: RecentOrdersPage) => ({
  orders: entriesOf(reply.orders),
  activeMenuId: reply.activeMenuId ?? 0,
  customerId: reply.customerId ?? 0,
  pageNumber: reply.pageNumber ?? 0,
  totalNumOfPages: reply.totalNumOfPages ?? 0,
});

export type RecentOrders = Readonly<ReturnType<typeof parseRecentOrders>>;

export const loadRecentOrdersAction = () => ({ type: LOAD_RECENT_ORDERS }) as const;
export const loadRecentOrdersSuccessAction = (reply: RecentOrdersPage) =>
  ({ type: LOAD_RECENT_ORDERS_SUCCESS, recentOrders: parseRecentOrders(reply) }) as const;
export const loadRecentOrdersFailureAction = (error: ApiError) =>
  ({ type: LOAD_RECENT_ORDERS_FAILURE, error }) as const;
