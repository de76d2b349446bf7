/*
 * Names the actions that load the ways to pay and that save or reset a default, and passes on the
 * record parsers and list helpers so that callers need a single import. The creators do no work of
 * their own: each wraps its arguments in a plain object, and `as const` keeps the literal `type`
 * by which a union of them can be narrowed.
 */
import type { ApiError } from '#/foundation/errors';
import type { PaymentMethodResponse } from './paymentMethodRecord';

export * from './paymentMethodHelpers';
export * from './paymentMethodRecord';

export const GET_PAYMENT_METHOD = 'GET_PAYMENT_METHOD';
export const GET_PAYMENT_METHOD_SUCCESS = 'GET_PAYMENT_METHOD_SUCCESS';
export const GET_PAYMENT_METHOD_FAILURE = 'GET_PAYMENT_METHOD_FAILURE';
export const ADD_DEFAULT_PAYMENT_TYPE = 'ADD_DEFAULT_PAYMENT_TYPE';
export const ADD_DEFAULT_PAYMENT_TYPE_SUCCESS = 'ADD_DEFAULT_PAYMENT_TYPE_SUCCESS';
export const ADD_DEFAULT_PAYMENT_TYPE_FAILURE = 'ADD_DEFAULT_PAYMENT_TYPE_FAILURE';
export const RESET_DEFAULT_PAYMENT_TYPE = 'RESET_DEFAULT_PAYMENT_TYPE';

/** At checkout the store of the order says how it can be paid. */
export const getPaymentMethodsAction = (storeNumber?: string | null) =>
  ({ type: GET_PAYMENT_METHOD, storeNumber }) as const;
/**
 * Takes the response already parsed, with its grants and lists filled in, not the gateway's raw
 * reply.
 */
export const getPaymentMethodSuccessAction = (
  paymentMethodResponse: PaymentMethodResponse,
  shouldSkipGiftCards: boolean,
) => ({ type: GET_PAYMENT_METHOD_SUCCESS, paymentMethodResponse, shouldSkipGiftCards }) as const;
export const getPaymentMethodFailureAction = (error: ApiError) =>
  ({ type: GET_PAYMENT_METHOD_FAILURE, error }) as const;

/** The id of a kind that wasn't chosen is null. Without anything the customer wants no default. */
export const addDefaultPaymentTypeAction = (
  paymentMethodId?: number,
  giftCardId?: number | null,
  userPaymentSourceId?: number | null,
) => ({ type: ADD_DEFAULT_PAYMENT_TYPE, paymentMethodId, giftCardId, userPaymentSourceId }) as const;
/**
 * defaultPayment.ts exports a creator of the same name whose type is ADD_DEFAULT_PAYMENT_SUCCESS,
 * so the import path decides which of the two actions is sent.
 */
export const addDefaultPaymentSuccessAction = () => ({ type: ADD_DEFAULT_PAYMENT_TYPE_SUCCESS }) as const;
export const addDefaultPaymentTypeFailureAction = (error: ApiError) =>
  ({ type: ADD_DEFAULT_PAYMENT_TYPE_FAILURE, error }) as const;
export const resetDefaultPaymentTypeAction = () => ({ type: RESET_DEFAULT_PAYMENT_TYPE }) as const;
