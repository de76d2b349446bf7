/*
 * Drives the check of stored credentials through a store whose dispatched actions are recorded,
 * with a fake server answering the refresh. A test saves credentials with a chosen number of
 * minutes left, starts the check, then polls the recorded actions for the expected one, because
 * the check returns before its asynchronous work ends. What must not happen is asserted only after
 * that outcome or a short pause, since its absence proves nothing earlier.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { setOnlineAction } from '#/state/actions/app/network';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { createOnLogoutSuccessEpic } from '#/state/epics/session/logout';
import { getCredentials, setUserInfo } from '#/state/services/session/credentials';
import { createCredentials, createRefreshToken, serve, startStore, tokenFor } from '#/state/store.testing';
import { checkStoredCredentials } from './credentialCheck';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => {
  vi.restoreAllMocks();
  // The spies are gone by now, so listeners that hear this event read the real visibilityState,
  // not the one a test mocked.
  document.dispatchEvent(new Event('visibilitychange'));
  vi.unstubAllGlobals();
});

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));

/**
 * Grows by two for each start, one number for the stored refresh token and one for its renewal:
 * the first start uses 3 and 4, the next 5 and 6. No two starts share a number.
 */
let rotations = 1;

/** A phone that keeps the credentials of a customer, and an identity provider that renews them. */
async function startWith(minutes: number, status = 200, delayMs = 0) {
  const store = startStore();
  store.dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  rotations += 2;
  await setUserInfo(createCredentials({ accessToken: tokenFor(minutes), refreshToken: createRefreshToken(rotations) }));
  const renewal = { access_token: tokenFor(60), refresh_token: createRefreshToken(rotations + 1) };
  const sent = serve(async () => {
    await wait(delayMs);
    return { status, body: status === 200 ? renewal : { error: 'invalid_grant' } };
  });
  // Empties the log in place, since the returned object shares this array; assertions then see
  // only what follows the preparation.
  store.dispatched.length = 0;
  return { ...store, sent, readTypes: () => store.dispatched.map(({ type }) => type) };
}

// The check wants three minutes left: 60 pass without a request, 2 lead to one. Both refusals
// carry invalid_grant, which ends the session.
it.each([
  ['good for a while', 60, 200, 0, 'INITIALIZE'],
  ['near its end', 2, 200, 1, 'INITIALIZE'],
  ['near its end that is refused', 2, 403, 1, 'LOGOUT_SUCCESS'],
  ['near its end that is spent', 2, 400, 1, 'LOGOUT_SUCCESS'],
])('answers a token %s', async (_, minutes, status, refreshes, outcome) => {
  const { sent, readTypes } = await startWith(minutes, status);
  checkStoredCredentials();
  await vi.waitFor(() => expect(readTypes().at(-1)).toBe(outcome));
  expect(sent).toHaveLength(refreshes);
});

// The 400 here comes without invalid_grant, unlike the one above, so the session survives it.
// Status 0 makes the request throw, and the 200 brings no tokens.
it.each([
  ['fails', 500],
  ['comes too often', 429],
  ['is turned away on its way', 400, { error: 'Bad Request' }],
  ['breaks off', 0],
  ['is answered by a hotspot’s own page', 200],
])('keeps the session and offers another try when the refresh %s', async (_, status, body?: object) => {
  const { dispatched, readTypes } = await startWith(2);
  serve(() => {
    if (!status) throw new TypeError('Failed to fetch');
    return { status, body };
  });
  checkStoredCredentials();
  const wayOut = { routeName: 'StartupFlow', params: { hasFailedRenewal: true } };
  await vi.waitFor(() => expect(dispatched.at(-1)).toMatchObject(wayOut));
  expect(readTypes()).not.toContain('LOGOUT_SUCCESS');
  expect(await getCredentials()).toMatchObject({ customerId: '100021' });
});

it('leads to the offline screens when the network is gone by now', async () => {
  const { dispatch, dispatched } = await startWith(60);
  // Overrides the online state set by startWith. The token needs no refresh, so the check goes
  // straight to the connection test.
  dispatch(setOnlineAction(false, OfflineModeTrigger.NETWORK));
  checkStoredCredentials();
  await vi.waitFor(() => expect(dispatched.at(-1)).toMatchObject({ type: 'NAVIGATE', routeName: 'Offline' }));
});

it('asks for the rewards again when the network is back in the middle of a session', async () => {
  const { dispatch, readTypes } = await startWith(60);
  dispatch(initializeSuccessAction({ authorized: true }));
  checkStoredCredentials();
  await vi.waitFor(() => expect(readTypes().at(-1)).toBe('GET_REWARDS'));
  expect(readTypes()).not.toContain('INITIALIZE');
});

it('leads to the signed-out app when nothing is stored, whoever was signed in before', async () => {
  const { dispatch, dispatched, getState } = startStore(createOnLogoutSuccessEpic());
  dispatch(initializeSuccessAction({ authorized: true }));
  checkStoredCredentials();
  await vi.waitFor(() => expect(dispatched.at(-1)).toMatchObject({ type: 'RESET_NAVIGATION_ROUTE', flow: 2 }));
  expect(getState().session.authorized).toBe(false);
});

it('renews a token as soon as the customer looks at the app', async () => {
  const { sent, readTypes } = await startWith(2);
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  checkStoredCredentials();
  // Gives an unwanted request time to show itself; with two minutes left, only the hidden page
  // holds the refresh back.
  await wait(50);
  expect(sent).toHaveLength(0);

  visibility.mockReturnValue('visible');
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitFor(() => expect(readTypes()).toContain('INITIALIZE'));
});

it('starts nothing once it is called off', async () => {
  const { readTypes, sent } = await startWith(2, 200, 1000);
  const callOff = checkStoredCredentials();
  // The request must be out before the check is called off; otherwise the check could stop before
  // refreshing, and the renewed credentials awaited below would not come.
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  callOff();
  await vi.waitFor(() => expect(readTypes()).toContain('UPDATE_CREDENTIALS'));
  await wait(50);
  expect(readTypes()).not.toContain('INITIALIZE');
});
