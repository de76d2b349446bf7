import { beforeEach, expect, it, vi } from 'vitest';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { setAppDidLoadFlagAction, setRewardsCircuitBreakerAction } from '#/state/actions/session/session';
import { serve, startStore } from '#/state/store.testing';
import { tryAgain } from './tryAgain';

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers({ now: new Date('2025-05-02T10:00:00Z') });
  return () => vi.useRealTimers();
});

const activated: RedeemedOffer = {
  offerId: 'coffee',
  isSynced: false,
  redemptionExpirationTime: '2025-05-02T10:30:00Z',
};

type Case = { status: number; didAppLoad?: boolean; isRewardsAvailable?: boolean; offers?: RedeemedOffer[] };

function press({ status, didAppLoad = true, isRewardsAvailable = true, offers = [activated] }: Case) {
  serve(() => ({ status }));
  const { dispatch, dispatched } = startStore();
  if (didAppLoad) dispatch(setAppDidLoadFlagAction());
  if (!isRewardsAvailable) dispatch(setRewardsCircuitBreakerAction('open'));
  dispatch(loadRedeemedOffersAction(offers));
  dispatched.length = 0;
  tryAgain();
  return { types: () => dispatched.map(({ type }) => type) };
}

it('reports the offers that were activated meanwhile, and uncovers the app when it has had time to change', async () => {
  const { types } = press({ status: 204 });
  await vi.advanceTimersByTimeAsync(1400);
  expect(types()).toEqual(['SHOW_LOADING', 'SET_ONLINE', 'OFFLINE_REWARDS_SYNC']);
  await vi.advanceTimersByTimeAsync(200);
  expect(types().at(-1)).toBe('HIDE_LOADING');
});

it.each<[string, Case, string[]]>([
  ['nothing to report', { status: 204, offers: [] }, ['SET_ONLINE']],
  ['an app that was started offline', { status: 204, didAppLoad: false }, ['SET_ONLINE']],
  ['rewards out of order', { status: 204, isRewardsAvailable: false }, ['SET_ONLINE']],
  ['the log-in page of some network', { status: 200 }, []],
  ['no answer', { status: 0 }, []],
])('goes no further than it can with %s', async (_, situation, actions) => {
  const { types } = press(situation);
  await vi.advanceTimersByTimeAsync(2000);
  expect(types()).toEqual(['SHOW_LOADING', ...actions, 'HIDE_LOADING']);
});
