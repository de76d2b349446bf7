/*
 * Puts an offer aside for fuel and releases it again, either at the customer's wish or because it
 * doesn't apply to the purchase. Both ways of releasing share one helper, which calls the service,
 * reports the result and reloads fuel and rewards. The checkout epic adds a loading sign before it
 * and, after a success, the step to the pump.
 */
import { catchError, concat, mergeMap, type Observable, of } from 'rxjs';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import { DESELECT_OFFER_FROM_FUEL, REMOVE_INAPPLICABLE_CLAIMED_FUEL_OFFER } from '#/state/actions/rewards/fuelOffer';
import { deselectOfferSuccessAction } from '#/state/actions/rewards/orderRewards';
import { type Offer, SELECT_OFFER_FROM_FUEL } from '#/state/actions/rewards/redeemedOffer';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import { watchPumpWay } from '#/state/epics/fuel/pumpWay';
import { inLine } from '#/state/epics/inLine';
import { oneAtATime } from '#/state/epics/oneAtATime';
import type { Epic } from '#/state/epics/runner';
import type { removeSelectedReward, selectReward } from '#/state/services/rewards/orderRewards';
import { chooseInLine, failRelease, reloadFuel } from './orderRewards';
import { choose } from './selection';

type Remove = typeof removeSelectedReward;

/** Puts an offer aside for the next purchase of fuel. */
export const createClaimFuelRewardFromFuelFlowEpic =
  (select: typeof selectReward): Epic =>
  (on, getState) =>
    chooseInLine(on, getState, SELECT_OFFER_FROM_FUEL, offer =>
      choose(select, offer, { next: [reloadFuel], reload: reloadFuel }, on, getState),
    );

/**
 * Calls getNext only once the removal has succeeded, so its actions can depend on the state at
 * that moment, and a refusal adds none of them. They come after the success action and before the
 * two reloads. The offer is reported as a copy that is no longer claimed.
 */
const release = (remove: Remove, offer: Offer, getNext = (): AppAction[] => []): Observable<AppAction> =>
  remove(offer).pipe(
    mergeMap(() => [
      deselectOfferSuccessAction({ ...offer, isFuelOfferClaimed: false }),
      ...getNext(),
      reloadFuel,
      reloadRewards,
    ]),
    catchError(error => failRelease(error, reloadFuel)),
  );

export const createRemoveClaimedFuelOfferEpic =
  (remove: Remove): Epic =>
  (on, getState) =>
    inLine(on, getState, DESELECT_OFFER_FROM_FUEL, ({ offer }) => release(remove, offer));

/**
 * Serves both paths of the checkout epic: at once without an offer, or after the release.
 */
const toPump = navigateAction(to('FuelPumpNumberEntry'));

/** Where no offer is claimed, there is nothing in the way. */
export const removeInapplicableClaimedFuelOfferCheckoutEpic =
  (remove: Remove): Epic =>
  (on, getState) =>
    oneAtATime(on, REMOVE_INAPPLICABLE_CLAIMED_FUEL_OFFER, ({ offer }) => {
      // Has to start before the request goes out, since isOnWay is asked only when the answer is
      // there. If store 1 was chosen at this point and store 2 by the time of the answer, the
      // offer is released but no pump is asked for.
      const isOnWay = watchPumpWay(getState);
      if (!offer) return of(toPump);
      // Release is subscribed to only after the loading action is out, so the sign comes first
      // even where the answer is immediate.
      return concat(
        of(showLoadingAction()),
        release(remove, offer, () => (isOnWay() ? [toPump] : [])),
      );
    });
