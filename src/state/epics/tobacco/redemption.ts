import { catchError, exhaustMap, map, retry, takeUntil, throwError, timer } from 'rxjs';
import { dialogError, validateErrorWrapper } from '#/foundation/errors';
import { rewardInStoreRedemptionSuccessAction } from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { TOBACCO_REWARDS_REDEMPTION, tobaccoRewardRedemptionFailureAction } from '#/state/actions/tobacco/tobacco';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { sayThatItEnded } from '#/state/epics/rewards/offerEnds';
import type { Epic } from '#/state/epics/runner';
import { isOver } from '#/state/reducers/rewards/offerEnds';
import { mayBeDone } from '#/state/services/api/lostAnswers';
import { createRedeemedOffer } from '#/state/services/rewards/redemption';
import type { tobaccoRewardRedemption } from '#/state/services/tobacco/tobaccoRewards';

const PAUSE_MS = 2000;

const ended = sayThatItEnded(tobaccoRewardRedemptionFailureAction);
const unheard = dialogError(
  'Your Offer Isn’t Ready Yet',
  'Something went wrong on the way. You won’t lose the offer: please try again.',
);

/**
 * Activates an offer for adults. It costs nothing and is known by its own code: who asks again after a lost answer gets the
 * same activation, not a second one.
 */
export const createTobaccoRewardRedemptionEpic =
  (redeem: typeof tobaccoRewardRedemption): Epic =>
  on =>
    on(TOBACCO_REWARDS_REDEMPTION).pipe(
      exhaustMap(({ offer, storeNumber }) => {
        if (isOver(offer)) return ended;
        // Its time runs from the first request on, whichever is answered.
        const activated = { ...createRedeemedOffer(offer, true), barcode: offer.couponCode || offer.barcode || '' };
        return redeem(offer, storeNumber).pipe(
          retry({
            count: 2,
            delay: error => (mayBeDone(validateErrorWrapper(error)) ? timer(PAUSE_MS) : throwError(() => error)),
          }),
          map(() => rewardInStoreRedemptionSuccessAction(activated)),
          catchError(failure => {
            const error = validateErrorWrapper(failure);
            return epicFailureActionErrorHandler(
              mayBeDone(error) ? unheard : error,
              tobaccoRewardRedemptionFailureAction,
              { isAwaited: true },
            );
          }),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );
