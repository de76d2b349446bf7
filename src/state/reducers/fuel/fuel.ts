import type { ApiError } from '#/foundation/errors';
import type { ActionOf, AppAction } from '#/state/actions';
import * as fuel from '#/state/actions/fuel/fuel';
import * as payment from '#/state/actions/fuel/fuelPayment';
import {
  getSelectedPaymentMethod,
  type PaymentMethodEntry,
  type PaymentMethodKey,
  resetSelectedPaymentMethod,
} from '#/state/actions/pay/paymentMethod';
import { DESELECT_OFFER_SUCCESS } from '#/state/actions/rewards/orderRewards';
import { type Offer, SELECT_OFFER_SUCCESS } from '#/state/actions/rewards/redeemedOffer';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type FuelRequest = 'stores' | 'home' | 'paymentMethods' | 'authorization';

type FuelState = {
  isLoading: boolean;
  /** The tab's own load, for which no other page waits. */
  isHomeLoading: boolean;
  /** The phone is being looked for, to find the nearest store. The tab may be shown by then. */
  isSearching: boolean;
  /** The pump is being switched on. */
  isActivating: boolean;
  /** The phone is being looked for, to see whether it is at the chosen store. */
  isVerifying: boolean;
  payByCreditCard: boolean;
  /** The failure of the last request, and which request that was. */
  error: ApiError | null;
  failedRequest?: FuelRequest;
  /** The stores to choose from. */
  fuelStores: readonly fuel.FuelStore[];
  fuelProperties?: fuel.FuelProperties;
  paymentMethods: readonly PaymentMethodEntry[];
  /** What the customer has chosen or just added, whichever came last. No other one is chosen in its place. */
  wantedPaymentMethod?: PaymentMethodKey;
  currentFuelOrder?: fuel.CurrentFuelOrder;
  fuelRewards?: fuel.FuelRewards;
};

const initialState: FuelState = {
  isLoading: false,
  isHomeLoading: false,
  isSearching: false,
  isActivating: false,
  isVerifying: false,
  payByCreditCard: false,
  error: null,
  fuelStores: [],
  paymentMethods: [],
};

const done = { isLoading: false, error: null, failedRequest: undefined } as const;
const failed = (failedRequest: FuelRequest, { error }: { error: ApiError }) => ({
  isLoading: false,
  error,
  failedRequest,
});

const newOrder = (selectedFuelStore: fuel.FuelStore | null, isStoreKept: boolean): fuel.CurrentFuelOrder => ({
  selectedFuelStore,
  isStoreKept,
  pumpNumber: '',
});

const changeOrder = (state: FuelState, change: Partial<fuel.CurrentFuelOrder>): FuelState => ({
  ...state,
  currentFuelOrder: state.currentFuelOrder && { ...state.currentFuelOrder, ...change },
});

/** A pump's number is one of its store's, and stands on another pump elsewhere. */
const moveTo = (order: fuel.CurrentFuelOrder, store: fuel.FuelStore | null): fuel.CurrentFuelOrder => ({
  ...order,
  selectedFuelStore: store,
  pumpNumber: store?.storeNumber === order.selectedFuelStore?.storeNumber ? order.pumpNumber : '',
});

/** The distance comes after the store, which may be another one by then. */
function takeDistance(state: FuelState, { storeNumber, distance }: fuel.FuelStore) {
  const chosen = state.currentFuelOrder?.selectedFuelStore;
  return chosen && chosen.storeNumber === storeNumber
    ? changeOrder(state, { selectedFuelStore: { ...chosen, distance } })
    : state;
}

function takeHome(state: FuelState, action: ActionOf<typeof fuel.LOAD_FUEL_HOME_DATE_SUCCESS>): FuelState {
  const { fuelHomeResponse, coordinates, preserveSelectedFuelStore } = action;
  const [nearest = null] = fuel.parseFuelStoresResponse(fuelHomeResponse.fuelStores, coordinates);
  const order = state.currentFuelOrder ?? newOrder(nearest, false);
  const keepsStore = order.selectedFuelStore && (order.isStoreKept || preserveSelectedFuelStore);
  return {
    ...state,
    ...(state.failedRequest === 'home' && { error: null, failedRequest: undefined }),
    isHomeLoading: false,
    currentFuelOrder: keepsStore ? order : moveTo(order, nearest),
    fuelRewards: fuelHomeResponse.fuelRewards,
  };
}

/** Unless the customer has chosen or confirmed one meanwhile. */
function takeNearest(state: FuelState, action: ActionOf<typeof fuel.SET_NEAREST_FUEL_STORE>): FuelState {
  const { currentFuelOrder: order } = state;
  if (!order || order.isStoreKept) return state;
  const [nearest = null] = fuel.parseFuelStoresResponse(action.fuelStores, action.coordinates);
  return { ...state, currentFuelOrder: moveTo(order, nearest) };
}

/** The rewards are loaded anew after each claim, but that can fail: the claim is marked here as well. */
const takeClaim = (state: FuelState, claimed?: Offer): FuelState => ({
  ...state,
  fuelRewards: state.fuelRewards && fuel.claimFuelOffer(state.fuelRewards, claimed),
});

