import type { AppAction } from '#/state/actions';
import { ANALYTIC_RESET_ACTION, ANALYTIC_SUCCESS_ACTION } from '#/state/actions/app/modal';

const initialState = { isDismissed: false };

/** Remembers that an added gift card was just confirmed, until the pickup schedule has noted it. */
export function analyticTrackReducer(state = initialState, action: AppAction) {
  switch (action.type) {
    case ANALYTIC_SUCCESS_ACTION:
      return { isDismissed: true };
    case ANALYTIC_RESET_ACTION:
      return { isDismissed: false };
    default:
      return state;
  }
}
