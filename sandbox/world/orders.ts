import { randomInt } from 'node:crypto';
import type { DeliveryMethods } from '../../src/foundation/constants';

/** Something that the customer has on an item. */
export type Ingredient = {
  id: number;
  condimentId: string;
  /** The kitchen has run out of it; with a choice to make, there is something else in its place. */
  trouble?: 'gone' | 'needsChoice';
};

export type Component = {
  id: number;
  /** The place of the combo that it fills. */
  slotId: string;
  itemId: string;
  ingredients: Ingredient[];
};

/** An item, or a combo with the items in it. */
export type Line = {
  id: number;
  entryId: string;
  quantity: number;
  ingredients: Ingredient[];
  components: Component[];
  /** Somebody has bought the last one. */
  isGone: boolean;
};

export type OrderState = 'INCART' | 'SUBMITTED' | 'COMPLETED_AND_PAID' | 'CANCELLED' | 'ARCHIVED';

/** What the customer said when placing it. */
export type Placing = {
  paymentMethodId: number;
  /** The gift card or credit card. */
  cardId?: number;
  /** With tip and donation, in dollars. */
  paid: number;
  tip: number;
  donation: number;
  placedAt: string;
  pickupDateTime: string;
  isAsap: boolean;
  tripOptions: readonly string[];
  instructions: string;
  isContactless: boolean;
};

export type Order = {
  orderId: number;
  /** What the customer is told at the counter. */
  number: string;
  customerId: string;
  storeNumber: string;
  deliveryMethod: DeliveryMethods;
  state: OrderState;
  lines: Line[];
  promoCodes: string[];
  /** The total of the last review. Nobody pays another one. */
  reviewed?: number;
  placing?: Placing;
};

/** What somebody can set off for the next order. */
export const orderTroubles = ['none', 'closed', 'taxUnknown', 'cityFee', 'noTimes', 'failed'] as const;
export type OrderTrouble = (typeof orderTroubles)[number];

export const createOrderBook = () => ({
  orders: [] as Order[],
  lastId: 90210,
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
