import type { AppAction } from '#/state/actions';
import { CLOSE_MODAL, DISMISS_MODAL, type ModalConfig, OPEN_MODAL } from '#/state/actions/app/modal';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { withDefaults } from './modalConfig';

type ModalState = {
  isActive: boolean;
  /** By closing or dismissing it. A sign-out takes an open question away, and nobody has said yes or no. */
  wasAnswered: boolean;
  lastModalWasDismissed: boolean;
  modalName: string | null;
  modalProps: object | null;
  modalConfig: ModalConfig | null;
};

const initialState: ModalState = {
  isActive: false,
  wasAnswered: false,
  lastModalWasDismissed: false,
  modalName: null,
  modalProps: null,
  modalConfig: null,
};

export function modalReducer(state = initialState, action: AppAction): ModalState {
  switch (action.type) {
    case OPEN_MODAL:
      return {
        ...initialState,
        isActive: true,
        modalName: action.modalName,
        modalProps: action.modalProps ?? null,
        modalConfig: withDefaults(action.modalConfig),
      };
    case CLOSE_MODAL:
      return { ...initialState, wasAnswered: true };
    case DISMISS_MODAL:
      return { ...initialState, wasAnswered: true, lastModalWasDismissed: true };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
