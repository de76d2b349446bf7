// The phone's own file, over stand-ins of the packages that it calls. Its extension keeps the browser's out.
import { expect, it, vi } from 'vitest';
import { isInside } from './fenceArea';

/**
 * Hoisted because the `vi.mock` factories are lifted above ordinary constants and need this
 * object.
 */
const phone = vi.hoisted(() => ({ wake: async (_: { data: object }) => {}, endWatch: vi.fn(), endTask: vi.fn() }));

vi.mock('expo-location', () => ({
  Accuracy: { High: 4 },
  GeofencingEventType: { Enter: 1, Exit: 2 },
  watchPositionAsync: async () => ({ remove: phone.endWatch }),
}));
vi.mock('expo-task-manager', () => ({
  // Catches the task that the module defines on loading, so that a test can wake it as the phone
  // would.
  defineTask: (_: string, task: typeof phone.wake) => {
    phone.wake = task;
  },
  isTaskRegisteredAsync: async () => true,
  unregisterTaskAsync: phone.endTask,
}));

const circle = { latitude: 38.84, longitude: -97.6, radius: 150 };
const load = () => vi.importActual<typeof import('./fences')>('./fences.ts');

it('says that a car has come once it is there, and lets the phone sleep once the store has heard', async () => {
  const { onFenceEntry } = await load();
  let hear = () => {};
  const answer = new Promise<void>(resolve => {
    hear = resolve;
  });
  const tellStore = vi.fn(() => answer);
  onFenceEntry(tellStore);
  const region = { ...circle, identifier: '7' };
  await phone.wake({ data: { eventType: 2, region } });
  expect(tellStore).not.toHaveBeenCalled();

  const sleep = vi.fn();
  const awake = phone.wake({ data: { eventType: 1, region } }).then(sleep);
  expect(tellStore).toHaveBeenCalledWith(expect.objectContaining({ id: '7' }));
  // One turn of the event loop settles whatever is ready. Had the task not waited for the
  // listener, `sleep` would have been called by now.
  await new Promise(resolve => setTimeout(resolve));
  expect(sleep).not.toHaveBeenCalled();
  hear();
  await awake;
});

it('looks where the phone is no longer than there is a fence', async () => {
  // Grants the location but not the background location, so `watchFences` watches the position
  // instead of handing the fences to the phone.
  localStorage.setItem('ruvoPhonePermissions', JSON.stringify({ location: 'granted' }));
  const { watchFences } = await load();
  await watchFences([{ ...circle, id: '7' }]);
  // The first `watchFences` has already ended the task, since it stops whatever ran before. Only
  // the second call is to be counted.
  phone.endTask.mockClear();
  await watchFences([]);
  expect(phone.endWatch).toHaveBeenCalledOnce();
  expect(phone.endTask).toHaveBeenCalledOnce();
});

// A degree north is 111,195 m, so 0.00126 is about 140 m. To the east it shrinks by the cosine of
// 38.84°, about 0.779, so 140 m takes 0.00162 degrees.
it.each([
  ['reaches 140 m to the north', 0.00126, 0, true],
  ['ends before 160 m', 0.00144, 0, false],
  ['reaches 140 m to the east, where degrees are shorter', 0, 0.00162, true],
  ['ends there before 160 m', 0, 0.00185, false],
])('%s', (_, north, east, isThere) =>
  expect(isInside(circle, { latitude: circle.latitude + north, longitude: circle.longitude + east })).toBe(isThere),
);
