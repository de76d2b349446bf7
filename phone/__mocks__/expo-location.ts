import type { LocationPermissionResponse } from 'expo-location';

/** The customer allows everything. */
const allow = async () =>
  ({ granted: true, canAskAgain: true, android: { accuracy: 'fine' } }) as LocationPermissionResponse;

export const getForegroundPermissionsAsync = allow;
export const requestForegroundPermissionsAsync = allow;
export const getBackgroundPermissionsAsync = allow;
export const requestBackgroundPermissionsAsync = allow;
