// What became of money that was asked of a credit card. The answer can come late, or be lost on the way back, while the bank
// pays: then the server is asked what it holds, and nothing is sent a second time.

import {
  catchError,
  concatMap,
  defer,
  exhaustMap,
  last,
  map,
  type Observable,
  of,
  switchMap,
  takeUntil,
  takeWhile,
  throwError,
  timeout,
  timer,
} from 'rxjs';
import { ApiTimeout } from '#/foundation/constants';
import { type ApiError, dialogError, unreadableReply, validateErrorWrapper } from '#/foundation/errors';
import { isBreakdown, isRefused, isUndecided } from '#/state/services/api/lostAnswers';
import { CHARGE_TIMEOUT } from '#/state/services/giftCards/charges';
import { forgetCharge, type OpenCharge, recallCharge, rememberCharge } from '#/state/services/giftCards/openCharges';
import { isSessionOver, withRenewedSession } from '#/state/services/session/renewedSession';

/** What a charge leaves at the server, such as a card or a movement on one. `cents` is what was charged, where that can be told. */
export type Trace = { id: string; cents?: number };

export type Charge<Reply> = {
  /** Of one name there is one charge at a time. */
  name: string;
  cents: number;
  /** The traces of such charges so far, or at least those since the `known` ones. */
  listTraces: (known: readonly string[]) => Observable<readonly Trace[]>;
  /** The app knows of such traces already, so a list without any can't be true. */
  isTraced?: boolean;
  send: (known: readonly Trace[]) => Observable<Reply>;
};

/** The charge was made: its own reply says so or, where that was lost, its trace. */
export type Charged<Reply> = {
  reply?: Reply;
  trace?: string;
  /** The customer has asked anew, but the charge that was found is the one before. */
  isEarlier?: boolean;
};

export const uncertainError = dialogError(
  'We Don’t Know Yet',
  'We haven’t heard whether you were charged. Check again before you pay another time.',
);
/** Claims no more than the server shows. */
const notFoundError = dialogError('Nothing New So Far', 'Your gift cards show no new money. You can try again.');
const notSentError = dialogError(
  'Nothing Was Charged',
  'We couldn’t get through to your bank. Please try again in a moment.',
);

/** A charge that was sent so long ago has arrived by now, or never will. */
const IS_OVER = 2 * CHARGE_TIMEOUT;
const PAUSE = 3000;

/** Where there were traces before, an empty list proves nothing, unless it stays empty for so long. */
const STAYS_EMPTY = 10 * CHARGE_TIMEOUT;

const look = <Reply>({ listTraces }: Charge<Reply>, { known, cents, sentAt }: OpenCharge) =>
  withRenewedSession(() => listTraces(known)).pipe(
    timeout(ApiTimeout.FIVE_SECONDS),
    map(traces => {
      const isSuspect = traces.length === 0 && known.length > 0;
      if (isSuspect && performance.now() - sentAt < STAYS_EMPTY) throw unreadableReply;
      const isNew = (trace: Trace) => !known.includes(trace.id) && (trace.cents ?? cents) === cents;
      return traces.find(isNew)?.id;
    }),
  );

/** Forgets a charge whose end is known. If the phone can't, the only harm is one more look. */
const settled = <Outcome>(name: string) =>
  concatMap((outcome: Outcome) =>
    forgetCharge(name).then(
      () => outcome,
      () => outcome,
    ),
  );

const refuse = (name: string, reason: ApiError) =>
  defer(() => forgetCharge(name).catch(() => {})).pipe(switchMap(() => throwError(() => reason)));

/** Looks once. */
function findChargeOutcome<Reply>(charge: Charge<Reply>, open: OpenCharge): Observable<Charged<Reply>> {
  return look(charge, open).pipe(
    catchError(() => throwError(() => uncertainError)),
    switchMap((trace): Observable<Charged<Reply>> => {
      if (trace) return of({ trace }).pipe(settled(charge.name));
      return performance.now() - open.sentAt < IS_OVER
        ? throwError(() => uncertainError)
        : refuse(charge.name, notFoundError);
    }),
  );
}

/** Looks until the minute is over that a bank may take. */
const waitFor = <Reply>(charge: Charge<Reply>, open: OpenCharge): Observable<Charged<Reply>> =>
  timer(0, PAUSE).pipe(
    takeUntil(timer(Math.max(open.sentAt + CHARGE_TIMEOUT - performance.now(), ApiTimeout.FIVE_SECONDS))),
    exhaustMap(() => look(charge, open).pipe(catchError(() => of(undefined)))),
    takeWhile(trace => trace === undefined, true),
    last(null, undefined),
    switchMap(trace => (trace ? of({ trace }).pipe(settled(charge.name)) : throwError(() => uncertainError))),
  );

/**
 * A refusal is told as it came, unless the money has moved in spite of it. A service that broke down may have moved it before,
 * so that it is no refusal until the server has been asked.
 */
const explain = <Reply>(charge: Charge<Reply>, open: OpenCharge, failure: unknown): Observable<Charged<Reply>> => {
  const record = validateErrorWrapper(failure);
  if (isSessionOver(record)) return refuse(charge.name, notSentError);
  if (isUndecided(record)) return waitFor(charge, open);
  return look(charge, open).pipe(
    catchError(() => (isBreakdown(record) ? throwError(() => uncertainError) : of(undefined))),
    switchMap(trace => (trace ? of({ trace }).pipe(settled(charge.name)) : refuse(charge.name, record))),
  );
};

const begin = <Reply>(charge: Charge<Reply>): Observable<Charged<Reply>> =>
  withRenewedSession(() => charge.listTraces([])).pipe(
    concatMap(async traces => {
      if (charge.isTraced && traces.length === 0) throw unreadableReply;
      const open = await rememberCharge(charge.name, { cents: charge.cents, known: traces.map(({ id }) => id) });
      return { traces, open };
    }),
    catchError(failure => {
      const record = validateErrorWrapper(failure);
      // A refusal's own words tell why. It may have none, and nothing was sent in any case.
      return throwError(() => (isRefused(record) ? { ...record, title: notSentError.title } : notSentError));
    }),
    switchMap(({ traces, open }) =>
      charge.send(traces).pipe(
        map((reply): Charged<Reply> => ({ reply })),
        settled(charge.name),
        catchError(failure => explain(charge, open, failure)),
      ),
    ),
  );

/** Charges, unless it turns out that the last charge, of which nobody had heard, was made. */
export const chargeOnce = <Reply>(charge: Charge<Reply>): Observable<Charged<Reply>> =>
  defer(() => recallCharge(charge.name)).pipe(
    switchMap(open => {
      if (!open) return begin(charge);
      return findChargeOutcome(charge, open).pipe(
        map(found => ({ ...found, isEarlier: true })),
        catchError(error => (error === notFoundError ? begin(charge) : throwError(() => error))),
      );
    }),
  );

/** Asks what became of the last charge, and charges nothing. */
export const checkCharge = <Reply>(charge: Charge<Reply>): Observable<Charged<Reply>> =>
  defer(() => recallCharge(charge.name)).pipe(
    switchMap(open => {
      if (!open) return throwError(() => notFoundError);
      // A charge of another sum: the customer has asked for a new sum since, which was never sent.
      return findChargeOutcome(charge, open).pipe(map(found => ({ ...found, isEarlier: open.cents !== charge.cents })));
    }),
  );
