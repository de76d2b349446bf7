/*
 * Changes the email address the customer signs in with, then notes the sign-out and shows a dialog
 * that leads to it. If the answer to the update is lost, the account is read to find out whether
 * the change was made. Errors are caught inside `switchMap`, so a failed try ends in an action and
 * the epic goes on listening for the next one.
 */
import { catchError, mergeMap, of, switchMap, tap, throwError } from 'rxjs';
import { dialogError, ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import {
  UPDATE_EMAIL_ADDRESS,
  updateEmailAddressFailureAction,
  updateEmailAddressSuccessAction,
  updateEmailAddressUnavailableAction,
} from '#/state/actions/account/customerAccount';
import { openModalAction } from '#/state/actions/app/modal';
import { logoutAction } from '#/state/actions/session/logout';
import { trackEditEmailSuccess } from '#/state/analytics/account';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as service from '#/state/services/account/customerAccount';
import { isUndecided } from '#/state/services/api/lostAnswers';
import { noteSignedOut } from '#/state/services/session/credentials';
import { reportSignOut } from './reportSignOut';

/**
 * This one error code stands for an address that can't be had. It gets an action of its own and
 * bypasses the general failure handler.
 */
const isTaken = (error: unknown) => validateErrorWrapper(error).error === ErrorMapping.CUSTOMER_UPDATE_FAILED;

/** With another address the customer signs in anew. */
const editEmailSuccessModal = openModalAction('SUCCESS_MODAL', {
  content: 'Your email has been changed. Please check for the verification email.',
  confirmAction: logoutAction(),
});

/** The server may still be at work on the change. Its letter tells the customer if it was made. */
const unheardOf = (emailAddress: string) =>
  dialogError(
    'The Connection Was Lost',
    `If a letter from us comes to ${emailAddress}, your email has been changed: use it the next time you sign in. If none comes, please try again.`,
  );

/** An answer can get lost on its way: the account tells whether the change has been made all the same. */
const changeEmail = (
  emailAddress: string,
  updateCustomerAccount: typeof service.updateCustomerAccount,
  getCustomerAccount: typeof service.getCustomerAccount,
) =>
  updateCustomerAccount({ emailAddress }).pipe(
    catchError(error =>
      isUndecided(validateErrorWrapper(error))
        ? getCustomerAccount().pipe(
            catchError(() => throwError(() => unheardOf(emailAddress))),
            tap(account => {
              // Throwing inside `tap` makes the stream fail, so an account that still has its old
              // address ends in the same dialog as an account that couldn't be read. If the
              // addresses match, the account flows on as if the update itself had answered; the
              // next step ignores the value.
              if (account.emailAddress !== emailAddress) throw unheardOf(emailAddress);
            }),
          )
        : throwError(() => error),
    ),
  );

export const createUpdateEmailAddressEpic =
  (
    updateCustomerAccount: typeof service.updateCustomerAccount,
    getCustomerAccount: typeof service.getCustomerAccount,
  ): Epic =>
  on =>
    on(UPDATE_EMAIL_ADDRESS).pipe(
      switchMap(({ emailAddress }) =>
        changeEmail(emailAddress, updateCustomerAccount, getCustomerAccount).pipe(
          switchMap(async () => {
            // As this function is async, `switchMap` waits for its promise: the success action and
            // the dialog go out only when `noteSignedOut` has finished. If that rejects, the
            // `catchError` below takes over and no success action follows.
            trackEditEmailSuccess();
            await noteSignedOut();
            reportSignOut('email-address-update', 'createUpdateEmailAddressEpic');
          }),
          mergeMap(() => [updateEmailAddressSuccessAction(), editEmailSuccessModal]),
          catchError(error =>
            isTaken(error)
              ? of(updateEmailAddressUnavailableAction())
              : epicFailureActionErrorHandler(error, updateEmailAddressFailureAction, { isAwaited: true }),
          ),
        ),
      ),
    );
