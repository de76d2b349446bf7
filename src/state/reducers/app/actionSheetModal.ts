import { NAVIGATE } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import {
  CLOSE_ACTION_SHEET_MODAL,
  DISMISS_ACTION_SHEET_MODAL,
  type ModalConfig,
  OPEN_ACTION_SHEET_MODAL,
} from '#/state/actions/app/modal';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { withDefaults } from './modalConfig';

type ActionSheetModalState = {
  isActive: boolean;
  /** By closing or dismissing it. A lost network and a sign-out take a sheet away, and nobody has said yes or no. */
  wasAnswered: boolean;
  lastActionSheetModalWasDismissed: boolean;
  actionSheetModalName: string | null;
  actionSheetModalProps: object | null;
  actionSheetModalConfig: ModalConfig | null;
};

const initialState: ActionSheetModalState = {
  isActive: false,
  wasAnswered: false,
  lastActionSheetModalWasDismissed: false,
  actionSheetModalName: null,
  actionSheetModalProps: null,
  actionSheetModalConfig: null,
};

export function actionSheetModalReducer(state = initialState, action: AppAction): ActionSheetModalState {
  switch (action.type) {
    case OPEN_ACTION_SHEET_MODAL:
      return {
        ...initialState,
        isActive: true,
        actionSheetModalName: action.actionSheetModalName,
        actionSheetModalProps: action.actionSheetModalProps ?? null,
        actionSheetModalConfig: withDefaults(action.actionSheetModalConfig),
      };
    case CLOSE_ACTION_SHEET_MODAL:
      return { ...initialState, wasAnswered: true };
    case DISMISS_ACTION_SHEET_MODAL:
      return { ...initialState, wasAnswered: true, lastActionSheetModalWasDismissed: true };
    case NAVIGATE:
      return action.routeName === 'Offline' ? initialState : state;
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
