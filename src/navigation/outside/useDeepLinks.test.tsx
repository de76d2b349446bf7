import { expect, it, onTestFinished, vi } from 'vitest';
import { deepLinkEvents } from '#/foundation/deepLinkEvents';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { startStoreAt } from '#/state/store.testing';
import { useDeepLinks } from './useDeepLinks';

function Links() {
  useDeepLinks(true);
  return null;
}

const app = (...names: string[]) => [
  {
    routeName: 'App',
    key: 'App',
    index: names.length - 1,
    routes: names.map(name => ({ routeName: name, key: name })),
  },
];

it.each([
  ['leads on who waits for it', ['Tabs'], 1],
  ['leads on who is asked something meanwhile', ['Tabs', 'NotificationPermissions'], 1],
  ['leaves alone who has gone on', ['Tabs', 'OrderBag'], 0],
])('%s', (_, pages, times) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const place = { index: 0, routes: app('Tabs') };
  const store = startStoreAt(place);
  drawScreen(store, <Links />);
  deepLinkEvents.call({ base: 'startorder' });
  place.routes = app(...pages);
  vi.advanceTimersByTime(1000);
  expect(store.dispatched.filter(({ type }) => type === 'NAVIGATE')).toHaveLength(times);
});
