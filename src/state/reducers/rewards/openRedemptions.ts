import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import type { RewardsResponse } from '#/state/actions/rewards/rewards';
import { getTotalSelectedPoints, type RedeemedOffers } from './redeemedOffers';

const isUnanswered = ({ isUnderWay }: RedeemedOffer) => !isUnderWay;

const isGone = ({ userOfferId }: RedeemedOffer, { bonusOffers }: RewardsResponse) =>
  !entriesOf(bonusOffers).some(offer => offer.userOfferId === userOfferId);

/** None of them, each of them, and all that can go together. */
const chooseFrom = ([first, ...others]: RedeemedOffers): RedeemedOffers[] =>
  first ? chooseFrom(others).flatMap(choice => [choice, [first, ...choice]]) : [[]];

/** Those of them whose prices come nearest to what is missing: points that were earned since may hide a part of it. */
function findPaid(bought: RedeemedOffers, { availablePoints }: RewardsResponse): RedeemedOffers {
  const missing = Math.max(...bought.map(({ pointsBefore = 0 }) => pointsBefore)) - (availablePoints ?? 0);
  const isNearer = (one: RedeemedOffers, other: RedeemedOffers) =>
    Math.abs(getTotalSelectedPoints(one) - missing) < Math.abs(getTotalSelectedPoints(other) - missing);
  return chooseFrom(bought).reduce((best, choice) => (isNearer(choice, best) ? choice : best));
}

/**
 * Finds out what has become of activations whose answer was lost. A bonus offer is no longer there once it is activated; of any
 * other, nothing but its price in the balance tells, and that only while no other price is on its way.
 */
export function judgeRedemptions(open: RedeemedOffers, now: RewardsResponse, isReportOpen = false) {
  const isBalanceClear = !isReportOpen && getTotalSelectedPoints(open.filter(({ isUnderWay }) => isUnderWay)) === 0;
  const given = open.filter(offer => isUnanswered(offer) && offer.isBonusOffer);
  const bought = isBalanceClear ? open.filter(offer => isUnanswered(offer) && !offer.isBonusOffer) : [];
  const made = [...given.filter(offer => isGone(offer, now)), ...findPaid(bought, now)];
  const isOver = ({ openUntil = 0 }: RedeemedOffer) => trueNow().ms >= openUntil;
  return { made, notMade: [...given, ...bought].filter(offer => !made.includes(offer) && isOver(offer)) };
}

/** What is paid or given back besides says nothing of those that are still open. */
export const balanceOpenRedemptions = (offers: RedeemedOffers, spent: number): RedeemedOffers =>
  spent === 0
    ? offers
    : offers.map(offer =>
        offer.pointsBefore === undefined ? offer : { ...offer, pointsBefore: offer.pointsBefore - spent },
      );
