import {
  catchError,
  concat,
  filter,
  from,
  ignoreElements,
  interval,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { IntervalRetryValue } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { DESELECT_OFFER_SUCCESS } from '#/state/actions/rewards/orderRewards';
import {
  GET_REWARD_COUPON_STATUS_SUCCESS,
  LOAD_REDEEMED_REWARDS,
  OFFLINE_REWARDS_SYNC,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  offlineRewardsSyncAction,
  offlineRewardsSyncFailureAction,
  offlineRewardsSyncSuccessAction,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  REWARD_REDEMPTION_UNANSWERED,
  REWARD_REDEMPTION_VOID,
  rewardRedemptionSentAction,
  rewardRedemptionUnansweredAction,
  rewardRedemptionVoidAction,
  SELECT_OFFER_SUCCESS,
  SET_REDEMPTION_CODES,
} from '#/state/actions/rewards/redeemedOffer';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import {
  getUnreportedOffers,
  isBookingOpen,
  putOffers,
  type RedeemedOffers,
} from '#/state/reducers/rewards/redeemedOffers';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import { isRefused, mayBeDone } from '#/state/services/api/lostAnswers';
import { keepRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import type { offlineRewardsSync } from '#/state/services/rewards/rewards';
import type { RootState } from '#/state/storeRef';
import { endIfOver, noteSending, type OpenOffer } from './openWish';

type Report = typeof offlineRewardsSync;

const listUnreported = ({ redeemedRewards }: RootState) => getUnreportedOffers(getAllRedeemedOffers(redeemedRewards));

/**
 * Once a report has failed, each offer is reported alone, the one that has waited longest first: any of them may be the one that
 * the gateway doesn't take.
 */
function chooseNext(unreported: RedeemedOffers): RedeemedOffers {
  if (unreported.every(({ openUntil }) => openUntil === undefined)) return unreported;
  return [...unreported].sort((one, other) => (one.openUntil ?? 0) - (other.openUntil ?? 0)).slice(0, 1);
}

function explain(failure: unknown, sent: readonly OpenOffer[]): Observable<AppAction> {
  const error = validateErrorWrapper(failure);
  if (isRefused(error) && sent.length === 1) return of(offlineRewardsSyncSuccessAction([], sent), reloadRewards);
  reportFailure(error, 'createOfflineRewardsSyncEpic');
  const failed = offlineRewardsSyncFailureAction(error);
  // The session had ended, so the gateway has booked nothing.
  const isTurnedAway = !mayBeDone(error) && !isRefused(error);
  const noted = sent.map(offer =>
    isTurnedAway ? rewardRedemptionVoidAction(offer) : rewardRedemptionUnansweredAction(endIfOver(offer, error)),
  );
  return of(...noted, failed, reloadRewards);
}

/**
 * Reports to the gateway what was activated, and paid for with points, without a network. Each report is written down first, and
 * no offer is reported again while the gateway may have booked it.
 */
export const createOfflineRewardsSyncEpic =
  (report: Report): Epic =>
  (on, getState) =>
    oneAtATime(on, OFFLINE_REWARDS_SYNC, () => {
      const state = getState();
      const offers = chooseNext(listUnreported(state));
      if (offers.length === 0) return of(offlineRewardsSyncSuccessAction([]), reloadRewards);
      const sent = offers.map(offer => ({ ...offer, ...noteSending(state) }));
      return concat(
        sent.map(rewardRedemptionSentAction),
        from(keepRedeemedOffers(putOffers(getAllRedeemedOffers(state.redeemedRewards), sent))).pipe(
          switchMap(() => report(offers)),
          mergeMap(() => [offlineRewardsSyncSuccessAction(offers), reloadRewards]),
          catchError(failure => explain(failure, sent)),
        ),
      );
    });

const canAsk = ({ network, redeemedRewards, session }: RootState) =>
  network.isOnline === true &&
  session.isRewardsAvailable &&
  getAllRedeemedOffers(redeemedRewards).some(({ isSynced }) => !isSynced);

/**
 * Reports again until the gateway is known to have heard of all: before that the points of these offers are neither spent nor
 * free.
 */
export const reportAgainEpic: Epic = (_on, getState) =>
  interval(IntervalRetryValue.THIRTY_SECOND_INTERVAL).pipe(
    map(getState),
    filter(canAsk),
    map(state => (listUnreported(state).length > 0 ? offlineRewardsSyncAction(true) : reloadRewards)),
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
    // These move the balance that was noted with offers in doubt.
    merge(on(SELECT_OFFER_SUCCESS), on(DESELECT_OFFER_SUCCESS)).pipe(
      filter(() => getAllRedeemedOffers(getState().redeemedRewards).some(isBookingOpen)),
    ),
  ).pipe(
    tap(() => {
      const offers = getAllRedeemedOffers(getState().redeemedRewards);
      keepRedeemedOffers(offers.filter(({ isScanned }) => !isScanned));
    }),
    ignoreElements(),
  );
