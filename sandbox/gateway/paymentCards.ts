/*
 * Keeps a customer's payment cards in two separate lists of one purse: saved cards, and in-app
 * cards, which a preference can switch off. Every route asks for a signed-in customer first, and
 * adding to either list also takes a second proof. Both ways of adding meet in readCard, which
 * checks the number and hands back a record with no more of it than the last four digits. Routes
 * then change the purse in place, so later requests see the result.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type BrandKey, readCardNumber } from '../../src/platform/cardValidator';
import { PAYMENT_AUDIENCE } from '../identity/audiences';
import { readToken } from '../identity/jwt';
import { bodyWith } from '../schema';
import { refuse, ServiceError } from '../serviceError';
import type { World } from '../world';
import { findPurse, type InAppCard, type Purse, type SavedCard } from '../world/purses';
import { bearerIn, requireCustomer } from './guards';
import { decrypt, getPublicKey } from './paymentKey';

const GATEWAY = '/paymentgateway/pg/v6/customer/payment';
/**
 * This holds for saved cards alone. In-app cards take their limit from a preference.
 */
const MOST_SAVED_CARDS = 5;
/** Gift cards are numbered on their own, and begin here too: an id says nothing without its kind. */
const FIRST_ID = 31001;
/**
 * This is also the list of what is accepted: readCard refuses a brand without an entry. The names
 * on the right are stored with the card and shown to the customer.
 */
const SUPPORTED: Partial<Record<BrandKey, string>> = {
  visa: 'Visa',
  mastercard: 'MasterCard',
  'american-express': 'American Express',
  discover: 'Discover',
};

/** The ends of two well-known test numbers. Banks decline the first card when it pays, and the second at once. */
const DECLINED_LATER = '0341';
const DECLINED = '0002';

const refuseCard = (code: string, description: string) => refuse(code, description, 'Card Not Added');

/** A new card asks for a second proof: a second factor at the log-in, or the passcode of a letter. */
async function requireSecondProof(request: FastifyRequest) {
  const { customer, account } = await requireCustomer(request);
  // An account with a second factor needs no further token.
  if (account.hasTwoFactor) return customer;
  // A token that can't be read becomes undefined instead of an error of its own, so it ends in the
  // same 403 as one for somebody else.
  const proof = await readToken(bearerIn(request, 'payment-authorization') ?? '', PAYMENT_AUDIENCE).catch(
    () => undefined,
  );
  // The proof must be for this very account.
  if (proof?.sub === account.id) return customer;
  throw new ServiceError(403, 'PG4030', {
    title: 'Verify Your Email Again',
    description: 'For your safety we need a new code from your email. Close this page and add your card once more.',
  });
}

/**
 * One more than the highest id in both lists, so a saved card and an in-app card in a purse never
 * share one. With 31001 and 31004 the next is 31005; FIRST_ID - 1 makes an empty purse begin at
 * 31001.
 */
const nextId = ({ savedCards, inAppCards }: Purse) =>
  Math.max(FIRST_ID - 1, ...savedCards.map(({ id }) => id), ...inAppCards.map(({ id }) => id)) + 1;

type Typed = { number: string; month: string; year: string };

/** What may be kept of a card. Its number ends here. */
function readCard({ number, month, year }: Typed, known: readonly (SavedCard | InAppCard)[], purse: Purse) {
  // A number whose brand isn't recognised has no key, and is refused like a brand that isn't
  // supported.
  const { brand: key } = readCardNumber(number);
  const brand = key && SUPPORTED[key];
  if (!brand) throw refuseCard('PG415', 'We don’t take this type of card. Please try another one.');
  const card = {
    id: nextId(purse),
    brand,
    lastFour: number.slice(-4),
    expiryMonth: Number(month),
    expiryYear: Number(year),
    isDeclined: number.endsWith(DECLINED_LATER),
  };
  // The checks throw before anything is stored, as it is the caller that adds the card to the
  // purse.
  if (card.lastFour === DECLINED) throw refuseCard('PG403', 'Your bank declined this card. Please try another one.');
  // The full number isn't kept, so brand and last four digits must do to tell a card. The caller
  // passes one list as known, which lets the same card stand once among the saved cards and once
  // among the in-app cards.
  if (known.some(one => one.lastFour === card.lastFour && one.brand === brand)) {
    throw refuseCard('PG4090', 'This card is in your account already.');
  }
  return card;
}

