/*
 * Lists a customer's placed orders and takes calls for help with them. A call is stored on the
 * order as help without a refund, which means that it waits. It is settled either by the hook,
 * once it is old enough, or by the sandbox route; both go through settle, which pays back and
 * writes the refund. The lists then sort orders by the status that describeHelp gives them.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isDelivery } from '../../../src/foundation/isDelivery';
import type { OrderSupportList } from '../../../src/state/actions/support/orderSupport';
import type { RecentOrdersPage } from '../../../src/state/actions/support/recentOrders';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import type { Order } from '../../world/orderRecord';
import { refundPayment } from '../charges';
import { requireCustomer } from '../guards';
import { describeOrder } from './describe';
import { describeHelp } from './helpRecords';

/** The chain says up to seven days. Here nobody waits that long. */
const LOOKED_AT_AFTER_MS = 2 * 60 * 1000;

/**
 * A refund of 0 counts as settled, because only undefined means waiting.
 */
const isWaiting = ({ help }: Order) => help !== undefined && help.refund === undefined;

/** Somebody has looked at it, and gives back what was paid. */
function settle(world: World, order: Order) {
  const { orderId, customerId, placing, help } = order;
  if (!help) return;
  // The refund names the order id as text, as the charge did. It comes before the mark, so if it
  // throws the order goes on waiting.
  refundPayment(world, customerId, String(orderId));
  help.refund = placing?.paid ?? 0;
}

/** The latest first. */
async function findPlaced(request: FastifyRequest) {
  const { customer } = await requireCustomer(request);
  // filter makes a new list, so sorting it leaves the book in its own order, on which findLast and
  // others rely.
  return request.world.orderBook.orders
    .filter(({ customerId, placing }) => customerId === customer.customerId && placing)
    .sort((one, other) => Date.parse(other.placing?.placedAt ?? '') - Date.parse(one.placing?.placedAt ?? ''));
}

type HelpRequest = {
  orderId: string | number;
  requestTypeId: string | number;
  requestDescription?: string;
  refundRequestedMenuItem?: string;
};

export function helpRoutes(app: FastifyInstance) {
  // No timer runs. Requests that are due are settled when the next request comes in, before its
  // handler, so that its answer shows the refund already.
  app.addHook('onRequest', async ({ world }) => {
    // A call made at 12:00:00 is due at the first request after 12:02:00.
    const isDue = (order: Order) => isWaiting(order) && Date.now() - (order.help?.askedAt ?? 0) > LOOKED_AT_AFTER_MS;
    for (const order of world.orderBook.orders.filter(isDue)) settle(world, order);
  });

  app.get('/v6/orders', async (request): Promise<RecentOrdersPage> => {
    const placed = await findPlaced(request);
    const orders = placed.map(order => describeOrder(request, order));
    // The customer id is read from the first order, so it is undefined when there is none.
    // Everything fits on one page.
    return { orders, customerId: placed[0]?.customerId, pageNumber: 1, totalNumOfPages: 1 };
  });

  app.get('/v6/help/orders', async (request): Promise<OrderSupportList> => {
    const placed = await findPlaced(request);
    const listWith = (status: string) =>
      placed
        .filter(order => (order.help || isDelivery(order)) && describeHelp(order)?.helpStatus === status)
        .map(order => describeOrder(request, order));
    return {
      availableForRefund: listWith('availableForHelp'),
      processingRequest: listWith('processingRequest'),
      refunded: listWith('refunded'),
    };
  });

  app.post<{ Body: HelpRequest }>('/v6/help/order/request', { schema: bodyWith({}) }, async request => {
    const { orderId, requestTypeId, requestDescription, refundRequestedMenuItem } = request.body;
    // The search covers only the customer's own placed orders, and compares ids as text, so 12 and
    // '12' are the same.
    const order = (await findPlaced(request)).find(one => String(one.orderId) === String(orderId));
    const help = order && describeHelp(order);
    // Stands before the test of the type, so a second call hears that it is the second, whatever
    // type it names.
    if (order?.help) throw refuse('VE416', 'You have asked for help already.');
    // Both the main types and those beneath them may be asked for, so they are put into one list.
    const types = help?.allowedHelpRequestType?.flatMap(type => [type, ...(type?.refundRequestTypes ?? [])]);
    if (!order || !types?.some(type => String(type?.requestTypeId) === String(requestTypeId))) {
      throw refuse('VE400', 'We can’t help with this order any more.');
    }
    // Without a refund in it, this puts the order among the waiting ones, and askedAt starts its
    // two minutes.
    order.help = {
      askedAt: Date.now(),
      typeId: requestTypeId,
      text: requestDescription,
      items: refundRequestedMenuItem,
    };
    return describeHelp(order);
  });

  /** Somebody at the chain looks at what has been asked for last. */
  app.post('/sandbox/orders/help', async ({ world }) => {
    // Goes through the book from its end and doesn't ask how long the order has waited.
    const order = world.orderBook.orders.findLast(isWaiting);
    if (!order) throw refuse('VE409', 'Nobody waits for help.');
    settle(world, order);
    return order;
  });
}
