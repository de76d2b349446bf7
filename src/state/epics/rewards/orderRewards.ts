import { catchError, concat, mergeMap, type Observable, of, switchMap } from 'rxjs';
import { ErrorDisplayType, validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { closeActionSheetModalAction, closeModalAction, dismissModalAction } from '#/state/actions/app/modal';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { loadFuelHomeDataAction } from '#/state/actions/fuel/fuel';
import {
  DESELECT_OFFER_FROM_BAG,
  DESELECT_OFFER_FROM_REVIEW_ORDER,
  deselectOfferFailureAction,
  deselectOfferSuccessAction,
} from '#/state/actions/rewards/orderRewards';
import {
  getRewardsAction,
  SELECT_OFFER,
  SELECT_OFFER_FROM_BAG,
  selectOfferFailureAction,
  selectOfferSuccessAction,
} from '#/state/actions/rewards/rewards';
import { toBagFromRewards, toFuel } from '#/state/actions/rewards/ways';
import { oneAtATime } from '#/state/epics/bag/bagChange';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { lookAgain } from '#/state/epics/lookAgain';
import type { Epic } from '#/state/epics/runner';
import type { removeSelectedReward, selectReward } from '#/state/services/rewards/orderRewards';
import { isUndecided } from './refusal';

type Select = typeof selectReward;
type Remove = typeof removeSelectedReward;

export const reloadRewards = getRewardsAction(false, false, false);
/** With the store that was chosen, and without asking where the phone is. */
export const reloadFuel = loadFuelHomeDataAction(true, true);

const uncertainSelection = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title: 'Is It in Your Bag?',
  messageDescription:
    'The connection broke off before we heard. Please check the rewards in your bag before you add this one again.',
};

/** The answer may be lost and the reward in the bag: both the bag and the points are asked for anew. */
export function failSelection(failure: unknown, reload: AppAction) {
  const sent = validateErrorWrapper(failure);
  const error = isUndecided(sent) ? { ...sent, ...uncertainSelection } : sent;
  return concat(
    epicFailureActionErrorHandler(error, selectOfferFailureAction, { isAwaited: true, hasBanner: false }),
    lookAgain(sent, reload, reloadRewards),
  );
}

/** The answer may be lost and the offer free again, with its points: only the gateway knows. */
export const failRelease = (failure: unknown, ...reloads: readonly AppAction[]) =>
  concat(
    epicFailureActionErrorHandler(failure, deselectOfferFailureAction, { isAwaited: true }),
    lookAgain(validateErrorWrapper(failure), ...reloads, reloadRewards),
  );

/** Puts an offer into the mobile order, or aside for fuel, and shows it there. */
export const createAddRewardToOrderEpic =
  (select: Select): Epic =>
  on =>
    oneAtATime(on, SELECT_OFFER, ({ offer }) =>
      select(offer).pipe(
        mergeMap(() => [selectOfferSuccessAction(), reloadRewards, offer.isFuelOffer ? toFuel : toBagFromRewards]),
        catchError(error => failSelection(error, offer.isFuelOffer ? reloadFuel : loadBagDetailsAction(true))),
      ),
    );

/** The same from the bag itself. */
export const createAddBagRewardToOrderEpic =
  (select: Select): Epic =>
  on =>
    oneAtATime(on, SELECT_OFFER_FROM_BAG, ({ offer }) =>
      select(offer).pipe(
        mergeMap(() => [
          selectOfferSuccessAction(),
          closeActionSheetModalAction(),
          closeModalAction(),
          loadBagDetailsAction(true),
          reloadRewards,
        ]),
        // The word that it is being added goes in any case, be there another to follow it or not.
        catchError(error => concat(of(dismissModalAction()), failSelection(error, loadBagDetailsAction(true)))),
      ),
    );

/** The order then costs something else, and the points are back. */
const takeOut = (remove: Remove, offer: InBagOffer, reload: AppAction): Observable<AppAction> =>
  remove(offer).pipe(
    mergeMap(() => [deselectOfferSuccessAction({ ...offer, isOfferInBag: false }), reload, reloadRewards]),
    catchError(error => failRelease(error, reload)),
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
