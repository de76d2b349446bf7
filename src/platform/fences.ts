import * as Location from 'expo-location';
import { defineTask, isTaskRegisteredAsync, unregisterTaskAsync } from 'expo-task-manager';
import { type Circle, isInside } from './fenceArea';
import { createListeners } from './listeners';
import type { MapPosition } from './map';
import { checkPermission } from './permissions';

/** A circle on the map. */
export type Fence = Circle & { id: string };

/** The phone has come into a fence, or stood in it when it was set. */
export type FenceEntry = MapPosition & { id: string; at: string };

const TASK = 'ruvo-fences';
const entries = createListeners<[FenceEntry]>();

type Event = { eventType: Location.GeofencingEventType; region: Location.LocationRegion };

// The phone keeps its fences when the app ends, and may wake it for one, without a screen. Nobody listens then. Else it runs
// the app until this is done: behind other apps Android stops all timers after that, and soon the app itself.
defineTask<Event>(TASK, async ({ data: { eventType, region } }) => {
  // An iPhone says at once of each fence that it is outside.
  if (eventType !== Location.GeofencingEventType.Enter) return;
  const { identifier: id = '', latitude, longitude } = region;
  await Promise.all(entries.call({ id, latitude, longitude, at: new Date().toISOString() }));
});

let watch: Location.LocationSubscription | undefined;

async function stop() {
  watch?.remove();
  watch = undefined;
  // Android answers no question about fences to an app that may look only while it is open.
  if (await isTaskRegisteredAsync(TASK)) await unregisterTaskAsync(TASK);
}

const toRegion = ({ id, ...circle }: Fence): Location.LocationRegion => ({
  ...circle,
  identifier: id,
  notifyOnExit: false,
});

/** Android would ask to turn its location on, at every return to the app. Once it is on, the watch finds the phone. */
const QUIETLY = { accuracy: Location.Accuracy.High, distanceInterval: 50, mayShowUserSettingsDialog: false };

/** Without leave to look at any time it looks while the app is open. */
const watchWhileOpen = (fences: readonly Fence[]) =>
  Location.watchPositionAsync(QUIETLY, ({ coords, timestamp }) => {
    const { latitude, longitude } = coords;
    const at = new Date(timestamp).toISOString();
    for (const fence of fences) if (isInside(fence, coords)) entries.call({ id: fence.id, latitude, longitude, at });
  });

/** Watches these fences alone, as far as the customer lets it: to be called again when that has changed. */
export async function watchFences(fences: readonly Fence[]) {
  await stop();
  if (fences.length === 0) return;
  if ((await checkPermission('backgroundLocation')) === 'granted') {
    await Location.startGeofencingAsync(TASK, fences.map(toRegion));
  } else if ((await checkPermission('location')) === 'granted') {
    watch = await watchWhileOpen(fences);
  }
}

export const onFenceEntry = (listener: (entry: FenceEntry) => void) => entries.add(listener);
