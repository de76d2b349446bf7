/*
 * Watches a signed-in session with two timers and the session state. One timer has the credentials
 * checked, the other asks after the loyalty service while that is down, and both hold back unless
 * the customer is signed in with the app active. The sign-out hangs on no timer: it follows from
 * the `authStatus` in the store, whoever put it there.
 */
import { useEffect } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useInterval } from '#/common/hooks/useInterval';
import { DelayValue, IntervalRetryValue, RuvoAppState } from '#/foundation/constants';
import { captureException, captureSentryBreadcrumb, FORCE_LOGOUT_EVENT } from '#/foundation/crashReport';
import { AuthStatusCode } from '#/state/actions/session/authStatus';
import { logoutAction } from '#/state/actions/session/logout';
import { setRewardsCircuitBreakerAction } from '#/state/actions/session/session';
import { trackExpectedError } from '#/state/analytics/interactions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { credentialsValidator } from './credentialsCheck';
import { loyaltyBreakerHeartbeat } from './loyaltyHeartbeat';

const CAUGHT_IN = 'AuthStatus/componentDidUpdate()';

/** Ends a session that the server has ended, and says why where the customer can do something about it. */
function useEndedSession() {
  const dispatch = useAppDispatch();
  const { authorized, authStatus, messageDescription } = useAppSelector(state => state.session);

  useEffect(() => {
    // A missing status is no verdict, so it leaves the customer signed in.
    if (!authorized || !authStatus || authStatus === AuthStatusCode.LOGGED_IN) return;
    captureSentryBreadcrumb('A-U-T-H-StatusNotLoggedIn', FORCE_LOGOUT_EVENT);
    if (authStatus === AuthStatusCode.LOGIN_ANOTHER_DEVICE) {
      const error_name = 'logout-authStatus-multi-device-not-allowed';
      trackExpectedError({ error_name, error_code: authStatus, caught_in: CAUGHT_IN });
      dispatch(logoutAction({ authStatus, msgDescription: messageDescription }));
      // Without this return the expected case would also be reported as an exception and signed
      // out a second time, without its reason.
      return;
    }
    const facts = { error_name: 'logout-authStatus', error_code: authStatus, caught_in: CAUGHT_IN };
    captureException(new Error('logout-authStatus'), { extra: facts });
    dispatch(logoutAction());
  }, [authorized, authStatus, dispatch, messageDescription]);
}

/** While the loyalty service is down, asks now and then whether it is back. */
function useLoyaltyService(isInUse: boolean) {
  const dispatch = useAppDispatch();
  const isAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  const tellRecovered = () => dispatch(setRewardsCircuitBreakerAction('closed'));
  // A period of 0 means no asking, so the timer runs only while the service is unavailable.
  useInterval(
    () => {
      if (isInUse) loyaltyBreakerHeartbeat(tellRecovered);
    },
    isAvailable ? 0 : DelayValue.FORTY_SECONDS,
  );
  // Acts on the turn to available only, and so sets the breaker to closed also when something
  // other than the heartbeat brought the service back.
  useChange(isAvailable, isBack => isBack && tellRecovered());
}

/** Keeps a signed-in session honest. Draws nothing. */
export function AuthStatus() {
  const { authorized, ruvoAppState, refreshTokenInprogress } = useAppSelector(state => state.session);
  const isInUse = authorized && ruvoAppState === RuvoAppState.ACTIVE;

  useInterval(() => {
    // A tick during a token refresh is skipped, not postponed: the next chance comes with the next
    // tick.
    if (isInUse && !refreshTokenInprogress) credentialsValidator();
  }, IntervalRetryValue.THIRTY_SECOND_INTERVAL);
  useEndedSession();
  useLoyaltyService(isInUse);

  return null;
}
