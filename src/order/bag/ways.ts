import { navigateAction, resetAction } from '../../router/actions';

const tabsAt = (routeName: 'Order' | 'OrderRoot', params?: { categoryToView: null }) =>
  navigateAction({ routeName: 'Tabs', key: 'Tabs', action: navigateAction({ routeName, key: routeName, params }) });

/** The start of the menu, with nothing above it. */
export const toMenu = resetAction(0, [tabsAt('OrderRoot', { categoryToView: null })]);

/** The bag, with the menu right below it. */
export const toBag = resetAction(1, [tabsAt('Order'), navigateAction({ routeName: 'OrderBag', key: 'OrderBag' })]);
