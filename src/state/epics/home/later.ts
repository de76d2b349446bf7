import {
  createBroadcastNotificationEpic,
  createRegisterForPushNotificationEpic,
  createTrackPushOpenEpic,
} from '#/state/epics/app/notifications';
import type { EpicTable } from '#/state/epics/epicOrder';
import { registerForPushNotifications, trackPushOpen } from '#/state/services/app/notifications';
import { showSurvey, trackSurveyViewed } from '#/state/services/app/survey';
import { keepHomeEpic } from './keptHome';
import { createTrackSurveyEpic } from './survey';

/** What Home needs once it stands. */
export const homeLaterEpics = {
  createRegisterForPushNotificationEpic: createRegisterForPushNotificationEpic(registerForPushNotifications),
  createBroadcastNotificationEpic: createBroadcastNotificationEpic(),
  createTrackPushOpenEpic: createTrackPushOpenEpic(trackPushOpen),
  keepHomeEpic,
  createTrackSurveyEpic: createTrackSurveyEpic(trackSurveyViewed, showSurvey),
} satisfies EpicTable;
