/*
 * Answers the search for stores with pumps and the fuel home screen, which adds fuel offers and
 * points to the same search. Both routes wait for requireCustomer before they look anything up,
 * and both leave the search to findForecourts. The routes for pumps and receipts are added to the
 * same app at the end.
 */
import type { FastifyInstance } from 'fastify';
import { getMeters } from '../../../src/foundation/distance';
import type { FuelHomeResponse } from '../../../src/state/actions/fuel/fuelRecords';
import { crossingOf, houseLine } from '../../world/addresses';
import { stateOf } from '../../world/forecourts';
import { toPosition } from '../../world/geography';
import { countPoints } from '../../world/rewards/points';
import { nameOf, type Store } from '../../world/stores';
import { requireCustomer } from '../guards';
import { describeOffer, findRewards, groupByPrice } from '../rewards';
import { findNear } from '../stores';
import { pumpRoutes } from './pumps';
import { receiptRoutes } from './receipts';

const MOST = 20;

function describeForecourt(store: Store) {
  const { name, zipCode } = store.address.street.town;
  return {
    storeId: `p97-${store.storeNumber}`,
    storeNumber: store.storeNumber,
    storeName: nameOf(store),
    address: {
      streetAddress: houseLine(store.address),
      crossRoadsText: crossingOf(store.address),
      city: name,
      state: stateOf(store),
      zipcode: zipCode,
    },
    geoLocation: toPosition(store.address.place),
    locationDescription: store.hint,
  };
}

type Search = { latitude?: number; longitude?: number; limit?: number; radiusMeters?: number };
/**
 * Query values arrive as text; Fastify converts them by this schema, so the code below can
 * calculate with them. Nothing is required here, so a missing position gets through to
 * findForecourts.
 */
const search = {
  schema: {
    querystring: {
      type: 'object',
      properties: {
        latitude: { type: 'number' },
        longitude: { type: 'number' },
        limit: { type: 'integer' },
        radiusMeters: { type: 'number' },
      },
    },
  },
};

/** Whoever doesn't say where they are is near nothing. */
function findForecourts({ world }: { world: Parameters<typeof findNear>[0] }, query: Search) {
  const { latitude, longitude, limit = MOST, radiusMeters = Number.POSITIVE_INFINITY } = query;
  // Compared with undefined because 0 is a valid latitude and longitude.
  if (latitude === undefined || longitude === undefined) return [];
  // The cut to the limit comes last. With a limit of 1 and a first store without pumps, cutting
  // earlier would leave an empty list. The distance is measured on geoLocation, which exists only
  // after the mapping.
  return findNear(world, latitude, longitude, Number.POSITIVE_INFINITY)
    .filter(({ pumps }) => pumps !== 'none')
    .map(describeForecourt)
    .filter(({ geoLocation }) => getMeters({ latitude, longitude }, geoLocation) <= radiusMeters)
    .slice(0, limit);
}

/** The forecourts: pumps, what they hold and charge, receipts. */
export function fuelRoutes(app: FastifyInstance) {
  app.get<{ Querystring: Search }>('/v6/fuel/locations', search, async request => {
    await requireCustomer(request);
    return { fuelStores: findForecourts(request, request.query) };
  });

  app.get<{ Querystring: Search }>('/v6/fuel/home', search, async request => {
    const { customer } = await requireCustomer(request);
    const { world } = request;
    const { bonusOffers, points, fuelOfferId } = findRewards(world, customer.customerId);
    const isForFuel = ({ offerProductCategory }: { offerProductCategory?: string }) => offerProductCategory === 'Fuel';
    // Each offer is copied, so the count for this customer never gets into the reward store that
    // the world shares. Without a chosen fuel offer the counts are all 0.
    const storeOffers = world.rewardStore.filter(isForFuel).map(offer => ({
      ...offer,
      countOfferInFuelWallet: offer.offerId === fuelOfferId ? 1 : 0,
    }));
    return {
      fuelStores: findForecourts(request, request.query),
      bonusOffers: bonusOffers.filter(isForFuel).map(offer => ({
        ...describeOffer(offer, request),
        isOfferInFuelWallet: offer.offerId === fuelOfferId,
      })),
      rewardStoreOffers: groupByPrice(storeOffers, request),
      availablePoints: countPoints(points),
    } satisfies FuelHomeResponse;
  });

  // Called directly and not registered as a plugin, so the hook that pumpRoutes adds isn't
  // confined to the pump routes.
  pumpRoutes(app);
  receiptRoutes(app);
}
