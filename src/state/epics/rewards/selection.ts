/*
 * Puts a chosen offer into the order without paying for it twice. An earlier wish for the same
 * offer that is still in openSelections is settled first through findRewardOutcome; otherwise the
 * new wish is written down, and only then is select called. Success dispatches the follow-up
 * actions, a sure failure voids the wish, and a failure that leaves the outcome in doubt is judged
 * by the rewards in state. askOfSelection builds the question for that.
 */
import { catchError, concat, defer, from, mergeMap, type Observable, of, switchMap } from 'rxjs';
import { validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { openModalAction } from '#/state/actions/app/modal';
import {
  type Offer,
  type OpenSelection,
  reloadRewards,
  selectOfferFailureAction,
  selectOfferSentAction,
  selectOfferSuccessAction,
  selectOfferVoidAction,
} from '#/state/actions/rewards/rewards';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { keepBusy } from '#/state/epics/keepBusy';
import { lookAgain } from '#/state/epics/lookAgain';
import type { On } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import { isOver } from '#/state/reducers/rewards/offerEnds';
import { countChosen, isChosen } from '#/state/reducers/rewards/openSelections';
import { isSameOffer, nameOffer } from '#/state/reducers/rewards/redeemedOffers';
import { mayBeDone } from '#/state/services/api/lostAnswers';
import { keepOpenSelections } from '#/state/services/rewards/openSelections';
import type { selectReward } from '#/state/services/rewards/orderRewards';
import type { RootState } from '#/state/storeRef';
import { sayThatItEnded } from './offerEnds';
import { endIfOver, findLatestEnd } from './openWish';
import { findRewardOutcome, type LateQuestion, type Standing, say } from './rewardOutcome';

const ended = sayThatItEnded(selectOfferFailureAction);
const notChosen = say(
  'Your Reward Wasn’t Added',
  'Something went wrong on the way. Nothing was taken from you, so please try again.',
  selectOfferFailureAction,
);
/**
 * findRewardOutcome dispatches this once its patience of 9 seconds runs out or the connection
 * drops, then keeps looking, so that ifLate can still bring the good news.
 */
const unknown = say(
  'Is Your Reward Added?',
  'We haven’t heard yet. We’ll tell you within a minute if it’s there. If it isn’t, nothing was taken, and you can try again then.',
  selectOfferFailureAction,
);
const addedAfterAll = ({ isFuelOffer }: Offer) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Your Reward Is Added',
    content: isFuelOffer ? 'It waits for your next fill-up.' : 'It’s in your bag.',
    closeText: 'OK',
    isConfirmationModal: false,
  });

type Choice = {
  /**
   * Dispatched after the success action and before the customer is led anywhere.
   */
  next?: readonly AppAction[];
  /** Leads a customer who still waits for the offer to the place where it is shown. */
  way?: AppAction;
  /** Loads the place where the offer is shown. */
  reload: AppAction;
  /** Dispatched before a failure is told. */
  clear?: readonly AppAction[];
};

function readStanding({ rewards }: RootState, selection: OpenSelection): Standing {
  // Comes first, so that an offer which has arrived counts as done even while its wish is still
  // listed as open.
  if (isChosen(rewards, selection)) return 'done';
  // Compares by identity: a copy of the listed selection would read as 'not done'.
  return rewards.openSelections.includes(selection) ? 'open' : 'not done';
}

/**
 * The name depends on the offer alone, so in tellLateEpic a newer wish for the same offer replaces
 * the watch on the older one.
 */
export const askOfSelection = (selection: OpenSelection, getState: () => RootState): LateQuestion => ({
  about: `choice of ${nameOffer(selection.offer)}`,
  read: () => readStanding(getState(), selection),
  ifLate: [addedAfterAll(selection.offer)],
});

/** Puts an offer into the order or aside for fuel, and pays for it, once. */
export function choose(
  select: typeof selectReward,
  offer: Offer,
  { next = [], way, reload, clear = [] }: Choice,
  on: On,
  getState: () => RootState,
): Observable<AppAction> {
  const isThere = watchPlace(getState);
  // Decided when the answer comes: whoever has left the page gets a dialog instead of being moved.
  const lead = () => (way ? [isThere() ? way : addedAfterAll(offer)] : []);
  const findOpen = () => getState().rewards.openSelections.find(selection => isSameOffer(selection.offer, offer));
  const chosen = () => [selectOfferSuccessAction(offer, !findOpen()), ...next, ...lead(), reloadRewards];
  const settle = (selection: OpenSelection, ifNotDone: () => Observable<AppAction>) =>
    findRewardOutcome(on, {
      ...askOfSelection(selection, getState),
      isThere,
      ifDone: chosen,
      ifNotDone,
      ifUnknown: [...clear, ...unknown],
      place: [reload],
    });

  /** What was asked for is written down first: whatever happens to the answer, or to the app, it can be looked up. */
  const send = (): Observable<AppAction> =>
    defer(() => {
      const { rewards } = getState();
      // The count is taken before asking, so that the same offer chosen earlier isn't mistaken for
      // this one.
      const sent = { offer, chosenBefore: countChosen(rewards, offer), openUntil: findLatestEnd() };
      const written = keepOpenSelections([...rewards.openSelections, sent]);
      // If the writing fails, select is never called, and the failure ends in the catchError
      // below.
      const answer = from(written).pipe(
        switchMap(() => select(offer)),
        mergeMap(chosen),
        catchError(failure => {
          const error = validateErrorWrapper(failure);
          if (!mayBeDone(error)) {
            const failed = epicFailureActionErrorHandler(error, selectOfferFailureAction, { isAwaited: true });
            return concat([selectOfferVoidAction(offer), ...clear], failed, lookAgain(error, reload, reloadRewards));
          }
          // The rewards may have shown it before the answer was given up.
          if (isChosen(getState().rewards, sent)) return from(chosen());
          // This very object is both dispatched and settled, because readStanding looks for it by
          // identity.
          const selection = endIfOver(sent, error);
          return concat(
            of(selectOfferSentAction(selection)),
            settle(selection, () => from([...clear, ...notChosen])),
          );
        }),
      );
      return concat(of(selectOfferSentAction(sent)), answer.pipe(keepBusy(on, getState, isThere)));
    });

  // As long as the last wish may still be paid, another isn't sent.
  const open = findOpen();
  // Only if the earlier wish turns out not done does send run; while it stays unknown, nothing
  // more is asked.
  if (open) return settle(open, send);
  return isOver(offer) ? from([...clear, ...ended]) : send();
}
