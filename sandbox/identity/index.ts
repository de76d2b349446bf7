// The identity provider, in small. What the app says to it, and what it hears:
//
// GET /authorize opens the hosted page: `response_type` "code", `client_id`, `redirect_uri`, `scope`, `audience`,
//   `state`, `code_challenge` with `code_challenge_method` "S256"; as wished `screen_hint` ("login" or
//   "signup"), `prompt` and `connection` (empty offers every way to sign in).
//   It ends at the redirect address with `code` and `state`, or with `error`, `error_description` and `state`.
//   An account with a second factor is asked for the code of a letter, once in each browser.
//   Whoever closes the page gets the error "a0.session.user_cancelled"; a refused account gets "unauthorized" with
//   "user is blocked" or "password_reset_required", or "access_denied".
// Redirect addresses: ruvoapp://callback on a phone, /authorize/callback on the sandbox's own origin in a browser.
//   The app shows the pages in a frame, and reads the address to which they lead.
// POST /oauth/token, JSON or form: the grants "client_credentials", "authorization_code" (with `code_verifier`),
//   "refresh_token", "password" and the passwordless passcode. `offline_access` in the scope brings a refresh token.
//   Each refresh rotates it, and a token that comes a second time ends its whole family (400, "invalid_grant").
// POST /passwordless/start sends a passcode; GET /sandbox/mail shows it.
// GET /v2/logout forgets who signed in in this browser, and goes to `returnTo` if that is a redirect address.
//
// The clients and the claim namespace are those of settings/sandbox.json.

import formbody from '@fastify/formbody';
import type { FastifyInstance } from 'fastify';
import { accountPages } from './accountPages';
import { authorizeRoutes } from './authorize';
import { mailRoutes } from './mail';
import { passwordlessRoutes } from './passwordless';
import { answerProviderErrors } from './refusal';
import { tokenRoutes } from './token';

/** In a scope of its own, since only here bodies may be forms. */
export function identityProvider(app: FastifyInstance) {
  app.register(async scope => {
    await scope.register(formbody);
    answerProviderErrors(scope);
    authorizeRoutes(scope);
    tokenRoutes(scope);
    passwordlessRoutes(scope);
    mailRoutes(scope);
    accountPages(scope);
  });
}
