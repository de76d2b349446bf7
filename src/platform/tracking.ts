import { getAdvertisingId, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** By which advertisers know an iPhone again. Asks its owner, unless that is settled; nothing without their leave. */
export async function askForAdvertisingId(): Promise<string | undefined> {
  const { granted } = await requestTrackingPermissionsAsync();
  return granted ? (getAdvertisingId() ?? '') : undefined;
}
