import { catchError, mergeMap, type Observable, of, switchMap } from 'rxjs';
import { captureException } from '../../foundation/crashReport';
import { navigateAction, resetAction } from '../../router/actions';
import type { RouteName } from '../../router/routeNames';
import {
  type AnonymousUserToken,
  GET_ANONYMOUS_USER_TOKEN,
  getAnonymousUserTokenFailureAction,
  getAnonymousUserTokenSuccessAction,
  getAppPreferenceAction,
} from '../actions/session';
import { trackEvent } from '../analytics/analytics';
import { ANONYMOUS_TOKEN } from '../analytics/vocabulary';
import { decodeClaims } from '../services/tokens';
import type { Epic } from './runner';

/** Leaves one route on the stack of the flow that is shown. */
const showOnly = (routeName: RouteName) => resetAction(0, [navigateAction({ routeName, key: routeName })]);

function findProblem({ access_token }: AnonymousUserToken) {
  if (!access_token) return 'nullToken';
  return decodeClaims(access_token) ? undefined : 'nullDecodedToken';
}

type Refusal = { error?: string; error_description?: string } | null | undefined;

export const createGetAnonymousUserTokenEpic =
  (getAnonymousUserToken: () => Observable<AnonymousUserToken>): Epic =>
  (on, getState) =>
    on(GET_ANONYMOUS_USER_TOKEN).pipe(
      switchMap(() => {
        const noteProblem = (error_location: string) =>
          trackEvent(ANONYMOUS_TOKEN, { error_location, sentry_user_id: getState().deviceSettings.deviceUniqueId });

        return getAnonymousUserToken().pipe(
          mergeMap(response => {
            const problem = findProblem(response);
            if (problem) noteProblem(problem);
            return [getAnonymousUserTokenSuccessAction(response), getAppPreferenceAction(false), showOnly('Tabs')];
          }),
          catchError((error: Refusal) => {
            captureException(new Error('anonymous-token-error'), {
              extra: {
                caughtIn: 'getAnonymousUserToken',
                errorTitle: error?.error ?? 'noTitle',
                errorDescription: error?.error_description ?? 'noErrorDescription',
              },
            });
            noteProblem('apiError');
            return of(getAnonymousUserTokenFailureAction(error), showOnly('HomeScreen'));
          }),
        );
      }),
    );
