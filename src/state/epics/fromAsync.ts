import { from, Observable, type ObservableInput } from 'rxjs';

/** Takes the answer to a question. */
export type Wait = <Answer>(ask: () => ObservableInput<Answer>) => Promise<Answer>;

/**
 * The end of an async function, as a stream. Once nobody awaits that any more, as after a sign-out, the question under way is
 * broken off, no other is asked, and nothing is done that would follow an answer.
 */
export const fromAsync = <End>(run: (wait: Wait) => Promise<End>): Observable<End> =>
  new Observable(subscriber => {
    const wait: Wait = ask =>
      new Promise((resolve, reject) => {
        if (!subscriber.closed) subscriber.add(from(ask()).subscribe({ next: resolve, error: reject }));
      });
    return from(run(wait)).subscribe(subscriber);
  });
