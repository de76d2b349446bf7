/*
 * Answers what the app asks about paying: the checkout screen, the ways to pay and their default,
 * and the cards in a phone's wallet. Apart from the wallet's own report, the routes here find the
 * customer through the guard and then read or change that customer's records in the world, so a
 * later request sees the change. A wallet pass goes round in a loop: one route signs a token, the
 * phone's wallet hands it to another, and that one marks the purse. Orders are sorted into ready
 * and pending by the clock at each request, with nothing stored.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { CheckoutDetailsReply } from '../../src/state/actions/pay/checkoutDetailsRecord';
import type { PaymentMethodReply } from '../../src/state/actions/pay/paymentMethodRecord';
import { readToken, signToken } from '../identity/jwt';
import { bodyWith } from '../schema';
import { refuse, ServiceError } from '../serviceError';
import type { World } from '../world';
import type { GiftCard } from '../world/giftCards';
import type { Order } from '../world/orderRecord';
import { findPurse, type PaymentKind, type Purse, paymentKinds } from '../world/purses';
import { listGiftCards } from './giftCards/accounts';
import { describeGiftCard, describeListedCard, otherReloadIdOf, reloadIdOf } from './giftCards/describe';
import { ruleLimits } from './giftCards/loads';
import { MOST_CARDS } from './giftCards/wallet';
import { requireCustomer } from './guards';
import { isUnderWay } from './orders/life';
import { describeInAppCard, paymentCardRoutes, takesInAppCards } from './paymentCards';

const PASS_AUDIENCE = 'google-wallet';
const PASS_SECONDS = 60 * 60;
const CARD_NUMBER_LENGTH = 17;

/**
 * Waits for requireCustomer first, so a request that it rejects never reaches the purse. Routes
 * write directly to the purse and the gift cards that they get from here.
 */
async function requirePurse(request: FastifyRequest) {
  const { customer, session } = await requireCustomer(request);
  const { world } = request;
  const { customerId } = customer;
  return { customer, session, purse: findPurse(world, customerId), giftCards: listGiftCards(world, customerId) };
}

/** How long after its time an order can still be scanned at the register. */
const SLIP_MS = 2 * 60 * 60 * 1000;

/** An order is pending until its time has come; then it has a slip. One for "as soon as possible" has it at once. */
export function findSlips({ orderBook }: World, customerId: string) {
  const placed = orderBook.orders.filter(order => order.customerId === customerId && isUnderWay(order));
  // Milliseconds since the order's time, negative while that is still ahead. The time is that of
  // placing for an order as soon as possible, and that of pickup for another.
  const ageOf = ({ placing }: Order) =>
    Date.now() - Date.parse((placing?.isAsap ? placing.placedAt : placing?.pickupDateTime) ?? '');
  // For a pickup at 12:00 the order is pending before 12:00, ready from then on, and from 14:00 in
  // neither list. Zero counts as ready, exactly two hours no longer.
  return {
    ready: placed.filter(order => ageOf(order) >= 0 && ageOf(order) < SLIP_MS),
    pending: placed.filter(order => ageOf(order) < 0),
  };
}

const describeSlip = ({ orderId, number, storeNumber, placing }: Order) => ({
  orderId,
  transactionId: orderId,
  transactionIdToDisplay: number,
  paymentType: placing?.paymentMethodId,
  pickupDateTime: placing?.pickupDateTime,
  receiptDateTime: placing?.placedAt,
  store: { storeNumber },
});

