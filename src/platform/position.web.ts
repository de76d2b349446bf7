import { lastingStore } from './browserStorage';
import { getGivenPosition } from './givenPlace';
import type { PhonePosition } from './phonePosition';
import { PLACE_KEY } from './playedPhone.web';

/** The played phone's location is always on. */
export const offerLocationSwitch = async () => {};

/**
 * Where the frame has put the phone. The browser's own place would be far from all stores, and on a phone in the same network it
 * isn't told to a page without https.
 */
export async function getPhonePosition(): Promise<PhonePosition> {
  const position = await getGivenPosition(lastingStore.getItem(PLACE_KEY) ?? undefined);
  if (!position) throw new Error('Location request timed out');
  return position;
}
