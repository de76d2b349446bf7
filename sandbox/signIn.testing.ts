import type { FastifyInstance } from 'fastify';
import settings from '../settings/sandbox.json';
import { DEMO_PASSWORD } from './world/accounts';

/** Tokens as the app has them once the hosted page is done. */
export async function askForTokens(app: FastifyInstance, username = 'ann@example.com') {
  const payload = {
    grant_type: 'password',
    client_id: settings.AUTH_ZERO_CLIENT_ID,
    username,
    password: DEMO_PASSWORD,
  };
  return (await app.inject({ method: 'POST', url: '/oauth/token', payload })).json();
}

/** Signs a customer in on a phone; the result goes out as the headers of the customer's requests. */
export async function signIn(app: FastifyInstance, email?: string, uniqueDeviceIdentifier = 'a phone') {
  const { access_token } = await askForTokens(app, email);
  const authorization = `Bearer ${access_token}`;
  const payload = { device: { uniqueDeviceIdentifier, deviceType: 'Android' } };
  const reply = await app.inject({ method: 'POST', url: '/v6/login', headers: { authorization }, payload });
  return { authorization, 'VRK-deviceID': String(reply.json().deviceId) };
}

/** The headers of somebody who has not signed in. */
export async function signInAsGuest(app: FastifyInstance) {
  const payload = {
    grant_type: 'client_credentials',
    client_id: settings.AUTH_ZERO_ANONYMOUS_CLIENT_ID,
    client_secret: settings.AUTH_ZERO_ANONYMOUS_CLIENT_SECRET,
    audience: 'http://localhost/api/v2/',
  };
  const reply = await app.inject({ method: 'POST', url: '/oauth/token', payload });
  return { authorization: `Bearer ${reply.json().access_token}` };
}