function payTabRoutes(app: FastifyInstance) {
  app.get('/v6/application/checkout/home', async request => {
    const { customer, giftCards } = await requirePurse(request);
    const slips = findSlips(request.world, customer.customerId);
    return {
      rewardsCardNumber: customer.rewardsCardNumber,
      customerRewardCardId: customer.customerRewardCardId,
      giftCards: giftCards.map(card => describeListedCard(card, request)),
      orders: slips.ready.map(describeSlip),
      pendingOrdersCount: slips.pending.length,
      rewards: request.world.rewards.get(customer.customerId)?.bonusOffers ?? [],
      autoReloadProperties: { ...ruleLimits, maxGiftCards: MOST_CARDS, maxVirtualGiftCards: MOST_CARDS },
    } satisfies CheckoutDetailsReply;
  });

  app.put<{ Params: { id: string }; Body: { isPinnedToFront: boolean } }>(
    '/v6/customer/giftcard/:id/pinnedToFront',
    { schema: bodyWith({ isPinnedToFront: 'boolean' }) },
    async request => {
      const { giftCards } = await requirePurse(request);
      // The id comes from the path as text. What isn't a number becomes NaN, equals no card and
      // ends in the refusal.
      const pinned = giftCards.find(({ giftCardID }) => giftCardID === Number(request.params.id));
      if (!pinned) throw new ServiceError(400, 'VE400', { description: 'We can’t find this gift card.' });
      // Goes over all the cards so that one pin at most remains: pinning 31002 clears 31001. With
      // false, none stays pinned.
      for (const card of giftCards) card.isPinned = card === pinned && request.body.isPinnedToFront;
      return {};
    },
  );
}

/**
 * Wallets have no card id, so for them undefined has to equal undefined. Cards need both parts, as
 * a gift card and a credit card could share an id.
 */
const isDefault = ({ defaultPayment }: Purse, kind: PaymentKind, cardId?: number) =>
  defaultPayment?.kind === kind && defaultPayment.cardId === cardId;

/** Each phone has the wallet of its maker. */
const walletOf = ({ devices }: World, deviceId: string) =>
  devices.find(device => device.deviceId === deviceId)?.deviceType === 'iOS' ? 'applePay' : 'googlePay';

type Choice = {
  paymentMethodId?: number;
  giftCardId?: number | null;
  userPaymentSourceId?: number | null;
};

/** Whoever names no kind wants no default. */
function readDefault({ paymentMethodId, giftCardId, userPaymentSourceId }: Choice, purse: Purse, gifts: GiftCard[]) {
  // A card is accepted only if it is among the customer's own; otherwise its case leaves the
  // switch and meets the same refusal as an unknown kind.
  switch (paymentMethodId) {
    case undefined:
      return undefined;
    case paymentKinds.applePay:
      return { kind: 'applePay' } as const;
    case paymentKinds.googlePay:
      return { kind: 'googlePay' } as const;
    case paymentKinds.giftCard:
      if (gifts.some(({ giftCardID }) => giftCardID === giftCardId)) {
        // The check in some() doesn't narrow the type of the id, so ?? undefined takes null out of
        // it.
        return { kind: 'giftCard', cardId: giftCardId ?? undefined } as const;
      }
      break;
    case paymentKinds.creditCard:
      if (purse.inAppCards.some(({ id }) => id === userPaymentSourceId)) {
        return { kind: 'creditCard', cardId: userPaymentSourceId ?? undefined } as const;
      }
  }
  throw new ServiceError(400, 'VE400', { description: 'We can’t find this way to pay in your account.' });
}

function paymentMethodRoutes(app: FastifyInstance) {
  app.get<{ Querystring: { paymentPurpose?: string } }>('/v6/application/customer/paymentMethod', async request => {
    const { purse, giftCards, session } = await requirePurse(request);
    const { world } = request;
    const wallet = walletOf(world, session.deviceId);
    // While in-app cards are switched off their list is empty, though the purse keeps them. The
    // wallet's name is the key, so the answer holds applePay or googlePay but not both. For a
    // purpose other than fuel, false is spread, which adds nothing.
    return {
      paymentMethods: {
        giftCard: giftCards.map(card => ({
          ...describeGiftCard(card, request),
          paymentMethodId: paymentKinds.giftCard,
          defaultFlag: isDefault(purse, 'giftCard', card.giftCardID),
          reloadRuleID: otherReloadIdOf(card),
          fdcGiftCardId: reloadIdOf(card),
          fdcReloadRuleId: card.rules.at(-1)?.id ?? 0,
        })),
        creditCards: (takesInAppCards(world) ? purse.inAppCards : []).map(card => ({
          ...describeInAppCard(card),
          paymentMethodId: paymentKinds.creditCard,
          defaultFlag: isDefault(purse, 'creditCard', card.id),
        })),
        [wallet]: { paymentMethodId: paymentKinds[wallet], defaultFlag: isDefault(purse, wallet) },
      },
      paymentMethodGrants: { payByCreditCard: takesInAppCards(world) },
      ...(request.query.paymentPurpose === 'fuel' && { fuelProperties: world.forecourts.properties }),
    } satisfies PaymentMethodReply;
  });

  app.post<{ Body: Choice }>('/v6/application/customer/defaultPayment', { schema: bodyWith({}) }, async request => {
    const { purse, giftCards } = await requirePurse(request);
    // readDefault throws before anything is assigned, so a refused choice leaves the old default
    // in place.
    purse.defaultPayment = readDefault(request.body, purse, giftCards);
    return {};
  });
}

