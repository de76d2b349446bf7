// Watches the connection, and writes what it finds into the store by itself.
import { isRewardsFuelBurnEnabled } from '../../foundation/commonUtils';
import { OfflineModeTrigger, PlainLocalStorage } from '../../foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '../../foundation/crashReport';
import { ServerApiErrorStatusCode } from '../../foundation/errors';
import { getEncryptedStoredData } from '../../foundation/localStorage';
import { closeActionSheetModalAction } from '../../state/actions/modal';
import { setOnlineAction } from '../../state/actions/network';
import { getRewardsSuccessAction, type RewardsResponse } from '../../state/actions/rewards';
import { networkHealthCheck } from '../../state/services/apiClient';
import { getDispatch, getStoreState } from '../../state/storeRef';

/** The rewards that the phone keeps take the place of the server's while it can't be reached. */
async function loadOfflineRewards() {
  const stored = await getEncryptedStoredData<RewardsResponse>(PlainLocalStorage.LOCAL_REWARDS);
  const state = getStoreState();
  if (!state) return;
  const { activeRedeemedOffers = [], expiredNotSyncedRedeemedOffers = [] } = state.redeemedRewards;
  const isFuelBurnEnabled = isRewardsFuelBurnEnabled(state.session.preferences);
  getDispatch()(
    getRewardsSuccessAction(stored, activeRedeemedOffers, expiredNotSyncedRedeemedOffers, isFuelBurnEnabled, false),
  );
}

export function createNetworkCheck() {
  let verdict: boolean | undefined;

  function apply(isOnline: boolean) {
    const state = getStoreState();
    if (!state) return;
    const { network, actionSheetModal } = state;
    // Maintenance ends when the chain says so. A late answer to a check from before must not end it.
    if (network.offlineModeTrigger === OfflineModeTrigger.APP_MAINTENANCE) return;
    if (isOnline === verdict && isOnline === network.isOnline) return;
    verdict = isOnline;
    const trigger = isOnline ? OfflineModeTrigger.INAPPLICABLE_APP_ONLINE : OfflineModeTrigger.NETWORK;
    getDispatch()(setOnlineAction(isOnline, trigger));
    if (actionSheetModal.isActive) getDispatch()(closeActionSheetModalAction());
  }

  return () => {
    networkHealthCheck().subscribe({
      next: ({ httpStatus }) => {
        const isOnline = httpStatus === ServerApiErrorStatusCode.API_204_Code;
        captureSentryBreadcrumb(isOnline ? 'Network-Online' : 'Network-Offline', API_CALL_CATEGORY);
        apply(isOnline);
        if (!isOnline) loadOfflineRewards();
      },
      error: failure => {
        apply(false);
        loadOfflineRewards();
        captureException(failure, { extra: { caughtIn: 'fetchNetworkStatus(): network check time out' } });
      },
    });
  };
}
