import { isRunningInExpoGo } from 'expo';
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

const isFromChain = ({ trigger }: Notifications.NotificationRequest) =>
  trigger !== null && 'type' in trigger && trigger.type === 'push';

// What the chain sends while the app is open the app tells by itself. Its own notes would otherwise be kept back as well.
Notifications.setNotificationHandler({
  handleNotification: async ({ request }) => {
    const isShown = !isFromChain(request);
    return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: false };
  },
});

/** A message that takes the place of an earlier one on the lock screen goes by the same identifier. */
const read = ({ request, date }: Notifications.Notification): PushMessage => ({
  messageId: `${request.identifier} ${date}`,
  title: request.content.title ?? undefined,
  body: request.content.body ?? undefined,
  data: dataOf(request),
});

const isGranted = ({ granted, ios }: Notifications.NotificationPermissionsStatus) =>
  granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;

/** Whether messages may come now; the customer is asked nothing. */
export const checkPushPermission = async () => isGranted(await Notifications.getPermissionsAsync());

/**
 * Whether this phone has ever asked the customer. On a new iPhone the app may remember the answer from the old one, so the system
 * is asked. Android can't tell.
 */
export const hasAskedForPush = async () =>
  phone.os !== 'ios' || (await Notifications.getPermissionsAsync()).status !== 'undetermined';

/** Asks the customer, unless that is settled already. */
export const requestPushPermission = async () =>
  isGranted(
    await Notifications.requestPermissionsAsync({ ios: { allowAlert: true, allowBadge: true, allowSound: true } }),
  );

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

/** Expo Go has no messaging service on Android, and the package throws at whoever asks for it. */
export const onPushToken = (listener: (token: string) => void) =>
  phone.os === 'android' && isRunningInExpoGo()
    ? { remove: () => {} }
    : Notifications.addPushTokenListener(({ data }) => listener(String(data)));

type Listener = (message: PushMessage) => void;

/** The app needn't hear of its own notes. */
const handOn = (notification: Notifications.Notification, listener: Listener) => {
  if (isFromChain(notification.request)) listener(read(notification));
};

/** A message that arrives while the customer uses the app. */
export const onPushMessage = (listener: Listener) =>
  Notifications.addNotificationReceivedListener(notification => handOn(notification, listener));

/** A message that the customer tapped, which brought the app back. */
export const onPushOpened = (listener: Listener) =>
  Notifications.addNotificationResponseReceivedListener(({ notification }) => handOn(notification, listener));

/** The message whose tap started the app. */
export async function getInitialPushMessage(): Promise<PushMessage | undefined> {
  const notification = Notifications.getLastNotificationResponse()?.notification;
  return notification && isFromChain(notification.request) ? read(notification) : undefined;
}

/** Must be called while the app's script loads: the phone runs that script alone, without a screen. */
export function setBackgroundPushHandler(handler: () => void) {
  defineTask(BACKGROUND_TASK, async () => handler());
  // Without the messaging service's settings in the build there is nothing to hear.
  Notifications.registerTaskAsync(BACKGROUND_TASK).catch(() => {});
}

/** What the app itself has to say to a customer who may not be looking at it. */
export type Note = { title: string; body: string; data?: Record<string, string> };

/** Android lets its owner silence each channel of an app. */
const CHANNEL = 'ruvo-gorvane';

export async function showNote({ title, body, data }: Note) {
  if (phone.os === 'android') {
    await Notifications.setNotificationChannelAsync(CHANNEL, {
      name: 'Ruvo Gorvane',
      description: 'Arrivals and status updates',
      importance: Notifications.AndroidImportance.HIGH,
    });
  }
  const trigger = phone.os === 'android' ? { channelId: CHANNEL } : null;
  await Notifications.scheduleNotificationAsync({ content: { title, body, data, sound: 'default' }, trigger });
}
