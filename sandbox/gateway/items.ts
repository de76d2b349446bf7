/*
 * Answers for single items, groups and combos, and counts calories while a customer changes an
 * item. A read works out the place, looks the entry up and hands it to the describing functions
 * only if it can be had there; otherwise the reply is an empty 204. The calorie route keeps its
 * count of requests in world.kitchen, and that count decides which replies come late.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import {
  choosable,
  coreOf,
  countCalories,
  findCombo,
  findEntry,
  findItem,
  type Item,
  isAvailable,
} from '../world/kitchen';
import { findSavedLine, type SavedLine } from '../world/savedItems';
import { type Carried, describeCombo, describeGroup, describeItem } from './itemsRecords';
import { BFF, placeOf, requireToken, type StoreRoute } from './menu';

type Counted = { condimentUUID: string; isSelected?: boolean };
type Count = { menuItem: { menuItemUUID: string; condiments?: Counted[] } };

const calories = (quantity: number) => ({ nutrition: { calories: { quantity } } });

function countItem(item: Item, condiments: readonly Counted[]) {
  const selected = condiments.filter(({ isSelected }) => isSelected).map(({ condimentUUID }) => condimentUUID);
  // The core of the item counts as a condiment too, beside the choosable ones. An id found in
  // neither gets -1 below, which keeps it apart from a condiment with 0 calories.
  const known = new Map([coreOf(item), ...choosable(item)].map(one => [one.id, one.calories]));
  return {
    menuItem: {
      menuItemUUID: item.id,
      ...calories(countCalories(item, selected)),
      condiments: condiments.map(({ condimentUUID }) => ({
        condimentUUID,
        ...calories(known.get(condimentUUID) ?? -1),
      })),
    },
  };
}

/** An item from an earlier order starts as it was then. */
const toCarried = ({ ingredients }: SavedLine): Carried[] =>
  ingredients.map(({ id, condimentId }) => ({ condimentId, orderMenuItemDetailId: id }));

/** Nobody waits for a count longer than 1.3 seconds. Now and then it takes longer, but never at first. */
const LATE = { every: 8, ms: 2000 };

export function itemRoutes(app: FastifyInstance) {
  const options = { onRequest: requireToken };

  // What can't be had has no details.
  app.get<StoreRoute>(`${BFF}/menu/menu-item/:id`, options, async (request, reply) => {
    const place = placeOf(request);
    const entry = findEntry(request.params.id);
    // Combos have their own route, so the id of one gets the same 204 here as an unknown id.
    if (!entry || entry.kind === 'combo' || !isAvailable(request.world, entry, place)) return reply.code(204).send();
    if (entry.kind === 'group') return describeGroup(request, entry, place);
    const line = findSavedLine(request.world, request.query.orderMenuItemId);
    // A saved line counts only if it is of this very item; otherwise the item is described as new.
    return describeItem(request, entry, place, line?.entryId === entry.id ? toCarried(line) : undefined);
  });

  app.get<StoreRoute>(`${BFF}/menu/combo/:id`, options, async (request, reply) => {
    const place = placeOf(request);
    const combo = findCombo(request.params.id);
    return combo && isAvailable(request.world, combo, place)
      ? describeCombo(request, combo, place)
      : reply.code(204).send();
  });

  app.post<{ Body: Count }>(
    `${BFF}/nutrition`,
    { ...options, schema: { body: { type: 'object', required: ['menuItem'] } } },
    async ({ world, body: { menuItem } }, reply) => {
      // Counted before the lookup, so unknown items count as well. From 0 on, the 8th, 16th and
      // 24th requests wait 2000 ms.
      world.kitchen.counts += 1;
      if (world.kitchen.counts % LATE.every === 0) await wait(LATE.ms);
      const item = findItem(menuItem.menuItemUUID);
      return item ? countItem(item, menuItem.condiments ?? []) : reply.code(204).send();
    },
  );
}
