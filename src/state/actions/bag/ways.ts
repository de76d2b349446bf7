// Ways that several places of the app lead to.

import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils/links';
import { type Destination, navigateAction, resetAction } from '#/router/actions';

/** Where an order starts: how to get it, and from which store. */
export const orderStart: Destination = {
  routeName: 'DeliveryOption',
  key: 'DeliveryOption',
  params: { slideUp: true },
};

/** The start of the menu, with nothing above it. */
export const toMenu = resetTabBarAndNavigateToTabScreen('OrderRoot', { categoryToView: null });

/** The bag, with the menu right below it. */
export const toBag = resetAction(1, [
  navigateAction({ routeName: 'Tabs', key: 'Tabs', action: navigateAction({ routeName: 'Order', key: 'Order' }) }),
  navigateAction({ routeName: 'OrderBag', key: 'OrderBag' }),
]);

/** The bag, at once: it was there a moment ago. */
export const backToBag = navigateAction({ routeName: 'OrderBag', key: 'OrderBag', params: { instant: true } });
