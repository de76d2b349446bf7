/*
 * Answers requests about the customer's own account with service calls and follow-up actions:
 * loading it, deleting it, saving it or its preferences, and clearing a profile error. Each
 * factory that needs a service function takes it as an argument and returns an epic that turns one
 * kind of request action into result actions. Both kinds of saving pass through `finish`, which
 * fixes the order of what follows a success. The epics don't call each other: a save asks for a
 * fresh load by emitting the load action, which the loading epic then picks up like any other
 * request.
 */
import { catchError, groupBy, map, mergeMap, type Observable, of, switchMap, withLatestFrom } from 'rxjs';
import { VerificationStatus } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { entriesOf } from '#/foundation/sent';
import { backAction, navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import { isRouteOpen } from '#/router/routeRecords';
import type { RouteParams } from '#/router/types';
import type { ActionOf, AppAction } from '#/state/actions';
import { openAgeVerifyConfirmationModalAction } from '#/state/actions/account/ageVerification';
import * as account from '#/state/actions/account/customerAccount';
import { unseen } from '#/state/actions/app/common';
import { showMenuPageAction } from '#/state/actions/app/navigation';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { checkAuthStatusAction } from '#/state/actions/session/authStatus';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { trackEditPersonalInfoFailure, trackEditPersonalInfoSuccess } from '#/state/analytics/account';
import { resetLocalAnalytics } from '#/state/analytics/customerData';
import { epicFailureActionErrorHandler, failOnPage } from '#/state/epics/failure';
import { inTurn } from '#/state/epics/inTurn';
import { loadPast } from '#/state/epics/loadOn';
import type { Epic, On } from '#/state/epics/runner';
import { closeVisit, unlessLeft } from '#/state/epics/visit';
import type * as service from '#/state/services/account/customerAccount';
import { toCustomerProps } from '#/state/services/account/preferences';
import { isUndecided } from '#/state/services/api/lostAnswers';
import { forgetRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { clearUserInfo } from '#/state/services/session/credentials';
import type { RootState } from '#/state/storeRef';
import { reportSignOut } from './reportSignOut';

const { ProfileInfoFlow } = account;

const open = (routeName: RouteName, params?: RouteParams) => navigateAction(to(routeName, params));

/**
 * One verified entry among several is enough to count as a success. `some` is false for an empty
 * list, so an account without verifications is tracked as a failure.
 */
function trackVerification({ verifications }: account.CustomerAccountReply) {
  const isVerified = entriesOf(verifications).some(entry => entry.verificationStatus === VerificationStatus.VERIFIED);
  return isVerified ? trackEditPersonalInfoSuccess() : trackEditPersonalInfoFailure();
}

/**
 * No flow, LOAD and PROFILE are the quiet loads. Any other flow counts as opening a screen, even
 * one that `openScreenOf` has no case for. The result decides which requests can cancel each
 * other, whether a failure is handled as awaited, and whether the answer goes through
 * `unlessLeft`.
 */
const opensScreen = (flow?: account.ProfileInfoFlow) =>
  flow !== undefined && flow !== ProfileInfoFlow.LOAD && flow !== ProfileInfoFlow.PROFILE;

/**
 * Gives a list so that the caller can spread it behind the success action. A flow without a case
 * adds nothing.
 */
function openScreenOf(flow: account.ProfileInfoFlow | undefined, { nav }: Pick<RootState, 'nav'>): AppAction[] {
  switch (flow) {
    case ProfileInfoFlow.EDIT_PROFILE:
      return [open('EditPersonalInfo')];
    case ProfileInfoFlow.EDIT_PREFERENCE: {
      // With no current route the optional chaining gives undefined, which is not the menu, so
      // `showMenuPageAction` is taken then as well.
      const page = 'AccountSettingsAndPreferences';
      // Whoever comes by a link goes back to the menu, too.
      return [getCurrentRoute(nav)?.routeName === 'ApplicationMenu' ? open(page) : showMenuPageAction(page)];
    }
    case ProfileInfoFlow.ASSOCIATE_DEEP_LINK:
      return [open('EditPersonalInfo', { navigateFrom: 'deepLink' })];
    default:
      return [];
  }
}

export const createGetCustomerAccountEpic =
  (getCustomerAccount: typeof service.getCustomerAccount): Epic =>
  (on, getState) => {
    function load(wish: ActionOf<typeof account.GET_CUSTOMER_ACCOUNT>): Observable<AppAction> {
      const { flow } = wish;
      const isAwaited = opensScreen(flow);
      // The request is handed over as a function, not as a stream already made, so that each call
      // of it asks the service anew. The two save actions are named because a save changes the
      // very data that is being loaded.
      const answer = loadPast(
        on,
        [account.UPDATE_CUSTOMER_ACCOUNT_SUCCESS, account.UPDATE_ACCOUNT_PREFERENCES_SUCCESS],
        () =>
          getCustomerAccount().pipe(
            mergeMap(reply => {
              // Comes before any tracking or action. If it throws, `mergeMap` turns that into a
              // stream error, and the `catchError` below handles it like a failed request.
              const known = account.requireAccount(reply);
              if (flow === ProfileInfoFlow.EDIT_PROFILE) trackVerification(known);
              // The state is read here, after the reply, so the menu check sees the route of this
              // moment and not that of the request. The account goes out before the screen opens.
              return [account.getCustomerAccountSuccessAction(known), ...openScreenOf(flow, getState())];
            }),
            catchError(error => {
              trackEditPersonalInfoFailure();
              const toFailure = account.getCustomerAccountFailureAction;
              // The mere presence of the key counts, not its value.
              return 'isUnseen' in wish
                ? failOnPage(error, toFailure)
                : epicFailureActionErrorHandler(error, toFailure, { isAwaited, hasBanner: false });
            }),
          ),
      );
      return isAwaited ? answer.pipe(unlessLeft(on)) : answer;
    }

    // `alike` is the stream of one of two groups, quiet or screen-opening. `switchMap` inside a
    // group lets a newer request replace an older one of the same kind, while `mergeMap` outside
    // keeps both groups running. So a second EDIT_PROFILE request cancels the first, but a LOAD in
    // between leaves it alone.
    return on(account.GET_CUSTOMER_ACCOUNT).pipe(
      // A load by the app itself must not cancel one that is to open a page.
      groupBy(({ flow }) => opensScreen(flow)),
      mergeMap(alike => alike.pipe(switchMap(load))),
    );
  };

export const createDeleteCustomerAccountEpic =
  (deleteCustomerAccount: typeof service.deleteCustomerAccount): Epic =>
  on =>
    on(account.DELETE_CUSTOMER_ACCOUNT).pipe(
      switchMap(() =>
        deleteCustomerAccount().pipe(
          mergeMap(() => {
            // These calls are made before the two actions go out, as the array is emitted only
            // once this function has returned.
            reportSignOut('account-deleted', 'createDeleteCustomerAccountEpic');
            // Nobody waits for this promise, so a failed reset can't hold up the sign-out. Without
            // the `catch` its rejection would go unhandled.
            resetLocalAnalytics().catch(() => {});
            forgetRedeemedOffers();
            clearUserInfo();
            return [account.deleteCustomerAccountSuccessAction(), logoutSuccessAction()];
          }),
          catchError(error => {
            // If the account is still there, the next write keeps them again.
            if (isUndecided(validateErrorWrapper(error))) forgetRedeemedOffers();
            // The user info is not cleared on this path, since a failed answer alone doesn't prove
            // that the account is gone.
            return epicFailureActionErrorHandler(error, account.deleteCustomerAccountFailureAction, {
              isAwaited: true,
              // Where the answer got lost, a session that has ended with its account signs the customer out.
              look: checkAuthStatusAction(),
            });
          }),
        ),
      ),
    );

/** Where nobody answered the change may be saved all the same: the account itself tells, and Home greets by name. */
const afterFailure = {
  isAwaited: true,
  hasBanner: true,
  look: [account.getCustomerAccountAction(), loadCustomerHomeAction()],
};

/**
 * `withLatestFrom` lets nothing through until its other stream has emitted. Where nothing is to be
 * closed, this gives an empty list at once; a stream that stayed silent would swallow the success
 * actions.
 */
const closesNothing = of<readonly AppAction[]>([]);

/** What both kinds of saving end with, the question last, so that it stands above what is left. */
const finish =
  (on: On, getState: () => RootState, { closes, shouldLoadCustomerAccount, question }: account.AfterSave) =>
  (saved: Observable<readonly AppAction[]>) =>
    saved.pipe(
      withLatestFrom(closes ? closeVisit(on, getState, closes) : closesNothing),
      mergeMap(([told, close]) => [
        ...told,
        ...(shouldLoadCustomerAccount ? [unseen(account.getCustomerAccountAction())] : []),
        ...close,
        ...(question ? [openAgeVerifyConfirmationModalAction(question)] : []),
      ]),
    );

/**
 * A newer change unsubscribes from the answer to an older one, whose result actions are then not
 * emitted. With a reload wanted, nothing to close and a question given, one save emits four
 * actions in this order: success, Home load, unseen account load, question.
 */
export const createUpdateCustomerAccountEpic =
  (updateCustomerAccount: typeof service.updateCustomerAccount): Epic =>
  (on, getState) =>
    on(account.UPDATE_CUSTOMER_ACCOUNT).pipe(
      switchMap(({ customerProps, after }) =>
        updateCustomerAccount(customerProps).pipe(
          map(() => [account.updateCustomerAccountSuccessAction(customerProps), loadCustomerHomeAction()]),
          finish(on, getState, after),
          catchError(error =>
            epicFailureActionErrorHandler(error, account.updateCustomerAccountFailureAction, afterFailure),
          ),
        ),
      ),
    );

/**
 * The service gets the update converted by `toCustomerProps`, while the success action carries it
 * as it was given. Home is loaded again only where `after` asks for it, unlike after a save of the
 * account. The open route is looked up when the save fails, not when it starts.
 */
export const createUpdateAccountPreferencesEpic =
  (updateCustomerAccount: typeof service.updateCustomerAccount): Epic =>
  (on, getState) =>
    inTurn(on, account.UPDATE_ACCOUNT_PREFERENCES, ({ update, after }) =>
      updateCustomerAccount(toCustomerProps(update)).pipe(
        map(() => [
          account.updateAccountPreferencesSuccessAction(update),
          ...(after.shouldLoadCustomerHome ? [loadCustomerHomeAction()] : []),
        ]),
        finish(on, getState, after),
        catchError(error =>
          epicFailureActionErrorHandler(error, account.updateAccountPreferencesFailureAction, {
            ...afterFailure,
            // Home has a card for one of them, and no banner.
            hasBanner: isRouteOpen(getState().nav, 'AccountSettingsAndPreferences'),
          }),
        ),
      ),
    );

/**
 * The error is cleared first, and only then does the app go back. Without `closes` the customer
 * stays on the page.
 */
export const createClearProfileErrorEpic = (): Epic => on =>
  on(account.CLEAR_PROFILE_ERROR).pipe(
    mergeMap(({ closes }) => [account.clearProfileErrorSuccessAction(), ...(closes ? [backAction(closes)] : [])]),
  );
