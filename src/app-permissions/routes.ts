import { comingRoute } from '#/common/faces/ComingScreen';
import type { AppRoutes } from '#/router/types';

export const permissionRoutes = {
  NotificationPermissions: comingRoute('base/notification-permissions'),
  IDFAPrompt: comingRoute(),
  ActiveFencesScreen: comingRoute('base/src/profile/transaction-history/ActiveFencesScreen'),
  LiveActivitiesScreen: comingRoute(),
} satisfies AppRoutes;
