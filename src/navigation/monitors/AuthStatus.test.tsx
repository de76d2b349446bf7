/*
 * Checks which answers about the session lead to a sign-out and what that sign-out carries, and
 * which answers of the loyalty service count as a recovery. The first part goes through the drawn
 * monitor and the store's log of actions, the second calls the heartbeat directly.
 */
import { act } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { checkAuthStatusCompleteAction } from '#/state/actions/session/authStatus';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { serve, signIn } from '#/state/store.testing';
import { drawScreen } from '../drawScreen.testing';
import { AuthStatus } from './AuthStatus';
import { loyaltyBreakerHeartbeat } from './loyaltyHeartbeat';

afterEach(() => vi.unstubAllGlobals());

const elsewhere = { authStatus: 'LoginAnotherDevice', msgDescription: 'You signed in on another device.' };

it.each([
  ['keeps a customer who is', { authStatus: 'LoggedIn' }, []],
  ['keeps a customer of whom nothing is said', {}, []],
  ['signs out silently who is', { authStatus: 'Locked', msgDescription: 'Your account is locked.' }, [{}]],
  ['signs out, with the reason, who has a', elsewhere, [{ authStatusResponse: elsewhere }]],
])('%s %s', (_, answer, signOuts) => {
  const store = signIn();
  store.dispatch(initializeSuccessAction({ authorized: true }));
  drawScreen(store, <AuthStatus />);
  act(() => void store.dispatch(checkAuthStatusCompleteAction(answer)));
  const found = store.dispatched.filter(({ type }) => type === 'LOGOUT');
  // An empty list expects no sign-out at all, while `[{}]` expects one that carries no reason.
  expect(found).toEqual(signOuts.map(signOut => ({ type: 'LOGOUT', ...signOut })));
});

// A missing header is no obstacle if the status is good, as with 204, but an open breaker
// outweighs even a 200.
it.each([
  ['CLOSED', 200, 1],
  [undefined, 204, 1],
  ['open', 200, 0],
  [undefined, 500, 0],
])('takes a loyalty service with the breaker %s and the status %i for well: %i', async (breaker, status, times) => {
  signIn();
  const headers = breaker ? { 'x-circuit-breaker-loyalty': breaker } : undefined;
  serve(() => ({ status, headers }));
  const tellRecovered = vi.fn();
  // Waits on the end of the heartbeat rather than on `tellRecovered`, which is never called in the
  // cases that expect 0.
  await new Promise(resolve => loyaltyBreakerHeartbeat(tellRecovered).add(() => resolve(undefined)));
  expect(tellRecovered).toHaveBeenCalledTimes(times);
});
