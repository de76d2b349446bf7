// Where the phone is, and what it may say of that. Whoever wants to know asks here.
import { defer, map, type Observable, of } from 'rxjs';
import { DEVICE_VERSION } from '#/foundation/config';
import { PlatFormType } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { openSettings } from '#/platform/openSettings';
import { checkPermission, type PermissionResult, requestPermission } from '#/platform/permissions';
import { phone } from '#/platform/phone';

export type LocationPermission = {
  /** The customer has decided, or can't be asked. */
  isSet: boolean;
  value: boolean;
};

/** "foreground" is while the app is in use; "denied" can still be asked for, "blocked" only the settings can change. */
export type LocationPermissionStatus = 'always' | 'foreground' | 'blocked' | 'denied' | 'unknown';

const isIos = phone.os === PlatFormType.IOS;

export const checkLocationPermission = (): Observable<LocationPermission> =>
  defer(() => {
    captureSentryBreadcrumb('async_action_getLocationPermissionFlag', APPLICATION_ACTION);
    return checkPermission('location');
  }).pipe(map(answer => ({ isSet: answer !== 'denied', value: answer === 'granted' })));

/** Asks the customer, unless that is settled already. */
export const setLocationPermission = (enable: boolean): Observable<boolean> =>
  enable ? defer(() => requestPermission('location')).pipe(map(answer => answer === 'granted')) : of(false);

export const displayLocationReminderModal = ({ isSet, value }: LocationPermission) => isSet && !value;

function statusOf(inUse: PermissionResult, always: PermissionResult): LocationPermissionStatus {
  if (always === 'granted' && (isIos || inUse === 'granted')) return 'always';
  if (inUse === 'granted') return 'foreground';
  const refusals = isIos ? [inUse, always] : [inUse];
  return (['blocked', 'denied'] as const).find(refusal => refusals.includes(refusal)) ?? 'unknown';
}

export async function checkLocationPermissionStatus(): Promise<LocationPermissionStatus> {
  try {
    return statusOf(await checkPermission('location'), await checkPermission('backgroundLocation'));
  } catch {
    captureSentryBreadcrumb('error_checkLocationPermissionStatus', APPLICATION_ACTION);
    return 'unknown';
  }
}

/** Whether the phone still asks the customer. What was refused for good only its settings can change. */
export async function canAskForAlways() {
  const inUse = await checkPermission('location');
  return (inUse === 'granted' ? await checkPermission('backgroundLocation') : inUse) === 'denied';
}

/** First for while the app is in use, without which no phone allows more. */
export async function askForAlways() {
  if ((await requestPermission('location')) === 'granted') await requestPermission('backgroundLocation');
}

/** The app's own page in the phone's settings. */
export const openPermissionSettings = async () => {
  await openSettings();
};

/** Part by part: 14.10 comes after 14.4. */
function isSystemAtLeast(major: number, minor = 0) {
  const [ownMajor = 0, ownMinor = 0] = DEVICE_VERSION.split('.').map(Number);
  return ownMajor > major || (ownMajor === major && ownMinor >= minor);
}

/** From this version on an iPhone asks before an app may follow its customer into others. */
export const shouldPromptIDFA = () => isIos && isSystemAtLeast(14, 4);

/** From this version on Android asks before an app may show messages. */
export const isAndroid13 = () => !isIos && isSystemAtLeast(13);
