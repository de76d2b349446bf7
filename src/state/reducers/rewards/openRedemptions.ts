import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import type { RewardsResponse } from '#/state/actions/rewards/rewards';
import { getTotalSelectedPoints, isBookingOpen, isSameOffer, type RedeemedOffers } from './redeemedOffers';

const isUnanswered = ({ isUnderWay }: RedeemedOffer) => !isUnderWay;

/** Whether a bonus offer has left the customer's list. A list that is suddenly empty proves nothing. */
function isGone(wish: RedeemedOffer, { bonusOffers }: RewardsResponse) {
  const left = entriesOf(bonusOffers);
  const isTold = left.length > 0 || (wish.offersBefore ?? 1) <= 1;
  return isTold && !left.some(offer => isSameOffer(offer, wish));
}

const findBalanceBefore = (bought: RedeemedOffers) => Math.max(...bought.map(({ pointsBefore = 0 }) => pointsBefore));

/** A balance that is suddenly 0 proves nothing either, unless the offers cost all that there was. */
const isBalanceTold = (bought: RedeemedOffers, { availablePoints }: RewardsResponse) =>
  (availablePoints ?? 0) > 0 || getTotalSelectedPoints(bought) >= findBalanceBefore(bought);

/** Every choice of the offers, from none of them to all. */
const chooseFrom = ([first, ...others]: RedeemedOffers): RedeemedOffers[] =>
  first ? chooseFrom(others).flatMap(choice => [choice, [first, ...choice]]) : [[]];

/** The cheapest choice of offers that accounts for the missing points: points that were earned since may hide a part of them. */
function findPaid(bought: RedeemedOffers, { availablePoints }: RewardsResponse): RedeemedOffers {
  const missing = findBalanceBefore(bought) - (availablePoints ?? 0);
  const choices = chooseFrom(bought).sort((one, other) => getTotalSelectedPoints(one) - getTotalSelectedPoints(other));
  return choices.find(choice => getTotalSelectedPoints(choice) >= missing) ?? bought;
}

/**
 * Finds out which activations the gateway has booked, though their answers were lost. A bonus offer leaves the customer's list
 * once it is activated. Any other offer shows in the balance alone, if the answer has one, and only while no other price is on its way.
 */
export function judgeRedemptions(offers: RedeemedOffers, now: RewardsResponse, openChoices: RedeemedOffers = []) {
  const open = offers.filter(isBookingOpen);
  const isBalanceClear =
    typeof now.availablePoints === 'number' &&
    getTotalSelectedPoints([...openChoices, ...open.filter(({ isUnderWay }) => isUnderWay)]) === 0;
  const given = open.filter(offer => isUnanswered(offer) && offer.isBonusOffer);
  const priced = open.filter(offer => isUnanswered(offer) && !offer.isBonusOffer);
  const isTold = ({ isRefused }: RedeemedOffer) => isRefused || isBalanceTold(priced, now);
  const bought = isBalanceClear ? priced.filter(isTold) : [];
  // An offer that was refused counts as booked only if exactly its price is missing.
  const isPossible = ({ isRefused, points, pointsBefore = 0 }: RedeemedOffer) =>
    !isRefused || now.availablePoints === pointsBefore - (points ?? 0);
  const paid = findPaid(bought.filter(isPossible), now);
  const found = [...given.filter(offer => isGone(offer, now)), ...paid];

  const isOver = ({ openUntil = 0 }: RedeemedOffer) => trueNow().ms >= openUntil;
  const rest = [...given, ...bought].filter(offer => !found.includes(offer) && isOver(offer));
  // What counts as not booked is reported again, and paid for. Only a balance that hasn't moved proves that it wasn't paid for
  // before.
  const isDoubtful = ({ isSynced, isBonusOffer, pointsBefore = 0 }: RedeemedOffer) =>
    !isSynced && !isBonusOffer && now.availablePoints !== pointsBefore - getTotalSelectedPoints(paid);
  return { made: [...found, ...rest.filter(isDoubtful)], notMade: rest.filter(offer => !isDoubtful(offer)) };
}

/**
 * Moves the noted balances by what something else has cost or given back. Otherwise that would hide the price of an open offer,
 * or be taken for it.
 */
export const balanceOpenRedemptions = (offers: RedeemedOffers, spent: number): RedeemedOffers =>
  spent === 0
    ? offers
    : offers.map(offer =>
        offer.pointsBefore === undefined ? offer : { ...offer, pointsBefore: offer.pointsBefore - spent },
      );
