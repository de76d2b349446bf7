// Ways that several places of the app lead to.

import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils/links';
import { type Destination, navigateAction, resetAction, to } from '#/router/actions';

/** Where an order starts: how to get it, and from which store. */
export const orderStart: Destination = to('DeliveryOption', { slideUp: true });

/** The start of the menu, with nothing above it. */
export const toMenu = resetTabBarAndNavigateToTabScreen('OrderRoot', { categoryToView: null });

/** The bag, with the menu right below it. */
export const toBag = resetAction(1, [
  navigateAction({ ...to('Tabs'), action: navigateAction(to('Order')) }),
  navigateAction(to('OrderBag')),
]);

/** The bag, at once: it was there a moment ago. */
export const backToBag = navigateAction(to('OrderBag', { instant: true }));
