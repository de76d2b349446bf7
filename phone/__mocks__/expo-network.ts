/**
 * Plays a phone that stays on Wi-Fi: an added listener is dropped.
 */
export const NetworkStateType = { NONE: 'NONE' };
export const getIpAddressAsync = async () => '127.0.0.1';
export const addNetworkStateListener = () => {};
export const getNetworkStateAsync = async () => ({ type: 'WIFI' });
