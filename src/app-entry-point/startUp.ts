// The steps of a start, from a phone that lets the app run to the flow that the customer sees.

import { loadDeviceDefautBrightness } from '#/foundation/brightnessUtils';
import { DelayValue, PlainLocalStorage, RuvoAppState } from '#/foundation/constants';
import { API_CALL_CATEGORY, APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getPlainItem } from '#/foundation/localStorage';
import { fetchSignedInHome } from '#/home/HomeScreen';
import { dismissKeyboard } from '#/platform/keyboard';
import { phone } from '#/platform/phone';
import { navigateAction, to } from '#/router/actions';
import { updateDistilApiTokenAction } from '#/state/actions/app/botDefence';
import {
  deviceLocationPermissionAction,
  getDevicePaymentSettingsAction,
  LocationPermissionActionType,
  updateDeviceUniqueIdAction,
} from '#/state/actions/app/deviceSettings';
import { hideStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import { archiveNotificationAction, setNotificationsDetailsAction } from '#/state/actions/messages/notifications';
import { logoutAction, logoutSuccessAction } from '#/state/actions/session/logout';
import { appStateUpdateAction, loadLocallyStoredDataAction } from '#/state/actions/session/session';
import { resetLocalAnalytics } from '#/state/analytics/customerData';
import { reportFailure } from '#/state/epics/report';
import { isSignedIn } from '#/state/reducers/session/session';
import { getInitialNotification } from '#/state/services/messages/pushNotifications';
import { clearUserInfo, hasLeft } from '#/state/services/session/credentials';
import { getDispatch, getStoreState } from '#/state/storeRef';

const leaveMark = (message: string) => captureSentryBreadcrumb(message, APPLICATION_ACTION);

const goToFlow = (flow: 'App' | 'Offline' | 'UnauthorizedFlow') => getDispatch()(navigateAction(to(flow)));

function hideStartUpAnimationLater(delayMs: number) {
  if (!getStoreState()?.startUpAnimation.isLoading) return;
  setTimeout(() => getDispatch()(hideStartUpAnimationAction()), delayMs);
}

async function noteDeviceId() {
  const id = await phone.getUniqueId().catch(() => '');
  if (id) getDispatch()(updateDeviceUniqueIdAction(id));
}

/**
 * Loads what every flow needs. The app state comes first: it starts the check of the connection, whose answer leads on.
 * After a start that got stuck later than that, the answer is known already.
 */
export async function setupAppData() {
  const dispatch = getDispatch();
  const isOnline = getStoreState()?.network.isOnline;
  dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  loadDeviceDefautBrightness();
  dispatch(getDevicePaymentSettingsAction());
  dispatch(deviceLocationPermissionAction(LocationPermissionActionType.CHECK));
  dispatch(loadLocallyStoredDataAction());
  await noteDeviceId();
  if (isOnline !== undefined) await routeByConnection(isOnline);
}

/** For a phone that never lets the app run, and for a session that can't be renewed just now, or never again. */
export async function goToFailSafe({ hasFailedRenewal = false } = {}) {
  hideStartUpAnimationLater(DelayValue.HALF_SECOND);
  await noteDeviceId();
  getDispatch()(navigateAction(to('StartupFlow', { hasFailedRenewal })));
}

/** Signs out on this phone alone. After a loss of the network the store still holds the session from before. */
export function signOutHere() {
  resetLocalAnalytics().catch(() => {});
  clearUserInfo();
  getDispatch()(logoutSuccessAction());
}

async function isLoggedIn() {
  try {
    return Boolean(await getPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER));
  } catch (failure) {
    leaveMark('appSetup-storage');
    reportFailure(failure, 'getPlainItem-appSetup()', new Error('appSetup-storage'));
    return false;
  }
}

/** A customer's Home comes in a part of its own, while the animation plays. */
export async function fetchHomeAhead() {
  if (await isLoggedIn()) await fetchSignedInHome();
}

/** Home shows what the push message that opened the app is about. */
function notificationsHandlerOnAppStartup(notification: NormalizedNotification) {
  try {
    getDispatch()(setNotificationsDetailsAction(notification));
    if (phone.os !== 'android') return;
    const { messageId } = notification.payload;
    if (messageId) getDispatch()(archiveNotificationAction(messageId));
  } catch {
    captureSentryBreadcrumb('notificationsHandlerOnAppStartup-Error', API_CALL_CATEGORY);
  }
}

async function appSetup() {
  leaveMark('isOnline: true');
  getDispatch()(updateDistilApiTokenAction());
  // A full phone may not have kept the note of a sign-in.
  const isCustomer = isSignedIn() ? !hasLeft() : await isLoggedIn();
  const notification = isCustomer ? await getInitialNotification() : undefined;
  if (notification) notificationsHandlerOnAppStartup(notification);
  // The connection may be gone again by now, and the offline flow in its place.
  if (!getStoreState()?.network.isOnline) return;

  if (isCustomer) {
    leaveMark('goToApp');
    goToFlow('App');
    return;
  }
  leaveMark('goToUn-A-U-T-H-Flow');
  // Who has left may still be in the store, as when the network went before their last dialog was closed.
  if (isSignedIn()) {
    getDispatch()(logoutAction());
  } else {
    clearUserInfo();
    goToFlow('UnauthorizedFlow');
  }
  hideStartUpAnimationLater(DelayValue.ONE_SECOND_AND_HALF);
}

/** Shows the flow that belongs to the connection, at the start and whenever it changes. */
export function routeByConnection(isOnline: boolean | undefined) {
  if (isOnline) return appSetup();
  leaveMark('isOnline: false');
  // What was typed into stays beneath.
  dismissKeyboard();
  hideStartUpAnimationLater(DelayValue.HALF_SECOND);
  goToFlow('Offline');
}
