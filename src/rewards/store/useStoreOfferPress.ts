import { useStore } from 'react-redux';
import { useStable } from '#/common/hooks/useStable';
import { OfferCouponRedemptionType } from '#/foundation/constants';
import type { RewardStoreOffer } from '#/state/actions/rewards/rewards';
import {
  offerDetailsActionSheetModalAction,
  rewardsOfflineDisclaimerModalOpenAction,
} from '#/state/actions/rewards/sheets';
import { toFuelTab } from '#/state/actions/rewards/ways';
import { trackComponentTap } from '#/state/analytics/interactions';
import { trackWhenUserTapOnEarnedRewardsTile } from '#/state/analytics/rewards';
import { AVAILABLE, REWARDS_LANDING, UNAVAILABLE } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { getInStoreOffersCount } from '#/state/reducers/rewards/redeemedOffers';
import type { RootState } from '#/state/storeRef';

const trackTap = () => trackComponentTap({ component_label: 'Rewards Store', firebaseScreen: REWARDS_LANDING });

/** Opens an offer of the store. */
export function useStoreOfferPress() {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  return useStable((offer: RewardStoreOffer, isLocked: boolean) => {
    if (offer.isFuelOfferClaimed) {
      dispatch(toFuelTab);
      trackTap();
      return;
    }
    trackWhenUserTapOnEarnedRewardsTile({
      rewardState: isLocked ? UNAVAILABLE : AVAILABLE,
      rewardName: offer.title ?? undefined,
    });
    const { network, redeemedRewards } = getState();
    const isUsedUp =
      !network.isOnline &&
      offer.couponRedemptionType === OfferCouponRedemptionType.SINGLE_USE &&
      getInStoreOffersCount(redeemedRewards.activeRedeemedOffers, offer.offerId) > 0;
    if (isUsedUp) {
      const content = 'When offline you can only activate the same offer once.';
      dispatch(rewardsOfflineDisclaimerModalOpenAction({ content }));
      return;
    }
    // The store sells it again, whatever became of the last one.
    dispatch(offerDetailsActionSheetModalAction({ offer: { ...offer, isRedeemed: false } }));
    trackTap();
  });
}
