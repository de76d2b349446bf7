import type { ApiError } from '#/foundation/errors';
import type { ActionType, AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

/** Something that the customer waits for: whether it is under way, and how it failed. */
export type Attempt = { readonly isLoading: boolean; readonly error: ApiError | null };

export const idle: Attempt = { isLoading: false, error: null };
export const underWay: Attempt = { isLoading: true, error: null };
export const failed = (error: ApiError): Attempt => ({ isLoading: false, error });

type Failure = Extract<AppAction, { error: ApiError }>;

type Course = {
  starts: readonly ActionType[];
  fails: readonly Failure['type'][];
  ends: readonly ActionType[];
  /** When the customer has read what failed before. */
  forgets?: (action: AppAction) => boolean;
};

/** The slice of an attempt that leaves nothing but its outcome. */
export const attemptOf = ({ starts, fails, ends, forgets }: Course) => {
  const isFailure = (action: AppAction): action is Failure => fails.some(type => type === action.type);
  return (state = idle, action: AppAction): Attempt => {
    if (starts.includes(action.type)) return underWay;
    if (isFailure(action)) return failed(action.error);
    if (ends.includes(action.type) || action.type === LOGOUT_SUCCESS) return idle;
    return state.error && forgets?.(action) ? { ...state, error: null } : state;
  };
};
