/*
 * Tests how links reach their followers on a played phone. `system` holds its os, the link that
 * opened the app and the listener that the module registers, so a test can change or call them.
 * The module keeps its state outside its functions, so each case loads it anew.
 */
import { beforeEach, expect, it, vi } from 'vitest';

/**
 * Hoisted, because the mocks below are moved above the imports and need it by then.
 */
const system = vi.hoisted(() => ({ phone: { os: 'android' }, firstLink: '', open: (_: { url: string }) => {} }));
vi.mock('./phone', () => ({ phone: system.phone }));
vi.mock('react-native', () => ({
  Linking: {
    getInitialURL: async () => system.firstLink,
    addEventListener: (_: string, listener: typeof system.open) => {
      system.open = listener;
      return { remove() {} };
    },
  },
}));

/** The extension keeps the browser's file out. */
const load = () => vi.importActual<typeof import('./openedLinks')>('./openedLinks.ts');

beforeEach(() => {
  vi.resetModules();
  system.firstLink = '';
});

it.each([
  ['android', ['menu', 'fuel']],
  // It names the first one again, whatever opens the app later.
  ['ios', ['menu']],
])('follows on %s what opens the app each time that it is drawn: %j', async (os, links) => {
  system.phone.os = os;
  const { hearLinks, onOpenedLink } = await load();
  const followed: string[] = [];
  onOpenedLink(url => followed.push(url));
  for (const link of ['menu', 'fuel']) {
    system.firstLink = link;
    hearLinks();
    // Lets the answer of `getInitialURL` reach `hear` before the next round.
    await Promise.resolve();
  }
  expect(followed).toEqual(links);
});

it('keeps a link for who follows it later, unless somebody waits for it', async () => {
  const { hearLinks, onOpenedLink } = await load();
  // Imported after the reset, so it is the same instance that the freshly loaded module uses.
  const { awaitedLinks } = await import('./awaitedLinks');
  hearLinks();
  system.open({ url: 'menu' });
  const followed: string[] = [];
  const following = onOpenedLink(url => followed.push(url));
  following.remove();
  const waiting = awaitedLinks.add(url => url === 'answer');
  // Nobody follows now, but the waiting one answers true, so the link is not kept as missed.
  system.open({ url: 'answer' });
  waiting.remove();
  onOpenedLink(url => followed.push(url));
  expect(followed).toEqual(['menu']);
});

it('follows a link once for which Android draws the app anew, though it also tells the living process', async () => {
  system.phone.os = 'android';
  const { hearLinks, onOpenedLink } = await load();
  const followed: string[] = [];
  const open = async (link: string, isTold: boolean) => {
    if (isTold) system.open({ url: link });
    const following = onOpenedLink(url => followed.push(url));
    system.firstLink = link;
    const leave = hearLinks();
    await Promise.resolve();
    following.remove();
    leave();
  };
  await open('menu', false);
  // Told first, "fuel" is missed and then handed to the new follower; `getInitialURL` names it
  // again and is ignored.
  await open('fuel', true);
  // The same link counts again, since `leave` has cleared what was told.
  await open('fuel', false);
  expect(followed).toEqual(['menu', 'fuel', 'fuel']);
});
