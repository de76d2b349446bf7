import { of, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { PlainLocalStorage } from '#/foundation/constants';
import * as crashReport from '#/foundation/crashReport';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import {
  getRewardsAction,
  getRewardsSuccessAction,
  loadRedeemedOffersAction,
  offlineRewardsSyncAction,
  type RedeemedOffer,
  type RewardsResponse,
  rewardInStoreRedemptionSuccessAction,
  setRedeemedRewardTimerStatusAction,
} from '#/state/actions/rewards/rewards';
import { deviceLocationPermissionSuccessAction, getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { getAllRedeemedOffersToBeSynced } from '#/state/reducers/rewards/redeemedRewards';
import { getAvailableBonusOffersCount, getRewardsAvailablePoints } from '#/state/reducers/rewards/rewards';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as service from '#/state/services/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { createGetRewardsEpic, createOfflineRewardsSyncEpic, keepRedeemedOffersEpic } from './rewards';

vi.mock('#/foundation/config', async importOriginal => ({
  ...(await importOriginal<typeof import('#/foundation/config')>()),
  FUEL_BURN_ENABLED: 'true',
}));

const refusal = { error: 'SE500', description: 'Down', messageDescription: 'Come back', displayType: 'Custom Dialog' };
const refuse = () => throwError(() => refusal);

const getPosition = vi.fn<typeof getCurrentPosition>();
const getRewards = vi.fn<typeof service.getUserRewards>();
const report = vi.fn<typeof service.offlineRewardsSync>();

beforeEach(() => {
  localStorage.clear();
  getPosition.mockReturnValue(of(undefined));
  getRewards.mockReturnValue(of({ httpStatus: 200, availablePoints: 1200 }));
  report.mockReturnValue(of({ httpStatus: 200 }));
});

const start = () =>
  startStore(
    createGetRewardsEpic(getPosition, getRewards),
    createOfflineRewardsSyncEpic(report),
    keepRedeemedOffersEpic,
  );
const typesOf = (actions: readonly { type: string }[]) => actions.map(({ type }) => type);

describe('a load of rewards', () => {
  it('keeps the answer for offline, all but its extras', async () => {
    const answer = { httpStatus: 200, availablePoints: 1200, bonusOffers: [{ title: 'Free refill' }] };
    getRewards.mockReturnValue(of({ ...answer, extras: [{ name: 'Coffee club' }] }));
    const { dispatch, getState } = start();
    dispatch(getRewardsAction(false, false, false));
    expect(getState().rewards).toMatchObject({ availablePoints: 1200, rewardExtras: [{ name: 'Coffee club' }] });
    await vi.waitFor(async () => expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_REWARDS)).toEqual(answer));
  });

  it.each([
    [true, true, false],
    [true, false, true],
    [false, true, true],
  ])('with location services %s and tobacco %s skips the position: %s', (isLocationOn, withTobacco, isSkipped) => {
    const { dispatch } = start();
    dispatch(deviceLocationPermissionSuccessAction(true, isLocationOn, 'granted'));
    dispatch(getRewardsAction(false, withTobacco, false));
    expect(getPosition).toHaveBeenLastCalledWith(isSkipped);
  });

  it.each([
    [false, ['GET_REWARDS_FAILURE ']],
    [true, ['HIDE_LOADING', 'GET_REWARDS_FAILURE ', 'OPEN_MODAL']],
  ])('that fails shows its error: %s', (shouldShowError, types) => {
    const { dispatch, dispatched, getState } = start();
    dispatch(getRewardsAction(false, false, false));
    getRewards.mockReturnValue(refuse());
    const before = dispatched.length;
    dispatch(getRewardsAction(shouldShowError, false, false));
    expect(typesOf(dispatched.slice(before + 1))).toEqual(types);
    expect(getState().rewards).toMatchObject({ availablePoints: 1200, isLoading: false });
  });

  it.each([undefined, null])('without a balance (%s) leaves the known one as it is', async availablePoints => {
    const { dispatch, dispatched, getState } = start();
    dispatch(getRewardsAction(false, false, false));
    await vi.waitFor(async () => expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_REWARDS)).toBeDefined());
    getRewards.mockReturnValue(of({ httpStatus: 200, availablePoints }));
    dispatch(getRewardsAction(false, false, false));
    expect(dispatched.at(-1)?.type).toBe('GET_REWARDS_FAILURE ');
    expect(getState().rewards.availablePoints).toBe(1200);
    expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_REWARDS)).toMatchObject({ availablePoints: 1200 });
  });

  it.each([
    [0, 1],
    [undefined, 0],
  ])('that takes the points from 1200 to %s is reported %i times', (availablePoints, times) => {
    const capture = vi.spyOn(crashReport, 'captureException');
    const { dispatch } = start();
    dispatch(getRewardsAction(false, false, false));
    getRewards.mockReturnValue(of({ httpStatus: 200, availablePoints }));
    dispatch(getRewardsAction(false, false, false));
    expect(capture).toHaveBeenCalledTimes(times);
  });
});

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
const activated = (offerId: string, hours: number, fields: RedeemedOffer = {}): RedeemedOffer => ({
  offerId,
  redemptionExpirationTime: inHours(hours),
  isSynced: false,
  isBonusOffer: false,
  ...fields,
});

