import type { EpicTable } from '#/state/epics/epicOrder';
import { ownLookAgainEpic } from '#/state/epics/lookAgain';
import { checkAppMaintenanceStatus } from '#/state/services/app/appMaintenance';
import { getScreenMessages } from '#/state/services/app/screenMessages';
import { createCheckAppMaintenanceStatusEpic } from './appMaintenance';
import { createNavigateToScreenEpic } from './navigateToScreen';
import { createScreenMessagesEpic } from './screenMessages';

export const appEpics = {
  createCheckAppMaintenanceStatusEpic: createCheckAppMaintenanceStatusEpic(checkAppMaintenanceStatus),
  createScreenMessagesEpic: createScreenMessagesEpic(getScreenMessages),
  createNavigateToScreenEpic: createNavigateToScreenEpic(),
  ownLookAgainEpic,
} satisfies EpicTable;
