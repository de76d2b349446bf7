/*
 * Runs the epics that drop ended offers, redeem in store and add to an order against a signed-in
 * test store, with fake timers in place of real waiting. `open` loads a bonus offer that ends in
 * one hour and a store offer that ends in two, and returns the store with helpers that read the
 * list and count reloads. The tests then move time in two ways: advancing the timers fires what
 * the epics have scheduled, while setting the system time changes the clock alone.
 */
import { of } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  getRewardsSuccessAction,
  rewardInStoreRedemptionAction,
  selectOfferAction,
} from '#/state/actions/rewards/rewards';
import { appStateUpdateAction, initializeSuccessAction } from '#/state/actions/session/session';
import { isScannable } from '#/state/reducers/rewards/redeemedOffers';
import { signIn } from '#/state/store.testing';
import { dropEndedOffersEpic } from './offerEnds';
import { createAddRewardToOrderEpic } from './orderRewards';
import { createRewardInStoreRedemptionEpic } from './redemption';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** The phone shows another time than the services' next answer. */
function setClock(ahead: number) {
  // Read before the shift, so the services' time stays put and only the phone's moves.
  // `toUTCString` drops the milliseconds, which leaves the reported difference up to a second off.
  const time = new Date();
  vi.setSystemTime(time.getTime() + ahead);
  comparePhoneClock(time.toUTCString());
}

beforeEach(() => {
  vi.useFakeTimers();
  // Equal clocks again, so a difference set in one test doesn't reach the next.
  setClock(0);
});
afterEach(() => void vi.useRealTimers());

function open({ isOnline = true, clockAhead = 0 } = {}) {
  const redeem = vi.fn(() => of({ httpStatus: 200, barcode: '1' }));
  const select = vi.fn(() => of({ httpStatus: 200 }));
  const store = signIn(
    {},
    dropEndedOffersEpic,
    createRewardInStoreRedemptionEpic(redeem),
    createAddRewardToOrderEpic(select),
  );
  const endsIn = (ms: number) => new Date(Date.now() + ms).toISOString();
  const tea = { offerId: 'tea', points: 350, couponRedemptionType: 'EVERGREEN', offerEndDate: endsIn(2 * HOUR) };
  const gift = { offerId: 'gift', userOfferId: 'g1', offerEndDate: endsIn(HOUR) };
  const answer = {
    availablePoints: 1200,
    bonusOffers: [gift],
    rewardStoreOffers: [{ pointsCategory: 350, offer: [tea] }],
  };
  // Comes after the end dates are fixed, so they follow the gateway's time and not the shifted
  // phone's.
  if (clockAhead) setClock(clockAhead);
  store.dispatch(setOnlineAction(isOnline, OfflineModeTrigger.NETWORK));
  store.dispatch(initializeSuccessAction({ authorized: true }));
  store.dispatch(getRewardsSuccessAction(answer, [], [], true, isOnline));
  // Forgets the setup's actions, so `countLoads` counts only what a test causes.
  store.dispatched.length = 0;
  const readListed = () => {
    const { bonusOffers, rewardStoreOffers } = store.getState().rewards;
    return [...bonusOffers, ...(rewardStoreOffers.get('350') ?? [])].map(({ offerId }) => offerId);
  };
  // Kept from the first listing, like an offer on an open screen: it outlives its removal from the
  // list.
  const [given] = store.getState().rewards.bonusOffers;
  const countLoads = () => store.dispatched.filter(({ type }) => type === 'GET_REWARDS').length;
  return { ...store, redeem, select, given: given ?? {}, readListed, countLoads };
}

it.each([true, false])('lists an offer until its end, with a network: %s', isOnline => {
  const { readListed, countLoads } = open({ isOnline });
  expect(readListed()).toEqual(['gift', 'tea']);
  vi.advanceTimersByTime(HOUR);
  expect(readListed()).toEqual(['tea']);
  vi.advanceTimersByTime(HOUR);
  expect(readListed()).toEqual([]);
  // Online, each of the two ends asks for one reload; offline, the list shrinks from state alone.
  expect(countLoads()).toBe(isOnline ? 2 : 0);
});

