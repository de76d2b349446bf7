/*
 * Draws the page of activated rewards over a test store and checks what a customer finds there:
 * the refresh button, the end of a barcode, and the face shown when no offer is listed. `open`
 * prepares the store and then draws, so a test varies little more than the offer and the network.
 * Tests about time use fake timers and also move the system clock on its own.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { setOnlineAction } from '#/state/actions/app/network';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { ActiveRewardsScreen } from './ActiveRewards';

// With `spy` the real functions still run, but their calls are recorded and can be counted.
vi.mock('#/platform/phoneAnalytics', { spy: true });

const end = Date.now() + 3_600_000;
const coupon: RedeemedOffer = {
  offerId: 'bagel',
  title: '$1 off a bagel',
  couponRedemptionType: 'SINGLE_USE',
  redemptionTime: '2026-07-01T10:00:00-04:00',
  redemptionExpirationTime: new Date(end).toISOString(),
};

function open(offer: RedeemedOffer, isOnline = true) {
  const store = startStore();
  // Network and offer must be in the store before the screen is drawn, because the event for the
  // first offer comes from an effect that runs once, at mounting.
  store.dispatch(setOnlineAction(isOnline, OfflineModeTrigger.NETWORK));
  store.dispatch(loadRedeemedOffersAction([offer]));
  drawScreen(store, <ActiveRewardsScreen onMyCardsPress={() => {}} />);
}

const canBeChecked = () => screen.queryByRole('button', { name: 'Check whether it was scanned' }) !== null;

beforeEach(() => localStorage.clear());

it.each([
  ['a coupon for one use', coupon, true, true],
  ['the same without a network', coupon, false, false],
  ['an offer for many uses', { ...coupon, couponRedemptionType: 'EVERGREEN' as const }, true, false],
  ['a coupon that a register has taken', { ...coupon, isScanned: true }, true, false],
])('lets the customer ask after %s: %#', (_, offer, isOnline, expected) => {
  open(offer, isOnline);
  expect(canBeChecked()).toBe(expected);
});

it('takes the barcode away in the moment in which its time is up', () => {
  vi.useFakeTimers({ now: end - 60_000 });
  open(coupon);
  expect(screen.queryByText('1min left to scan')).not.toBeNull();
  // The phone slept: only the clock knows how long.
  vi.setSystemTime(end);
  // The timers move by only 200 ms while the clock has jumped a whole minute, so a countdown that
  // merely counted its ticks would fail here.
  act(() => void vi.advanceTimersByTime(200));
  expect(screen.queryByText('This reward is no longer valid.')).not.toBeNull();
  vi.useRealTimers();
});

it('brings the barcode back where somebody has only set the clock', () => {
  vi.useFakeTimers({ now: end - 3_000_000 });
  const time = new Date().toUTCString();
  comparePhoneClock(time);
  open(coupon);
  vi.setSystemTime(end);
  act(() => void vi.advanceTimersByTime(200));
  expect(screen.queryByText('This reward is no longer valid.')).not.toBeNull();
  // The same time is compared again although the phone now reads 50 minutes later, so the jump
  // counts as a changed clock. Nearly 50 minutes are left again, and after one more minute the
  // text still begins with a four.
  comparePhoneClock(time);
  act(() => void vi.advanceTimersByTime(60_000));
  expect(screen.queryByText(/^4\dmin.* left to scan$/)).not.toBeNull();
  vi.useRealTimers();
});

it.each([
  [true, 1],
  [false, 0],
])('tells that the list opens on an offer for adults where there is a network: %s', (isOnline, times) => {
  vi.mocked(logEvent).mockClear();
  open({ ...coupon, offerSubType: 'TOBACCO' }, isOnline);
  expect(logEvent).toHaveBeenCalledTimes(times);
});

it('doesn’t say that there is none while nobody knows what became of one', () => {
  // The offer has to count as an open redemption and not as an active one, or `NoOffers` wouldn't
  // choose this face.
  open({ ...coupon, isSynced: true, pointsBefore: 1200 });
  expect(screen.queryByText('Is Your Reward Active?')).not.toBeNull();
});
