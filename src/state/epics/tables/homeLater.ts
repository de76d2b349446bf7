import { registerForPushNotifications, trackPushOpen } from '../../services/notifications';
import { showSurvey, trackSurveyViewed } from '../../services/survey';
import type { EpicTable } from '../epicOrder';
import { keepHomeEpic } from '../keptHome';
import {
  createBroadcastNotificationEpic,
  createRegisterForPushNotificationEpic,
  createTrackPushOpenEpic,
} from '../notifications';
import { createTrackSurveyEpic } from '../survey';

/** What Home needs once it stands. */
export const homeLaterEpics = {
  createRegisterForPushNotificationEpic: createRegisterForPushNotificationEpic(registerForPushNotifications),
  createBroadcastNotificationEpic: createBroadcastNotificationEpic(),
  createTrackPushOpenEpic: createTrackPushOpenEpic(trackPushOpen),
  keepHomeEpic,
  createTrackSurveyEpic: createTrackSurveyEpic(trackSurveyViewed, showSurvey),
} satisfies EpicTable;
