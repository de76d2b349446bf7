/*
 * Finds out whether and how fast a store can deliver to an address, and keeps the addresses of
 * each customer. A search first gives the place an id, then looks for the nearest store whose
 * drivers are out. Confirming that id adds the unit and phone number and puts the address first,
 * which is where the next order goes. Both steps share world.destinations, and an id has to come
 * from a search before it can be confirmed. The describe functions turn stores and destinations
 * into what the app reads.
 */
import type { FastifyInstance } from 'fastify';
import { readPattern } from '../../src/foundation/dates';
import { isDelivery } from '../../src/foundation/isDelivery';
import { header } from '../headers';
import { findPlace, formatAddress } from '../places';
import { bodyWith } from '../schema';
import { ServiceError } from '../serviceError';
import type { World } from '../world';
import { milesBetween } from '../world/addresses';
import { type Destination, findDestinations } from '../world/deliveries';
import { type Place, toPosition } from '../world/geography';
import { type Store, stores } from '../world/stores';
import { requireCustomer } from './guards';
import { describeStore, isWithin } from './storeRecords';

/** Nobody drives before the kitchen is done, and a mile through town takes its time. */
const KITCHEN_MINUTES = 20;
/**
 * Added to the kitchen's time for each mile, so half a mile makes 20 + 10 = 30 minutes.
 */
const MINUTES_A_MILE = 20;

/**
 * Rounds to the nearest five minutes: 0.7 miles make 20 + 14 = 34, which becomes 35, and 0.6 miles
 * make 32, which becomes 30.
 */
const estimateMinutes = (store: Store, { place }: Pick<Destination, 'place'>) =>
  Math.round((KITCHEN_MINUTES + milesBetween(store.address.place, place) * MINUTES_A_MILE) / 5) * 5;

/** Drivers are out while their store is open, unless somebody has sent them home. */
function deliveryHoursOf(store: Store, { orderBook }: World) {
  // The trouble replaces the hours before describeStore reads them, so the times shown to the app
  // and the check in isDelivering both follow it.
  const hours = orderBook.trouble === 'driversGone' ? 'closedNow' : store.hours;
  const { storeOpen, storeClose } = describeStore({ ...store, hours });
  return [storeOpen, storeClose] as const;
}

/**
 * Turns 17:30:00 into 5:30 PM.
 */
const toClock = (time: string) => readPattern(time, 'HH:mm:ss').format('h:mm A');

export function describeDeliveryHours(store: Store, world: World) {
  if (!store.deliversWithin) return { isInAppDeliveryAvailable: false };
  const [open, close] = deliveryHoursOf(store, world);
  return { isInAppDeliveryAvailable: true, deliveryOpen: toClock(open), deliveryClose: toClock(close) };
}

/**
 * The first eight characters of toTimeString are the server's local time as HH:mm:ss, the same
 * form as the store's hours.
 */
export const isDelivering = (store: Store, world: World) =>
  store.deliversWithin !== undefined && isWithin(deliveryHoursOf(store, world), new Date().toTimeString().slice(0, 8));

/** The nearest store whose drivers come there now. */
function findDeliveringStore(world: World, { place, address }: Destination) {
  const milesTo = (store: Store) => milesBetween(store.address.place, place);
  // A store that doesn't deliver counts as reaching -1 miles, which no distance can meet. The
  // filter also makes a new array, so sorting leaves the shared list of stores in its order.
  const inReach = stores
    .filter(store => milesTo(store) <= (store.deliversWithin ?? -1))
    .sort((one, other) => milesTo(one) - milesTo(other));
  const messageDescription = `Delivery address: ${address}`;
  // The nearest store in reach, open or not, tells the two refusals apart: without one the address
  // is too far (IAD2040), with one the drivers are merely out of hours (IAD2041), and its hours go
  // into the message.
  const [nearest] = inReach;
  if (!nearest) throw new ServiceError(409, 'IAD2040', { title: 'We don’t drive that far yet.', messageDescription });
  // The list is sorted by distance, so the first store that delivers now is also the closest such
  // store.
  const store = inReach.find(one => isDelivering(one, world));
  if (store) return store;
  const { deliveryOpen, deliveryClose } = describeDeliveryHours(nearest, world);
  throw new ServiceError(409, 'IAD2041', {
    title: 'Our drivers are at home right now.',
    messageDescription,
    additionalMessage:
      world.orderBook.trouble === 'driversGone'
        ? 'Please try again later, or order for pickup.'
        : `They are out from ${deliveryOpen} to ${deliveryClose}. You can order for pickup any time.`,
  });
}

const FIRST_ID = 4200;
/**
 * Two places closer than this, about 26 feet, count as the same address, so asking again finds the
 * first id instead of adding another.
 */
