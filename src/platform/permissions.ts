import * as Location from 'expo-location';

/** Location to the metre while the app is in use, and also while it isn't. */
export type Permission = 'location' | 'backgroundLocation';

/** "denied" can still be asked for; "blocked" only the phone's settings can change. */
export type PermissionResult = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

const requests = {
  location: Location.requestForegroundPermissionsAsync,
  backgroundLocation: Location.requestBackgroundPermissionsAsync,
};

/** Customers can share a rough location only, which finds no store. */
const isRough = ({ android, ios }: Location.LocationPermissionResponse) =>
  android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';

function resultOf(answer: Location.LocationPermissionResponse): PermissionResult {
  // An iPhone asks nobody for the exact location who shares a rough one, and Android soon no longer does.
  if (answer.granted) return isRough(answer) ? 'blocked' : 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}

/** Only looks, and asks nobody. */
export async function checkPermission(permission: Permission): Promise<PermissionResult> {
  const inUse = resultOf(await Location.getForegroundPermissionsAsync());
  // What phones say of all other times leaves out how exact the location is.
  if (permission === 'location' || inUse !== 'granted') return inUse;
  return resultOf(await Location.getBackgroundPermissionsAsync());
}

/** Asks the customer, unless that is settled already. */
export const requestPermission = async (permission: Permission) => resultOf(await requests[permission]());
