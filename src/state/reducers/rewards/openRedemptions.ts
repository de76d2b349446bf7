import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import type { RewardsResponse } from '#/state/actions/rewards/rewards';
import type { RedeemedOffers } from './redeemedOffers';

const isGone = ({ userOfferId }: RedeemedOffer, { bonusOffers }: RewardsResponse) =>
  !entriesOf(bonusOffers).some(offer => offer.userOfferId === userOfferId);

/**
 * Finds out which activations the gateway has made though its answer was lost. A bonus offer is then no longer there; of any
 * other, nothing but its price in the balance tells.
 */
export function findMadeRedemptions(open: RedeemedOffers, now: RewardsResponse): RedeemedOffers {
  let paid = 0;
  return open.filter(offer => {
    if (offer.isBonusOffer) return isGone(offer, now);
    const { points, pointsBefore = 0 } = offer;
    const price = points ?? 0;
    if ((now.availablePoints ?? 0) > pointsBefore - paid - price) return false;
    paid += price;
    return true;
  });
}
