import { colors } from '#/foundation/colors';
import { webPage } from '#/foundation/commonUtils';
import { DeleteAccountWarning, MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { backAction, navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import { deleteCustomerAccountAction, getCustomerAccountAction } from '#/state/actions/account/customerAccount';
import { openModalAction } from '#/state/actions/app/modal';
import { logoutAction } from '#/state/actions/session/logout';
import { setFromOrderFlowAction } from '#/state/actions/stores/stores';

const goTo = (routeName: RouteName) => () => navigateAction(to(routeName));

export const menuActions = {
  dismiss: () => backAction(),
  logout: () => logoutAction(),
  getCustomerAccountInfo: getCustomerAccountAction,
  goToPaymentMethodsLanding: goTo('PaymentMethodsLanding'),
  goToTransactionHistoryLanding: goTo('TransactionHistoryLanding'),
  goToLinkRewardsCard: goTo('LinkRewardsCard'),
  goToDeliveryOrderSupport: goTo('OrderSupport'),
  goToFindStore: goTo('SelectStore'),
  goToFences: goTo('ActiveFencesScreen'),
  goToLiveActivities: goTo('LiveActivitiesScreen'),
  setFromOrderFlow: () => setFromOrderFlowAction(false),
  goToUrl: (url: string) => navigateAction(webPage(url, { shouldShowBackButton: true, shouldHideCloseButton: true })),
  deleteAccountModal: () =>
    openModalAction(
      'CONFIRMATION_MODAL',
      {
        action: deleteCustomerAccountAction(),
        title: DeleteAccountWarning.TITLE,
        content: DeleteAccountWarning.CONTENT,
        dismissText: 'Back',
        closeText: 'Close Account',
        closeTextFlexSize: 1.5,
        isConfirmationModal: true,
        displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
        buttonContainerStyle: { justifyContent: 'center' },
        // A border of 3, over the button's own outline of 2.
        primaryButtonStyle: { boxShadow: `inset 0 0 0 3px ${colors.red}`, marginRight: 2, maxWidth: 100 },
        closeButtonStyle: { maxWidth: 140 },
      },
      { hasBlurredBackground: false },
    ),
};

export type MenuActions = typeof menuActions;
