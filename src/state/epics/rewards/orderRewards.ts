import { catchError, concat, filter, mergeMap, type Observable } from 'rxjs';
import { validateErrorWrapper } from '#/foundation/errors';
import type { ActionOf, AppAction } from '#/state/actions';
import { unseen } from '#/state/actions/app/common';
import { closeActionSheetModalAction, DISMISS_MODAL, dismissModalAction } from '#/state/actions/app/modal';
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
  type Offer,
  reloadRewards,
  SELECT_OFFER,
  SELECT_OFFER_FROM_BAG,
  SELECT_OFFER_FROM_FUEL,
} from '#/state/actions/rewards/rewards';
import { toBagFromRewards, toFuel } from '#/state/actions/rewards/ways';
import { epicFailureActionErrorHandler, nameMissingAnswer } from '#/state/epics/failure';
import { inLine } from '#/state/epics/inLine';
import { lookAgain } from '#/state/epics/lookAgain';
import type { Epic, On } from '#/state/epics/runner';
import { isSameOffer } from '#/state/reducers/rewards/redeemedOffers';
import type { removeSelectedReward, selectReward } from '#/state/services/rewards/orderRewards';
import type { RootState } from '#/state/storeRef';
import { choose } from './selection';

type Select = typeof selectReward;
type Remove = typeof removeSelectedReward;

/** With the store that was chosen, and without asking where the phone is. */
export const reloadFuel = unseen(loadFuelHomeDataAction(true, true));
const reloadBag = unseen(loadBagDetailsAction(true));

/** The answer may be lost, and the offer given back with its points: only the gateway knows. */
export const failRelease = (failure: unknown, ...reloads: readonly AppAction[]) =>
  concat(
    epicFailureActionErrorHandler(nameMissingAnswer(failure), deselectOfferFailureAction, { isAwaited: true }),
    lookAgain(validateErrorWrapper(failure), ...reloads, reloadRewards),
  );

type Choosing = typeof SELECT_OFFER | typeof SELECT_OFFER_FROM_BAG | typeof SELECT_OFFER_FROM_FUEL;

/** An offer costs points each time it is chosen. A customer who taps it again while it is on its way means the same one. */
const isOnItsWay = ({ offer }: ActionOf<Choosing>, open: readonly AppAction[]) =>
  open.some(
    one =>
      (one.type === SELECT_OFFER || one.type === SELECT_OFFER_FROM_BAG || one.type === SELECT_OFFER_FROM_FUEL) &&
      isSameOffer(one.offer, offer),
  );

export const chooseInLine = (
  on: On,
  getState: () => RootState,
  type: Choosing,
  run: (offer: Offer) => Observable<AppAction>,
) => inLine<Choosing>(on, getState, type, ({ offer }) => run(offer), { isRepeated: isOnItsWay });

/** Puts an offer into the mobile order, or aside for fuel, and shows it there. */
export const createAddRewardToOrderEpic =
  (select: Select): Epic =>
  (on, getState) =>
    chooseInLine(on, getState, SELECT_OFFER, offer => {
      const choice = offer.isFuelOffer
        ? { way: toFuel, reload: reloadFuel }
        : { way: toBagFromRewards(offer), reload: reloadBag };
      return choose(select, offer, choice, on, getState);
    });

/** Closes the dialog only if it still says that the reward is being added. Whatever else the customer reads by now stays. */
const unlessReadingElse = (getState: () => RootState) =>
  filter<AppAction>(({ type }) => type !== DISMISS_MODAL || getState().modal.modalName === 'REWARDS_LOADING_MODAL');

/** The same from the bag itself. */
export const createAddBagRewardToOrderEpic =
  (select: Select): Epic =>
  (on, getState) =>
    chooseInLine(on, getState, SELECT_OFFER_FROM_BAG, offer => {
      const clear = [dismissModalAction()];
      const choice = { next: [closeActionSheetModalAction(), ...clear, reloadBag], reload: reloadBag, clear };
      return choose(select, offer, choice, on, getState).pipe(unlessReadingElse(getState));
    });

/** The order then costs something else, and the points are back. */
const takeOut = (remove: Remove, offer: InBagOffer, reload: AppAction): Observable<AppAction> =>
  remove(offer).pipe(
    mergeMap(() => [deselectOfferSuccessAction({ ...offer, isOfferInBag: false }), reload, reloadRewards]),
    catchError(error => failRelease(error, reload)),
  );

export const createRemoveSelectedRewardFromBagEpic =
  (remove: Remove): Epic =>
  (on, getState) =>
    inLine(on, getState, DESELECT_OFFER_FROM_BAG, ({ offer }) => takeOut(remove, offer, reloadBag));

export const createRemoveSelectedRewardFromReviewOrderEpic =
  (remove: Remove): Epic =>
  (on, getState) =>
    inLine(on, getState, DESELECT_OFFER_FROM_REVIEW_ORDER, ({ offer, reviewOrderData }) =>
      takeOut(remove, offer, unseen(loadReviewOrderAction(reviewOrderData))),
    );
