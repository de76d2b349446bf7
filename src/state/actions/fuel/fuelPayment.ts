import type { ApiError } from '#/foundation/errors';
import type { PaymentMethodEntry, PaymentMethodKey } from '#/state/actions/pay/paymentMethod';
import type { CurrentFuelOrder, FuelPaymentMethods, MobilePayResult } from './fuelRecords';

export const GET_FUEL_PAYMENT_METHODS = 'GET_FUEL_PAYMENT_METHODS';
export const GET_FUEL_PAYMENT_METHODS_SUCCESS = 'GET_FUEL_PAYMENT_METHODS_SUCCESS';
export const GET_FUEL_PAYMENT_METHODS_FAILURE = 'GET_FUEL_PAYMENT_METHODS_FAILURE';
export const SET_FUELING_DOLLAR_AMOUNT = 'SET_FUELING_DOLLAR_AMOUNT';
export const SET_FUEL_PAYMENT_METHOD = 'SET_FUEL_PAYMENT_METHOD';
export const AUTHORIZE_FUEL_PAYMENT = 'AUTHORIZE_FUEL_PAYMENT';
export const AUTHORIZE_FUEL_PAYMENT_SUCCESS = 'AUTHORIZE_FUEL_PAYMENT_SUCCESS';
export const AUTHORIZE_FUEL_PAYMENT_FAILURE = 'AUTHORIZE_FUEL_PAYMENT_FAILURE';

type GetFuelPaymentMethods = {
  type: typeof GET_FUEL_PAYMENT_METHODS;
  storeId?: string | number | null;
  /** A card that was just added becomes the chosen one. */
  recentlyAddedPaymentMethodId?: PaymentMethodKey;
  /** The amount that the customer has chosen stays. Otherwise it goes back to the most there is. */
  isAmountKept?: boolean;
};

export const getFuelPaymentMethodsAction = (
  storeId?: string | number | null,
  recentlyAddedPaymentMethodId?: PaymentMethodKey,
): GetFuelPaymentMethods => ({ type: GET_FUEL_PAYMENT_METHODS, storeId, recentlyAddedPaymentMethodId });
export const getFuelPaymentMethodsSuccessAction = (response: FuelPaymentMethods, isAmountKept = false) =>
  ({ type: GET_FUEL_PAYMENT_METHODS_SUCCESS, response, isAmountKept }) as const;
export const getFuelPaymentMethodsFailureAction = (error: ApiError) =>
  ({ type: GET_FUEL_PAYMENT_METHODS_FAILURE, error }) as const;

export const setFuelingDollarAmountAction = (fuelingDollarAmount: number) =>
  ({ type: SET_FUELING_DOLLAR_AMOUNT, fuelingDollarAmount }) as const;
export const setFuelPaymentMethodAction = (paymentMethod: PaymentMethodEntry) =>
  ({ type: SET_FUEL_PAYMENT_METHOD, paymentMethod }) as const;

/** Switches the pump on. It takes the order as the customer saw it when pressing, whatever becomes of the one in the state. */
export const authorizeFuelPaymentAction = (fuelOrder: CurrentFuelOrder, mobilePayData?: MobilePayResult) =>
  ({ type: AUTHORIZE_FUEL_PAYMENT, fuelOrder, mobilePayData }) as const;
/** The page that says so names the pump that is on, whatever was chosen since. */
export const authorizeFuelPaymentSuccessAction = (fuelOrder: CurrentFuelOrder) =>
  ({ type: AUTHORIZE_FUEL_PAYMENT_SUCCESS, fuelOrder }) as const;
export const authorizeFuelPaymentFailureAction = (error: ApiError) =>
  ({ type: AUTHORIZE_FUEL_PAYMENT_FAILURE, error }) as const;
