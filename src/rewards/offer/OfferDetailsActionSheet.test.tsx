/*
 * Tests the offer sheet from the outside: which buttons an offer gets, what is shown when facts
 * are missing, and how the sheet follows an activation until it is no longer good. The offers come
 * out of the app's own parsers and the store is filled through actions, so the tests depend on
 * both. Every test draws through open, which turns quick redemption on and clears the log of
 * preparing actions. The last two tests also watch the brightness, which is raised for a barcode
 * and has to be given back.
 */
import { act, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { LandingScreenLinks, OfflineModeTrigger } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import * as brightness from '#/platform/brightness';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  getRewardsSuccessAction,
  loadRedeemedOffersAction,
  parseBonusOffers,
  parseRewardStoreOffers,
  type RedeemedOffer,
  type RewardsResponse,
  rewardInStoreRedemptionSuccessAction,
} from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { OfferDetailsActionSheet } from './OfferDetailsActionSheet';

/**
 * Counts from now, so that the tests don't depend on the calendar: ends(30) lies 1,800,000 ms
 * ahead.
 */
const ends = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();

const bonus = { offerId: 'refill', title: 'Free refill', offerEndDate: ends(600) };
/**
 * The facts come last and override the defaults, so an explicit undefined takes the end date away.
 */
const given = (facts = {}) => parseBonusOffers([{ ...bonus, ...facts }])[0] ?? {};
/**
 * The parser returns a map with the points as string keys, so priced(501) is found under "501".
 * The same number goes into the category and into the offer itself.
 */
const priced = (points: number, facts = {}) =>
  parseRewardStoreOffers([{ pointsCategory: points, offer: [{ offerId: 'donut', points, ...facts }] }]).get(
    String(points),
  )?.[0] ?? {};

type Setting = { isOnline?: boolean; rewards?: RewardsResponse; active?: RedeemedOffer[] };

function open(offer: RedeemedOffer, { isOnline = true, rewards = {}, active = [] }: Setting = {}) {
  const store = startStore();
  store.dispatch(setOnlineAction(isOnline, OfflineModeTrigger.NETWORK));
  // The balance is 500 unless a test's rewards override it. That puts priced(500) just within
  // reach and priced(501) one point beyond it.
  store.dispatch(getRewardsSuccessAction({ availablePoints: 500, ...rewards }, [], [], true, true));
  store.dispatch(loadRedeemedOffersAction(active));
  const { unmount } = drawScreen(store, <OfferDetailsActionSheet offer={offer} quickRedemptionEnabled />);
  store.dispatched.length = 0;
  return { ...store, close: unmount };
}

const both = { redemptionChannels: ['IN_STORE', 'IN_APP'] };
const fuel = { offerProductCategory: 'fuel' };

// The whole list is compared, so the order of the buttons counts and an unexpected one fails the
// case. The offer for both ways appears twice, to show that it loses the mobile order without a
// network.
it.each([
  ['for both ways', given(both), {}, ['Redeem In-Store', 'Add to Mobile Order']],
  ['for orders', given({ redemptionChannels: ['IN_APP'] }), {}, ['Add to Mobile Order']],
  ['for fuel', given(fuel), {}, ['Claim for In-App Fueling']],
  ['for fuel, where another is claimed', given(fuel), { rewards: { isFuelOfferSelected: true } }, ['Go to Fuel']],
  ['within the points', priced(500), {}, ['Redeem In-Store']],
  ['beyond the points', priced(501), {}, ['Start Your Order', 'ABOUT REWARDS']],
  ['without a network', given(both), { isOnline: false }, ['Redeem In-Store']],
])('offers the ways that an offer %s has', (_, offer, setting, ways) => {
  open(offer, setting);
  expect(screen.getAllByRole('button').map(button => button.textContent)).toEqual(['', ...ways]);
});

it('names no last day where an offer has none', () => {
  open(given({ offerEndDate: undefined }));
  expect(screen.queryByText(/Expires/)).toBeNull();
});

// The points are removed after parsing. Were they then taken for 0, the offer would lie within the
// balance of 500 and could be redeemed.
it('has no price for an offer whose points nobody has told, and doesn’t sell it', () => {
  open({ ...priced(500), points: undefined });
  expect(screen.queryByText('– PTS')).not.toBeNull();
  expect(screen.queryByText('Redeem In-Store')).toBeNull();
});

// The rewards that open loads name no page here, so the sheet has to fall back on the constant.
it('tells about the programme also where the gateway names no page for that', () => {
  const { dispatched } = open(priced(501));
  press('ABOUT REWARDS');
  const url = LandingScreenLinks.ABOUT_REWARDS_LINK;
  expect(dispatched.at(-1)).toMatchObject({ routeName: 'WebView', params: { url } });
});

const activation: RedeemedOffer = {
  ...given(),
  isRedeemed: true,
  barcode: '99004101',
  redemptionTime: '2026-07-01T10:00:00-04:00',
  redemptionExpirationTime: ends(30),
};

it('asks in the sheet, and shows the barcode for as long as this activation is good', () => {
  const set = vi.spyOn(brightness, 'setBrightness');
  const restore = vi.spyOn(brightness, 'restoreBrightness');
  // Same offer and same barcode, but activated an hour earlier. Only redemptionTime tells the two
  // apart, so the sheet must not take this one for its own.
  const other = { ...activation, redemptionTime: '2026-07-01T09:00:00-04:00' };
  const { dispatch, dispatched, close } = open(given(), { active: [other] });
  press('Redeem In-Store');
  press('Yes');
  expect(dispatched).toMatchObject([{ type: 'REWARD_IN_STORE_REDEMPTION', isShownInPlace: true }]);

  act(() => void dispatch(rewardInStoreRedemptionSuccessAction(activation)));
  expect(screen.queryByText(/left to scan/)).not.toBeNull();
  expect(set).toHaveBeenLastCalledWith(1);
  // A reload that still lists this activation leaves the barcode up. The next one lists only the
  // earlier activation, and that ends it although the offer is the same.
  act(() => void dispatch(loadRedeemedOffersAction([activation])));
  expect(screen.queryByText(/left to scan/)).not.toBeNull();
  act(() => void dispatch(loadRedeemedOffersAction([other])));
  expect(screen.queryByText('This reward is no longer valid.')).not.toBeNull();
  // Counted before the sheet closes: the end of the barcode alone has to restore the brightness.
  expect(restore).toHaveBeenCalledOnce();
  close();
});

it('gives the brightness back when it is closed over a good barcode', () => {
  // Spying again on a function that is already spied on gives back the same spy, so calls from the
  // test before have to be cleared.
  const set = vi.spyOn(brightness, 'setBrightness').mockClear();
  const restore = vi.spyOn(brightness, 'restoreBrightness').mockClear();
  const { close } = open(activation, { active: [activation] });
  expect(set.mock.calls).toEqual([[1]]);
  expect(restore).not.toHaveBeenCalled();
  close();
  expect(restore).toHaveBeenCalledOnce();
});
