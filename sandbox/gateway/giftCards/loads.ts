/*
 * Sells virtual gift cards, reloads cards and manages the rules that reload them by themselves.
 * Amounts arrive as text in dollars, are checked against limits and go on as cents. A purchase or
 * a single reload charges the credit card directly and passes a refusal on to the caller, while a
 * rule is stored first and then followed, which keeps a refusal quiet. Purchases and posted
 * reloads run inside answerOnce; reading and changing a rule do not.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { toCents } from '../../money';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import { createGiftCard, type GiftCard, type ReloadRule } from '../../world/giftCards';
import { findPurse } from '../../world/purses';
import { answerOnce } from '../answerOnce';
import { requireCustomer } from '../guards';
import { followRule, listGiftCards, loadFrom } from './accounts';
import { describeListedCard, otherReloadIdOf, reloadIdOf } from './describe';
import { MOST_CARDS, requireGiftCard } from './wallet';

const RULE = '/paymentgateway/pg/v6/customer/giftcard/reload/rule';

/**
 * In dollars, both ends included. A rule may load 12 dollars, say, which a single load may not.
 */
export const ruleLimits = { loadAmountMin: 10, loadAmountMax: 99, thresholdMin: 10, thresholdMax: 99 };
/** The limits of a single load, in dollars. */
const [LEAST, MOST] = [15, 65];

const refuseCard = (code: string, description: string) => refuse(code, description, 'Card Not Loaded');

function readCents(sent: string, least: number, most: number) {
  const dollars = Number(sent);
  // Written as a negated range so that NaN is refused as well: text that is no number fails both
  // comparisons. An empty text counts as 0 and falls below the least.
  if (!(dollars >= least && dollars <= most)) {
    throw refuseCard('RE400', `Please choose an amount between $${least} and $${most}.`);
  }
  return toCents(dollars);
}

/** Numbers that no printed card has. */
function createVirtualCard({ giftCards }: World, customerId: string): GiftCard {
  // The fixed 32,000 gives a floor, also for an empty list: if no card has a higher id, the first
  // one sold gets 32001, the next 32002.
  const giftCardID = Math.max(32_000, ...giftCards.map(card => card.giftCardID)) + 1;
  // Eleven fixed digits and a five-digit id make the usual sixteen: 32001 gives 6006497700032001.
  // The card is not in the world yet; the caller has to add it.
  return createGiftCard({ giftCardID, giftCardNumber: `60064977000${giftCardID}`, customerId, isVirtual: true });
}

type Purchase = { creditCardId: number; reloadAmount: string };

async function sellCard(request: FastifyRequest<{ Body: Purchase }>) {
  const { world } = request;
  const { customerId } = (await requireCustomer(request)).customer;
  const { creditCardId, reloadAmount } = request.body;
  // From this count to the push below nothing is awaited, so no other request can take the last
  // place in between.
  if (listGiftCards(world, customerId).length >= MOST_CARDS) {
    throw refuseCard('GC4091', `You can keep ${MOST_CARDS} gift cards. Remove one to buy another.`);
  }
  const card = createVirtualCard(world, customerId);
  const cents = readCents(reloadAmount, LEAST, MOST);
  loadFrom(world, customerId, card, { kind: 'Card bought', cents, creditCardId });
  // Only now does the card join the world. A bad amount or a refused credit card throws before
  // this, and the new card is simply dropped.
  world.giftCards.push(card);
  return describeListedCard(card, request);
}

function purchaseRoute(app: FastifyInstance) {
  app.post<{ Body: Purchase }>(
    '/v6/customer/giftcard/virtual',
    { schema: bodyWith({ creditCardId: 'integer', reloadAmount: 'string' }) },
    request => answerOnce(request, () => sellCard(request)),
  );
}

/**
 * The amounts are dollars as text, such as '25.00'. A missing reloadStatus counts as active.
 */
type SentRule = {
  creditCardID: number;
  reloadAmount: string;
  reloadThreshold: string;
  autoReload: boolean;
  reloadStatus?: string;
};
/**
 * fdcGiftCardID is the id for reloading and may come in either of its two forms, a number or a
 * text.
 */
type Update = { giftCardID: number; fdcGiftCardID: number | string; fdcReloadRuleID?: number; reloadRule: SentRule };

async function requireReloadableCard(request: FastifyRequest<{ Body: Update }>) {
  const { giftCardID, fdcGiftCardID } = request.body;
  const found = await requireGiftCard(request, giftCardID);
  // For card 31002 these are 431002 and R31002. For one that can't be reloaded both are empty, so
  // the check of isReloadable below is needed, or an empty id would match.
  const ids = [reloadIdOf(found.card), otherReloadIdOf(found.card)].map(String);
  const isMeant = found.card.isReloadable && ids.includes(String(fdcGiftCardID));
  if (!isMeant) throw refuseCard('RE404', 'This gift card can’t be reloaded.');
  return found;
}

