import { checkAppMaintenanceStatus } from '#/state/services/app/appMaintenance';
import { getScreenMessages } from '#/state/services/app/screenMessages';
import type { EpicTable } from '../epicOrder';
import { createCheckAppMaintenanceStatusEpic } from './appMaintenance';
import { createNavigateToScreenEpic } from './navigateToScreen';
import { createScreenMessagesEpic } from './screenMessages';

export const appEpics = {
  createCheckAppMaintenanceStatusEpic: createCheckAppMaintenanceStatusEpic(checkAppMaintenanceStatus),
  createScreenMessagesEpic: createScreenMessagesEpic(getScreenMessages),
  createNavigateToScreenEpic: createNavigateToScreenEpic(),
} satisfies EpicTable;
