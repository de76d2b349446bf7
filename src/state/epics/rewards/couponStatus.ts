/*
 * Finds out which single-use coupons have been scanned, and passes those on to the state. The
 * verifying epic takes the active ones from the state and, unless there are none, sends a check
 * that the first epic answers, with reload and reset switched on. Checks run side by side under
 * mergeMap, so one in the background doesn't cancel one the customer waits for. A failed check is
 * captured in either case, whether or not the customer is told.
 */
import { catchError, filter, map, mergeMap, of } from 'rxjs';
import { ApiTimeout, OfferCouponStatus } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { validateErrorWrapper } from '#/foundation/errors';
import { entriesOf } from '#/foundation/sent';
import type { AppAction } from '#/state/actions';
import {
  GET_REWARD_COUPON_STATUS,
  getRewardCouponStatusAction,
  getRewardCouponStatusFailureAction,
  getRewardCouponStatusSuccessAction,
  type RedeemedOffer,
  VERIFY_REWARD_COUPON_STATUS,
} from '#/state/actions/rewards/redeemedOffer';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { redeemedSingleUsedCoupons } from '#/state/reducers/rewards/redeemedOffers';
import type { getRewardCouponsStatus } from '#/state/services/rewards/redemption';

/** Only a check of one coupon was asked for by the customer; of any other they see no more than what came of it. */
export const createGetRewardCouponStatusEpic =
  (getStatus: typeof getRewardCouponsStatus): Epic =>
  on =>
    on(GET_REWARD_COUPON_STATUS).pipe(
      mergeMap(({ redeemedSingleUsedOffers: offers, ...check }) => {
        const { isSingleRewardCouponStatusCheck: isAwaited = false, shouldReloadRewards } = check;
        // Added after success and failure alike, so a check that should reload does so even
        // without an answer.
        const reload: AppAction[] = shouldReloadRewards ? [getRewardsAction(true, true, false)] : [];
        // The customer waits for a single check, so it gives up sooner.
        return getStatus(offers, isAwaited ? ApiTimeout.FIVE_SECONDS : ApiTimeout.THIRTY_SECONDS).pipe(
          mergeMap(({ offerStatuses }) => {
            // Looked up by code, so the order of the answer doesn't matter; of two entries for one
            // code the later counts.
            const statusOf = new Map(entriesOf(offerStatuses).map(({ couponCode, status }) => [couponCode, status]));
            const isScanned = ({ couponCode }: RedeemedOffer) => {
              const status = statusOf.get(couponCode ?? '')?.toUpperCase();
              // Case is ignored: 'active' stays and 'REDEEMED' counts as scanned, as would any
              // other word. A coupon without a status is not taken for scanned.
              return status !== undefined && status !== OfferCouponStatus.ACTIVE;
            };
            // A single check keeps its coupon visible, unless it also asks for a reset.
            const isKeptInSight = isAwaited && !check.shouldResetRedeemedOffers;
            return [getRewardCouponStatusSuccessAction(offers.filter(isScanned), isKeptInSight), ...reload];
          }),
          catchError(failure => {
            const error = validateErrorWrapper(failure);
            captureException(new Error('COUPON_STATUS_ERROR'), {
              extra: { errorCode: error.error, caughtIn: 'createGetRewardCouponStatusEpic' },
            });
            // The dialog is only for a customer who waits and has no reload coming; otherwise the
            // failure is recorded quietly and the reload, if asked for, follows.
            return isAwaited && !shouldReloadRewards
              ? epicFailureActionErrorHandler(failure, getRewardCouponStatusFailureAction, { isAwaited })
              : of(getRewardCouponStatusFailureAction(error), ...reload);
          }),
        );
      }),
    );

/** Coupons may have been scanned while the customer was elsewhere. */
export const createVerifyRewardCouponStatusEpic = (): Epic => (on, getState) =>
  on(VERIFY_REWARD_COUPON_STATUS).pipe(
    map(() => redeemedSingleUsedCoupons(getState().redeemedRewards.activeRedeemedOffers)),
    filter(coupons => coupons.length > 0),
    map(coupons =>
      getRewardCouponStatusAction(coupons, { shouldReloadRewards: true, shouldResetRedeemedOffers: true }),
    ),
  );
