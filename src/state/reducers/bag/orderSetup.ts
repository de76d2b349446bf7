import { GORVANE_DESC } from '#/foundation/commonUtils';
import { DeliveryMethods } from '#/foundation/constants';
import { isDelivery } from '#/foundation/isDelivery';
import type { AppAction } from '#/state/actions';
import { isKept } from '#/state/actions/app/kept';
import {
  ADD_COMBO_TO_ORDER_SUCCESS,
  ADD_ITEM_TO_ORDER_SUCCESS,
  LOAD_BAG_DETAILS,
  LOAD_BAG_DETAILS_SUCCESS,
} from '#/state/actions/bag/orderBag';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import {
  CONFIRM_ORDER_SETUP,
  OrderSetupEdit,
  type OrderSetupStore,
  SET_ORDER_CONFIGURATION,
  SET_ORDER_CONFIGURATION_FAILURE,
  SET_TEMPORARY_ORDER_DELIVERY_METHOD,
  SET_TEMPORARY_ORDER_SETUP_CONFIGURATIONS,
  SET_TEMPORARY_ORDER_STORE,
} from '#/state/actions/bag/orderSetup';
import { type CustomerHomeReply, LOAD_CUSTOMER_HOME_SUCCESS } from '#/state/actions/home/customerHome';
import { LOAD_MENU_SUCCESS } from '#/state/actions/menu/menu';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { RootState } from '#/state/storeRef';

type OrderSetupState = {
  deliveryMethod: DeliveryMethods;
  orderSelectedStore?: OrderSetupStore;
  /**
   * Only the gateway knows where the order stands: what is shown was kept on the phone, or a change is on its way, or has
   * failed and may have been made all the same.
   */
  isUncertain?: boolean;
  /** The bag was asked for after the last choice: its answer knows of it. */
  isBagAsked?: boolean;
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
type SentPlace = Pick<
  SentStore,
  'storeNumber' | 'addressLine1' | 'city' | 'state' | 'zipCode' | 'latitude' | 'longitude'
>;

const toStore = ({ latitude, longitude, ...store }: SentPlace): OrderSetupStore => ({
  coords: { latitude: latitude ?? undefined, longitude: longitude ?? undefined },
  storeNumber: store.storeNumber ?? '',
  address: { address: store.addressLine1, city: store.city, state: store.state, zip: store.zipCode },
});

const pickupAt = (store: SentStore | null | undefined) =>
  store?.deliveryOptions?.some(option => option?.deliveryMethodDesc === GORVANE_DESC)
    ? DeliveryMethods.GORVANE
    : DeliveryMethods.IN_STORE_PICKUP;

const isSetUp = ({ deliveryMethod, isUncertain }: OrderSetupState) =>
  deliveryMethod !== DeliveryMethods.UNDEFINED && !isUncertain;

/**
 * The order goes on as it was set up last, unless the customer has chosen already. Whoever puts something into the bag
 * without a store learns here which one the gateway took.
 */
function takeHome(state: OrderSetupState, home: CustomerHomeReply): OrderSetupState {
  const orderSelectedStore = home.selectedStore ? toStore(home.selectedStore) : undefined;
  if (isSetUp(state)) {
    return state.orderSelectedStore || !orderSelectedStore ? state : { ...state, orderSelectedStore };
  }
  return {
    ...state,
    isUncertain: undefined,
    deliveryMethod: home.deliveryMethod ?? pickupAt(home.selectedStore),
    orderSelectedStore,
  };
}

/** Home may not answer: the bag then tells where it stands. */
function takeBag(state: OrderSetupState, { store, deliveryMethod }: OrderRecord): OrderSetupState {
  if (isSetUp(state) || !store?.storeNumber) return state;
  return { ...state, deliveryMethod: deliveryMethod ?? state.deliveryMethod, orderSelectedStore: toStore(store) };
}

/**
 * The bag is to be picked up while the app tells of a delivery, or the other way round: an old answer of Home or a late change came
 * between. Nobody may wait at home for what lies in the store.
 */
function heedBag(state: OrderSetupState, { store, deliveryMethod, menuItems }: OrderRecord): OrderSetupState {
  const isTold = typeof deliveryMethod === 'number' && menuItems.length > 0;
  if (!isTold || !isSetUp(state) || isDelivery({ deliveryMethod }) === isDelivery(state)) return state;
  return {
    ...state,
    deliveryMethod,
    orderSelectedStore: store?.storeNumber ? toStore(store) : state.orderSelectedStore,
  };
}

/**
 * What goes into the bag goes where the order stands. While only the gateway knows where that is, nothing is said of it, and
 * no default either may speak up.
 */
export function getSetupPlace({ orderSetup, orderingSummary }: Pick<RootState, 'orderSetup' | 'orderingSummary'>) {
  const { isUncertain, orderSelectedStore, deliveryMethod } = orderSetup;
  if (isUncertain) return { storeNumber: undefined, deliveryMethod: undefined };
  const storeNumber = orderSelectedStore?.storeNumber || orderingSummary.selectedStore?.storeNumber || undefined;
  return { storeNumber, deliveryMethod };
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
    case SET_ORDER_CONFIGURATION:
    case SET_ORDER_CONFIGURATION_FAILURE:
      return { ...state, isUncertain: true, isBagAsked: undefined };
    case CONFIRM_ORDER_SETUP:
      return {
        ...state,
        isUncertain: undefined,
        isBagAsked: undefined,
        deliveryMethod: action.deliveryMethod,
        orderSelectedStore: action.orderSelectedStore,
        temporaryDeliveryMethod: DeliveryMethods.UNDEFINED,
        temporaryOrderStore: undefined,
      };
    case LOAD_MENU_SUCCESS:
      return 'isUnseen' in action ? state : { ...state, orderSetupEditType: OrderSetupEdit.RESET_NAVIGATE };
    case LOAD_CUSTOMER_HOME_SUCCESS: {
      const next = action.response ? takeHome(state, action.response) : state;
      return next !== state && isKept(action) ? { ...next, isUncertain: true } : next;
    }
    case LOAD_BAG_DETAILS:
      return { ...state, isBagAsked: true };
    case LOAD_BAG_DETAILS_SUCCESS:
      return takeBag(state.isBagAsked ? heedBag(state, action.order) : state, action.order);
    case ADD_ITEM_TO_ORDER_SUCCESS:
    case ADD_COMBO_TO_ORDER_SUCCESS:
      return action.changed ? heedBag(state, action.changed.order) : state;
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
