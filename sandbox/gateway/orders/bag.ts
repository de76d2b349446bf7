/*
 * Serves the bag of the signed-in customer: showing it, adding to it, changing its lines, opening
 * one line for editing and recommending more. Each handler first finds the customer, then that
 * customer's one order in state INCART, which lives in the shared order book. Changes run inside
 * changeAsWhole, so a refusal puts the order back as it was. After that closeIfEmpty takes an
 * order without lines out of the book. Replies are built from the order once it has changed.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { DeliveryMethods } from '../../../src/foundation/constants/order';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import type { Customer } from '../../world/customers';
import { findItem } from '../../world/kitchen';
import { answerOnce } from '../answerOnce';
import { requireCustomer } from '../guards';
import { describeItem } from '../itemsRecords';
import { changeAsWhole, closeIfEmpty, findBag, findOwnBag, openBag, placeOf, requireOwnBag } from './book';
import { describeEmptyBag, describeOrder } from './describe';
import { addLine, changeLines, joinNewest, type SentLine } from './lines';
import { recommend } from './recommend';

/**
 * Adding reads no orderId, while the PUT route needs it, because requireOwnBag compares it with
 * the bag.
 */
type SentOrder = {
  orderId?: string | number;
  storeNumber?: string;
  deliveryMethod?: DeliveryMethods;
  menuItems: SentLine[];
  includeRecommendations?: boolean;
};

const { IN_STORE_PICKUP } = DeliveryMethods;

/** From Home things go into the bag before a store is chosen. */
function findUsualStore({ customerStores }: World, { customerId }: Customer) {
  // A customer without an entry gets an empty list here, so reading the first recent store below
  // gives undefined instead of throwing.
  const { chosen, recents = [] } = customerStores.get(customerId) ?? {};
  const usual = chosen ?? recents[0];
  if (!usual) throw refuse('VE409', 'Please choose a store first.');
  return usual;
}

async function add(request: FastifyRequest<{ Body: SentOrder }>) {
  const { customer } = await requireCustomer(request);
  const { world } = request;
  const { menuItems, includeRecommendations } = request.body;
  const open = findBag(world, customer.customerId);
  // What was sent wins, then what the open bag has, then the usual store. findUsualStore may
  // throw, and does so before a bag is opened.
  const storeNumber = request.body.storeNumber ?? open?.storeNumber ?? findUsualStore(world, customer);
  const deliveryMethod = request.body.deliveryMethod ?? open?.deliveryMethod ?? IN_STORE_PICKUP;
  // A negative method counts as pickup: -1 becomes IN_STORE_PICKUP, whatever the open bag had.
  const place = { storeNumber, deliveryMethod: deliveryMethod < 0 ? IN_STORE_PICKUP : deliveryMethod };
  const bag = open ?? openBag(world, customer.customerId, place);
  try {
    // The new place is set inside the change too. If the third of three lines is refused, the
    // first two go and the former store and method come back.
    changeAsWhole(bag, () => {
      Object.assign(bag, place);
      for (const line of menuItems) {
        addLine(world, bag, line);
        joinNewest(bag);
      }
    });
  } finally {
    // A bag opened just above is in the book already. When its first line is refused it is empty
    // again, and must not stay there.
    closeIfEmpty(world, bag);
  }
  const order = describeOrder(request, bag);
  return includeRecommendations ? { ...order, recommendations: recommend(request, bag) } : order;
}

export function bagRoutes(app: FastifyInstance) {
  app.get<{ Querystring: { includeRecommendations?: string } }>('/v6/orders/bag', async request => {
    const { customer } = await requireCustomer(request);
    const bag = findBag(request.world, customer.customerId);
    if (!bag) return describeEmptyBag(request, customer.customerId);
    const order = describeOrder(request, bag);
    // A query value is text, so 'false' would count as true without this comparison.
    return request.query.includeRecommendations === 'true'
      ? { ...order, recommendations: recommend(request, bag) }
      : order;
  });

  app.post<{ Body: SentOrder }>(
    '/v6/orders/bag',
    { schema: bodyWith({ menuItems: 'array' }, { storeNumber: 'string', deliveryMethod: 'integer' }) },
    request => answerOnce(request, () => add(request)),
  );

  // Without a matching orderId this is refused before any line is touched.
  app.put<{ Body: SentOrder }>('/v6/orders/bag', { schema: bodyWith({ menuItems: 'array' }) }, async request => {
    const bag = await requireOwnBag(request);
    changeAsWhole(bag, () => changeLines(request.world, bag, request.body.menuItems));
    const order = describeOrder(request, bag);
    // Closing comes after describing, though the reply would still show the emptied order either
    // way, as only the book lets go of it.
    closeIfEmpty(request.world, bag);
    return order;
  });

  // As the customer has it, with all that could be on it instead. A change of its size or kind asks for another item.
  app.get<{ Params: { lineId: string }; Querystring: { menuItemUUID?: string } }>(
    '/v6/orders/bag/:lineId',
    async (request, reply) => {
      const bag = await findOwnBag(request);
      // A line and its components are searched alike by id, so a part of a combo can be opened by
      // its own id. The line's entryId stands in as its itemId.
      const parts = bag?.lines.flatMap(({ id, entryId, ingredients, components }) => [
        { id, itemId: entryId, ingredients },
        ...components,
      ]);
      const part = parts?.find(({ id }) => String(id) === request.params.lineId);
      // The item asked for in the query wins. An absent or empty one falls back to the item that
      // the part has now.
      const item = findItem(request.query.menuItemUUID || part?.itemId);
      if (!bag || !part || !item) return reply.code(204).send();
      const carried = part.ingredients.map(({ id, condimentId, trouble }) => ({
        condimentId,
        orderMenuItemDetailId: id,
        isGone: Boolean(trouble),
      }));
      return describeItem(request, item, placeOf(bag), carried);
    },
  );

  app.get('/v6/orders/recommendations', async request => {
    const bag = await findOwnBag(request);
    return { recommendations: bag ? recommend(request, bag) : [] };
  });
}
