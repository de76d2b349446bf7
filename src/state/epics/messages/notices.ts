import { NotificationsType } from '#/foundation/constants';
import { getCurrentRoute, isAnyScreenOpen } from '#/foundation/routeHelpers';
import { type Destination, navigateAction, resetAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { AppAction } from '#/state/actions';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import { toTabs } from '#/state/actions/app/navigation';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import type { NormalizedNotification } from '#/state/actions/messages/notificationRecord';
import { reloadRewards } from '#/state/actions/rewards/rewards';
import type { RootState } from '#/state/storeRef';

const tabs = navigateAction(to('Tabs'));
const open = (place: Destination) => resetAction(1, [tabs, navigateAction(place)]);

/** Where a customer is about to pay, or gives a card for it. */
const PAYING: readonly RouteName[] = [
  'OrderStorePickupCheckout',
  'CheckoutPaymentOptions',
  'PickupSchedule',
  'TripOptions',
  'ReviewOrder',
  'AddCreditCard',
  'AddInAppCreditCard',
  'AddVirtualGiftCard',
  'AutoReload',
  'ReloadGiftCard',
  'SelectPayment',
];

type Notice = { title?: string; closeText?: string; dismissText?: string; action?: Deed };

/** What the customer reads of a message, and what the app does with it. */
export function follow(
  { title, body: content, contentIDType, pushPayloadDetails }: NormalizedNotification,
  { nav }: RootState,
): AppAction[] {
  // Home would start afresh, and whoever had scrolled there would tap something else than they saw.
  const staysHere = getCurrentRoute(nav)?.routeName === 'HomeRoot' || isAnyScreenOpen(nav, PAYING);
  const leave = staysHere ? undefined : toTabs;
  /** Android keeps the words that it has shown itself, and hands on the rest of a message that was tapped. */
  const orElse = (heading: string | undefined, words: string) => heading || (content ? '' : words);
  const notice = ({ closeText = 'OK', dismissText, ...rest }: Notice) =>
    openModalAction('CONFIRMATION_MODAL', {
      content,
      closeText,
      dismissText,
      isConfirmationModal: dismissText !== undefined,
      ...rest,
    });

  switch (contentIDType) {
    case NotificationsType.ORDER_PROCESSED: {
      const number = pushPayloadDetails?.orderNumber;
      const heading = orElse(number ? `Order: #${number}` : '', 'Your order will be ready shortly');
      return [notice({ title: heading, action: leave }), loadCustomerHomeAction()];
    }
    case NotificationsType.DELIVERY_ORDER_PROCESSED:
      return [loadCustomerHomeAction()];
    case NotificationsType.DELIVERY_ORDER_DENIED:
    case NotificationsType.ORDERING_NOT_AVAILABLE:
    case NotificationsType.ORDER_DENIED:
    case NotificationsType.DELIVERY_FAILURE:
    case NotificationsType.ORDER_FAILURE:
      return [notice({ title: 'Unsuccessful Order', action: leave }), loadCustomerHomeAction()];
    case NotificationsType.ORDER_LOCKED_ITEMS: {
      const action = open(to('RecentOrders', { slideUp: true }));
      return [notice({ title: 'Unavailable Items', closeText: 'View Order', action })];
    }
    case NotificationsType.FUEL_ACTIVATION_SUCCESS: {
      if (!pushPayloadDetails) return [loadCustomerHomeAction()];
      const { transactionId } = pushPayloadDetails;
      const params = { transactionId, navigationFrom: 'Notification', isPumpActivation: true };
      const action = open(to('ViewFuelTransactionDetail', params));
      const told = notice({ title: 'Fueling Complete', closeText: 'View Receipt', dismissText: 'Dismiss', action });
      // The gallons have brought points.
      return [told, reloadRewards];
    }
    case NotificationsType.DELIVERY_ORDER_REFUND:
      return [notice({ title: 'Refund Complete' })];
    case NotificationsType.ABANDONED_CART:
      return [
        notice({
          title: orElse(title, 'Your bag is waiting'),
          closeText: 'View Order',
          dismissText: 'OK',
          action: open(to('OrderBag')),
        }),
      ];
    default:
      return [];
  }
}
