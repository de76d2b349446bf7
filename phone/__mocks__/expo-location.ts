import { fences } from '../outside';

/** The customer allows everything. */
const allow = async () => ({ granted: true, canAskAgain: true, android: { accuracy: 'fine' } });

export const getForegroundPermissionsAsync = allow;
export const requestForegroundPermissionsAsync = allow;
export const getBackgroundPermissionsAsync = allow;
export const requestBackgroundPermissionsAsync = allow;

export const GeofencingEventType = { Enter: 1, Exit: 2 };
export const hasStartedGeofencingAsync = async (name: string) => fences.has(name);
export const stopGeofencingAsync = async (name: string) => void fences.delete(name);
export const startGeofencingAsync: (...fence: Parameters<typeof fences.set>) => Promise<void> = async (name, regions) =>
  void fences.set(name, regions);
