import { catchError, EMPTY, ignoreElements, map, mergeMap, of, switchMap } from 'rxjs';
import { webPage } from '#/foundation/commonUtils';
import { unreadableReply } from '#/foundation/errors';
import { navigateAction, resetAction, to } from '#/router/actions';
import {
  CHECK_MFA,
  ENABLE_MFA,
  enableMfaFailureAction,
  GET_SOCIAL_ENROLLMENTS_ACTION,
  getSocialEnrollmentsAction,
  getSocialEnrollmentsSuccess,
  UNLINK_SOCIAL_ACCOUNT_ACTION,
  UPDATE_PASSWORD,
  unlinkSocialAccountFailure,
  unlinkSocialAccountSuccess,
  updatePasswordFailure,
} from '#/state/actions/account/signIn';
import { hideLoadingAction, noAction } from '#/state/actions/app/common';
import { reAuthorizeAction } from '#/state/actions/session/session';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { inTurn } from '#/state/epics/inTurn';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import { unlessLeft } from '#/state/epics/visit';
import type * as service from '#/state/services/account/signIn';
import type * as tokens from '#/state/services/session/tokenRefresh';

/** Nobody waits for it: after a failure the list stays as it was. */
export const createGetSocialEnrollments =
  (getSocialEnrollments: typeof service.getSocialEnrollments): Epic =>
  on =>
    on(GET_SOCIAL_ENROLLMENTS_ACTION).pipe(
      switchMap(() =>
        getSocialEnrollments().pipe(
          map(getSocialEnrollmentsSuccess),
          catchError(error => {
            reportFailure(error, 'getSocialEnrollments()');
            return of(noAction());
          }),
        ),
      ),
    );

export const createUnlinkSocialAccount =
  (unlinkSocialEnrollment: typeof service.unlinkSocialEnrollment): Epic =>
  on =>
    inTurn(on, UNLINK_SOCIAL_ACCOUNT_ACTION, ({ identity }) =>
      unlinkSocialEnrollment(identity).pipe(
        map(() => unlinkSocialAccountSuccess(identity)),
        catchError(error =>
          epicFailureActionErrorHandler(error, unlinkSocialAccountFailure, {
            isAwaited: true,
            look: getSocialEnrollmentsAction(),
          }),
        ),
      ),
    );

const hostedPage = (url: string | null | undefined, closingAction?: ReturnType<typeof reAuthorizeAction>) => {
  if (!url) throw unreadableReply;
  return navigateAction(webPage(url, { instant: false, slideUp: true, closingAction }));
};

export const createChangePasswordEpic =
  (getChangePasswordUrl: typeof service.getChangePasswordUrl): Epic =>
  on =>
    on(UPDATE_PASSWORD).pipe(
      switchMap(() =>
        getChangePasswordUrl().pipe(
          mergeMap(({ changePasswordLink }) => [hostedPage(changePasswordLink), hideLoadingAction()]),
          catchError(error => epicFailureActionErrorHandler(error, updatePasswordFailure, { isAwaited: true })),
          unlessLeft(on),
        ),
      ),
    );

/**
 * Only a new token tells whether the second factor is on, and the session keeps it by itself. Without one the customer is
 * told what the last one said.
 */
export const createCheckMfaEpic =
  (reAuthorize: typeof tokens.reAuthorize): Epic =>
  on =>
    on(CHECK_MFA).pipe(
      switchMap(() =>
        reAuthorize().pipe(
          ignoreElements(),
          catchError(() => EMPTY),
        ),
      ),
    );

/** The token is renewed when the page closes. */
export const createEnableMfaEpic =
  (getEnableMfaUrl: typeof service.getEnableMfaUrl): Epic =>
  on =>
    on(ENABLE_MFA).pipe(
      switchMap(() =>
        getEnableMfaUrl().pipe(
          mergeMap(({ mfaEnrollmentLink }) => [
            resetAction(1, [navigateAction(to('Tabs')), hostedPage(mfaEnrollmentLink, reAuthorizeAction(null))]),
            hideLoadingAction(),
          ]),
          catchError(error => epicFailureActionErrorHandler(error, enableMfaFailureAction, { isAwaited: true })),
          unlessLeft(on),
        ),
      ),
    );
