/*
 * Refreshes the rewards when the screen gains focus, and sends the customer to the tabs when
 * rewards get switched off. A visit with rewards already off only opens a modal, whose
 * confirmation leads away. If they go off during the visit, the modal opens and the way to the
 * tabs follows at once.
 */
import { useStore } from 'react-redux';
import { useChange } from '#/common/hooks/useChange';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { toTabs } from '#/state/actions/app/navigation';
import { getRewardsGamesAction } from '#/state/actions/rewards/games';
import {
  getRewardCouponStatusAction,
  getRewardsAction,
  openRewardsUnavailableModalAction,
} from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { redeemedSingleUsedCoupons } from '#/state/reducers/rewards/redeemedOffers';
import type { RootState } from '#/state/storeRef';

/** Asks for the rewards whenever the customer comes to them, and leads away while the programme is out of order. */
export function useRewardsUpkeep(navigation: Navigation) {
  const dispatch = useAppDispatch();
  // The handlers read the store when they run, so they see its current values without redrawing
  // the screen for each change.
  const { getState } = useStore<RootState>();

  useNavigationEvent(navigation, 'didFocus', () => {
    const { network, redeemedRewards, session } = getState();
    if (!network.isOnline) return;
    if (!session.isRewardsAvailable) {
      dispatch(openRewardsUnavailableModalAction({ onConfirm: toTabs }));
      return;
    }
    // With coupons out, the status request also carries the wish to reload the rewards, so
    // getRewardsAction isn't sent besides it.
    const coupons = redeemedSingleUsedCoupons(redeemedRewards.activeRedeemedOffers);
    dispatch(
      coupons.length > 0
        ? getRewardCouponStatusAction(coupons, { shouldReloadRewards: true })
        : getRewardsAction(true, true, true),
    );
    dispatch(getRewardsGamesAction(false));
  });

  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  useChange(isRewardsAvailable, isNowAvailable => {
    // Whoever is at something else, such as a checkout, is left alone.
    if (isNowAvailable || !getState().network.isOnline || !navigation.isFocused()) return;
    // Needs no onConfirm, since the next dispatch leaves already.
    dispatch(openRewardsUnavailableModalAction());
    dispatch(toTabs);
  });
}
