import type { AppAction } from '#/state/actions';
import type { RootState } from '#/state/storeRef';
import { epicFailureActionErrorHandler, failOnPage } from './failure';
import { watchPlace } from './visit';

/** How what a page loads fails. It is told to who has asked for it and is still there; anybody else reads it on the page. */
export function watchFailure(getState: () => RootState, load: AppAction): typeof epicFailureActionErrorHandler {
  const isThere = watchPlace(getState);
  const isAwaited = !('isUnseen' in load);
  /** Whoever still reads of a success isn't told next that a page didn't load: that stands on the page. */
  const hasToReadSuccess = () => getState().modal.modalName === 'SUCCESS_MODAL';
  return (error, failureAction, options) =>
    isAwaited && isThere() && !hasToReadSuccess()
      ? epicFailureActionErrorHandler(error, failureAction, options)
      : failOnPage(error, failureAction);
}
