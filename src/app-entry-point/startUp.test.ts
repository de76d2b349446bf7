import { beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { plainStorage } from '#/platform/plainStorage';
import { setOnlineAction } from '#/state/actions/app/network';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { noteSignedOut, setUserInfo } from '#/state/services/session/credentials';
import { createCredentials, signIn, startStore } from '#/state/store.testing';
import { routeByConnection } from './startUp';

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
