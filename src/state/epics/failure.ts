import { from, type Observable } from 'rxjs';
import { getErrorMessage } from '#/foundation/errorMessages';
import { type ApiError, ErrorDisplayType, validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { type Deed, dismissModalAction, openModalAction } from '#/state/actions/app/modal';
import { isConnectionLost } from '#/state/services/api/failures';

/** What follows once the dialog has closed through its button. */
export type ConfirmAction = Deed;

type ErrorModalOptions = {
  error: unknown;
  confirmText?: string;
  confirmAction?: ConfirmAction;
  hasDismissButton?: boolean;
  shouldShowErrorCode?: boolean;
  disableAndroidHardwarePress?: boolean;
};

export function errorModalOpenAction({
  error,
  confirmText,
  confirmAction,
  hasDismissButton = false,
  shouldShowErrorCode = true,
  disableAndroidHardwarePress,
}: ErrorModalOptions) {
  const record = validateErrorWrapper(error);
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
    { hasDismissButton },
  );
}

/** How nearly every epic ends a failure: with its own failure action, and what the record wants the customer to see. */
export function epicFailureActionErrorHandler(
  error: unknown,
  failureAction: (record: ApiError) => AppAction,
  confirmText = 'OK',
  confirmAction?: ConfirmAction,
  hasDismissButton = false,
): Observable<AppAction> {
  const record = validateErrorWrapper(error);
  const failed = failureAction(record);
  switch (record.displayType) {
    case ErrorDisplayType.CUSTOM_DIALOG:
      return from([failed, errorModalOpenAction({ error: record, confirmText, confirmAction, hasDismissButton })]);
    case ErrorDisplayType.BANNER:
      return from([dismissModalAction(), failed]);
    default:
      return from([failed]);
  }
}

/**
 * For what a customer has asked for and waits for: it doesn't fail in silence, though it may work at the next try. Only
 * the server itself may wish for silence.
 */
export function wishFailureHandler(
  error: unknown,
  failureAction: (record: ApiError) => AppAction,
  confirmAction?: ConfirmAction,
) {
  const record = validateErrorWrapper(error);
  const isSilent = !record.displayType || isConnectionLost(record);
  const told = isSilent ? { ...record, displayType: ErrorDisplayType.CUSTOM_DIALOG } : record;
  return epicFailureActionErrorHandler(told, failureAction, 'OK', confirmAction);
}

/** For pages that have no place for a banner. */
export function dialogFailureHandler(
  error: unknown,
  failureAction: (record: ApiError) => AppAction,
  confirmAction?: ConfirmAction,
) {
  const record = validateErrorWrapper(error);
  const isBanner = record.displayType === ErrorDisplayType.BANNER;
  const told = isBanner ? { ...record, displayType: ErrorDisplayType.CUSTOM_DIALOG } : record;
  return wishFailureHandler(told, failureAction, confirmAction);
}