const NEXT_DOOR_IN_MILES = 0.005;

const unknownAddress = () => new ServiceError(400, 'VE400', { description: 'We can’t find this address.' });

/** A place that somebody asks about gets an id, which the order can name later. */
function findAsked({ destinations }: World, customerId: string, placeId?: string, addressId?: string): Destination {
  const known = destinations.get(customerId) ?? [];
  const asked = placeId ? findPlace(placeId) : undefined;
  // A place that was found decides alone. The address id counts only when there is no place id or
  // it leads nowhere.
  const isAsked = (one: Destination) =>
    asked ? milesBetween(one.place, asked.place) < NEXT_DOOR_IN_MILES : String(one.addressId) === addressId;
  const found = known.find(isAsked);
  if (found) return found;
  if (!asked) throw unknownAddress();
  // Ids count up for each customer: 4200 for the first address, 4201 for the second. This works
  // because confirming an address moves it in the list but never shortens the list.
  const added = { addressId: FIRST_ID + known.length, address: formatAddress(asked), place: asked.place, isNew: true };
  // The list is stored anew rather than pushed to, since for a customer's first address it isn't
  // in the map yet.
  destinations.set(customerId, [...known, added]);
  return added;
}

function toCoordinates(place: Place) {
  const { latitude: lat, longitude: lng } = toPosition(place);
  return { lat, lng };
}

/** What an order tells of the door it goes to. */
export function describeDestination({ storeNumber }: { storeNumber: string }, destination: Destination) {
  // An unknown store number leaves eta undefined instead of failing.
  const store = stores.find(one => one.storeNumber === storeNumber);
  const { address, unit, phoneNumber, place } = destination;
  return {
    eta: store && estimateMinutes(store, destination),
    deliveryAddress: address,
    unit,
    deliveryPhoneNumber: phoneNumber,
    coordinates: toCoordinates(place),
  };
}

/** Where the next order goes, as long as the bag is empty. */
export function describeNextDelivery(world: World, customerId: string) {
  const { chosen: storeNumber, deliveryMethod } = world.customerStores.get(customerId) ?? {};
  const [destination] = findDestinations(world, customerId);
  // Needs a chosen store, delivery as the method and an address. If one is missing, there is
  // nothing to describe.
  const isNext = storeNumber && isDelivery({ deliveryMethod }) && destination;
  return isNext ? describeDestination({ storeNumber }, destination) : undefined;
}

type Confirmation = {
  addressId: number;
  address: string;
  unit?: string;
  phoneNumber: string;
  deliveryInstructions?: string;
  isContactless?: boolean;
};

export function deliveryRoutes(app: FastifyInstance) {
  app.get('/v6/delivery/stores/nearest', async request => {
    const { customer } = await requireCustomer(request);
    const [placeId, addressId] = [header(request, 'VRK-placeId'), header(request, 'VRK-addressId')];
    const asked = findAsked(request.world, customer.customerId, placeId, addressId);
    const store = findDeliveringStore(request.world, asked);
    // The time is that of the store that will deliver, which may be further away than the nearest
    // one.
    return { addressId: asked.addressId, eta: estimateMinutes(store, asked), locations: [describeStore(store)] };
  });

  app.get('/v6/delivery/addresses', async request => {
    const { customer } = await requireCustomer(request);
    return findDestinations(request.world, customer.customerId).map(({ addressId, address, place }) => ({
      addressId,
      address,
      coordinates: toCoordinates(place),
    }));
  });

  // From here on the customer's deliveries go there.
  app.put<{ Body: Confirmation }>(
    '/v6/delivery/address',
    { schema: bodyWith({ addressId: 'integer', address: 'string', phoneNumber: 'string' }, { unit: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { destinations } = request.world;
      const { addressId, address, unit, phoneNumber, deliveryInstructions, isContactless } = request.body;
      const known = destinations.get(customer.customerId) ?? [];
      const chosen = known.find(one => one.addressId === addressId);
      if (!chosen) throw unknownAddress();
      // The place stays the one that was looked up, even if the customer words the address
      // differently, so distances and coordinates don't depend on the text.
      const { place } = chosen;
      // Built afresh without isNew, which marked the address as merely asked about.
      const confirmed = {
        ...{ addressId, place, address, unit, phoneNumber, isContactless },
        instructions: deliveryInstructions,
      };
      // The confirmed address goes to the front, because describeNextDelivery takes the first one
      // it gets. The old record is filtered out, so the address isn't listed twice.
      destinations.set(customer.customerId, [confirmed, ...known.filter(one => one !== chosen)]);
      return {};
    },
  );
}
