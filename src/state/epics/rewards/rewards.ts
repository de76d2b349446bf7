import { catchError, concat, concatMap, filter, ignoreElements, merge, mergeMap, of, switchMap } from 'rxjs';
import { isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import { PlainLocalStorage } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { unknownError, validateErrorWrapper } from '#/foundation/errors';
import { setDataLocallyEncrypted } from '#/foundation/localStorage';
import { hideLoadingAction } from '#/state/actions/app/common';
import {
  GET_REWARDS,
  getRewardsAction,
  getRewardsFailureAction,
  getRewardsSuccessAction,
  LOAD_REDEEMED_REWARDS,
  loadRedeemedOffersAction,
  OFFLINE_REWARDS_SYNC,
  offlineRewardsSyncFailureAction,
  offlineRewardsSyncSuccessAction,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  type RewardsResponse,
} from '#/state/actions/rewards/rewards';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import { isSameActivation } from '#/state/reducers/rewards/redeemedRewards';
import type { Reply } from '#/state/services/apiClient';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as service from '#/state/services/rewards/rewards';

const keep = ({ extras, ...offline }: RewardsResponse) =>
  setDataLocallyEncrypted(PlainLocalStorage.LOCAL_REWARDS, JSON.stringify(offline));

/** All points gone at once is more likely a fault than a spending spree. */
function reportLostPoints({ availablePoints, httpStatus }: Reply<RewardsResponse>, stateAvailablePoints: number) {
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

export const createGetRewardsEpic =
  (getPosition: typeof getCurrentPosition, getUserRewards: typeof service.getUserRewards): Epic =>
  (on, getState) =>
    on(GET_REWARDS).pipe(
      switchMap(({ shouldShowErrorOnFailure, shouldIncludeTobaccoRewards }) => {
        const { deviceSettings, redeemedRewards, rewards, session } = getState();
        const needsPosition = shouldIncludeTobaccoRewards && deviceSettings.isLocationServicesEnabled;
        return getPosition(!needsPosition).pipe(
          switchMap(getUserRewards),
          mergeMap(answer => {
            // Not knowing the points isn't having none: what is known and kept stays.
            if ((answer.availablePoints ?? undefined) === undefined) throw unknownError;
            keep(answer);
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
  (on, getState) =>
    on(OFFLINE_REWARDS_SYNC).pipe(
      switchMap(({ offlineRedeemedOffers, allRedeemedOffers }) =>
        report(offlineRedeemedOffers).pipe(
          mergeMap(() => {
            const reported = allRedeemedOffers.map(offer => ({ ...offer, isSynced: true }));
            const activatedSince = getState().redeemedRewards.activeRedeemedOffers.filter(
              offer => !reported.some(known => isSameActivation(known, offer)),
            );
            return [loadRedeemedOffersAction([...reported, ...activatedSince]), offlineRewardsSyncSuccessAction()];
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

/** Keeps activated offers over a restart, one write after the other so that the last one counts. */
export const keepRedeemedOffersEpic: Epic = (on, getState) =>
  merge(
    on(REWARD_IN_STORE_REDEMPTION_SUCCESS),
    // An empty list says that nothing is kept, or that it can't be read just now: then it must not be lost for good.
    on(LOAD_REDEEMED_REWARDS).pipe(filter(({ redeemedOffers }) => redeemedOffers.length > 0)),
  ).pipe(
    concatMap(() => {
      const { activeRedeemedOffers, expiredNotSyncedRedeemedOffers } = getState().redeemedRewards;
      const kept = JSON.stringify([...expiredNotSyncedRedeemedOffers, ...activeRedeemedOffers]);
      return setDataLocallyEncrypted(PlainLocalStorage.REDEEMED_OFFERS, kept);
    }),
    ignoreElements(),
  );
