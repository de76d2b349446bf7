import { APP_MAINTENANCE_STATUS_URL } from '#/foundation/config';
import type { MaintenanceStatusDocument } from '#/state/actions/app/appMaintenance';
import { get } from '#/state/services/apiClient';

const CHECK_APP_MAINTENANCE_API_TIMEOUT = 5000;

/** Needs no credentials, so that it also answers those who are signed out. */
export const checkAppMaintenanceStatus = () =>
  get<MaintenanceStatusDocument>({
    url: APP_MAINTENANCE_STATUS_URL,
    headers: { 'Cache-Control': 'no-cache' },
    timeout: CHECK_APP_MAINTENANCE_API_TIMEOUT,
  });
