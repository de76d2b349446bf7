import { catchError, concat, mergeMap, type Observable, of, switchMap } from 'rxjs';
import type { AppAction } from '#/state/actions';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import {
  DESELECT_OFFER_FROM_BAG,
  DESELECT_OFFER_FROM_REVIEW_ORDER,
  deselectOfferFailureAction,
  deselectOfferSuccessAction,
} from '#/state/actions/rewards/orderRewards';
import { getRewardsAction } from '#/state/actions/rewards/rewards';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type { removeSelectedReward } from '#/state/services/rewards/orderRewards';

type Remove = typeof removeSelectedReward;

/** The order then costs something else, and the points are back. */
const takeOut = (remove: Remove, offer: InBagOffer, reload: AppAction): Observable<AppAction> =>
  remove(offer).pipe(
    mergeMap(() => [
      deselectOfferSuccessAction({ ...offer, isOfferInBag: false }),
      reload,
      getRewardsAction(false, false, false),
    ]),
    // The answer may be lost and the reward gone: what the order costs now, only the gateway knows.
    catchError(error =>
      concat(epicFailureActionErrorHandler(error, deselectOfferFailureAction, { isAwaited: true }), of(reload)),
    ),
  );

export const createRemoveSelectedRewardFromBagEpic =
  (remove: Remove): Epic =>
  on =>
    on(DESELECT_OFFER_FROM_BAG).pipe(switchMap(({ offer }) => takeOut(remove, offer, loadBagDetailsAction(true))));

export const createRemoveSelectedRewardFromReviewOrderEpic =
  (remove: Remove): Epic =>
  on =>
    on(DESELECT_OFFER_FROM_REVIEW_ORDER).pipe(
      switchMap(({ offer, reviewOrderData }) => takeOut(remove, offer, loadReviewOrderAction(reviewOrderData))),
    );
