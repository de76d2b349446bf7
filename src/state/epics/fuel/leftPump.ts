import { concat, EMPTY, filter, of, switchMap } from 'rxjs';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { isRouteOpen } from '#/router/routeRecords';
import { resetFuelFlowAction } from '#/state/actions/fuel/fuel';
import { onReturn } from '#/state/epics/onReturn';
import type { Epic } from '#/state/epics/runner';
import { followWhenBack } from '#/state/epics/whileAway';

/** Nobody stands at the same pump for half an hour. */
const GONE_MS = 30 * 60 * 1000;

/** Whoever left the app at a pump, and comes back in the morning, would switch on that pump from another station. */
export const endLeftPumpEpic: Epic = (on, getState) =>
  onReturn(on).pipe(
    filter(awayMs => awayMs > GONE_MS),
    filter(() => getState().fuel.currentFuelOrder?.isStoreKept === true && !getState().fuel.isActivating),
    switchMap(() =>
      concat(
        isRouteOpen(getState().nav, 'FuelPumpNumberEntry') ? of(resetTabBarAndNavigateToTabScreen('Fuel')) : EMPTY,
        of(resetFuelFlowAction()),
      ).pipe(followWhenBack(on, getState)),
    ),
  );
