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

/** Customers can share a rough location only, which finds no store. */
const isRough = ({ android, ios }: Location.LocationPermissionResponse) =>
  android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';

function resultOf(answer: Location.LocationPermissionResponse): PermissionResult {
  if (answer.granted && !isRough(answer)) return 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}

export const checkPermission = async (permission: Permission) => resultOf(await checks[permission]());

/** Asks the customer, unless that is settled already. */
export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const answer = await requests[permission]();
  // Phones say that they can ask for the exact location again, and don't, or soon no longer do.
  return isRough(answer) ? 'blocked' : resultOf(answer);
}
