import { of, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, PlainLocalStorage } from '#/foundation/constants';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  loadRedeemedOffersAction,
  offlineRewardsSyncAction,
  type RedeemedOffer,
  rewardInStoreRedemptionSuccessAction,
  setRedeemedRewardTimerStatusAction,
} from '#/state/actions/rewards/redeemedOffer';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { reloadRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import type { offlineRewardsSync } from '#/state/services/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { activated } from './offers.testing';
import { createOfflineRewardsSyncEpic, keepRedeemedOffersEpic, reportAgainEpic } from './redeemedOffers';

const report = vi.fn<typeof offlineRewardsSync>();

beforeEach(() => {
  localStorage.clear();
  report.mockReset().mockReturnValue(of({ httpStatus: 200 }));
});

const fries = activated('fries', 1, { points: 500 });
const coffee = activated('coffee', -1, { points: 350 });
const all = [fries, coffee, activated('told', -1, { isSynced: true }), activated('scanned', -1, { isScanned: true })];

const readKept = () => getEncryptedStoredData(PlainLocalStorage.REDEEMED_OFFERS);

function startWith(offers: RedeemedOffer[]) {
  const store = startStore(createOfflineRewardsSyncEpic(report), keepRedeemedOffersEpic, reportAgainEpic);
  store.dispatch(loadRedeemedOffersAction(offers));
  store.dispatch(getRewardsSuccessAction({ availablePoints: 1200 }, [], [], true, true));
  return { ...store, sync: () => store.dispatch(offlineRewardsSyncAction()) };
}

const refuse = (error: string) => throwError(() => ({ error, description: 'No' }));

describe('activated offers', () => {
  it('count while they last or wait for their report, and are kept in this order', async () => {
    expect(startWith(all).getState().redeemedRewards).toMatchObject({
      activeRedeemedOffers: [fries],
      expiredNotSyncedRedeemedOffers: [coffee],
      totalRedeemedNotSyncedPoints: 850,
    });
    await vi.waitFor(async () => expect(await readKept()).toEqual([coffee, fries]));
  });

  it('survive a report that fails, and are reported again in the same session', async () => {
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    const { dispatch, getState, sync } = startWith(all);
    dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
    report.mockReturnValueOnce(refuse('Error-0'));
    sync();
    expect(getSpendablePoints(getState())).toBe(350);
    await vi.waitFor(async () => expect(await readKept()).toEqual([coffee, fries]));

    vi.advanceTimersByTime(30_000);
    vi.useRealTimers();
    expect(report.mock.calls[1]).toEqual(report.mock.calls[0]);
    const told = { ...fries, isSynced: true };
    expect(getState().redeemedRewards).toMatchObject({
      activeRedeemedOffers: [told],
      expiredNotSyncedRedeemedOffers: [],
      totalRedeemedNotSyncedPoints: 0,
    });
    // The gateway has taken them off by now, whether it gets to say so or not.
    expect(getSpendablePoints(getState())).toBe(350);
    await vi.waitFor(async () => expect(await readKept()).toEqual([told]));
  });

  it('don’t wait for one that the gateway refuses, which gets its points back', () => {
    const { getState, sync } = startWith([fries, coffee]);
    report.mockImplementation(offers =>
      offers.some(({ offerId }) => offerId === 'fries') ? refuse('RO404') : of({ httpStatus: 200 }),
    );
    sync();
    expect(report.mock.calls.map(([offers]) => offers.length)).toEqual([2, 1, 1]);
    expect(getSpendablePoints(getState())).toBe(850);
    sync();
    expect(report).toHaveBeenCalledTimes(3);
  });

  it('stay when they were activated during the report, and are reported then', () => {
    const { dispatch, getState, sync } = startWith([coffee]);
    const bagel = activated('bagel', 1);
    report.mockImplementationOnce(() => {
      dispatch(rewardInStoreRedemptionSuccessAction(bagel));
      return of({ httpStatus: 200 });
    });
    sync();
    expect(getState().redeemedRewards.activeRedeemedOffers).toEqual([bagel]);
  });

  it('are not lost on the phone when they can’t be read there for once', async () => {
    const { dispatch } = startWith([fries]);
    await vi.waitFor(async () => expect(await readKept()).toEqual([fries]));
    dispatch(loadRedeemedOffersAction([]));
    await reloadRedeemedOffers();
    expect(await readKept()).toEqual([fries]);
  });

  it('run out one by one, also two of a kind', () => {
    const second = { ...fries, redemptionTime: '2026-05-01T14:20:00-04:00' };
    const { dispatch, getState } = startWith([fries, second]);
    dispatch(setRedeemedRewardTimerStatusAction(second));
    const { activeRedeemedOffers } = getState().redeemedRewards;
    expect(activeRedeemedOffers.map(({ isTimerExpired }) => isTimerExpired === true)).toEqual([false, true]);
  });
});
