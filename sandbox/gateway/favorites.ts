/*
 * Lists what a customer ordered lately and the items they saved, and lets them save, rename and
 * remove favourites. A wish is first traced to an ordered line or, failing that, to the menu, and
 * then saved as a copy under a new id. Adding and removing change the array from findFavorites in
 * place, so they rely on it being the customer's own list. Reading describes the saved lines for
 * the store where the customer would order now.
 */
import type { FastifyInstance } from 'fastify';
import type { RecentsAndFavoritesReply } from '../../src/state/actions/home/customerHomeItems';
import { bodyWith } from '../schema';
import { refuse, ServiceError } from '../serviceError';
import type { World } from '../world';
import { findEntry, type Place } from '../world/kitchen';
import { type Favorite, findFavorites, findRecents, findSavedLine, type SavedLine } from '../world/savedItems';
import { describeSavedLine } from './favoritesRecords';
import { requireCustomer } from './guards';
import { findBag, placeOf } from './orders/book';

const MOST_FAVORITES = 10;
/**
 * The store for a customer who has no bag, no chosen store and no recent one.
 */
const SOMEWHERE = '01204';

type Wish = {
  menuItemUUID?: string;
  orderMenuItemId?: string | number;
  alias?: string;
  comboId?: string | number;
  replacedFavoriteId?: string | number;
};

const unknownFavorite = () =>
  new ServiceError(400, 'VE400', { description: 'This is no longer one of your favorites.' });

/** Where the customer would order now. */
function findPlace(world: World, customerId: string): Place {
  // An open bag decides before the chosen store, and that before the first of the recent ones.
  const bag = findBag(world, customerId);
  if (bag) return placeOf(bag);
  const stores = world.customerStores.get(customerId);
  return { storeNumber: stores?.chosen ?? stores?.recents[0] ?? SOMEWHERE };
}

/** As it was ordered, or, for something that never was, as it comes. */
function findWished(world: World, { orderMenuItemId, comboId, menuItemUUID }: Wish): SavedLine {
  const line = findSavedLine(world, orderMenuItemId ?? comboId);
  // The ordered line decides which entry is meant. The id from the menu counts only when no such
  // line is found.
  const entry = findEntry(line?.entryId ?? menuItemUUID);
  if (!entry || entry.kind === 'group') {
    throw new ServiceError(400, 'VE400', { description: 'We can’t find this item any more.' });
  }
  // Id 0 marks something that was never ordered, and addFavorite relies on that.
  return line ?? { id: 0, entryId: entry.id, ingredients: [], components: [] };
}

function addFavorite(world: World, favorites: Favorite[], wish: Wish): Favorite {
  const line = findWished(world, wish);
  // Asking twice for the same ordered line gives the same favourite. Lines with id 0 are left out,
  // since otherwise two different items that were never ordered would pass for one. This comes
  // before the limit, so a repeated request is answered even when the list is full.
  const known = favorites.find(favorite => line.id > 0 && favorite.line.id === line.id);
  if (known) return known;
  // Ids may arrive as text or as a number, so both sides are compared as text. Without an id to
  // replace, nothing matches and the result is -1.
  const replaced = favorites.findIndex(({ favoriteId }) => String(favoriteId) === String(wish.replacedFavoriteId));
  // The limit holds only for an addition: with ten saved, an eleventh is refused, but replacing
  // one of the ten is fine.
  if (replaced < 0 && favorites.length >= MOST_FAVORITES) {
    throw refuse('VE409', `You can save up to ${MOST_FAVORITES} favorite items.`);
  }
  // Counted up after the refusals, so a refused wish uses up no id. The counter never goes down
  // here, so a removed favourite's id isn't given out again.
  world.savedItems.lastFavoriteId += 1;
  const favorite = {
    favoriteId: world.savedItems.lastFavoriteId,
    alias: wish.alias || (findEntry(line.entryId)?.name ?? ''),
    line: structuredClone(line),
  };
  // The new one takes the place of the one that it replaces.
  favorites.splice(replaced < 0 ? favorites.length : replaced, replaced < 0 ? 0 : 1, favorite);
  return favorite;
}

export function favoriteRoutes(app: FastifyInstance) {
  app.get('/v6/application/customer/recentsAndFavorites', async request => {
    const { customerId } = (await requireCustomer(request)).customer;
    // Both lists are described for this one place.
    const place = findPlace(request.world, customerId);
    const favorites = findFavorites(request.world, customerId);
    return {
      favoriteMenuItems: favorites.flatMap(({ favoriteId, alias, line }) =>
        describeSavedLine(request, line, place).map(one => ({ ...one, favoriteId, alias })),
      ),
      recentMenuItems: findRecents(request.world, customerId).flatMap(line =>
        describeSavedLine(request, line, place).map(one => ({
          ...one,
          favoriteId: favorites.find(favorite => favorite.line.id === line.id)?.favoriteId,
        })),
      ),
    } satisfies RecentsAndFavoritesReply;
  });

  app.post<{ Body: Wish }>('/v6/favorites/menu', { schema: bodyWith({}) }, async request => {
    const { customer } = await requireCustomer(request);
    const favorites = findFavorites(request.world, customer.customerId);
    const { favoriteId, alias } = addFavorite(request.world, favorites, request.body);
    return { favoriteId, alias };
  });

  app.put<{ Body: { favoriteId: string | number; alias: string } }>(
    '/v6/favorites/menu',
    { schema: bodyWith({ alias: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { favoriteId, alias } = request.body;
      const favorite = findFavorites(request.world, customer.customerId).find(
        one => String(one.favoriteId) === String(favoriteId),
      );
      if (!favorite) throw unknownFavorite();
      // Changes the saved record itself, so the next reading shows the new name.
      favorite.alias = alias;
      return { favoriteId, alias };
    },
  );

  app.delete<{ Params: { favoriteId: string } }>('/v6/favorites/:favoriteId/menu', async request => {
    const { customer } = await requireCustomer(request);
    const favorites = findFavorites(request.world, customer.customerId);
    const index = favorites.findIndex(({ favoriteId }) => String(favoriteId) === request.params.favoriteId);
    if (index < 0) throw unknownFavorite();
    // A second removal of the same favourite finds no index and ends in the refusal above.
    favorites.splice(index, 1);
    return {};
  });
}
