import type { EpicTable } from '#/state/epics/epicOrder';
import { registerForPushNotifications, trackPushOpen } from '#/state/services/messages/notifications';
import {
  createBroadcastNotificationEpic,
  createRegisterForPushNotificationEpic,
  createTrackPushOpenEpic,
} from './notifications';

export const messagesEpics = {
  createRegisterForPushNotificationEpic: createRegisterForPushNotificationEpic(registerForPushNotifications),
  createBroadcastNotificationEpic: createBroadcastNotificationEpic(),
  createTrackPushOpenEpic: createTrackPushOpenEpic(trackPushOpen),
} satisfies EpicTable;