/** Brings the amount back to the most there is, unless the request has asked to keep it. */
function takePaymentMethods(
  state: FuelState,
  { response, isAmountKept }: ActionOf<typeof payment.GET_FUEL_PAYMENT_METHODS_SUCCESS>,
): FuelState {
  const { currentFuelOrder: order } = state;
  if (!order) return { ...state, ...done };
  const { fuelProperties, payByCreditCard } = response;
  const paymentMethods = resetSelectedPaymentMethod(response.paymentMethods, state.wantedPaymentMethod);
  const selectedPaymentMethod = getSelectedPaymentMethod(paymentMethods);
  const isFillUp = order.fuelingDollarAmount === state.fuelProperties?.maxFillup;
  const chosenAmount = isAmountKept && !isFillUp ? order.fuelingDollarAmount : undefined;
  return {
    ...state,
    ...done,
    paymentMethods: resetSelectedPaymentMethod(paymentMethods, selectedPaymentMethod),
    payByCreditCard,
    fuelProperties,
    currentFuelOrder: {
      ...order,
      fuelingDollarAmount: chosenAmount ?? (fuelProperties ? fuelProperties.maxFillup : order.fuelingDollarAmount),
      selectedPaymentMethod,
    },
  };
}

export function fuelReducer(state = initialState, action: AppAction): FuelState {
  switch (action.type) {
    case fuel.GET_FUEL_STORES:
      return { ...state, isLoading: true };
    case payment.GET_FUEL_PAYMENT_METHODS:
      return {
        ...state,
        isLoading: state.isLoading || !('isUnseen' in action),
        wantedPaymentMethod: action.recentlyAddedPaymentMethodId ?? state.wantedPaymentMethod,
      };
    case fuel.LOAD_FUEL_HOME_DATE:
      // Whoever wants the nearest store has it, unless a store is chosen while the answer is on its way.
      return {
        ...(action.preserveSelectedFuelStore ? state : changeOrder(state, { isStoreKept: false })),
        isHomeLoading: true,
        isSearching: true,
      };
    case payment.AUTHORIZE_FUEL_PAYMENT:
      return { ...state, isLoading: true, isActivating: true };

    case fuel.GET_FUEL_STORES_SUCCESS:
      return {
        ...state,
        ...done,
        fuelStores: fuel.parseFuelStoresResponse(action.fuelStores, action.coordinates),
      };
    case fuel.LOAD_FUEL_HOME_DATE_SUCCESS:
      return takeHome(state, action);
    case payment.GET_FUEL_PAYMENT_METHODS_SUCCESS:
      return takePaymentMethods(state, action);
    case payment.AUTHORIZE_FUEL_PAYMENT_SUCCESS:
      return { ...state, ...done, isActivating: false, currentFuelOrder: action.fuelOrder };

    case fuel.GET_FUEL_STORES_FAILURE:
      return { ...state, ...failed('stores', action) };
    case fuel.LOAD_FUEL_HOME_DATE_FAILURE:
      return { ...state, ...failed('home', action), isLoading: state.isLoading, isHomeLoading: false };
    case payment.GET_FUEL_PAYMENT_METHODS_FAILURE:
      return { ...state, ...failed('paymentMethods', action) };
    case payment.AUTHORIZE_FUEL_PAYMENT_FAILURE:
      return { ...state, ...failed('authorization', action), isActivating: false };

    case fuel.CLEAR_FUEL_STORES:
      return { ...state, fuelStores: [] };
    case fuel.SET_SELECTED_FUEL_STORE:
      return {
        ...state,
        currentFuelOrder: newOrder({ ...action.selectedFuelStore, distance: undefined }, true),
      };
    case fuel.SET_SELECTED_FUEL_STORE_SUCCESS:
      return takeDistance(state, action.selectedFuelStore);
    case fuel.END_FUEL_STORE_SEARCH:
      return { ...state, isSearching: false };
    case fuel.SET_NEAREST_FUEL_STORE:
      return takeNearest(state, action);
    case fuel.VERIFY_USER_LOCATION_WITH_STORE:
      return { ...changeOrder(state, { isStoreKept: true }), isVerifying: true };
    case fuel.VERIFY_USER_LOCATION_WITH_STORE_SUCCESS:
      return { ...state, isVerifying: false };
    case fuel.SET_FUEL_PUMP_NUMBER:
      return changeOrder(state, { pumpNumber: action.pumpNumber });
    case payment.SET_FUELING_DOLLAR_AMOUNT:
      return changeOrder(state, { fuelingDollarAmount: action.fuelingDollarAmount });
    case payment.SET_FUEL_PAYMENT_METHOD:
      return {
        ...changeOrder(state, { selectedPaymentMethod: action.paymentMethod }),
        // A record of its own for each choice: a card that is still being saved tells by it that there was one.
        wantedPaymentMethod: { ...action.paymentMethod },
        paymentMethods: resetSelectedPaymentMethod(state.paymentMethods, action.paymentMethod),
      };

    case SELECT_OFFER_SUCCESS:
      return action.offer.isFuelOffer ? takeClaim(state, action.offer) : state;
    case DESELECT_OFFER_SUCCESS:
      return action.deselectedOffer.isFuelOffer ? takeClaim(state) : state;

    case fuel.RESET_FUEL_FLOW:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
