/*
 * Sets up the routes of the rewards programme and turns requests into calls on the book of points.
 * A guarded request first passes the circuit breaker; then the handler finds the customer and the
 * account, and `book` changes that shared account in place. Routes that spend or return points run
 * inside `answerOnce`. The fuel offer is handled here, apart from the bag: the account has room
 * for one, together with what was paid for it.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { RewardsResponse } from '../../../src/state/actions/rewards/rewards';
import { bodyWith } from '../../schema';
import { ServiceError } from '../../serviceError';
import type { World } from '../../world';
import type { RewardsAccount } from '../../world/rewards';
import { countPoints, findExpired, findExpiring, returnPoints, spendPoints } from '../../world/rewards/points';
import { answerOnce } from '../answerOnce';
import { requireCustomer } from '../guards';
import { describeAdultProgramme } from '../tobacco';
import * as book from './book';
import { registerControls } from './controls';
import { rewardsHistoryRoutes } from './history';
import { describeExtras, describeGames, describeOffer, groupByPrice } from './records';

export { findRewards } from './book';
export { describeOffer, groupByPrice } from './records';

/** What stands behind the loyalty programme's circuit breaker answers with its state, and fails while it is open. */
async function passLoyaltyBreaker({ world }: FastifyRequest, reply: FastifyReply) {
  // The header has to be set before the throw below, as nothing after that runs, and the app is to
  // read the state from failures as well.
  reply.header('x-circuit-breaker-loyalty', world.isLoyaltyDown ? 'open' : 'closed');
  if (world.isLoyaltyDown) throw new ServiceError(503, 'SE503', { displayType: 'Ignore' });
}

type Selection = book.Wish & { offerProductCategory?: string };

const wish = bodyWith({ offerId: 'string' }, { userOfferId: 'string', offerProductCategory: 'string' });

async function openBook(request: FastifyRequest) {
  const { customer } = await requireCustomer(request);
  return book.findRewards(request.world, customer.customerId);
}

/** The points go when the offer is set aside, and come back with it. */
function releaseFuelOffer(account: RewardsAccount) {
  // What `spendPoints` handed back is kept and given back as it was, not worked out again from the
  // price. With no offer set aside the list is empty and nothing is returned.
  returnPoints(account.points, account.fuelOfferPaid ?? []);
  // Both fields are cleared together. If the payment stayed, a second release would return the
  // same points twice.
  Object.assign(account, { fuelOfferId: undefined, fuelOfferPaid: undefined });
}

/** One at a time. */
function setFuelOfferAside(world: World, account: RewardsAccount, chosen: Selection) {
  // Choosing the same offer again changes nothing, so a repeated request doesn't pay anew.
  if (account.fuelOfferId === chosen.offerId) return;
  // The new offer is looked up before the old one is released: if it is gone, the error leaves the
  // earlier choice and its payment as they were.
  const offer = book.findOpenOffer(world, account, chosen);
  releaseFuelOffer(account);
  account.fuelOfferId = offer.offerId;
  account.fuelOfferPaid = spendPoints(account.points, book.priceOf(offer));
}

/** All that a customer has of the programme, and all that it offers. */
async function describeRewards(request: FastifyRequest) {
  const { customer } = await requireCustomer(request);
  const { world } = request;
  const account = book.findRewards(world, customer.customerId);
  // These are the very objects the account holds, so a bonus offer is recognised in the bag by
  // identity. A copy would never match. Store offers are counted by `offerId` instead, since the
  // same one can be in the bag several times.
  const inBag = account.inBag.map(({ offer }) => offer);
  const bonusOffers = account.bonusOffers.filter(book.isOpen);
  // The first expiry is found by sorting the dates as text, which gives the earliest only while
  // they are all written in the same ISO form. With no open bonus offer it is undefined.
  return {
    availablePoints: countPoints(account.points),
    bonusOffers: bonusOffers.map(offer => ({
      ...describeOffer(offer, request),
      isOfferInBag: inBag.includes(offer),
      isOfferInFuelWallet: offer.offerId === account.fuelOfferId,
    })),
    rewardStoreOffers: groupByPrice(
      world.rewardStore.filter(book.isOpen).map(offer => ({
        ...offer,
        countOfferInBag: inBag.filter(one => one.offerId === offer.offerId).length,
        countOfferInFuelWallet: offer.offerId === account.fuelOfferId ? 1 : 0,
      })),
      request,
    ),
    extras: describeExtras(world, account, request),
    firstExpiringBonusOfferEndDate: bonusOffers.map(({ offerEndDate }) => offerEndDate).sort()[0],
    isFuelOfferSelected: account.fuelOfferId !== undefined,
    ...describeAdultProgramme(request, customer),
  } satisfies RewardsResponse;
}

