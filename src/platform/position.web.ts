import { lastingStore } from './browserStorage';
import { buildSettings } from './buildSettings';
import { checkPermission } from './permissions';
import type { PhonePosition } from './position';

// Where the played phone is, as "latitude,longitude": the frame can move it by writing this item. The browser's own place
// would be far from all stores, and on a phone in the same network it isn't told to a page without https.
const PLACE_KEY = 'ruvoPhonePlace';

export async function getPhonePosition(): Promise<PhonePosition> {
  if ((await checkPermission('location')) !== 'granted') throw new Error('Location permission denied');
  const place = lastingStore.getItem(PLACE_KEY) ?? buildSettings.PHONE_PLACE ?? '';
  const [latitude, longitude] = place.split(',').map(Number);
  if (latitude === undefined || longitude === undefined) throw new Error('Location request timed out');
  return { coords: { latitude, longitude, accuracy: 10 }, timestamp: Date.now() };
}
