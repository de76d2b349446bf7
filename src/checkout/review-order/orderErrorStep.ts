import { ReviewType } from '#/foundation/constants';
import { navigateAction, popToTopAction, resetAction, to } from '#/router/actions';
import type { OrderErrorCallback } from '#/state/actions/bag/order';
import { OrderErrors } from '#/state/actions/bag/orderDialogs';
import { backToBag, orderStart } from '#/state/actions/bag/ways';

/** Where a pickup time is chosen, and how to pay. A new `init` has the times loaded anew. */
export const goToPickupSchedule = (shouldReload = false) =>
  navigateAction(to('PickupSchedule', { init: shouldReload ? Math.random() : undefined }));

const startOver = () => resetAction(1, [navigateAction(to('Tabs')), navigateAction(orderStart)]);

/** Leads to where the customer can mend what stood in the way of the order. */
export const getOrderErrorStep =
  (reviewType: ReviewType): OrderErrorCallback =>
  ({ error }) => {
    if (reviewType !== ReviewType.CHECKOUT) return popToTopAction('RecentOrders');
    switch (error) {
      case OrderErrors.INVALID_DATE:
        return goToPickupSchedule(true);
      case OrderErrors.DELIVERY_UNAVAILABLE_AREA:
        return startOver();
      case OrderErrors.DELIVERY_PARTNER_ERROR:
        return undefined;
      default:
        return backToBag;
    }
  };
