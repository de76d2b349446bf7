import { catchError, exhaustMap, from, mergeMap, type Observable, of, takeUntil } from 'rxjs';
import { AppFlow, MODAL_DISPLAY_MODE, PlatFormType } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import { noAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { resetNavigationRouteAction, toTabs } from '#/state/actions/app/navigation';
import { AuthStatusCode, type AuthStatusResponse } from '#/state/actions/session/authStatus';
import { LOGOUT, LOGOUT_SUCCESS, logoutSuccessAction } from '#/state/actions/session/logout';
import { resetLocalAnalytics } from '#/state/analytics/customerData';
import type { Epic } from '#/state/epics/runner';
import { clearUserInfo } from '#/state/services/session/credentials';
import { auth0 } from '#/state/services/session/login';

type CleanUp = () => Promise<unknown>;

/** Starts the clean-ups without waiting for them. Even if one fails, the customer is signed out. */
const start = (...cleanUps: CleanUp[]) => {
  for (const cleanUp of cleanUps) cleanUp().catch(() => {});
};

const loggedOutDialog = ({ msgDescription }: AuthStatusResponse) =>
  openModalAction(
    'CONFIRMATION_MODAL',
    {
      title: 'You’ve Been Logged Out',
      content: msgDescription,
      action: noAction(),
      closeText: 'OK',
      showImage: null,
      displayRedButton: true,
      isConfirmationModal: false,
      displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
    },
    {},
  );

export const createLogoutEpic =
  (logout: () => Observable<unknown>): Epic =>
  on =>
    on(LOGOUT).pipe(
      // The gateway's very answer may ask for another sign-out.
      exhaustMap(({ authStatusResponse }) =>
        logout().pipe(
          // If the customer is signed out in another way meanwhile, this answer must not sign out the next one.
          takeUntil(on(LOGOUT_SUCCESS)),
          mergeMap(() => {
            start(resetLocalAnalytics, clearUserInfo);
            if (phone.os === PlatFormType.ANDROID) start(auth0.clearSession);
            return authStatusResponse?.authStatus === AuthStatusCode.LOGIN_ANOTHER_DEVICE
              ? [logoutSuccessAction(), loggedOutDialog(authStatusResponse)]
              : [logoutSuccessAction()];
          }),
          catchError(() => {
            start(resetLocalAnalytics, clearUserInfo);
            return of(logoutSuccessAction());
          }),
        ),
      ),
    );

export const createOnLogoutSuccessEpic = (): Epic => on =>
  on(LOGOUT_SUCCESS).pipe(mergeMap(() => from([toTabs, resetNavigationRouteAction(AppFlow.UNAUTHORIZED)])));
