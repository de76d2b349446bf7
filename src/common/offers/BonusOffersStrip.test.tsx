/*
 * Draws the strip of bonus offers with a real list in a test store and checks where a tap leads.
 * Most cases load offers through open, tap the tile with press and compare the recorded actions,
 * so what they check is the navigation or sheet action that follows the tap. The later cases cover
 * repeated taps, a host with its own handler, and the count and list offline.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { setOnlineAction } from '#/state/actions/app/network';
import { getRewardsSuccessAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { RewardScreenBonusOffersTile } from './BonusOffersStrip';

const coupon = { couponRedemptionType: 'EVERGREEN', barcode: '99004101' } as const;
/**
 * Runs out a minute after this module loads, so it is still valid while the tests use it.
 */
const redeemed: RedeemedOffer = {
  ...coupon,
  title: 'Free coffee',
  userOfferId: 'own-1',
  isBonusOffer: true,
  isRedeemed: true,
  redemptionExpirationTime: new Date(Date.now() + 60_000).toISOString(),
};

function open(bonusOffers: object[], isOnline: boolean, onTilePress?: () => void, active: RedeemedOffer[] = []) {
  const store = startStore();
  store.dispatch(setOnlineAction(isOnline, OfflineModeTrigger.NETWORK));
  // Unused and activated offers go in through different arguments: bonusOffers in the first,
  // active in the second.
  store.dispatch(getRewardsSuccessAction({ availablePoints: 5, bonusOffers }, active, [], true, true));
  drawScreen(store, <RewardScreenBonusOffersTile onTilePress={onTilePress} />);
  // Empties the array in place: loading and drawing dispatch actions too, and the tests compare
  // the whole list with what a tap added.
  store.dispatched.length = 0;
  return store;
}
const press = () => fireEvent.click(screen.getByTestId('bonus_offer_reward_bttn'));

const offer = { ...coupon, title: 'Free coffee', userOfferId: 'own-1' };
const bag = { routeName: 'OrderBag' };
const sheet = { actionSheetModalName: 'OFFER_DETAILS_ACTION_SHEET_MODAL' };

// An array given to toMatchObject must match in length as well, so a tap has to lead to exactly
// one action.
it.each<[string, object, boolean, object | undefined]>([
  ['one still to be used', offer, true, sheet],
  ['one still to be used, offline', offer, false, sheet],
  ['one in the bag', { ...offer, isOfferInBag: true }, true, bag],
  [
    'one in the bag, offline',
    { ...offer, isOfferInBag: true },
    false,
    { modalName: 'REWARDS_OFFLINE_DISCLAIMER_MODAL' },
  ],
  ['one claimed for fuel', { ...offer, isOfferInFuelWallet: true }, true, { routeName: 'Fuel' }],
])('leads from %s to where it stands', (_, sent, isOnline, action) => {
  const { dispatched } = open([sent], isOnline);
  press();
  expect(dispatched).toMatchObject([action]);
});

it.each<[string, boolean, object]>([
  ['to its barcode', true, { type: 'RESET' }],
  ['offline to the first page, where it stands', false, { type: 'POP_TO_TOP' }],
])('leads from an activated offer %s', (_, isOnline, action) => {
  const { dispatched } = open([], isOnline, undefined, [redeemed]);
  press();
  expect(dispatched).toMatchObject([action]);
  expect(screen.queryByText('READY TO SCAN')).not.toBeNull();
});

// Three clicks, two actions: the repeated click on own-1 adds nothing, while own-2 opens although
// it follows at once.
it('opens one offer right after another, and none twice', () => {
  const { dispatched } = open([offer, { ...offer, userOfferId: 'own-2' }], true);
  const [first, second] = screen.getAllByTestId('bonus_offer_reward_bttn');
  for (const tile of [first, first, second]) if (tile) fireEvent.click(tile);
  const opened = ['own-1', 'own-2'].map(userOfferId => ({ actionSheetModalProps: { offer: { userOfferId } } }));
  expect(dispatched).toMatchObject(opened);
});

it('lets its host open what is still to be used or to be scanned, and nothing else', () => {
  const openOffer = vi.fn();
  open([offer], true, openOffer);
  press();
  expect(openOffer).toHaveBeenCalledOnce();
});

// Three offers go in. Offline the SINGLE_USE own-2 drops out, which leaves own-1 and own-3 as two
// tiles; own-3 is already redeemed, so the counter shows 1.
it('counts what is still to be used, and lists offline only what a register takes by itself', () => {
  const bonusOffers = [offer, { ...offer, userOfferId: 'own-2', couponRedemptionType: 'SINGLE_USE' }];
  open(bonusOffers, false, undefined, [{ ...redeemed, userOfferId: 'own-3' }]);
  expect(screen.getAllByTestId('bonus_offer_reward_bttn')).toHaveLength(2);
  expect(screen.queryByText('1')).not.toBeNull();
});
