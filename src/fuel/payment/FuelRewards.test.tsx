/*
 * Tests which rewards the payment page lists for a given number of points, with a store that is
 * filled by hand and no requests. It covers points that aren't known yet and points bound up in a
 * reward already claimed.
 */
import { act, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { loadFuelHomeDataSuccessAction, parseFuelHome } from '#/state/actions/fuel/fuel';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { FuelAllRewardsListView } from './FuelRewards';

// Only this one setting is replaced, the rest of the configuration stays real. The list draws
// nothing unless rewards are switched on, which is also why each test stores the preference below.
vi.mock('#/foundation/config', async load => ({ ...(await load<object>()), FUEL_BURN_ENABLED: 'true' }));

const preferences = [{ preferenceCategory: 'rewards.fuel.burn.enabled', description: 'true' }];
const gift = { offerId: 'gift', title: 'A present', offerEndDate: '2050-01-01T00:00:00Z' };

// A bonus offer costs no points, so it is listed while the balance is still a dash. A points
// category without offers leaves the list empty, and the page then shows the general invitation
// instead of a sum still to be earned.
it.each([
  ['beside what is there', { bonusOffers: [gift] }, 'You have: – PTS'],
  ['where there is nothing', { rewardStoreOffers: [{ pointsCategory: 300, offer: [] }] }, 'Start fueling in the app'],
])('doesn’t reckon with points that nobody has told, %s', (_, sent, text) => {
  const store = startStore();
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(loadFuelHomeDataSuccessAction(parseFuelHome(sent), undefined, false));
  const { container } = drawScreen(store, <FuelAllRewardsListView />);
  expect(container.textContent).toContain(text);
});

// With nothing claimed, 300 points reach only the first reward. With the one for 500 claimed, the
// sum is 300 + 500 = 800, which also reaches the third but not the one for 900.
it.each([
  ['none is claimed', false, ['For 300']],
  ['one is claimed, whose points would pay for another', true, ['For 300', 'For 500', 'For 800']],
])('offers the rewards that 300 points reach where %s', (_, isClaimed, titles) => {
  const store = startStore();
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(getRewardsSuccessAction({ availablePoints: 300 }, [], [], true, true));
  // A count of 1 in the fuel wallet is what marks the reward for 500 as claimed.
  const rewardStoreOffers = [300, 500, 800, 900].map(points => ({
    pointsCategory: points,
    offer: [
      { offerId: points, title: `For ${points}`, points, countOfferInFuelWallet: isClaimed && points === 500 ? 1 : 0 },
    ],
  }));
  drawScreen(store, <FuelAllRewardsListView />);
  // The rewards arrive after the list was drawn, so this also checks that it follows the store.
  act(() => void store.dispatch(loadFuelHomeDataSuccessAction(parseFuelHome({ rewardStoreOffers }), undefined, false)));
  expect(screen.getAllByText(/^For /).map(({ textContent }) => textContent)).toEqual(titles);
});
