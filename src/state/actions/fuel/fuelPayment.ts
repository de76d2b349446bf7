export const GET_FUEL_PAYMENT_METHODS = 'GET_FUEL_PAYMENT_METHODS';

/** A card that was just added becomes the chosen one. */
export const getFuelPaymentMethodsAction = (storeId?: string | number | null, recentlyAddedPaymentMethodId?: number) =>
  ({ type: GET_FUEL_PAYMENT_METHODS, storeId, recentlyAddedPaymentMethodId }) as const;
