import { navigateAction } from '#/router/actions';
import { openModalAction } from '#/state/actions/app/modal';
import { goBackToRouteAction } from '#/state/actions/app/navigation';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { setPickupDetailsAction } from '#/state/actions/tracking/curbsideCheckIn';

/** Whoever comes in after all shows the card of the "Scan" tab there. */
export const openConfirmationModal = (orderId: OrderId, storeNumber: string) =>
  openModalAction('CONFIRMATION_MODAL', {
    title: 'Pick Up Inside the Store?',
    content: 'Are you sure you want to pick up your order in the store? Just tap Yes or No.',
    closeText: 'Yes',
    dismissText: 'No',
    action: setPickupDetailsAction({ orderId, storeNumber }, [
      goBackToRouteAction('HomeRoot'),
      navigateAction({ routeName: 'Scan' }),
      loadCustomerHomeAction(),
    ]),
  });
