/*
 * Checks the gateway from outside, by injected requests: sessions, devices, closing an account,
 * preferences, messages, social sign-in and rewards. Signing in yields the headers of a phone,
 * which the tests pass along to act as that customer. Calls under /sandbox change the world
 * between two requests, and the tests then look at what the app would be told. A new sandbox is
 * made before each test.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, describe, expect, it } from 'vitest';
import settings from '../../settings/sandbox.json';
import { signToken } from '../identity/jwt';
import { createSandbox } from '../server';
import { askForTokens, signIn, signInAsGuest } from '../signIn.testing';

type Headers = Record<string, string>;

let app: FastifyInstance;
beforeEach(async () => {
  app = await createSandbox();
});

/**
 * Requests are injected into the app, so no port is opened. Without headers they carry no token.
 */
const get = (url: string, headers?: Headers) => app.inject({ url, headers });
const send = (method: 'POST' | 'PUT', url: string, payload?: object, headers?: Headers) =>
  app.inject({ method, url, payload, headers });
/**
 * Reads the state from the body, because a session that has ended is still told how it ended.
 */
const statusOf = async (headers: Headers) => (await get('/v6/customer/account/authStatus', headers)).json().authStatus;

describe('a session', () => {
  it('ends on the old phone when the customer signs in on another', async () => {
    const phone = await signIn(app);
    expect(await statusOf(phone)).toBe('LoggedIn');
    // The third argument names another device for the same customer; this sign-in is what ends the
    // session on the phone.
    const tablet = await signIn(app, 'ann@example.com', 'a tablet');
    expect([await statusOf(phone), await statusOf(tablet)]).toEqual(['LoginAnotherDevice', 'LoggedIn']);
    // Logging out works even for a session that another device has already ended.
    expect((await send('POST', '/v6/logout', { deviceId: phone['VRK-deviceID'] }, phone)).statusCode).toBe(200);
  });

  it('can be taken over from the sandbox, as can be said without a word', async () => {
    const phone = await signIn(app);
    // Announces JSON but sends no body. Fastify's own JSON parser refuses that, so the sandbox has
    // to accept it for the takeover to happen.
    await send('POST', '/sandbox/other-device', undefined, { 'content-type': 'application/json' });
    expect(await statusOf(phone)).toBe('LoginAnotherDevice');
  });

  it('is over after a log-out', async () => {
    const phone = await signIn(app);
    await send('POST', '/v6/logout', { deviceId: phone['VRK-deviceID'] }, phone);
    // The same headers still get an answer about the status, while the home screen is refused with
    // 401.
    expect(await statusOf(phone)).toBe('LoggedOut');
    expect((await get('/v6/application/customer/home', phone)).statusCode).toBe(401);
  });

  it('is locked with the account', async () => {
    const phone = await signIn(app);
    await send('POST', '/sandbox/account', { refusal: 'user is blocked' });
    expect(await statusOf(phone)).toBe('Locked');
    // Leaving out the refusal lifts it. The old headers work again without a new sign-in, so
    // locking doesn't end the session.
    await send('POST', '/sandbox/account', { email: 'ann@example.com' });
    expect(await statusOf(phone)).toBe('LoggedIn');
  });

  // The rows hold functions, not tokens, because some need the app, which doesn't exist until
  // beforeEach has run. The last row shows that a genuine access token isn't enough: the customer
  // must also have signed in at the gateway.
  it.each([
    ['nothing', async () => undefined],
    ['a token of somebody else', async () => 'Bearer eyJhbGciOiJub25lIn0.e30.'],
    [
      'one that has run out',
      async () => `Bearer ${await signToken({ aud: '/api/v2/', sub: 'auth0|5f0a1', sid: 'x' }, -10)}`,
    ],
    ['an id token', async () => `Bearer ${(await askForTokens(app)).id_token}`],
    ['the token of a guest', async () => (await signInAsGuest(app)).authorization],
    ['one that has not signed in at the gateway', async () => `Bearer ${(await askForTokens(app)).access_token}`],
  ])('is needed: %s gets 401', async (_, createToken) => {
    const authorization = await createToken();
    // For the first row the header is left out entirely, not sent with an empty value.
    const reply = await get('/v6/application/customer/home', authorization ? { authorization } : {});
    expect([reply.statusCode, reply.json().error]).toEqual([401, 'SE401']);
  });
});

