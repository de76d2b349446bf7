import { firstValueFrom } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { initializeSuccessAction, updateCredentialsAction } from '#/state/actions/session/session';
import { getWithAuthorization } from '#/state/services/apiClient';
import { noteArrival } from '#/state/services/session/arrivals';
import { createCredentials, createRefreshToken, serve, signIn, tokenFor } from '#/state/store.testing';
import { getDispatch, getStoreState } from '#/state/storeRef';
import { credentialsValidator } from './credentialsCheck';
import { updateAppState } from './resume';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const SPENT = { error: 'invalid_grant', error_description: 'Unknown or invalid refresh token.' };
let rotations = 1;

/** A customer whose tokens the identity provider answers so, and the gateway not at all. */
function startWith(minutes: number, body: object = SPENT) {
  rotations += 1;
  const issued = { iat: Math.floor(Date.now() / 1000) };
  const store = signIn({ accessToken: tokenFor(minutes, issued), refreshToken: createRefreshToken(rotations) });
  store.dispatch(initializeSuccessAction({ authorized: true }));
  serve(({ url }) => {
    if (url.endsWith('/generate_204')) return { status: 204 };
    return url.endsWith('/oauth/token') ? { status: 400, body } : { status: 401 };
  });
  return () => store.dispatched.filter(({ type }) => type === 'LOGOUT').length;
}

const signInAnew = () => getDispatch()(updateCredentialsAction(createCredentials({ customerId: '100022' })));

it.each([
  ['have run out', 0, SPENT, 1],
  ['still serve for a moment', 2, SPENT, 0],
  ['have run out while something else answers', 0, { error: 'Bad Request' }, 0],
])('shows the way in once tokens that nobody renews %s', async (_, minutes, body, signOuts) => {
  for (const check of [credentialsValidator, updateAppState]) {
    const countSignOuts = startWith(minutes, body);
    await check();
    expect(countSignOuts()).toBe(signOuts);
  }
});

it('shows the way in to whom the gateway refuses, however long the token should last', async () => {
  const countSignOuts = startWith(60);
  await expect(firstValueFrom(getWithAuthorization({ url: 'https://gateway.example/home' }))).rejects.toBeDefined();
  expect(countSignOuts()).toBe(0);
  await credentialsValidator();
  expect(countSignOuts()).toBe(1);
});

it('shows the way in after a night, through which one of the phone’s clocks has stood still', async () => {
  const countSignOuts = startWith(60);
  noteArrival(getStoreState()?.session.credentials.accessToken);
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.setSystemTime(Date.now() + 8 * 3_600_000);
  await updateAppState();
  expect(countSignOuts()).toBe(1);
});

it('leaves alone who has signed in before the word about somebody else’s tokens', async () => {
  const countSignOuts = startWith(0);
  const checked = credentialsValidator();
  signInAnew();
  await checked;
  expect(countSignOuts()).toBe(0);
});