function rewardsCardRoutes(app: FastifyInstance) {
  app.post<{ Body: { rewardCardId: string } }>(
    '/v6/customer/rewardscard',
    { schema: bodyWith({ rewardCardId: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { rewardCardId } = request.body;
      // Digits and length are checked apart: 16 digits fail, and so do 17 characters with a letter
      // among them. The customer's own number doesn't count as taken, so linking it again
      // succeeds.
      const isCard = /^\d+$/.test(rewardCardId) && rewardCardId.length === CARD_NUMBER_LENGTH;
      const isTaken = request.world.customers.some(
        other => other !== customer && other.rewardsCardNumber === rewardCardId,
      );
      if (!isCard || isTaken) {
        throw refuse('VE409', 'This rewards card can’t be linked to your account.');
      }
      customer.rewardsCardNumber = rewardCardId;
      return {};
    },
  );

  app.get('/v6/wallet/pass/google/rewardscard', async request => ({
    inWallet: (await requirePurse(request)).purse.isPassInGoogleWallet,
  }));
  app.post('/v6/wallet/pass/google/rewardscard', async request => {
    const { customer } = await requireCustomer(request);
    return { jwt: await signToken({ sub: customer.customerId, aud: PASS_AUDIENCE }, PASS_SECONDS) };
  });

  // A phone's wallet tells the chain which passes it holds.
  app.post<{ Body: { jwt: string } }>(
    '/sandbox/google-wallet',
    { schema: bodyWith({ jwt: 'string' }) },
    async ({ world, body }) => {
      // A token that can't be read becomes undefined and gets the same 400 as one without a
      // subject, instead of the error from readToken.
      const pass = await readToken(body.jwt, PASS_AUDIENCE).catch(() => undefined);
      if (!pass?.sub) throw new ServiceError(400, 'VE400', { description: 'This is no pass of ours.' });
      // No log-in is asked for here; the token's subject names the customer whose purse is marked.
      findPurse(world, pass.sub).isPassInGoogleWallet = true;
      return {};
    },
  );

  app.post<{ Params: { kind: string; id: string } }>('/v6/wallet/pass/apple/:kind/:id', async request => {
    const { customer, giftCards } = await requirePurse(request);
    const { kind, id } = request.params;
    // A kind other than rewardscard is looked up among the gift cards. The ids are compared as
    // text, so 031001 doesn't match 31001 here, while the pin route would take it.
    const isKnown =
      kind === 'rewardscard'
        ? id === customer.customerRewardCardId
        : giftCards.some(({ giftCardID }) => String(giftCardID) === id);
    if (!isKnown) throw new ServiceError(400, 'VE400', { description: 'We can’t find this card.' });
    return { serialNumber: `${kind}-${id}` };
  });
}

/** How customers pay: the payment gateway and what the Pay tab shows of it. */
export function paymentRoutes(app: FastifyInstance) {
  paymentCardRoutes(app);
  payTabRoutes(app);
  paymentMethodRoutes(app);
  rewardsCardRoutes(app);
}
