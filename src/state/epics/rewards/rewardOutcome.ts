import {
  concat,
  defer,
  EMPTY,
  filter,
  from,
  groupBy,
  map,
  merge,
  mergeMap,
  type Observable,
  type ObservableInput,
  of,
  Subject,
  share,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { type ApiError, dialogError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { CLOSE_MODAL, DISMISS_MODAL } from '#/state/actions/app/modal';
import { SET_ONLINE } from '#/state/actions/app/network';
import { GET_REWARDS_SUCCESS, reloadRewards } from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { errorModalOpenAction } from '#/state/epics/failure';
import { stayBusy } from '#/state/epics/keepBusy';
import { keepLooking } from '#/state/epics/lookAgain';
import type { Epic, On } from '#/state/epics/runner';
import { isUnread } from '#/state/reducers/app/modal';
import { getStoreState } from '#/state/storeRef';

/** `open`: it isn't done, but the gateway may still be at work on it. */
export type Standing = 'done' | 'not done' | 'open';

export type LateQuestion = {
  /** Names the wish: who asks for the same anew waits for the answer, and isn't told twice. */
  about: string;
  read: () => Standing;
  /** Says that it is done after all, to a customer who has gone on. */
  ifLate: readonly AppAction[];
  /** What else shows the outcome, to be loaded for as long as it may still come. */
  place?: readonly AppAction[];
};

type Question = LateQuestion & {
  /** Shows what came of it. */
  ifDone: () => readonly AppAction[];
  /** The customer hasn't gone on since. */
  isThere: () => boolean;
  ifNotDone: () => Observable<AppAction>;
  /** Says that nobody knows yet. */
  ifUnknown: ObservableInput<AppAction>;
};

const LOOK_EVERY_MS = 4000;
/** The longest that a customer waits in front of the bare overlay. */
const PATIENCE_MS = 9000;

const watchStanding = (on: On, { read }: LateQuestion) =>
  on(GET_REWARDS_SUCCESS).pipe(
    filter(({ isAppOnline }) => isAppOnline),
    map(read),
    filter(standing => standing !== 'open'),
  );

const late = new Subject<{ about: string; end: Observable<AppAction> }>();

/** While something is being paid, its dialog keeps the page from the customer: a late word waits until that has ended. */
const onceFree = (on: On) =>
  defer(() => {
    const isFree = () => !getStoreState()?.modal.isActive;
    const modal = getStoreState()?.modal;
    if (!modal?.isActive || isUnread(modal)) return of(true);
    return merge(on(CLOSE_MODAL), on(DISMISS_MODAL)).pipe(filter(isFree), take(1));
  });

const tellLate = (on: On, question: LateQuestion) =>
  watchStanding(on, question).pipe(
    take(1),
    filter(standing => standing === 'done'),
    mergeMap(() => onceFree(on)),
    mergeMap(() => question.ifLate),
    takeUntil(on(LOGOUT_SUCCESS)),
  );

export const tellLateEpic: Epic = () =>
  late.pipe(
    groupBy(({ about }) => about),
    mergeMap(same => same.pipe(switchMap(({ end }) => end))),
  );

/** Keeps looking what came of these wishes, and tells it late: a customer who doesn't hear of it would pay again. */
export const lookUp = (on: On, questions: readonly LateQuestion[]): Observable<AppAction> =>
  defer(() => {
    for (const question of questions) late.next({ about: question.about, end: tellLate(on, question) });
    return keepLooking(...questions.flatMap(({ place = [] }) => place), reloadRewards);
  });

/**
 * Nobody has answered what the customer asked for, and the gateway may be at work on it for long after the connection has
 * broken off. While they wait, the rewards tell how it stands.
 */
export function findRewardOutcome(on: On, question: Question): Observable<AppAction> {
  const giveUp = () => concat(from(question.ifUnknown), lookUp(on, [question]));
  const isOffline = on(SET_ONLINE).pipe(filter(({ isOnline }) => !isOnline));
  const isLate = merge(timer(PATIENCE_MS), isOffline).pipe(map(question.read));
  const end = merge(watchStanding(on, question), isLate).pipe(take(1), share());
  return defer(() => {
    late.next({ about: question.about, end: EMPTY });
    return merge(
      end.pipe(
        mergeMap(standing => {
          if (standing === 'done') return from(question.ifDone());
          return standing === 'open' ? giveUp() : question.ifNotDone();
        }),
      ),
      stayBusy(on, question.isThere, end),
      timer(0, LOOK_EVERY_MS).pipe(
        map(() => reloadRewards),
        takeUntil(end),
      ),
    );
  });
}

export const say = (
  title: string,
  text: string,
  failureAction: (error: ApiError) => AppAction,
  isForOffline = false,
) => {
  const error = dialogError(title, text);
  return [failureAction(error), errorModalOpenAction({ error, confirmText: 'OK', isForOffline })];
};
