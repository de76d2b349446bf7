import { GORVANE_DESC } from '#/foundation/commonUtils';
import { DeliveryMethods } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import {
  CONFIRM_ORDER_SETUP,
  OrderSetupEdit,
  type OrderSetupStore,
  SET_ORDER_CONFIGURATION_FAILURE,
  SET_TEMPORARY_ORDER_DELIVERY_METHOD,
  SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS,
  SET_TEMPORARY_ORDER_STORE,
} from '#/state/actions/bag/orderSetup';
import { type CustomerHomeReply, LOAD_CUSTOMER_HOME_SUCCESS } from '#/state/actions/home/customerHome';
import { LOAD_MENU_SUCCESS } from '#/state/actions/menu/menu';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type OrderSetupState = {
  deliveryMethod: DeliveryMethods;
  orderSelectedStore?: OrderSetupStore;
  /** A change has failed: the gateway may have made it all the same. */
  isUncertain?: boolean;
  /** Chosen, and not yet confirmed by the gateway. */
  temporaryDeliveryMethod: DeliveryMethods;
  temporaryOrderStore?: OrderSetupStore;
  orderSetupEditType: OrderSetupEdit;
};

const initialState: OrderSetupState = {
  deliveryMethod: DeliveryMethods.UNDEFINED,
  temporaryDeliveryMethod: DeliveryMethods.UNDEFINED,
  orderSetupEditType: OrderSetupEdit.RESET_NAVIGATE,
};

type SentStore = NonNullable<CustomerHomeReply['selectedStore']>;

const toStore = ({ latitude, longitude, ...store }: SentStore): OrderSetupStore => ({
  coords: { latitude: latitude ?? undefined, longitude: longitude ?? undefined },
  storeNumber: store.storeNumber ?? '',
  address: { address: store.addressLine1, city: store.city, state: store.state, zip: store.zipCode },
});

const pickupAt = (store: SentStore | null | undefined) =>
  store?.deliveryOptions?.some(option => option?.deliveryMethodDesc === GORVANE_DESC)
    ? DeliveryMethods.GORVANE
    : DeliveryMethods.IN_STORE_PICKUP;

/**
 * The order goes on as it was set up last, unless the customer has chosen already. Whoever puts something into the bag
 * without a store learns here which one the gateway took.
 */
function takeHome(state: OrderSetupState, home: CustomerHomeReply): OrderSetupState {
  const orderSelectedStore = home.selectedStore ? toStore(home.selectedStore) : undefined;
  if (state.deliveryMethod !== DeliveryMethods.UNDEFINED && !state.isUncertain) {
    return state.orderSelectedStore || !orderSelectedStore ? state : { ...state, orderSelectedStore };
  }
  return {
    ...state,
    isUncertain: undefined,
    deliveryMethod: home.deliveryMethod ?? pickupAt(home.selectedStore),
    orderSelectedStore,
  };
}

export function orderSetupReducer(state = initialState, action: AppAction): OrderSetupState {
  switch (action.type) {
    case SET_TEMPORARY_ORDER_DELIVERY_METHOD:
      return { ...state, temporaryDeliveryMethod: action.temporaryDeliveryMethod };
    case SET_TEMPORARY_ORDER_STORE:
      return { ...state, temporaryOrderStore: action.temporaryOrderStore };
    case SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS:
      return {
        ...state,
        temporaryDeliveryMethod: action.tempDeliveryMethod,
        temporaryOrderStore: action.tempOrderSelectedStore,
        orderSetupEditType: action.orderSetupEditType,
      };
    case SET_ORDER_CONFIGURATION_FAILURE:
      return { ...state, isUncertain: true };
    case CONFIRM_ORDER_SETUP:
      return {
        ...state,
        isUncertain: undefined,
        deliveryMethod: action.deliveryMethod,
        orderSelectedStore: action.orderSelectedStore,
        temporaryDeliveryMethod: DeliveryMethods.UNDEFINED,
        temporaryOrderStore: undefined,
      };
    case LOAD_MENU_SUCCESS:
      return { ...state, orderSetupEditType: OrderSetupEdit.RESET_NAVIGATE };
    case LOAD_CUSTOMER_HOME_SUCCESS:
      return action.response ? takeHome(state, action.response) : state;
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
