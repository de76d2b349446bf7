const nobodyCalls = () => ({ remove: () => {} });

export const addNotificationReceivedListener = nobodyCalls;
export const addNotificationResponseReceivedListener = nobodyCalls;
export const addPushTokenListener = nobodyCalls;
export const getLastNotificationResponse = () => null;
export const requestPermissionsAsync = async () => ({ granted: true });
export const getDevicePushTokenAsync = async () => ({ data: 'a-phone-in-node' });
export const setBadgeCountAsync = async () => true;
export const registerTaskAsync = async () => null;
export const unregisterForNotificationsAsync = async () => {};
