import { catchError, concat, defer, from, mergeMap, type Observable, of } from 'rxjs';
import { validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { openModalAction } from '#/state/actions/app/modal';
import {
  type Offer,
  type OpenSelection,
  selectOfferFailureAction,
  selectOfferSuccessAction,
  selectOfferUnansweredAction,
} from '#/state/actions/rewards/rewards';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { On } from '#/state/epics/runner';
import { countChosen } from '#/state/reducers/rewards/openSelections';
import { isSameOffer } from '#/state/reducers/rewards/redeemedOffers';
import { mayBeDone } from '#/state/services/api/lostAnswers';
import type { selectReward } from '#/state/services/rewards/orderRewards';
import type { RootState } from '#/state/storeRef';
import { findOut, reloadRewards, type Standing, say } from './findOut';
import { endIfOver, findLatestEnd } from './refusal';

const notChosen = say(
  'Your Reward Wasn’t Added',
  'Something went wrong on the way. Nothing was taken from you, so please try again.',
  selectOfferFailureAction,
);
const unknown = say(
  'Is Your Reward Added?',
  'The connection broke off before we heard. We’ll tell you within a minute if it’s there. If it isn’t, nothing was taken, and you can try again then.',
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
  /** Shows the customer the offer at its place. */
  next: readonly AppAction[];
  /** Loads that place. */
  reload: AppAction;
  /** Goes before any word on a failure. */
  clear?: readonly AppAction[];
};

function readStanding({ rewards }: RootState, selection: OpenSelection): Standing {
  if (countChosen(rewards, selection.offer) > selection.chosenBefore) return 'done';
  return rewards.openSelections.includes(selection) ? 'open' : 'not done';
}

/** Puts an offer into the order or aside for fuel, and pays for it, once. */
export function choose(
  select: typeof selectReward,
  offer: Offer,
  { next, reload, clear = [] }: Choice,
  on: On,
  getState: () => RootState,
): Observable<AppAction> {
  const chosen = [selectOfferSuccessAction(offer), ...next, reloadRewards];
  const settle = (selection: OpenSelection, ifNotDone: () => Observable<AppAction>) =>
    findOut(on, {
      read: () => readStanding(getState(), selection),
      ifDone: chosen,
      ifNotDone,
      ifUnknown: [...clear, ...unknown],
      ifLate: [addedAfterAll(offer)],
      place: [reload],
    });

  const send = (): Observable<AppAction> =>
    defer(() => {
      const chosenBefore = countChosen(getState().rewards, offer);
      const sent = { offer, chosenBefore, openUntil: findLatestEnd() };
      return select(offer).pipe(
        mergeMap(() => chosen),
        catchError(failure => {
          const error = validateErrorWrapper(failure);
          if (!mayBeDone(error)) {
            const told = { isAwaited: true, hasBanner: false };
            const failed = epicFailureActionErrorHandler(error, selectOfferFailureAction, told);
            return concat(clear, failed, [reload, reloadRewards]);
          }
          const selection = endIfOver(sent, error);
          return concat(
            of(selectOfferUnansweredAction(selection)),
            settle(selection, () => from([...clear, ...notChosen])),
          );
        }),
      );
    });

  // As long as the last wish may still be paid, another isn't sent.
  const open = getState().rewards.openSelections.find(selection => isSameOffer(selection.offer, offer));
  return open ? settle(open, send) : send();
}
