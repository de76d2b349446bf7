import { refuse, ServiceError } from '../../serviceError';
import type { World } from '../../world';
import type { Line, Order } from '../../world/orderRecord';
import { FIRST_ID } from '../../world/orders';
import {
  type Activation,
  type BonusOffer,
  createRewardsAccount,
  type OrderedReward,
  type RewardsAccount,
  type StoreOffer,
} from '../../world/rewards';
import { countPoints, earnPoints, returnPoints, spendPoints } from '../../world/rewards/points';
import { pointsOn, WELCOME_POINTS } from '../../world/rewards/purchases';
import { priceOrder } from '../orders/prices';

export type Wish = { offerId: string; userOfferId?: string };

export function punchCards({ rewardExtras }: World, account: RewardsAccount, bought: readonly string[]) {
  for (const { campaignId, counts, totalCount = 0, optinRequired } of rewardExtras) {
    if (!counts || (optinRequired && !account.begunCards.includes(campaignId))) continue;
    const punches = bought.filter(id => counts.some(end => id.endsWith(end))).length;
    account.punches[campaignId] = Math.min((account.punches[campaignId] ?? 0) + punches, totalCount);
  }
}

const idsIn = ({ entryId, quantity, components }: Line) =>
  Array.from({ length: quantity }, () =>
    components.length ? components.map(({ itemId }) => itemId) : [entryId],
  ).flat();

export const pointsFor = (order: Order, world: World) => {
  const { subTotal, discount } = priceOrder(order, world);
  return pointsOn(subTotal - discount);
};

/** Once the customer has an order, it counts. */
function bookOrders(world: World, customerId: string, account: RewardsAccount) {
  const isNew = ({ orderId, collectedAt, ...order }: Order) =>
    order.customerId === customerId && collectedAt && orderId > FIRST_ID && !account.bookedOrders.includes(orderId);
  const isFirst = !world.orderBook.orders.some(one => one.customerId === customerId && one.orderId <= FIRST_ID);
  for (const order of world.orderBook.orders.filter(isNew)) {
    if (isFirst && account.bookedOrders.length === 0) {
      account.welcomeOrder = order.orderId;
      earnPoints(account.points, WELCOME_POINTS);
    }
    account.bookedOrders.push(order.orderId);
    earnPoints(account.points, pointsFor(order, world));
    punchCards(world, account, order.lines.flatMap(idsIn));
  }
}

/** The customer's page in the book of points; whoever is new starts with an empty one. */
export function findRewards(world: World, customerId: string): RewardsAccount {
  const account = world.rewards.get(customerId) ?? createRewardsAccount();
  world.rewards.set(customerId, account);
  bookOrders(world, customerId, account);
  return account;
}

const gone = () => new ServiceError(404, 'RO404', { description: 'This reward is no longer there.' });
const tooDear = () => refuse('LOY4042', 'This reward costs more than you have.', 'Not Enough Points');

const findOffer = ({ rewardStore }: World, account: RewardsAccount, { offerId, userOfferId }: Wish) =>
  userOfferId
    ? account.bonusOffers.find(offer => offer.userOfferId === userOfferId)
    : rewardStore.find(offer => offer.offerId === offerId);

export const isOpen = ({ offerEndDate }: BonusOffer | StoreOffer) => Date.parse(offerEndDate) > Date.now();

/** One whose time is over is there no more. */
export function findOpenOffer(world: World, account: RewardsAccount, wish: Wish) {
  const offer = findOffer(world, account, wish);
  if (!offer || !isOpen(offer)) throw gone();
  return offer;
}

/** A bonus offer is a present. */
export const priceOf = (offer: BonusOffer | StoreOffer) => ('points' in offer ? offer.points : 0);

const createCode = (account: RewardsAccount) => `CPN-${7000 + account.activations.length}`;

