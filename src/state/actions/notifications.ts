import type { PushMessage } from '../../platform/push';

export const SET_NOTIFICATIONS_DETAILS = 'SET_NOTIFICATIONS_DETAILS';
export const ARCHIVE_NOTIFICATION = 'ARCHIVE_NOTIFICATION';

/** The push message that Home is to show once it is there. */
export const setNotificationsDetailsAction = (notificationDetails?: PushMessage) =>
  ({ type: SET_NOTIFICATIONS_DETAILS, notificationDetails }) as const;
/** A message that was dealt with, so that it isn't a second time. */
export const archiveNotificationAction = (notificationIdentifier: string) =>
  ({ type: ARCHIVE_NOTIFICATION, notificationIdentifier }) as const;
