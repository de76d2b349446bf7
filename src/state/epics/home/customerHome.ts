/*
 * Loads the customer's Home, keeps an encrypted copy on the device and uncovers the app half a
 * second after a reply or a failure. A usable reply begins the analytics if the session hasn't
 * started, is stored, and then becomes the success action, the favourites load if asked for, and
 * the session start. A 204 answer or a failed request ends in a report and a failure action
 * instead.
 */
import { catchError, mergeMap, of, switchMap } from 'rxjs';
import { DelayValue, PlainLocalStorage } from '#/foundation/constants';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ServerApiErrorStatusCode, unreadableReply, validateErrorWrapper } from '#/foundation/errors';
import { setDataLocallyEncrypted } from '#/foundation/localStorage';
import { setUserProperties } from '#/platform/phoneAnalytics';
import { hideStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import {
  type CustomerHomeReply,
  LOAD_CUSTOMER_HOME,
  loadCustomerHomeFailureAction,
  loadCustomerHomeSuccessAction,
  loadRecentAndFavoriteMenuItemsAction,
} from '#/state/actions/home/customerHome';
import { appSessionStartAction } from '#/state/actions/session/session';
import { trackSessionStartEvent } from '#/state/analytics/analytics';
import { HOME_SCREEN } from '#/state/analytics/vocabulary';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import type { getCustomerHome } from '#/state/services/home/customerHome';
import { getDispatch } from '#/state/storeRef';

/** Home needs a moment to draw what has come. */
const uncoverHome = () => setTimeout(() => getDispatch()(hideStartUpAnimationAction()), DelayValue.HALF_SECOND);

const report = (message: string, caughtIn: string) => captureException(new Error(message), { extra: { caughtIn } });

/** The first home of a sign-in is where its analytics begin. */
function startAnalytics(altCustomerId: string, distilApiToken: string | null) {
  if (!distilApiToken) report('INVALID_EMPTY_DISTIL_TOKEN', 'LoadCustomerHomeAction');
  // Nobody waits for the user property, and its rejection is swallowed, so trouble with analytics
  // neither holds up the event below nor disturbs the load.
  setUserProperties({ altCustomerId }).catch(() => {});
  trackSessionStartEvent('user_authenticated', { altCustomerId, app_screen_view: HOME_SCREEN });
}

function keep(reply: CustomerHomeReply) {
  if (reply.rewardsCardNumber) {
    captureSentryBreadcrumb('async_action_createLoadCustomerHomeEpic', APPLICATION_ACTION);
  }
  // Not awaited, so the success action doesn't wait for the write.
  setDataLocallyEncrypted(PlainLocalStorage.LOCAL_HOME_DATA, JSON.stringify(reply));
}

export const createLoadCustomerHomeEpic =
  (getHome: typeof getCustomerHome): Epic =>
  (on, getState) =>
    on(LOAD_CUSTOMER_HOME).pipe(
      switchMap(({ shouldUpdateRecentFavorites }) => {
        // Read when the load begins. If a second load overtakes the first, switchMap drops the
        // first with its reply, so the session hasn't started yet and the second begins the
        // analytics in its place.
        const { didSessionStart, distilApiToken } = getState().session;
        return getHome().pipe(
          mergeMap(reply => {
            // No customer at all: what is shown, and kept for the next start, is better.
            if (reply.httpStatus === ServerApiErrorStatusCode.API_204_Code) throw unreadableReply;
            // A missing id is reported but doesn't stop the reply, which is kept and shown like
            // any other.
            const altCustomerId = reply.altCustomerId ?? '';
            if (!altCustomerId) report('ALTID_IS_NULL_OR_UNDEFINED', 'trackSessionStartEvent');
            if (!didSessionStart) startAnalytics(altCustomerId, distilApiToken);
            keep(reply);
            uncoverHome();
            return [
              loadCustomerHomeSuccessAction(reply),
              ...(shouldUpdateRecentFavorites ? [loadRecentAndFavoriteMenuItemsAction()] : []),
              appSessionStartAction(),
            ];
          }),
          catchError(error => {
            // Needed here too, or this epic would leave the start-up animation running after a
            // failure.
            uncoverHome();
            reportFailure(error, 'createLoadCustomerHomeEpic()');
            // The error becomes an action inside switchMap, so the outer stream lives on and the
            // next load is still heard.
            return of(loadCustomerHomeFailureAction(validateErrorWrapper(error)));
          }),
        );
      }),
    );
