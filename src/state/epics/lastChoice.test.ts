/*
 * Puts two competing choices of one customer on a network that holds back the first write, and
 * checks that the second one stands at the end. Each row of the table brings the actions of both
 * choices, the value expected and a way to read it from the sandbox's world; some also read it
 * from the app's state. The epics of six tables run together in one app, which the sandbox opens
 * anew for each row. The writes go through these epics to the world, so a late first write that
 * overwrote the second would show there.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import { addItemToOrderAction } from '#/state/actions/bag/orderBag';
import {
  setOrderConfigurationAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStoreAction,
} from '#/state/actions/bag/orderSetup';
import {
  confirmDeliveryLocationAction,
  getNearestStoreSuccessAction,
  parseNearestStore,
} from '#/state/actions/delivery/deliveryAddress';
import { setPrimaryCardAction } from '#/state/actions/giftCards/giftCardDetail';
import { pinCardToFrontAction } from '#/state/actions/pay/checkoutDetails';
import { addDefaultPaymentTypeAction } from '#/state/actions/pay/paymentMethod';
import { setPickupDetailsAction } from '#/state/actions/tracking/curbsideCheckIn';
import { startSandbox } from '#/state/sandbox.testing';
import type { RootState } from '#/state/storeRef';
import { findDestinations } from '../../../sandbox/world/deliveries';
import { findPurse } from '../../../sandbox/world/purses';
import { bagEpics } from './bag';
import { checkoutEpics } from './checkout';
import { deliveryEpics } from './delivery';
import { giftCardsEpics } from './giftCards';
import { payEpics } from './pay';
import { trackingEpics } from './tracking';

/**
 * The tables are keyed objects, while `openApp` takes the epics as separate arguments, so the keys
 * are dropped here.
 */
const epics = [bagEpics, checkoutEpics, deliveryEpics, giftCardsEpics, payEpics, trackingEpics].flatMap(table =>
  Object.values(table),
);

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.close());

/**
 * The customer whose stores, addresses and purse are read from the world.
 */
const ANN = '100021';
const { IN_STORE_PICKUP, CURBSIDE } = DeliveryMethods;
const bag = { orderId: 90211, storeNumber: '01204' };
const orderUnderWay = { orderId: 88120, storeNumber: '01204' };

const atStore = (storeNumber: string) => [
  setTemporaryOrderDeliveryMethodAction(IN_STORE_PICKUP),
  setTemporaryOrderStoreAction({ coords: null, storeNumber, address: null }),
  setOrderConfigurationAction('setup'),
];
/**
 * Called without codes it sends an empty list, and this is what the second review relies on: after
 * LUNCH10 and then nothing, the order must hold 0 codes.
 */
const withCodes = (...promoCode: string[]) => [loadReviewOrderAction({ ...bag, paymentType: 1, promoCode })];
/**
 * The nearest store is put into the state directly, as if its lookup had been answered, and then
 * the address is confirmed. Both actions carry the same address id.
 */
const toDoor = (addressId: number) => [
  getNearestStoreSuccessAction(parseNearestStore({ addressId, eta: 30, locations: [{ storeNumber: '00571' }] }), ''),
  confirmDeliveryLocationAction({
    addressId,
    address: 'A door',
    secondaryAddress: '',
    mobilePhoneNumber: '2155550100',
    receiveTextMessages: false,
    deliveryInstructions: '',
    isContactlessDelivery: false,
  }),
];
const atSpot = (parkedLocation: string) => [setPickupDetailsAction({ ...orderUnderWay, parkedLocation })];

/**
 * Looks the order up anew at each call, so it sees what the writes have changed since.
 */
const findOrder = (id: number) => sandbox.world.orderBook.orders.find(({ orderId }) => orderId === id);
const readStores = () => sandbox.world.customerStores.get(ANN);
const readStore = ({ orderSetup }: RootState) => orderSetup.orderSelectedStore?.storeNumber;

