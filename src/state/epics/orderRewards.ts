import { catchError, concat, mergeMap, type Observable, of, switchMap } from 'rxjs';
import type { AppAction } from '../actions';
import type { InBagOffer } from '../actions/inBagOffer';
import { loadReviewOrderAction } from '../actions/order';
import { loadBagDetailsAction } from '../actions/orderBag';
import {
  DESELECT_OFFER_FROM_BAG,
  DESELECT_OFFER_FROM_REVIEW_ORDER,
  deselectOfferFailureAction,
  deselectOfferSuccessAction,
} from '../actions/orderRewards';
import { getRewardsAction } from '../actions/rewards';
import type { removeSelectedReward } from '../services/orderRewards';
import { wishFailureHandler } from './failure';
import type { Epic } from './runner';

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
    catchError(error => concat(wishFailureHandler(error, deselectOfferFailureAction), of(reload))),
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
