import { randomInt } from 'node:crypto';
import type { Order } from './orderRecord';
import { createPastOrders } from './pastOrders';

/** What somebody can set off for the next order. */
export const orderTroubles = [
  'none',
  'closed',
  'taxUnknown',
  'cityFee',
  'noTimes',
  'failed',
  'driversGone',
  // What "I'm Here" meets.
  'slowStore',
  'noAnswer',
  'registerDown',
  'soldOut',
] as const;
export type OrderTrouble = (typeof orderTroubles)[number];

/** Orders with lower ids were there before this world began. */
export const FIRST_ID = 90210;

export const createOrderBook = () => ({
  orders: createPastOrders(),
  lastId: FIRST_ID,
  /** Codes that a customer has used up, as "customer code". */
  usedCodes: new Set<string>(),
  trouble: 'none' as OrderTrouble,
});

export type OrderBook = ReturnType<typeof createOrderBook>;

/** Ids count up through all orders and lines, so that none is ever meant twice. */
export function nextId(book: OrderBook) {
  book.lastId += 1;
  return book.lastId;
}

export const createOrder = (
  book: OrderBook,
  order: Pick<Order, 'customerId' | 'storeNumber' | 'deliveryMethod'>,
): Order => ({
  ...order,
  orderId: nextId(book),
  number: String(randomInt(100, 1000)),
  state: 'INCART',
  lines: [],
  promoCodes: [],
});
