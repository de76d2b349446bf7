/*
 * Remembers whether the app is online, what triggered the offline mode and how often its health is
 * checked. The online flag and its trigger are replaced together, so neither outlives the answer
 * it came with, while a new interval leaves both alone.
 */
import { OfflineModeTrigger } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import { SET_APP_TIMEOUT, SET_ONLINE } from '#/state/actions/app/network';

export const APP_DEFAULT_NETWORK_TIMEOUT = 2000;

type NetworkState = {
  /** Absent until the first health check has answered. */
  isOnline?: boolean;
  /** How often the health check runs, in milliseconds. */
  appTimeOut: number;
  offlineModeTrigger: OfflineModeTrigger;
};

const initialState: NetworkState = {
  appTimeOut: APP_DEFAULT_NETWORK_TIMEOUT,
  offlineModeTrigger: OfflineModeTrigger.INAPPLICABLE_APP_ONLINE,
};

export function networkReducer(state = initialState, action: AppAction): NetworkState {
  switch (action.type) {
    case SET_ONLINE:
      return { ...state, isOnline: action.isOnline, offlineModeTrigger: action.offlineModeTrigger };
    case SET_APP_TIMEOUT:
      return { ...state, appTimeOut: action.appTimeOut };
    default:
      return state;
  }
}
