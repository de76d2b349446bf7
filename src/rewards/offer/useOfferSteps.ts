/*
 * Gives the buttons under an offer their actions, and tells whether an order has begun. Apart from
 * the question in the dialog, each step first leaves the dialog and the sheet, then reports and
 * dispatches, or navigates. In-store use takes two steps: askInDialog opens the question, and its
 * Yes runs activate, which does the redemption.
 */
import { useStore } from 'react-redux';
import { colors } from '#/foundation/colors';
import { resetTabBarAndNavigateToTabScreen, webPage } from '#/foundation/commonUtils/links';
import { LandingScreenLinks, MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { navigateAction } from '#/router/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import { closeActionSheetModalAction, closeModalAction, openModalAction } from '#/state/actions/app/modal';
import { orderStart } from '#/state/actions/bag/ways';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { type Offer, rewardInStoreRedemptionAction, selectOfferAction } from '#/state/actions/rewards/rewards';
import { trackUserViewRedeemModalNoClick, trackUserViewRedeemModalYesClick } from '#/state/analytics/redemption';
import {
  trackTapOnAddToMobileOrder,
  trackWhenUserTapOnClaimRewards,
  trackWhenUserTapOnGoToMenu,
  trackWhenUserTapOnRedeemInStore,
  trackWhenUserTapOnRedeemNowOk,
  trackWhenUserTapOnStartYourOrder,
} from '#/state/analytics/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getRedeemInStoreOfferNote } from '#/state/services/rewards/redemptionExpiry';
import type { RootState } from '#/state/storeRef';
import { describeOffer, describeOfferedReward } from './offerEvents';
import type { OfferStanding } from './useOfferStanding';

/** What the buttons under an offer do. */
export function useOfferSteps(offer: Offer, { isOnline, isUnlocked }: OfferStanding) {
  const dispatch = useAppDispatch();
  // The store itself, for values that matter at the moment of a tap. Selectors would redraw the
  // footer whenever the selected store or the links change.
  const { getState } = useStore<RootState>();
  // A count that isn't there yet is taken as 0, so it reads as no order.
  const hasOrder = useAppSelector(state => (state.home.itemsInCart ?? 0) > 0);

  // Closes both layers, as a step may start from the dialog or from the sheet under it.
  const leave = () => {
    dispatch(closeModalAction());
    dispatch(closeActionSheetModalAction());
  };

  function activate() {
    leave();
    trackUserViewRedeemModalYesClick(offer);
    trackWhenUserTapOnRedeemNowOk({ ...describeOffer(offer), isOnline });
    dispatch(rewardInStoreRedemptionAction(offer));
  }
  // Doesn't leave the sheet: that waits for activate, after a Yes. A No just reports itself.
  function askInDialog() {
    trackWhenUserTapOnRedeemInStore(describeOfferedReward(offer, isUnlocked));
    dispatch(
      openModalAction(
        'CONFIRMATION_MODAL',
        {
          title: 'Activate for In-Store Use?',
          content: getRedeemInStoreOfferNote(offer),
          closeText: 'Yes',
          action: activate,
          dismissText: 'No',
          dismissAction: () => trackUserViewRedeemModalNoClick(offer),
          displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
          contentTextStyle: { color: colors.heavyMetal },
        },
        { hasBlurredBackground: false },
      ),
    );
  }
  function select() {
    leave();
    // Read at the tap, so the event names the store that is selected then. With none selected,
    // city and number are undefined.
    const store = getState().home.selectedStore;
    if (offer.isFuelOffer) trackWhenUserTapOnClaimRewards(describeOffer(offer));
    else {
      trackTapOnAddToMobileOrder({
        ...describeOfferedReward(offer, isUnlocked),
        isOnline,
        storeCity: store?.city ?? undefined,
        storeNumber: store?.storeNumber ?? undefined,
      });
    }
    // Fuel and other offers are selected by the same action; the branch above changes just the
    // event.
    dispatch(selectOfferAction(offer));
  }
  function goToOrder() {
    leave();
    // With 0 items the customer is sent to the start of an order, and with 2, say, the menu is
    // loaded behind a loading sign. The button's title hangs on the same hasOrder, so text and
    // action agree.
    if (!hasOrder) {
      trackWhenUserTapOnStartYourOrder(describeOffer(offer));
      return dispatch(navigateAction(orderStart));
    }
    trackWhenUserTapOnGoToMenu(describeOffer(offer));
    dispatch(showLoadingAction());
    dispatch(loadMenuAction(false));
  }
  function goToFuel() {
    leave();
    dispatch(resetTabBarAndNavigateToTabScreen('Fuel'));
  }
  function showProgramme() {
    leave();
    // An empty link from the session also gives way to the built-in one, which a check for null
    // alone would let through.
    const url = getState().session.links.externalHowItWorks || LandingScreenLinks.ABOUT_REWARDS_LINK;
    dispatch(navigateAction(webPage(url, { shouldShowBackButton: true, shouldHideCloseButton: true })));
  }

  return { hasOrder, askInDialog, select, goToOrder, goToFuel, showProgramme };
}
