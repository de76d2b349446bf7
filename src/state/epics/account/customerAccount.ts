import { catchError, concatMap, mergeMap, switchMap } from 'rxjs';
import { VerificationStatus } from '#/foundation/constants';
import { entriesOf } from '#/foundation/sent';
import { backAction, navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { RouteParams } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { openAgeVerifyConfirmationModalAction } from '#/state/actions/account/ageVerification';
import * as account from '#/state/actions/account/customerAccount';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { checkAuthStatusAction } from '#/state/actions/session/authStatus';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { trackEditPersonalInfoFailure, trackEditPersonalInfoSuccess } from '#/state/analytics/account';
import { resetLocalAnalytics } from '#/state/analytics/customerData';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as service from '#/state/services/account/customerAccount';
import { toCustomerProps } from '#/state/services/account/preferences';
import { clearUserInfo } from '#/state/services/session/credentials';
import { reportSignOut } from './reportSignOut';

const { ProfileInfoFlow } = account;

const open = (routeName: RouteName, params?: RouteParams) => navigateAction(to(routeName, params));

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
          catchError(error =>
            epicFailureActionErrorHandler(error, account.deleteCustomerAccountFailureAction, {
              isAwaited: true,
              // Where the answer got lost, a session that has ended with its account signs the customer out.
              look: checkAuthStatusAction(),
            }),
          ),
        ),
      ),
    );

/** Where nobody answered the change may be saved all the same: the account itself tells, and Home greets by name. */
const afterFailure = { isAwaited: true, look: [account.getCustomerAccountAction(), loadCustomerHomeAction()] };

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
