// The customer's own way back online. It goes on though the offline screens may be gone before it ends.
import { DelayValue, OfflineModeTrigger, PlainLocalStorage } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ServerApiErrorStatusCode } from '#/foundation/errors';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import { hideLoadingAction, showLoadingAction } from '#/state/actions/app/common';
import { setOnlineAction } from '#/state/actions/app/network';
import { offlineRewardsSyncAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { trackOfflineTryAgainPress } from '#/state/analytics/rewardScreens';
import { getAllRedeemedOffersToBeSynced } from '#/state/reducers/rewards/redeemedRewards';
import { networkHealthCheck } from '#/state/services/apiClient';
import { getDispatch, getStoreState } from '#/state/storeRef';

const uncoverAfter = (delayMs: number) => setTimeout(() => getDispatch()(hideLoadingAction()), delayMs);

/** Tells the gateway of the offers that were activated meanwhile; where that can't be done now, the next start does it. */
async function reportRedeemedOffers() {
  const state = getStoreState();
  if (!state?.session.isRewardsAvailable || !state.session.didAppLoad) return;
  const { activeRedeemedOffers, expiredNotSyncedRedeemedOffers } = state.redeemedRewards;
  const unreported = getAllRedeemedOffersToBeSynced(activeRedeemedOffers, expiredNotSyncedRedeemedOffers);
  if (!unreported.length) return;
  const stored = await getEncryptedStoredData<readonly RedeemedOffer[]>(PlainLocalStorage.REDEEMED_OFFERS);
  const all = stored?.length ? stored : [...expiredNotSyncedRedeemedOffers, ...activeRedeemedOffers];
  getDispatch()(offlineRewardsSyncAction(unreported, all));
}

async function goOnline() {
  getDispatch()(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  await reportRedeemedOffers().catch(() => {});
  uncoverAfter(DelayValue.ONE_SECOND_AND_HALF);
}

export function tryAgain() {
  getDispatch()(showLoadingAction());
  trackOfflineTryAgainPress();
  networkHealthCheck().subscribe({
    next({ httpStatus }) {
      if (httpStatus === ServerApiErrorStatusCode.API_204_Code) {
        goOnline();
        return;
      }
      // The page of a hotel's network, for one, answers everything.
      captureSentryBreadcrumb('Network-Offline', API_CALL_CATEGORY);
      uncoverAfter(DelayValue.ONE_SECOND);
    },
    error(failure) {
      uncoverAfter(DelayValue.ONE_SECOND);
      captureException(failure, { extra: { caughtIn: 'onTryAgainPress(): network check time out' } });
    },
  });
}
