/*
 * Checks what happens to offers that were activated without a network: how they count in the
 * state, how they are kept on the phone, and how they are reported until the gateway has settled
 * them. startWith runs the three epics together over a balance of 1200 points, and the stubbed
 * report decides whether the gateway takes the offers. Writing to the phone is asynchronous, so
 * what is kept is polled for. Storage, the clock comparison and the stub outlive a test and are
 * reset before each one.
 */
import { of, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, PlainLocalStorage } from '#/foundation/constants';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { setOnlineAction } from '#/state/actions/app/network';
import { getCheckoutDetailsSuccessAction, parseCheckoutDetails } from '#/state/actions/pay/checkoutDetails';
import {
  loadRedeemedOffersAction,
  offlineRewardsSyncAction,
  type RedeemedOffer,
  rewardInStoreRedemptionSuccessAction,
  setRedeemedRewardTimerStatusAction,
} from '#/state/actions/rewards/redeemedOffer';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { initializeSuccessAction } from '#/state/actions/session/appStart';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { reloadRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import type { offlineRewardsSync } from '#/state/services/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { activated } from './offers.testing';
import { createOfflineRewardsSyncEpic, keepRedeemedOffersEpic, reportAgainEpic } from './redeemedOffers';

const report = vi.fn<typeof offlineRewardsSync>();

beforeEach(() => {
  localStorage.clear();
  // The comparison with the true time is held outside the store. Without this, the two hours by
  // which a test below moves the clock would carry over into the next one.
  comparePhoneClock(new Date().toUTCString());
  report.mockReset().mockReturnValue(of({ httpStatus: 200 }));
});

/**
 * The fries have an hour left and the coffee ended an hour ago; neither has been reported, so both
 * hold their points: 500 + 350 = 850.
 */
const fries = activated('fries', 1, { points: 500 });
const coffee = activated('coffee', -1, { points: 350 });
/**
 * The last two have ended and are either reported or scanned, so they count nowhere and aren't
 * kept.
 */
const all = [fries, coffee, activated('told', -1, { isSynced: true }), activated('scanned', -1, { isScanned: true })];

const readKept = () => getEncryptedStoredData(PlainLocalStorage.REDEEMED_OFFERS);

/**
 * The offers are loaded before the balance arrives, so the points are reckoned with both in place.
 */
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
    // The coffee comes first here though the list above starts with the fries: the offer that has
    // ended and still waits for its report is kept ahead of the active one.
    await vi.waitFor(async () => expect(await readKept()).toEqual([coffee, fries]));
  });

  it('survive a report that a session which had ended lets not through, and are reported again', async () => {
    // Only the interval is faked, so the half minute of reportAgainEpic can be skipped while
    // promises and the polling go on in real time.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    const { dispatch, getState, sync } = startWith([fries]);
    // reportAgainEpic asks only while the network is known to be there.
    dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
    report.mockReturnValueOnce(refuse('SE403'));
    sync();
    await vi.waitFor(() => expect(getState().redeemedRewards.error).toMatchObject({ error: 'SE403' }));
    // The fries still hold their 500 points after the failed report: 1200 - 500 = 700.
    expect(getSpendablePoints(getState())).toBe(700);

    // One tick of the interval brings the second report, which the stub answers with its standing
    // 200.
    vi.advanceTimersByTime(30_000);
    vi.useRealTimers();
    const told = { ...fries, isSynced: true };
    await vi.waitFor(() => expect(getState().redeemedRewards.activeRedeemedOffers).toEqual([told]));
    expect(report).toHaveBeenCalledTimes(2);
    expect(getState().redeemedRewards.totalRedeemedNotSyncedPoints).toBe(0);
    // The gateway has taken them off by now, whether it gets to say so or not.
    expect(getSpendablePoints(getState())).toBe(700);
    await vi.waitFor(async () => expect(await readKept()).toEqual([told]));
  });

  it.each([
    ['', 'RO404'],
    [', be it without a word', 'Error-413'],
  ])('get their points back where the gateway refuses them%s, and aren’t reported again', async (_, error) => {
    const { getState, sync } = startWith([fries]);
    report.mockReturnValue(refuse(error));
    sync();
    // A refusal of a single offer settles it: explain marks it as reported though it was never
    // booked, and its 500 points are free again.
    await vi.waitFor(() => expect(getSpendablePoints(getState())).toBe(1200));
    // Nothing is left to report now, so this sync succeeds without a call to the gateway.
    sync();
    await vi.waitFor(async () => expect(await readKept()).toMatchObject([{ isSynced: true }]));
    expect(report).toHaveBeenCalledTimes(1);
  });

  it('are told to the gateway though another one is never let in', async () => {
    const { getState, sync } = startWith([coffee, fries]);
    // Any report that contains the coffee fails, so the fries get through only when they are sent
    // alone.
    report.mockImplementation(offers =>
      offers.some(({ offerId }) => offerId === coffee.offerId) ? refuse('ME4003') : of({ httpStatus: 200 }),
    );
    // The first report takes both and fails. From then on chooseNext sends one at a time, the
    // longest waiting first, so three rounds are enough for the fries to have their turn whichever
    // goes first.
    for (const times of [1, 2, 3]) {
      sync();
      await vi.waitFor(() => expect(report).toHaveBeenCalledTimes(times));
      // The next sync has to start from what this one has noted, as chooseNext goes by openUntil.
      await vi.waitFor(() => expect(getState().redeemedRewards.isLoading).toBe(false));
    }
    expect(getState().redeemedRewards.activeRedeemedOffers).toMatchObject([{ offerId: fries.offerId, isSynced: true }]);
    expect(getState().redeemedRewards.expiredNotSyncedRedeemedOffers).toMatchObject([{ offerId: coffee.offerId }]);
  });

  it('stay when they were activated during the report, and are reported then', async () => {
    const { dispatch, getState, sync } = startWith([coffee]);
    const bagel = activated('bagel', 1);
    // The bagel is activated after the list for this report was drawn up. The success names only
    // the offers that were sent, so the bagel must stay unreported.
    report.mockImplementationOnce(() => {
      dispatch(rewardInStoreRedemptionSuccessAction(bagel));
      return of({ httpStatus: 200 });
    });
    sync();
    await vi.waitFor(() => expect(getState().redeemedRewards.activeRedeemedOffers).toEqual([bagel]));
    expect(getState().redeemedRewards.expiredNotSyncedRedeemedOffers).toEqual([]);
  });

  it('are not lost on the phone when they can’t be read there for once', async () => {
    const { dispatch } = startWith([fries]);
    await vi.waitFor(async () => expect(await readKept()).toEqual([fries]));
    // An empty list clears the state but doesn't pass the filter of keepRedeemedOffersEpic, so the
    // fries on the phone aren't overwritten.
    dispatch(loadRedeemedOffersAction([]));
    await reloadRedeemedOffers();
    expect(await readKept()).toEqual([fries]);
  });

  it.each([
    ['at the start', initializeSuccessAction({ authorized: true }), [activated('told', 1, { isSynced: true })]],
    ['on Scan', getCheckoutDetailsSuccessAction(parseCheckoutDetails({})), []],
  ])(
    'come back once an answer has told the time %s, though the clock was set past their end before',
    async (_, answer, others) => {
      const now = new Date();
      // The fries were made by the real clock with one hour left. With the phone two hours ahead,
      // they seem to have ended an hour ago.
      vi.useFakeTimers({ toFake: ['Date'], now: now.getTime() + 2 * 3_600_000 });
      const { dispatch, getState } = startWith([fries, ...others]);
      // This end is reckoned from the wrong clock, one hour after the phone's time, so the bagel
      // alone counts as active.
      dispatch(rewardInStoreRedemptionSuccessAction(activated('bagel', 1)));
      expect(getState().redeemedRewards.activeRedeemedOffers).toMatchObject([{ offerId: 'bagel' }]);
      // Offers that seem to have ended must still be kept, or there would be nothing to bring
      // back.
      await vi.waitFor(async () => expect(await readKept()).toHaveLength(2 + others.length));

      // The true time is noted first and the answer dispatched after it, since the state sorts the
      // offers anew only when an action reaches it.
      comparePhoneClock(now.toUTCString());
      dispatch(answer);
      vi.useRealTimers();
      expect(getState().redeemedRewards.activeRedeemedOffers).toMatchObject([fries, { offerId: 'bagel' }, ...others]);
    },
  );

  it('run out one by one, also two of a kind', () => {
    // The two share an offerId and differ only in when they were activated, so the timer must find
    // its offer by that time as well.
    const second = { ...fries, redemptionTime: '2026-05-01T14:20:00-04:00' };
    const { dispatch, getState } = startWith([fries, second]);
    dispatch(setRedeemedRewardTimerStatusAction(second));
    const { activeRedeemedOffers } = getState().redeemedRewards;
    expect(activeRedeemedOffers.map(({ isTimerExpired }) => isTimerExpired === true)).toEqual([false, true]);
  });
});