type Choice = readonly AppAction[];
/**
 * A function and not a value, because the table below is built before `beforeEach` has assigned
 * `sandbox`. It may be called only once the choices have gone through.
 */
type Held = () => unknown;
type Shown = (state: RootState) => unknown;

// The columns are the name, the first choice, the last choice, the expected value, what the world
// holds and, where given, what the app shows. In the address row, 4102 is confirmed and then 4103,
// so the first destination in the world must have the id 4103.
it.each<[string, Choice, Choice, unknown, Held, Shown?]>([
  ['store', atStore('00571'), atStore('00342'), '00342', () => readStores()?.chosen, readStore],
  [
    'way to get the order',
    toDoor(4102),
    atStore('00342'),
    IN_STORE_PICKUP,
    () => readStores()?.deliveryMethod,
    ({ orderSetup }) => orderSetup.deliveryMethod,
  ],
  ['address', toDoor(4102), toDoor(4103), 4103, () => findDestinations(sandbox.world, ANN)[0]?.addressId],
  [
    'review, without the code of the first',
    withCodes('LUNCH10'),
    withCodes(),
    0,
    () => findOrder(bag.orderId)?.promoCodes.length,
    ({ currentOrder }) => currentOrder.currentOrder.orderDiscounts.length,
  ],
  [
    'default payment',
    [addDefaultPaymentTypeAction(1, 31002)],
    [addDefaultPaymentTypeAction(1, 31001)],
    31001,
    () => findPurse(sandbox.world, ANN).defaultPayment?.cardId,
  ],
  [
    'card in front',
    [pinCardToFrontAction(31002, true)],
    [pinCardToFrontAction(31001, true)],
    31001,
    () => sandbox.world.giftCards.find(({ isPinned }) => isPinned)?.giftCardID,
  ],
  [
    'primary card',
    [setPrimaryCardAction(31002)],
    [setPrimaryCardAction(31001)],
    31001,
    () => sandbox.world.giftCards[0]?.giftCardID,
  ],
  ['parking spot', atSpot('12'), atSpot('13'), '13', () => findOrder(orderUnderWay.orderId)?.parkedLocation],
])('keeps the last %s, however late the first one arrives', async (_, first, last, expected, held, shown) => {
  const { dispatch, getState } = await sandbox.openApp(...epics);
  // The parking spot is written to this order, so it is made a curbside order that is submitted
  // and not yet collected. If the world had no such order, the assignment would go to a throwaway
  // object and only the row that reads it would fail.
  const waiting = { state: 'SUBMITTED', deliveryMethod: CURBSIDE, collectedAt: undefined, movedAt: Date.now() };
  Object.assign(findOrder(orderUnderWay.orderId) ?? {}, waiting);
  // Puts something into the bag before the network is slowed. Were it added later, this write
  // would be the one held back, and not the first choice.
  dispatch(addItemToOrderAction({ menuItemId: 'club', storeNumber: bag.storeNumber, deliveryMethod: IN_STORE_PICKUP }));
  await sandbox.letPass(1);

  let isFirst = true;
  // Reads pass at once, and so does each write after the first. `pass` is called only when the
  // 5000 ms are over, so the request itself reaches the world late, not just its answer.
  sandbox.setNetwork((pass, { method }) => {
    if (method === 'GET' || !isFirst) return pass();
    isFirst = false;
    return new Promise(resolve => setTimeout(() => resolve(pass()), 5000));
  });
  // The actions of one choice go out in order without a pause. The wait after them lets the first
  // choice send its request before the last one is made.
  for (const choice of [first, last]) {
    for (const action of choice) dispatch(action);
    await sandbox.letPass(1);
  }
  // This has to outlast the delay of the first write, or the check would come before the late
  // request could do any harm.
  await sandbox.letPass(10);
  // A row without `shown` compares the expected value with itself there, so only the world counts
  // for it.
  expect([held(), shown ? shown(getState()) : expected]).toEqual([expected, expected]);
});
