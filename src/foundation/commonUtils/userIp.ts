import { getStoreState } from '#/state/storeRef';

/** The phone's network address; empty while it is unknown, null before the store exists. */
export function getUserIp(): string | null {
  const address = getStoreState()?.deviceSettings.deviceIpAddress ?? null;
  return address === 'unknown' ? '' : address;
}
