/*
 * Drives the identity provider by requests injected into the app, in the place of the app and a
 * browser. A log-in goes through submit, which posts the hosted form; answerOf reads the redirect
 * it ends in, and redeem trades the code found there for tokens and reads the id token. The tests
 * count on accounts that a new sandbox already has, such as those of ann and cleo, and take codes
 * and links from the letters in the sandbox's mail.
 */
import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { decodeJwt } from 'jose';
import { beforeEach, describe, expect, it } from 'vitest';
import settings from '../../settings/sandbox.json';
import { createSandbox } from '../server';
import { askForTokens, signIn } from '../signIn.testing';

const client_id = settings.AUTH_ZERO_CLIENT_ID;
/**
 * The port is written out because the address is compared with the request's host, which inject
 * gives as localhost:80.
 */
const redirect_uri = 'http://localhost:80/authorize/callback';
const code_verifier = 'a long secret that only the app knows';
/**
 * The challenge is the SHA-256 of code_verifier in base64url, as S256 asks. With prompt set to
 * "login", a GET shows the form even when the browser is remembered.
 */
const request = {
  client_id,
  redirect_uri,
  response_type: 'code',
  scope: 'openid email profile offline_access',
  state: 'mine',
  code_challenge: createHash('sha256').update(code_verifier).digest('base64url'),
  code_challenge_method: 'S256',
  prompt: 'login',
};

let app: FastifyInstance;
// One test turns on ann's second factor, and later ones expect her to come in without it, so each
// starts with a new sandbox.
beforeEach(async () => {
  app = await createSandbox();
});

const ask = (payload: object) => app.inject({ method: 'POST', url: '/oauth/token', payload });

/** Fills in the hosted page and sends it. */
const submit = (form: Record<string, string>, changes = {}) =>
  app.inject({
    method: 'POST',
    url: '/authorize',
    query: { ...request, ...changes },
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    payload: new URLSearchParams(form).toString(),
  });

const ann = { email: 'ann@example.com', password: 'ruvo-demo' };
/**
 * Reads the query of the redirect. A page shown instead has no location, and then new URL throws
 * on the text "undefined" and the test fails.
 */
const answerOf = ({ headers }: Awaited<ReturnType<typeof submit>>) =>
  Object.fromEntries(new URL(String(headers.location)).searchParams);

async function redeem(form: Record<string, string>, changes = {}) {
  const { code } = answerOf(await submit(form, changes));
  const reply = await ask({ grant_type: 'authorization_code', client_id, redirect_uri, code, code_verifier });
  return decodeJwt(reply.json().id_token);
}

describe('the hosted page', () => {
  it('brings a customer back with a code that is good once', async () => {
    const { code, state } = answerOf(await submit(ann));
    const grant = { grant_type: 'authorization_code', client_id, redirect_uri, code, code_verifier };

    const tokens = (await ask(grant)).json();
    expect(state).toBe('mine');
    expect(decodeJwt(tokens.id_token)).toMatchObject({
      email: 'ann@example.com',
      email_verified: true,
      [`${settings.AUTH_ZERO_CLAIM_NAMESPACE}app_metadata`]: { customerId: '100021' },
    });

    // redeemCode deletes a code as it reads it, so the same grant finds nothing the second time.
    const again = await ask(grant);
    expect([again.statusCode, again.json().error_description]).toEqual([403, 'Invalid authorization code']);
  });

  it('keeps whoever has the wrong password, and writes their text as text', async () => {
    const reply = await submit({ email: '"><script>', password: 'guess' });
    expect(reply.statusCode).toBe(400);
    expect(reply.body).toContain('Wrong email or password.');
    expect(reply.body).not.toContain('"><script>');
  });

  it('asks for the code of a second factor, once in each browser', async () => {
    const headers = await signIn(app);
    const { mfaEnrollmentLink } = (await app.inject({ method: 'POST', url: '/v6/mfaenrollment', headers })).json();
    await app.inject({ method: 'POST', url: new URL(mfaEnrollmentLink).href });
    const asked = await submit(ann);
    const ticket = /name="ticket" type="hidden" value="([^"]+)"/.exec(asked.body)?.[1] ?? '';
    expect([asked.statusCode, asked.headers.location]).toEqual([200, undefined]);

    // A wrong guess leaves the ticket in use, since the right code goes through with it below.
    const wrong = await submit({ ticket, code: 'guess' });
    expect(wrong.statusCode).toBe(400);
    const [letter] = (await app.inject('/sandbox/mail')).json();
    const code = letter.subject.slice(0, 6);
    expect(answerOf(await submit({ ticket, code }))).toHaveProperty('code');
    // The right code has used the ticket up. From then on this browser is known, and the password
    // alone is enough.
    expect((await submit({ ticket, code })).statusCode).toBe(400);
    expect(answerOf(await submit(ann))).toHaveProperty('code');
  });

  it('tells the app why an account may not come in', async () => {
    // The password is right, so the answer is a redirect with an error and no form. With toEqual,
    // a code beside the error would fail the test.
    expect(answerOf(await submit({ email: 'cleo@example.com', password: 'ruvo-demo' }))).toEqual({
      error: 'unauthorized',
      error_description: 'user is blocked',
      state: 'mine',
    });
  });

  // In each row one changed field makes readRequest throw, so the description arrives as JSON in
  // the reply and not in a redirect.
  it.each([
    ['an unknown client', { client_id: 'somebody' }, 'Unknown client: somebody'],
    ['an address that is not registered', { redirect_uri: 'https://elsewhere.example/' }, 'Callback URL mismatch.'],
    ['a client without a challenge', { code_challenge: '' }, 'Missing required parameter: code_challenge'],
  ])('sends nobody back for %s', async (_, changes, description) => {
    const reply = await app.inject({ url: '/authorize', query: { ...request, ...changes } });
    expect(reply.headers.location).toBeUndefined();
    expect(reply.json().error_description).toBe(description);
  });

  it('lets a new customer sign up, verify the address and come back', async () => {
    const dora = { email: 'dora@example.com', password: 'eight or more' };
    expect((await submit({ ...ann, password: 'eight or more' }, { screen_hint: 'signup' })).body).toContain(
      'This email has an account already.',
    );
    expect(await redeem(dora, { screen_hint: 'signup' })).toMatchObject({
      email_verified: false,
      [`${settings.AUTH_ZERO_CLAIM_NAMESPACE}app_metadata`]: {},
    });

    const [letter] = (await app.inject('/sandbox/mail')).json();
    // Opening the link verifies the address. It takes another log-in to see that, as an id token
    // holds what was true when it was signed.
    await app.inject(letter.link.path);
    expect(await redeem(dora)).toMatchObject({ email_verified: true });
  });

  it('forgets at log-out who signed in', async () => {
    await submit(ann);
    // An empty prompt isn't "login", so a remembered account is sent straight back with 303, and
    // after log-out the form shows again.
    const open = () => app.inject({ url: '/authorize', query: { ...request, prompt: '' } });
    expect((await open()).statusCode).toBe(303);
    await app.inject('/v2/logout');
    expect((await open()).body).toContain('data-testid="login_submit"');
  });
});

