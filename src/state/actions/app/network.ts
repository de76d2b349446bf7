/*
 * Builds two actions: one tells whether the app is online and what triggered it, the other sets
 * the app's timeout.
 */
import type { OfflineModeTrigger } from '#/foundation/constants';

export const SET_ONLINE = 'SET_ONLINE';
export const SET_APP_TIMEOUT = 'SET_APP_TIMEOUT';

export const setOnlineAction = (isOnline: boolean, offlineModeTrigger: OfflineModeTrigger) =>
  ({ type: SET_ONLINE, isOnline, offlineModeTrigger }) as const;
export const setAppTimeoutAction = (appTimeOut: number) => ({ type: SET_APP_TIMEOUT, appTimeOut }) as const;
