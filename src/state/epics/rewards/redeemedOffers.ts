import {
  catchError,
  concat,
  concatMap,
  EMPTY,
  filter,
  from,
  ignoreElements,
  interval,
  map,
  merge,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { IntervalRetryValue } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  GET_REWARD_COUPON_STATUS_SUCCESS,
  LOAD_REDEEMED_REWARDS,
  OFFLINE_REWARDS_SYNC,
  OFFLINE_REWARDS_SYNC_FAILURE,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  offlineRewardsSyncAction,
  offlineRewardsSyncFailureAction,
  offlineRewardsSyncSuccessAction,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  REWARD_REDEMPTION_UNANSWERED,
  REWARD_REDEMPTION_VOID,
  SET_REDEMPTION_CODES,
} from '#/state/actions/rewards/redeemedOffer';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import { getUnreportedOffers, type RedeemedOffers } from '#/state/reducers/rewards/redeemedOffers';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import { keepRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import type { offlineRewardsSync } from '#/state/services/rewards/rewards';
import type { RootState } from '#/state/storeRef';
import { isRefusal } from './refusal';

type Report = typeof offlineRewardsSync;

/** One that the gateway refuses holds up all that are reported with it. Alone it is refused for good. */
function reportAll(report: Report, offers: RedeemedOffers): Observable<AppAction> {
  if (offers.length === 0) return EMPTY;
  return report(offers).pipe(
    map(() => offlineRewardsSyncSuccessAction(offers)),
    catchError(error => {
      if (!isRefusal(validateErrorWrapper(error))) throw error;
      if (offers.length === 1) return of(offlineRewardsSyncSuccessAction([], offers));
      return from(offers).pipe(concatMap(offer => reportAll(report, [offer])));
    }),
  );
}

export const createOfflineRewardsSyncEpic =
  (report: Report): Epic =>
  (on, getState) =>
    oneAtATime(on, OFFLINE_REWARDS_SYNC, () =>
      concat(
        reportAll(report, getUnreportedOffers(getState().redeemedRewards)).pipe(
          catchError(error => {
            reportFailure(error, 'createOfflineRewardsSyncEpic');
            return of(offlineRewardsSyncFailureAction(validateErrorWrapper(error)));
          }),
        ),
        of(getRewardsAction(false, false, false)),
      ),
    );

const canReport = ({ network, redeemedRewards, session }: RootState) =>
  network.isOnline === true && session.isRewardsAvailable && getUnreportedOffers(redeemedRewards).length > 0;

/** Until the gateway has heard of them, the points of these offers are neither spent nor free. */
export const reportAgainEpic: Epic = (on, getState) =>
  on(OFFLINE_REWARDS_SYNC_FAILURE).pipe(
    switchMap(() =>
      interval(IntervalRetryValue.THIRTY_SECOND_INTERVAL).pipe(
        filter(() => canReport(getState())),
        take(1),
        map(() => offlineRewardsSyncAction(true)),
        takeUntil(on(LOGOUT_SUCCESS)),
      ),
    ),
  );

/** Keeps activated offers over a restart. */
export const keepRedeemedOffersEpic: Epic = (on, getState) =>
  merge(
    on(REWARD_IN_STORE_REDEMPTION_SUCCESS),
    on(REWARD_REDEMPTION_UNANSWERED),
    on(REWARD_REDEMPTION_VOID),
    on(SET_REDEMPTION_CODES),
    on(OFFLINE_REWARDS_SYNC_SUCCESS),
    on(GET_REWARD_COUPON_STATUS_SUCCESS),
    // An empty list says that nothing is kept, or that it can't be read just now: then it must not be lost for good.
    on(LOAD_REDEEMED_REWARDS).pipe(filter(({ redeemedOffers }) => redeemedOffers.length > 0)),
  ).pipe(
    tap(() => {
      const offers = getAllRedeemedOffers(getState().redeemedRewards);
      keepRedeemedOffers(offers.filter(({ isScanned }) => !isScanned));
    }),
    ignoreElements(),
  );
