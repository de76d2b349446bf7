/*
 * Builds the epics for maintenance checks, screen messages and navigation, and gives the first two
 * their services.
 */
import { checkAppMaintenanceStatus } from '../../services/appMaintenance';
import { getScreenMessages } from '../../services/screenMessages';
import { createCheckAppMaintenanceStatusEpic } from '../appMaintenance';
import type { EpicTable } from '../epicOrder';
import { createNavigateToScreenEpic } from '../navigateToScreen';
import { createScreenMessagesEpic } from '../screenMessages';

/**
 * The navigation epic takes no service, but its factory must still be called to yield an epic.
 */
export const appEpics = {
  createCheckAppMaintenanceStatusEpic: createCheckAppMaintenanceStatusEpic(checkAppMaintenanceStatus),
  createScreenMessagesEpic: createScreenMessagesEpic(getScreenMessages),
  createNavigateToScreenEpic: createNavigateToScreenEpic(),
} satisfies EpicTable;
