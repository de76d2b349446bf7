// Ways that several places of the rewards lead to.

import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils/links';
import { PayScreenNames } from '#/foundation/constants';
import { navigateAction, resetAction, to } from '#/router/actions';
import { isBonusOffer, type Offer } from './rewards';

/** Leads to the offers that a register can scan now. */
export const toActiveRewards = resetTabBarAndNavigateToTabScreen('PayRoot', {
  initialRouteNameOverride: PayScreenNames.ACTIVE_REWARDS,
});

/** Leads to the same offers without a network. */
export const toOfflineRewards = resetAction(0, [
  navigateAction(to('OfflineLanding', { isInStoreOfferActivated: true })),
]);

/** The bag, with the rewards right below it: at the shelf that an offer was taken from, if it has a price. */
export function toBagFromRewards(offer: Offer) {
  const params = isBonusOffer(offer) ? undefined : { selectedRewardStoreOffersCategory: String(offer.points) };
  const action = navigateAction(to('RewardsLanding', params));
  return resetAction(1, [navigateAction({ ...to('Tabs'), action }), navigateAction(to('OrderBag'))]);
}

export const toFuel = resetTabBarAndNavigateToTabScreen('FuelLanding');

/** The same, from where one can come back. */
export const toFuelTab = navigateAction(to('Fuel'));

/** The card that a register scans for points. */
export const toMyCards = resetTabBarAndNavigateToTabScreen('PayRoot', {
  initialRouteNameOverride: PayScreenNames.MY_CARDS,
});
