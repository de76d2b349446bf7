import * as Location from 'expo-location';
import { plainStorage } from './plainStorage';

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

/**
 * Android asks them for the exact one, an iPhone doesn't. Whoever keeps it rough is asked no more, also after a restart: Android
 * would answer for them, and a tap would seem to do nothing.
 */
const KEPT_ROUGH = 'ruvoLocationKeptRough';
let wasLeftRough = false;
const isLeftRough = async () => wasLeftRough || (await plainStorage.getItem(KEPT_ROUGH).catch(() => null)) !== null;

async function resultOf(answer: Location.LocationPermissionResponse): Promise<PermissionResult> {
  if (answer.granted && !isRough(answer)) return 'granted';
  const canAskAgain = answer.granted ? answer.android && !(await isLeftRough()) : answer.canAskAgain;
  return canAskAgain ? 'denied' : 'blocked';
}

/** Whether only the exact location is off. */
export const isLocationRough = async () => isRough(await Location.getForegroundPermissionsAsync());

/** Only looks, and asks nobody. */
export async function checkPermission(permission: Permission): Promise<PermissionResult> {
  const inUse = await resultOf(await Location.getForegroundPermissionsAsync());
  // What phones say of all other times leaves out how exact the location is.
  if (permission === 'location' || inUse !== 'granted') return inUse;
  return resultOf(await Location.getBackgroundPermissionsAsync());
}

/** Asks the customer, unless that is settled already. */
export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const wasRough = await isLocationRough();
  const answer = await requests[permission]();
  if (isRough(answer)) {
    wasLeftRough = true;
    if (wasRough) plainStorage.setItem(KEPT_ROUGH, 'true').catch(() => {});
  }
  return resultOf(answer);
}
