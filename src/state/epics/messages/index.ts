import type { EpicTable } from '#/state/epics/epicOrder';
import {
  registerForPushNotifications,
  registerLiveActivityPushToken,
  trackPushOpen,
} from '#/state/services/messages/notifications';
import { getRecentOrders } from '#/state/services/support/recentOrders';
import { createBroadcastNotificationEpic } from './broadcast';
import {
  createRegisterForPushNotificationEpic,
  createRegisterLiveActivityPushTokenEpic,
  createTrackPushOpenEpic,
} from './notifications';
import { forgetOrderNewsEpic, tidyOrderNewsEpic } from './orderNews';

export const messagesEpics = {
  createRegisterForPushNotificationEpic: createRegisterForPushNotificationEpic(registerForPushNotifications),
  createBroadcastNotificationEpic: createBroadcastNotificationEpic(getRecentOrders),
  createTrackPushOpenEpic: createTrackPushOpenEpic(trackPushOpen),
  createRegisterLiveActivityPushTokenEpic: createRegisterLiveActivityPushTokenEpic(registerLiveActivityPushToken),
  ownTidyOrderNewsEpic: tidyOrderNewsEpic,
  ownForgetOrderNewsEpic: forgetOrderNewsEpic,
} satisfies EpicTable;
