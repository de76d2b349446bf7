import { expect, it } from 'vitest';
import { loadRedeemedOffersAction, rewardRedemptionSentAction } from '#/state/actions/rewards/redeemedOffer';
import { getAllRedeemedOffers, redeemedRewardsReducer } from './redeemedRewards';

it('takes a request for broken off that was on its way when the app was closed, and no other', () => {
  const openUntil = Date.now() + 60_000;
  const wish = (offerId: string) => ({ offerId, title: offerId, points: 350, openUntil, isUnderWay: true });
  const sent = redeemedRewardsReducer(undefined, rewardRedemptionSentAction(wish('now')));
  const read = redeemedRewardsReducer(sent, loadRedeemedOffersAction([wish('before'), wish('now')]));
  expect(getAllRedeemedOffers(read).map(({ title, isUnderWay }) => [title, isUnderWay])).toEqual([
    ['before', false],
    ['now', true],
  ]);
});
