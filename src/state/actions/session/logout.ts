import type { ApiError } from '#/foundation/errors';
import type { AuthStatusResponse } from './authStatus';

export const LOGOUT = 'LOGOUT';
export const LOGOUT_SUCCESS = 'LOGOUT_SUCCESS';
export const LOGOUT_FAILURE = 'LOGOUT_FAILURE';

/** The server's answer goes with it when it is the server that ends the session and the customer should read why. */
export const logoutAction = (authStatusResponse?: AuthStatusResponse) =>
  ({ type: LOGOUT, authStatusResponse }) as const;
export const logoutSuccessAction = () => ({ type: LOGOUT_SUCCESS }) as const;
export const logoutFailureAction = (error: ApiError) => ({ type: LOGOUT_FAILURE, error }) as const;
