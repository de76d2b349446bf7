import { catchError, mergeMap, switchMap } from 'rxjs';
import { navigateAction, resetAction } from '../../router/actions';
import { hideLoadingAction } from '../actions/common';
import { loadCustomerHomeAction } from '../actions/customerHome';
import { loadOrderingSummaryAction } from '../actions/orderingSummary';
import {
  confirmOrderSetupAction,
  OrderConfigurationFlow,
  SET_ORDER_CONFIGURATION,
  setOrderConfigurationFailureAction,
  setOrderConfigurationSuccessAction,
} from '../actions/orderSetup';
import { clearSearchResultsAction } from '../actions/placeSearch';
import { clearStoresAction } from '../actions/stores';
import { resolveSetupDeliveryMethod, type setOrderConfiguration } from '../services/orderSetup';
import { wishFailureHandler } from './failure';
import type { Epic } from './runner';

const showOrderTab = () =>
  resetAction(0, [
    navigateAction({
      routeName: 'Tabs',
      key: 'Tabs',
      action: navigateAction({ routeName: 'OrderRoot', key: 'OrderRoot' }),
    }),
  ]);

const leaveStoreSelection = () => [
  clearStoresAction(),
  clearSearchResultsAction(),
  hideLoadingAction(),
  showOrderTab(),
];

export const createSetOrderConfigurationEpic =
  (setConfiguration: typeof setOrderConfiguration): Epic =>
  (on, getState) =>
    on(SET_ORDER_CONFIGURATION).pipe(
      switchMap(({ flow }) => {
        const { temporaryDeliveryMethod: deliveryMethod, temporaryOrderStore: store } = getState().orderSetup;
        const configuration = { deliveryMethod, store, flow };
        return setConfiguration(configuration).pipe(
          mergeMap(() => [
            setOrderConfigurationSuccessAction(),
            confirmOrderSetupAction(resolveSetupDeliveryMethod(configuration), store),
            loadCustomerHomeAction(),
            ...(flow === OrderConfigurationFlow.SETUP ? [loadOrderingSummaryAction(), ...leaveStoreSelection()] : []),
          ]),
          catchError(error => wishFailureHandler(error, setOrderConfigurationFailureAction)),
        );
      }),
    );
