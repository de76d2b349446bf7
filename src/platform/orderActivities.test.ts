/*
 * Runs the bookkeeping against a lock screen that is a Map from activity id to face. The stored
 * list outlives the instance that wrote it, so a second instance plays the app started anew.
 */
import { beforeEach, expect, it } from 'vitest';
import { type ActivityFace, createLiveActivities } from './orderActivities';

const screen = new Map<string, ActivityFace>();
const kit = {
  start(face: ActivityFace) {
    const id = `activity-${screen.size}`;
    screen.set(id, face);
    return id;
  },
  update: (id: string, face: ActivityFace) => void screen.set(id, face),
  stop: (id: string) => void screen.delete(id),
};

const order = { orderId: '7', title: 'Curbside Pickup', time: '12:10pm', address: '', name: 'Ann H.', message: 'Park' };

beforeEach(() => {
  localStorage.clear();
  screen.clear();
});

it('shows an order until it is over, also when the app has started anew meanwhile', async () => {
  await createLiveActivities(kit).startPickup(order);
  const restarted = createLiveActivities(kit);
  // The lane's activity of the same order is another one.
  await restarted.updateGorvane('7', 'Pull in', '412');
  await restarted.updatePickup('7', '', '412');
  // The empty message has left "Park", the number has joined the title, and the empty address
  // leaves no gap.
  expect([...screen.values()]).toEqual([{ title: 'Curbside Pickup · #412', subtitle: 'Park\n12:10pm · Ann H.' }]);
  // Once, however often it is begun.
  await restarted.startPickup(order);
  // Starting again has stopped the old activity first, and order 7 is among those to keep.
  await restarted.endAllExceptOrders(['7']);
  expect(screen.size).toBe(1);
  await restarted.endAllExceptOrders(['8']);
  expect(screen.size).toBe(0);
});
