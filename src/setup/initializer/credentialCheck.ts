// Decides what becomes of the stored credentials when the signed-in app opens. It writes into the store by itself.
import { firstValueFrom } from 'rxjs';
import { goToFailSafe, routeByConnection, signOutHere } from '#/app-entry-point/startUp';
import { CredentialsValidatorPeriod, RefreshTokenFlow, RuvoAppState } from '#/foundation/constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
} from '#/foundation/crashReport';
import { getAppState, onAppStateChange } from '#/platform/appState';
import { getScreenMessagesAction } from '#/state/actions/app/screenMessages';
import { hideStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import { type Credentials, initializeAction, updateCredentialsAction } from '#/state/actions/session/session';
import { trackAppState } from '#/state/analytics/interactions';
import { getCredentials, isValidCredentials } from '#/state/services/session/credentials';
import { isOverFor } from '#/state/services/session/refreshFailure';
import { updateRefreshToken } from '#/state/services/session/tokenRefresh';
import { getDispatch, getStoreState } from '#/state/storeRef';

/** A refresh that takes longer is reported, and still waited for. */
const LONG_REFRESH_MS = 15_000;

const leaveMark = (message: string) => captureSentryBreadcrumb(message, APPLICATION_ACTION);

function initializeTheApp() {
  const state = getStoreState();
  if (!state) return;
  if (!state.network.isOnline) {
    routeByConnection(false);
    return;
  }
  if (state.session.authorized) {
    // The network is back, and the few rewards that the phone keeps stood in for the server's; or the app is drawn anew.
    getDispatch()(hideStartUpAnimationAction());
    getDispatch()(reloadRewards);
    return;
  }
  getDispatch()(getScreenMessagesAction());
  getDispatch()(initializeAction());
}

function watchLongRefresh() {
  const timer = setTimeout(() => {
    captureSentryBreadcrumb('app-time-out', API_CALL_CATEGORY);
    captureException(new Error('update-refresh-token-timeout'), { extra: { caughtIn: 'refresh-C-R-E-D' } });
  }, LONG_REFRESH_MS);
  return () => clearTimeout(timer);
}

/** Checks once, and answers how to call it off. */
export function checkStoredCredentials() {
  const endings: (() => void)[] = [];
  let isOver = false;

  async function refreshCredentials(credentials: Credentials) {
    leaveMark('initializer-refresh-token');
    const endWatch = watchLongRefresh();
    endings.push(endWatch);
    leaveMark(credentials.refreshToken ? 'refresh-token-present' : 'Null-Token');
    try {
      await firstValueFrom(updateRefreshToken(credentials, RefreshTokenFlow.INIT_FLOW));
      if (isOver) return;
      leaveMark('refreshToken-recovery-success');
      initializeTheApp();
    } catch (failure) {
      if (isOver) return;
      if (isOverFor(credentials, failure)) signOutHere();
      else await goToFailSafe({ hasFailedRenewal: true });
    } finally {
      endWatch();
    }
  }

  /** A phone that has the app in the background lets no request through, so the refresh waits for the customer. */
  function refreshWhenActive(credentials: Credentials) {
    const appState = getAppState();
    if (appState === RuvoAppState.ACTIVE) {
      leaveMark('refresh-C-R-E-D-ios');
      refreshCredentials(credentials);
      return;
    }
    trackAppState(appState, 'app not active');
    const changes = onAppStateChange(state => {
      if (state !== RuvoAppState.ACTIVE) return;
      changes.remove();
      refreshCredentials(credentials);
    });
    endings.push(changes.remove);
  }

  async function verifyRefreshToken() {
    leaveMark('verifyRefreshToken-start');
    const credentials = await getCredentials().catch(() => undefined);
    if (isOver) return;
    if (!credentials) {
      leaveMark('localStorageAvailable-refreshToken-NOT-SET');
      signOutHere();
      captureException(new Error('verifyRefreshToken'), { extra: { caughtIn: 'verifyRefreshToken-null-Token' } });
      return;
    }
    leaveMark('C-R-E-D-Validator');
    if (!isValidCredentials(credentials, CredentialsValidatorPeriod.THREE_MINUTES)) {
      refreshWhenActive(credentials);
      return;
    }
    leaveMark('initializeTheApp');
    getDispatch()(updateCredentialsAction(credentials));
    initializeTheApp();
  }

  verifyRefreshToken();
  return () => {
    isOver = true;
    for (const end of endings) end();
  };
}
