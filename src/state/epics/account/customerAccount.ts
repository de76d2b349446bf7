import { catchError, concatMap, mergeMap, switchMap } from 'rxjs';
import { VerificationStatus } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { navigateAction } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { RouteParams } from '#/router/types';
import type { AppAction } from '#/state/actions';
import {
  type CustomerAccountReply,
  DELETE_CUSTOMER_ACCOUNT,
  deleteCustomerAccountFailureAction,
  deleteCustomerAccountSuccessAction,
  GET_CUSTOMER_ACCOUNT,
  getCustomerAccountFailureAction,
  getCustomerAccountSuccessAction,
  ProfileInfoFlow,
  UPDATE_ACCOUNT_PREFERENCES,
  updateAccountPreferencesFailureAction,
  updateAccountPreferencesSuccessAction,
} from '#/state/actions/account/customerAccount';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { trackEditPersonalInfoFailure, trackEditPersonalInfoSuccess } from '#/state/analytics/account';
import { resetLocalAnalytics } from '#/state/analytics/customerData';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import type * as service from '#/state/services/account/customerAccount';
import { clearUserInfo } from '#/state/services/session/credentials';

const open = (routeName: RouteName, params?: RouteParams) => navigateAction({ routeName, key: routeName, params });

function trackVerification({ verifications }: CustomerAccountReply) {
  const isVerified = verifications?.some(entry => entry.verificationStatus === VerificationStatus.VERIFIED);
  return isVerified ? trackEditPersonalInfoSuccess() : trackEditPersonalInfoFailure();
}

function openScreenOf(flow?: ProfileInfoFlow): AppAction[] {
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
    on(GET_CUSTOMER_ACCOUNT).pipe(
      switchMap(({ flow }) =>
        getCustomerAccount().pipe(
          mergeMap(reply => {
            if (flow === ProfileInfoFlow.EDIT_PROFILE) trackVerification(reply);
            return [getCustomerAccountSuccessAction(reply), ...openScreenOf(flow)];
          }),
          catchError(error => {
            trackEditPersonalInfoFailure();
            const isAwaited = openScreenOf(flow).length > 0;
            return epicFailureActionErrorHandler(error, getCustomerAccountFailureAction, { isAwaited });
          }),
        ),
      ),
    );

export const createDeleteCustomerAccountEpic =
  (deleteCustomerAccount: typeof service.deleteCustomerAccount): Epic =>
  on =>
    on(DELETE_CUSTOMER_ACCOUNT).pipe(
      switchMap(() =>
        deleteCustomerAccount().pipe(
          mergeMap(() => {
            captureException(new Error('logout-epic-account-deleted'), {
              extra: { caughtIn: 'createDeleteCustomerAccountEpic' },
            });
            resetLocalAnalytics().catch(() => {});
            clearUserInfo();
            return [deleteCustomerAccountSuccessAction(), logoutSuccessAction()];
          }),
          catchError(error => epicFailureActionErrorHandler(error, deleteCustomerAccountFailureAction)),
        ),
      ),
    );

export const createUpdateAccountPreferencesEpic =
  (updatePreferences: typeof service.updateAccountPreferences): Epic =>
  on =>
    on(UPDATE_ACCOUNT_PREFERENCES).pipe(
      // In the order of the taps, so that the server ends up with the last one.
      concatMap(({ update, shouldLoadCustomerHome }) =>
        updatePreferences(update).pipe(
          mergeMap(() => [
            updateAccountPreferencesSuccessAction(),
            ...(shouldLoadCustomerHome ? [loadCustomerHomeAction()] : []),
          ]),
          catchError(error =>
            epicFailureActionErrorHandler(error, updateAccountPreferencesFailureAction, { isAwaited: true }),
          ),
        ),
      ),
    );