it.each([
  ['for a register', true, rewardInStoreRedemptionAction],
  ['for a register without a network', false, rewardInStoreRedemptionAction],
  ['for an order', true, selectOfferAction],
])('doesn’t take one %s that ended while it was open', (_, isOnline, take) => {
  const { dispatch, getState, given, redeem, select } = open({ isOnline });
  vi.advanceTimersByTime(HOUR);
  dispatch(take(given));
  expect(redeem).not.toHaveBeenCalled();
  expect(select).not.toHaveBeenCalled();
  expect(getState().redeemedRewards.activeRedeemedOffers).toEqual([]);
  expect(getState().modal.modalProps).toMatchObject({ title: 'This Offer Has Ended' });
});

/**
 * A day exceeds both offers' time left: ahead, both would look ended at once; behind, both would
 * stay a day too long.
 */
const wrongClocks = [24 * HOUR, -24 * HOUR];

it.each(wrongClocks)('goes by the gateway’s clock where the phone’s is %i ms ahead', async clockAhead => {
  const { dispatch, getState, given, readListed } = open({ clockAhead });
  expect(readListed()).toEqual(['gift', 'tea']);
  dispatch(rewardInStoreRedemptionAction(given));
  // Lets pending promises settle without moving the clock.
  await vi.advanceTimersByTimeAsync(0);
  expect(getState().redeemedRewards.activeRedeemedOffers.filter(isScannable)).toHaveLength(1);
  vi.advanceTimersByTime(2 * HOUR + MINUTE);
  expect(readListed()).toEqual([]);
});

it.each(wrongClocks)('gives the half hour whole to who sets the clock by %i ms meanwhile', async ahead => {
  const { dispatch, getState } = open();
  // Tea has two hours left, so its own end can't cut the half hour short.
  dispatch(rewardInStoreRedemptionAction(getState().rewards.rewardStoreOffers.get('350')?.[0] ?? {}));
  await vi.advanceTimersByTimeAsync(0);
  const countReady = () => getState().redeemedRewards.activeRedeemedOffers.filter(isScannable).length;
  setClock(ahead);
  vi.advanceTimersByTime(29 * MINUTE);
  expect(countReady()).toBe(1);
  vi.advanceTimersByTime(MINUTE);
  expect(countReady()).toBe(0);
});

it('says “ready to scan” no longer than a register takes it', async () => {
  const { dispatch, getState } = open();
  const findTea = () => getState().rewards.rewardStoreOffers.get('350')?.[0];
  dispatch(rewardInStoreRedemptionAction(findTea() ?? {}));
  await vi.advanceTimersByTimeAsync(0);
  expect(findTea()?.isRedeemed).toBe(true);
  vi.advanceTimersByTime(31 * MINUTE);
  expect(findTea()?.isRedeemed).toBe(false);
  // The redemption itself stays in state after its time, which is why other tests filter by
  // `isScannable`.
  expect(getState().redeemedRewards.activeRedeemedOffers).toHaveLength(1);
});

it('loads the rewards anew when the customer comes back', () => {
  const { dispatch, countLoads } = open();
  dispatch(appStateUpdateAction('active'));
  // Becoming active without having been in the background is no return.
  expect(countLoads()).toBe(0);
  dispatch(appStateUpdateAction('background'));
  dispatch(appStateUpdateAction('active'));
  expect(countLoads()).toBe(1);
});

it('lists without a network what is still good after a night, in which an Android phone’s timers stood still', () => {
  const { dispatch, readListed } = open({ isOnline: false });
  dispatch(appStateUpdateAction('background'));
  // Moves the clock without firing timers. 90 minutes lies past the gift's 60 and before the tea's
  // 120, so only the return can drop the gift.
  vi.setSystemTime(Date.now() + 90 * MINUTE);
  dispatch(appStateUpdateAction('active'));
  expect(readListed()).toEqual(['tea']);
});
