import { beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { plainStorage } from '#/platform/plainStorage';
import { setOnlineAction } from '#/state/actions/app/network';
import { SET_NOTIFICATIONS_DETAILS } from '#/state/actions/messages/notifications';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { noteSignedOut, setUserInfo } from '#/state/services/session/credentials';
import { createCredentials, signIn, startStore } from '#/state/store.testing';
import { routeByConnection, setupAppData } from './startUp';

beforeEach(() => localStorage.clear());

function signInOnFullPhone() {
  vi.spyOn(plainStorage, 'setItem').mockRejectedValue(new Error('full'));
  return setUserInfo(createCredentials());
}

it.each([
  ['ends the session of who has left it before the network went', true, noteSignedOut, 'LOGOUT'],
  ['keeps a session that a full phone couldn’t note', true, signInOnFullPhone, 'NAVIGATE'],
  ['lets guests in', false, noteSignedOut, 'NAVIGATE'],
])('%s', async (_, isInStore, note, outcome) => {
  const { dispatch, dispatched } = isInStore ? signIn() : startStore();
  if (isInStore) dispatch(initializeSuccessAction({ authorized: true }));
  dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  await note();
  await routeByConnection(true);
  expect(dispatched.at(-1)?.type).toBe(outcome);
});

it.each([
  ['a customer', () => setUserInfo(createCredentials()), 1],
  ['no guest', noteSignedOut, 0],
])('tells %s of the message that opened the app', async (_, note, times) => {
  const { dispatch, dispatched } = startStore();
  await note();
  dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  const message = { messageId: `for ${times}`, title: 'Your order is ready' };
  window.history.replaceState(null, '', `/?push=${encodeURIComponent(JSON.stringify(message))}`);
  await routeByConnection(true);
  expect(dispatched.filter(({ type }) => type === SET_NOTIFICATIONS_DETAILS)).toHaveLength(times);
});

it('leads nobody past the offline pages who has lost the network by then', async () => {
  const { dispatch, dispatched } = startStore();
  await setUserInfo(createCredentials());
  dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  const led = routeByConnection(true);
  dispatch(setOnlineAction(false, OfflineModeTrigger.NETWORK));
  await led;
  expect(dispatched.filter(({ type }) => type === 'NAVIGATE')).toEqual([]);
});

it('leads on who tries again after a start that got stuck', async () => {
  const { dispatch, dispatched } = startStore();
  await noteSignedOut();
  dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  await setupAppData();
  expect(dispatched.at(-1)).toMatchObject({ type: 'NAVIGATE', routeName: 'UnauthorizedFlow' });
});
