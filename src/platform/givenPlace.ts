import { buildSettings } from './buildSettings';
import { checkPermission } from './permissions';
import type { PhonePosition } from './phonePosition';

/**
 * Where a phone stands that talks to a sandbox, as "latitude,longitude": its stores are all in one town, far from most
 * phones. A release names no place.
 */
export async function getGivenPosition(place = buildSettings.PHONE_PLACE): Promise<PhonePosition | undefined> {
  const [latitude, longitude] = (place ?? '').split(',').map(Number);
  if (latitude === undefined || longitude === undefined) return undefined;
  if ((await checkPermission('location')) !== 'granted') throw new Error('Location permission denied');
  return { coords: { latitude, longitude, accuracy: 10 }, timestamp: Date.now() };
}
