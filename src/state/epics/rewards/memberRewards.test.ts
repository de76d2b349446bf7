import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { ErrorDisplayType } from '#/foundation/errors';
import { activatePunchCardAction } from '#/state/actions/rewards/punchCard';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { createActivatePunchCardEpic } from './memberRewards';

const lost = throwError(() => ({ error: 'Error-0', displayType: ErrorDisplayType.IGNORE }));

it.each([
  ['unlocks the card that the gateway has begun', of({ httpStatus: 200, status: 'activated' }), true, false],
  ['leaves it locked for any other word', of({ httpStatus: 200, status: 'PENDING' }), false, false],
  ['asks what became of it when no answer comes', lost, false, true],
])('%s', (_, answer, optedIn, isAskedAgain) => {
  const { dispatch, dispatched, getState } = startStore(createActivatePunchCardEpic(() => answer));
  const extras = [{ campaignId: 'coffee', extrasType: 'PunchCard', optinRequired: true }];
  dispatch(getRewardsSuccessAction({ availablePoints: 5, extras }, [], [], false, true));
  dispatch(activatePunchCardAction('coffee'));
  expect(getState().rewards.rewardExtras).toMatchObject([{ optedIn }]);
  expect(dispatched.some(({ type }) => type === 'GET_REWARDS')).toBe(isAskedAgain);
});
