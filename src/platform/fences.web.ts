/*
 * Tells listeners of each watched fence that the phone stands in. A new list of fences, a change
 * of the app's state or a place written by the frame starts a look. Nothing is remembered between
 * looks, so a phone that stays inside is told of again.
 */
import { getAppState, onAppStateChange } from './appState';
import { isInside } from './fenceArea';
import type { Fence, FenceEntry } from './fences';
import { createListeners } from './listeners';
import { checkPermission } from './permissions';
import { PLACE_KEY } from './playedPhone.web';
import { getPhonePosition } from './position';

const entries = createListeners<[FenceEntry]>();
let watched: readonly Fence[] = [];

const mayLook = async () => getAppState() === 'active' || (await checkPermission('backgroundLocation')) === 'granted';

/** A phone that may not say where it is sees no fence. */
async function look() {
  if (watched.length === 0 || !(await mayLook())) return;
  // A position that can't be had ends the look quietly, and the next event tries anew.
  const position = await getPhonePosition().catch(() => undefined);
  if (!position) return;
  const { latitude, longitude } = position.coords;
  const at = new Date(position.timestamp).toISOString();
  for (const fence of watched)
    if (isInside(fence, position.coords)) entries.call({ id: fence.id, latitude, longitude, at });
}

// The frame drives the car by writing where it is.
window.addEventListener('storage', ({ key }) => {
  // The browser sends this event to the other documents of the origin, not to the one that wrote.
  if (key === PLACE_KEY) look();
});
onAppStateChange(look);

export async function watchFences(fences: readonly Fence[]) {
  // Set before the look, which reads it; an empty list ends the look before any permission is
  // checked.
  watched = fences;
  await look();
}

export const onFenceEntry = (listener: (entry: FenceEntry) => void) => entries.add(listener);
