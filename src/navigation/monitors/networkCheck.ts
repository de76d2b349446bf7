// Watches the connection, and writes what it finds into the store by itself.
import { API_REQUEST_TIMEOUT, OfflineModeTrigger } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ServerApiErrorStatusCode } from '#/foundation/errors';
import { loadOfflineRewards } from '#/offline/loadOfflineRewards';
import { watchLifeSigns } from '#/platform/lifeSigns';
import { setOnlineAction } from '#/state/actions/app/network';
import { isUnanswered } from '#/state/services/api/lostAnswers';
import { networkHealthCheck } from '#/state/services/apiClient';
import { getDispatch, getStoreState } from '#/state/storeRef';

/** Time that runs out later than it should has found the phone asleep or busy, which says nothing of the network. */
const LATE_MS = 100;

export function createNetworkCheck() {
  let verdict: boolean | undefined;

  function apply(isOnline: boolean) {
    const state = getStoreState();
    if (!state) return;
    const { network } = state;
    // Maintenance ends when the chain says so. A late answer to a check from before must not end it.
    if (network.offlineModeTrigger === OfflineModeTrigger.APP_MAINTENANCE) return;
    if (isOnline === verdict && isOnline === network.isOnline) return;
    verdict = isOnline;
    const trigger = isOnline ? OfflineModeTrigger.INAPPLICABLE_APP_ONLINE : OfflineModeTrigger.NETWORK;
    getDispatch()(setOnlineAction(isOnline, trigger));
  }

  return function check() {
    const askedAt = Date.now();
    const hasHeard = watchLifeSigns();
    networkHealthCheck().subscribe({
      next: ({ httpStatus }) => {
        const isOnline = httpStatus === ServerApiErrorStatusCode.API_204_Code;
        captureSentryBreadcrumb(isOnline ? 'Network-Online' : 'Network-Offline', API_CALL_CATEGORY);
        apply(isOnline);
        if (!isOnline) loadOfflineRewards();
      },
      error: failure => {
        if (Date.now() - askedAt > API_REQUEST_TIMEOUT + LATE_MS) return check();
        // The question waits behind pictures. While the app is online the next one follows by itself.
        if (isUnanswered(failure) && hasHeard()) {
          if (!getStoreState()?.network.isOnline) check();
          return;
        }
        apply(false);
        loadOfflineRewards();
        captureException(failure, { extra: { caughtIn: 'fetchNetworkStatus(): network check time out' } });
      },
    });
  };
}
