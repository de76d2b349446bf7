/*
 * Follows one social account through registration and checks that its token from before goes on
 * serving. The test puts a world of its own into each request, so it can look at accounts and mail
 * directly while the calls pass through the server.
 */
import { expect, it } from 'vitest';
import { APP_AUDIENCE } from '../../identity/audiences';
import { signToken } from '../../identity/jwt';
import { logInSocially } from '../../identity/logIn';
import { socialProviders } from '../../identity/socialProviders';
import { createSandbox } from '../../server';
import { createWorld } from '../../world';

const google = socialProviders.find(({ name }) => name === 'Google');

it('makes a social account one of the provider’s own, whose earlier token goes on serving', async () => {
  const app = await createSandbox();
  const world = createWorld();
  app.addHook('onRequest', async request => {
    request.world = world;
  });
  if (!google) throw new Error('Nobody plays Google');
  const social = logInSocially(world, google);
  // Carries the id from before registration, which the account gives up on the way; the later
  // calls rely on that id still being known.
  const authorization = `Bearer ${await signToken({ sub: social.id, aud: APP_AUDIENCE, sid: 'one' }, 60)}`;
  const ask = async (method: 'POST' | 'PUT', url: string, payload?: object) =>
    (await app.inject({ method, url: `/v6${url}`, headers: { authorization }, payload })).json();

  expect(await ask('POST', '/social/verify', { email: 'ann@example.com' })).toEqual({ emailFound: true });
  const customer = { firstName: 'Robin', lastName: 'Reed', emailAddress: 'robin@example.com' };
  const { customerID } = await ask('POST', '/customerAccount/social', customer);
  // The answer to the first request may have been lost.
  expect(await ask('POST', '/customerAccount/social', customer)).toEqual({ customerID });
  expect(await ask('POST', '/customerAccount/email-resend')).toEqual({});
  expect(await ask('PUT', '/customerAccount/age/verify/url')).toHaveProperty('url');

  // The same social sign-in now leads to the account under its new id, with its customer.
  expect(logInSocially(world, google)).toMatchObject({ id: expect.stringMatching(/^auth0\|/), customerId: customerID });
  // One mail from registering and one from the resend; the repeated registration sent none.
  expect(world.mail.map(({ to }) => to)).toEqual(['robin@example.com', 'robin@example.com']);
  await app.close();
});
