import { concat, exhaustMap, type Observable, takeUntil } from 'rxjs';
import { type ApiError, ErrorDisplayType, validateErrorWrapper } from '#/foundation/errors';
import type { ActionOf, ActionType, AppAction } from '#/state/actions';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type ConfirmAction, epicFailureActionErrorHandler } from '#/state/epics/failure';
import { lookAgain } from '#/state/epics/lookAgain';
import type { On } from '#/state/epics/runner';

/**
 * While one change is on its way, another of its kind is not taken, so that a double tap changes nothing twice. A sign-out
 * ends it: the next customer must not wait for it.
 */
export const oneAtATime = <Type extends ActionType>(
  on: On,
  type: Type,
  run: (action: ActionOf<Type>) => Observable<AppAction>,
): Observable<AppAction> => on(type).pipe(exhaustMap(action => run(action).pipe(takeUntil(on(LOGOUT_SUCCESS)))));

type FailureAction = (record: ApiError) => AppAction;

/** Silent failures are those of the connection: what was sent may have arrived. */
const isUncertain = ({ displayType }: ApiError) => displayType === ErrorDisplayType.IGNORE;

const uncertainAdd = {
  displayType: ErrorDisplayType.CUSTOM_DIALOG,
  title: 'Is It in Your Bag?',
  messageDescription:
    'The connection broke off before the store answered. Please check your bag before you add it again.',
} as const;

/** A customer who isn't told adds the same item twice. The count on the bag is asked for anew. */
export function failAdd(error: unknown, failureAction: FailureAction, confirmAction?: ConfirmAction) {
  const record = validateErrorWrapper(error);
  const told = isUncertain(record)
    ? { ...record, ...uncertainAdd }
    : { ...record, displayType: record.displayType || ErrorDisplayType.CUSTOM_DIALOG };
  return concat(
    epicFailureActionErrorHandler(told, failureAction, { confirmAction }),
    lookAgain(record, loadCustomerHomeAction()),
  );
}

/** Only the gateway knows what the bag holds after a change that failed. */
export const failChange = (error: unknown, failureAction: FailureAction): Observable<AppAction> =>
  concat(
    epicFailureActionErrorHandler(error, failureAction, { isAwaited: true }),
    lookAgain(validateErrorWrapper(error), loadCustomerHomeAction(), loadBagDetailsAction(true)),
  );
