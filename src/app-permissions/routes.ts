import { later } from '#/foundation/later';
import { noHeader } from '#/router/options';
import type { AppRoutes } from '#/router/types';

const permissionScreen = later(() => import('./screens'));

export const permissionRoutes = {
  NotificationPermissions: {
    screen: permissionScreen('NotificationPermissionsScreen'),
    path: 'base/notification-permissions',
    options: noHeader,
  },
  IDFAPrompt: { screen: permissionScreen('IDFAPromptScreen'), options: noHeader },
  ActiveFencesScreen: {
    screen: permissionScreen('ActiveFencesScreen'),
    path: 'base/src/profile/transaction-history/ActiveFencesScreen',
  },
  LiveActivitiesScreen: { screen: permissionScreen('LiveActivitiesScreen') },
} satisfies AppRoutes;
