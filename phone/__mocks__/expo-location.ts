import { fences, leave, places } from '../outside';

/** The customer allows everything, unless a test says otherwise. */
const allow = async () => ({ granted: true, canAskAgain: true, android: { accuracy: 'fine' } });
const allowAnyTime = async () => ({ granted: leave.isForAnyTime, canAskAgain: true });

export const getForegroundPermissionsAsync = allow;
export const requestForegroundPermissionsAsync = allow;
export const getBackgroundPermissionsAsync = allowAnyTime;
export const requestBackgroundPermissionsAsync = allowAnyTime;

export const Accuracy = { High: 4 };
export const watchPositionAsync = async (_options: object, listener: Parameters<typeof places.add>[0]) =>
  places.add(listener);

export const GeofencingEventType = { Enter: 1, Exit: 2 };
export async function startGeofencingAsync(...[name, regions]: Parameters<typeof fences.set>) {
  if (!leave.isForAnyTime) throw new Error('Not authorized to use background location');
  fences.set(name, regions);
}
