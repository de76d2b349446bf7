// What the app does when the customer comes back to it. It writes into the store by itself: its steps outlive any screen.
import { firstValueFrom } from 'rxjs';
import { CredentialsValidatorPeriod, OfflineModeTrigger, RefreshTokenFlow, RuvoAppState } from '#/foundation/constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
  DISTIL_TOKEN_UPDATE,
} from '#/foundation/crashReport';
import { ServerApiErrorStatusCode } from '#/foundation/errors';
import { getAppState } from '#/platform/appState';
import { watchLifeSigns } from '#/platform/lifeSigns';
import { updateDistilApiTokenSuccessAction } from '#/state/actions/app/botDefence';
import { hideLoadingAction, showLoadingAction } from '#/state/actions/app/common';
import {
  deviceLocationPermissionAction,
  getDevicePaymentSettingsAction,
  LocationPermissionActionType,
} from '#/state/actions/app/deviceSettings';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  appStateUpdateAction,
  type Credentials,
  refreshTokenUpdateProgressAction,
} from '#/state/actions/session/session';
import { isSignedIn } from '#/state/reducers/session/session';
import { isUnanswered } from '#/state/services/api/lostAnswers';
import { networkHealthCheck, validateAnonymousToken } from '#/state/services/apiClient';
import { getDistilToken } from '#/state/services/app/botDefence';
import { getCredentials, isValidCredentials } from '#/state/services/session/credentials';
import { updateRefreshToken } from '#/state/services/session/tokenRefresh';
import { getDispatch, getStoreState } from '#/state/storeRef';
import { endSpentSession } from './credentialsCheck';

async function renewBotDefenceToken() {
  const fetched = await getDistilToken('STANDARD');
  if (fetched.isValid) {
    getDispatch()(updateDistilApiTokenSuccessAction(fetched.token));
    return;
  }
  const { reason, attempts, durationMs } = fetched;
  captureSentryBreadcrumb('distil token unavailable during app state update', DISTIL_TOKEN_UPDATE);
  captureException(new Error('distil-token-unavailable'), {
    extra: { caughtIn: 'updateAppState', reason, attempts, durationMs },
  });
}

/** The phone's settings may have changed while the app was away. Who has left again meanwhile is still to come back. */
function markActive() {
  const dispatch = getDispatch();
  if (getAppState() !== RuvoAppState.BACKGROUND) dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  dispatch(getDevicePaymentSettingsAction());
  dispatch(deviceLocationPermissionAction(LocationPermissionActionType.CHECK));
}

function completeRefreshTokenUpdate() {
  markActive();
  getDispatch()(refreshTokenUpdateProgressAction(false));
  getDispatch()(hideLoadingAction());
}

async function isNetworkThere() {
  const hasHeard = watchLifeSigns();
  try {
    const { httpStatus } = await firstValueFrom(networkHealthCheck());
    if (httpStatus === ServerApiErrorStatusCode.API_204_Code) return true;
    captureSentryBreadcrumb('Network-Offline', API_CALL_CATEGORY);
  } catch (failure) {
    if (isUnanswered(Object(failure)) && hasHeard()) return true;
    captureException(failure, { extra: { caughtIn: 'updateLocalRefreshToken(): network check time out' } });
  }
  return false;
}

async function startRefreshTokenUpdate(credentials: Credentials) {
  const renewed = firstValueFrom(updateRefreshToken(credentials, RefreshTokenFlow.STATE_CHANGE));
  getDispatch()(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  try {
    await renewed;
    captureSentryBreadcrumb('refreshToken-recovery-success', APPLICATION_ACTION);
  } catch (failure) {
    captureSentryBreadcrumb(`Force-Recovery_Network_Error ${Object(failure).error}`, APPLICATION_ACTION);
    captureException(new Error('update-refresh-token-state-monitor'), { extra: { caughtIn: 'State-Monitor' } });
    endSpentSession(credentials, failure);
  }
}

async function updateLocalRefreshToken(credentials: Credentials) {
  getDispatch()(refreshTokenUpdateProgressAction(true));
  captureSentryBreadcrumb('state-monitor-refresh-token', APPLICATION_ACTION);
  if (await isNetworkThere()) await startRefreshTokenUpdate(credentials);
  else getDispatch()(setOnlineAction(false, OfflineModeTrigger.NETWORK));
  completeRefreshTokenUpdate();
}

async function checkCredentials() {
  const credentials = await getCredentials().catch(() => undefined);
  if (!credentials) return completeRefreshTokenUpdate();
  if (!isValidCredentials(credentials, CredentialsValidatorPeriod.THREE_MINUTES)) {
    return updateLocalRefreshToken(credentials);
  }
  markActive();
  getDispatch()(hideLoadingAction());
}

/** Renews a guest's token early, so that the next request needn't wait for it. */
const renewGuestToken = () => firstValueFrom(validateAnonymousToken()).catch(() => {});

export async function updateAppState() {
  if (!isSignedIn()) renewGuestToken();
  await renewBotDefenceToken();
  if (isSignedIn() && !getStoreState()?.session.refreshTokenInprogress) {
    getDispatch()(showLoadingAction());
    return checkCredentials();
  }
  markActive();
  if (isSignedIn()) getDispatch()(hideLoadingAction());
}