/** A rule that is switched off may say of its amounts what it will. */
function readRule(id: number, sent: SentRule): ReloadRule {
  // Active rules must keep to the limits; for a suspended one the amounts are converted without a
  // check, so that it can be switched off whatever they are.
  const isActive = sent.reloadStatus !== 'SUSPENDED';
  const { loadAmountMin, loadAmountMax, thresholdMin, thresholdMax } = ruleLimits;
  return {
    id,
    creditCardId: sent.creditCardID,
    cents: isActive ? readCents(sent.reloadAmount, loadAmountMin, loadAmountMax) : toCents(Number(sent.reloadAmount)),
    thresholdCents: isActive
      ? readCents(sent.reloadThreshold, thresholdMin, thresholdMax)
      : toCents(Number(sent.reloadThreshold)),
    isActive,
  };
}

function describeRule({ id, creditCardId, cents, thresholdCents, isActive }: ReloadRule, world: World, owner: string) {
  // The credit card may have left the purse since the rule was made. The rule is still described
  // then, with an empty name and number.
  const payer = findPurse(world, owner).savedCards.find(card => card.id === creditCardId);
  return {
    fdcReloadRuleID: id,
    creditCardID: creditCardId,
    creditCardDesc: payer?.nickname ?? '',
    creditCardNumber: payer?.lastFour ?? '',
    reloadAmount: (cents / 100).toFixed(2),
    reloadThreshold: (thresholdCents / 100).toFixed(2),
    reloadStatus: isActive ? 'ACTIVE' : 'SUSPENDED',
  };
}

/**
 * Looks at the rules of all cards, so an id is not shared between two cards. Without any rules the
 * first id is 7001.
 */
const nextRuleId = ({ giftCards }: World) =>
  Math.max(7000, ...giftCards.flatMap(({ rules }) => rules.map(({ id }) => id))) + 1;

/** A rule that doesn't repeat itself is a reload, and leaves no rule behind. */
async function load(request: FastifyRequest<{ Body: Update }>) {
  const { world } = request;
  const { card, customerId } = await requireReloadableCard(request);
  const { fdcReloadRuleID, reloadRule: sent } = request.body;
  // Both conditions must hold for a single reload. With a rule id in the body, even 0, the request
  // makes a rule.
  if (fdcReloadRuleID === undefined && !sent.autoReload) {
    const cents = readCents(sent.reloadAmount, LEAST, MOST);
    loadFrom(world, customerId, card, { kind: 'Reload', cents, creditCardId: sent.creditCardID });
    return {};
  }
  const rule = readRule(nextRuleId(world), sent);
  // Stored before it is followed, so the rule stays even if its first load is refused. A balance
  // already below the threshold is filled up at once.
  card.rules.push(rule);
  followRule(world, customerId, card, rule);
  return {};
}

function ruleRoutes(app: FastifyInstance) {
  const schema = bodyWith({ giftCardID: 'integer', reloadRule: 'object' });

  app.post<{ Body: { giftCardID: string; fdcGiftCardID: string; fdcReloadRuleID: string } }>(
    '/paymentgateway/pg/v6/customer/giftcard/get/reload/rule',
    { schema: bodyWith({ giftCardID: 'string', fdcGiftCardID: 'string', fdcReloadRuleID: 'string' }) },
    async request => {
      const { giftCardID, fdcGiftCardID, fdcReloadRuleID } = request.body;
      const { card, customerId } = await requireGiftCard(request, giftCardID);
      // This route has its ids as text, unlike the others here, so the stored number is converted.
      // If no rule matches, reloadRule is undefined and drops out of the JSON reply.
      const rule = card.rules.find(({ id }) => String(id) === fdcReloadRuleID);
      const reloadRule = rule && describeRule(rule, request.world, customerId);
      return { customerID: customerId, fdcGiftCardID, fdcReloadRuleID, giftCardID, reloadRule };
    },
  );

  app.post<{ Body: Update }>(RULE, { schema }, request => answerOnce(request, () => load(request)));

  app.put<{ Body: Update }>(RULE, { schema }, async request => {
    const { card, customerId } = await requireReloadableCard(request);
    const { fdcReloadRuleID, reloadRule } = request.body;
    const known = card.rules.find(({ id }) => id === fdcReloadRuleID);
    if (!known) throw refuseCard('RE404', 'This gift card has no such rule.');
    // readRule runs before Object.assign changes anything, so amounts beyond the limits leave the
    // known rule as it was. The changed rule is followed at once: with 32.15 on the card, raising
    // the threshold to 40 loads it now.
    followRule(request.world, customerId, card, Object.assign(known, readRule(known.id, reloadRule)));
    return {};
  });
}

/** Where money comes onto gift cards. */
export function loadRoutes(app: FastifyInstance) {
  purchaseRoute(app);
  ruleRoutes(app);
}
