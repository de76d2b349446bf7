/*
 * Tests the rewards store as a customer meets it: the page is drawn on a real store, tiles are
 * pressed, and the dispatched or navigation actions are compared. The last test looks at the
 * layout of the rows alone, without a page. Each test opens its own store through openFor, so none
 * depends on another.
 */
import { act, screen } from '@testing-library/react';
import { FlatList } from 'react-native';
import { expect, it, onTestFinished, vi } from 'vitest';
import { OfflineModeTrigger, REWARD_STORE_SWEEPSTAKES_DISCLAIMER, RuvoAppState } from '#/foundation/constants';
import { unknownError } from '#/foundation/errors';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { RouteParams } from '#/router/types';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  getRewardsGamesAction,
  getRewardsGamesFailureAction,
  getRewardsGamesSuccessAction,
  parseRewardsGames,
} from '#/state/actions/rewards/games';
import {
  getRewardsSuccessAction,
  loadRedeemedOffersAction,
  parseRewardStoreOffers,
  type RedeemedOffer,
} from '#/state/actions/rewards/rewards';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { RewardStoreScreen } from './RewardStore';
import { layOutStore } from './storeRows';

/**
 * An offer that can be redeemed again and again and also offline, unless special says otherwise;
 * it is spread last and so wins.
 */
const sold = (offerId: string, points: number, special = {}) => ({
  offerId,
  points,
  title: offerId,
  barcode: offerId,
  couponRedemptionType: 'EVERGREEN',
  isAvailableOffline: true,
  ...special,
});
/**
 * The dearer price stands first on purpose of the order test. With the 1200 points given in
 * openFor, 350 is within reach and 1500 is not.
 */
const rewardStoreOffers = [
  { pointsCategory: 1500, offer: [sold('cake', 1500), sold('pie', 1500, { countOfferInBag: 2 })] },
  { pointsCategory: 350, offer: [sold('coffee', 350, { couponRedemptionType: 'SINGLE_USE', couponCode: 'ONCE' })] },
];

/**
 * Fills the state before the page is drawn, so the first render already has the network, the
 * points and the active offers.
 */
function openFor(params: RouteParams | undefined, isOnline: boolean, ...active: RedeemedOffer[]) {
  const store = startStore();
  store.dispatch(setOnlineAction(isOnline, OfflineModeTrigger.NETWORK));
  store.dispatch(getRewardsSuccessAction({ availablePoints: 1200, rewardStoreOffers }, [], [], true, isOnline));
  store.dispatch(loadRedeemedOffersAction(active));
  const { navigation, actions } = createTestNavigation(params, 'RewardStore');
  drawScreen(store, <RewardStoreScreen navigation={navigation} />);
  // Forgets what the set-up and the opening dispatched, so a test sees just what its own steps
  // cause. Cutting the length keeps the same array, which the tests go on reading.
  store.dispatched.length = 0;
  return { ...store, actions };
}

const open = (isOnline: boolean, ...active: RedeemedOffer[]) => openFor(undefined, isOnline, ...active);

it('lists the prices in the gateway’s order', () => {
  open(true);
  const headings = screen.getAllByRole('heading').map(({ textContent }) => textContent);
  // The filter leaves out headings that aren't prices. The gateway sent 1500 before 350, so a sort
  // from low to high would fail here.
  expect(headings.filter(text => text?.endsWith('PTS'))).toEqual(['1,500 PTS', '350 PTS']);
  expect(screen.queryByText('(2 ITEMS)')).not.toBeNull();
  expect(screen.queryByText('IN BAG (2)')).not.toBeNull();
});

it('opens what is too dear, to show what it is', () => {
  const { dispatched } = open(true);
  press(/cake/);
  press(/pie/);
  const opened = { actionSheetModalName: 'OFFER_DETAILS_ACTION_SHEET_MODAL' };
  // Both cost 1500 against 1200 points, and both still open the sheet. The pie is in the bag
  // twice, which changes nothing about that.
  expect(dispatched).toMatchObject([opened, opened]);
});

it('sells offline what a register takes by itself, and one coupon only once', () => {
  // The coffee is a single-use coupon that is already active, with an hour (3,600,000 ms) left.
  const { dispatched } = open(false, {
    offerId: 'coffee',
    redemptionExpirationTime: new Date(Date.now() + 3_600_000).toISOString(),
  });
  press(/cake/);
  press(/coffee/);
  // The arrays must also match in length, so two taps may lead to just one action.
  expect(dispatched).toMatchObject([{ modalName: 'REWARDS_OFFLINE_DISCLAIMER_MODAL' }]);
});

