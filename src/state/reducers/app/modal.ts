import { NAVIGATE } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import {
  CLOSE_MODAL,
  DISMISS_MODAL,
  type ModalConfig,
  OPEN_MODAL,
  type OpenModalAction,
} from '#/state/actions/app/modal';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { withDefaults } from './modalConfig';

type ModalState = {
  isActive: boolean;
  /**
   * By closing or dismissing it; the next one may be open already. A lost network and a sign-out take an open question away, and
   * nobody has said yes or no.
   */
  wasAnswered: boolean;
  lastModalWasDismissed: boolean;
  modalName: OpenModalAction['modalName'] | null;
  modalProps: object | null;
  modalConfig: ModalConfig | null;
  /** The network is gone, and the offline pages lie over the customer's. */
  isOffline: boolean;
  /** What is still to be read, the next first and one of a kind: after what is open, or once a covered page is seen again. */
  waiting: readonly OpenModalAction[];
};

const initialState: ModalState = {
  isActive: false,
  wasAnswered: false,
  lastModalWasDismissed: false,
  modalName: null,
  modalProps: null,
  modalConfig: null,
  isOffline: false,
  waiting: [],
};

const OWN_FLOWS: readonly string[] = ['App', 'UnauthorizedFlow'];

/** These are opened on the offline pages too. Every other one is about a page beneath them. */
const OFFLINE_DIALOGS: readonly OpenModalAction['modalName'][] = [
  'CONFIRMATION_MODAL',
  'LOADING_MODAL',
  'OFFER_DISCLAIMER_MODAL',
  'REWARD_OFFER_DETAILS_INFORMATION_MODAL',
  'REWARDS_OFFLINE_DISCLAIMER_MODAL',
];

const waits = ({ modalName, modalConfig }: OpenModalAction) =>
  !OFFLINE_DIALOGS.includes(modalName) && !modalConfig?.isForOffline;

/**
 * A success, or a notice with one button. Who read "Please try again" in its place would pay a second time, so it stays until it
 * is read. A failure gives way to whatever is known since.
 */
const isNotice = ({ modalName, modalProps }: OpenModalAction) =>
  modalName === 'SUCCESS_MODAL' ||
  (!!modalProps && 'isConfirmationModal' in modalProps && modalProps.isConfirmationModal === false);

/** Says how a wish ended. If the network takes it away unread, it is shown again afterwards. */
const isOutcome = (dialog: OpenModalAction) => dialog.modalName === 'ERROR_MODAL' || isNotice(dialog);

/** These say that the app is at work, and have no button. */
const BUSY_SIGNS: readonly (OpenModalAction['modalName'] | null)[] = ['LOADING_MODAL', 'REWARDS_LOADING_MODAL'];

/** A dialog waits to be read, so nothing may cover its buttons. */
export const isUnread = ({ isActive, modalName }: ModalState) => isActive && !BUSY_SIGNS.includes(modalName);

const listOpen = ({ modalName, modalProps, modalConfig }: ModalState): OpenModalAction[] =>
  modalName && modalConfig ? [{ type: OPEN_MODAL, modalName, modalProps, modalConfig }] : [];

function show({ isOffline, waiting }: ModalState, { modalName, modalProps = null, modalConfig }: OpenModalAction) {
  const shown = { isActive: true, modalName, modalProps, modalConfig: withDefaults(modalConfig) };
  return { ...initialState, isOffline, waiting, ...shown };
}

function open(state: ModalState, action: OpenModalAction): ModalState {
  // Notices and questions go by one name, and neither is a newer word on the other.
  const isOther = (dialog: OpenModalAction) =>
    dialog.modalName !== action.modalName || isNotice(dialog) !== isNotice(action);
  const waiting = state.waiting.filter(isOther);
  const kept = state.isOffline ? [] : listOpen(state).filter(dialog => isNotice(dialog) && isOther(dialog));
  const hasToWait = state.isOffline ? waits(action) : kept.length > 0 && !BUSY_SIGNS.includes(action.modalName);
  return hasToWait
    ? { ...state, waiting: [...waiting, action] }
    : show({ ...state, waiting: [...kept, ...waiting] }, action);
}

function goOn(state: ModalState): ModalState {
  const [next, ...waiting] = state.waiting;
  return next && !state.isOffline ? show({ ...state, waiting }, next) : state;
}

export function modalReducer(state = initialState, action: AppAction): ModalState {
  const { isOffline, waiting } = state;
  switch (action.type) {
    case OPEN_MODAL:
      return open(state, action);
    case CLOSE_MODAL:
      return { ...goOn({ ...initialState, isOffline, waiting }), wasAnswered: true };
    case DISMISS_MODAL:
      return { ...goOn({ ...initialState, isOffline, waiting }), wasAnswered: true, lastModalWasDismissed: true };
    case NAVIGATE:
      if (action.routeName === 'Offline') {
        const unread = listOpen(state).filter(isOutcome);
        return isOffline ? state : { ...initialState, isOffline: true, waiting: [...unread, ...waiting] };
      }
      return isOffline && OWN_FLOWS.includes(action.routeName) ? goOn({ ...state, isOffline: false }) : state;
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
