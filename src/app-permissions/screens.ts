export { ActiveFencesScreen } from './ActiveFences';
export { IDFAPromptScreen } from './IDFAPrompt';
export { LiveActivitiesScreen } from './LiveActivities';
export { NotificationPermissionsScreen } from './NotificationPermissions';