function write(account: RewardsAccount, { offerId, userOfferId }: Wish, fields: Partial<Activation>): Activation {
  const activation = { offerId, userOfferId, activatedAt: new Date().toISOString(), isScanned: false, ...fields };
  account.activations.push(activation);
  if (userOfferId) account.bonusOffers = account.bonusOffers.filter(offer => offer.userOfferId !== userOfferId);
  return activation;
}

/**
 * A bonus offer is activated once: who asks again gets the same activation, or from a forgetful gateway a refusal. Any other
 * offer is paid for each time.
 */
const findActivation = ({ isForgetful }: World, { activations }: RewardsAccount, { userOfferId }: Wish) =>
  userOfferId && !isForgetful ? activations.find(one => one.userOfferId === userOfferId) : undefined;

export function activate(world: World, account: RewardsAccount, wish: Wish): Activation {
  const known = findActivation(world, account, wish);
  if (known) return known;
  const offer = findOpenOffer(world, account, wish);
  const price = priceOf(offer);
  if (price > countPoints(account.points)) throw tooDear();
  spendPoints(account.points, price);
  const couponCode =
    offer.couponRedemptionType === 'SINGLE_USE' ? (offer.couponCode ?? createCode(account)) : undefined;
  return write(account, wish, {
    couponCode,
    barcode: offer.barcode ?? `9977${account.activations.length + 1000}`,
  });
}

export type Reported = Wish & { couponCode?: string };

/** Offers that were used without a network. That can't be undone, so points may run short. All of them are taken or none. */
export function takeReport(world: World, account: RewardsAccount, reported: readonly Reported[]) {
  const news = reported.filter(one => !findActivation(world, account, one));
  if (!news.every(one => findOffer(world, account, one))) throw gone();
  for (const { couponCode, ...wish } of news) {
    const offer = findOffer(world, account, wish);
    if (offer) spendPoints(account.points, priceOf(offer));
    write(account, wish, { couponCode, barcode: offer?.barcode });
  }
}

// Rewards that go with an order

export function putInBag(world: World, account: RewardsAccount, wish: Wish) {
  const offer = findOpenOffer(world, account, wish);
  const isInBag = 'userOfferId' in offer && account.inBag.some(one => one.offer === offer);
  if (isInBag) return;
  const price = priceOf(offer);
  if (price > countPoints(account.points)) throw tooDear();
  account.inBag.push({ offer, paid: spendPoints(account.points, price) });
}

export function takeOutOfBag(account: RewardsAccount, { offerId, userOfferId }: Wish) {
  const reward = account.inBag.find(({ offer }) =>
    userOfferId ? 'userOfferId' in offer && offer.userOfferId === userOfferId : offer.offerId === offerId,
  );
  if (!reward) return;
  account.inBag = account.inBag.filter(one => one !== reward);
  returnPoints(account.points, reward.paid);
}

/** Rewards are taken off in the app alone: who pays at the register keeps the points. */
export function emptyBag(account: RewardsAccount) {
  for (const { offer } of account.inBag) takeOutOfBag(account, offer);
}

/** What does something for the order goes with it; the rest waits in the bag for the next. */
export function sendRewards(world: World, order: Order): OrderedReward[] {
  const account = findRewards(world, order.customerId);
  const sent = priceOrder(order, world).rewards.flatMap(({ reward, off }) => (off === undefined ? [] : reward));
  const offers: object[] = sent.map(({ offer }) => offer);
  account.inBag = account.inBag.filter(reward => !sent.includes(reward));
  account.bonusOffers = account.bonusOffers.filter(offer => !offers.includes(offer));
  return sent;
}

/** The order has come to nothing, or back into the bag. */
export function returnRewards(world: World, order: Order, isForBag = false) {
  const account = findRewards(world, order.customerId);
  for (const reward of order.rewards ?? []) {
    if ('userOfferId' in reward.offer) account.bonusOffers.push(reward.offer);
    if (isForBag) account.inBag.push(reward);
    else returnPoints(account.points, reward.paid);
  }
}
