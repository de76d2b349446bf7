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
import type { RootState } from '../storeRef';
import type { Epic } from './runner';

const WAITING_SCREENS = ['UnauthorizedFlowLanding', 'HomeScreen'];

/** The signed-out app waits for its first token, or shows what there is without one. */
function isWaiting({ nav }: Pick<RootState, 'nav'>) {
  const flow = nav.routes[nav.index];
  const shown = flow?.routes?.[flow.index ?? 0];
  return flow?.routeName === 'UnauthorizedFlow' && WAITING_SCREENS.includes(shown?.routeName ?? '');
}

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
            const received = getAnonymousUserTokenSuccessAction(response);
            // Who has signed in or gone on meanwhile stays where they are.
            return isWaiting(getState()) ? [received, getAppPreferenceAction(false), showOnly('Tabs')] : [received];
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
            const failed = getAnonymousUserTokenFailureAction(error);
            return isWaiting(getState()) ? of(failed, showOnly('HomeScreen')) : of(failed);
          }),
        );
      }),
    );
