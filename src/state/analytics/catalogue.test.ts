/*
 * Checks the fields that the calls for menu, items, tips, rewards, offers and tobacco hand to
 * logEvent. Each row runs one call and names the fields its single event must contain, mostly at
 * the edges: missing arguments, the first match in a list, and offers just above or below a day.
 * The clock is frozen, so that the rows about remaining time come out the same on each run.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { logEvent } from '#/platform/phoneAnalytics';
import { trackTipOptionButtonPress } from './checkout';
import { trackQuickAddMenuItemTap } from './item';
import { trackCarouselTileView, trackMenuSelection } from './menu';
import {
  trackActiveOfferRefreshAction,
  trackUserViewRedeemModal,
  trackUserViewRedeemModalYesClick,
} from './redemption';
import { trackWhenUserTapOnRedeemNowOk } from './rewards';
import { trackRewardInapplicable } from './rewardsInBag';
import { trackTobaccoDetailsScreenView } from './tobacco';

// With spy the module's functions are wrapped and still run, rather than being replaced by empty
// ones.
vi.mock('#/platform/phoneAnalytics', { spy: true });

beforeEach(() => {
  vi.clearAllMocks();
  // bonusOffer and the code under test read the same frozen time, so no milliseconds slip away
  // between making an offer and judging it.
  vi.useFakeTimers({ now: new Date('2025-05-02T10:00:00Z') });
  // Vitest runs a function returned from beforeEach after the test, which gives the real clock
  // back even when the test fails.
  return () => vi.useRealTimers();
});

/**
 * The badge without a type comes first on purpose: simply taking the first entry would report
 * 'Hidden' where the row expects 'New'.
 */
const badges = [
  { type: 'UNSPECIFIED', displayName: 'Hidden' },
  { type: 'PrimaryBadge', displayName: 'New' },
];
const quickAdd = { index: 0, firebaseScreen: 'HomeScreen' };
/**
 * Brings the component_type 'card', which has to give way to the definition's 'menu tile'.
 */
const tile = { component_label: 'Subs', menu_tile_name: 'Subs', menu_tile_index: 1, component_type: 'card' };
/**
 * Counts from the frozen clock, so 25 hours give 2025-05-03T11:00:00.000. The zone mark is cut
 * off, and plain JavaScript would read such a text as local time. With 25 and 23 hours lying one
 * hour either side of a day, a small shift can tip a row over.
 */
const bonusOffer = (hours: number) => ({
  userOfferId: 1,
  offerEndDate: new Date(Date.now() + hours * 3_600_000).toISOString().replace('Z', ''),
});

// The row for half an hour uses the same end date as the one for 25 hours and still expects 'Less
// than a day', so the EVERGREEN type must outrank the end date. An offer with no fields at all
// counts as lasting more than a day.
it.each([
  ['an unreadable picture', () => trackCarouselTileView('x/y.png', undefined, undefined, 0), { image: '' }],
  ['the definition over the caller', () => trackMenuSelection(tile), { component_type: 'menu tile' }],
  [
    'the first badge that says something',
    () => trackQuickAddMenuItemTap({ ...quickAdd, badgesList: badges }),
    { badge_type: 'primary', badge_text: 'New', app_screen_view: 'HomeScreen' },
  ],
  ['no badge', () => trackQuickAddMenuItemTap(quickAdd), { badge_type: '', badge_text: '' }],
  ['a tip of its own', () => trackTipOptionButtonPress(-1), { component_label: 'Custom' }],
  ['a suggested tip', () => trackTipOptionButtonPress(15), { component_label: 15 }],
  [
    'the first reward that fits the bag no more',
    () =>
      trackRewardInapplicable([
        { title: 'Fits' },
        { title: 'Coffee', applicability: 'INAPPLICABLE' },
        { title: 'Bagel', applicability: 'INAPPLICABLE' },
      ]),
    { error_name: 'Coffee' },
  ],
  ['no such reward', () => trackRewardInapplicable(), { error_name: '' }],
  ['an unknown connection', () => trackWhenUserTapOnRedeemNowOk({}), { redemption_mode: 'offline' }],
  ['a store offer', () => trackUserViewRedeemModalYesClick({}), { component_type: expect.stringContaining('timer') }],
  ['no offer', () => trackUserViewRedeemModal(undefined, 'modal'), { reward_type_main: 'store' }],
  ['a redeemed offer', () => trackActiveOfferRefreshAction({ isRedeemed: true }), { active_reward_status: 'Redeemed' }],
  ['25 hours', () => trackActiveOfferRefreshAction(bonusOffer(25)), { active_reward_status: 'More than a day' }],
  ['23 hours', () => trackActiveOfferRefreshAction(bonusOffer(23)), { active_reward_status: 'Less than a day' }],
  [
    'an offer for half an hour',
    () => trackActiveOfferRefreshAction({ ...bonusOffer(25), couponRedemptionType: 'EVERGREEN' }),
    { active_reward_status: 'Less than a day' },
  ],
  ['an offer for a day', () => trackActiveOfferRefreshAction({}), { active_reward_status: 'More than a day' }],
  [
    'a store without a city',
    () => trackTobaccoDetailsScreenView({}, { storeNumber: '7', address: { city: '', state: 'KS' } }),
    { store_location: 'KS', campaign_id: '' },
  ],
])('tells of %s', (_, run, fields) => {
  run();
  // Asking for exactly one call also catches a definition that records its event twice.
  expect(logEvent).toHaveBeenCalledExactlyOnceWith(expect.any(String), expect.objectContaining(fields));
});