describe('a device', () => {
  it('keeps its id and what the app said about it', async () => {
    const phone = await signIn(app);
    const deviceID = phone['VRK-deviceID'];
    const record = { deviceID, customerID: '100021', appVersion: '26.2.0', deviceType: 'Android', pushToken: 'push' };
    await send('PUT', '/v6/device', record, phone);
    const known = { deviceType: 'Android', uniqueDeviceIdentifier: 'a phone' };
    // This request names only the type and the unique identifier; the version and the push token
    // in the answer can come only from the record put before.
    expect((await send('POST', '/v6/device', known, phone)).json()).toMatchObject(record);
  });

  it('is refused when the chain never met it', async () => {
    const phone = await signIn(app);
    const record = { deviceID: '1', customerID: '100021' };
    expect((await send('PUT', '/v6/device', record, phone)).json().error).toBe('DE404');
    // Header names are compared without regard to case, so this key must follow the spread to
    // replace the phone's own device id. The token stays valid, and the refusal is a 404 for the
    // device, not a 401.
    const reply = await get('/v6/application/customer/home', { ...phone, 'vrk-deviceid': '1' });
    expect([reply.statusCode, reply.json().error]).toEqual([404, 'DE404']);
  });
});

it('closes an account for good', async () => {
  const phone = await signIn(app);
  expect((await get('/v6/customerAccount', phone)).json()).toMatchObject({ firstName: 'Ann', birthMonth: 'MAY' });
  await app.inject({ method: 'DELETE', url: '/v6/customerAccount', headers: phone });
  // The session ends together with the account, and the next line shows that signing in anew fails
  // as well.
  expect((await get('/v6/customerAccount', phone)).statusCode).toBe(401);
  expect(await askForTokens(app)).toMatchObject({ error: 'invalid_grant' });
});

describe('the application', () => {
  it('hears its preferences, guest or customer, and what has been switched since', async () => {
    // Signs in a new guest at each reading, so the second result shows what the sandbox holds and
    // not what one session remembers.
    const read = async () => (await get('/v6/application/preferences', await signInAsGuest(app))).json();
    const entry = { preferenceCategory: 'in.app.delivery.enabled' };
    expect((await read()).preferences).toContainEqual({ ...entry, description: 'on' });

    await send('POST', '/sandbox/preferences', { 'in.app.delivery.enabled': 'off' });
    await send('POST', '/sandbox/upgrade', { verdict: 'FORCE' });
    const { preferences, appSupport } = await read();
    expect(preferences).toContainEqual({ ...entry, description: 'off' });
    expect(appSupport.userMobileVersionUpgrade).toBe('FORCE');
    // A guest's token is enough for the preferences, but no token at all isn't.
    expect((await get('/v6/application/preferences')).statusCode).toBe(401);
  });

  it('hears of maintenance without any token', async () => {
    // Sent without headers on purpose: this has to be answered before anybody has signed in.
    expect((await get('/maintenance-status')).json()).toMatchObject({ appMaintenanceActive: false });
    await send('POST', '/sandbox/maintenance', { active: true, text: 'Back at noon' });
    expect((await get('/maintenance-status')).json()).toMatchObject({
      appMaintenanceActive: true,
      displayText: 'Back at noon',
    });
  });

  it('gets the messages for its customer', async () => {
    const phone = await signIn(app);
    await send('POST', '/sandbox/spotlight', { title: 'Two for one' });
    const spotlights = await get('/v6/application/customermessage?messageType=spotlight', phone);
    // The recurrence wasn't sent, so the 1 is a default.
    expect(spotlights.json().messages).toMatchObject([{ title: 'Two for one', recurrence: 1 }]);

    // The placement travels in a header, not in the query.
    const texts = (placement: string) => get('/v6/application/appMessage', { ...phone, 'vrk-placement': placement });
    // Compares the whole list, so the order of the keys counts too.
    expect((await texts('start-order')).json().content.map(({ key }: { key: string }) => key)).toEqual([
      'STOREPICKUP',
      'DELIVERY',
      'CATERING',
    ]);
    // An unknown placement is an error, not an empty list.
    expect((await texts('nowhere')).statusCode).toBe(400);
  });
});

