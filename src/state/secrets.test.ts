import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { reportCrash } from '#/platform/crashReporter';
import { startCustomerData } from '#/platform/customerData';
import { IdentityError } from '#/platform/identityProvider';
import { updateDistilApiTokenAction } from './actions/app/botDefence';
import { auth0UniversalLoginAction } from './actions/session/login';
import { getAnonymousUserTokenAction, getDeviceIdAction, reAuthorizeAction } from './actions/session/session';
import { rootEpics } from './epics/rootEpic';
import { recordConsole, recorded } from './recorded.testing';
import { requestOTP, verifyOtpCode } from './services/session/startUp';
import { createRefreshToken, createToken, serve, startStore, tokenFor } from './store.testing';

const { hostedPage, settings } = vi.hoisted(() => {
  const settings = {
    AUTH_ZERO_ANONYMOUS_CLIENT_SECRET: 'the-client-secret',
    ENCRYPTION_SALT: 'the-encryption-salt',
  };
  document.body.innerHTML = `<script type="application/json" id="ruvo-settings">${JSON.stringify(settings)}</script>`;
  const hostedPage = { authorize: vi.fn(), refreshToken: vi.fn(), clearSession: async () => {} };
  return { hostedPage, settings };
});

vi.mock('#/platform/identityProvider', async original => ({
  ...(await original<object>()),
  createIdentityProvider: () => hostedPage,
}));

vi.mock('#/platform/crashReporter', async original =>
  (await import('./recorded.testing')).recordCalls(await original()),
);
vi.mock('#/platform/eventCollector', () => ({ collectEvent: (...event: unknown[]) => recorded.push(event) }));

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  recordConsole();
});
afterEach(() => vi.unstubAllGlobals());

const bearer = (jti: string, rotations: number) => ({
  access_token: tokenFor(60, { jti }),
  refresh_token: createRefreshToken(rotations, jti[0]),
  token_type: 'Bearer',
});

const claims = { sub: 'auth0|1', email_verified: true, 'http://claims.ruvo.example/app_metadata': { customerId: 1 } };
const PASSCODE = '918273';

it('writes no token, secret or passcode down, whatever goes well or wrong', async () => {
  const guest = bearer('guest', 0);
  const signedIn = { ...bearer('first', 1), idToken: createToken(claims) };
  const renewed = bearer('second', 2);
  const refusal = { error: 'invalid_grant', error_description: 'Unknown or invalid refresh token.' };
  const answers: Record<string, object[]> = {
    client_credentials: [{ body: guest }],
    refresh_token: [{ body: renewed }, { status: 403, body: refusal }],
    '/v6/login': [{ status: 403, body: { error: 'SE403' } }, { body: { customerId: '1', deviceId: '2' } }],
  };
  const sent = serve(({ url }) => {
    const body = Object(sent.at(-1)?.body);
    return answers[body.grant_type ?? new URL(url).pathname]?.shift() ?? { status: 500 };
  });
  const { dispatch, dispatched, getState } = startStore(...rootEpics);
  const after = (type: string, count = 1) =>
    vi.waitFor(() => expect(dispatched.filter(action => action.type === type)).toHaveLength(count));

  startCustomerData('');
  dispatch(updateDistilApiTokenAction());
  await after('UPDATE_DISTIL_API_TOKEN_SUCCESS');
  dispatch(getAnonymousUserTokenAction());
  await after('GET_ANONYMOUS_USER_TOKEN_SUCCESS');

  const { access_token: accessToken, refresh_token: refreshToken, idToken } = signedIn;
  hostedPage.authorize
    .mockRejectedValueOnce(new IdentityError('unauthorized', 'user is blocked'))
    .mockResolvedValue({ accessToken, refreshToken, idToken, tokenType: 'Bearer' });
  const signIn = () => dispatch(auth0UniversalLoginAction('phone-1', 'login'));
  signIn();
  await after('HIDE_LOADING');
  signIn();
  await after('LOGIN_FAILURE');
  signIn();
  await after('LOGIN_SUCCESS');

  dispatch(getDeviceIdAction());
  dispatch(reAuthorizeAction());
  await after('REAUTHORIZE_SUCCESS_ACTION');
  dispatch(reAuthorizeAction());
  await after('LOGOUT_SUCCESS');
  await expect(requestOTP('ann@example.com')).rejects.toThrow();
  await expect(verifyOtpCode({ email: 'ann@example.com', otp: PASSCODE })).rejects.toThrow();
  reportCrash(new Error('the end'));

  const everything = JSON.stringify(recorded);
  for (const trace of [
    'LOGIN_SE403',
    'RefreshTokenUpdate',
    'Sign In Completed',
    'unknown-invalid-refresh-token.',
    'user is blocked',
  ]) {
    expect(everything).toContain(trace);
  }
  const tokens = [guest, signedIn, renewed].flatMap(answer => Object.values(answer)).filter(text => text !== 'Bearer');
  // The head of a token is the same for all, and its short parts stand in many a word.
  const pieces = tokens.flatMap(token => token.split('.')).filter(piece => piece.length > 10);
  const secrets = [...pieces, PASSCODE, String(getState().session.distilApiToken), ...Object.values(settings)];
  expect(secrets.filter(secret => everything.includes(secret))).toEqual([]);
});
