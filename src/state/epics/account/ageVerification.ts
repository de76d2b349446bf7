/*
 * Fetches the address of the age check's page and opens it, and later finds out whether the age
 * has been proved. The first epic turns a reply into a success action, a reload of the account for
 * somebody logged in, and a navigation. The second loads the account after READ_PROVED_AGE,
 * repeats that after failures, and calls the `updateVerificationStatus` callback carried by the
 * action once the state shows a verified customer.
 */
import { catchError, filter, ignoreElements, merge, mergeMap, of, skip, switchMap, take, takeUntil, tap } from 'rxjs';
import { isVeratadVerified } from '#/foundation/commonUtils';
import { VerificationStatus } from '#/foundation/constants';
import { unreadableReply } from '#/foundation/errors';
import { navigateAction } from '#/router/actions';
import {
  GET_VERIFY_AGE_URL,
  getVerifyAgeUrlFailureAction,
  getVerifyAgeUrlSuccessAction,
  READ_PROVED_AGE,
} from '#/state/actions/account/ageVerification';
import {
  GET_CUSTOMER_ACCOUNT_FAILURE,
  GET_CUSTOMER_ACCOUNT_SUCCESS,
  getCustomerAccountAction,
  ProfileInfoFlow,
} from '#/state/actions/account/customerAccount';
import { unseen } from '#/state/actions/app/common';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { loadAgain, MOST_RELOADS } from '#/state/epics/loadOn';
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
            // A reply without an address can't open anything; thrown here, it reaches the
            // `catchError` below and ends as a failure action.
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

/** Where the page's own word can't be believed, or is missing, the account decides. */
export const heedProvedAgeEpic: Epic = (on, getState) => {
  const onAccount = on(GET_CUSTOMER_ACCOUNT_SUCCESS);
  const onFailure = on(GET_CUSTOMER_ACCOUNT_FAILURE);
  // Tolerates the first MOST_RELOADS failures and stops at the next one; if it were 2, the third
  // would end the wait. Signing out ends it at once.
  const onGivenUp = merge(onFailure.pipe(skip(MOST_RELOADS)), on(LOGOUT_SUCCESS));
  const load = unseen(getCustomerAccountAction(ProfileInfoFlow.LOAD));
  return on(READ_PROVED_AGE).pipe(
    switchMap(({ updateVerificationStatus }) => {
      // `take` stands before `filter`, so the first loaded account decides. If it isn't verified,
      // the callback isn't called and no later account is waited for.
      const answer = onAccount.pipe(
        take(1),
        filter(() => isVeratadVerified(getState().customer.verificationCategory)),
        tap(() => updateVerificationStatus(VerificationStatus.PASS)),
        ignoreElements(),
      );
      const tries = loadAgain(onFailure, load).pipe(takeUntil(onAccount));
      // `of(load)` comes last, because `merge` subscribes in order: both listeners are in place
      // before the load goes out, and even an immediate answer is heard.
      return merge(answer, tries, of(load)).pipe(takeUntil(onGivenUp));
    }),
  );
};
