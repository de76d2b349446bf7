/*
 * Answers searches for stores, keeps each customer's favourites and chosen store, and describes
 * single stores. Searches go through findNear, and a store number from a request goes through
 * findStore, which refuses unknown ones. What is remembered of a customer lives in one object in
 * world.customerStores; the handlers get that very object from findCustomerStores and change it in
 * place. storeRecords gives the stores in the answers their shape.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { DeliveryMethods } from '../../src/foundation/constants';
import { bodyWith } from '../schema';
import { refuse, ServiceError } from '../serviceError';
import type { World } from '../world';
import { milesBetween, toPlace } from '../world/addresses';
import type { CustomerStores } from '../world/customerStores';
import { STORE_COUNT, type Store, stores } from '../world/stores';
import { requireCustomer, requireGuest } from './guards';
import { moveBag } from './orders/book';
import { describePickups, describeStore, describeWholeStore } from './storeRecords';

const MOST_FAVORITES = 10;
const REACH_IN_MILES = 50;

/** The nearest first. */
export function findNear(world: World, latitude: number, longitude: number, limit = world.storesFound) {
  // Raising world.storesFound above STORE_COUNT lets stores further down the list take part;
  // lowering it only shortens the answer, as the first STORE_COUNT are still measured. An answer
  // can be shorter than the limit when fewer stores lie within reach.
  const middle = toPlace({ latitude, longitude });
  return stores
    .slice(0, Math.max(world.storesFound, STORE_COUNT))
    .map(store => ({ store, miles: milesBetween(middle, store.address.place) }))
    .filter(({ miles }) => miles <= REACH_IN_MILES)
    .sort((one, other) => one.miles - other.miles)
    .slice(0, limit)
    .map(({ store }) => store);
}

export function findStore(storeNumber: string): Store {
  // Numbers are compared as texts, so leading zeros count: 571 doesn't find 00571.
  const store = stores.find(one => one.storeNumber === storeNumber);
  if (!store) throw new ServiceError(400, 'VE400', { description: 'We can’t find this store.' });
  return store;
}

/** Whoever is new has been nowhere yet. */
function findCustomerStores({ customerStores }: World, customerId: string): CustomerStores {
  const known = customerStores.get(customerId) ?? { favorites: [], recents: [] };
  // Stored even when the caller only reads, so that later changes to the object are kept.
  customerStores.set(customerId, known);
  return known;
}

/**
 * Query values arrive as texts; with these types Fastify's validation turns them into numbers and
 * refuses a request that lacks one of the names.
 */
const numbersIn = (...names: string[]) => ({
  querystring: {
    type: 'object',
    required: names,
    properties: Object.fromEntries(names.map(name => [name, { type: 'number' }])),
  },
});

function searchRoutes(app: FastifyInstance) {
  app.get<{ Querystring: { lat: number; lng: number } }>(
    '/v6/application/store/home',
    { schema: numbersIn('lat', 'lng') },
    async request => {
      const { customer } = await requireCustomer(request);
      const { world, query } = request;
      const { favorites } = findCustomerStores(world, customer.customerId);
      const isFavorite = (store: Store) => favorites.some(({ storeNumber }) => storeNumber === store.storeNumber);
      // Favourites are listed wherever they lie, so a distant one shows here though the search
      // passes it over.
      return {
        nearestStores: findNear(world, query.lat, query.lng).map(store => describeStore(store, isFavorite(store))),
        favoriteStores: favorites.map(({ customerFavoriteID, storeNumber }) => ({
          customerFavoriteID,
          customerFavoriteType: 'STORE',
          location: describeStore(findStore(storeNumber), true),
        })),
      };
    },
  );

  app.get<{ Querystring: { lat: number; lon: number; limit: number } }>(
    '/v6/location',
    { schema: numbersIn('lat', 'lon', 'limit') },
    async request => {
      // A guest's token is enough here, and nothing is known of favourites, so describeStore falls
      // back to false for them.
      await requireGuest(request);
      const { lat, lon, limit } = request.query;
      return { locations: findNear(request.world, lat, lon, limit).map(store => describeStore(store)) };
    },
  );
}

