/*
 * Answers the wish to order again by adding the past order's items to the bag, then setting the
 * store and the screens right. The place comes from the current setup or from the past order, and
 * the service's reply is turned into a fixed run of actions. A failure becomes a failed add to the
 * bag instead.
 */
import { catchError, mergeMap } from 'rxjs';
import { DeliveryMethods } from '#/foundation/constants';
import { popAction } from '#/router/actions';
import { addItemToOrderFailureAction, addItemToOrderSuccessAction } from '#/state/actions/bag/orderBag';
import {
  confirmOrderSetupAction,
  OrderSetupEdit,
  setTemporaryOrderSetupConfigurationsAction,
} from '#/state/actions/bag/orderSetup';
import { backToBag } from '#/state/actions/bag/ways';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { ORDER_AGAIN, type PastOrder } from '#/state/actions/support/orderAgain';
import { loadOrderingSummaryAction } from '#/state/actions/tracking/orderingSummary';
import { failAdd } from '#/state/epics/bag/bagChange';
import { oneAtATime } from '#/state/epics/oneAtATime';
import type { Epic } from '#/state/epics/runner';
import { getSetupPlace } from '#/state/reducers/bag/orderSetup';
import type { orderAgain } from '#/state/services/support/orderAgain';
import type { RootState } from '#/state/storeRef';

/** A bag that holds something already keeps its store. */
const placeOf = (state: RootState, order: PastOrder) => (state.home.itemsInCart ? getSetupPlace(state) : order);

/**
 * The array's actions go out one after another in the order written, so the temporary setup is
 * reset before the reply reaches the bag. shouldResetOrder stands after the spread and so wins
 * over a field of that name in the reply.
 */
export const createOrderAgainEpic =
  (addAgain: typeof orderAgain): Epic =>
  (on, getState) =>
    oneAtATime(on, ORDER_AGAIN, ({ order }) => {
      // Read when the wish is handled, not when the epic is built; a bag count of 0 or an unknown
      // one picks the past order's place.
      const { storeNumber, deliveryMethod } = placeOf(getState(), order);
      return addAgain({ storeNumber, deliveryMethod, menuItems: order.menuItems }).pipe(
        mergeMap(reply => [
          // Home's answer brings store and method of the bag.
          setTemporaryOrderSetupConfigurationsAction(
            DeliveryMethods.UNDEFINED,
            undefined,
            OrderSetupEdit.RESET_NAVIGATE,
          ),
          confirmOrderSetupAction(DeliveryMethods.UNDEFINED),
          popAction(),
          addItemToOrderSuccessAction({ ...reply, shouldResetOrder: true }),
          loadOrderingSummaryAction(),
          loadCustomerHomeAction(),
          backToBag,
        ]),
        catchError(error => failAdd(error, addItemToOrderFailureAction)),
      );
    });
