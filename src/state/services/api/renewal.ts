import { catchError, type Observable, switchMap, throwError } from 'rxjs';
import type { HttpFailure, HttpReply } from './transport';

type Send<Bearer, Body> = (bearer: Bearer) => Observable<HttpReply<Body>>;

/** Sends with a token. If the server refuses one that the phone thought good, it is renewed and the request sent again, once. */
export const sendRenewing = <Bearer, Body>(
  bearer: Bearer,
  renew: (refused: Bearer) => Observable<Bearer>,
  sendAs: Send<Bearer, Body>,
) =>
  sendAs(bearer).pipe(
    catchError((failure: HttpFailure) => {
      const refuse = () => throwError(() => failure);
      return failure.status === 401 ? renew(bearer).pipe(catchError(refuse), switchMap(sendAs)) : refuse();
    }),
  );
