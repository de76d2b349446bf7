import * as Location from 'expo-location';

/** Location to the metre while the app is in use, and also while it isn't. */
export type Permission = 'location' | 'backgroundLocation';

/** "denied" can still be asked for; "blocked" only the phone's settings can change. */
export type PermissionResult = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

const checks = {
  location: Location.getForegroundPermissionsAsync,
  backgroundLocation: Location.getBackgroundPermissionsAsync,
};

const requests = {
  location: Location.requestForegroundPermissionsAsync,
  backgroundLocation: Location.requestBackgroundPermissionsAsync,
};

function resultOf({ granted, canAskAgain, android }: Location.LocationPermissionResponse): PermissionResult {
  // Android lets the customer share a rough location only, which finds no store.
  if (granted && android?.accuracy !== 'coarse') return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const checkPermission = async (permission: Permission) => resultOf(await checks[permission]());

/** Asks the customer, unless that is settled already. */
export const requestPermission = async (permission: Permission) => resultOf(await requests[permission]());
