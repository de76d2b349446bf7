/*
 * Switches on a pump against a payment and plays out what then happens there. Authorizing checks
 * the pump, charges the full limit and stores a fueling that is 'on'; it may become 'lifted', and
 * ends as 'paid', when only the fuel taken is settled, or as 'expired', when the charge is
 * refunded. The steps share the list of fuelings in the world, and find the charge again by a
 * reference made from the transaction id. A hook expires overdue fuelings before a request is
 * handled.
 */
import type { FastifyInstance } from 'fastify';
import { toCents } from '../../money';
import { bodyWith } from '../../schema';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import { type Fueling, PUMP_COUNT, type PumpTrouble, priceOf } from '../../world/forecourts';
import { paymentKinds } from '../../world/purses';
import { sendPush } from '../../world/pushes';
import { earnPoints } from '../../world/rewards/points';
import { answerOnce } from '../answerOnce';
import { chargePayment, type Payment, refundPayment, settlePayment } from '../charges';
import { balanceOf, findGiftCard } from '../giftCards/accounts';
import { requireCustomer } from '../guards';
import { findRewards } from '../rewards';
import { listFuels } from '../storeRecords';
import { findStore } from '../stores';

const MINUTE = 60 * 1000;
/** Whoever doesn't lift the nozzle in time has to begin anew. */
const PATIENCE = 3 * MINUTE;
/**
 * Gallons taken when the nozzle is hung up without an amount.
 */
const TANK = 14.2;
const POINTS_A_GALLON = 5;

/**
 * While one of these states lasts, the pump is taken; 'paid' and 'expired' free it.
 */
const isHeld = ({ state }: Fueling) => state === 'on' || state === 'lifted';
/**
 * Charging, settling and refunding must all use this same reference. The receipts build the same
 * text themselves, so a change here has to be made there too.
 */
const referenceOf = ({ transactionId }: Fueling) => `fuel-${transactionId}`;

/**
 * Only makes the error; the caller throws it.
 */
const inUse = (pump: string) => refuse('FA4009', `Pump ${pump} is in use. Nothing was charged.`, 'Pump in Use');

type Sent = {
  storeNumber: string;
  pumpNumber: string;
  payment: Payment & { customerPaymentMethodId: number; preAuthLimit?: number };
};

function requirePump({ forecourts }: World, { pumpNumber }: Sent) {
  // Drops leading zeros, so that '07' and '7' are the same pump in the troubles and in the
  // fuelings.
  const number = String(Number(pumpNumber));
  if (Number(number) < 1 || Number(number) > PUMP_COUNT) {
    throw refuse('FA4004', `There is no pump ${pumpNumber} at this store. Look at the number again.`, 'No Such Pump');
  }
  const trouble = forecourts.troubles.get(number);
  if (trouble === 'broken') {
    throw refuse('FA4010', `Pump ${number} is out of order. Please drive to another one.`, 'Out of Order');
  }
  if (trouble === 'busy') throw inUse(number);
  return number;
}

/** In dollars: what was asked for, but never more than the chain allows or a gift card holds. */
function findLimit(
  world: World,
  customerId: string,
  { preAuthLimit, customerPaymentMethodId, giftCardId }: Sent['payment'],
) {
  const { maxFillup } = world.forecourts.properties;
  // With a maximum of 100, a wish for 20 stays 20, one for 150 becomes 100, and no wish at all
  // means 100. A gift card holding 12.50 then lowers any of these to 12.50.
  const wanted = Math.min(preAuthLimit ?? maxFillup, maxFillup);
  const card = customerPaymentMethodId === paymentKinds.giftCard && findGiftCard(world, customerId, giftCardId);
  return card ? Math.min(wanted, balanceOf(card)) : wanted;
}

function switchOn(world: World, customerId: string, sent: Sent): Fueling {
  const { forecourts } = world;
  const pumpNumber = requirePump(world, sent);
  const amount = findLimit(world, customerId, sent.payment);
  // The fueling keeps its limit in cents, while the charge is made in dollars.
  const limit = toCents(amount);
  const known = forecourts.fuelings.find(
    fueling => isHeld(fueling) && fueling.storeNumber === sent.storeNumber && fueling.pumpNumber === pumpNumber,
  );
  // This check goes first: somebody else learns only that the pump is in use, and the amount held
  // is told to its own customer alone.
  if (known && known.customerId !== customerId) throw inUse(pumpNumber);
  if (known) {
    const held = `$${(known.limit / 100).toFixed(2)}`;
    throw refuse('FA4011', `You have switched on pump ${pumpNumber} for up to ${held} already.`, 'Pump Already On');
  }

  const transactionId = String(forecourts.lastId + 1);
  const fueling: Fueling = {
    transactionId,
    customerId,
    storeNumber: sent.storeNumber,
    pumpNumber,
    limit,
    switchedOnAt: Date.now(),
    state: 'on',
  };
  const payment = { ...sent.payment, paymentMethodId: sent.payment.customerPaymentMethodId };
  // Charged before the id is used up and the fueling stored: if the payment is refused with an
  // error, no pump is left on.
  chargePayment(world, customerId, { reference: referenceOf(fueling), amount, payment });
  forecourts.lastId += 1;
  forecourts.fuelings.push(fueling);
  return fueling;
}

/** "15¢ off a gallon" */
const readDiscount = (title = '') => Number(title.match(/^(\d+)¢/)?.[1] ?? 0) / 100;