it.each([
  ['leads on to the history', true],
  ['leads nowhere without a network', false],
])('ends with the small print, and %s', (_, isOnline) => {
  // The small print hangs on hasRestrictedStoreOffers, so the customer's preference is set before
  // it is looked for.
  const preferences = [{ preferenceCategory: 'tobaccoLoyaltyPreference', description: 'Yes' }];
  const { dispatch } = open(isOnline);
  act(() => void dispatch(getAppPreferenceSuccessAction({ preferences })));
  expect(screen.queryByText(REWARD_STORE_SWEEPSTAKES_DISCLAIMER)).not.toBeNull();
  expect(screen.queryByText('REWARDS TRANSACTIONS') !== null).toBe(isOnline);
});

it('says that the games didn’t load, and asks for them again', () => {
  const { dispatch, dispatched } = open(true);
  act(() => void dispatch(getRewardsGamesFailureAction(unknownError)));
  // A failed load must not read as a day without games.
  expect(screen.queryByText('(0 ITEMS)')).toBeNull();
  press(/TRY AGAIN/);
  expect(dispatched.at(-1)).toMatchObject({ type: 'GET_REWARDS_GAMES' });
});

it('opens the page of a game, and none for one without', () => {
  const { dispatch, actions } = open(true);
  // Pairs has no gameUrl, so pressing it must add nothing to the navigation actions.
  const games = parseRewardsGames([{ header: 'Spin', gameUrl: 'https://games.example.com' }, { header: 'Pairs' }]);
  act(() => void dispatch(getRewardsGamesSuccessAction(games)));
  press(/Spin/);
  press(/Pairs/);
  expect(actions.map(action => 'key' in action && action.key)).toEqual([
    'WebViewSweepstakes-https://games.example.com',
  ]);
});

it('goes to the price that a link names, and stays there when the games come above it', () => {
  // The scroll waits on a timer. Fake time lets each step below run well past it at once.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // Replaces the real scroll, so the offsets can be read from the calls.
  const scroll = vi.spyOn(FlatList.prototype, 'scrollToOffset').mockReturnValue();
  const { dispatch } = openFor({ selectedRewardStoreOffersCategory: '350' }, true);
  // Sent before the clock moves, so the games count as loading when the first scroll fires.
  // Otherwise that scroll would be taken as the last one.
  act(() => void dispatch(getRewardsGamesAction(false)));
  act(() => void vi.advanceTimersByTime(5000));
  act(() => void dispatch(getRewardsGamesSuccessAction(parseRewardsGames([{ header: 'Spin' }]))));
  act(() => void vi.advanceTimersByTime(5000));
  // Moves the rows once more, after the page has settled. This must cause no third scroll.
  act(() => void dispatch(getRewardsGamesSuccessAction([])));
  act(() => void vi.advanceTimersByTime(5000));
  // The first offset is that of the 350 tier while the games load, the second is larger because
  // the games have pushed it down, and others must stay empty.
  const [first = 0, second = 0, ...others] = scroll.mock.calls.map(([{ offset }]) => offset);
  expect(first).toBeGreaterThan(0);
  expect(second).toBeGreaterThan(first);
  expect(others).toEqual([]);
});

it('looks which games are on today when the customer comes back after a night', () => {
  // Fakes the date alone; timers go on running for real.
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const { dispatch, dispatched } = open(true);
  act(() => void dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND)));
  // Eight hours, which has to be more than LONG_AWAY_MS for the games to be asked for again.
  vi.setSystemTime(Date.now() + 8 * 3_600_000);
  act(() => void dispatch(appStateUpdateAction(RuvoAppState.ACTIVE)));
  expect(dispatched.map(({ type }) => type)).toContain('GET_REWARDS_GAMES');
});

it('knows where each row stands without drawing it', () => {
  const section = { rewardAvailability: true, sectionIndex: 0 };
  // Three offers make a row of two and a row of one. The long title stands in the second, which
  // the last check needs.
  const offers = [{ title: 'Tea' }, { title: 'Tea' }, { title: 'Two slices of pizza with a drink' }];
  const rows = layOutStore(
    [{ ...section, title: '5', data: parseRewardStoreOffers([{ pointsCategory: 5, offer: offers }]).get('5') }],
    100,
  );
  expect(rows.map(({ kind }) => kind)).toEqual(['games', 'tier', 'offers', 'offers']);
  // Carries the end of the rows so far: the first must start at 0, the second at the height of the
  // first, and so on without gaps or overlaps. The list relies on this, as it doesn't measure.
  rows.reduce((end, { offset, height }) => {
    expect(offset).toBe(end);
    return end + height;
  }, 0);
  expect(rows[3]?.height).toBeGreaterThan(rows[2]?.height ?? 0);
});