/**
 * Gives the stored object itself, not a copy, which the edit below relies on. It throws for an
 * unknown id, so callers need no check of their own.
 */
function findCard<Card extends { id: number }>(cards: readonly Card[], id: number): Card {
  const card = cards.find(one => one.id === id);
  if (!card) throw new ServiceError(400, 'PG400', { description: 'We can’t find this card in your account.' });
  return card;
}

/**
 * The flag tells whether there is room for another card. The month goes out with two digits, so 3
 * becomes "03".
 */
const describeSavedCards = ({ savedCards }: Purse) => ({
  addCreditCard: savedCards.length < MOST_SAVED_CARDS,
  creditCards: savedCards.map(({ id, nickname, brand, lastFour, expiryMonth, expiryYear }) => ({
    id,
    description: nickname,
    type: brand,
    lastFour,
    expiration: { month: String(expiryMonth).padStart(2, '0'), year: String(expiryYear) },
    status: 'ACTIVE',
  })),
});

type NewSavedCard = {
  creditCard: {
    description: string;
    expiration: { month: string; year: string };
    number: string;
  };
};
/**
 * Only the name and the expiry can change; another number means another card.
 */
type Edit = { id: number; description: string; expiration: { month: string; year: string } };

function savedCardRoutes(app: FastifyInstance) {
  app.get(`${GATEWAY}/creditcards`, async request => {
    const { customer } = await requireCustomer(request);
    return describeSavedCards(findPurse(request.world, customer.customerId));
  });

  app.post<{ Body: NewSavedCard }>(
    `${GATEWAY}/creditcard`,
    { schema: bodyWith({ customerID: 'string', creditCard: 'object' }) },
    async request => {
      // The second proof comes before the body is used, and yields the customer whose purse this
      // is.
      const purse = findPurse(request.world, (await requireSecondProof(request)).customerId);
      const { description, number, expiration } = request.body.creditCard;
      // A full purse is refused before the number is looked at.
      if (purse.savedCards.length >= MOST_SAVED_CARDS) {
        throw refuseCard('PG4091', `You can have ${MOST_SAVED_CARDS} cards. Remove one to add another.`);
      }
      const card = readCard({ number, ...expiration }, purse.savedCards, purse);
      // The name is added here because in-app cards have none.
      purse.savedCards.push({ ...card, nickname: description });
      return describeSavedCards(purse);
    },
  );

  app.put<{ Body: Edit }>(
    `${GATEWAY}/creditcard`,
    { schema: bodyWith({ id: 'integer', description: 'string', expiration: 'object' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const purse = findPurse(request.world, customer.customerId);
      const { id, description, expiration } = request.body;
      // Writes into the card in the purse, so there is nothing to put back.
      Object.assign(findCard(purse.savedCards, id), {
        nickname: description,
        expiryMonth: Number(expiration.month),
        expiryYear: Number(expiration.year),
      });
      return describeSavedCards(purse);
    },
  );

  app.post<{ Body: { creditCardID: number } }>(
    `${GATEWAY}/creditcard/remove`,
    { schema: bodyWith({ creditCardID: 'integer' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { savedCards } = findPurse(request.world, customer.customerId);
      // findCard must come first: it throws for an unknown id, where indexOf would give -1 and
      // splice would remove the last card.
      savedCards.splice(savedCards.indexOf(findCard(savedCards, request.body.creditCardID)), 1);
      return {};
    },
  );
}

/**
 * The expiry is the last second of the month, in UTC. Date.UTC counts months from 0, so a month of
 * 2 in 2028 means the first of March, and one second less gives 2028-02-29T23:59:59.000Z. A month
 * of 12 rolls over into January in the same way.
 */
export const describeInAppCard = ({ id, brand, lastFour, expiryMonth, expiryYear }: InAppCard) => ({
  userPaymentSourceId: id,
  description: `${brand}...${lastFour}`,
  cardType: brand,
  expiryDate: new Date(Date.UTC(expiryYear, expiryMonth, 1) - 1000).toISOString(),
});

/** Where the chain has switched these cards off, nobody has any. */
async function requireInAppCards(request: FastifyRequest) {
  const { customer } = await requireCustomer(request);
  if (!takesInAppCards(request.world)) {
    throw refuseCard('COF001', 'Cards for orders and fuel are not available right now.');
  }
  return findPurse(request.world, customer.customerId);
}

/**
 * Any value but the exact text "on", or none, means off.
 */
export const takesInAppCards = ({ preferences }: World) => preferences['in.app.payment.creditcard.enabled'] === 'on';

type NewInAppCard = {
  firstSixDigits: string;
  lastFourDigits: string;
  expiration: { month: string; year: string };
  ecd: string;
  termsAccepted: boolean;
};

/**
 * The decrypted number must have 13 to 19 digits and agree with the first six and last four that
 * came beside it in the clear. Each failure gets the same answer.
 */
function readNumber({ ecd, firstSixDigits, lastFourDigits }: NewInAppCard) {
  const number = decrypt(ecd);
  if (number && /^\d{13,19}$/.test(number) && number.startsWith(firstSixDigits) && number.endsWith(lastFourDigits)) {
    return number;
  }
  throw refuseCard('PG4000', 'We couldn’t read your card. Please close this page and add it once more.');
}

function inAppCardRoutes(app: FastifyInstance) {
  app.get(`${GATEWAY}/provision/creditcard/supportedandkey`, async request => {
    await requireInAppCards(request);
    return { cardTypes: Object.values(SUPPORTED).map(cardType => ({ cardType })), publicKey: getPublicKey() };
  });

  app.get(`${GATEWAY}/provision/creditcard`, async request => ({
    creditCards: (await requireInAppCards(request)).inAppCards.map(describeInAppCard),
  }));

  app.post<{ Body: NewInAppCard }>(
    `${GATEWAY}/provision/creditcard`,
    {
      schema: bodyWith({
        firstSixDigits: 'string',
        lastFourDigits: 'string',
        zipCode: 'string',
        expiration: 'object',
        cvv: 'string',
        ecd: 'string',
        termsAccepted: 'boolean',
      }),
    },
    async request => {
      // The switch is checked before the second proof, so nobody is sent for a code while these
      // cards are off.
      const purse = await requireInAppCards(request);
      await requireSecondProof(request);
      const { body } = request;
      if (!body.termsAccepted) throw refuseCard('PG4001', 'Please agree to the terms first.');
      if (purse.inAppCards.length >= Number(request.world.preferences['allowed.number.of.cards'])) {
        throw refuseCard('PG4091', 'You have reached the maximum number of cards. Remove one to add another.');
      }
      const { month, year } = body.expiration;
      // The year comes with two digits here, so "28" becomes "2028". Duplicates are looked for
      // among the in-app cards alone.
      const card = readCard({ number: readNumber(body), month, year: `20${year}` }, purse.inAppCards, purse);
      purse.inAppCards.push(card);
      return { userPaymentSourceId: card.id };
    },
  );

  app.post<{ Body: { userPaymentSourceId: number } }>(
    `${GATEWAY}/provision/creditcard/remove`,
    { schema: bodyWith({ userPaymentSourceId: 'integer' }) },
    async request => {
      const purse = await requireInAppCards(request);
      const card = findCard(purse.inAppCards, request.body.userPaymentSourceId);
      // The purse gets a new array, compared by object, as findCard gave the stored card itself.
      purse.inAppCards = purse.inAppCards.filter(one => one !== card);
      // A default payment must not point to a card that is gone. The kind is checked along with
      // the id, because a default of another kind may carry the same number.
      if (purse.defaultPayment?.kind === 'creditCard' && purse.defaultPayment.cardId === card.id) {
        purse.defaultPayment = undefined;
      }
      return {};
    },
  );
}

export function paymentCardRoutes(app: FastifyInstance) {
  savedCardRoutes(app);
  inAppCardRoutes(app);
}
