// What can be said of the offers that the customer has activated for a store.

import { OfferCouponRedemptionType } from '#/foundation/constants';
import { isExpiredDate } from '#/foundation/dateUtils';
import { isTimeTold, trueNow } from '#/foundation/phoneClock';
import type { Offer, RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import type { BonusOffer } from '#/state/actions/rewards/rewardOffer';

export type RedeemedOffers = readonly RedeemedOffer[];

const hasExpired = ({ redemptionExpirationTime }: RedeemedOffer) => isExpiredDate(redemptionExpirationTime ?? null);

/** The same offer can be activated more than once. */
export const isSameActivation = (one: RedeemedOffer, other: RedeemedOffer) =>
  one.offerId === other.offerId && one.redemptionTime === other.redemptionTime;

/** The list with some of them as they are now; whatever is new comes last. */
export const putOffers = (offers: RedeemedOffers, changed: RedeemedOffers): RedeemedOffers => [
  ...offers.map(offer => changed.find(one => isSameActivation(one, offer)) ?? offer),
  ...changed.filter(one => !offers.some(offer => isSameActivation(one, offer))),
];

type Named = Pick<Offer, 'userOfferId' | 'offerId'>;

/** A bonus offer was given to one customer; any other is the same for all. */
export const nameOffer = ({ userOfferId, offerId }: Named) => (userOfferId ? `own ${userOfferId}` : String(offerId));
export const isSameOffer = (one: Named, other: Named) => nameOffer(one) === nameOffer(other);

/** Whether a register still takes it. Its timer may have run out only because somebody has set the phone's clock. */
export const isScannable = (offer: RedeemedOffer) => !offer.isScanned && !hasExpired(offer);

/** The gateway was asked to book the offer, and nobody knows yet whether it has. */
export const isBookingOpen = ({ pointsBefore }: RedeemedOffer) => pointsBefore !== undefined;

/** An offer that was activated offline is the customer's in any case, whatever becomes of its report. */
const isInDoubt = (offer: RedeemedOffer) => isBookingOpen(offer) && offer.isSynced === true;

export const getOpenRedemptions = (offers: RedeemedOffers) =>
  offers.filter(offer => isInDoubt(offer) && !hasExpired(offer));

export const getActiveRedeemedOffers = (offers: RedeemedOffers) =>
  offers.filter(offer => !isInDoubt(offer) && !hasExpired(offer));

/** Leaves the expired offers that the gateway has yet to hear of; a scanned one has reached it through the store. */
export const removeExpiredSyncedScannedRewards = (offers: RedeemedOffers) =>
  offers.filter(offer => hasExpired(offer) && !offer.isSynced && !offer.isScanned);

/** Past their time, but only by a clock that somebody may have set: they aren't given up before an answer has told the time. */
export const getDoubtfulOffers = (offers: RedeemedOffers) =>
  isTimeTold() ? [] : offers.filter(offer => hasExpired(offer) && offer.isSynced && !offer.isScanned);

/** Bonus offers cost no points. */
export const getTotalSelectedPoints = (offers: RedeemedOffers) =>
  offers.filter(({ isBonusOffer }) => !isBonusOffer).reduce((total, { points }) => total + (points ?? 0), 0);

export const getTotalActiveNotSyncedPoint = (offers: RedeemedOffers) =>
  getTotalSelectedPoints(offers.filter(({ isSynced }) => !isSynced));

/** The gateway may still be at work on it. */
export const isBeingBooked = (offer: RedeemedOffer) =>
  isBookingOpen(offer) && (offer.isUnderWay === true || trueNow().ms < (offer.openUntil ?? 0));

/**
 * The balance tells whether an offer was booked, but not which one of two for the same points. So nothing else is asked for at
 * this price until the first is settled.
 */
export function isPriceInDoubt(offers: RedeemedOffers, offer: Offer, isOpen = isBookingOpen): boolean {
  const price = getTotalSelectedPoints([offer]);
  return price > 0 && offers.some(one => isOpen(one) && getTotalSelectedPoints([one]) === price);
}

/**
 * The offers that the gateway has yet to hear of. One that it may have booked already isn't reported again: it would be paid for
 * twice.
 */
export const getUnreportedOffers = (offers: RedeemedOffers) =>
  offers.filter(offer => !offer.isSynced && !isBookingOpen(offer) && !isPriceInDoubt(offers, offer));

/** A register takes each of them once; only the gateway knows whether one has. */
export const redeemedSingleUsedCoupons = (offers: RedeemedOffers | undefined) =>
  (offers ?? []).filter(({ couponRedemptionType }) => couponRedemptionType === OfferCouponRedemptionType.SINGLE_USE);

const getRedeemedBonusOffers = (offers: RedeemedOffers) => offers.filter(({ isBonusOffer }) => isBonusOffer === true);

/** Those that a register takes first, though an answer may lack them. Any other that was activated is hidden. */
export function getUnredeemedBonusOffers(
  active: RedeemedOffers,
  expiredNotSynced: RedeemedOffers,
  offers: readonly BonusOffer[],
): (BonusOffer | RedeemedOffer)[] {
  const activeBonusOffers = getRedeemedBonusOffers(active);
  const redeemed = [...activeBonusOffers, ...getRedeemedBonusOffers(expiredNotSynced)];
  const open = offers.filter(offer => !redeemed.some(one => isSameOffer(one, offer)));
  return [...activeBonusOffers.filter(isScannable), ...open];
}

export const getInStoreOffersCount = (offers: RedeemedOffers | undefined, offerId: Offer['offerId']) =>
  (offers ?? []).filter(offer => offer.offerId === offerId).length;
