import { from, Observable } from 'rxjs';

/** Takes the answer to a question. */
export type Wait = <Answer>(ask: () => Observable<Answer>) => Promise<Answer>;

/**
 * The end of an async function, as a stream. Once nobody awaits that any more, as after a sign-out, its question under way is
 * broken off, it asks no other, and it does nothing that would follow an answer.
 */
export const fromAsync = <End>(run: (wait: Wait) => Promise<End>): Observable<End> =>
  new Observable(subscriber => {
    const wait: Wait = ask =>
      new Promise((resolve, reject) => {
        if (!subscriber.closed) subscriber.add(ask().subscribe({ next: resolve, error: reject }));
      });
    return from(run(wait)).subscribe(subscriber);
  });
