import { beforeEach, expect, it } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { setOnlineAction } from '#/state/actions/app/network';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { noteSignedOut } from '#/state/services/session/credentials';
import { signIn, startStore } from '#/state/store.testing';
import { routeByConnection } from './startUp';

beforeEach(() => localStorage.clear());

it.each([
  ['ends the session of who has left it before the network went', true, 'LOGOUT'],
  ['lets guests in', false, 'NAVIGATE'],
])('%s', async (_, isInStore, outcome) => {
  const { dispatch, dispatched } = isInStore ? signIn() : startStore();
  if (isInStore) dispatch(initializeSuccessAction({ authorized: true }));
  dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  await noteSignedOut();
  await routeByConnection(true);
  expect(dispatched.at(-1)?.type).toBe(outcome);
});
