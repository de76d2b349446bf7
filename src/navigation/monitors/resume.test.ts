import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger, RuvoAppState } from '#/foundation/constants';
import { getAppState } from '#/platform/appState';
import { showLoadingAction } from '#/state/actions/app/common';
import { setOnlineAction } from '#/state/actions/app/network';
import {
  appStateUpdateAction,
  getAnonymousUserTokenSuccessAction,
  initializeSuccessAction,
} from '#/state/actions/session/session';
import { createRefreshToken, serve, signIn, startStore, tokenFor } from '#/state/store.testing';
import { updateAppState } from './resume';

vi.mock('#/platform/appState', { spy: true });

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
afterEach(() => vi.unstubAllGlobals());

let rotations = 1;

it.each([
  ['a good token', { minutes: 60 }, { asked: [], isOnline: true }],
  ['a token near its end', { minutes: 2 }, { asked: ['/generate_204', '/oauth/token'], isOnline: true }],
  [
    'a token that can’t be renewed now',
    { minutes: 2, tokenStatus: 503 },
    { asked: ['/generate_204', '/oauth/token'], isOnline: true },
  ],
  ['no network', { minutes: 2, healthStatus: 503 }, { asked: ['/generate_204'], isOnline: false }],
])('gives the app back to a customer who returns with %s', async (_, phone, { asked, isOnline }) => {
  const {
    minutes,
    tokenStatus = 200,
    healthStatus = 204,
  } = { tokenStatus: undefined, healthStatus: undefined, ...phone };
  rotations += 2;
  const { dispatch, getState } = signIn({
    accessToken: tokenFor(minutes),
    refreshToken: createRefreshToken(rotations),
  });
  dispatch(initializeSuccessAction({ authorized: true }));
  dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND));
  dispatch(showLoadingAction());
  const renewal = { access_token: tokenFor(60), refresh_token: createRefreshToken(rotations + 1) };
  const sent = serve(({ url }) =>
    url.endsWith('/generate_204') ? { status: healthStatus } : { status: tokenStatus, body: renewal },
  );

  await updateAppState();
  expect(sent.map(({ url }) => new URL(url).pathname)).toEqual(asked);
  const { loading, network, session } = getState();
  expect(loading.isActive).toBe(false);
  expect(network.isOnline).toBe(isOnline);
  expect(session).toMatchObject({ ruvoAppState: RuvoAppState.ACTIVE, refreshTokenInprogress: false });
});

it('has another token ready for a guest who returns when theirs has run out', async () => {
  const { dispatch, getState } = startStore();
  dispatch(getAnonymousUserTokenSuccessAction({ access_token: tokenFor(0), token_type: 'Bearer' }));
  const renewed = { access_token: tokenFor(60), token_type: 'Bearer' };
  serve(() => ({ body: renewed }));
  await updateAppState();
  await vi.waitFor(() => expect(getState().session.anonymousUserToken).toEqual(renewed));
});

it('knows who has only glanced at the app for away, so that their next return counts', async () => {
  const { dispatch, getState } = startStore();
  dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND));
  serve(() => ({}));
  vi.mocked(getAppState).mockReturnValueOnce('background');
  await updateAppState();
  expect(getState().session.ruvoAppState).toBe(RuvoAppState.BACKGROUND);
});
