/*
 * Tracks the linking of an associate account as one Attempt: a request sets it loading, a failure
 * replaces it with the error, and a success, a reset or a logout brings it back to idle.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  LINK_ASSOCIATE_ACCOUNT,
  LINK_ASSOCIATE_ACCOUNT_FAILURE,
  LINK_ASSOCIATE_ACCOUNT_SUCCESS,
  RESET_ASSOCIATE_ACCOUNT_ERROR,
} from '#/state/actions/account/associates';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle } from '#/state/reducers/attempt';

/** The form shows the message alone, and customer service asks for the code. */
const withCode = (error: ApiError): ApiError => ({
  ...error,
  messageDescription: [error.messageDescription, error.error && `(Error ${error.error})`].filter(Boolean).join(' '),
});

export function associatesReducer(state = idle, action: AppAction): Attempt {
  switch (action.type) {
    case LINK_ASSOCIATE_ACCOUNT:
      // An error from an earlier try stays in the state while the new one runs.
      return { ...state, isLoading: true };
    case LINK_ASSOCIATE_ACCOUNT_FAILURE:
      // The code is added here, so the state holds the finished text: "Not found" with code AB1
      // becomes "Not found (Error AB1)". If either part is missing, the other stands alone without
      // a stray space.
      return failed(withCode(action.error));
    case LINK_ASSOCIATE_ACCOUNT_SUCCESS:
    case RESET_ASSOCIATE_ACCOUNT_ERROR:
    case LOGOUT_SUCCESS:
      return idle;
    default:
      return state;
  }
}
