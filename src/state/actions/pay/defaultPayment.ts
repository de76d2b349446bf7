// The default payment that is saved at checkout, on the way to the order.

export const ADD_DEFAULT_PAYMENT = 'ADD_DEFAULT_PAYMENT';
export const ADD_DEFAULT_PAYMENT_SUCCESS = 'ADD_DEFAULT_PAYMENT_SUCCESS';
export const ADD_DEFAULT_PAYMENT_FAILURE = 'ADD_DEFAULT_PAYMENT_FAILURE';

export const addDefaultPaymentAction = (
  paymentMethodId: number,
  giftCardId: number | null | undefined,
  reloadOrder: boolean,
  userPaymentSourceId?: number | null,
) => ({ type: ADD_DEFAULT_PAYMENT, paymentMethodId, giftCardId, reloadOrder, userPaymentSourceId }) as const;
export const addDefaultPaymentSuccessAction = () => ({ type: ADD_DEFAULT_PAYMENT_SUCCESS }) as const;
export const addDefaultPaymentFailureAction = () => ({ type: ADD_DEFAULT_PAYMENT_FAILURE }) as const;
