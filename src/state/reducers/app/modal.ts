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
  /** By closing or dismissing it. A lost network and a sign-out take an open question away, and nobody has said yes or no. */
  wasAnswered: boolean;
  lastModalWasDismissed: boolean;
  modalName: OpenModalAction['modalName'] | null;
  modalProps: object | null;
  modalConfig: ModalConfig | null;
  /** The network is gone, and the offline pages lie over the customer's. */
  isOffline: boolean;
  /** What is to be said on a covered page. It is read when that is seen again. */
  unread: OpenModalAction | null;
};

const initialState: ModalState = {
  isActive: false,
  wasAnswered: false,
  lastModalWasDismissed: false,
  modalName: null,
  modalProps: null,
  modalConfig: null,
  isOffline: false,
  unread: null,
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

/** These say how a wish ended. If the network takes one away unread, it is shown again afterwards. */
const OUTCOMES: readonly OpenModalAction['modalName'][] = ['ERROR_MODAL', 'SUCCESS_MODAL'];

/** These say that the app is at work, and have no button. */
const BUSY_SIGNS: readonly (OpenModalAction['modalName'] | null)[] = ['LOADING_MODAL', 'REWARDS_LOADING_MODAL'];

/** A dialog waits to be read, so nothing may cover its buttons. */
export const isUnread = ({ isActive, modalName }: ModalState) => isActive && !BUSY_SIGNS.includes(modalName);

function open(state: ModalState, { modalName, modalProps = null, modalConfig }: OpenModalAction): ModalState {
  const shown = { isActive: true, modalName, modalProps, modalConfig: withDefaults(modalConfig) };
  return { ...initialState, isOffline: state.isOffline, unread: state.unread, ...shown };
}

function cover({ modalName, modalProps, modalConfig }: ModalState): ModalState {
  const isOutcome = modalName && modalConfig && OUTCOMES.includes(modalName);
  const unread = isOutcome ? ({ type: OPEN_MODAL, modalName, modalProps, modalConfig } as const) : null;
  return { ...initialState, isOffline: true, unread };
}

function uncover(state: ModalState): ModalState {
  const uncovered = { ...state, isOffline: false, unread: null };
  return state.unread ? open(uncovered, state.unread) : uncovered;
}

export function modalReducer(state = initialState, action: AppAction): ModalState {
  const { isOffline, unread } = state;
  switch (action.type) {
    case OPEN_MODAL:
      return isOffline && waits(action) ? { ...state, unread: action } : open(state, action);
    case CLOSE_MODAL:
      return { ...initialState, isOffline, unread, wasAnswered: true };
    case DISMISS_MODAL:
      return { ...initialState, isOffline, unread, wasAnswered: true, lastModalWasDismissed: true };
    case NAVIGATE:
      if (action.routeName === 'Offline') return isOffline ? state : cover(state);
      return isOffline && OWN_FLOWS.includes(action.routeName) ? uncover(state) : state;
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
