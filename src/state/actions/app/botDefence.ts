/**
 * Builds the three actions of renewing a token: a request without payload, a success with the
 * token as text, and a failure.
 */
export const UPDATE_DISTIL_API_TOKEN = 'UPDATE_DISTIL_API_TOKEN';
export const UPDATE_DISTIL_API_TOKEN_SUCCESS = 'UPDATE_DISTIL_API_TOKEN_SUCCESS';
// The blank at the end is part of the value.
export const UPDATE_DISTIL_API_TOKEN_FAILURE = 'UPDATE_DISTIL_API_TOKEN_FAILURE ';

export const updateDistilApiTokenAction = () => ({ type: UPDATE_DISTIL_API_TOKEN }) as const;
export const updateDistilApiTokenSuccessAction = (distilApiToken: string) =>
  ({ type: UPDATE_DISTIL_API_TOKEN_SUCCESS, distilApiToken }) as const;
/**
 * The error is `unknown`, so a listener must narrow it before reading a message from it.
 */
export const updateDistilApiTokenFailureAction = (error: unknown) =>
  ({ type: UPDATE_DISTIL_API_TOKEN_FAILURE, error }) as const;
