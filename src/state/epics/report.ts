import { type Observable, of } from 'rxjs';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { noAction } from '#/state/actions/app/common';

/** Reports the failure, or `reported` in its place: crash reports are searched by that. */
export const reportFailure = (error: unknown, caughtIn: string, reported = error) =>
  captureException(reported, {
    extra: { caughtIn, stackTrace: (error instanceof Error && error.stack) || 'not available' },
  });

/** Reports a failed run under its epic's name. */
export function reportRun(name: string, error: unknown) {
  captureSentryBreadcrumb(`${name}: error`, APPLICATION_ACTION);
  captureException(new Error(name), { extra: { errorCode: JSON.stringify(error) ?? 'no-data', caughtIn: name } });
}

/** Ends such a run where the customer should see nothing of it. */
export const endQuietly =
  (name: string) =>
  (error: unknown): Observable<ReturnType<typeof noAction>> => {
    reportRun(name, error);
    return of(noAction());
  };
