import { catchError, map, type Observable, throwError } from 'rxjs';
import { captureException } from '#/foundation/crashReport';
import { ErrorMapping, unknownError } from '#/foundation/errors';
import { type ApiRequest, type HttpFailure, type Reply, send } from './transport';

type RefreshFailure = Pick<HttpFailure, 'response' | 'status'>;

/** Fails with body and status as they are: what becomes of the session depends on them. */
export const refreshTokenPost = <Body>(sent: ApiRequest): Observable<Reply<Body>> =>
  send<Body>('POST', sent).pipe(
    map(({ status, response }) => {
      if (response || status) return Object.assign({}, response, { httpStatus: status });
      captureException(new Error('RefreshToken-Timeout'), { extra: { caughtIn: 'refreshTokenRequest()' } });
      const error = ErrorMapping.STATUS_CODE_0;
      throw { response: { ...unknownError, error, error_description: 'Time out', status: 0 } };
    }),
    catchError(({ response, status }: HttpFailure) => throwError((): RefreshFailure => ({ response, status }))),
  );
