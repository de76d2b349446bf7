// The customer's own way back online. It goes on though the offline screens may be gone before it ends.
import { DelayValue, OfflineModeTrigger } from '#/foundation/constants';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ServerApiErrorStatusCode } from '#/foundation/errors';
import { hideLoadingAction, showLoadingAction } from '#/state/actions/app/common';
import { setOnlineAction } from '#/state/actions/app/network';
import { offlineRewardsSyncAction } from '#/state/actions/rewards/redeemedOffer';
import { trackOfflineTryAgainPress } from '#/state/analytics/rewardScreens';
import { getUnreportedOffers } from '#/state/reducers/rewards/redeemedOffers';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import { networkHealthCheck } from '#/state/services/apiClient';
import { getDispatch, getStoreState } from '#/state/storeRef';

const uncoverAfter = (delayMs: number) => setTimeout(() => getDispatch()(hideLoadingAction()), delayMs);

/** Tells the gateway of the offers that were activated meanwhile; where that can't be done now, the next start does it. */
function reportRedeemedOffers() {
  const state = getStoreState();
  if (!state?.session.isRewardsAvailable || !state.session.didAppLoad) return;
  if (getUnreportedOffers(getAllRedeemedOffers(state.redeemedRewards)).length > 0)
    getDispatch()(offlineRewardsSyncAction());
}

function goOnline() {
  getDispatch()(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  reportRedeemedOffers();
  uncoverAfter(DelayValue.ONE_SECOND_AND_HALF);
}

export function tryAgain() {
  getDispatch()(showLoadingAction({ isTryingAgain: true }));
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
