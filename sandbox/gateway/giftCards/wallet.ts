/*
 * Lets customers see, name, order, add and remove their gift cards, and choose when to be warned
 * of a low balance. Routes first find the signed-in customer, and those for a card already owned
 * then search only that customer's wallet. Adding takes two calls: showing the number and PIN
 * marks the card as shown to the customer, and linking accepts only a card with that mark.
 * Removing a card clears the owner and the mark, so it has to be shown again.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { header } from '../../headers';
import { bodyWith } from '../../schema';
import { refuse, ServiceError } from '../../serviceError';
import type { GiftCard, Movement } from '../../world/giftCards';
import { requireCustomer } from '../guards';
import { findGiftCard, listGiftCards } from './accounts';
import { describeBalance, describeListedCard } from './describe';

/**
 * Holds for linked and bought cards together, as the purchase of a virtual card checks it too.
 */
export const MOST_CARDS = 5;
const ROWS = 15;
const THRESHOLDS = [5, 10, 15, 20, 25];

const refuseCard = (code: string, description: string) => refuse(code, description, 'Card Not Added');

/** The card that the request names, in the customer's own wallet. */
export async function requireGiftCard(request: FastifyRequest, id: unknown = header(request, 'VRK-giftCardID')) {
  // The id comes from the header unless the caller passes one from the body. Without either it is
  // compared as the text 'undefined' and finds nothing. A card of another customer gets the same
  // answer as one that doesn't exist.
  const { customer } = await requireCustomer(request);
  const card = findGiftCard(request.world, customer.customerId, id);
  if (!card) throw new ServiceError(400, 'GC400', { description: 'We can’t find this gift card.' });
  return { card, customerId: customer.customerId };
}

/**
 * The sign is kept, so a purchase of 2500 cents is sent as -25.
 */
const describeMovement = ({ at, kind, cents }: Movement) => ({
  transactionDate: at,
  transactionType: kind,
  transactionAmount: cents / 100,
});

function cardRoutes(app: FastifyInstance) {
  app.get('/v6/customer/giftcards', async request => {
    const { customer } = await requireCustomer(request);
    const cards = listGiftCards(request.world, customer.customerId);
    return { giftCards: cards.map(card => describeListedCard(card, request)) };
  });

  app.get('/v6/customer/giftcard/balance', async request => describeBalance((await requireGiftCard(request)).card));

  app.get<{ Querystring: { pageNumber?: string } }>('/v6/customer/giftcard/transactions', async request => {
    const { movements } = (await requireGiftCard(request)).card;
    const currentPage = Number(request.query.pageNumber ?? 0);
    // Copied first, because reverse works in place and the stored movements must stay oldest
    // first, with new ones added at the end.
    const newestFirst = [...movements].reverse();
    return {
      currentPage,
      totalNumberOfPages: Math.ceil(movements.length / ROWS),
      transactions: newestFirst.slice(currentPage * ROWS, (currentPage + 1) * ROWS).map(describeMovement),
    };
  });

  app.put('/v6/customer/giftcard/setasprimary', async request => {
    const { card } = await requireGiftCard(request);
    // The wallet is listed in the order of this array, so moving the card to the front makes it
    // the customer's first. The others keep their order. The array is replaced, not changed, so a
    // reference taken before still has the old order.
    request.world.giftCards = [card, ...request.world.giftCards.filter(other => other !== card)];
    return {};
  });

  app.put<{ Body: { alias: string; giftCardID: number } }>(
    '/v6/customer/giftcard',
    { schema: bodyWith({ alias: 'string', giftCardID: 'integer' }) },
    async request => {
      const { card } = await requireGiftCard(request, request.body.giftCardID);
      card.alias = request.body.alias;
      return describeBalance(card);
    },
  );

  // The owner must become undefined, since linking takes just that as free. Clearing the rules
  // cuts the tie to the former owner's credit cards, while the movements stay and with them the
  // balance.
  app.delete('/v6/customer/giftcard', async request => {
    const { card } = await requireGiftCard(request);
    // Back into the drawer, with all that is on it. Nothing fills it up there.
    Object.assign(card, { customerId: undefined, shownBy: undefined, isPinned: false, alias: '', rules: [] });
    return { status: 'archived' };
  });
}

function findByPin(cards: readonly GiftCard[], { giftCardNumber, pin }: { giftCardNumber: string; pin: string }) {
  // Number and PIN must match on the same card, and one message covers both mistakes. A card with
  // an owner is refused even if the owner is the one asking.
  const card = cards.find(one => one.giftCardNumber === giftCardNumber && one.pin === pin);
  if (!card) throw refuseCard('GC404', 'We can’t find a card with this number and PIN. Please check your entries.');
  if (card.customerId) throw refuseCard('GC409', 'This card is in a Ruvo account already.');
  return card;
}

function addRoutes(app: FastifyInstance) {
  app.post<{ Body: { giftCardNumber: string; pin: string } }>(
    '/v6/customer/giftcard/balance/pin',
    { schema: bodyWith({ giftCardNumber: 'string', pin: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const card = findByPin(request.world.giftCards, request.body);
      // Only the last customer to show a card is remembered. The reply carries the giftCardID that
      // the link call needs.
      card.shownBy = customer.customerId;
      return describeListedCard(card, request);
    },
  );

  app.post<{ Body: { alias: string; giftCardID: number } }>(
    '/v6/customer/giftcard/link',
    { schema: bodyWith({ alias: 'string', giftCardID: 'integer' }) },
    async request => {
      const { customerId } = (await requireCustomer(request)).customer;
      const { alias, giftCardID } = request.body;
      const card = request.world.giftCards.find(one => one.giftCardID === giftCardID && one.shownBy === customerId);
      // Also true when no card was found, so the next line has to test for the card itself first.
      const isFree = card?.customerId === undefined;
      if (!card || !(isFree || card.customerId === customerId)) {
        throw refuseCard('GC404', 'Please enter the number and the PIN of your card again.');
      }
      // Checked only for a free card, since one already in the wallet is part of the count.
      // Linking the fifth card a second time therefore succeeds and just sets its alias again.
      if (isFree && listGiftCards(request.world, customerId).length >= MOST_CARDS) {
        throw refuseCard('GC4091', `You can keep ${MOST_CARDS} gift cards. Remove one to add another.`);
      }
      Object.assign(card, { alias, customerId });
      return { status: 'linked' };
    },
  );
}

function alertRoutes(app: FastifyInstance) {
  app.get('/v6/common/giftcards/customizedthresholds', async request => {
    // The amounts offered are dollars. A card whose own threshold is not among them has none
    // selected.
    const { customThreshold } = (await requireGiftCard(request)).card;
    return {
      thresholds: THRESHOLDS.map(dollars => ({
        customizedThresholdName: `Less than $${dollars}`,
        customizedThresholdValue: dollars,
        isSelected: dollars === customThreshold,
      })),
    };
  });

  app.post<{ Body: { customThreshold: number; giftCardID: number } }>(
    '/v6/customer/giftcards/alert',
    { schema: bodyWith({ customThreshold: 'integer', giftCardID: 'integer' }) },
    async request => {
      const { card } = await requireGiftCard(request, request.body.giftCardID);
      card.customThreshold = request.body.customThreshold;
      return {};
    },
  );
}

/** The customer's wallet of gift cards. */
export function walletRoutes(app: FastifyInstance) {
  cardRoutes(app);
  addRoutes(app);
  alertRoutes(app);
}
