import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import type { RewardsResponse } from '#/state/actions/rewards/rewards';
import { getTotalSelectedPoints, type RedeemedOffers } from './redeemedOffers';

const isUnanswered = ({ isUnderWay }: RedeemedOffer) => !isUnderWay;

const isGone = ({ userOfferId }: RedeemedOffer, { bonusOffers }: RewardsResponse) =>
  !entriesOf(bonusOffers).some(offer => offer.userOfferId === userOfferId);

/**
 * Finds out what has become of activations whose answer was lost. A bonus offer is no longer there once it is activated; of any
 * other, nothing but its price in the balance tells, and that only while no other price is on its way.
 */
export function judgeRedemptions(open: RedeemedOffers, now: RewardsResponse) {
  const isBalanceClear = getTotalSelectedPoints(open.filter(({ isUnderWay }) => isUnderWay)) === 0;
  const judged = open.filter(offer => isUnanswered(offer) && (offer.isBonusOffer || isBalanceClear));
  let paid = 0;
  const isMade = (offer: RedeemedOffer) => {
    if (offer.isBonusOffer) return isGone(offer, now);
    const { points, pointsBefore = 0 } = offer;
    const price = points ?? 0;
    if ((now.availablePoints ?? 0) > pointsBefore - paid - price) return false;
    paid += price;
    return true;
  };
  // A low price is in the balance also where only a high one was paid.
  const dearestFirst = [...judged].sort((one, other) => (other.points ?? 0) - (one.points ?? 0));
  const made = dearestFirst.filter(isMade);
  const isOver = ({ openUntil = 0 }: RedeemedOffer) => Date.now() >= openUntil;
  return { made, notMade: judged.filter(offer => !made.includes(offer) && isOver(offer)) };
}

/** What is paid or given back besides says nothing of those that are still open. */
export const balanceOpenRedemptions = (offers: RedeemedOffers, spent: number): RedeemedOffers =>
  spent === 0
    ? offers
    : offers.map(offer =>
        offer.pointsBefore === undefined ? offer : { ...offer, pointsBefore: offer.pointsBefore - spent },
      );
