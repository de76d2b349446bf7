import { catchError, concatMap, mergeMap, of, switchMap } from 'rxjs';
import { PlainLocalStorage, VerificationStatus } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { setPlainItem } from '#/foundation/localStorage';
import { entriesOf } from '#/foundation/sent';
import { backAction, navigateAction } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { RouteParams } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { openAgeVerifyConfirmationModalAction } from '#/state/actions/account/ageVerification';
import * as account from '#/state/actions/account/customerAccount';
import { openModalAction } from '#/state/actions/app/modal';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { logoutAction, logoutSuccessAction } from '#/state/actions/session/logout';
import {
  trackEditEmailSuccess,
  trackEditPersonalInfoFailure,
  trackEditPersonalInfoSuccess,
} from '#/state/analytics/account';
import { resetLocalAnalytics } from '#/state/analytics/customerData';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as service from '#/state/services/account/customerAccount';
import { toCustomerProps } from '#/state/services/account/preferences';
import { clearUserInfo } from '#/state/services/session/credentials';

const { ProfileInfoFlow } = account;

const open = (routeName: RouteName, params?: RouteParams) => navigateAction({ routeName, key: routeName, params });

function trackVerification({ verifications }: account.CustomerAccountReply) {
  const isVerified = entriesOf(verifications).some(entry => entry.verificationStatus === VerificationStatus.VERIFIED);
  return isVerified ? trackEditPersonalInfoSuccess() : trackEditPersonalInfoFailure();
}

function openScreenOf(flow?: account.ProfileInfoFlow): AppAction[] {
  switch (flow) {
    case ProfileInfoFlow.EDIT_PROFILE:
      return [open('EditPersonalInfo')];
    case ProfileInfoFlow.EDIT_PREFERENCE:
      return [open('AccountSettingsAndPreferences')];
    case ProfileInfoFlow.ASSOCIATE_DEEP_LINK:
      return [open('EditPersonalInfo', { navigateFrom: 'deepLink' })];
    default:
      return [];
  }
}

export const createGetCustomerAccountEpic =
  (getCustomerAccount: typeof service.getCustomerAccount): Epic =>
  on =>
    on(account.GET_CUSTOMER_ACCOUNT).pipe(
      switchMap(({ flow }) =>
        getCustomerAccount().pipe(
          mergeMap(reply => {
            const known = account.requireAccount(reply);
            if (flow === ProfileInfoFlow.EDIT_PROFILE) trackVerification(known);
            return [account.getCustomerAccountSuccessAction(known), ...openScreenOf(flow)];
          }),
          catchError(error => {
            trackEditPersonalInfoFailure();
            const isAwaited = openScreenOf(flow).length > 0;
            return epicFailureActionErrorHandler(error, account.getCustomerAccountFailureAction, {
              isAwaited,
              hasBanner: false,
            });
          }),
        ),
      ),
    );

/** A forced sign-out leaves a report that begins with "logout-". */
const reportSignOut = (reason: string, caughtIn: string) =>
  captureException(new Error(`logout-epic-${reason}`), { extra: { caughtIn } });

export const createDeleteCustomerAccountEpic =
  (deleteCustomerAccount: typeof service.deleteCustomerAccount): Epic =>
  on =>
    on(account.DELETE_CUSTOMER_ACCOUNT).pipe(
      switchMap(() =>
        deleteCustomerAccount().pipe(
          mergeMap(() => {
            reportSignOut('account-deleted', 'createDeleteCustomerAccountEpic');
            resetLocalAnalytics().catch(() => {});
            clearUserInfo();
            return [account.deleteCustomerAccountSuccessAction(), logoutSuccessAction()];
          }),
          catchError(error => epicFailureActionErrorHandler(error, account.deleteCustomerAccountFailureAction)),
        ),
      ),
    );

/** Where nobody answered the change may be saved all the same: the account itself tells. */
const afterFailure = { isAwaited: true, look: account.getCustomerAccountAction() };

/** What both kinds of saving end with, the question last, so that it stands above what is left. */
const finish = ({ closes, shouldLoadCustomerAccount, question }: account.AfterSave): AppAction[] => [
  ...(shouldLoadCustomerAccount ? [account.getCustomerAccountAction()] : []),
  ...(closes ? [backAction(closes)] : []),
  ...(question ? [openAgeVerifyConfirmationModalAction(question)] : []),
];

export const createUpdateCustomerAccountEpic =
  (updateCustomerAccount: typeof service.updateCustomerAccount): Epic =>
  on =>
    on(account.UPDATE_CUSTOMER_ACCOUNT).pipe(
      switchMap(({ customerProps, after }) =>
        updateCustomerAccount(customerProps).pipe(
          mergeMap(() => [
            account.updateCustomerAccountSuccessAction(customerProps),
            loadCustomerHomeAction(),
            ...finish(after),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, account.updateCustomerAccountFailureAction, afterFailure),
          ),
        ),
      ),
    );

const isTaken = (error: unknown) => validateErrorWrapper(error).error === ErrorMapping.CUSTOMER_UPDATE_FAILED;

/** With another address the customer signs in anew. */
const editEmailSuccessModal = openModalAction('SUCCESS_MODAL', {
  content: 'Your email has been changed. Please check for the verification email.',
  confirmAction: logoutAction(),
});

export const createUpdateEmailAddressEpic =
  (updateCustomerAccount: typeof service.updateCustomerAccount): Epic =>
  on =>
    on(account.UPDATE_EMAIL_ADDRESS).pipe(
      switchMap(({ emailAddress }) =>
        updateCustomerAccount({ emailAddress }).pipe(
          switchMap(async () => {
            trackEditEmailSuccess();
            // Whoever closes the app now finds the way in, and not a session that has ended.
            await setPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER, false).catch(() => {});
            reportSignOut('email-address-update', 'createUpdateEmailAddressEpic');
          }),
          mergeMap(() => [account.updateEmailAddressSuccessAction(), editEmailSuccessModal]),
          catchError(error =>
            isTaken(error)
              ? of(account.updateEmailAddressUnavailableAction())
              : epicFailureActionErrorHandler(error, account.updateEmailAddressFailureAction, afterFailure),
          ),
        ),
      ),
    );

export const createUpdateAccountPreferencesEpic =
  (updateCustomerAccount: typeof service.updateCustomerAccount): Epic =>
  on =>
    on(account.UPDATE_ACCOUNT_PREFERENCES).pipe(
      // In the order of the taps, so that the server ends up with the last one.
      concatMap(({ update, after }) =>
        updateCustomerAccount(toCustomerProps(update)).pipe(
          mergeMap(() => [
            account.updateAccountPreferencesSuccessAction(update),
            ...(after.shouldLoadCustomerHome ? [loadCustomerHomeAction()] : []),
            ...finish(after),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, account.updateAccountPreferencesFailureAction, afterFailure),
          ),
        ),
      ),
    );

export const createClearProfileErrorEpic = (): Epic => on =>
  on(account.CLEAR_PROFILE_ERROR).pipe(
    mergeMap(({ closes }) => [account.clearProfileErrorSuccessAction(), ...finish({ closes })]),
  );
