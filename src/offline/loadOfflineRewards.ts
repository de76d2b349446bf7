import { isRewardsFuelBurnEnabled } from '#/foundation/commonUtils';
import { PlainLocalStorage } from '#/foundation/constants';
import { getEncryptedStoredData } from '#/foundation/localStorage';
import { getRewardsSuccessAction, type RewardsResponse } from '#/state/actions/rewards/rewards';
import { getDispatch, getStoreState } from '#/state/storeRef';

/** The rewards that the phone keeps take the place of the server's while it can't be reached. */
export async function loadOfflineRewards() {
  const stored = await getEncryptedStoredData<RewardsResponse>(PlainLocalStorage.LOCAL_REWARDS);
  const state = getStoreState();
  if (!state) return;
  const { activeRedeemedOffers, expiredNotSyncedRedeemedOffers } = state.redeemedRewards;
  const isFuelBurnEnabled = isRewardsFuelBurnEnabled(state.session.preferences);
  getDispatch()(
    getRewardsSuccessAction(stored, activeRedeemedOffers, expiredNotSyncedRedeemedOffers, isFuelBurnEnabled, false),
  );
}
