import {
  catchError,
  concat,
  delay,
  filter,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import { DelayValue } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { unreadableReply } from '#/foundation/errors';
import { hideLoadingAction } from '#/state/actions/app/common';
import { DESELECT_OFFER_SUCCESS } from '#/state/actions/rewards/orderRewards';
import {
  GET_REWARDS,
  GET_REWARDS_SUCCESS,
  getRewardsAction,
  getRewardsFailureAction,
  getRewardsSuccessAction,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  offlineRewardsSyncSuccessAction,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  type RewardsResponse,
  rewardInStoreRedemptionSuccessAction,
  rewardRedemptionVoidAction,
  SELECT_OFFER_SUCCESS,
  selectOfferSuccessAction,
} from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { INITIALIZE_SUCCESS } from '#/state/actions/session/session';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { findPhone } from '#/state/epics/findPhone';
import type { Epic } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import { describeAnswer } from '#/state/reducers/rewards/answer';
import { judgeRedemptions } from '#/state/reducers/rewards/openRedemptions';
import { isChosen } from '#/state/reducers/rewards/openSelections';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import type { Reply } from '#/state/services/apiClient';
import type { getCurrentPosition } from '#/state/services/app/location';
import { keepRewards } from '#/state/services/rewards/keptRewards';
import type { getUserRewards } from '#/state/services/rewards/rewards';
import type { RootState } from '#/state/storeRef';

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

/** More was spent without a network than there was. */
function reportOverdraft({ availablePoints }: RewardsResponse, { redeemedRewards }: RootState) {
  if (!availablePoints || availablePoints >= redeemedRewards.totalRedeemedNotSyncedPoints) return;
  captureException(new Error('negative-remaining-rewards-points'), { extra: { caughtIn: 'createGetRewardsEpic' } });
}

/**
 * While a report is on its way, nobody knows whether a new balance is with or without its price. The old balance stays until
 * then, and where the answer has none.
 */
function findBalance({ availablePoints }: RewardsResponse, { redeemedRewards, rewards }: RootState) {
  const known = rewards.answer?.rewardsResponse?.availablePoints;
  const isReporting = getAllRedeemedOffers(redeemedRewards).some(({ isSynced, isUnderWay }) => !isSynced && isUnderWay);
  return (isReporting && known) || (availablePoints ?? known ?? undefined);
}

/** A fresh answer also tells what has become of activations and reports that were never answered. */
function takeAnswer(sent: Reply<RewardsResponse>, state: RootState, isPhoneLocated: boolean) {
  // With nothing but a status it isn't one: what is known and kept stays.
  if (Object.keys(sent).length <= 1) throw unreadableReply;
  const { redeemedRewards, rewards, session } = state;
  const { activeRedeemedOffers, expiredNotSyncedRedeemedOffers } = redeemedRewards;
  const answer = {
    ...sent,
    extras: sent.extras ?? [],
    availablePoints: findBalance(sent, state),
    isBalanceOld: typeof sent.availablePoints !== 'number',
  };
  keepRewards(answer);
  reportLostPoints(answer, state.rewards.availablePoints ?? 0);
  reportOverdraft(answer, state);

  const openChoices = rewards.openSelections.map(({ offer }) => offer);
  const { made, notMade } = judgeRedemptions(getAllRedeemedOffers(redeemedRewards), sent, openChoices);
  const reported = made.filter(({ isSynced }) => !isSynced);
  const activated = made
    .filter(({ isSynced }) => isSynced)
    .map(({ pointsBefore, offersBefore, isUnderWay, isRefused, openUntil, ...offer }) => offer);
  const taken = getRewardsSuccessAction(
    answer,
    [...activeRedeemedOffers, ...activated],
    expiredNotSyncedRedeemedOffers.filter(offer => !reported.includes(offer)),
    isRewardsFuelBurnEnabled(session.preferences),
    true,
  );
  const chosen = rewards.openSelections.filter(selection => isChosen(describeAnswer(taken), selection));
  return [
    ...activated.map(rewardInStoreRedemptionSuccessAction),
    ...(reported.length > 0 ? [offlineRewardsSyncSuccessAction(reported)] : []),
    ...notMade.map(rewardRedemptionVoidAction),
    ...chosen.map(({ offer }) => selectOfferSuccessAction(offer)),
    taken,
    setTobaccoLoyaltyFoundationAction(answer.tobaccoLoyalty, isPhoneLocated),
    hideLoadingAction(),
  ];
}

export const createGetRewardsEpic =
  (getPosition: typeof getCurrentPosition, getRewards: typeof getUserRewards): Epic =>
  (on, getState) =>
    on(GET_REWARDS).pipe(
      switchMap(({ shouldShowErrorOnFailure, shouldIncludeTobaccoRewards }) => {
        const isThere = watchPlace(getState);
        // The phone's place only serves to find nearby offers. Without it there are still the points.
        const isPlaceNeeded = shouldIncludeTobaccoRewards && getState().deviceSettings.isLocationServicesEnabled;
        return findPhone(getPosition, !isPlaceNeeded, 'createGetRewardsEpic').pipe(
          switchMap(place =>
            getRewards(place).pipe(mergeMap(sent => takeAnswer(sent, getState(), place !== undefined))),
          ),
          catchError(error =>
            // Until a whole answer has come, the rewards' page says itself what is missing.
            shouldShowErrorOnFailure && isThere() && getState().rewards.answer?.rewardsResponse?.extras
              ? concat(of(hideLoadingAction()), epicFailureActionErrorHandler(error, getRewardsFailureAction))
              : failOnPage(error, getRewardsFailureAction),
          ),
        );
      }),
    );

/**
 * Offers near the customer need the phone's place, which can take long to find. The first points don't wait for it, and have
 * counted up by then.
 */
export const askAroundPhoneEpic: Epic = (on, getState) =>
  on(INITIALIZE_SUCCESS).pipe(
    switchMap(() => on(GET_REWARDS_SUCCESS).pipe(take(1), delay(DelayValue.TWO_SECOND), takeUntil(on(LOGOUT_SUCCESS)))),
    filter(() => getState().deviceSettings.isLocationServicesEnabled),
    map(() => getRewardsAction(false, true, false)),
  );

/** The price is off in the phone's copy too: without a network it is what the customer sees. */
export const keepSpentRewardsEpic: Epic = (on, getState) =>
  merge(
    on(REWARD_IN_STORE_REDEMPTION_SUCCESS),
    on(OFFLINE_REWARDS_SYNC_SUCCESS),
    on(SELECT_OFFER_SUCCESS),
    on(DESELECT_OFFER_SUCCESS),
  ).pipe(
    tap(() => {
      const { answer } = getState().rewards;
      if (answer?.rewardsResponse) keepRewards(answer.rewardsResponse);
    }),
    ignoreElements(),
  );
