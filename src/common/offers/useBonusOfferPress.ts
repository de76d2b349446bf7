/*
 * Decides what a press on a bonus offer does. The press is tracked first; then the offer's state
 * picks the way, in the order bag, redeemed, claimed for fuel, and last its details. A host's
 * `onTilePress` replaces the details sheet and, online, the way to the active rewards, but not the
 * ways to the bag or the fuel tab.
 */
import { useStore } from 'react-redux';
import { navigateAction, popToTopAction, to } from '#/router/actions';
import type { Offer } from '#/state/actions/rewards/rewards';
import {
  offerDetailsActionSheetModalAction,
  rewardsOfflineDisclaimerModalOpenAction,
} from '#/state/actions/rewards/sheets';
import { toActiveRewards, toFuelTab } from '#/state/actions/rewards/ways';
import { trackWhenUserTapOnBonusRewardsTile } from '#/state/analytics/rewards';
import { trackBonusInBagOfflineComponentTap } from '#/state/analytics/rewardsInBag';
import { EventHeaderTags } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';

const toBag = navigateAction(to('OrderBag'));

/** Leads from a bonus offer to where it stands now, or to what can be done with it. The host may open that its own way. */
export function useBonusOfferPress(onTilePress?: (offer: Offer) => void) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();

  function tellThatItIsInBag(title: string) {
    trackBonusInBagOfflineComponentTap({
      component_type: EventHeaderTags.MODAL,
      component_value: title,
      component_label: 'offline in bag',
    });
    const content = 'Sorry, this offer is not available without internet connection while it exists in your bag.';
    dispatch(rewardsOfflineDisclaimerModalOpenAction({ content }));
  }

  return (offer: Offer) => {
    // Read from the store at the press, so it can't be the answer of an earlier render. Anything
    // but `true` counts as offline.
    const isOnline = getState().network.isOnline === true;
    const title = offer.title ?? '';
    trackWhenUserTapOnBonusRewardsTile({ rewardName: title });
    const open = onTilePress ?? (shown => dispatch(offerDetailsActionSheetModalAction({ offer: shown })));
    // The order counts: a claimed fuel offer that is also in the bag leads to the bag.
    if (offer.isOfferInBag) {
      if (isOnline) dispatch(toBag);
      else tellThatItIsInBag(title);
    } else if (offer.isRedeemed) {
      // Without a network its barcode stands on the first page.
      if (!isOnline) dispatch(popToTopAction());
      else if (onTilePress) onTilePress(offer);
      else dispatch(toActiveRewards);
    } else if (offer.isFuelOfferClaimed) dispatch(toFuelTab);
    else open(offer);
  };
}
