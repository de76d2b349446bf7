import { readDate, UTC } from '#/foundation/dates';
import { trueNow } from '#/foundation/phoneClock';
import type { Offer } from '#/state/actions/rewards/redeemedOffer';
import type { RootState } from '#/state/storeRef';
import { isScannable } from './redeemedOffers';

const findEnd = ({ offerEndDate }: Offer) => readDate(offerEndDate ?? null, UTC).ms;

/** One without an end is never over. */
export const isOver = (offer: Offer) => findEnd(offer) <= trueNow().ms;

/** How long it takes until the first is over of what the customer is shown as good. */
export function findTimeToNextEnd({ rewards }: Pick<RootState, 'rewards'>): number {
  const { answer, bonusOffers, rewardStoreOffers } = rewards;
  const offers: Offer[] = [...bonusOffers, ...[...rewardStoreOffers.values()].flatMap(tier => tier ?? [])];
  const activated = (answer?.activeRedeemedOffers ?? []).filter(isScannable);
  const ends = [
    ...offers.map(findEnd),
    ...activated.map(({ redemptionExpirationTime }) => readDate(redemptionExpirationTime, UTC).ms),
  ];
  return Math.min(...ends.map(end => end - trueNow().ms).filter(left => left > 0));
}
