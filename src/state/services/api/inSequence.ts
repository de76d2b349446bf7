import {
  catchError,
  concatMap,
  defer,
  delay,
  EMPTY,
  groupBy,
  mergeMap,
  Observable,
  Subject,
  takeUntil,
  tap,
} from 'rxjs';
import { getStoreState } from '#/state/storeRef';
import { watchSignOut } from './identities';

const PATIENCE_MS = 10_000;

const choices = new Subject<{ kind: string; request: Observable<unknown> }>();
choices
  .pipe(
    groupBy(({ kind }) => kind),
    mergeMap(alike => alike.pipe(concatMap(({ request }) => request.pipe(catchError(() => EMPTY))))),
  )
  .subscribe();

/**
 * For a choice that takes the place of the customer's last one. The gateway may hear two requests in either order, and keeps what
 * it heard last. So each waits until the one before is answered, but only some seconds for one that was given up. What is given up
 * before its turn is never sent.
 */
export const inSequence =
  (name: string) =>
  <Reply>(request: Observable<Reply>): Observable<Reply> =>
    new Observable(subscriber => {
      const isGivenUp = new Subject<void>();
      subscriber.add(() => isGivenUp.next());
      // What waited beyond a sign-out must not be sent in the next customer's name.
      const hasLeft = watchSignOut();
      const send = defer(() => (hasLeft() ? EMPTY : request)).pipe(
        tap(subscriber),
        takeUntil(isGivenUp.pipe(delay(PATIENCE_MS))),
      );
      // The next customer waits for nothing of the last one's.
      const kind = `${name} ${getStoreState()?.session.credentials.customerId}`;
      choices.next({ kind, request: defer(() => (subscriber.closed ? EMPTY : send)) });
    });