function favoriteRoutes(app: FastifyInstance) {
  app.post<{ Body: { locationID: string } }>(
    '/v6/customer/favorite/location',
    { schema: bodyWith({ favoriteType: 'string', locationID: 'string', customerID: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const store = findStore(request.body.locationID);
      const { favorites } = findCustomerStores(request.world, customer.customerId);
      const known = favorites.find(({ storeNumber }) => storeNumber === store.storeNumber);
      // A store that is already a favourite passes even when the list is full, and keeps its id.
      if (!known && favorites.length >= MOST_FAVORITES) {
        throw refuse('VE409', `You can have ${MOST_FAVORITES} favorite stores.`);
      }
      const favorite = known ?? { customerFavoriteID: randomUUID(), storeNumber: store.storeNumber };
      if (!known) favorites.push(favorite);
      return { customerFavoriteID: favorite.customerFavoriteID, location: describeStore(store, true) };
    },
  );

  app.delete<{ Querystring: { favoriteID?: string } }>('/v6/customer/favorite/location', async request => {
    const { customer } = await requireCustomer(request);
    const known = findCustomerStores(request.world, customer.customerId);
    const kept = known.favorites.filter(({ customerFavoriteID }) => customerFavoriteID !== request.query.favoriteID);
    // Equal lengths mean that no id matched, which is also the case when favoriteID is missing.
    if (kept.length === known.favorites.length) {
      throw new ServiceError(400, 'VE400', { description: 'This store is no favorite.' });
    }
    // The shorter array has to be set on the remembered object, as filter leaves the old one
    // unchanged.
    known.favorites = kept;
    return {};
  });
}

/** A guest's token opens a store too, which then knows nobody. */
async function findCallersStores(request: FastifyRequest) {
  const { sid } = await requireGuest(request);
  // Without a sid, or with one whose session has ended, the caller counts as unknown and the
  // result is undefined.
  const session = typeof sid === 'string' ? request.world.sessions.get(sid) : undefined;
  return session && findCustomerStores(request.world, session.customerId);
}

function detailRoutes(app: FastifyInstance) {
  app.get('/v6/location/recents', async request => {
    const { customer } = await requireCustomer(request);
    const { recents } = findCustomerStores(request.world, customer.customerId);
    return { recentStores: recents.map(storeNumber => describeStore(findStore(storeNumber))) };
  });

  app.get<{ Params: { storeNumber: string } }>('/v6/location/store/:storeNumber', async request => {
    const known = await findCallersStores(request);
    const store = findStore(request.params.storeNumber);
    const isFavorite = known?.favorites.some(({ storeNumber }) => storeNumber === store.storeNumber) ?? false;
    // For an unknown caller chosen is undefined and matches no store.
    return describeWholeStore(store, isFavorite, known?.chosen === store.storeNumber);
  });

  app.get<{ Params: { storeNumber: string } }>('/v6/orders/store/:storeNumber/deliverymethods', async request => {
    await requireCustomer(request);
    return { deliveryOptions: describePickups(findStore(request.params.storeNumber)) };
  });
}

export function storeRoutes(app: FastifyInstance) {
  searchRoutes(app);
  favoriteRoutes(app);
  detailRoutes(app);

  app.put<{ Body: { storeNumber: string; deliveryMethod: DeliveryMethods } }>(
    '/v6/orders/store',
    { schema: bodyWith({ storeNumber: 'string', deliveryMethod: 'integer' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { storeNumber, takesOrders } = findStore(request.body.storeNumber);
      // Refused before anything is stored, so the earlier choice and the bag stay as they were.
      if (!takesOrders) throw refuse('VE409', 'This store takes no orders.');
      const { deliveryMethod } = request.body;
      Object.assign(findCustomerStores(request.world, customer.customerId), { chosen: storeNumber, deliveryMethod });
      // The bag is given the same store and method as the remembered choice, so that the two
      // agree.
      moveBag(request.world, customer.customerId, { storeNumber, deliveryMethod });
      return {};
    },
  );

  /** How many stores a customer's search finds. */
  app.post<{ Body: { found: number } }>(
    '/sandbox/stores',
    { schema: bodyWith({ found: 'integer' }) },
    async ({ world, body }) => {
      // Holds for the whole world and not for one customer: with 500, later home searches return
      // up to 500 stores. /v6/location passes its own limit.
      world.storesFound = body.found;
      return body;
    },
  );
}
