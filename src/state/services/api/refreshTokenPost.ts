import { catchError, map, type Observable, throwError } from 'rxjs';
import { isRecord } from '#/foundation/commonUtils';
import { captureException } from '#/foundation/crashReport';
import { ErrorMapping, unknownError } from '#/foundation/errors';
import { type ApiRequest, type HttpFailure, type Reply, send } from './transport';

type RefreshFailure = Pick<HttpFailure, 'response' | 'status'>;

/** What stands before the identity provider turns requests away, too, with a page of its own. */
const isPage = ({ response, headers }: HttpFailure) =>
  !isRecord(response) && Boolean(headers?.get('content-type')?.startsWith('text/'));

/** Fails with body and status as they are: what becomes of the session depends on them. */
export const refreshTokenPost = <Body>(sent: ApiRequest): Observable<Reply<Body>> =>
  send<Body>('POST', sent).pipe(
    map(({ status, response }) => {
      if (response || status) return Object.assign({}, response, { httpStatus: status });
      captureException(new Error('RefreshToken-Timeout'), { extra: { caughtIn: 'refreshTokenRequest()' } });
      const error = ErrorMapping.STATUS_CODE_0;
      throw { response: { ...unknownError, error, error_description: 'Time out', status: 0 } };
    }),
    catchError((failure: HttpFailure) => {
      const { response, status } = failure;
      return throwError((): RefreshFailure => (isPage(failure) ? { status: 0 } : { response, status }));
    }),
  );
