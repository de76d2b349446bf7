import type { DeliveryMethods } from '../../../src/foundation/constants';
import { isDelivery } from '../../../src/foundation/isDelivery';
import { refuse, ServiceError } from '../../serviceError';
import type { World } from '../../world';
import type { Order } from '../../world/orderRecord';
import { createOrder } from '../../world/orders';
import type { Caller } from '../guards';
import { requireCustomer } from '../guards';

type Place = { storeNumber: string; deliveryMethod: DeliveryMethods };

export const findBag = ({ orderBook }: World, customerId: string): Order | undefined =>
  orderBook.orders.find(order => order.customerId === customerId && order.state === 'INCART');

/** The bag of the customer who asks. */
export async function findOwnBag(request: Caller) {
  const { customer } = await requireCustomer(request);
  return findBag(request.world, customer.customerId);
}

/** The same, as long as it still holds the order that the app speaks of. */
export async function requireOwnBag(request: Caller & { body: { orderId?: string | number } }) {
  const bag = await findOwnBag(request);
  if (bag && String(bag.orderId) === String(request.body.orderId)) return bag;
  throw refuse('VE409', 'This order is no longer in your bag.');
}

/** An order of the customer who asks. */
export async function findOrder(request: Caller & { params: { orderId: string } }): Promise<Order> {
  const { customer } = await requireCustomer(request);
  const order = request.world.orderBook.orders.find(
    one => one.customerId === customer.customerId && String(one.orderId) === request.params.orderId,
  );
  if (!order) throw new ServiceError(400, 'VE400', { description: 'We can’t find this order.' });
  return order;
}

/** Where it is made, and how it gets to the customer, can change as long as it is in the bag. */
export function moveBag(world: World, customerId: string, place: Place) {
  const bag = findBag(world, customerId);
  if (bag) Object.assign(bag, place);
  return bag;
}

export function openBag(world: World, customerId: string, place: Place): Order {
  const known = moveBag(world, customerId, place);
  if (known) return known;
  const order = createOrder(world.orderBook, { customerId, ...place });
  world.orderBook.orders.push(order);
  return order;
}

/** Where the kitchen looks for what the order can have. */
export const placeOf = (order: Pick<Order, 'storeNumber' | 'deliveryMethod'>) => ({
  storeNumber: order.storeNumber,
  isDelivery: isDelivery(order),
});

export const countItems = ({ lines }: Pick<Order, 'lines'>) => lines.reduce((sum, { quantity }) => sum + quantity, 0);

/** A change that is refused half-way leaves the order as it was. */
export function changeAsWhole(order: Order, change: () => void) {
  const before = structuredClone(order);
  try {
    change();
  } catch (error) {
    Object.assign(order, before);
    throw error;
  }
}

/** A bag with nothing in it is none. */
export function closeIfEmpty({ orderBook }: World, order: Order) {
  if (order.lines.length === 0) orderBook.orders = orderBook.orders.filter(one => one !== order);
}
