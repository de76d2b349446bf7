import { concat, type Observable } from 'rxjs';
import { type ApiError, dialogError, ErrorDisplayType, validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import type { Deed } from '#/state/actions/app/modal';
import { loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import { epicFailureActionErrorHandler, nameMissingAnswer } from '#/state/epics/failure';
import { lookAgain } from '#/state/epics/lookAgain';
import { mayBeDone } from '#/state/services/api/lostAnswers';
import type { RootState } from '#/state/storeRef';

type FailureAction = (record: ApiError) => AppAction;

/** A failure that is meant to pass in silence comes from the connection, too: the item may have arrived. */
const isUncertain = (record: ApiError) => record.displayType === ErrorDisplayType.IGNORE || mayBeDone(record);

const uncertainAdd = dialogError(
  'Is It in Your Bag?',
  'We haven’t heard whether it got there. Please check your bag before you add it again.',
);

/** A customer who isn't told adds the same item twice. The count on the bag is asked for anew. */
export function failAdd(error: unknown, failureAction: FailureAction, confirmAction?: Deed) {
  const record = validateErrorWrapper(error);
  const told = isUncertain(record) ? { ...uncertainAdd, error: record.error } : record;
  return concat(
    epicFailureActionErrorHandler(told, failureAction, { isAwaited: true, confirmAction }),
    lookAgain(record, loadCustomerHomeAction()),
  );
}

/** Once a thing is in the bag, it is forgotten how it was chosen. What the customer has opened since stays as it is. */
export function clearLater(getState: () => RootState, ...clearing: readonly AppAction[]) {
  const before = getState();
  return () => {
    const { item, comboDetails } = getState();
    return item === before.item && comboDetails === before.comboDetails ? clearing : [];
  };
}

/** Only the gateway knows what the bag holds after a change that failed. */
export const failChange = (error: unknown, failureAction: FailureAction): Observable<AppAction> =>
  concat(
    epicFailureActionErrorHandler(nameMissingAnswer(error), failureAction, { isAwaited: true }),
    lookAgain(validateErrorWrapper(error), loadCustomerHomeAction(), loadBagDetailsAction(true)),
  );
