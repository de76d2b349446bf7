import { OfferSubType } from '#/foundation/constants';
import { entriesOf } from '#/foundation/sent';
import type { Offer, RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { parseBonusOffers, parseRewardStoreOffers, type RewardStoreOffers } from '#/state/actions/rewards/rewardOffer';
import type { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { isOver } from './offerEnds';
import {
  getTotalSelectedPoints,
  getUnredeemedBonusOffers,
  isSameOffer,
  isScannable,
  type RedeemedOffers,
} from './redeemedOffers';

/** All that came, and what decides on what of it is listed. */
export type Answer = Omit<ReturnType<typeof getRewardsSuccessAction>, 'type'>;

/** Fuel offers are claimed at the gateway, so that they are of no use without it. */
const isFuelShown = ({ isRewardsFuelBurnEnabled, isAppOnline }: Answer) => isRewardsFuelBurnEnabled && isAppOnline;

/** Activated tobacco offers have a place of their own. */
const filterRedeemedTobaccoOffers = <Offer extends RedeemedOffer>(offers: readonly Offer[]) =>
  offers.filter(({ offerSubType }) => offerSubType !== OfferSubType.TOBACCO);

function listBonusOffers(answer: Answer) {
  const { rewardsResponse, activeRedeemedOffers, expiredNotSyncedRedeemedOffers } = answer;
  const offers = parseBonusOffers(rewardsResponse?.bonusOffers).filter(
    offer => (isFuelShown(answer) || !offer.isFuelOffer) && !isOver(offer),
  );
  return filterRedeemedTobaccoOffers(
    getUnredeemedBonusOffers(activeRedeemedOffers, expiredNotSyncedRedeemedOffers, offers),
  );
}

function listStoreOffers(answer: Answer): RewardStoreOffers {
  const ready = answer.activeRedeemedOffers.filter(isScannable);
  const isListed = (offer: Offer) => (isFuelShown(answer) || !offer.isFuelOffer) && !isOver(offer);
  const offers = parseRewardStoreOffers(answer.rewardsResponse?.rewardStoreOffers, ready);
  return new Map([...offers].map(([price, tier]) => [price, tier?.filter(isListed)]));
}

const readBalance = ({ rewardsResponse: sent }: Answer) =>
  sent ? sent.availablePoints && Math.max(0, sent.availablePoints) : 0;

/** What of it the customer has, as things stand now. */
export const describeAnswer = (answer: Answer) => ({
  availablePoints: readBalance(answer),
  bonusOffers: listBonusOffers(answer),
  rewardStoreOffers: listStoreOffers(answer),
});

/** Takes off what the gateway has booked by now. Its next answer says the same, but may be long in coming. */
export function spend({ rewardsResponse: sent }: Answer, points: number): Pick<Answer, 'rewardsResponse'> {
  if (typeof sent?.availablePoints !== 'number') return { rewardsResponse: sent };
  return { rewardsResponse: { ...sent, availablePoints: sent.availablePoints - points } };
}

/** The same for what was activated. A bonus offer is gone then. */
export function book(answer: Answer, offers: RedeemedOffers): Pick<Answer, 'rewardsResponse'> {
  const { rewardsResponse: sent } = spend(answer, getTotalSelectedPoints(offers));
  if (!sent) return { rewardsResponse: sent };
  const bonusOffers = entriesOf(sent.bonusOffers).filter(offer => !offers.some(used => isSameOffer(used, offer)));
  return { rewardsResponse: { ...sent, bonusOffers } };
}
