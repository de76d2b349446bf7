/*
 * Runs a log-in from the address the client opens to the redirect that ends it. Both /authorize
 * routes start with readRequest, so goBack only gets an address that was checked. A GET then lets
 * in the remembered account or shows a page; a POST takes the email and password or the provider's
 * answer first and, where wanted, the code of a second factor in another POST. Success ends in
 * letIn, which remembers the account in grants.browserAccountId and sends a code back; logging out
 * clears that field.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import settings from '../../settings/sandbox.json';
import { html } from '../pages/html';
import { sendPage } from '../pages/page';
import type { World } from '../world';
import type { Account } from '../world/accounts';
import { readAudience } from './audiences';
import { type AuthorizeRequest, createCode } from './codes';
import { type LogInForm, logIn, logInSocially, signUp } from './logIn';
import { logInPage, type Query, signUpPage, socialPage } from './pages';
import { ProviderError, refusedAccount } from './refusal';
import { askForCode, type CodeForm, isCodeWanted, readCode } from './secondFactor';
import { socialProviders } from './socialProviders';

const APP_REDIRECT = 'ruvoapp://callback';
const BROWSER_REDIRECT = '/authorize/callback';

/**
 * Whole strings are compared, so the port counts: with the host localhost:80, an address on plain
 * localhost fails, and so does one with a query added.
 */
const isRegistered = (address: string, host: string) =>
  [APP_REDIRECT, `http://${host}${BROWSER_REDIRECT}`, `https://${host}${BROWSER_REDIRECT}`].includes(address);

/** What the client asked for. Nobody is sent to an address that isn't registered, not even with an error. */
function readRequest({ query, host }: FastifyRequest<{ Querystring: Query }>): AuthorizeRequest {
  const { client_id = '', redirect_uri = '' } = query;
  if (client_id !== settings.AUTH_ZERO_CLIENT_ID) {
    throw new ProviderError(403, 'invalid_request', `Unknown client: ${client_id}`);
  }
  if (!isRegistered(redirect_uri, host)) throw new ProviderError(403, 'invalid_request', 'Callback URL mismatch.');
  // Only the code flow with an S256 challenge goes on; whichever of the three is wrong, the answer
  // names the challenge.
  if (query.response_type !== 'code' || query.code_challenge_method !== 'S256' || !query.code_challenge) {
    throw new ProviderError(400, 'invalid_request', 'Missing required parameter: code_challenge');
  }
  return {
    clientId: client_id,
    redirectUri: redirect_uri,
    scope: query.scope ?? 'openid email profile',
    audience: readAudience(query.audience),
    state: query.state,
    codeChallenge: query.code_challenge,
  };
}

function goBack(reply: FastifyReply, { redirectUri, state }: AuthorizeRequest, answer: Record<string, string>) {
  // With 303 the browser follows by GET, also after the POST of a form. An absent or empty state
  // is left out of the address.
  return reply.redirect(`${redirectUri}?${new URLSearchParams({ ...answer, ...(state && { state }) })}`, 303);
}

function letIn(reply: FastifyReply, { grants }: World, asked: AuthorizeRequest, account: Account) {
  // Checked before the account is remembered, so a refused one is neither kept in browserAccountId
  // nor given a code.
  if (account.refusal) {
    const { code, message } = refusedAccount(account.refusal);
    return goBack(reply, asked, { error: code, error_description: message });
  }
  grants.browserAccountId = account.id;
  return goBack(reply, asked, { code: createCode(account, asked) });
}

const findProvider = ({ connection }: Query) => socialProviders.find(provider => provider.connection === connection);

/**
 * The login hint fills the field only when email is undefined, so what was typed before a failed
 * try wins over it.
 */
function hostedPage(query: Query, email = query.login_hint, problem?: string) {
  const provider = findProvider(query);
  if (provider) return socialPage(query, provider);
  return query.screen_hint === 'signup' ? signUpPage({ query, email, problem }) : logInPage({ query, email, problem });
}

function signIn(world: World, query: Query, form: LogInForm) {
  const provider = findProvider(query);
  if (provider) return { account: logInSocially(world, provider) };
  return query.screen_hint === 'signup' ? signUp(world, form) : logIn(world, form);
}

export function authorizeRoutes(app: FastifyInstance) {
  app.get<{ Querystring: Query }>('/authorize', (request, reply) => {
    const { query, world } = request;
    const asked = readRequest(request);
    if (query.cancelled) {
      return goBack(reply, asked, { error: 'a0.session.user_cancelled', error_description: 'User cancelled the Auth' });
    }
    const remembered = world.accounts.find(({ id }) => id === world.grants.browserAccountId);
    // A prompt of "login" shows the page even to a remembered account.
    if (remembered && query.prompt !== 'login') return letIn(reply, world, asked, remembered);
    return sendPage(reply, hostedPage(query));
  });

  const text = { type: 'string' };
  // The page of another provider has nothing to fill in.
  const form = { type: ['object', 'null'], properties: { email: text, password: text, ticket: text, code: text } };
  app.post<{ Querystring: Query; Body?: (LogInForm & CodeForm) | null }>(
    '/authorize',
    { schema: { body: form } },
    (request, reply) => {
      const { query, world } = request;
      const filledIn = request.body ?? {};
      const asked = readRequest(request);
      // The form of the second step carries a ticket instead of an email and password, so it has
      // to be told apart before signIn would refuse it.
      if (filledIn.ticket) {
        const { account, page } = readCode(world, query, filledIn);
        return account ? letIn(reply, world, asked, account) : sendPage(reply, page, 400);
      }
      const { account, problem } = signIn(world, query, filledIn);
      if (!account) return sendPage(reply, hostedPage(query, filledIn.email, problem), 400);
      // The account is not remembered yet here: that waits for the right code, which comes in with
      // another POST.
      if (isCodeWanted(world, account)) return sendPage(reply, askForCode(world, query, account));
      return letIn(reply, world, asked, account);
    },
  );

  // The app reads the address, and takes the page away at once: there is nothing to see on it.
  app.get(BROWSER_REDIRECT, (_, reply) => sendPage(reply, { title: 'Back to Ruvo', body: html`` }));

  app.get<{ Querystring: Query }>('/v2/logout', ({ query, host, world }, reply) => {
    // Forgotten first, whatever returnTo holds; an absent or unregistered one gets a plain 204.
    world.grants.browserAccountId = undefined;
    const { returnTo } = query;
    return returnTo && isRegistered(returnTo, host) ? reply.redirect(returnTo) : reply.code(204).send();
  });
}
