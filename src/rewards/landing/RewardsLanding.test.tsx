/*
 * Tests which actions the rewards landing dispatches when it gains focus or when rewards are
 * switched off, what it shows while no rewards have come, and on which tab it opens. Each test
 * goes through open, which fills the store before the screen is drawn and then empties the log, so
 * that expectations see just what happens afterwards. Drawing the screen doesn't stand for a
 * visit: a test that needs one sends it with focus.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import type { RouteParams } from '#/router/actions';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  getRewardsAction,
  getRewardsFailureAction,
  getRewardsSuccessAction,
  loadRedeemedOffersAction,
} from '#/state/actions/rewards/rewards';
import { setRewardsCircuitBreakerAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { RewardsLandingScreen } from './RewardsLanding';

const online = setOnlineAction(true, OfflineModeTrigger.NETWORK);
const offline = setOnlineAction(false, OfflineModeTrigger.NETWORK);
/**
 * An open breaker means that rewards are unavailable, as with an electrical circuit, and not that
 * they are open for use.
 */
const outOfOrder = setRewardsCircuitBreakerAction('open');
/**
 * Expires 3,600,000 ms, or one hour, after the run starts, so the coupon is still current when the
 * focus handler looks for it.
 */
const coupon = loadRedeemedOffersAction([
  {
    offerId: 1,
    couponRedemptionType: 'SINGLE_USE',
    redemptionExpirationTime: new Date(Date.now() + 3_600_000).toISOString(),
  },
]);

/**
 * The actions have to come before the drawing, because the screen settles its first tab on its
 * first draw.
 */
function open(before: AppAction[], params?: RouteParams) {
  const store = startStore();
  for (const action of before) store.dispatch(action);
  const { navigation, tell } = createTestNavigation(params);
  drawScreen(store, <RewardsLandingScreen navigation={navigation} />);
  // Emptied in place, because the object returned below carries this same array; a new one would
  // leave the tests with the old entries.
  store.dispatched.length = 0;
  return { ...store, focus: () => act(async () => tell('didFocus')) };
}

// For arrays toMatchObject compares the length too, so an additional action fails a case, while
// additional fields within an action don't. The last case lacks the network and has the breaker
// open, which proves that the network is asked about first.
it.each<[string, AppAction[], object[]]>([
  ['asks for rewards and games', [online], [{ type: 'GET_REWARDS' }, { type: 'GET_REWARDS_GAMES' }]],
  [
    'first asks whether a coupon was scanned',
    [online, coupon],
    [{ type: 'GET_REWARD_COUPON_STATUS', shouldReloadRewards: true }, { type: 'GET_REWARDS_GAMES' }],
  ],
  ['says that the rewards are out of order', [online, outOfOrder], [{ modalName: 'CONFIRMATION_MODAL' }]],
  ['asks nobody offline', [offline, outOfOrder], []],
])('whenever the customer comes, it %s', async (_, before, actions) => {
  const { dispatched, focus } = open(before);
  await focus();
  expect(dispatched).toMatchObject(actions);
});

// The log also holds the test's own outOfOrder, which slice(1) leaves out.
it('leads away once the rewards fail while they are shown', async () => {
  const { dispatch, dispatched } = open([online]);
  await act(async () => void dispatch(outOfOrder));
  expect(dispatched.slice(1)).toMatchObject([{ modalName: 'CONFIRMATION_MODAL' }, { type: 'RESET' }]);
});

it.each<[string, AppAction[]]>([
  ['with a network', [online, getRewardsAction(true, true, true), getRewardsFailureAction()]],
  ['without one', [offline]],
])('never takes offers that didn’t come for none, %s', (_, before) => {
  open(before);
  expect(screen.queryAllByText('We couldn’t load your rewards')).not.toHaveLength(0);
  expect(screen.queryByText(/No offers at this time/)).toBeNull();
});

it.each([
  ['Extras & Bonus Offers', undefined],
  ['Extras & Bonus Offers', { selectedRewardStoreOffersCategory: '' }],
  ['Rewards Store', { selectedRewardStoreOffersCategory: '500' }],
])('opens on "%s" for a link with %j', (tab, params) => {
  open([online, getRewardsSuccessAction({ availablePoints: 5 }, [], [], false, true)], params);
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe(tab);
});
