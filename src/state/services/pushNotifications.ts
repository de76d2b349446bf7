import { API_CALL_CATEGORY, captureSentryBreadcrumb } from '../../foundation/crashReport';
import { setBackgroundPushHandler } from '../../platform/push';

let isInstalled = false;

/** The phone shows what arrives in the background by itself; the app only notes it. */
export function configureNotificationBackgroundHandlers() {
  if (isInstalled) return;
  isInstalled = true;
  setBackgroundPushHandler(() => captureSentryBreadcrumb('notification-background-message', API_CALL_CATEGORY));
}