const fries = activated('fries', 1, { points: 500 });
const coffee = activated('coffee', -1, { points: 350 });
const all = [fries, coffee, activated('told', -1, { isSynced: true }), activated('scanned', -1, { isScanned: true })];

const readKept = () => getEncryptedStoredData(PlainLocalStorage.REDEEMED_OFFERS);

describe('activated offers', () => {
  const startWith = (offers: RedeemedOffer[]) => {
    const store = start();
    store.dispatch(loadRedeemedOffersAction(offers));
    const sync = () => {
      const { activeRedeemedOffers, expiredNotSyncedRedeemedOffers } = store.getState().redeemedRewards;
      const entries = getAllRedeemedOffersToBeSynced(activeRedeemedOffers, expiredNotSyncedRedeemedOffers);
      store.dispatch(offlineRewardsSyncAction(entries, offers));
    };
    return { ...store, sync };
  };

  it('count while they last or wait for their report, and are kept in this order', async () => {
    expect(startWith(all).getState().redeemedRewards).toMatchObject({
      activeRedeemedOffers: [fries],
      expiredNotSyncedRedeemedOffers: [coffee],
      totalRedeemedNotSyncedPoints: 850,
    });
    await vi.waitFor(async () => expect(await readKept()).toEqual([coffee, fries]));
  });

  it('survive a report that fails, to be reported again', async () => {
    const { getState, sync } = startWith(all);
    const before = getState().redeemedRewards;
    report.mockReturnValueOnce(refuse());
    sync();
    expect(getState().redeemedRewards).toEqual({ ...before, error: refusal });
    expect(getState().modal.isActive).toBe(false);
    await vi.waitFor(async () => expect(await readKept()).toEqual([coffee, fries]));

    sync();
    expect(report.mock.calls[1]).toEqual(report.mock.calls[0]);
    const told = { ...fries, isSynced: true };
    expect(getState().redeemedRewards).toMatchObject({
      activeRedeemedOffers: [told],
      expiredNotSyncedRedeemedOffers: [],
      totalRedeemedNotSyncedPoints: 0,
      error: null,
    });
    await vi.waitFor(async () => expect(await readKept()).toEqual([told]));
  });

  it('stay when they were activated during the report', () => {
    const { dispatch, getState, sync } = startWith([coffee]);
    const bagel = activated('bagel', 1, { isSynced: true });
    report.mockImplementation(() => {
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
    // A later write has come through.
    dispatch(getRewardsAction(false, false, false));
    await vi.waitFor(async () => expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_REWARDS)).toBeDefined());
    expect(await readKept()).toEqual([fries]);
  });

  it('run out one by one, also two of a kind', () => {
    const first = { ...fries, redemptionTime: '2026-05-01T14:03:07-04:00' };
    const second = { ...fries, redemptionTime: '2026-05-01T14:20:00-04:00' };
    const { dispatch, getState } = startWith([first, second]);
    dispatch(setRedeemedRewardTimerStatusAction(second));
    const { activeRedeemedOffers } = getState().redeemedRewards;
    expect(activeRedeemedOffers.map(({ isTimerExpired }) => isTimerExpired === true)).toEqual([false, true]);
  });
});

