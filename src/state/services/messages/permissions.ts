// What the app may do on this phone, and when the phone asks its owner.
import { DEVICE_VERSION } from '#/foundation/config';
import { PlatFormType } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { checkPermission, type PermissionResult, requestPermission } from '#/platform/permissions';
import { phone } from '#/platform/phone';

/** "foreground" is while the app is in use; "denied" can still be asked for, "blocked" only the settings can change. */
type LocationPermissionStatus = 'always' | 'foreground' | 'blocked' | 'denied' | 'unknown';

const isIos = phone.os === PlatFormType.IOS;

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

/** First for while the app is in use, without which no phone allows more. */
export async function askForAlways() {
  if ((await requestPermission('location')) === 'granted') await requestPermission('backgroundLocation');
}

/** Part by part: 14.10 comes after 14.4. */
function isSystemAtLeast(major: number, minor = 0) {
  const [ownMajor = 0, ownMinor = 0] = DEVICE_VERSION.split('.').map(Number);
  return ownMajor > major || (ownMajor === major && ownMinor >= minor);
}

/** From this version on an iPhone asks before an app may follow its customer into others. */
export const shouldPromptIDFA = () => isIos && isSystemAtLeast(14, 4);

/** From this version on Android asks before an app may show messages. */
export const isAndroid13 = () => !isIos && isSystemAtLeast(13);
