import type { ApiError } from '#/foundation/errors';

export const CHECK_APP_MAINTENANCE_STATUS = 'CHECK_APP_MAINTENANCE_STATUS';
export const CHECK_APP_MAINTENANCE_STATUS_SUCCESS = 'CHECK_APP_MAINTENANCE_STATUS_SUCCESS';
export const CHECK_APP_MAINTENANCE_STATUS_FAILURE = 'CHECK_APP_MAINTENANCE_STATUS_FAILURE';

/** What the chain's maintenance document says; every field may be missing. */
export type MaintenanceStatusDocument = {
  appMaintenanceActive?: unknown;
  displayText?: string;
  /** Milliseconds, as a number or a text of digits. */
  appMaintenanceCheckFrequency?: number | string;
};

export const checkAppMaintenanceStatusAction = () => ({ type: CHECK_APP_MAINTENANCE_STATUS }) as const;
export const checkAppMaintenanceStatusSuccessAction = (response: MaintenanceStatusDocument) =>
  ({ type: CHECK_APP_MAINTENANCE_STATUS_SUCCESS, response }) as const;
export const checkAppMaintenanceStatusFailureAction = (error: ApiError) =>
  ({ type: CHECK_APP_MAINTENANCE_STATUS_FAILURE, error }) as const;
