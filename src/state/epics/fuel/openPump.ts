import { filter, map, merge, switchMap, take } from 'rxjs';
import { dialogError } from '#/foundation/errors';
import * as fuel from '#/state/actions/fuel/fuel';
import { errorModalOpenAction } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type { takeOpenPump } from '#/state/services/fuel/openPump';

export const uncertainError = (pumpNumber: string) =>
  dialogError(
    `Is Pump ${pumpNumber} On?`,
    `We don’t know whether pump ${pumpNumber} is on. Look at it before you try again.`,
  );

/** Whoever closed the app before the pump had answered reads it when they come back to the tab, once that is loaded. */
export const createTellOpenPumpEpic =
  (takePump: typeof takeOpenPump): Epic =>
  (on, getState) =>
    on(fuel.LOAD_FUEL_HOME_DATE).pipe(
      filter(({ skipLocationDetails }) => !skipLocationDetails),
      switchMap(() => merge(on(fuel.LOAD_FUEL_HOME_DATE_SUCCESS), on(fuel.LOAD_FUEL_HOME_DATE_FAILURE)).pipe(take(1))),
      // One that is being switched on now will answer by itself.
      filter(() => !getState().fuel.isActivating),
      switchMap(takePump),
      filter(pumpNumber => pumpNumber !== undefined),
      map(pumpNumber => errorModalOpenAction({ error: uncertainError(pumpNumber), confirmText: 'OK' })),
    );
