/*
 * Activates a reward for use in the store and sees to it that one wish isn't paid for twice.
 * Online, the wish is noted in the state and on the phone before the gateway is asked; if the
 * answer is lost, later rewards answers decide whether it was booked. Offline, the activation is
 * made on the phone at once and carries on an open wish for the same offer if there is one. The
 * open wishes in redeemedRewards are the shared memory: each new attempt looks there first, and
 * settling one can lead back to the start.
 */
import {
  catchError,
  concat,
  exhaustMap,
  from,
  groupBy,
  merge,
  mergeMap,
  type Observable,
  of,
  partition,
  switchMap,
  takeUntil,
} from 'rxjs';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { type ApiError, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { phone } from '#/platform/phone';
import type { AppAction } from '#/state/actions';
import { closeActionSheetModalAction, openModalAction } from '#/state/actions/app/modal';
import {
  type Offer,
  REWARD_IN_STORE_REDEMPTION,
  type RedeemedOffer,
  reloadRewards,
  type rewardInStoreRedemptionAction,
  rewardInStoreRedemptionFailureAction,
  rewardInStoreRedemptionSuccessAction,
  rewardRedemptionSentAction,
  rewardRedemptionUnansweredAction,
  rewardRedemptionVoidAction,
} from '#/state/actions/rewards/rewards';
import { toActiveRewards, toOfflineRewards } from '#/state/actions/rewards/ways';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { keepBusy } from '#/state/epics/keepBusy';
import { look } from '#/state/epics/lookAgain';
import type { Epic, On } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import { followWhenBack } from '#/state/epics/whileAway';
import { isOver } from '#/state/reducers/rewards/offerEnds';
import {
  isBeingBooked,
  isBookingOpen,
  isPriceInDoubt,
  isSameActivation,
  isSameOffer,
  nameOffer,
} from '#/state/reducers/rewards/redeemedOffers';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import { isRefused, mayBeDone } from '#/state/services/api/lostAnswers';
import { keepRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { createRedeemedOffer, type rewardInStoreRedemption } from '#/state/services/rewards/redemption';
import { getDispatch, type RootState } from '#/state/storeRef';
import { sayThatItEnded } from './offerEnds';
import { endIfOver, noteSending } from './openWish';
import { findRewardOutcome, type LateQuestion, say } from './rewardOutcome';

type GetState = () => RootState;

const ended = sayThatItEnded(rewardInStoreRedemptionFailureAction);
/**
 * Told only when the answer was lost and the later look found the wish not done, so that trying
 * again is right.
 */
const notActive = say(
  'Your Reward Isn’t Active',
  'Something went wrong on the way. Nothing was taken from you, so please try again.',
  rewardInStoreRedemptionFailureAction,
);
/**
 * Told while the wish stays open. The question goes on after this dialog, and activeAfterAll may
 * still follow.
 */
const unknown = say(
  'Is Your Reward Active?',
  'We haven’t heard yet. We’ll tell you within a minute if it’s active. If it isn’t, nothing was taken, and you can try again then.',
  rewardInStoreRedemptionFailureAction,
);
/**
 * Told before anything was sent for this offer, so no wish of it is left open and the next tap
 * starts afresh.
 */
const notYet = say(
  'One Reward at a Time',
  'We’re still finding out about another one of the same price. Nothing was taken for this one, so please try again in a minute.',
  rewardInStoreRedemptionFailureAction,
);
/** The customer may be reading something else by now, which stays unless they want the barcode. */
const showActive = () => {
  // The button of the dialog calls this outside the stream of an epic, so the actions go straight
  // to the store.
  getDispatch()(closeActionSheetModalAction());
  getDispatch()(toActiveRewards);
};
/**
 * Used where the customer can't simply be taken to the barcode: they have left the place where
 * they tapped, or the outcome was found late.
 */
const activeAfterAll = openModalAction('CONFIRMATION_MODAL', {
  title: 'Your Reward Is Active',
  content: 'Its barcode is on the Scan tab.',
  closeText: 'Show Barcode',
  action: showActive,
  dismissText: 'Not Now',
});

/**
 * Called with failures of several kinds, but only this one code is sent on, with the balance the
 * app believed in at that moment.
 */
function reportRefusal({ error }: ApiError, { rootOfferId }: Offer, { rewards }: RootState) {
  if (error !== ErrorMapping.LOYALTY_4042) return;
  captureSentryBreadcrumb('Rewards API Failure', APPLICATION_ACTION);
  captureException(new Error('LOY4042-offer-cannot-be-redeemed'), {
    extra: {
      errorCode: error,
      availablePoints: rewards.availablePoints,
      itemRootId: rootOfferId,
      caughtIn: 'createRewardInStoreRedemptionEpic',
    },
  });
}

type Redeem = typeof rewardInStoreRedemption;

/**
 * Goes by the activation and not by the offer, so another activation of the same offer isn't taken
 * for this wish. The active list is read first; a wish in neither list has been settled without
 * being booked.
 */
const readStanding = ({ activeRedeemedOffers, openRedemptions }: RootState['redeemedRewards'], wish: RedeemedOffer) => {
  const isWish = (offer: RedeemedOffer) => isSameActivation(offer, wish);
  if (activeRedeemedOffers.some(isWish)) return 'done';
  return openRedemptions.some(isWish) ? 'open' : 'not done';
};

/**
 * The state is read anew at each call, so the same question can be asked again after every rewards
 * answer.
 */
export const askOfRedemption = (wish: RedeemedOffer, getState: GetState): LateQuestion => ({
  about: `activation of ${nameOffer(wish)}`,
  read: () => readStanding(getState().redeemedRewards, wish),
  ifLate: [activeAfterAll],
});

type Redemption = ReturnType<typeof rewardInStoreRedemptionAction>;

/**
 * If an earlier wish for the same offer was never answered, the gateway may have booked it: then this is the same activation, not
 * a second one.
 */
function redeemOffline({ offer, isShownInPlace }: Redemption, open: RedeemedOffer = {}): Observable<AppAction> {
  const made = createRedeemedOffer(offer, false);
  // An open wish lends its time: if it was sent at 14:03 and the customer taps offline at 14:10,
  // the activation keeps 14:03. The notes on the balance and on openUntil come along too, so later
  // answers can still tell whether the gateway booked it. Without an open wish these notes are
  // undefined and the new time stands.
  const { redemptionTime = made.redemptionTime, pointsBefore, offersBefore, isUnderWay, openUntil } = open;
  return of(
    rewardInStoreRedemptionSuccessAction({
      ...made,
      redemptionTime,
      pointsBefore,
      offersBefore,
      isUnderWay,
      openUntil,
    }),
    ...(isShownInPlace ? [] : [toOfflineRewards]),
  );
}

function redeemOnline(redeem: Redeem, { offer, isShownInPlace }: Redemption, on: On, getState: GetState) {
  // Remembers where the customer was at the tap. showBarcode asks only when the outcome is known,
  // and opens a dialog instead of moving someone who has gone elsewhere.
  const isThere = watchPlace(getState);
  const showBarcode = () => {
    if (!isThere()) return [activeAfterAll];
    return isShownInPlace ? [] : [toActiveRewards];
  };

  // The wish is noted as unanswered before its standing is read, because a wish in neither list
  // would count as not done and could be sent again.
  const settle = (wish: RedeemedOffer, ifNotDone: () => Observable<AppAction>, ifUnknown = from(unknown)) =>
    concat(
      of(rewardRedemptionUnansweredAction(wish)),
      findRewardOutcome(on, { ...askOfRedemption(wish, getState), isThere, ifDone: showBarcode, ifNotDone, ifUnknown }),
    );

  /** What was asked for is written down first: whatever happens to the answer, or to the app, it can be looked up. */
  function send(): Observable<AppAction> {
    const made = createRedeemedOffer(offer, true);
    // The balance and the number of offers are taken before the request, as they are what later
    // answers are compared with. These notes stay in the app: the gateway is sent made, not wish.
    const wish = { ...made, ...noteSending(getState()) };
    // The wish is added by hand, since the action that announces it goes out only once the
    // returned stream is subscribed. Writing starts here, and redeem waits until it has finished.
    const written = keepRedeemedOffers([...getAllRedeemedOffers(getState().redeemedRewards), wish]);
    const answer = from(written).pipe(
      switchMap(() => redeem(made)),
      mergeMap(({ barcode, couponCode }) => {
        // An empty code from the gateway also falls back to the one in made, which a check for
        // undefined alone would let through.
        const codes = { barcode: barcode || made.barcode, couponCode: couponCode || made.couponCode };
        return [rewardInStoreRedemptionSuccessAction({ ...made, ...codes }), ...showBarcode(), reloadRewards];
      }),
      catchError(failure => {
        const error = validateErrorWrapper(failure);
        // A breakdown ends the time in which the gateway may be at work, so openUntil becomes now;
        // after a plain loss it stays as noted.
        if (mayBeDone(error)) return settle(endIfOver(wish, error), () => from(notActive));
        const told = epicFailureActionErrorHandler(error, rewardInStoreRedemptionFailureAction, {
          isAwaited: true,
          confirmText: isShownInPlace ? 'Ok' : 'OK',
        });
        reportRefusal(error, offer, getState());
        // An iPhone may send a request again by itself, and what is refused then has just been booked. Android sends it once.
        if (isRefused(error) && phone.os === 'ios') {
          // If the wish turns out to be booked, the customer gets the barcode and never sees the
          // refusal. If it isn't, or nobody can tell, the refusal is told.
          return settle({ ...endIfOver(wish, error), isRefused: true }, () => told, told);
        }
        // The gateway has booked nothing here, so the wish is withdrawn before the message and the
        // customer can try again at once.
        return concat(of(rewardRedemptionVoidAction(wish)), told, look([reloadRewards]));
      }),
    );
    // The wish is announced before the answer is subscribed, so redeem can't run ahead of the note
    // in the state.
    return concat(of(rewardRedemptionSentAction(wish)), answer.pipe(keepBusy(on, getState, isThere)));
  }

  // Two open wishes of one price can't be told apart by the balance: from 850 points, a fall to
  // 500 fits either of two offers for 350.
  const isAnotherInDoubt = () => {
    const { redeemedRewards, rewards } = getState();
    // Without a balance none is ever settled. Then it is enough that the gateway can't be at work on it any more.
    const isOpen = rewards.answer?.rewardsResponse?.isBalanceOld ? isBeingBooked : isBookingOpen;
    return isPriceInDoubt(getAllRedeemedOffers(redeemedRewards), offer, isOpen);
  };
  const waitForAnother = () =>
    findRewardOutcome(on, {
      about: `turn of ${nameOffer(offer)}`,
      // The end of the doubt is reported as not done whatever became of the other offer, since
      // this only waits for a turn. So ifNotDone starts this offer, and ifDone is never reached.
      read: () => (isAnotherInDoubt() ? 'open' : 'not done'),
      ifLate: [],
      isThere,
      ifDone: () => [],
      ifNotDone: start,
      ifUnknown: notYet,
    });

  /** As long as the last wish may still be paid, another isn't sent. */
  function start(): Observable<AppAction> {
    // The offer's own open wish comes first: it may already be paid. If it proves not done, start
    // runs again and reads the state anew, as another offer of the price may be in doubt by then.
    const open = findOpenWish(getState(), offer);
    if (open) return settle(open, start);
    return isAnotherInDoubt() ? waitForAnother() : send();
  }
  return start().pipe(followWhenBack(on, getState));
}

/**
 * Compares the offer and not the activation, because a new tap doesn't know the time of the
 * earlier wish.
 */
const findOpenWish = ({ redeemedRewards }: RootState, offer: Offer) =>
  redeemedRewards.openRedemptions.find(wish => isSameOffer(wish, offer));

/**
 * A second offer can be activated while the first is on its way, but a second tap doesn't activate the same one twice. Whoever
 * has lost the network meanwhile gets the barcode at once.
 */
export const createRewardInStoreRedemptionEpic =
  (redeem: Redeem): Epic =>
  (on, getState) => {
    // An offer that has ended is still let through if a wish for it is open: the gateway may have
    // booked it in time, and the customer needs to learn that.
    const isTooLate = ({ offer }: Redemption) => isOver(offer) && !findOpenWish(getState(), offer);
    const [late, inTime] = partition(on(REWARD_IN_STORE_REDEMPTION), isTooLate);
    const [online, offline] = partition(inTime, () => getState().network.isOnline === true);
    // Each offer has a group of its own, so different ones run side by side, while exhaustMap
    // ignores taps on the same one until it is settled. Logout ends the running redemption inside
    // exhaustMap and not the group, so the same offer can be activated again after the next login.
    const activations = online.pipe(
      groupBy(({ offer }) => nameOffer(offer)),
      mergeMap(redemptions =>
        redemptions.pipe(
          exhaustMap(redemption => redeemOnline(redeem, redemption, on, getState).pipe(takeUntil(on(LOGOUT_SUCCESS)))),
        ),
      ),
    );
    // The open wish is looked up at the tap, so a request that was on its way when the network
    // went is carried on and not made a second time.
    const offlineActivations = offline.pipe(
      mergeMap(redemption => redeemOffline(redemption, findOpenWish(getState(), redemption.offer))),
    );
    return merge(activations, offlineActivations, late.pipe(mergeMap(() => ended)));
  };