export function rewardsRoutes(app: FastifyInstance) {
  // Registered outside the guarded scope, so the register and the game pages keep working while
  // the loyalty breaker is open.
  registerControls(app);
  app.register(async guarded => {
    // Fastify keeps a hook within the plugin that adds it, so it holds for the routes below alone.
    // It runs before the body is read, so an open breaker answers ahead of validation and the
    // customer check.
    guarded.addHook('onRequest', passLoyaltyBreaker);
    rewardsHistoryRoutes(guarded);

    guarded.get('/v6/customer/rewards', describeRewards);

    guarded.get('/v6/customer/rewards/pointsExpiry', async request => {
      const { points } = await openBook(request);
      return { pointsExpiringSoon: findExpiring(points), pastExpiredPoints: findExpired(points) };
    });

    guarded.put<{ Body: book.Wish }>('/v6/customer/rewards/redeem', { schema: wish }, request =>
      answerOnce(request, async () => {
        // Where the offer has no barcode, the count of earlier activations makes one: with two
        // already there, 9977 and 1002 give 99771002. A coupon code is returned only for
        // single-use offers, and is CPN-7002 in the same case.
        const { barcode, couponCode } = book.activate(request.world, await openBook(request), request.body);
        return { barcode, couponCode };
      }),
    );

    guarded.put<{ Body: { offers: book.Reported[] } }>(
      '/v6/customer/offer/activate',
      {
        schema: {
          body: { type: 'object', required: ['offers'], properties: { offers: { type: 'array', items: wish.body } } },
        },
      },
      request =>
        answerOnce(request, async () => {
          // `takeReport` looks up every new offer before it spends anything, so one unknown offer
          // fails the whole report with the account untouched. Expired offers are accepted here,
          // unlike in `activate`, because they have been used already.
          book.takeReport(request.world, await openBook(request), request.body.offers);
          return {};
        }),
    );

    guarded.post<{ Body: { offers: { couponCode?: string }[] } }>(
      '/v6/customer/rewards/coupon/status',
      { schema: bodyWith({ offers: 'array' }) },
      async request => {
        // A coupon becomes REDEEMED once the register has scanned an activation with its code. A
        // code that matches no activation is reported as ACTIVE.
        const { activations } = await openBook(request);
        return {
          offerStatuses: request.body.offers.map(({ couponCode }) => ({
            couponCode,
            status: activations.some(one => one.isScanned && one.couponCode === couponCode) ? 'REDEEMED' : 'ACTIVE',
          })),
        };
      },
    );

    guarded.get('/v6/customer/rewards/games', async request => ({
      games: describeGames(request.world, await openBook(request), request),
    }));

    guarded.post<{ Body: { campaignId: string } }>(
      '/v6/customer/rewards/extra/activate',
      { schema: bodyWith({ campaignId: 'string' }) },
      async request => {
        // This is the account's own array, so the push below lasts. Opening the book also books
        // collected orders first, and they give no punches on a card that still has to be begun:
        // only what is booked afterwards counts for it.
        const { begunCards } = await openBook(request);
        if (!begunCards.includes(request.body.campaignId)) begunCards.push(request.body.campaignId);
        return { status: 'ACTIVATED' };
      },
    );

    guarded.post<{ Body: Selection }>('/v6/customerAccount/loyalty/offer/select', { schema: wish }, request =>
      answerOnce(request, async () => {
        const account = await openBook(request);
        const { world, body } = request;
        if (body.offerProductCategory === 'fuel') setFuelOfferAside(world, account, body);
        else book.putInBag(world, account, body);
        return {};
      }),
    );

    guarded.post<{ Body: Selection }>('/v6/customerAccount/loyalty/offer/deselect', { schema: wish }, request =>
      answerOnce(request, async () => {
        const account = await openBook(request);
        // For fuel the offer named in the body plays no part; whichever is set aside is released.
        if (request.body.offerProductCategory === 'fuel') releaseFuelOffer(account);
        else book.takeOutOfBag(account, request.body);
        return {};
      }),
    );
  });
}
