import { Platform } from 'react-native';
import { sandboxSettings } from '../../settings';
import { ask } from '../native/appState';
import { fences, leave, places } from '../outside';

/** So often a phone lets an app ask. */
const MOST_QUESTIONS = Platform.OS === 'android' ? 2 : 1;
let refusals = 0;

const details = () =>
  Platform.OS === 'android'
    ? { android: { accuracy: leave.isRough ? 'coarse' : 'fine' } }
    : { ios: { accuracy: leave.isRough ? 'reduced' : 'full' } };

export const getForegroundPermissionsAsync = async () => ({
  granted: leave.isGiven,
  canAskAgain: leave.isGiven || refusals < MOST_QUESTIONS,
  ...details(),
});

export async function requestForegroundPermissionsAsync() {
  if (!leave.isGiven && refusals < MOST_QUESTIONS) {
    await ask('May Ruvo use the location?', () => {
      refusals += 1;
    });
  } else if (leave.isGiven && leave.isRough && Platform.OS === 'android') {
    await ask('Change to precise location?', () => {
      leave.isRough = leave.staysRough;
    });
  }
  return getForegroundPermissionsAsync();
}

// It doesn't say how exact the location is.
const allowAnyTime = async () => ({ granted: leave.isForAnyTime, canAskAgain: true });
export const getBackgroundPermissionsAsync = allowAnyTime;
export const requestBackgroundPermissionsAsync = allowAnyTime;

/** Where the phone's own switch is off, Android asks whoever may be asked; the customer leaves it off. */
export async function enableNetworkProviderAsync() {
  if (leave.isOn || Platform.OS === 'ios') return;
  await ask('Turn the location on?');
  throw new Error('Location settings are unsatisfied');
}

type Options = { mayShowUserSettingsDialog?: boolean };
type Place = Parameters<typeof places.add>[0];

export const Accuracy = { High: 4 };

export async function getCurrentPositionAsync({ mayShowUserSettingsDialog = true }: Options) {
  if (mayShowUserSettingsDialog) await enableNetworkProviderAsync();
  if (!leave.isGiven || !leave.isOn) throw new Error('Current location is unavailable');
  const [latitude, longitude] = (sandboxSettings('').PHONE_PLACE ?? '').split(',').map(Number);
  return { coords: { latitude, longitude, accuracy: 10 }, timestamp: Date.now() };
}

export async function watchPositionAsync({ mayShowUserSettingsDialog = true }: Options, listener: Place) {
  if (mayShowUserSettingsDialog) await enableNetworkProviderAsync();
  return places.add(listener);
}

export const GeofencingEventType = { Enter: 1, Exit: 2 };
export async function startGeofencingAsync(...[name, regions]: Parameters<typeof fences.set>) {
  if (!leave.isForAnyTime) throw new Error('Not authorized to use background location');
  fences.set(name, regions);
}
