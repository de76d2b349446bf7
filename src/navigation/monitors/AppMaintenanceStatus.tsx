import { useEffect, useRef } from 'react';
import { useInterval } from '#/common/hooks/useInterval';
import {
  AppMaintenanceMode,
  DelayValue,
  IntervalRetryValue,
  OfflineModeTrigger,
  RuvoAppState,
} from '#/foundation/constants';
import { checkAppMaintenanceStatusAction } from '#/state/actions/app/appMaintenance';
import { setOnlineAction } from '#/state/actions/app/network';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Takes the app offline while the chain works on its systems, and back when that is over. Draws nothing. */
export function AppMaintenanceStatus() {
  const dispatch = useAppDispatch();
  const { isOnline, offlineModeTrigger } = useAppSelector(state => state.network);
  const { appMaintenanceMode, appMaintenanceCheckFrequency } = useAppSelector(state => state.appMaintenance);
  const isActive = useAppSelector(state => state.session.ruvoAppState === RuvoAppState.ACTIVE);
  const isOfflineForIt = offlineModeTrigger === OfflineModeTrigger.APP_MAINTENANCE;
  const mayCheck = isOnline || isOfflineForIt;

  const mayCheckAtMount = useRef(mayCheck);
  useEffect(() => {
    if (mayCheckAtMount.current) dispatch(checkAppMaintenanceStatusAction());
  }, [dispatch]);

  // A closed app has no other way back, so it looks again though the chain names no period.
  const usualPeriod = isOfflineForIt ? IntervalRetryValue.THIRTY_SECOND_INTERVAL : 0;
  useInterval(() => {
    if (isActive && mayCheck) dispatch(checkAppMaintenanceStatusAction());
  }, appMaintenanceCheckFrequency || usualPeriod);

  // Whoever sets the app online meanwhile, such as a return from the background, is overruled.
  const mustGoOffline = appMaintenanceMode === AppMaintenanceMode.ACTIVE && isOnline === true;
  useEffect(() => {
    if (!mustGoOffline) return;
    const goOffline = () => dispatch(setOnlineAction(false, OfflineModeTrigger.APP_MAINTENANCE));
    const timer = setTimeout(goOffline, DelayValue.ONE_SECOND);
    return () => clearTimeout(timer);
  }, [dispatch, mustGoOffline]);

  const isOver = appMaintenanceMode === AppMaintenanceMode.INACTIVE;
  useEffect(() => {
    if (isOver && isOfflineForIt) dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  }, [dispatch, isOfflineForIt, isOver]);

  return null;
}
