import { catchError, map, of, switchMap } from 'rxjs';
import {
  CHECK_APP_MAINTENANCE_STATUS,
  checkAppMaintenanceStatusFailureAction,
  checkAppMaintenanceStatusSuccessAction,
} from '#/state/actions/app/appMaintenance';
import type { Epic } from '#/state/epics/runner';
import type { checkAppMaintenanceStatus } from '#/state/services/app/appMaintenance';

export const createCheckAppMaintenanceStatusEpic =
  (check: typeof checkAppMaintenanceStatus): Epic =>
  on =>
    on(CHECK_APP_MAINTENANCE_STATUS).pipe(
      switchMap(() =>
        check().pipe(
          map(checkAppMaintenanceStatusSuccessAction),
          catchError(error => of(checkAppMaintenanceStatusFailureAction(error))),
        ),
      ),
    );
