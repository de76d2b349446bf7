import { expect, it, vi } from 'vitest';
import { startStore } from '#/state/store.testing';
import { getPointsText } from './spendablePoints';

it('writes a balance once, however often the screens ask for it', () => {
  const { rewards, redeemedRewards } = startStore().getState();
  const write = vi.spyOn(Number.prototype, 'toLocaleString');
  const answer = {
    rewardsResponse: {},
    activeRedeemedOffers: [],
    expiredNotSyncedRedeemedOffers: [],
    isRewardsFuelBurnEnabled: true,
    isAppOnline: true,
  };
  const askFor = (availablePoints: number) =>
    getPointsText({ rewards: { ...rewards, answer, availablePoints }, redeemedRewards });
  expect([1200, 1200, 1200, 700].map(askFor)).toEqual(['1,200', '1,200', '1,200', '700']);
  expect(write).toHaveBeenCalledTimes(2);
});