/** An offer is good once. */
function redeemOffer({ rewardStore, rewards }: World, customerId: string) {
  const account = rewards.get(customerId);
  const id = account?.fuelOfferId;
  if (!account || !id) return 0;
  // Cleared as soon as the id has been read, so the next fill-up finds no offer, even when this
  // one gives no discount.
  Object.assign(account, { fuelOfferId: undefined, fuelOfferPaid: undefined });
  const offer = [...account.bonusOffers, ...rewardStore].find(({ offerId }) => offerId === id);
  // A bonus offer leaves the customer's list; an offer from the reward store stays there, as that
  // list isn't the customer's own.
  account.bonusOffers = account.bonusOffers.filter(({ offerId }) => offerId !== id);
  return readDiscount(offer?.title);
}

/** The nozzle is back: only what went through it is paid. */
function finish(world: World, fueling: Fueling, wanted = TANK) {
  const { customerId, storeNumber, limit, transactionId } = fueling;
  const fuels = listFuels(findStore(storeNumber));
  // Without a grade, or with one this store doesn't have, the first fuel of the store counts.
  const { name, price } = fuels.find(fuel => fuel.name === fueling.grade) ?? fuels[0] ?? { name: '', price: 0 };
  const discount = redeemOffer(world, customerId);
  // Rounded down to thousandths of a gallon to stay within the limit. With 2000 cents, a price of
  // 3.50 and a discount of 0.15, 20 / 3.35 gives 5.970; a wish for 14.2 gallons ends there and
  // earns 30 points.
  const most = Math.floor((limit / 100 / (price - discount)) * 1000) / 1000;
  const gallons = Math.min(wanted, most);
  const points = Math.round(gallons * POINTS_A_GALLON);
  const paidAt = new Date().toISOString();
  // Must come before priceOf, which is given nothing but the fueling.
  Object.assign(fueling, { state: 'paid', grade: name, price, discount, gallons, points, paidAt });

  const amount = priceOf(fueling);
  settlePayment(world, customerId, { reference: referenceOf(fueling), amount });
  earnPoints(findRewards(world, customerId).points, points);
  const body = `${gallons} gallons for $${amount.toFixed(2)}. Drive safely!`;
  sendPush(world, customerId, 'FUEL_ACTIVATION_SUCCESS', { title: 'Fueling Complete', body }, { transactionId });
}

/** What happens at the pump that was switched on last. */
const deeds = {
  // A lifted nozzle no longer expires by itself, since the hook looks only for 'on'.
  lift: (_, fueling, grade) => Object.assign(fueling, { state: 'lifted', grade }),
  hangUp: (world, fueling, _, gallons) => finish(world, fueling, gallons),
  wait: (world, fueling) => {
    refundPayment(world, fueling.customerId, referenceOf(fueling));
    fueling.state = 'expired';
  },
} satisfies Record<string, (world: World, fueling: Fueling, grade?: string, gallons?: number) => void>;

type Deed = { step: keyof typeof deeds; grade?: string; gallons?: number };
type Change = { maxFillup?: number; pump?: { number: string; trouble?: PumpTrouble } };

export function pumpRoutes(app: FastifyInstance) {
  // No timer runs: an overdue pump stays on until the next request arrives, and is refunded before
  // that request reaches its handler.
  app.addHook('onRequest', async ({ world }) => {
    const late = world.forecourts.fuelings.filter(
      ({ state, switchedOnAt }) => state === 'on' && Date.now() - switchedOnAt > PATIENCE,
    );
    for (const fueling of late) deeds.wait(world, fueling);
  });

  app.post<{ Body: Sent }>(
    '/paymentgateway/pg/v6/fuel/transactions/payment/authorize',
    { schema: bodyWith({ storeNumber: 'string', pumpNumber: 'string', payment: 'object' }) },
    request =>
      answerOnce(request, async () => {
        // Runs inside answerOnce, so a request repeated under the same id gets the first answer
        // and no second charge.
        const { customer } = await requireCustomer(request);
        const { transactionId, pumpNumber } = switchOn(request.world, customer.customerId, request.body);
        return { transactionId, pumpNumber };
      }),
  );

  app.get('/sandbox/fuel', async ({ world }) => world.forecourts.fuelings.filter(isHeld));
  app.post<{ Body: Deed }>(
    '/sandbox/fuel',
    { schema: bodyWith({ step: 'string' }, { grade: 'string', gallons: 'integer' }) },
    async ({ world, body: { step, grade, gallons } }) => {
      // The newest pump still held, whichever customer switched it on.
      const fueling = world.forecourts.fuelings.findLast(isHeld);
      if (!fueling || !(step in deeds)) throw refuse('FA4000', 'No pump is on for this customer.', 'Pump Off');
      deeds[step](world, fueling, grade, gallons);
      return fueling;
    },
  );

  app.post<{ Body: Change }>(
    '/sandbox/forecourt',
    { schema: bodyWith({}, { maxFillup: 'integer', pump: 'object' }) },
    async ({ world: { forecourts }, body: { maxFillup, pump } }) => {
      if (maxFillup) forecourts.properties.maxFillup = maxFillup;
      // A pump named without a trouble is mended. The number is used as it comes, and requirePump
      // looks it up without leading zeros.
      if (pump?.trouble) forecourts.troubles.set(pump.number, pump.trouble);
      else if (pump) forecourts.troubles.delete(pump.number);
      // A Map would turn into an empty object in JSON, so its entries are copied into a plain one.
      return { ...forecourts.properties, troubles: Object.fromEntries(forecourts.troubles) };
    },
  );
}
