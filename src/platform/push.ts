import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { phone } from './phone';

/** A message as the messaging service brought it. */
export type PushMessage = {
  messageId?: string;
  title?: string;
  body?: string;
  data?: Readonly<Record<string, unknown>>;
};

const BACKGROUND_TASK = 'ruvo-push-in-background';

/** The service's own data: what Android hands on, or on iOS the whole payload. */
function dataOf({ trigger, content }: Notifications.NotificationRequest) {
  if (trigger && 'remoteMessage' in trigger && trigger.remoteMessage) return trigger.remoteMessage.data;
  if (trigger && 'payload' in trigger && trigger.payload) return trigger.payload;
  return content.data;
}

const read = ({ request }: Notifications.Notification): PushMessage => ({
  messageId: request.identifier,
  title: request.content.title ?? undefined,
  body: request.content.body ?? undefined,
  data: dataOf(request),
});

/** Asks the customer, unless that is settled already. */
export async function requestPushPermission() {
  const { granted, ios } = await Notifications.requestPermissionsAsync({
    ios: { allowAlert: true, allowBadge: true, allowSound: true },
  });
  return granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
}

/** Registers the phone and answers its token: of the phone's own service on iOS, of the messaging service on Android. */
export async function getPushToken(): Promise<string | undefined> {
  const { data } = await Notifications.getDevicePushTokenAsync();
  return typeof data === 'string' ? data : undefined;
}

/** iOS counts on the app's icon what has come, until that is taken away. */
export async function clearBadge() {
  if (phone.os === 'ios') await Notifications.setBadgeCountAsync(0);
}

export const deletePushToken = () => Notifications.unregisterForNotificationsAsync();

export const onPushToken = (listener: (token: string) => void) =>
  Notifications.addPushTokenListener(({ data }) => listener(String(data)));

/** A message that arrives while the customer uses the app. */
export const onPushMessage = (listener: (message: PushMessage) => void) =>
  Notifications.addNotificationReceivedListener(notification => listener(read(notification)));

/** A message that the customer tapped, which brought the app back. */
export const onPushOpened = (listener: (message: PushMessage) => void) =>
  Notifications.addNotificationResponseReceivedListener(({ notification }) => listener(read(notification)));

/** The message whose tap started the app. */
export async function getInitialPushMessage(): Promise<PushMessage | undefined> {
  const response = Notifications.getLastNotificationResponse();
  return response ? read(response.notification) : undefined;
}

/** Must be called while the app's script loads: the phone runs that script alone, without a screen. */
export function setBackgroundPushHandler(handler: () => void) {
  defineTask(BACKGROUND_TASK, async () => handler());
  // Without the messaging service's settings in the build there is nothing to hear.
  Notifications.registerTaskAsync(BACKGROUND_TASK).catch(() => {});
}
