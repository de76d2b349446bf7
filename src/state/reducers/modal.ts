/*
 * Tracks the one modal that can be open and how the last one ended. Opening replaces the whole
 * state, so a second modal takes the place of the first instead of being stacked on it. Closing
 * and dismissing both empty it, and only lastModalWasDismissed tells them apart afterwards.
 */
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import { CLOSE_MODAL, DISMISS_MODAL, type ModalConfig, type ModalProps, OPEN_MODAL } from '../actions/modal';
import { withDefaults } from './modalConfig';

export type ModalState = {
  isActive: boolean;
  lastModalWasDismissed: boolean;
  modalName: string | null;
  modalProps: ModalProps | null;
  modalConfig: ModalConfig | null;
};

const initialState: ModalState = {
  isActive: false,
  lastModalWasDismissed: false,
  modalName: null,
  modalProps: null,
  modalConfig: null,
};

export function modalReducer(state = initialState, action: AppAction): ModalState {
  switch (action.type) {
    case OPEN_MODAL:
      return {
        isActive: true,
        lastModalWasDismissed: false,
        modalName: action.modalName,
        modalProps: action.modalProps ?? null,
        modalConfig: withDefaults(action.modalConfig),
      };
    case CLOSE_MODAL:
      return initialState;
    case DISMISS_MODAL:
      return { ...initialState, lastModalWasDismissed: true };
    // An open modal counts as dismissed. With none open the flag becomes false, even if an earlier
    // dismissal had set it.
    case LOGOUT_SUCCESS:
      // Nobody has answered the open question, least of all with yes.
      return { ...initialState, lastModalWasDismissed: state.isActive };
    default:
      return state;
  }
}
