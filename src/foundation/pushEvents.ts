import { createListeners } from '#/platform/listeners';
import type { NotificationPermission, NotificationsType } from './constants';

type PushRegistration = {
  permission: Extract<NotificationPermission, 'authorized' | 'denied' | 'error'>;
  pushToken?: string;
  error?: unknown;
};

/** What came of asking whether messages may be sent, and each new token after that. */
export const notificationsEvents = createListeners<[PushRegistration]>();

/** The store tells of an order: whoever waits for that order looks again. */
export const notificationsReceivedEvents = createListeners<[{ contentIDType: NotificationsType }]>();
