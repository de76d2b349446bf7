/*
 * Turns the offers of an order reply into the rewards in the bag. `parseOffer` reads the general
 * part of each, and `toInBagOffer` adds what only an offer in the bag has.
 */
import { OfferMainType } from '#/foundation/constants';
import { entriesOf, type Sent } from '#/foundation/sent';
import { type GatewayOffer, type OfferId, parseOffer } from '#/state/actions/rewards/rewardOffer';

export type SentInBagOffer = GatewayOffer &
  Sent<{
    userOfferId: OfferId;
    isOfferInBag: boolean;
    countOfferInBag: number;
    points: number;
    /** "INAPPLICABLE" when nothing in the bag earns it. */
    applicability: string;
  }>;

/**
 * A `userOfferId` makes it a bonus offer, its lack a store offer; `isBonusOffer` goes by the same
 * test, so the two agree. The bag's own fields come after the spread and win over equal names.
 */
const toInBagOffer = ({
  userOfferId,
  isOfferInBag,
  countOfferInBag,
  points,
  applicability,
  ...sent
}: SentInBagOffer) => ({
  ...parseOffer(sent, userOfferId ? OfferMainType.BONUS_OFFER : OfferMainType.STORE_OFFER),
  userOfferId,
  isOfferInBag,
  countOfferInBag,
  points,
  applicability,
  isBonusOffer: Boolean(userOfferId),
  isSynced: true,
  isScanned: false,
  isTimerExpired: false,
});

/** A reward that the customer has put into the bag. */
export type InBagOffer = Readonly<ReturnType<typeof toInBagOffer>>;

/**
 * `entriesOf` has to come first: `toInBagOffer` destructures its argument and would throw on a
 * null entry.
 */
export const parseInBagOffers = ({ offers }: { offers?: readonly (SentInBagOffer | null)[] | null }): InBagOffer[] =>
  entriesOf(offers).map(toInBagOffer);
