/*
 * Answers for the loyalty programme: a customer's points and offers, the points about to run out,
 * and the offers used. Points are kept as lots with an end date each, and the balance is added up
 * from them at each request instead of being stored. The routes pass the breaker first, then find
 * the customer, then the account, which is made on first use. Using an offer changes that account
 * in place, so the next reading shows it.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { RewardsResponse } from '../../src/state/actions/rewards/rewards';
import { pictureOf } from '../addresses';
import { bodyWith } from '../schema';
import { ServiceError } from '../serviceError';
import type { World } from '../world';
import type { Offer, Points, RewardsAccount, StoreOffer } from '../world/rewards';
import { requireCustomer } from './guards';

type Activated = { offerId: string; userOfferId?: string };
const activated = bodyWith({ offerId: 'string' }, { userOfferId: 'string' }).body;

const SOON_MS = 90 * 24 * 60 * 60 * 1000;

const runsOutBefore =
  (time: number) =>
  ({ timeStamp }: Points) =>
    Date.parse(timeStamp) <= time;
/**
 * Gives the lots themselves and not copies; spend relies on this to lower them.
 */
const goodPoints = ({ points }: RewardsAccount) =>
  points.filter(lot => lot.points > 0 && !runsOutBefore(Date.now())(lot));

/** The customer's points and offers; whoever is new starts with none. */
function findRewards({ rewards }: World, customerId: string): RewardsAccount {
  const account = rewards.get(customerId) ?? { points: [], bonusOffers: [], punches: {} };
  rewards.set(customerId, account);
  return account;
}

/** The oldest points go first. */
function spend(account: RewardsAccount, price: number) {
  // Nothing is sorted here, so the lots must be stored oldest first. A price of 100 on lots of 60
  // and 70 leaves 0 and 30. If the points run short, the rest is dropped and no lot goes below
  // zero.
  let owed = price;
  for (const lot of goodPoints(account)) {
    const paid = Math.min(lot.points, owed);
    lot.points -= paid;
    owed -= paid;
  }
}

function activate({ rewardStore }: World, account: RewardsAccount, { offerId, userOfferId }: Activated) {
  // With a userOfferId it is a bonus offer, which costs no points and is taken off the account;
  // without one it comes from the store.
  if (userOfferId) {
    // It may be told twice, when the first answer was lost.
    account.bonusOffers = account.bonusOffers.filter(offer => offer.userOfferId !== userOfferId);
    return;
  }
  const bought = rewardStore.find(offer => offer.offerId === offerId);
  if (!bought) throw new ServiceError(404, 'RO404', { description: 'This reward is no longer there.' });
  spend(account, bought.points);
}

const describeOffer = <Kind extends Offer>({ picture, ...offer }: Kind, request: FastifyRequest) => ({
  ...offer,
  imageUrl: pictureOf(request, picture),
  thumbnailUrl: pictureOf(request, picture),
});

const describeExtras = ({ rewardExtras }: World, { punches }: RewardsAccount, request: FastifyRequest) =>
  rewardExtras.map(({ picture, ...extra }) => ({
    ...extra,
    iconUrl: pictureOf(request, picture),
    imageUrl: pictureOf(request, picture),
    ...(extra.totalCount && { currentCount: punches[extra.campaignId] ?? 0, punchcardState: 'LIVE' }),
  }));

/** One group a price, the cheapest first. */
function groupByPrice(offers: StoreOffer[], request: FastifyRequest) {
  // The comparison is numeric, as sort would otherwise compare text and put 1000 before 200.
  const prices = [...new Set(offers.map(({ points }) => points))].sort((left, right) => left - right);
  return prices.map(price => {
    const offer = offers.filter(({ points }) => points === price).map(one => describeOffer(one, request));
    return { pointsCategory: price, pointsCategoryImage: offer[0]?.imageUrl, offer };
  });
}

/** What stands behind the loyalty programme's circuit breaker answers with its state, and fails while it is open. */
async function passLoyaltyBreaker({ world }: FastifyRequest, reply: FastifyReply) {
  reply.header('x-circuit-breaker-loyalty', world.isLoyaltyDown ? 'open' : 'closed');
  if (world.isLoyaltyDown) throw new ServiceError(503, 'SE503', { displayType: 'Ignore' });
}

export function rewardsRoutes(app: FastifyInstance) {
  // onRequest runs before the handler asks for the customer, so an open breaker answers 503 even
  // to somebody who isn't logged in.
  const options = { onRequest: passLoyaltyBreaker };

  app.get('/v6/customer/rewards', options, async request => {
    const { customer } = await requireCustomer(request);
    const account = findRewards(request.world, customer.customerId);
    // The end dates are sorted as text, which gives the earliest as long as they share one format
    // that starts with the year. Without offers the field is undefined.
    return {
      availablePoints: goodPoints(account).reduce((sum, { points }) => sum + points, 0),
      bonusOffers: account.bonusOffers.map(offer => describeOffer(offer, request)),
      rewardStoreOffers: groupByPrice(request.world.rewardStore, request),
      extras: describeExtras(request.world, account, request),
      firstExpiringBonusOfferEndDate: account.bonusOffers.map(({ offerEndDate }) => offerEndDate).sort()[0],
      isFuelOfferSelected: false,
    } satisfies RewardsResponse;
  });

  app.get('/v6/customer/rewards/pointsExpiry', options, async request => {
    const { customer } = await requireCustomer(request);
    const account = findRewards(request.world, customer.customerId);
    // A lot that ends in 30 days is in the first list, one that ends in 120 days in neither.
    // Used-up lots are left out of the first list but not of the second.
    return {
      pointsExpiringSoon: goodPoints(account).filter(runsOutBefore(Date.now() + SOON_MS)),
      pastExpiredPoints: account.points.filter(runsOutBefore(Date.now())),
    };
  });

  /** The app tells which offers were used while it was offline; that can't be undone, so points may run short. */
  app.put<{ Body: { offers: Activated[] } }>(
    '/v6/customer/offer/activate',
    {
      ...options,
      schema: {
        body: { type: 'object', required: ['offers'], properties: { offers: { type: 'array', items: activated } } },
      },
    },
    async request => {
      const { customer } = await requireCustomer(request);
      const account = findRewards(request.world, customer.customerId);
      // One after another, since each purchase must find the points that the one before has left.
      for (const offer of request.body.offers) activate(request.world, account, offer);
      return {};
    },
  );
}
