import { catchError, mergeMap } from 'rxjs';
import { DeliveryMethods } from '../../foundation/constants';
import { popAction } from '../../router/actions';
import { loadCustomerHomeAction } from '../actions/customerHome';
import { ORDER_AGAIN, type PastOrder } from '../actions/orderAgain';
import { addItemToOrderFailureAction, addItemToOrderSuccessAction } from '../actions/orderBag';
import { loadOrderingSummaryAction } from '../actions/orderingSummary';
import {
  confirmOrderSetupAction,
  OrderSetupEdit,
  setTemporaryOrderSetupConfigurationsAction,
} from '../actions/orderSetup';
import { backToBag } from '../actions/ways';
import type { orderAgain } from '../services/orderAgain';
import type { RootState } from '../storeRef';
import { failAdd, oneAtATime } from './bagChange';
import type { Epic } from './runner';

/** What is in the bag already stays where it is to be made. */
const placeOf = ({ home, orderSetup }: RootState, order: PastOrder) =>
  home.itemsInCart
    ? { storeNumber: orderSetup.orderSelectedStore?.storeNumber, deliveryMethod: orderSetup.deliveryMethod }
    : order;

export const createOrderAgainEpic =
  (addAgain: typeof orderAgain): Epic =>
  (on, getState) =>
    oneAtATime(on, ORDER_AGAIN, ({ order }) => {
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
