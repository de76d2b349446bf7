import { catchError, mergeMap, switchMap } from 'rxjs';
import { unreadableReply } from '#/foundation/errors';
import { navigateAction } from '#/router/actions';
import {
  GET_VERIFY_AGE_URL,
  getVerifyAgeUrlFailureAction,
  getVerifyAgeUrlSuccessAction,
} from '#/state/actions/account/ageVerification';
import { getCustomerAccountAction, ProfileInfoFlow } from '#/state/actions/account/customerAccount';
import { unseen } from '#/state/actions/app/common';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { unlessLeft } from '#/state/epics/visit';
import type * as service from '#/state/services/account/ageVerification';

/** Opens the outside service's page. Somebody who has only signed up has no account yet that could be read. */
export const createGetVerifyAgeUrlEpic =
  (getVerifyAgeUrl: typeof service.getVerifyAgeUrl): Epic =>
  on =>
    on(GET_VERIFY_AGE_URL).pipe(
      switchMap(check =>
        getVerifyAgeUrl(check).pipe(
          mergeMap(response => {
            const { url } = response;
            if (!url) throw unreadableReply;
            const { isLoggedIn, updateVerificationStatus } = check;
            return [
              getVerifyAgeUrlSuccessAction(response),
              ...(isLoggedIn ? [unseen(getCustomerAccountAction(ProfileInfoFlow.LOAD))] : []),
              navigateAction({
                routeName: 'WebViewAgeVerify',
                key: `WebViewAgeVerify-${url}`,
                params: { url, updateVerificationStatus, navigateToRegister: !isLoggedIn, isAgeVerifyFlow: true },
              }),
            ];
          }),
          catchError(error => epicFailureActionErrorHandler(error, getVerifyAgeUrlFailureAction, { isAwaited: true })),
          unlessLeft(on),
        ),
      ),
    );
