import { merge, mergeMap, switchMap, takeUntil, timer } from 'rxjs';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  GET_REWARDS_SUCCESS,
  LIST_REWARDS_AGAIN,
  LOAD_REDEEMED_REWARDS,
  listRewardsAgainAction,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  reloadRewards,
} from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { onReturn } from '#/state/epics/onReturn';
import type { Epic } from '#/state/epics/runner';
import { findTimeToNextEnd } from '#/state/reducers/rewards/offerEnds';
import type { RootState } from '#/state/storeRef';
import { say } from './rewardOutcome';

/** For a customer who had the offer open when it ended. */
export const sayThatItEnded = (failureAction: (error: ApiError) => AppAction) => [
  ...say('This Offer Has Ended', 'Its last day is over. Nothing was taken from you.', failureAction, true),
  listRewardsAgainAction(),
];

const DAY = 24 * 60 * 60_000;

const canLoad = ({ network, session }: RootState) =>
  network.isOnline === true && session.authorized && session.isRewardsAvailable;

/**
 * What ends while it is shown goes, and what the gateway has in its place comes. The same once the customer comes back to the app:
 * an Android phone's timers stand still while it sleeps.
 */
export const dropEndedOffersEpic: Epic = (on, getState) => {
  const listings = merge(
    on(GET_REWARDS_SUCCESS),
    on(REWARD_IN_STORE_REDEMPTION_SUCCESS),
    on(LOAD_REDEEMED_REWARDS),
    on(LIST_REWARDS_AGAIN),
  );
  const nextEnd = listings.pipe(
    switchMap(() =>
      // A timer holds no more than some weeks.
      timer(Math.min(findTimeToNextEnd(getState()), DAY)).pipe(takeUntil(on(LOGOUT_SUCCESS))),
    ),
  );
  return merge(nextEnd, onReturn(on)).pipe(
    mergeMap(() => [listRewardsAgainAction(), ...(canLoad(getState()) ? [reloadRewards] : [])]),
  );
};
