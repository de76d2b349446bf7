// The phone's own file, over stand-ins of the packages that it calls. Its extension keeps the browser's out.
import { expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ wake: async (_: { data: object }) => {} }));

vi.mock('expo-location', () => ({ Accuracy: { High: 4 }, GeofencingEventType: { Enter: 1, Exit: 2 } }));
vi.mock('expo-task-manager', () => ({
  defineTask: (_: string, task: typeof phone.wake) => {
    phone.wake = task;
  },
}));

const region = { identifier: '7', latitude: 1, longitude: 2, radius: 150 };

it('says that a car has come once it is there, and lets the phone sleep once the store has heard', async () => {
  const { onFenceEntry } = await vi.importActual<typeof import('./fences')>('./fences.ts');
  let hear = () => {};
  const tellStore = vi.fn(
    () =>
      new Promise<void>(resolve => {
        hear = resolve;
      }),
  );
  onFenceEntry(tellStore);
  await phone.wake({ data: { eventType: 2, region } });
  expect(tellStore).not.toHaveBeenCalled();

  const sleep = vi.fn();
  const awake = phone.wake({ data: { eventType: 1, region } }).then(sleep);
  expect(tellStore).toHaveBeenCalledWith(expect.objectContaining({ id: '7', latitude: 1, longitude: 2 }));
  await new Promise(resolve => setTimeout(resolve));
  expect(sleep).not.toHaveBeenCalled();
  hear();
  await awake;
});
