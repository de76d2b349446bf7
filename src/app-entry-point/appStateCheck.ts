// Android may load the app's script before it lets the app do anything, so the app asks until it is let.
import { DelayValue, RuvoAppState } from '#/foundation/constants';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getAppState } from '#/platform/appState';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { trackAppState, trackExpectedError } from '#/state/analytics/interactions';
import { getDispatch } from '#/state/storeRef';

const RETRIES = 2;

type Outcomes = { onActive: () => void; onFailSafe: () => Promise<void> };

function readAppState() {
  try {
    return getAppState();
  } catch (failure) {
    trackAppState('NO-ANSWER', 'try catch app state exception');
    captureSentryBreadcrumb('appStateCheck-no-answer', APPLICATION_ACTION);
    captureException(failure, { extra: { caughtIn: 'getAppState-appStateCheck' } });
    return undefined;
  }
}

/** Each call asks anew. The retries of all calls are counted together: a forced start after a fail-safe asks once. */
export function createAppStateCheck({ onActive, onFailSafe }: Outcomes) {
  let retries = 0;

  async function giveUp() {
    getDispatch()(appStateUpdateAction(RuvoAppState.UNKNOWN));
    // The events carry the device's id, which the fail-safe flow has to know first.
    await onFailSafe();
    trackAppState('FAIL-SAFE', 'app state not ready');
    trackExpectedError({
      error_name: 'failsafe-view',
      error_code: 'none',
      caught_in: 'AppEntryPointScreen/checkAppState()',
    });
  }

  return function checkAppState() {
    const state = readAppState();
    if (state === RuvoAppState.ACTIVE) return onActive();
    // Without any answer there is nothing to wait for.
    if (!state || retries >= RETRIES) return void giveUp();
    captureSentryBreadcrumb(`appStateCheck-${retries}`, APPLICATION_ACTION);
    retries += 1;
    setTimeout(checkAppState, DelayValue.HALF_SECOND);
  };
}
