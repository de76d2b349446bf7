import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { CustomerHomeReply, HomeOrder, HomeStore } from '../../src/state/actions/customerHomeRecord';
import { pictureOf } from '../addresses';
import type { Customer } from '../world/customers';
import type { History, PastOrder } from '../world/history';
import type { Order } from '../world/orders';
import { pickups, stores } from '../world/stores';
import { requireCustomer } from './guards';
import { countItems, findBag } from './orders/book';
import { describeStore } from './storeRecords';

function ageOf(birthdate: string) {
  const now = new Date();
  const born = new Date(birthdate);
  const hadBirthday = now.toISOString().slice(5, 10) >= birthdate.slice(5);
  return now.getUTCFullYear() - born.getUTCFullYear() - (hadBirthday ? 0 : 1);
}

const describeCustomer = ({ customerId, sessionId, birthdate, ...shown }: Customer) => ({
  ...shown,
  age: birthdate ? ageOf(birthdate) : undefined,
});

/** Home has its stores in a flat form. */
function describeHomeStore(storeNumber?: string): HomeStore | undefined {
  const store = stores.find(one => one.storeNumber === storeNumber);
  if (!store) return undefined;
  const { storeName, addresses, timeZone, deliveryOptions, curbsideOpen, curbsideClose } = describeStore(store);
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
  };
}

const describeOrder = ({ orderId, number, storeNumber, pickup, pickedUpAt }: PastOrder): HomeOrder => ({
  orderId,
  transactionId: `T${orderId}`,
  transactionIdToDisplay: number,
  orderStatus: 'COMPLETED_AND_PAID',
  paymentStatus: 'PAID',
  deliveryMethod: pickups[pickup],
  receiptDateTime: pickedUpAt,
  pickupDateTime: pickedUpAt,
  store: describeHomeStore(storeNumber),
});

const isOf =
  ({ customerId }: Customer) =>
  (order: Order) =>
    order.customerId === customerId && order.placing !== undefined && order.state !== 'ARCHIVED';

const describePlacedOrder = ({ orderId, number, storeNumber, state, deliveryMethod, placing }: Order): HomeOrder => ({
  orderId,
  transactionId: orderId,
  transactionIdToDisplay: number,
  orderStatus: state,
  paymentStatus: placing?.paymentMethodId ? 'PAID' : 'UNPAID',
  paymentType: placing?.paymentMethodId,
  deliveryMethod,
  receiptDateTime: placing?.placedAt,
  pickupDateTime: placing?.pickupDateTime,
  store: describeHomeStore(storeNumber),
});

const describeGiftCards = ({ giftCards }: History, request: FastifyRequest) =>
  giftCards.map(card => ({ ...card, imageUrl: pictureOf(request, 'gift') }));

export function homeRoutes(app: FastifyInstance) {
  app.get('/v6/application/customer/home', async request => {
    const { customer } = await requireCustomer(request);
    const { histories, customerStores, orderBook } = request.world;
    const { chosen, deliveryMethod } = customerStores.get(customer.customerId) ?? {};
    const bag = findBag(request.world, customer.customerId);
    const history = histories.get(customer.customerId) ?? { orders: [], giftCards: [] };
    return {
      ...describeCustomer(customer),
      rewardCardImageUrl: pictureOf(request, 'points'),
      itemsInCart: bag ? countItems(bag) : 0,
      deliveryMethod: bag?.deliveryMethod ?? deliveryMethod,
      hasDeliveryAddress: false,
      showStoreNumberPreference: true,
      selectedStore: describeHomeStore(bag?.storeNumber ?? chosen),
      orders: [
        ...orderBook.orders.filter(isOf(customer)).map(describePlacedOrder).reverse(),
        ...history.orders.map(describeOrder),
      ],
      giftCards: describeGiftCards(history, request),
      verifications: [],
      donationPrompt: { showPrompt: false },
    } satisfies CustomerHomeReply;
  });
}
