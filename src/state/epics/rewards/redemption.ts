import {
  catchError,
  concat,
  exhaustMap,
  filter,
  from,
  groupBy,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  share,
  skipUntil,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { type ApiError, ErrorDisplayType, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import { SET_ONLINE } from '#/state/actions/app/network';
import {
  GET_REWARDS_FAILURE,
  GET_REWARDS_SUCCESS,
  getRewardsAction,
  type Offer,
  REWARD_IN_STORE_REDEMPTION,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  type RedeemedOffer,
  rewardInStoreRedemptionFailureAction,
  rewardInStoreRedemptionSuccessAction,
  rewardRedemptionSentAction,
  rewardRedemptionUnansweredAction,
  rewardRedemptionVoidAction,
} from '#/state/actions/rewards/rewards';
import { toActiveRewards, toOfflineRewards } from '#/state/actions/rewards/ways';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic, On } from '#/state/epics/runner';
import { followWhenBack } from '#/state/epics/whileAway';
import { isSameActivation } from '#/state/reducers/rewards/redeemedOffers';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import { keepRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { createRedeemedOffer, type rewardInStoreRedemption } from '#/state/services/rewards/redemption';
import type { RootState } from '#/state/storeRef';
import { isUndecided } from './refusal';

type GetState = () => RootState;

const reload = getRewardsAction(false, false, false);

/** The last look comes late: the gateway may be at work on an activation long after the connection has broken off. */
const LOOK_EVERY_MS = 4000;
const LAST_LOOK_MS = 2 * LOOK_EVERY_MS;

const fail = (error: ApiError) =>
  epicFailureActionErrorHandler(error, rewardInStoreRedemptionFailureAction, { isAwaited: true });

const notActive: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title: 'Your Reward Isn’t Active',
  messageDescription: 'The connection broke off on the way. Nothing was taken from you, so please try again.',
};
const unknown: ApiError = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title: 'Is Your Reward Active?',
  messageDescription:
    'The connection broke off before we heard. We’ll look it up as soon as we can: if it’s active, you’ll find it on the Scan tab.',
};

/** The answer was lost. The balance tells whether the offer was redeemed; whoever loads it says so. */
function findOut(on: On, wish: RedeemedOffer, showBarcode: AppAction[]): Observable<AppAction> {
  const isMade = on(REWARD_IN_STORE_REDEMPTION_SUCCESS).pipe(
    filter(({ redeemedOffer }) => isSameActivation(redeemedOffer, wish)),
  );
  const lastAnswer = merge(
    on(GET_REWARDS_SUCCESS).pipe(filter(({ isAppOnline }) => isAppOnline)),
    on(GET_REWARDS_FAILURE),
  ).pipe(skipUntil(timer(LAST_LOOK_MS)));
  const isOffline = on(SET_ONLINE).pipe(filter(({ isOnline }) => !isOnline));

  const end = merge(isMade, lastAnswer, isOffline).pipe(take(1), share());
  const outcome = end.pipe(
    mergeMap(({ type }) => {
      if (type === REWARD_IN_STORE_REDEMPTION_SUCCESS) return showBarcode;
      return fail(type === GET_REWARDS_SUCCESS ? notActive : unknown);
    }),
  );
  const looks = timer(0, LOOK_EVERY_MS).pipe(
    map(() => reload),
    take(1 + LAST_LOOK_MS / LOOK_EVERY_MS),
    takeUntil(end),
  );
  // Every answer ends the loading, but the customer still waits.
  const wait = on(GET_REWARDS_SUCCESS).pipe(
    map(() => showLoadingAction()),
    takeUntil(end),
  );
  return merge(outcome, wait, concat(of(rewardRedemptionUnansweredAction(wish)), looks));
}

function reportRefusal({ error }: ApiError, { rootOfferId }: Offer, { rewards }: RootState) {
  if (error !== ErrorMapping.LOYALTY_4042) return;
  captureSentryBreadcrumb('Rewards API Failure', APPLICATION_ACTION);
  captureException(new Error('LOY4042-offer-cannot-be-redeemed'), {
    extra: {
      errorCode: error,
      availablePoints: rewards.availablePoints,
      itemRootId: rootOfferId,
      caughtIn: 'createRewardInStoreRedemptionEpic',
    },
  });
}

type Redeem = typeof rewardInStoreRedemption;

const redeemOffline = (offer: Offer, isShownInPlace: boolean): Observable<AppAction> =>
  of(
    rewardInStoreRedemptionSuccessAction(createRedeemedOffer(offer, false)),
    ...(isShownInPlace ? [] : [toOfflineRewards]),
  );

/** What was asked for is written down first: whatever happens to the answer, or to the app, it can be looked up. */
function redeemOnline(redeem: Redeem, offer: Offer, isShownInPlace: boolean, on: On, getState: GetState) {
  const made = createRedeemedOffer(offer, true);
  const wish = { ...made, pointsBefore: getState().rewards.availablePoints ?? 0, isUnderWay: true };
  const showBarcode = isShownInPlace ? [] : [toActiveRewards];
  const written = keepRedeemedOffers([...getAllRedeemedOffers(getState().redeemedRewards), wish]);

  const answer = from(written).pipe(
    switchMap(() => redeem(made)),
    mergeMap(({ barcode, couponCode }) => {
      // An answer that brings nothing may come from somebody else on the way.
      if (!barcode && !couponCode) return findOut(on, wish, showBarcode);
      const codes = { barcode: barcode || made.barcode, couponCode: couponCode || made.couponCode };
      return [rewardInStoreRedemptionSuccessAction({ ...made, ...codes }), ...showBarcode, reload];
    }),
    catchError(failure => {
      const error = validateErrorWrapper(failure);
      if (isUndecided(error)) return findOut(on, wish, showBarcode);
      reportRefusal(error, offer, getState());
      return concat(of(rewardRedemptionVoidAction(wish)), fail(error));
    }),
  );
  return concat(of(rewardRedemptionSentAction(wish)), answer).pipe(followWhenBack(on, getState));
}

/** A second offer can be activated while the first is on its way, but a second tap doesn't activate the same one twice. */
export const createRewardInStoreRedemptionEpic =
  (redeem: Redeem): Epic =>
  (on, getState) =>
    on(REWARD_IN_STORE_REDEMPTION).pipe(
      groupBy(({ offer }) => offer.userOfferId ?? offer.offerId),
      mergeMap(wishes =>
        wishes.pipe(
          exhaustMap(({ offer, isShownInPlace }) =>
            (getState().network.isOnline
              ? redeemOnline(redeem, offer, isShownInPlace, on, getState)
              : redeemOffline(offer, isShownInPlace)
            ).pipe(takeUntil(on(LOGOUT_SUCCESS))),
          ),
        ),
      ),
    );
