// One dialog and one bottom sheet can be open at a time. Closing is the way forward, dismissing the way out: each has its
// own operation of the dialog that follows it.

import type { Action } from 'redux';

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

/**
 * What an opener asks a dialog to do: an action to dispatch, or a function to call. Of actions it knows no more than that they
 * are some, since the type of them all counts the opening of dialogs in.
 */
export type Deed = Action<string> | (() => void) | null;

/** Every dialog, and every bottom sheet, with what its opener hands over. Each table of them enters its own here. */
// biome-ignore lint/suspicious/noEmptyInterface: the tables fill it
export interface Dialogs {}
// biome-ignore lint/suspicious/noEmptyInterface: the tables fill it
export interface Sheets {}

/** What the component of a dialog is handed by its opener. */
export type HandedTo<Dialog> = Dialog extends (props: infer Props) => unknown ? Omit<Props, 'ref'> : never;

/** A dialog that needs nothing is opened by its name alone. */
type Handing<Props> = object extends Props
  ? [props?: Props | null, config?: ModalConfig]
  : [props: Props, config?: ModalConfig];

export type ModalConfig = {
  hasBlurredBackground?: boolean;
  hasDismissButton?: boolean;
  /** Dialogs only: the hardware back button dismisses. */
  closeWithBackButton?: boolean;
  /** An outcome that is about the offline pages, and doesn't wait until the network is back. */
  isForOffline?: boolean;
  /** Sheets only: a tap beside the sheet dismisses. */
  closeWithModalTouch?: boolean;
};

export type OpenModalAction = {
  type: typeof OPEN_MODAL;
  modalName: keyof Dialogs;
  modalProps?: object | null;
  modalConfig?: ModalConfig;
};
export type OpenSheetAction = {
  type: typeof OPEN_ACTION_SHEET_MODAL;
  actionSheetModalName: keyof Sheets;
  actionSheetModalProps?: object | null;
  actionSheetModalConfig?: ModalConfig;
};

export const openModalAction = <Name extends keyof Dialogs>(
  modalName: Name,
  ...[modalProps, modalConfig]: Handing<Dialogs[Name]>
): OpenModalAction => ({ type: OPEN_MODAL, modalName, modalProps, modalConfig });
export const closeModalAction = () => ({ type: CLOSE_MODAL }) as const;
export const dismissModalAction = () => ({ type: DISMISS_MODAL }) as const;
export const callbackModalAction = (callback: unknown) => ({ type: CALLBACK_MODAL, callback }) as const;
export const setFingerPrintCanceledAction = (userCanceled: boolean) =>
  ({ type: SET_FINGERPRINT_CANCELED, userCanceled }) as const;

/** A dialog that confirmed an added gift card has closed; the pickup schedule notes it once and resets it. */
export const analyticSuccessAction = () => ({ type: ANALYTIC_SUCCESS_ACTION }) as const;
export const analyticResetAction = () => ({ type: ANALYTIC_RESET_ACTION }) as const;

export const OpenActionSheetModalAction = <Name extends keyof Sheets>(
  actionSheetModalName: Name,
  ...[actionSheetModalProps, actionSheetModalConfig]: Handing<Sheets[Name]>
): OpenSheetAction => ({
  type: OPEN_ACTION_SHEET_MODAL,
  actionSheetModalName,
  actionSheetModalProps,
  actionSheetModalConfig,
});
export const closeActionSheetModalAction = () => ({ type: CLOSE_ACTION_SHEET_MODAL }) as const;
export const dismissActionSheetModalAction = () => ({ type: DISMISS_ACTION_SHEET_MODAL }) as const;
