// Ways that several places of the rewards lead to.

import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils/links';
import { PayScreenNames } from '#/foundation/constants';
import { navigateAction, resetAction } from '#/router/actions';

/** What a register can scan now. */
export const toActiveRewards = resetTabBarAndNavigateToTabScreen('PayRoot', {
  initialRouteNameOverride: PayScreenNames.ACTIVE_REWARDS,
});

/** The same without a network. */
export const toOfflineRewards = resetAction(0, [
  navigateAction({ routeName: 'OfflineLanding', key: 'OfflineLanding', params: { isInStoreOfferActivated: true } }),
]);

/** The bag, with the rewards right below it. */
export const toBagFromRewards = resetAction(1, [
  navigateAction({ routeName: 'Tabs', key: 'Tabs', action: navigateAction({ routeName: 'Rewards', key: 'Rewards' }) }),
  navigateAction({ routeName: 'OrderBag', key: 'OrderBag' }),
]);

export const toFuel = resetTabBarAndNavigateToTabScreen('FuelLanding');

/** The same, from where one can come back. */
export const toFuelTab = navigateAction({ routeName: 'Fuel', key: 'Fuel' });

/** The card that a register scans for points. */
export const toMyCards = resetTabBarAndNavigateToTabScreen('PayRoot', {
  initialRouteNameOverride: PayScreenNames.MY_CARDS,
});