describe('tokens', () => {
  const refresh = (refresh_token: string) => ask({ grant_type: 'refresh_token', client_id, refresh_token });
  // After the prefix a token is the base64url of the counter's digits followed by 64 bytes.
  // Cutting those off leaves the digits: 65 bytes that begin with the character 1 give the number
  // 1.
  const counterOf = (token: string) =>
    Number.parseInt(Buffer.from(token.slice('v1.'.length), 'base64url').subarray(0, -64).toString(), 10);

  it('are renewed once for each refresh token; one that comes again ends them all', async () => {
    const first = (await askForTokens(app)).refresh_token;
    // Both carry the same token: the first is answered with a new one, the second counts as a
    // repeat and ends the family, so even the new token fails below.
    const replies = await Promise.all([refresh(first), refresh(first)]);
    expect(replies.map(({ statusCode }) => statusCode)).toEqual([200, 400]);

    const second = replies[0]?.json().refresh_token;
    expect([counterOf(first), counterOf(second)]).toEqual([1, 2]);
    const reply = await refresh(second);
    expect([reply.statusCode, reply.json().error_description]).toEqual([400, 'Unknown or invalid refresh token.']);
  });

  it('live as long as the sandbox is told', async () => {
    await app.inject({ method: 'POST', url: '/sandbox/tokens', payload: { accessSeconds: 90 } });
    const { exp = 0, iat = 0 } = decodeJwt((await askForTokens(app)).access_token);
    expect(exp - iat).toBe(90);
  });

  it.each([
    [
      'a guest with the wrong secret',
      { grant_type: 'client_credentials', client_secret: 'guess' },
      401,
      'Unauthorized',
    ],
    ['a wrong password', { grant_type: 'password', username: 'ann@example.com' }, 403, 'Wrong email or password.'],
    [
      'a blocked account',
      { grant_type: 'password', username: 'cleo@example.com', password: 'ruvo-demo' },
      403,
      'user is blocked',
    ],
    ['an unknown grant', { grant_type: 'wish' }, 403, 'Unsupported grant type: wish'],
    ['no grant', {}, 400, "body must have required property 'grant_type'"],
  ])('are refused to %s', async (_, payload, status, description) => {
    const reply = await ask({ client_id, ...payload });
    expect([reply.statusCode, reply.json().error_description]).toEqual([status, description]);
  });

  it('are refused to whoever stole a code but not its verifier', async () => {
    const { code } = answerOf(await submit(ann));
    const reply = await ask({
      grant_type: 'authorization_code',
      client_id,
      redirect_uri,
      code,
      code_verifier: 'guess',
    });
    expect(reply.json().error_description).toBe('Failed to verify code verifier');
  });
});

describe('a passcode', () => {
  const otpClient = settings.AUTH_ZERO_OTP_CLIENT_ID;
  const start = () =>
    app.inject({
      method: 'POST',
      url: '/passwordless/start',
      payload: { client_id: otpClient, email: 'ann@example.com', connection: 'email', send: 'code' },
    });
  const verify = (otp: string) =>
    ask({
      grant_type: 'http://provider.example/oauth/grant-type/passwordless/otp',
      client_id: otpClient,
      username: 'ann@example.com',
      audience: 'http://localhost/mobile-backend',
      scope: 'payments',
      otp,
    });

  it('comes by mail and is good once', async () => {
    await start();
    const [letter] = (await app.inject('/sandbox/mail')).json();
    const code = letter.subject.slice(0, 6);
    expect(decodeJwt((await verify(code)).json().access_token)).toMatchObject({ scope: 'payments' });
    expect((await verify(code)).statusCode).toBe(403);
  });

  it('is used up by three wrong tries', async () => {
    await start();
    const texts = [];
    // Sent one after another, since each wrong try has to be counted before the next. The fourth
    // meets a passcode already used up, and its text differs from that of a plain wrong code.
    for (const code of ['no', 'no', 'no', 'no']) texts.push((await verify(code)).json().error_description);
    expect(texts[0]).toBe('Wrong email or verification code.');
    expect(texts[3]).toMatch(/maximum.*attempts/);
  });
});
