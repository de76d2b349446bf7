/*
 * Runs both coupon epics in one store on a canned answer, and checks which active offers stay, how
 * a scanned one is marked, and who hears of a failure.
 */
import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import {
  getRewardCouponStatusAction,
  loadRedeemedOffersAction,
  verifyRewardCouponStatusAction,
} from '#/state/actions/rewards/redeemedOffer';
import { startStore } from '#/state/store.testing';
import { createGetRewardCouponStatusEpic, createVerifyRewardCouponStatusEpic } from './couponStatus';
import { activated } from './offers.testing';

const coupon = (couponCode: string) =>
  activated(couponCode, 1, { couponCode, couponRedemptionType: 'SINGLE_USE', isSynced: true });
/**
 * One offer for each case: reported as used, reported as active, left out of the answer, answered
 * without a status, and activated without a coupon code.
 */
const offers = [coupon('scanned'), coupon('good'), coupon('unheard'), coupon('unsaid'), activated('evergreen', 1)];

const answer = of({
  httpStatus: 200,
  offerStatuses: [
    { couponCode: 'scanned', status: 'REDEEMED' },
    { couponCode: 'good', status: 'active' },
    { couponCode: 'unsaid', status: null },
  ],
});

/**
 * Both epics are needed, since the verifying one only sends the action that the other answers. The
 * offers go in first, as the verifying epic reads them from the state.
 */
function start(reply: typeof answer = answer) {
  const store = startStore(
    createGetRewardCouponStatusEpic(() => reply),
    createVerifyRewardCouponStatusEpic(),
  );
  store.dispatch(loadRedeemedOffersAction(offers));
  const readActive = () => store.getState().redeemedRewards.activeRedeemedOffers.map(({ offerId }) => offerId);
  return { ...store, readActive };
}

it('takes scanned coupons away, and nothing that was activated meanwhile', () => {
  const { dispatch, readActive } = start();
  dispatch(verifyRewardCouponStatusAction());
  // Only a status that says otherwise takes a coupon away; silence about 'unheard' and null for
  // 'unsaid' leave them.
  expect(readActive()).toEqual(['good', 'unheard', 'unsaid', 'evergreen']);
});

it('leaves one in sight about which the customer has asked', () => {
  const { dispatch, getState, readActive } = start();
  dispatch(getRewardCouponStatusAction(offers.slice(0, 1), { isSingleRewardCouponStatusCheck: true }));
  // All five remain: a single check without a reset marks the scanned coupon and leaves it in the
  // list.
  expect(readActive()).toHaveLength(5);
  expect(getState().redeemedRewards.activeRedeemedOffers[0]).toMatchObject({ isScanned: true, isTimerExpired: true });
});

it.each([
  ['who has asked', true, true],
  ['who is at something else', false, false],
])('tells of a failure only the customer %s', (_, isSingleRewardCouponStatusCheck, isTold) => {
  // The same lost answer serves both rows, so only the flag decides about the dialog.
  const { dispatch, getState } = start(throwError(() => ({ error: 'Error-0', displayType: 'Ignore' })));
  dispatch(getRewardCouponStatusAction(offers.slice(0, 1), { isSingleRewardCouponStatusCheck }));
  expect(getState().modal.isActive).toBe(isTold);
  expect(getState().loading.isActive).toBe(false);
});
