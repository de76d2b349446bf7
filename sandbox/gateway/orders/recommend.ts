/*
 * Suggests up to six packaged items to go with an order, from top categories that its lines don't
 * touch yet. The menu is filtered first, then thinned to one item for each closest category, and
 * only then cut to length.
 */
import type { FastifyRequest } from 'fastify';
import { type Item, isAvailable, menuEntries, pathTo } from '../../world/kitchen';
import type { Order } from '../../world/orderRecord';
import { describeEntry } from '../menuRecords';
import { placeOf } from './book';

const MOST = 6;

/**
 * The first step of the path is the outermost category.
 */
const categoryOf = ({ id }: { id: string }) => pathTo(id)[0]?.id;

/** One of each category that the bag has nothing of, packaged, so that it goes in with a tap. */
export function recommend(request: FastifyRequest, order: Pick<Order, 'lines' | 'storeNumber' | 'deliveryMethod'>) {
  const place = placeOf(order);
  const known = new Set(order.lines.map(({ entryId }) => categoryOf({ id: entryId })));
  const isFitting = (entry: (typeof menuEntries)[number]): entry is Item => {
    // The cheap checks come before the question of availability at this place.
    if (entry.kind !== 'item' || !entry.isPackaged || entry.ageRestriction || known.has(categoryOf(entry)))
      return false;
    return isAvailable(request.world, entry, place);
  };
  const fitting = menuEntries.filter(isFitting);
  // Here the last step of the path counts, so two groups under one top category can each send an
  // item. The first in menu order stays.
  const firsts = fitting.filter(
    (entry, index) => fitting.findIndex(one => pathTo(one.id).at(-1) === pathTo(entry.id).at(-1)) === index,
  );
  return firsts
    .slice(0, MOST)
    .map(entry => ({ ...describeEntry(request, entry, place), recommendationUUID: `goes-with-${entry.id}` }));
}
