/*
 * Runs the epics for punch cards, expiring points and the balance in a test store, with fixed
 * answers in place of the gateway's. The tests read both the state that the reducers make of the
 * actions and the actions themselves, since a new load shows only in the latter.
 */
import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { ErrorDisplayType } from '#/foundation/errors';
import { getRewardsPointsExpirationAction } from '#/state/actions/rewards/pointsExpiration';
import { activatePunchCardAction } from '#/state/actions/rewards/punchCard';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { createActivatePunchCardEpic, createGetRewardsPointsExpirationEpic, followBalanceEpic } from './memberRewards';

const lost = throwError(() => ({ error: 'Error-0', displayType: ErrorDisplayType.IGNORE }));

// Only the first row's word unlocks the card. Another word, no word and a failure all leave it
// locked and lead to a new load of the rewards, which tells how the card really stands.
it.each([
  ['unlocks the card that the gateway has begun', of({ httpStatus: 200, status: 'activated' }), true, false],
  ['asks what became of it after any other word', of({ httpStatus: 200, status: 'PENDING' }), false, true],
  ['asks what became of it when no answer comes', lost, false, true],
  ['asks what became of it when the answer says nothing', of({ httpStatus: 200 }), false, true],
])('%s', (_, answer, optedIn, isAskedAgain) => {
  const { dispatch, dispatched, getState } = startStore(createActivatePunchCardEpic(() => answer));
  const extras = [{ campaignId: 'coffee', extrasType: 'PunchCard', optinRequired: true }];
  // The card has to be in the state before it is activated, or there would be none to unlock.
  dispatch(getRewardsSuccessAction({ availablePoints: 5, extras }, [], [], false, true));
  dispatch(activatePunchCardAction('coffee'));
  expect(getState().rewards.rewardExtras).toMatchObject([{ optedIn }]);
  expect(dispatched.some(({ type }) => type === 'GET_REWARDS')).toBe(isAskedAgain);
});

// The counts add up over the three loads. The first 1200 is only the starting point and is
// skipped, the second is no change, and 1100 is the first new balance, which gives 0, 0 and 1.
it('asks anew what expires whenever the balance has changed, be it by a game', () => {
  const { dispatch, dispatched } = startStore(followBalanceEpic);
  const asked = [1200, 1200, 1100].map(availablePoints => {
    dispatch(getRewardsSuccessAction({ availablePoints }, [], [], false, true));
    return dispatched.filter(({ type }) => type === 'GET_REWARDS_POINTS_EXPIRATION').length;
  });
  expect(asked).toEqual([0, 0, 1]);
});

// The answer carries no lists at all, and the state must still get two empty ones for the page to
// show.
it('opens the page of expiring points also for who has none', () => {
  const { dispatch, dispatched, getState } = startStore(
    createGetRewardsPointsExpirationEpic(() => of({ httpStatus: 200 })),
  );
  dispatch(getRewardsPointsExpirationAction(true, true));
  expect(getState().rewards.rewardsPointsExpiration).toEqual({ pointsExpiringSoon: [], pastExpiredPoints: [] });
  // The navigation comes last, after the points are stored and the loading sign is hidden, so the
  // page opens with its data in place.
  expect(dispatched.at(-1)).toMatchObject({ type: 'NAVIGATE', routeName: 'PointExpirationDetails' });
});
