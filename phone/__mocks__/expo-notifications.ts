/*
 * Plays the phone's notifications with permission already given. Of the three listeners, only the
 * one for received notifications is kept, by `arrivals.add`. The other two are dropped, yet hand
 * back an object with `remove`, so that the app can take them away as it would on a phone.
 */
import { arrivals } from '../outside';

const nobodyCalls = () => ({ remove: () => {} });

export const AndroidImportance = { HIGH: 4 };
export const addNotificationReceivedListener = arrivals.add;
export const addNotificationResponseReceivedListener = nobodyCalls;
export const addPushTokenListener = nobodyCalls;
export const getLastNotificationResponse = () => null;
export const getPermissionsAsync = async () => ({ granted: true });
export const requestPermissionsAsync = async () => ({ granted: true });
export const getDevicePushTokenAsync = async () => ({ data: 'a-phone-in-node' });
export const setNotificationHandler = () => {};
export const setNotificationChannelAsync = async () => null;
export const scheduleNotificationAsync = async () => '';
export const setBadgeCountAsync = async () => true;
export const registerTaskAsync = async () => null;
export const unregisterForNotificationsAsync = async () => {};