it('links a social sign-in once, and lets it in as the customer from then on', async () => {
  // Goes through the authorization code flow: the first request is answered with a redirect whose
  // address carries a code, and the second exchanges that code for tokens.
  const signInWithGoogle = async () => {
    const query = {
      client_id: settings.AUTH_ZERO_CLIENT_ID,
      redirect_uri: 'ruvoapp://callback',
      response_type: 'code',
      code_challenge: '47DEQpj8HBSa-_TImW-5JCeuQeRkm5NMpJWZG3hSuFU',
      code_challenge_method: 'S256',
      connection: 'google-oauth2',
    };
    // An injected request doesn't follow redirects, so the location can be read here.
    const { headers } = await app.inject({ method: 'POST', url: '/authorize', query });
    const code = new URL(String(headers.location)).searchParams.get('code');
    // The exchange repeats the client and redirect address of the first step, as OAuth ties the
    // code to them.
    const { client_id, redirect_uri } = query;
    return (
      await send('POST', '/oauth/token', { grant_type: 'authorization_code', client_id, redirect_uri, code })
    ).json();
  };
  // Reads the subject from the middle part of the token, which is base64url JSON. The signature
  // isn't checked here.
  const subjectOf = ({ id_token }: { id_token: string }) =>
    JSON.parse(Buffer.from(id_token.split('.')[1] ?? '', 'base64url').toString()).sub;

  const social = await signInWithGoogle();
  expect(subjectOf(social)).toBe('google-oauth2|108220417');
  // Linking needs both proofs at once: the customer's own headers and, in a header of its own, the
  // token of the social sign-in.
  const headers = { ...(await signIn(app)), 'VRK-socialToken': `Bearer ${social.access_token}` };
  expect((await send('POST', '/v6/social/link', {}, headers)).statusCode).toBe(200);
  // The same Google sign-in now yields the customer's subject in place of Google's.
  expect(subjectOf(await signInWithGoogle())).toBe('auth0|5f0a1');
  // Sends the very same headers again: once linked, this social token is no longer accepted.
  expect((await send('POST', '/v6/social/link', {}, headers)).statusCode).toBe(401);
});

describe('rewards', () => {
  const read = async (phone: Headers) => (await get('/v6/customer/rewards?includeExtras=true', phone)).json();

  it('are spent by what was used offline', async () => {
    const phone = await signIn(app);
    const before = await read(phone);
    const [bonus] = before.bonusOffers;
    const coffee = before.rewardStoreOffers[0].offer[0];

    // Both kinds go in one request. The points checked below fall by the price of the coffee
    // alone, and only the bonus offer leaves its list.
    await send('PUT', '/v6/customer/offer/activate', { offers: [bonus, coffee] }, phone);
    const after = await read(phone);
    expect(after.availablePoints).toBe(before.availablePoints - coffee.points);
    expect(after.bonusOffers).toHaveLength(before.bonusOffers.length - 1);

    // The app tells it again when the answer was lost.
    const again = await send('PUT', '/v6/customer/offer/activate', { offers: [bonus] }, phone);
    // The repeat succeeds and changes nothing, though the offer has left the list. An id that
    // never existed gets 404 below, so the gateway has to tell used offers from unknown ones.
    expect([again.statusCode, (await read(phone)).bonusOffers]).toEqual([200, after.bonusOffers]);

    const unknown = await send('PUT', '/v6/customer/offer/activate', { offers: [{ offerId: 'x' }] }, phone);
    expect([unknown.statusCode, unknown.json().error]).toEqual([404, 'RO404']);
  });

  it('are out of reach while the circuit breaker is open', async () => {
    const phone = await signIn(app);
    // Takes the status and the breaker's header from one reply, so the two are sure to belong
    // together.
    const heartbeat = async () => {
      const { statusCode, headers } = await get('/v6/customer/rewards/pointsExpiry', phone);
      return [statusCode, headers['x-circuit-breaker-loyalty']];
    };
    await send('POST', '/sandbox/loyalty', { down: true });
    expect(await heartbeat()).toEqual([503, 'open']);
    // The breaker closes with the very next request; no waiting time is expected.
    await send('POST', '/sandbox/loyalty', { down: false });
    expect(await heartbeat()).toEqual([200, 'closed']);
  });
});
