import { catchError, concat, filter, from, mergeMap, type Observable, retry, switchMap, take, timer } from 'rxjs';
import { IntervalRetryValue } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { navigateAction, resetAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import {
  type AnonymousUserToken,
  GET_ANONYMOUS_USER_TOKEN,
  getAnonymousUserTokenFailureAction,
  getAnonymousUserTokenSuccessAction,
  getAppPreferenceAction,
} from '#/state/actions/session/session';
import { trackEvent } from '#/state/analytics/analytics';
import { ANONYMOUS_TOKEN } from '#/state/analytics/vocabulary';
import type { Epic } from '#/state/epics/runner';
import { readClaims } from '#/state/services/session/tokens';
import type { RootState } from '#/state/storeRef';

const { THIRTY_SECOND_INTERVAL } = IntervalRetryValue;

const WAITING_SCREENS = ['UnauthorizedFlowLanding', 'HomeScreen'];

type Place = Pick<RootState, 'nav'>;

/** Somebody may have signed in while the token was on its way. */
const isSignedOutFlow = ({ nav }: Place) => nav.routes[nav.index]?.routeName === 'UnauthorizedFlow';

/** Leaves one route on the stack of a guest who waits for the token, or sees what there is without one. */
function leadOn(routeName: RouteName, state: Place) {
  const flow = state.nav.routes[state.nav.index];
  const shown = flow?.routes?.[flow.index ?? 0]?.routeName ?? '';
  const isWaiting = isSignedOutFlow(state) && WAITING_SCREENS.includes(shown);
  return isWaiting ? [resetAction(0, [navigateAction(to(routeName))])] : [];
}

function findProblem({ access_token }: AnonymousUserToken) {
  if (!access_token) return 'nullToken';
  try {
    return readClaims(access_token) ? undefined : 'nullDecodedToken';
  } catch {
    return 'decodeErrorCatch';
  }
}

type Refusal = { error?: string; error_description?: string } | null | undefined;

export const createGetAnonymousUserTokenEpic =
  (getAnonymousUserToken: () => Observable<AnonymousUserToken>): Epic =>
  (on, getState) =>
    on(GET_ANONYMOUS_USER_TOKEN).pipe(
      switchMap(() => {
        const noteProblem = (error_location: string) =>
          trackEvent(ANONYMOUS_TOKEN, { error_location, sentry_user_id: getState().deviceSettings.deviceUniqueId });

        const receive = (response: AnonymousUserToken) => {
          const problem = findProblem(response);
          if (problem) noteProblem(problem);
          const received = getAnonymousUserTokenSuccessAction(response);
          if (!isSignedOutFlow(getState())) return [received];
          return [received, getAppPreferenceAction(false), ...leadOn('Tabs', getState())];
        };
        /** Home blames the connection meanwhile, and a guest could do nothing about it. */
        const askAgain = timer(THIRTY_SECOND_INTERVAL, THIRTY_SECOND_INTERVAL).pipe(
          filter(() => isSignedOutFlow(getState())),
          switchMap(getAnonymousUserToken),
          retry(),
          take(1),
          mergeMap(receive),
        );

        return getAnonymousUserToken().pipe(
          mergeMap(receive),
          catchError((error: Refusal) => {
            captureException(new Error('anonymous-token-error'), {
              extra: {
                caughtIn: 'getAnonymousUserToken',
                errorTitle: error?.error ?? 'noTitle',
                errorDescription: error?.error_description ?? 'noErrorDescription',
              },
            });
            noteProblem('apiError');
            return concat(
              from([getAnonymousUserTokenFailureAction(error), ...leadOn('HomeScreen', getState())]),
              askAgain,
            );
          }),
        );
      }),
    );
