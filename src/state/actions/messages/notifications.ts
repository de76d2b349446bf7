import type { NotificationPermission } from '#/foundation/constants';
import type { NormalizedNotification } from './notificationRecord';

export const SET_NOTIFICATIONS_DETAILS = 'SET_NOTIFICATIONS_DETAILS';
export const ARCHIVE_NOTIFICATION = 'ARCHIVE_NOTIFICATION';
export const REGISTER__FOR_PUSH_NOTIFICATIONS = 'REGISTER__FOR_PUSH_NOTIFICATIONS';
export const REGISTER__FOR_PUSH_NOTIFICATIONS_SUCCESS = 'REGISTER__FOR_PUSH_NOTIFICATIONS_SUCCESS';
export const REGISTER__FOR_PUSH_NOTIFICATIONS_FAILURE = 'REGISTER__FOR_PUSH_NOTIFICATIONS_FAILURE';
export const APP_START_PUSH_REGISTRATION = 'APP_START_PUSH_REGISTRATION';
export const BROADCAST_NOTIFICATION = 'BROADCAST_NOTIFICATION';
export const TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN = 'TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN';
export const TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN_SUCCESS = 'TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN_SUCCESS';
export const REGISTER_LIVE_ACTIVITY_PUSH_TOKEN = 'REGISTER_LIVE_ACTIVITY_PUSH_TOKEN';

/** With the token the chain moves what an iPhone's lock screen shows of an order. */
export type LiveActivityToken = { deviceId?: string; orderId: string; activityId: string; liveActivityToken: string };

/** A message of the marketing service that the customer opened, by that service's own ids. */
export type OpenedPush = { email: string; campaignId: unknown; templateId: unknown; messageId: unknown };

/** The push message that Home is to show once it is there. */
export const setNotificationsDetailsAction = (notificationDetails?: NormalizedNotification) =>
  ({ type: SET_NOTIFICATIONS_DETAILS, notificationDetails }) as const;
/** A message that was dealt with, so that it isn't a second time. */
export const archiveNotificationAction = (notificationIdentifier: string) =>
  ({ type: ARCHIVE_NOTIFICATION, notificationIdentifier }) as const;

export const registerForPushNotificationsAction = (pushToken: string) =>
  ({ type: REGISTER__FOR_PUSH_NOTIFICATIONS, pushToken }) as const;
export const registerForPushNotificationsSuccessAction = (permission: NotificationPermission) =>
  ({ type: REGISTER__FOR_PUSH_NOTIFICATIONS_SUCCESS, permission }) as const;
export const registerForPushNotificationsFailureAction = (permission: NotificationPermission) =>
  ({ type: REGISTER__FOR_PUSH_NOTIFICATIONS_FAILURE, permission }) as const;
export const appStartPushRegistrationAction = () => ({ type: APP_START_PUSH_REGISTRATION }) as const;

/** Shows the customer what a message says, or does what it asks for. */
export const broadcastNotificationAction = (notification: NormalizedNotification) =>
  ({ type: BROADCAST_NOTIFICATION, notification }) as const;
export const trackIterablePushNotificationOpenAction = (opened: OpenedPush) =>
  ({ type: TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN, ...opened }) as const;
export const trackIterablePushNotificationOpenSuccessAction = () =>
  ({ type: TRACK_ITERABLE_PUSH_NOTIFICATION_OPEN_SUCCESS }) as const;

export const registerLiveActivityPushTokenAction = (token: LiveActivityToken) =>
  ({ type: REGISTER_LIVE_ACTIVITY_PUSH_TOKEN, ...token }) as const;
