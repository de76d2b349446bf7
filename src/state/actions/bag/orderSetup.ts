import type { DeliveryMethods } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { Store } from '#/state/actions/stores/storeRecord';

export const SET_TEMPORARY_ORDER_DELIVERY_METHOD = 'SET_TEMPORARY_ORDER_DELIVERY_METHOD';
export const SET_TEMPORARY_ORDER_STORE = 'SET_TEMPORARY_ORDER_STORE';
export const SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS = 'SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS';
export const CONFIRM_ORDER_SETUP = 'CONFIRM_ORDER_SETUP';
export const SET_ORDER_CONFIGURATION = 'SET_ORDER_CONFIGURATION';
export const SET_ORDER_CONFIGURATION_SUCCESS = 'SET_ORDER_CONFIGURATION_SUCCESS';
export const SET_ORDER_CONFIGURATION_FAILURE = 'SET_ORDER_CONFIGURATION_FAILURE';
export const SET_ORDER_DELIVERY_METHOD = 'SET_ORDER_DELIVERY_METHOD';
export const SET_ORDER_DELIVERY_METHOD_SUCCESS = 'SET_ORDER_DELIVERY_METHOD_SUCCESS';
export const SET_ORDER_DELIVERY_METHOD_FAILURE = 'SET_ORDER_DELIVERY_METHOD_FAILURE';

export const OrderConfigurationFlow = {
  /** On the way to checkout. */
  CHECKOUT: 'checkout',
  /** After another store or another way to get the order was chosen. */
  SETUP: 'setup',
} as const;
export type OrderConfigurationFlow = (typeof OrderConfigurationFlow)[keyof typeof OrderConfigurationFlow];

/** Where the app goes once the menu of a new set-up has loaded. */
export const OrderSetupEdit = {
  /** Back one screen. */
  SELECTED_STORE_ONLY: 'SelectedStoreOnly',
  /** To the bag. */
  RESET_ONLY: 'ResetOnly',
  /** To the menu. */
  RESET_NAVIGATE: 'ResetNavigate',
} as const;
export type OrderSetupEdit = (typeof OrderSetupEdit)[keyof typeof OrderSetupEdit];

/** The store of an order. One that was chosen earlier comes back with its place and address alone. */
export type OrderSetupStore = Pick<Store, 'coords' | 'storeNumber' | 'address'> & Partial<Store>;

export const setTemporaryOrderDeliveryMethodAction = (temporaryDeliveryMethod: DeliveryMethods) =>
  ({ type: SET_TEMPORARY_ORDER_DELIVERY_METHOD, temporaryDeliveryMethod }) as const;
export const setTemporaryOrderStoreAction = (temporaryOrderStore?: OrderSetupStore) =>
  ({ type: SET_TEMPORARY_ORDER_STORE, temporaryOrderStore }) as const;
/** The edit of a set-up begins with what is to be kept of it. */
export const setTemporaryOrderSetupConfigurationsAction = (
  tempDeliveryMethod: DeliveryMethods,
  tempOrderSelectedStore: OrderSetupStore | undefined,
  orderSetupEditType: OrderSetupEdit,
) =>
  ({
    type: SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS,
    tempDeliveryMethod,
    tempOrderSelectedStore,
    orderSetupEditType,
  }) as const;
export const confirmOrderSetupAction = (deliveryMethod: DeliveryMethods, orderSelectedStore?: OrderSetupStore) =>
  ({ type: CONFIRM_ORDER_SETUP, deliveryMethod, orderSelectedStore }) as const;

/** Tells the gateway what was chosen for now, and makes it the order's. Who has gone elsewhere since is led nowhere. */
export const setOrderConfigurationAction = (flow: OrderConfigurationFlow, hasLeft = false) =>
  ({ type: SET_ORDER_CONFIGURATION, flow, hasLeft }) as const;
export const setOrderConfigurationSuccessAction = () => ({ type: SET_ORDER_CONFIGURATION_SUCCESS }) as const;
export const setOrderConfigurationFailureAction = (error: ApiError) =>
  ({ type: SET_ORDER_CONFIGURATION_FAILURE, error }) as const;

export const setOrderDeliveryMethodAction = (deliveryMethod: DeliveryMethods, storeNumber: string) =>
  ({ type: SET_ORDER_DELIVERY_METHOD, deliveryMethod, storeNumber }) as const;
export const setOrderDeliveryMethodSuccessAction = () => ({ type: SET_ORDER_DELIVERY_METHOD_SUCCESS }) as const;
export const setOrderDeliveryMethodFailureAction = (error: ApiError) =>
  ({ type: SET_ORDER_DELIVERY_METHOD_FAILURE, error }) as const;
