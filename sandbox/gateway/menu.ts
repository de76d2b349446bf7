import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { MenuReply, SentCategory } from '../../src/state/actions/menu/menuRecord';
import type { MenuSearchReply } from '../../src/state/actions/menu/menuSearch';
import { pictureOf } from '../addresses';
import { header } from '../headers';
import { ServiceError } from '../serviceError';
import {
  isAvailable,
  type MenuEntry,
  type MenuState,
  menuEntries,
  menuStates,
  type Place,
  pathTo,
} from '../world/kitchen';
import { toId } from '../world/kitchen/drawing';
import { pickups } from '../world/stores';
import { describeMenu } from './menuRecords';
import { findStore } from './stores';

/** Where the backend-for-frontend answers. */
export const BFF = '/mobile/api/v1/store/:storeNumber';

export type StoreRoute = {
  Params: { storeNumber: string; id: string };
  Querystring: { deliveryMethod?: string; search?: string; orderMenuItemId?: string };
};

/** Reads of the menu name nobody, but each carries a token that says that a person's phone asks. */
export async function requireToken(request: FastifyRequest) {
  if (header(request, 'X-D-Token')?.trim()) return;
  throw new ServiceError(403, 'SE403', { description: 'We couldn’t check your phone. Please try again.' });
}

/** The store and the way to it that the request speaks of. Some write store numbers without their leading zeros. */
export function placeOf(request: FastifyRequest<StoreRoute>): Place {
  const { storeNumber } = findStore(request.params.storeNumber.padStart(5, '0'));
  const isDelivery =
    header(request, 'fulfillmentType') === 'DELIVERY' || request.query.deliveryMethod === String(pickups.delivery);
  return { storeNumber, isDelivery };
}

/** What a bad day leaves out: one in so many of each. */
const LOST = new Map([
  ['imageUrl', 2],
  ['badges', 2],
  ['price', 3],
  ['menuItems', 4],
  ['subText', 5],
]);

function loseHalf(categories: readonly SentCategory[]): SentCategory[] {
  const seen = new Map<string, number>();
  const keep = (field: string, value: unknown) => {
    const count = (seen.get(field) ?? 0) + 1;
    seen.set(field, count);
    return count % (LOST.get(field) ?? Number.POSITIVE_INFINITY) === 0 ? undefined : value;
  };
  return JSON.parse(JSON.stringify(categories, keep));
}

const wordsOf = (text: string) => toId(text).replaceAll('-', ' ');

/** Names that begin with the text come first, then those with a word that does. */
function findEntries(text: string): MenuEntry[] {
  const sought = wordsOf(text);
  const rank = ({ name }: MenuEntry) => ` ${wordsOf(name)}`.indexOf(` ${sought}`);
  return menuEntries
    .filter(entry => sought && rank(entry) >= 0)
    .sort((one, other) => Math.sign(rank(one)) - Math.sign(rank(other)));
}

export function menuRoutes(app: FastifyInstance) {
  const options = { onRequest: requireToken };

  app.get<StoreRoute>(`${BFF}/menu`, options, async (request, reply) => {
    const place = placeOf(request);
    const { menu: state } = request.world.kitchen;
    if (state === 'none' || !findStore(place.storeNumber).takesOrders) return reply.code(204).send();
    const categories = describeMenu(request, place);
    return {
      storeNumber: place.storeNumber,
      jsonMenu: { categories: state === 'half' ? loseHalf(categories) : categories },
    } satisfies MenuReply;
  });

  app.get<StoreRoute>(`${BFF}/menu/menu-item`, options, async (request): Promise<MenuSearchReply> => {
    const place = placeOf(request);
    const found = findEntries(request.query.search ?? '').filter(entry => isAvailable(request.world, entry, place));
    return {
      menuItems: found.map(entry => ({
        menuItemUUID: entry.id,
        displayName: entry.name,
        longFriendlyName: entry.kind === 'item' && entry.isPackaged ? `${entry.name}, ${entry.note}` : entry.name,
        categoryName: pathTo(entry.id)[0]?.name,
        imageUrl: pictureOf(request, entry.picture),
        isProductGroup: entry.kind === 'group',
        isCombo: entry.kind === 'combo',
      })),
    };
  });

  /** What becomes of the menus of all stores, and what they run out of. */
  app.post<{ Body: { menu?: MenuState; soldOut?: string[] } }>(
    '/sandbox/kitchen',
    {
      schema: {
        body: {
          type: 'object',
          properties: { menu: { enum: menuStates }, soldOut: { type: 'array', items: { type: 'string' } } },
        },
      },
    },
    async ({ world, body }) => Object.assign(world.kitchen, body),
  );
}
