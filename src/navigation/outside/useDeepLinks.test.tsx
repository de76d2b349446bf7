import { expect, it, onTestFinished, vi } from 'vitest';
import { Auth0Prompt, OfflineModeTrigger } from '#/foundation/constants';
import { deepLinkEvents } from '#/foundation/deepLinkEvents';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { setOnlineAction } from '#/state/actions/app/network';
import { auth0UniversalLoginAction } from '#/state/actions/session/login';
import { auth0 } from '#/state/services/session/login';
import { startStoreAt } from '#/state/store.testing';
import { useDeepLinks } from './useDeepLinks';

vi.mock('#/platform/openedLinks', () => ({
  onOpenedLink(listener: (url: string) => void) {
    listener('ruvoapp://callback?code=1&state=2');
    return { remove() {} };
  },
}));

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
  deepLinkEvents.call({ base: 'campaign', query: { category: 'Donuts' } });
  place.routes = app(...pages);
  vi.advanceTimersByTime(1000);
  expect(store.dispatched.filter(({ type }) => type === 'NAVIGATE')).toHaveLength(times);
  // Else the next order would begin with donuts.
  expect(store.getState().session.selectedDeepLinkMenuCampaign !== null).toBe(times > 0);
});

it('goes on with a sign-in that was finished after the phone had ended the app', async () => {
  vi.spyOn(auth0, 'takeFirstAnswer').mockResolvedValue(true);
  const store = startStoreAt({ index: 0, routes: app('Tabs') });
  store.dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  drawScreen(store, <Links />);
  await vi.waitFor(() => expect(store.dispatched).toContainEqual(auth0UniversalLoginAction('', Auth0Prompt.LOGIN)));
});
