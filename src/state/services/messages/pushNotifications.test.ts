/*
 * Plays the phone's side of push messages: the mocked `#/platform/push` keeps the listeners that
 * the module installs, and a test calls `phone.arrive` or `phone.open` to make a message come in.
 * Seen ids, missed messages and the count of listeners live in module variables, so the modules
 * are reset before a test and `start` imports a fresh one and installs its handlers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { PushMessage } from '#/platform/push';

const phone = vi.hoisted(() => ({
  arrive: (_: PushMessage) => {},
  open: (_: PushMessage) => {},
  launchedBy: undefined as PushMessage | undefined,
  isAllowed: true,
  getToken: async (): Promise<string | undefined> => 'token',
}));

vi.mock('#/platform/push', () => ({
  setBackgroundPushHandler: () => {},
  onPushMessage: (listener: typeof phone.arrive) => {
    phone.arrive = listener;
  },
  onPushOpened: (listener: typeof phone.open) => {
    phone.open = listener;
  },
  onPushToken: () => {},
  getInitialPushMessage: async () => phone.launchedBy,
  requestPushPermission: async () => phone.isAllowed,
  getPushToken: () => phone.getToken(),
}));

beforeEach(() => void vi.resetModules());

async function start() {
  const push = await import('./pushNotifications');
  push.configureNotificationBackgroundHandlers();
  return push;
}

type Push = Awaited<ReturnType<typeof start>>;

const message = (messageId: string): PushMessage => ({ messageId, body: messageId });

it('hands on each message once, also those that came before anybody listened', async () => {
  const { subscribeToNotificationEvents, getInitialNotification } = await start();
  phone.launchedBy = message('launch');
  expect(await getInitialNotification()).toMatchObject({ body: 'launch' });
  // The launching tap comes a second time, as news. `getInitialNotification` has already noted its
  // id, so it isn't even kept for the first listener.
  phone.open(message('launch'));
  phone.arrive(message('early'));
  phone.arrive(message('early'));

  const heard: [string | undefined, boolean][] = [];
  subscribeToNotificationEvents(({ body }, isForeground) => heard.push([body, isForeground]));
  // Whichever way a message comes first decides its flag: the tap makes it `false`, and the
  // arrival with the same id is dropped.
  phone.open(message('late'));
  phone.arrive(message('late'));
  // Without an id there is nothing to compare, so both are handed on.
  phone.arrive({ body: 'nameless' });
  phone.arrive({ body: 'nameless' });
  expect(heard).toEqual([
    ['early', true],
    ['late', false],
    ['nameless', true],
    ['nameless', true],
  ]);
});

it.each([
  ['hears later what came while nobody listened', () => {}, ['missed']],
  ['hears nothing that was for who has signed out', ({ forgetMissedMessages }: Push) => forgetMissedMessages(), []],
])('%s', async (_, happen, heard) => {
  const push = await start();
  // Subscribing and leaving again brings the count of listeners back to 0, so the next message is
  // kept and not called out.
  push.subscribeToNotificationEvents(() => {}).remove();
  phone.arrive(message('missed'));
  happen(push);
  const listener = vi.fn();
  push.subscribeToNotificationEvents(({ body }) => listener(body));
  expect(listener.mock.calls.flat()).toEqual(heard);
});

it.each([
  ['the customer refuses', { isAllowed: false }, { permission: 'denied' }],
  ['there is no token', { getToken: async () => undefined }, { permission: 'error' }],
  ['the service fails', { getToken: () => Promise.reject(new Error('no service')) }, { permission: 'error' }],
  ['all is well', {}, { permission: 'authorized', pushToken: 'token' }],
])('tells what came of registering when %s', async (_, changes, outcome) => {
  // `phone` outlives the module reset, so the defaults go in before the changes; otherwise one
  // case's refusal would last into the next.
  Object.assign(phone, { isAllowed: true, getToken: async () => 'token' }, changes);
  const told = vi.fn();
  // Imported after the reset, to be the same instance that `./pushNotifications` gets. An import
  // at the top would hold an older one, and `told` would never be called.
  const { notificationsEvents } = await import('#/foundation/pushEvents');
  notificationsEvents.add(told);
  await (await start()).registerForNotifications();
  // Registering doesn't wait for the token, so its outcome can come after the promise has
  // resolved.
  await vi.waitFor(() => expect(told).toHaveBeenCalled());
  expect(told).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(outcome));
});
