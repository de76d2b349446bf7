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
const isRough = ({ granted, android, ios }: Location.LocationPermissionResponse) =>
  granted && (android?.accuracy === 'coarse' || ios?.accuracy === 'reduced');

/** Android then asks for the exact one, which is enough once. An iPhone asks nobody for it. */
let wasLeftRough = false;

function resultOf(answer: Location.LocationPermissionResponse): PermissionResult {
  if (answer.granted && !isRough(answer)) return 'granted';
  const canAskAgain = answer.granted ? answer.android && !wasLeftRough : answer.canAskAgain;
  return canAskAgain ? 'denied' : 'blocked';
}

/** Only looks, and asks nobody. */
export async function checkPermission(permission: Permission): Promise<PermissionResult> {
  const inUse = resultOf(await Location.getForegroundPermissionsAsync());
  // What phones say of all other times leaves out how exact the location is.
  if (permission === 'location' || inUse !== 'granted') return inUse;
  return resultOf(await Location.getBackgroundPermissionsAsync());
}

/** Asks the customer, unless that is settled already. */
export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const answer = await requests[permission]();
  if (isRough(answer)) wasLeftRough = true;
  return resultOf(answer);
}

/** Whether only the exact location is off. */
export const isLocationRough = async () => isRough(await Location.getForegroundPermissionsAsync());
