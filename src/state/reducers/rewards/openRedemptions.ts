import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import type { RewardsResponse } from '#/state/actions/rewards/rewards';
import { getTotalSelectedPoints, isOpen, type RedeemedOffers } from './redeemedOffers';

const isUnanswered = ({ isUnderWay }: RedeemedOffer) => !isUnderWay;

/** Where all the others are gone as well, the list has come without them, and tells nothing. */
function isGone({ userOfferId, offersBefore = 1 }: RedeemedOffer, { bonusOffers }: RewardsResponse) {
  const left = entriesOf(bonusOffers);
  const isTold = left.length > 0 || offersBefore <= 1;
  return isTold && !left.some(offer => offer.userOfferId === userOfferId);
}

/** None of them, each of them, and all that can go together. */
const chooseFrom = ([first, ...others]: RedeemedOffers): RedeemedOffers[] =>
  first ? chooseFrom(others).flatMap(choice => [choice, [first, ...choice]]) : [[]];

/** The least of them that accounts for what is missing: points that were earned since may hide a part of it. */
function findPaid(bought: RedeemedOffers, { availablePoints }: RewardsResponse): RedeemedOffers {
  const missing = Math.max(...bought.map(({ pointsBefore = 0 }) => pointsBefore)) - (availablePoints ?? 0);
  const choices = chooseFrom(bought).sort((one, other) => getTotalSelectedPoints(one) - getTotalSelectedPoints(other));
  return choices.find(choice => getTotalSelectedPoints(choice) >= missing) ?? bought;
}

/**
 * Finds out what the gateway has booked of that whose answer was lost. A bonus offer is no longer there once it is activated; of
 * any other, nothing but its price in the balance tells, and that only while no other price is on its way.
 */
export function judgeRedemptions(offers: RedeemedOffers, now: RewardsResponse) {
  const open = offers.filter(isOpen);
  const isBalanceClear = getTotalSelectedPoints(open.filter(({ isUnderWay }) => isUnderWay)) === 0;
  const given = open.filter(offer => isUnanswered(offer) && offer.isBonusOffer);
  const bought = isBalanceClear ? open.filter(offer => isUnanswered(offer) && !offer.isBonusOffer) : [];
  // Of one that was refused, nothing but its very price tells otherwise.
  const isPossible = ({ isRefused, points, pointsBefore = 0 }: RedeemedOffer) =>
    !isRefused || now.availablePoints === pointsBefore - (points ?? 0);
  const paid = findPaid(bought.filter(isPossible), now);
  const found = [...given.filter(offer => isGone(offer, now)), ...paid];

  const isOver = ({ openUntil = 0 }: RedeemedOffer) => trueNow().ms >= openUntil;
  const rest = [...given, ...bought].filter(offer => !found.includes(offer) && isOver(offer));
  // What isn't found to be booked is reported again, by itself. Only a balance that hasn't moved proves that it can be.
  const isDoubtful = ({ isSynced, isBonusOffer, pointsBefore = 0 }: RedeemedOffer) =>
    !isSynced && !isBonusOffer && now.availablePoints !== pointsBefore - getTotalSelectedPoints(paid);
  return { made: [...found, ...rest.filter(isDoubtful)], notMade: rest.filter(offer => !isDoubtful(offer)) };
}

/** What is paid or given back besides says nothing of those that are still open. */
export const balanceOpenRedemptions = (offers: RedeemedOffers, spent: number): RedeemedOffers =>
  spent === 0
    ? offers
    : offers.map(offer =>
        offer.pointsBefore === undefined ? offer : { ...offer, pointsBefore: offer.pointsBefore - spent },
      );
