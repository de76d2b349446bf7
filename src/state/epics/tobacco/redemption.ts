import { catchError, from, map, retry, throwError, timer } from 'rxjs';
import { dialogError, validateErrorWrapper } from '#/foundation/errors';
import { rewardInStoreRedemptionSuccessAction } from '#/state/actions/rewards/rewards';
import { TOBACCO_REWARDS_REDEMPTION, tobaccoRewardRedemptionFailureAction } from '#/state/actions/tobacco/tobacco';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { oneAtATime } from '#/state/epics/oneAtATime';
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
    oneAtATime(on, TOBACCO_REWARDS_REDEMPTION, ({ offer, storeNumber }) => {
      if (isOver(offer)) return from(ended);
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
      );
    });
