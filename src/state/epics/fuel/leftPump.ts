import { concat, EMPTY, filter, of, pairwise, switchMap, timestamp } from 'rxjs';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { RuvoAppState } from '#/foundation/constants';
import { isOpen } from '#/router/routeRecords';
import { resetFuelFlowAction } from '#/state/actions/fuel/fuel';
import { APP_STATE_UPDATE } from '#/state/actions/session/session';
import type { Epic } from '#/state/epics/runner';
import { followWhenBack } from '#/state/epics/whileAway';

/** Nobody stands at the same pump for half an hour. */
const GONE_MS = 30 * 60 * 1000;

/** Whoever left the app at a pump, and comes back in the morning, would switch on that pump from another station. */
export const endLeftPumpEpic: Epic = (on, getState) =>
  on(APP_STATE_UPDATE).pipe(
    timestamp(),
    pairwise(),
    filter(
      ([left, back]) =>
        left.value.ruvoAppState === RuvoAppState.BACKGROUND &&
        back.value.ruvoAppState === RuvoAppState.ACTIVE &&
        back.timestamp - left.timestamp > GONE_MS,
    ),
    filter(() => getState().fuel.currentFuelOrder?.isStoreKept === true && !getState().fuel.isActivating),
    switchMap(() =>
      concat(
        isOpen(getState().nav, 'FuelPumpNumberEntry') ? of(resetTabBarAndNavigateToTabScreen('Fuel')) : EMPTY,
        of(resetFuelFlowAction()),
      ).pipe(followWhenBack(on, getState)),
    ),
  );