describe('the rewards that are shown', () => {
  const answer: RewardsResponse = {
    availablePoints: -5,
    bonusOffers: [
      { userOfferId: 'u1', title: 'Free refill', couponRedemptionType: 'EVERGREEN' },
      { userOfferId: 'u2', title: 'Bagel', couponRedemptionType: 'SINGLE_USE' },
      { userOfferId: 'u3', title: 'Fuel', offerProductCategory: 'fuel' },
      { userOfferId: 'u4', title: 'Snuff', offerProductCategory: 'tobacco' },
    ],
    rewardStoreOffers: [{ pointsCategory: 350, offer: [{ offerId: 'coffee' }, { offerProductCategory: 'fuel' }] }],
  };

  it.each([
    ['online', true, true, ['Free refill', 'Bagel', 'Fuel'], 2],
    ['online without fuel rewards', false, true, ['Free refill', 'Bagel'], 1],
    ['offline', true, false, ['Free refill', 'Bagel'], 1],
  ])('%s leave out what can’t be used', (_, isFuelEnabled, isOnline, titles, storeOffers) => {
    const { dispatch, getState } = start();
    dispatch(getRewardsSuccessAction(answer, [], [], isFuelEnabled, isOnline));
    const { availablePoints, bonusOffers, rewardStoreOffers } = getState().rewards;
    expect(availablePoints).toBe(0);
    expect(bonusOffers.map(({ title }) => title)).toEqual(titles);
    expect(rewardStoreOffers.get('350')).toHaveLength(storeOffers);
  });

  it.each([
    ['spent offline', false, 700],
    ['of which the gateway knows', true, 1200],
  ])('don’t count points %s again', (_, isSynced, left) => {
    const { dispatch, getState } = start();
    dispatch(loadRedeemedOffersAction([{ ...fries, isSynced }]));
    dispatch(getRewardsSuccessAction({ availablePoints: 1200 }, [], [], true, true));
    const { rewards, redeemedRewards } = getState();
    expect(getRewardsAvailablePoints(rewards.availablePoints, redeemedRewards.totalRedeemedNotSyncedPoints)).toBe(left);
  });

  it('have the fuel offers as soon as the preferences allow them, though those come later', () => {
    const { dispatch, getState } = start();
    dispatch(getRewardsSuccessAction(answer, [], [], false, true));
    dispatch(
      getAppPreferenceSuccessAction({
        preferences: [{ preferenceCategory: 'rewards.fuel.burn.enabled', description: 'true' }],
      }),
    );
    expect(getState().rewards.bonusOffers.map(({ title }) => title)).toContain('Fuel');
    expect(getState().rewards.rewardStoreOffers.get('350')).toHaveLength(2);
  });

  it('begin with the activated ones, hide those that wait for their report, and count what works offline', () => {
    const used = activated('refill', 1, { userOfferId: 'gone', title: 'Used', isBonusOffer: true, isRedeemed: true });
    const waiting = activated('bagel', -1, { userOfferId: 'u2', isBonusOffer: true });
    const { dispatch, getState } = start();
    dispatch(getRewardsSuccessAction(answer, [used, { ...used, isBonusOffer: false }], [waiting], true, false));
    expect(getState().rewards.bonusOffers.map(({ title }) => title)).toEqual(['Used', 'Free refill']);
    expect(getAvailableBonusOffersCount(false, getState())).toBe(1);
  });
});
