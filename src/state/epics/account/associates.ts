/*
 * Looks up whether the customer is linked as an associate, and links one who fills in the form.
 * The lookup's reply chooses the next screen, while a successful link leads back to the personal
 * information. When the answer to a link request is lost, the lookup is used a second time to
 * learn whether the link was made. Failures are caught inside `switchMap`, so the epics go on
 * listening for the next action.
 */
import { catchError, map, mergeMap, switchMap, throwError } from 'rxjs';
import { ASSOCIATE_ACCOUNT_LINKED } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import { navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import * as associates from '#/state/actions/account/associates';
import {
  trackWhenRuvoAssociatesConfirmIdentityFormError,
  trackWhenRuvoAssociatesConfirmIdentityFormSubmit,
} from '#/state/analytics/account';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { unlessLeft } from '#/state/epics/visit';
import type * as service from '#/state/services/account/associates';
import { isUndecided } from '#/state/services/api/lostAnswers';

const ACTIVE = 'active';

/**
 * Without a link the form opens. With a link and a status the status screen opens, and it shows
 * the associate as active for exactly 'active'. With a link but no status nothing opens, and just
 * the success action remains.
 */
function openScreenOf({ linked, associateStatus }: associates.AssociateStatusReply): AppAction[] {
  if (!linked) return [navigateAction(to('LinkAssociateAccount'))];
  if (!associateStatus) return [];
  return [navigateAction(to('AssociateAccountStatus', { isAssociateAccountStatusActive: associateStatus === ACTIVE }))];
}

export const createGetAssociateStatusEpic =
  (getAssociateStatus: typeof service.getAssociateStatus): Epic =>
  on =>
    on(associates.GET_ASSOCIATE_STATUS).pipe(
      switchMap(() =>
        getAssociateStatus().pipe(
          mergeMap(reply => [associates.getAssociateStatusSuccessAction(reply), ...openScreenOf(reply)]),
          catchError(error =>
            epicFailureActionErrorHandler(error, associates.getAssociateStatusFailureAction, {
              isAwaited: true,
            }),
          ),
          unlessLeft(on),
        ),
      ),
    );

/** Leads back to the personal information, which tells of the success. An answer without a status says that it is done. */
function returnToProfile({ status }: associates.LinkAssociateReply) {
  // The reply is lowered before the comparison, so its capitals don't matter. Another status still
  // leads back, but with false.
  const isAssociatedAccountLinked = !status || status.toLowerCase() === ASSOCIATE_ACCOUNT_LINKED;
  return navigateAction(to('EditPersonalInfo', { isAssociatedAccountLinked }));
}

/** Where nobody answered, the chain may count the customer among its people all the same: it is asked. */
const askWhetherLinked = (error: unknown, getAssociateStatus: typeof service.getAssociateStatus) =>
  isUndecided(validateErrorWrapper(error))
    ? getAssociateStatus().pipe(
        catchError(() => throwError(() => error)),
        map(({ linked }): associates.LinkAssociateReply => {
          // Throws the error of the link request, not a new one, so that the customer hears of the
          // failure that started this.
          if (!linked) throw error;
          return { status: ASSOCIATE_ACCOUNT_LINKED };
        }),
      )
    : throwError(() => error);

/**
 * The first `catchError` has to stand before `mergeMap`: a lost answer that turns out to be a link
 * then runs through the same success steps as a direct one. What it rethrows skips them and
 * reaches the second `catchError`, which records the error and shows it.
 */
export const createLinkAssociateEpic =
  (linkAssociate: typeof service.linkAssociate, getAssociateStatus: typeof service.getAssociateStatus): Epic =>
  on =>
    on(associates.LINK_ASSOCIATE_ACCOUNT).pipe(
      switchMap(({ associateId, lastName, dateOfBirth }) =>
        linkAssociate(associateId, lastName, dateOfBirth).pipe(
          catchError(error => askWhetherLinked(error, getAssociateStatus)),
          mergeMap(reply => {
            // Recorded here and not when the form is sent, so it counts links that are confirmed.
            trackWhenRuvoAssociatesConfirmIdentityFormSubmit();
            return [associates.linkAssociateAccountSuccessAction(reply), returnToProfile(reply)];
          }),
          catchError(error => {
            trackWhenRuvoAssociatesConfirmIdentityFormError(validateErrorWrapper(error));
            return epicFailureActionErrorHandler(error, associates.linkAssociateAccountFailureAction, {
              isAwaited: true,
              hasBanner: true,
            });
          }),
        ),
      ),
    );
