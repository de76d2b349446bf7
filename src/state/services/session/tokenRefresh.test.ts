import { firstValueFrom, ReplaySubject } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getPlainItem, getSensitiveItem } from '#/foundation/localStorage';
import { plainStorage } from '#/platform/plainStorage';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import {
  type Credentials,
  refreshTokenUpdateProgressAction,
  updateCredentialsAction,
} from '#/state/actions/session/session';
import { createCredentials, createRefreshToken, serve, signIn, tokenFor } from '#/state/store.testing';
import { clearUserInfo, getCredentials } from './credentials';
import { reAuthorize, updateRefreshToken } from './tokenRefresh';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => vi.unstubAllGlobals());

const renewal = { access_token: tokenFor(60), refresh_token: createRefreshToken(2) };
const renew = (credentials: Credentials) => firstValueFrom(updateRefreshToken(credentials, 'statusCall'));
const readFromPhone = () => getSensitiveItem('credentials', undefined, true, true);

/** An identity provider that answers when it is told to. */
function holdAnswer(body: object) {
  const told = new ReplaySubject<void>(1);
  serve(() => firstValueFrom(told).then(() => ({ body })));
  return () => told.next();
}

it('renews a token once, however many ask, also those who still come with the old one', async () => {
  const { credentials, getState } = signIn();
  const sent = serve(() => ({ body: renewal }));
  const renewed = await Promise.all([renew(credentials), renew(credentials), firstValueFrom(reAuthorize())]);
  expect([...renewed, await renew(credentials)]).toEqual(Array(4).fill(getState().session.credentials));
  expect(sent).toMatchObject([
    { url: expect.stringMatching(/\/oauth\/token$/), body: { grant_type: 'refresh_token' } },
  ]);
});

it('gives a second re-authorisation an empty record at once', async () => {
  signIn({ refreshToken: createRefreshToken(7) });
  const answer = holdAnswer(renewal);
  const first = firstValueFrom(reAuthorize());
  expect(await firstValueFrom(reAuthorize())).toEqual({});
  answer();
  expect(await first).toMatchObject({ refreshToken: renewal.refresh_token });
});

it('finishes, saves and clears the way for the next one when whoever asked has left', async () => {
  const { credentials, dispatch, getState } = signIn({ refreshToken: createRefreshToken(3) });
  dispatch(refreshTokenUpdateProgressAction(true));
  const answer = holdAnswer(renewal);
  updateRefreshToken(credentials, 'statusCall').subscribe().unsubscribe();
  answer();
  await vi.waitFor(() => expect(getState().session.refreshTokenInprogress).toBe(false));
  const renewed = { ...credentials, accessToken: renewal.access_token, refreshToken: renewal.refresh_token };
  expect(getState().session.credentials).toEqual(renewed);
  expect(await readFromPhone()).toEqual(renewed);
});

it('keeps the refresh token when no new one comes', async () => {
  const { credentials, getState } = signIn({ refreshToken: createRefreshToken(4) });
  const sent = serve(() => ({ body: { ...renewal, refresh_token: undefined } }));
  await renew(credentials);
  expect(getState().session.credentials.refreshToken).toBe(credentials.refreshToken);
  await renew(getState().session.credentials);
  expect(sent).toHaveLength(2);
});

it.each([
  ['refused', 403, { error: 'invalid_grant', error_description: 'Unknown or invalid refresh token.' }, 1],
  ['refused for good', 401, undefined, 1],
  ['turned down while the app is in use', 400, { error: 'invalid_grant' }, 0],
  ['unlucky', 503, undefined, 0],
  ['answered by a hotspot’s own page', 200, undefined, 0],
])('signs out after a refresh that was %s: %i', async (_, status, body, signOuts) => {
  const { credentials, dispatched, getState } = signIn({ refreshToken: createRefreshToken(status) });
  serve(() => ({ status, body }));
  await expect(renew(credentials)).rejects.toMatchObject({ status });
  expect(dispatched.filter(({ type }) => type === 'LOGOUT')).toHaveLength(signOuts);
  expect(getState().session.credentials).toBe(credentials);
  // The next one tries again.
  serve(() => ({ body: renewal }));
  expect(await renew(credentials)).toMatchObject({ refreshToken: renewal.refresh_token });
});

it('keeps a customer whose refresh is turned away by a page, which is nobody’s refusal', async () => {
  const { credentials, dispatched } = signIn({ refreshToken: createRefreshToken(9) });
  vi.stubGlobal('fetch', async () => new Response('<h1>Blocked</h1>', { status: 403 }));
  await expect(renew(credentials)).rejects.toMatchObject({ status: 0 });
  expect(dispatched.map(({ type }) => type)).not.toContain('LOGOUT');
});

it('signs nobody out who came in before a late refusal of somebody else’s token', async () => {
  const { credentials, dispatch, dispatched, getState } = signIn({ refreshToken: createRefreshToken(8) });
  const next = createCredentials({ customerId: '100022' });
  serve(async () => {
    dispatch(logoutSuccessAction());
    dispatch(updateCredentialsAction(next));
    return { status: 403 };
  });
  await expect(renew(credentials)).rejects.toMatchObject({ status: 403 });
  expect(dispatched.map(({ type }) => type)).not.toContain('LOGOUT');
  expect(getState().session.credentials).toEqual(next);
});

it('brings nobody back who has signed out meanwhile', async () => {
  const { credentials, dispatch, getState } = signIn({ refreshToken: createRefreshToken(5) });
  const answer = holdAnswer(renewal);
  const renewed = renew(credentials);
  dispatch(logoutSuccessAction());
  answer();
  await renewed;
  expect(getState().session.credentials.accessToken).toBe('');
  expect(await getCredentials()).toBeUndefined();
});

it('brings nobody back who signs out while the new tokens are saved', async () => {
  const { credentials, dispatch, getState } = signIn({ refreshToken: createRefreshToken(6) });
  serve(() => ({ body: renewal }));
  vi.spyOn(plainStorage, 'setItem').mockImplementationOnce(async () => {
    dispatch(logoutSuccessAction());
    clearUserInfo();
  });
  await renew(credentials);
  expect(getState().session.credentials.accessToken).toBe('');
  expect(await getCredentials()).toBeUndefined();
});

it('leaves nothing on the phone of a customer who signs out during the save', async () => {
  const { setUserInfo } = await import('./credentials');
  const saved = setUserInfo(createCredentials());
  await clearUserInfo();
  await saved;
  expect(await readFromPhone()).toBeUndefined();
  expect(await getPlainItem('plainCredentials')).toBeNull();
  expect(await getPlainItem('ruvoIsLoggedInUser')).toBe(false);
});
