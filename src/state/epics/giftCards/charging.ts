/*
 * Runs the actions that charge for gift cards, and turns their failures into actions for the page.
 * A charge and a later check of it go through the same `run`, which is handed either `chargeOnce`
 * or `checkCharge` to settle with. When the outcome stays unknown, `failCharge` offers a dialog
 * whose button sends the check, and so leads back into `onCharge`.
 */
import { concat, exhaustMap, filter, map, merge, type Observable, of, takeUntil } from 'rxjs';
import { type ApiError, ErrorDisplayType, validateErrorWrapper } from '#/foundation/errors';
import type { ActionOf, AppAction } from '#/state/actions';
import { CHECK_GIFT_CARD_CHARGE, type ChargeAction, checkChargeAction } from '#/state/actions/giftCards/charge';
import { loadingModalOpenAction } from '#/state/actions/giftCards/virtualGiftCard';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { epicFailureActionErrorHandler, errorModalOpenAction } from '#/state/epics/failure';
import type { On } from '#/state/epics/runner';
import { behindDialog } from '#/state/epics/whileAway';
import type { RootState } from '#/state/storeRef';
import { chargeOnce, checkCharge, uncertainError } from './chargeOutcome';

/** Behind the loading dialog, one of a kind at a time: the second press of a customer in a hurry charges nothing. */
export function onCharge<Type extends ChargeAction['type']>(
  on: On,
  getState: () => RootState,
  type: Type,
  run: (charge: ActionOf<Type>, settle: typeof chargeOnce) => Observable<AppAction>,
): Observable<AppAction> {
  const isMeant = (charge: AppAction): charge is ActionOf<Type> => charge.type === type;
  const openDialog = (): AppAction => loadingModalOpenAction(true);
  // This builds the charge but doesn't start it: nothing is sent until exhaustMap subscribes, so a
  // press that it ignores costs nothing.
  const charges = on(type).pipe(map(charge => run(charge, chargeOnce).pipe(behindDialog(on, getState, openDialog))));
  const checks = on(CHECK_GIFT_CARD_CHARGE).pipe(
    map(({ charge }) => charge),
    filter(isMeant),
    map(charge => concat(of(openDialog()), run(charge, checkCharge).pipe(behindDialog(on, getState, openDialog)))),
  );
  // Merged before exhaustMap, charges and checks share one lock, and a check can't run beside a
  // charge of the same type. The takeUntil sits inside, so a logout ends the running charge while
  // the epic goes on listening.
  return merge(charges, checks).pipe(exhaustMap(end => end.pipe(takeUntil(on(LOGOUT_SUCCESS)))));
}

/** The server closes the loading dialog with this one, and leaves the rest to the page. */
const CLOSES_DIALOG = 'RE010';

/** Who has pressed to pay hears of the end, whatever it is. */
function inSight(failure: unknown): ApiError {
  const error = validateErrorWrapper(failure);
  // Comes before the general rule, which would otherwise turn this error into a dialog.
  if (error.error === CLOSES_DIALOG) return { ...error, displayType: ErrorDisplayType.BANNER };
  return error.displayType === ErrorDisplayType.BANNER
    ? error
    : { ...error, displayType: ErrorDisplayType.CUSTOM_DIALOG };
}

export function failCharge(
  failure: unknown,
  charge: ChargeAction,
  failureAction: (error: ApiError) => AppAction,
): Observable<AppAction> {
  // Compared by identity, so this must see the failure as it was thrown, before `inSight` has made
  // another object of it.
  if (failure === uncertainError) {
    const confirm = { confirmText: 'Check Again', confirmAction: checkChargeAction(charge), hasDismissButton: true };
    return of(
      failureAction(uncertainError),
      errorModalOpenAction({ error: failure, ...confirm, shouldShowErrorCode: false }),
    );
  }
  return epicFailureActionErrorHandler(inSight(failure), failureAction);
}
