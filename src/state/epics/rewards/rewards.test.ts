import { of, Subject, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, PlainLocalStorage } from '#/foundation/constants';
import * as crashReport from '#/foundation/crashReport';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  getRewardsAction,
  getRewardsFailureAction,
  getRewardsSuccessAction,
  type RewardsResponse,
  rewardInStoreRedemptionSuccessAction,
} from '#/state/actions/rewards/rewards';
import {
  deviceLocationPermissionSuccessAction,
  getAppPreferenceSuccessAction,
  initializeSuccessAction,
} from '#/state/actions/session/session';
import { getAvailableBonusOffersCount } from '#/state/reducers/rewards/rewards';
import { getPointsText, getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as service from '#/state/services/rewards/rewards';
import { startStore, startStoreAt } from '#/state/store.testing';
import { activated } from './offers.testing';
import { askAroundPhoneEpic, createGetRewardsEpic, keepSpentRewardsEpic } from './rewards';

vi.mock('#/foundation/config', async importOriginal => ({
  ...(await importOriginal<typeof import('#/foundation/config')>()),
  FUEL_BURN_ENABLED: 'true',
}));

const refusal = { error: 'SE500', description: 'Down', messageDescription: 'Come back', displayType: 'Custom Dialog' };
const refuse = () => throwError(() => refusal);

const getPosition = vi.fn<typeof getCurrentPosition>();
const getRewards = vi.fn<typeof service.getUserRewards>();

beforeEach(() => {
  localStorage.clear();
  getPosition.mockReturnValue(of(undefined));
  getRewards.mockReturnValue(of({ httpStatus: 200, availablePoints: 1200 }));
});

const start = () => startStore(createGetRewardsEpic(getPosition, getRewards), keepSpentRewardsEpic);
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

  it('does without a position that doesn’t come in time', () => {
    getPosition.mockReturnValue(refuse());
    const { dispatch, getState } = start();
    dispatch(getRewardsAction(false, true, false));
    expect(getState().rewards.availablePoints).toBe(1200);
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
    ['once, after the first points,', true, [true, false, true]],
    ['never', false, [true, true]],
  ])('asks by itself %s where the phone is, if that may be known: %s', (_, isLocationOn, skips) => {
    vi.useFakeTimers();
    getPosition.mockClear();
    const { dispatch } = startStore(createGetRewardsEpic(getPosition, getRewards), askAroundPhoneEpic);
    dispatch(deviceLocationPermissionSuccessAction(true, isLocationOn, 'granted'));
    dispatch(initializeSuccessAction({ authorized: true }));
    for (const _load of [1, 2]) {
      dispatch(getRewardsAction(false, false, false));
      vi.advanceTimersByTime(60_000);
    }
    expect(getPosition.mock.calls).toEqual(skips.map(isSkipped => [isSkipped]));
    vi.useRealTimers();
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

  it('that fails once the customer has gone on leaves them alone', () => {
    const place = { index: 0, routes: ['Rewards', 'Home'].map(name => ({ routeName: name, key: name })) };
    const { dispatch, getState } = startStoreAt(place, createGetRewardsEpic(getPosition, getRewards));
    dispatch(getRewardsAction(false, false, false));
    const answer = new Subject<never>();
    getRewards.mockReturnValue(answer);
    dispatch(getRewardsAction(true, true, true));
    place.index = 1;
    answer.error(refusal);
    expect(getState().modal.isActive).toBe(false);
  });

  it.each([
    ['nothing is known yet', []],
    ['only what the phone has kept is known', [getRewardsSuccessAction({ availablePoints: 5 }, [], [], false, false)]],
  ])('that fails while %s leaves it to the page to say so', (_, before) => {
    const { dispatch, dispatched } = start();
    for (const action of before) dispatch(action);
    getRewards.mockReturnValue(refuse());
    dispatch(getRewardsAction(true, true, true));
    expect(typesOf(dispatched.slice(before.length + 1))).toEqual(['GET_REWARDS_FAILURE ']);
  });

  it.each([undefined, null])(
    'without a balance (%s) shows what there is, and the balance that was known',
    async balance => {
      const bonusOffers = [{ userOfferId: 'u1', title: 'Free refill' }];
      const { dispatch, getState } = start();
      const load = (availablePoints?: number | null) => {
        getRewards.mockReturnValue(of({ httpStatus: 200, availablePoints, bonusOffers }));
        dispatch(getRewardsAction(false, false, false));
        return { ...getState().rewards, text: getPointsText(getState()) };
      };
      expect(load(balance)).toMatchObject({ availablePoints: undefined, text: '–', bonusOffers, error: null });
      load(1200);
      expect(load(balance)).toMatchObject({ availablePoints: 1200, text: '1,200' });
      await vi.waitFor(async () =>
        expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_REWARDS)).toMatchObject({ availablePoints: 1200 }),
      );
    },
  );

  it('that says nothing at all leaves everything as it is', () => {
    const bonusOffers = [{ userOfferId: 'u1', title: 'Free refill' }];
    getRewards.mockReturnValueOnce(of({ httpStatus: 200, availablePoints: 1200, bonusOffers }));
    const { dispatch, getState } = start();
    for (const answer of [{ httpStatus: 200 }, { httpStatus: 204 }]) {
      dispatch(getRewardsAction(false, false, false));
      getRewards.mockReturnValue(of(answer));
    }
    dispatch(getRewardsAction(false, false, false));
    expect(getState().rewards).toMatchObject({ availablePoints: 1200, bonusOffers, error: { error: 'ME0000' } });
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

describe('the rewards that are shown', () => {
  const answer: RewardsResponse = {
    availablePoints: -5,
    bonusOffers: [
      { userOfferId: 'u1', title: 'Free refill', barcode: '1', couponRedemptionType: 'EVERGREEN' },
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

  it('have the price off at once, also in the phone’s copy, though the next load fails', async () => {
    const { dispatch, getState } = start();
    dispatch(getRewardsAction(false, false, false));
    getRewards.mockReturnValue(refuse());
    dispatch(rewardInStoreRedemptionSuccessAction(activated('fries', 1, { points: 500, isSynced: true })));
    dispatch(getRewardsAction(false, false, false));
    expect(getSpendablePoints(getState())).toBe(700);
    await vi.waitFor(async () =>
      expect(await getEncryptedStoredData(PlainLocalStorage.LOCAL_REWARDS)).toMatchObject({ availablePoints: 700 }),
    );
  });

  it('stay in hand when the phone’s copy can’t be read', () => {
    const { dispatch, getState } = start();
    dispatch(getRewardsAction(false, false, false));
    dispatch(getRewardsSuccessAction(undefined, [], [], true, false));
    expect(getState().rewards.availablePoints).toBe(1200);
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
    const bought = { ...used, isBonusOffer: false };
    dispatch(getRewardsSuccessAction(answer, [used, bought], [waiting], true, false));
    expect(getState().rewards.bonusOffers.map(({ title }) => title)).toEqual(['Used', 'Free refill']);
    expect(getAvailableBonusOffersCount(false, getState())).toBe(1);
  });

  it('are counted for the tab once all have come, since what the phone keeps lacks the extras', () => {
    const { dispatch, getState } = start();
    const count = () => getAvailableBonusOffersCount(true, getState());
    dispatch(setOnlineAction(true, OfflineModeTrigger.NETWORK));
    dispatch(getRewardsSuccessAction({ availablePoints: 5, bonusOffers: answer.bonusOffers }, [], [], false, true));
    dispatch(getRewardsFailureAction());
    expect(count()).toBe(0);
    dispatch(getRewardsSuccessAction({ ...answer, extras: [{ campaignId: 'a' }] }, [], [], false, true));
    expect(count()).toBe(3);
  });
});
