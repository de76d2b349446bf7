import type { AppAction } from '#/state/actions';
import { SET_FINGERPRINT_CANCELED } from '#/state/actions/app/modal';

const initialState: { userCanceled?: boolean } = {};

export function fingerPrintCanceledReducer(state = initialState, action: AppAction): typeof initialState {
  return action.type === SET_FINGERPRINT_CANCELED ? { userCanceled: action.userCanceled } : state;
}
