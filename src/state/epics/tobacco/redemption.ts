import { catchError, from, map, of, retry, throwError, timer } from 'rxjs';
import { dialogError, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { rewardInStoreRedemptionSuccessAction } from '#/state/actions/rewards/rewards';
import { TOBACCO_REWARDS_REDEMPTION, tobaccoRewardRedemptionFailureAction } from '#/state/actions/tobacco/tobacco';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { keepBusy } from '#/state/epics/keepBusy';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { sayThatItEnded } from '#/state/epics/rewards/offerEnds';
import type { Epic } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import { isOver } from '#/state/reducers/rewards/offerEnds';
import { nameOffer } from '#/state/reducers/rewards/redeemedOffers';
import { mayBeDone } from '#/state/services/api/lostAnswers';
import { createRedeemedOffer } from '#/state/services/rewards/redemption';
import type { tobaccoRewardRedemption } from '#/state/services/tobacco/tobaccoRewards';

const PAUSE_MS = 2000;

const ended = sayThatItEnded(tobaccoRewardRedemptionFailureAction);
const notReady = dialogError(
  'Your Offer Isn’t Ready Yet',
  'Something went wrong on the way. You won’t lose the offer: please try again.',
);

/** What the gateway says of an offer that was activated before. */
const USED: readonly unknown[] = [ErrorMapping.REWARD_NOT_FOUND, ErrorMapping.LOYALTY_4042];

/**
 * Activates an offer for adults. That costs no points, so it is asked for again when the answer is lost. If the gateway then says
 * that the offer is used, the first request was heard. The barcode is known from the offer itself.
 */
export const createTobaccoRewardRedemptionEpic =
  (redeem: typeof tobaccoRewardRedemption): Epic =>
  (on, getState) => {
    const unheard = new Set<string>();
    return oneAtATime(on, TOBACCO_REWARDS_REDEMPTION, ({ offer, storeNumber }) => {
      if (isOver(offer)) return from(ended);
      // Its time runs from the first request on, whichever is answered.
      const activated = { ...createRedeemedOffer(offer, true), barcode: offer.couponCode || offer.barcode || '' };
      const name = nameOffer(offer);
      return redeem(offer, storeNumber).pipe(
        catchError(failure => {
          const error = validateErrorWrapper(failure);
          if (unheard.has(name) && USED.includes(error.error)) return of(null);
          if (mayBeDone(error)) unheard.add(name);
          throw failure;
        }),
        retry({
          count: 2,
          delay: error => (mayBeDone(validateErrorWrapper(error)) ? timer(PAUSE_MS) : throwError(() => error)),
        }),
        map(() => {
          unheard.delete(name);
          return rewardInStoreRedemptionSuccessAction(activated);
        }),
        catchError(failure => {
          const error = validateErrorWrapper(failure);
          return epicFailureActionErrorHandler(
            mayBeDone(error) ? notReady : error,
            tobaccoRewardRedemptionFailureAction,
            { isAwaited: true, confirmText: 'Ok' },
          );
        }),
        keepBusy(on, getState, watchPlace(getState)),
      );
    });
  };
