/*
 * Answers the token endpoint: the grant type picks a function, which checks the client, then the
 * proof it was given, and then has tokens issued. The proof may be a client secret, an
 * authorization code, a refresh token, a password or a passcode. A refusal is thrown as a
 * ProviderError rather than returned. Lifetimes and refresh token families are kept in the world's
 * grants, so they outlast a single request.
 */
import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import settings from '../../settings/sandbox.json';
import { bodyWith } from '../schema';
import type { World } from '../world';
import { findByPassword } from '../world/accounts';
import { APP_AUDIENCE, readAudience } from './audiences';
import { redeemCode } from './codes';
import { issueTokens, signTokens, type TokenAnswer } from './issue';
import { signToken } from './jwt';
import { redeemPasscode } from './passwordless';
import { createRefreshToken, readFamilyId } from './refreshToken';
import { ProviderError } from './refusal';

type TokenRequest = Record<string, string | undefined>;
/**
 * Partial, because a renewal answers without token_type.
 */
type Grant = (world: World, request: TokenRequest) => Promise<Partial<TokenAnswer>>;

/**
 * 403 unless told otherwise; only a failed renewal asks for 400.
 */
const invalidGrant = (description: string, status = 403) => new ProviderError(status, 'invalid_grant', description);
const unauthorizedClient = () => new ProviderError(401, 'access_denied', 'Unauthorized');

/**
 * Runs first in each grant, so a request from the wrong client can't use up a code or a refresh
 * token.
 */
function checkClient(request: TokenRequest, expected = settings.AUTH_ZERO_CLIENT_ID) {
  if (request.client_id !== expected) throw unauthorizedClient();
}

/**
 * A guest has no account: the subject is made from the client's id, and no refresh token is given,
 * so the app asks again when this one expires.
 */
async function grantGuest({ grants }: World, request: TokenRequest): Promise<TokenAnswer> {
  checkClient(request, settings.AUTH_ZERO_ANONYMOUS_CLIENT_ID);
  if (request.client_secret !== settings.AUTH_ZERO_ANONYMOUS_CLIENT_SECRET) throw unauthorizedClient();

  const claims = { sub: `${request.client_id}@clients`, aud: readAudience(request.audience), scope: 'guest' };
  return {
    access_token: await signToken(claims, grants.accessSeconds),
    token_type: 'Bearer',
    expires_in: grants.accessSeconds,
    scope: claims.scope,
  };
}

async function grantCode(world: World, request: TokenRequest) {
  checkClient(request);
  const issued = redeemCode(world, request.code ?? '');
  if (!issued) throw invalidGrant('Invalid authorization code');
  const { account, asked } = issued;
  // Must be the same text as in the authorize request; a mere difference in a trailing slash is
  // refused.
  if (request.redirect_uri !== asked.redirectUri) {
    throw invalidGrant('The redirect URI is wrong. You sent a different one to the authorize endpoint.');
  }
  // The app sent a hash when the sign-in began and shows the text behind it only now. Whoever
  // picks up just the code can't produce that text.
  const challenge = createHash('sha256')
    .update(request.code_verifier ?? '')
    .digest('base64url');
  if (challenge !== asked.codeChallenge) throw invalidGrant('Failed to verify code verifier');

  return issueTokens(world, account, asked);
}

async function grantRefresh(world: World, request: TokenRequest) {
  checkClient(request);
  const { families } = world.grants;
  const refreshToken = request.refresh_token ?? '';
  // The id is merely read out of the token and proves nothing yet; the comparison with the newest
  // token below does that.
  const familyId = readFamilyId(refreshToken);
  const family = families.get(familyId);
  const account = world.accounts.find(({ id }) => id === family?.accountId);
  // Each family has one valid token. After a renewal from counter 4 to 5, the token with 4 still
  // names the family but no longer equals the newest, so it ends up here.
  if (!family || !account || family.newest !== refreshToken) {
    // A token that comes again may have been stolen, so the newest one goes too.
    families.delete(familyId);
    throw invalidGrant('Unknown or invalid refresh token.', 400);
  }

  const counter = family.counter + 1;
  const newest = createRefreshToken(counter, familyId);
  // Stored before the await below, with none since the check above. Of two requests that bring the
  // same token, the second therefore finds it replaced.
  families.set(familyId, { ...family, counter, newest });
  // Of what type they are was said at the log-in.
  const { token_type: _, ...renewed } = await signTokens(world, account, family, familyId, newest);
  return renewed;
}

async function grantPassword(world: World, request: TokenRequest) {
  checkClient(request);
  const account = findByPassword(world.accounts, request.username ?? '', request.password ?? '');
  if (!account) throw invalidGrant('Wrong email or password.');

  // There was no authorize request to take these from, so the token request supplies them, with
  // defaults for what it omits.
  return issueTokens(world, account, {
    clientId: settings.AUTH_ZERO_CLIENT_ID,
    scope: request.scope ?? 'openid email profile offline_access',
    audience: request.audience ? readAudience(request.audience) : APP_AUDIENCE,
  });
}

async function grantPasscode(world: World, request: TokenRequest) {
  checkClient(request, settings.AUTH_ZERO_OTP_CLIENT_ID);
  // Its errors for a wrong, expired or exhausted code pass through to the client unchanged.
  const account = redeemPasscode(world, request.username ?? '', request.otp ?? '');
  return issueTokens(world, account, {
    clientId: settings.AUTH_ZERO_OTP_CLIENT_ID,
    scope: request.scope ?? '',
    audience: readAudience(request.audience ?? ''),
  });
}

/** By the last word of the grant's name, since some names are web addresses. */
const grants = new Map<string | undefined, Grant>([
  ['client_credentials', grantGuest],
  ['authorization_code', grantCode],
  ['refresh_token', grantRefresh],
  ['password', grantPassword],
  ['otp', grantPasscode],
]);

export function tokenRoutes(app: FastifyInstance) {
  const schema = { body: { type: 'object', required: ['grant_type'], additionalProperties: { type: 'string' } } };
  app.post<{ Body: TokenRequest }>('/oauth/token', { schema }, async ({ world, body }) => {
    // A name like 'a/b/otp' gives 'otp', and one without a slash stays whole.
    const grant = grants.get(body.grant_type?.split('/').at(-1));
    if (!grant) throw new ProviderError(403, 'unsupported_grant_type', `Unsupported grant type: ${body.grant_type}`);
    return grant(world, body);
  });

  app.post<{ Body: { accessSeconds: number } }>(
    '/sandbox/tokens',
    { schema: bodyWith({ accessSeconds: 'integer' }) },
    async ({ world, body }) => {
      // Read whenever a guest token is made, so a change counts from the next one on.
      world.grants.accessSeconds = body.accessSeconds;
      return body;
    },
  );
}
