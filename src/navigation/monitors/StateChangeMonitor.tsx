import { useEffect } from 'react';
import { loadDeviceDefautBrightness } from '#/foundation/brightnessUtils';
import { followPhoneZone } from '#/foundation/clocks';
import { RuvoAppState } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { changeAppState } from '#/foundation/localStorage';
import { getAppState, onAppStateChange } from '#/platform/appState';
import { showLoadingAction } from '#/state/actions/app/common';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { isSignedIn } from '#/state/reducers/session/session';
import { getDispatch } from '#/state/storeRef';
import { updateAppState } from './resume';

function leave() {
  captureSentryBreadcrumb('app-sent-to-background', APPLICATION_ACTION);
  getDispatch()(appStateUpdateAction(RuvoAppState.BACKGROUND));
  changeAppState(false);
}

function comeBack() {
  followPhoneZone();
  // An iPhone changes it with the light around.
  loadDeviceDefautBrightness();
  if (isSignedIn()) getDispatch()(showLoadingAction());
  captureSentryBreadcrumb('app-sent-to-foreground', APPLICATION_ACTION);
  changeAppState(true);
  updateAppState();
}

/** Notices when the customer leaves the app and comes back. Draws nothing. */
export function StateChangeMonitor() {
  useEffect(() => {
    // The flow can change while the app is away.
    let isAway = getAppState() === RuvoAppState.BACKGROUND;
    const changes = onAppStateChange(state => {
      if (isSignedIn()) captureSentryBreadcrumb('app-state-A-U-T-H', APPLICATION_ACTION);
      // What lies between the two, such as a system dialog over the app, is neither.
      if (state === RuvoAppState.BACKGROUND && !isAway) {
        isAway = true;
        leave();
      } else if (state === RuvoAppState.ACTIVE && isAway) {
        isAway = false;
        comeBack();
      }
    });
    return changes.remove;
  }, []);

  return null;
}
