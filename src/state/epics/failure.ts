import { concat, from, type Observable, of } from 'rxjs';
import { getErrorMessage } from '#/foundation/errorMessages';
import { type ApiError, ErrorDisplayType, validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { type Deed, dismissModalAction, openModalAction } from '#/state/actions/app/modal';
import { isUnread } from '#/state/reducers/app/modal';
import { CONNECTIVITY_TEXT } from '#/state/services/api/failures';
import { isUnanswered, isUndecided } from '#/state/services/api/lostAnswers';
import { getStoreState } from '#/state/storeRef';
import { lookAgain } from './lookAgain';

type ErrorModalOptions = {
  error: unknown;
  confirmText?: string;
  /** What follows once the dialog has closed through its button. */
  confirmAction?: Deed;
  hasDismissButton?: boolean;
  shouldShowErrorCode?: boolean;
  disableAndroidHardwarePress?: boolean;
  isForOffline?: boolean;
};

/** For a customer who waits, in place of a text that nobody should read. */
const breakSilence = (record: ApiError) =>
  isUnanswered(record)
    ? { title: 'No Answer', messageDescription: getErrorMessage('noConnection') }
    : { messageDescription: getErrorMessage('ourFault') };

export function errorModalOpenAction({
  error,
  confirmText,
  confirmAction,
  hasDismissButton = false,
  shouldShowErrorCode = true,
  disableAndroidHardwarePress,
  isForOffline,
}: ErrorModalOptions) {
  const given = validateErrorWrapper(error);
  const record = given.messageDescription === CONNECTIVITY_TEXT ? { ...given, ...breakSilence(given) } : given;
  return openModalAction(
    'ERROR_MODAL',
    {
      title: record.title ?? 'Something Went Wrong',
      description: record.messageDescription ?? getErrorMessage('generic'),
      errorCode: shouldShowErrorCode ? record.error : undefined,
      confirmText,
      confirmAction,
      disableAndroidHardwarePress,
    },
    { hasDismissButton, isForOffline },
  );
}

type FailureOptions = {
  confirmText?: string;
  confirmAction?: Deed;
  hasDismissButton?: boolean;
  /**
   * The customer has asked for it and waits, so it doesn't fail in silence, though the next try may work. Only the server itself
   * may ask for silence.
   */
  isAwaited?: boolean;
  /** The page shows the failure in a banner where the server asks for one. Otherwise a dialog tells who waits. */
  hasBanner?: boolean;
  /** What to load if the answer is lost, to show whether the wish was done all the same. */
  look?: AppAction | readonly AppAction[];
};

function findDisplay(record: ApiError, { isAwaited = false, hasBanner = !isAwaited }: FailureOptions) {
  const isOurWord = !record.displayType || isUndecided(record);
  // The server knows a takeover, too, and no page does.
  const isForNoPage = record.displayType === ErrorDisplayType.TAKEOVER;
  if (isAwaited && (isOurWord || isForNoPage)) return ErrorDisplayType.CUSTOM_DIALOG;
  if (!hasBanner && record.displayType === ErrorDisplayType.BANNER) return ErrorDisplayType.CUSTOM_DIALOG;
  return record.displayType;
}

/** Takes a sign of work from the page beneath. Taken away, a question would count as answered with no. */
export function clearView(): AppAction[] {
  const modal = getStoreState()?.modal;
  return modal && isUnread(modal) ? [] : [dismissModalAction()];
}

function tell(error: ApiError, failed: AppAction, options: FailureOptions) {
  const { confirmText = 'OK', confirmAction, hasDismissButton } = options;
  switch (error.displayType) {
    case ErrorDisplayType.CUSTOM_DIALOG:
      return [failed, errorModalOpenAction({ error, confirmText, confirmAction, hasDismissButton })];
    case ErrorDisplayType.BANNER:
      return [...clearView(), failed];
    default:
      return [failed];
  }
}

/** For a page that says itself what failed, with a way to try again: a dialog over it would say the same twice. */
export const failOnPage = (error: unknown, failureAction: (record: ApiError) => AppAction): Observable<AppAction> =>
  of(failureAction(validateErrorWrapper(error)));

/** For a wish without an answer, which may have been done all the same. */
const noAnswer = {
  title: 'No Answer',
  messageDescription: 'We haven’t heard whether it worked. Please look how it stands before you try again.',
};

/** Of a wish whose outcome nobody has told: it may be done, so "try again" would be wrong. */
export function nameMissingAnswer(error: unknown): ApiError {
  const record = validateErrorWrapper(error);
  return isUndecided(record) ? { ...record, ...noAnswer } : record;
}

/** How nearly every epic ends a failure: with its own failure action, and what the record wants the customer to see. */
export function epicFailureActionErrorHandler(
  error: unknown,
  failureAction: (record: ApiError) => AppAction,
  options: FailureOptions = {},
): Observable<AppAction> {
  const given = validateErrorWrapper(error);
  const displayType = findDisplay(given, options);
  const isBrokenSilence = given.displayType === ErrorDisplayType.IGNORE && displayType !== given.displayType;
  const look = isUndecided(given) ? options.look : undefined;
  const words = look ? noAnswer : isBrokenSilence && !given.title && breakSilence(given);
  const record = { ...given, ...words, displayType };
  const told = tell(record, failureAction(record), options);
  return look ? concat(from(told), lookAgain(record, ...[look].flat())) : from(told);
}
