// The app's one door to push messages, each of which passes it once.
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { notificationsEvents } from '#/foundation/pushEvents';
import { createListeners } from '#/platform/listeners';
import * as push from '#/platform/push';
import { type NormalizedNotification, normalizeRemoteMessage } from '#/state/actions/messages/notificationRecord';

type Message = [notification: NormalizedNotification, isForeground: boolean];

const messages = createListeners<Message>();
/** What comes while nobody listens is kept for the next who does, unless somebody has signed out: it was for them. */
let missed: Message[] | undefined = [];
let listening = 0;
const seen = new Set<string>();
let isInstalled = false;

const leaveMark = (message: string) => captureSentryBreadcrumb(message, API_CALL_CATEGORY);

/** A tap can reach the app twice: as what opened it, and as news. */
function isNew({ payload: { messageId } }: NormalizedNotification) {
  if (!messageId) return true;
  const isKnown = seen.has(messageId);
  seen.add(messageId);
  return !isKnown;
}

const deliver = (isForeground: boolean, mark: string) => (message: push.PushMessage) => {
  leaveMark(mark);
  const notification = normalizeRemoteMessage(message);
  if (!isNew(notification)) return;
  if (listening === 0) missed?.push([notification, isForeground]);
  else messages.call(notification, isForeground);
};

/** The phone shows what arrives in the background by itself; the app only notes it. */
export function configureNotificationBackgroundHandlers() {
  if (isInstalled) return;
  isInstalled = true;
  push.setBackgroundPushHandler(() => leaveMark('notification-background-message'));
  push.onPushMessage(deliver(true, 'notification-foreground-message'));
  push.onPushOpened(deliver(false, 'notification-opened-app'));
  push.onPushToken(pushToken => notificationsEvents.call({ permission: 'authorized', pushToken }));
}

export function subscribeToNotificationEvents(listener: (...message: Message) => void) {
  const subscription = messages.add(listener);
  listening += 1;
  const waiting = missed ?? [];
  missed = [];
  for (const message of waiting) listener(...message);
  return {
    remove() {
      subscription.remove();
      listening -= 1;
    },
  };
}

export const forgetMissedMessages = () => {
  missed = undefined;
};

/** The message whose tap started the app. */
export async function getInitialNotification(): Promise<NormalizedNotification | undefined> {
  try {
    const message = await push.getInitialPushMessage();
    const notification = message && normalizeRemoteMessage(message);
    return notification && isNew(notification) ? notification : undefined;
  } catch (error) {
    captureException(error, { extra: { caughtIn: 'firebaseMessaging/getInitialNotification' } });
    return undefined;
  }
}

function failRegistration(error: unknown) {
  captureException(error, { extra: { caughtIn: 'firebaseMessaging/registerForNotifications' } });
  notificationsEvents.call({ permission: 'error', error });
}

async function announceToken() {
  const pushToken = await push.getPushToken();
  notificationsEvents.call(pushToken ? { permission: 'authorized', pushToken } : { permission: 'error' });
}

/** Asks the customer, unless that is settled, and is done then: the token can take its time, and is told when it comes. */
export async function registerForNotifications() {
  try {
    if (await push.requestPushPermission()) announceToken().catch(failRegistration);
    else notificationsEvents.call({ permission: 'denied' });
  } catch (error) {
    failRegistration(error);
  }
}
