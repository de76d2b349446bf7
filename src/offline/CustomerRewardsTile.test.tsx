import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { CustomerRewardsTile } from './CustomerRewardsTile';

const offer = { couponRedemptionType: 'EVERGREEN', barcode: '99004101' };

it('names the end of the first offer that works without a network', () => {
  const store = startStore();
  const bonusOffers = [
    { ...offer, userOfferId: 'a', barcode: null, offerEndDate: '2030-02-03T12:00:00Z' },
    { ...offer, userOfferId: 'b', offerEndDate: '2030-05-06T12:00:00Z' },
  ];
  const firstExpiringBonusOfferEndDate = '2030-02-03T12:00:00Z';
  const kept = { availablePoints: 1200, bonusOffers, firstExpiringBonusOfferEndDate };
  store.dispatch(getRewardsSuccessAction(kept, [], [], false, false));
  drawScreen(store, <CustomerRewardsTile onRewardTilePress={() => {}} />);
  expect(screen.getByRole('button').textContent).toContain('YOU HAVE 1 BONUS OFFER  |  1ST EXPIRES 05/06');
});

it('doesn’t call points that nobody has told none', () => {
  drawScreen(startStore(), <CustomerRewardsTile onRewardTilePress={() => {}} />);
  expect(screen.getByRole('button').textContent).toBe('YOU HAVE – PTS');
});
