/**
 * Plays a customer who refuses to be tracked, and so gives no advertising id.
 */
export const requestTrackingPermissionsAsync = async () => ({ granted: false });
export const getAdvertisingId = () => null;
