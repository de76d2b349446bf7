/*
 * Builds four finished orders of customer 100021, dated back from the moment of the call. The
 * short records in createPastOrders go through recall, which adds what the orders have in common
 * and turns hoursAgo into times. It also clones their lines, since some of these are made once for
 * the whole module: a change to one set of orders then can't reach the next set.
 */
import { DeliveryMethods } from '../../src/foundation/constants/order';
import { now } from '../../src/foundation/dates';
import type { Line, Order } from './orderRecord';
import { paymentKinds } from './purses';

const { IN_STORE_PICKUP, CURBSIDE, IN_APP_DELIVERY } = DeliveryMethods;

/**
 * Ingredient ids are the line's id times ten plus the position, so the burger, 71009, gets 710090
 * to 710096. An eleventh condiment would take the first id of the next line.
 */
const line = (id: number, entryId: string, condiments: readonly string[] = []): Line => ({
  id,
  entryId,
  quantity: 1,
  ingredients: condiments.map((condimentId, index) => ({ id: id * 10 + index, condimentId })),
  components: [],
  isGone: false,
});

type Past = Pick<Order, 'orderId' | 'number' | 'storeNumber' | 'deliveryMethod' | 'lines' | 'help'> & {
  /**
   * Has to fall as orderId rises, because findRecents takes the higher orderId for the later
   * order.
   */
  hoursAgo: number;
  paid: number;
};

/**
 * Takes hoursAgo and paid out first, so that neither is left as a field of the order; paid moves
 * into placing.
 */
function recall({ hoursAgo, paid, ...order }: Past): Order {
  const placed = now().plus(-hoursAgo, 'hour');
  // An order placed 22 hours ago was collected 21 hours and 35 minutes ago. The same text serves
  // as its pickup time.
  const collectedAt = placed.plus(25, 'minute').format();
  return {
    ...structuredClone(order),
    customerId: '100021',
    state: 'COMPLETED_AND_PAID',
    deliveryStatus: order.deliveryMethod === IN_APP_DELIVERY ? 'DELIVERED' : undefined,
    promoCodes: [],
    placing: {
      paymentMethodId: paymentKinds.googlePay,
      paid,
      tip: 0,
      donation: 0,
      placedAt: placed.format(),
      pickupDateTime: collectedAt,
      isAsap: true,
      tripOptions: [],
      instructions: 'Hand it to me.',
      isContactless: false,
    },
    collectedAt,
  };
}

const turkey = line(71006, 'oven-roasted-turkey', [
  // Nobody bakes it any more, so another bread has to be chosen.
  'marbled-rye',
  'lettuce',
  'tomato',
]);
const burger = line(71009, 'porch-light-burger', [
  'sesame-bun',
  'well-done',
  'american',
  'lettuce',
  'tomato',
  'pickles',
  'ketchup-regular',
]);
const coffee = line(71008, 'medium-house-blend-coffee', ['medium', 'house-blend', 'whole-milk']);

/** What the demo's customer had before anybody opened the app, the last order last. */
export const createPastOrders = (): Order[] => [
  recall({
    orderId: 87655,
    number: '097',
    storeNumber: '01204',
    deliveryMethod: CURBSIDE,
    lines: [line(71004, 'trail-mix')],
    hoursAgo: 6 * 24,
    paid: 3.72,
  }),
  recall({
    orderId: 87902,
    number: '751',
    storeNumber: '01204',
    deliveryMethod: IN_APP_DELIVERY,
    lines: [line(71005, 'loaded-potato-soup')],
    hoursAgo: 41,
    paid: 12.07,
    help: { askedAt: 0, typeId: 13, refund: 12.07 },
  }),
  recall({
    orderId: 88041,
    number: '238',
    storeNumber: '01204',
    deliveryMethod: IN_APP_DELIVERY,
    lines: [line(71007, 'fries'), turkey],
    hoursAgo: 27,
    paid: 17.39,
  }),
  recall({
    orderId: 88120,
    number: '412',
    storeNumber: '00571',
    deliveryMethod: IN_STORE_PICKUP,
    lines: [burger, coffee],
    hoursAgo: 22,
    paid: 10.1,
  }),
];
