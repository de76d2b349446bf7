import { catchError, concat, from, map, of, retry, throwError, timer } from 'rxjs';
import { dialogError, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { type RedeemedOffer, rewardInStoreRedemptionSuccessAction } from '#/state/actions/rewards/rewards';
import {
  getTobaccoRewardsAction,
  TOBACCO_REWARDS_REDEMPTION,
  tobaccoRewardRedemptionFailureAction,
} from '#/state/actions/tobacco/tobacco';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { keepBusy } from '#/state/epics/keepBusy';
import { look } from '#/state/epics/lookAgain';
import { oneAtATime } from '#/state/epics/oneAtATime';
import { sayThatItEnded } from '#/state/epics/rewards/offerEnds';
import type { Epic } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import { isOver } from '#/state/reducers/rewards/offerEnds';
import { isScannable, nameOffer } from '#/state/reducers/rewards/redeemedOffers';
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
 * that the offer is used, the first request was heard, unless what that activated has run out. The barcode is known from the offer
 * itself.
 */
export const createTobaccoRewardRedemptionEpic =
  (redeem: typeof tobaccoRewardRedemption): Epic =>
  (on, getState) => {
    const unheard = new Map<string, RedeemedOffer>();
    return oneAtATime(on, TOBACCO_REWARDS_REDEMPTION, ({ offer, storeNumber }) => {
      if (isOver(offer)) return from(ended);
      // Its time runs from the first request on, whichever is answered.
      const activated = { ...createRedeemedOffer(offer, true), barcode: offer.couponCode || offer.barcode || '' };
      const name = nameOffer(offer);
      return redeem(offer, storeNumber).pipe(
        map(() => activated),
        catchError(failure => {
          const error = validateErrorWrapper(failure);
          const earlier = unheard.get(name);
          if (earlier && isScannable(earlier) && USED.includes(error.error)) return of(earlier);
          if (mayBeDone(error)) unheard.set(name, activated);
          throw failure;
        }),
        retry({
          count: 2,
          delay: error => (mayBeDone(validateErrorWrapper(error)) ? timer(PAUSE_MS) : throwError(() => error)),
        }),
        map(redeemedOffer => {
          unheard.delete(name);
          return rewardInStoreRedemptionSuccessAction(redeemedOffer);
        }),
        catchError(failure => {
          const error = validateErrorWrapper(failure);
          const told = epicFailureActionErrorHandler(
            mayBeDone(error) ? notReady : error,
            tobaccoRewardRedemptionFailureAction,
            { isAwaited: true, confirmText: 'Ok' },
          );
          return concat(told, look([getTobaccoRewardsAction(storeNumber)]));
        }),
        keepBusy(on, getState, watchPlace(getState)),
      );
    });
  };
