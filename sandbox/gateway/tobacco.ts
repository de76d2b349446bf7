/*
 * Serves the offers and extras for adults, lets offers be activated and sets how far an age is
 * proved. The customer routes pass requireAdult first, which refuses those who take no part, while
 * describeAdultProgramme simply adds nothing for them. An activation joins the customer's rewards
 * from findRewards, with the coupon code and barcode of its offer. Whether a store sells is
 * settled by its number alone.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { RewardsResponse } from '../../src/state/actions/rewards/rewards';
import type { TobaccoRewardsResponse } from '../../src/state/actions/tobacco/tobacco';
import { pictureOf } from '../addresses';
import { header } from '../headers';
import { bodyWith } from '../schema';
import { ServiceError } from '../serviceError';
import type { World } from '../world';
import { takesPart } from '../world/adultOffers';
import type { Customer } from '../world/customers';
import { findCustomer } from './controls';
import { requireCustomer } from './guards';
import { findRewards } from './rewards/book';
import { findNear } from './stores';

/** Two stores in three. */
const sellsToAdults = (storeNumber: string) => Number(storeNumber) % 3 !== 0;

function findStoreAround(request: FastifyRequest) {
  const [latitude, longitude] = ['VRK-latitude', 'VRK-longitude'].map(name => Number(header(request, name)));
  // A coordinate that is no number becomes NaN and counts as missing, and so does 0.
  if (!latitude || !longitude) return undefined;
  // Only the five nearest are asked: 01204 sells, as 1204 leaves 1 when divided by 3, while 00342
  // leaves 0 and doesn't. None among the five gives undefined.
  return findNear(request.world, latitude, longitude, 5).find(({ storeNumber }) => sellsToAdults(storeNumber));
}

/** What every answer with rewards says of the programme for adults; nothing to those who have no part in it. */
export function describeAdultProgramme(
  request: FastifyRequest,
  customer: Customer,
): Pick<RewardsResponse, 'tobaccoLoyalty' | 'availableAgeRestrictedExtraAndBonusOfferCount'> {
  if (!takesPart(customer)) return {};
  const { offers, extras } = request.world.adultOffers;
  // The count takes in offers and extras even when no selling store is near and the store number
  // is undefined.
  return {
    tobaccoLoyalty: { tobaccoOffersAvailable: true, locatedStoreNumber: findStoreAround(request)?.storeNumber },
    availableAgeRestrictedExtraAndBonusOfferCount: offers.length + extras.length,
  };
}

async function requireAdult(request: FastifyRequest) {
  const { customer } = await requireCustomer(request);
  if (takesPart(customer)) return customer;
  throw new ServiceError(403, 'TO403', {
    title: 'For Adults Only',
    description: 'These offers are for adults who have asked for them.',
  });
}

const HALF_AN_HOUR = 30 * 60 * 1000;

/**
 * Builds a new error for each throw, with the same answer for an unknown offer and a forgotten
 * activation.
 */
const gone = () => new ServiceError(404, 'RO404', { description: 'This offer is no longer there.' });

/**
 * An activation is good for half an hour. Whoever asks again within that time has it already; a forgetful gateway says that the
 * offer is gone.
 */
function activate(world: World, customer: Customer, offerId: string) {
  const offer = world.adultOffers.offers.find(one => one.offerId === offerId);
  if (!offer) throw gone();
  // A claimed age isn't enough here; offers of other owners, and those without eaivRequired, skip
  // this check.
  if (offer.offerOwner === 'RUVO' && offer.eaivRequired && !customer.hasProvedAge) {
    throw new ServiceError(403, 'TO403', { title: 'Please Verify Your Age', description: 'This offer asks for it.' });
  }
  const { activations } = findRewards(world, customer.customerId);
  // At 29:59 an activation still holds, at exactly 30:00 it no longer does.
  const isGood = ({ activatedAt }: { activatedAt: string }) => Date.now() - Date.parse(activatedAt) < HALF_AN_HOUR;
  // A scanned activation doesn't count, so the same offer can be activated again within the half
  // hour.
  if (activations.some(one => one.offerId === offerId && !one.isScanned && isGood(one))) {
    if (world.isForgetful) throw gone();
    // Returning without an error lets a repeated request succeed and adds no second activation.
    return;
  }
  const { couponCode, barcode } = offer;
  activations.push({ offerId, couponCode, barcode, activatedAt: new Date().toISOString(), isScanned: false });
}

/** The programme for adults: its offers and extras at a store that takes part. */
export function tobaccoRoutes(app: FastifyInstance) {
  /** How far the age of whoever signed in last is proved. */
  app.post<{ Body: { proof: 'none' | 'claimed' } }>(
    '/sandbox/age',
    { schema: bodyWith({ proof: 'string' }) },
    async ({ world, body: { proof } }) => {
      // hasProvedAge goes back to false whatever the proof, so a test starts from an age that is
      // at most claimed.
      Object.assign(findCustomer(world), { hasClaimedAge: proof === 'claimed', hasProvedAge: false });
      return {};
    },
  );

  app.get('/v6/customer/rewards/tobacco', async request => {
    const customer = await requireAdult(request);
    const { world } = request;
    // A store that doesn't sell gives empty lists and not a refusal.
    const isOpen = sellsToAdults(header(request, 'VRK-storeNumber') ?? '');
    // Swaps the inner picture for a URL made for this request and passes the other fields on.
    const withPicture = <Shown extends { picture: string }>({ picture, ...shown }: Shown) => ({
      ...shown,
      imageUrl: pictureOf(request, picture),
    });
    return {
      tobaccoOffers: (isOpen ? world.adultOffers.offers : []).map(offer => ({
        ...withPicture(offer),
        userOfferId: `${customer.customerId}-${offer.offerId}`,
        offerProductCategory: 'tobacco',
        redemptionChannels: ['IN_STORE'],
      })),
      extras: (isOpen ? world.adultOffers.extras : []).map(withPicture),
      grandfatheredCallToVerify: customer.hasClaimedAge === true && !customer.hasProvedAge,
    } satisfies TobaccoRewardsResponse;
  });

  app.put<{ Body: { offerId: string } }>(
    '/v6/customer/rewards/tobacco/redeem',
    { schema: bodyWith({ offerId: 'string' }) },
    async request => {
      // Arguments are evaluated first, so activate runs only once requireAdult has let the
      // customer through.
      activate(request.world, await requireAdult(request), request.body.offerId);
      return {};
    },
  );
}
