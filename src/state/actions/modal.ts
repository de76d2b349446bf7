// One dialog and one bottom sheet can be open at a time. Closing is the way forward, dismissing the way out: each has its
// own operation of the dialog that follows it.

export const OPEN_MODAL = 'OPEN_MODAL';
export const CLOSE_MODAL = 'CLOSE_MODAL';
export const DISMISS_MODAL = 'DISMISS_MODAL';
export const CALLBACK_MODAL = 'CALLBACK_MODAL';
export const SET_FINGERPRINT_CANCELED = 'SET_FINGERPRINT_CANCELED';
export const ANALYTIC_SUCCESS_ACTION = 'ANALYTIC_SUCCESS_ACTION';
export const ANALYTIC_RESET_ACTION = 'ANALYTIC_RESET_ACTION';
export const OPEN_ACTION_SHEET_MODAL = 'OPEN_ACTION_SHEET_MODAL';
export const CLOSE_ACTION_SHEET_MODAL = 'CLOSE_ACTION_SHEET_MODAL';
export const DISMISS_ACTION_SHEET_MODAL = 'DISMISS_ACTION_SHEET_MODAL';

/** What the shown dialog or sheet is handed, functions and actions among it. */
export type ModalProps = Readonly<Record<string, unknown>>;

export type ModalConfig = {
  hasBlurredBackground?: boolean;
  hasDismissButton?: boolean;
  /** Dialogs only: the hardware back button dismisses. */
  closeWithBackButton?: boolean;
  /** Sheets only: a tap beside the sheet dismisses. */
  closeWithModalTouch?: boolean;
};

export const openModalAction = (modalName: string, modalProps?: ModalProps | null, modalConfig?: ModalConfig) =>
  ({ type: OPEN_MODAL, modalName, modalProps, modalConfig }) as const;
export const closeModalAction = () => ({ type: CLOSE_MODAL }) as const;
export const dismissModalAction = () => ({ type: DISMISS_MODAL }) as const;
export const callbackModalAction = (callback: unknown) => ({ type: CALLBACK_MODAL, callback }) as const;
export const setFingerPrintCanceledAction = (userCanceled: boolean) =>
  ({ type: SET_FINGERPRINT_CANCELED, userCanceled }) as const;

/** A dialog that confirmed an added gift card has closed; the pickup schedule notes it once and resets it. */
export const analyticSuccessAction = () => ({ type: ANALYTIC_SUCCESS_ACTION }) as const;
export const analyticResetAction = () => ({ type: ANALYTIC_RESET_ACTION }) as const;

export const OpenActionSheetModalAction = (
  actionSheetModalName: string,
  actionSheetModalProps?: ModalProps | null,
  actionSheetModalConfig?: ModalConfig,
) => ({ type: OPEN_ACTION_SHEET_MODAL, actionSheetModalName, actionSheetModalProps, actionSheetModalConfig }) as const;
export const closeActionSheetModalAction = () => ({ type: CLOSE_ACTION_SHEET_MODAL }) as const;
export const dismissActionSheetModalAction = () => ({ type: DISMISS_ACTION_SHEET_MODAL }) as const;
