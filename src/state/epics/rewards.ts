/*
 * Loads the customer's rewards, and reports to the gateway the offers that were redeemed offline.
 * A load may first find the position, then fetches, keeps a copy on the phone, and fills the
 * state. The offline report marks its offers as synced in the state and on the phone, and ends by
 * asking for a load, after a failure too, because that step comes behind catchError. In both epics
 * a newer action drops the older answer.
 */
import { catchError, concat, mergeMap, of, switchMap } from 'rxjs';
import { isRewardsFuelBurnEnabled } from '../../foundation/commonUtils';
import { PlainLocalStorage } from '../../foundation/constants';
import { captureException } from '../../foundation/crashReport';
import { validateErrorWrapper } from '../../foundation/errors';
import { setDataLocallyEncrypted } from '../../foundation/localStorage';
import { hideLoadingAction } from '../actions/common';
import {
  GET_REWARDS,
  getRewardsAction,
  getRewardsFailureAction,
  getRewardsSuccessAction,
  loadRedeemedOffersAction,
  OFFLINE_REWARDS_SYNC,
  offlineRewardsSyncFailureAction,
  offlineRewardsSyncSuccessAction,
  type RewardsResponse,
} from '../actions/rewards';
import { getActiveRedeemedOffers } from '../reducers/redeemedRewards';
import type { Reply } from '../services/apiClient';
import type { getCurrentPosition } from '../services/location';
import type * as service from '../services/rewards';
import { epicFailureActionErrorHandler } from './failure';
import { reportFailure } from './report';
import type { Epic } from './runner';

/**
 * The extras are left out of the copy on the phone; the state gets the whole answer.
 */
const keep = ({ extras, ...offline }: RewardsResponse) =>
  setDataLocallyEncrypted(PlainLocalStorage.LOCAL_REWARDS, JSON.stringify(offline));

/** All points gone at once is more likely a fault than a spending spree. */
function reportLostPoints({ availablePoints, httpStatus }: Reply<RewardsResponse>, stateAvailablePoints: number) {
  // From 500 points to 0 is reported, from 500 to 20 is not, nor is 0 after 0. An answer without a
  // number says nothing about the points and is passed over.
  if (typeof availablePoints !== 'number' || availablePoints > 0 || stateAvailablePoints <= 0) return;
  captureException(new Error('rewards-points-mismatch'), {
    extra: {
      caughtIn: 'createGetRewardsEpic',
      stateAvailablePoints,
      serverResponsePoints: availablePoints,
      networkStatus: httpStatus,
    },
  });
}

/**
 * A failure the customer should see hides the loading sign before the error is shown; any other
 * only sends the failure action.
 */
export const createGetRewardsEpic =
  (getPosition: typeof getCurrentPosition, getUserRewards: typeof service.getUserRewards): Epic =>
  (on, getState) =>
    on(GET_REWARDS).pipe(
      switchMap(({ shouldShowErrorOnFailure, shouldIncludeTobaccoRewards }) => {
        // Read before the request, so the points known until now can be compared with those in the
        // answer.
        const { deviceSettings, redeemedRewards, rewards, session } = getState();
        // Tobacco rewards alone call for a position, and only where location services are on.
        const needsPosition = shouldIncludeTobaccoRewards && deviceSettings.isLocationServicesEnabled;
        return getPosition(!needsPosition).pipe(
          switchMap(getUserRewards),
          mergeMap(answer => {
            keep(answer);
            // Points not yet known count as 0, so a first load never reports a loss.
            reportLostPoints(answer, rewards.availablePoints ?? 0);
            return [
              getRewardsSuccessAction(
                answer,
                redeemedRewards.activeRedeemedOffers,
                redeemedRewards.expiredNotSyncedRedeemedOffers,
                isRewardsFuelBurnEnabled(session.preferences),
                true,
              ),
              hideLoadingAction(),
            ];
          }),
          catchError(error =>
            shouldShowErrorOnFailure
              ? concat(of(hideLoadingAction()), epicFailureActionErrorHandler(error, getRewardsFailureAction))
              : of(getRewardsFailureAction()),
          ),
        );
      }),
    );

export const createOfflineRewardsSyncEpic =
  (report: typeof service.offlineRewardsSync): Epic =>
  on =>
    on(OFFLINE_REWARDS_SYNC).pipe(
      switchMap(({ offlineRedeemedOffers, allRedeemedOffers = [] }) =>
        report(offlineRedeemedOffers).pipe(
          mergeMap(() => {
            // Copies, because the offers in the action may be shared with the state.
            const reported = allRedeemedOffers.map(offer => ({ ...offer, isSynced: true }));
            // Only offers still active are written to the phone, while the state gets the full
            // list.
            const kept = JSON.stringify(getActiveRedeemedOffers(reported));
            setDataLocallyEncrypted(PlainLocalStorage.REDEEMED_OFFERS, kept);
            return [loadRedeemedOffersAction(reported), offlineRewardsSyncSuccessAction()];
          }),
          // The offers stay as they are, and the next start reports them again.
          catchError(error => {
            reportFailure(error, 'createOfflineRewardsSyncEpic');
            return of(offlineRewardsSyncFailureAction(validateErrorWrapper(error)));
          }),
          source => concat(source, of(getRewardsAction(false, false, false))),
        ),
      ),
    );
