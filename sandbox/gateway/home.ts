/*
 * Gathers what the home screen shows into one reply, and tells how far a customer is from a store.
 * The home route takes the signed-in customer and reads bag, orders, gift cards and store choice
 * from the request's world by the customer's id. It changes none of them. Stores take the same
 * flat form in the home reply, in its orders and in the distance check.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { CustomerHomeReply, HomeOrder, HomeStore } from '../../src/state/actions/home/customerHomeRecord';
import { pictureOf } from '../addresses';
import { milesBetween, toPlace } from '../world/addresses';
import { ageOf, type Customer, describeVerifications } from '../world/customers';
import { findDestinations } from '../world/deliveries';
import type { Order } from '../world/orderRecord';
import { stores } from '../world/stores';
import { listGiftCards } from './giftCards/accounts';
import { describeGiftCard } from './giftCards/describe';
import { requireCustomer } from './guards';
import { countItems, findBag } from './orders/book';
import { isUnderWay } from './orders/life';
import { describeStanding } from './orders/standing';
import { describeStore } from './storeRecords';
import { findStore } from './stores';

function describeCustomer(customer: Customer) {
  // Names what must not be sent; everything else in the customer goes into the reply. A field
  // added to Customer is therefore sent too, unless it is listed here. The age is worked out from
  // the whole customer, as the birthdate is left out.
  const { customerId, sessionId, birthdate, preferences, ...shown } = customer;
  return { ...shown, age: ageOf(customer) };
}

/** Home has its stores in a flat form. */
function describeHomeStore(storeNumber?: string): HomeStore | undefined {
  // With no number given, or an unknown one, the result is undefined, so a customer without a
  // chosen store still gets a home screen.
  const store = stores.find(one => one.storeNumber === storeNumber);
  if (!store) return undefined;
  const { storeName, addresses, timeZone, deliveryOptions, curbsideOpen, curbsideClose } = describeStore(store);
  // The list holds two different things in a fixed order: the postal address, then the point,
  // whose loc has the longitude before the latitude.
  const [{ address, city, state, zip }, point] = addresses;
  const [longitude, latitude] = point.loc;
  return {
    storeNumber,
    displayStoreNumber: String(Number(storeNumber)),
    name: storeName,
    addressLine1: address,
    city,
    state,
    zipCode: zip,
    latitude,
    longitude,
    timeZone,
    deliveryOptions,
    curbsideOpen,
    curbsideClose,
    locationDescription: store.hint,
  };
}

const describePlacedOrder = (request: FastifyRequest, order: Order): HomeOrder => ({
  ...describeStanding(request, order),
  orderId: order.orderId,
  transactionId: order.orderId,
  transactionIdToDisplay: order.number,
  store: describeHomeStore(order.storeNumber),
});

/** A customer this close is on the way to the store, or there. */
const NEAR_IN_MILES = 1;
const MINUTES_A_MILE = 2;

type Whereabouts = { Params: { storeNumber: string }; Querystring: { lat?: string; lng?: string } };

function storeCheckRoute(app: FastifyInstance) {
  app.get<Whereabouts>('/v6/location/verify/:storeNumber', async (request, reply) => {
    // The result isn't needed; the call is there to refuse anybody who isn't signed in as a
    // customer.
    await requireCustomer(request);
    const { params, query } = request;
    const store = findStore(params.storeNumber);
    // A missing lat or lng becomes NaN. The comparison below is negated so that a distance of NaN
    // ends in the empty 204 reply, just like a short one.
    const [latitude, longitude] = [Number(query.lat), Number(query.lng)];
    const miles = milesBetween(toPlace({ latitude, longitude }), store.address.place);
    // Also without a position.
    if (!(miles > NEAR_IN_MILES)) return reply.code(204).send();
    // The time is worked out from the exact distance and rounded up: 2.34 miles are sent as 2.3,
    // and 4.68 minutes as 5.
    return {
      distance: Math.round(miles * 10) / 10,
      time: Math.ceil(miles * MINUTES_A_MILE),
      store: describeHomeStore(store.storeNumber),
    };
  });
}

export function homeRoutes(app: FastifyInstance) {
  storeCheckRoute(app);
  app.get('/v6/application/customer/home', async request => {
    const { customer } = await requireCustomer(request);
    const { customerStores, orderBook, questions } = request.world;
    // A customer who has never chosen a store has no entry, and the empty object leaves both
    // values undefined.
    const { chosen, deliveryMethod } = customerStores.get(customer.customerId) ?? {};
    // There may be no bag. If there is one, its store and delivery method win over the customer's
    // saved choice, so home shows what the current order will use.
    const bag = findBag(request.world, customer.customerId);
    return {
      ...describeCustomer(customer),
      rewardCardImageUrl: pictureOf(request, 'points'),
      itemsInCart: bag ? countItems(bag) : 0,
      deliveryMethod: bag?.deliveryMethod ?? deliveryMethod,
      hasDeliveryAddress: findDestinations(request.world, customer.customerId).length > 0,
      showStoreNumberPreference: customer.preferences.DISPLAYSTORE === 'yes',
      selectedStore: describeHomeStore(bag?.storeNumber ?? chosen),
      orders: orderBook.orders
        .filter(order => order.customerId === customer.customerId && isUnderWay(order))
        .map(order => describePlacedOrder(request, order))
        .reverse(),
      giftCards: listGiftCards(request.world, customer.customerId).map(card => describeGiftCard(card, request)),
      verifications: describeVerifications(customer),
      donationPrompt: { showPrompt: questions.asksForDonation },
      viewHomeScreenSurveyFormId: questions.surveyFormId,
    } satisfies CustomerHomeReply;
  });
}
