/*
 * Turns a log-in into tokens. issueTokens gives it a family id, stores a family only when the
 * scope asks for offline_access, and leaves the signing to signTokens. That one takes the id as
 * sid, so it can also sign for a log-in that has one already.
 */
import settings from '../../settings/sandbox.json';
import type { World } from '../world';
import type { Account } from '../world/accounts';
import { signToken } from './jwt';
import { createFamilyId, createRefreshToken } from './refreshToken';
import { refusedAccount } from './refusal';

export type TokenAnswer = {
  access_token: string;
  token_type: 'Bearer';
  expires_in: number;
  scope: string;
  id_token?: string;
  refresh_token?: string;
};

type LogIn = { clientId: string; scope: string; audience: string };

/**
 * Ten hours, or 36000 seconds, whatever accessSeconds says.
 */
const ID_TOKEN_SECONDS = 10 * 60 * 60;
const namespace = settings.AUTH_ZERO_CLAIM_NAMESPACE;

/** The tokens of one log-in. All that it brings later carries the same `sid`. */
export function issueTokens(world: World, account: Account, logIn: LogIn) {
  const familyId = createFamilyId();
  if (!logIn.scope.includes('offline_access')) return signTokens(world, account, logIn, familyId);

  const newest = createRefreshToken(1, familyId);
  // The counter starts at 1 like the one given to createRefreshToken above; the two have to agree.
  world.grants.families.set(familyId, { ...logIn, accountId: account.id, counter: 1, newest });
  return signTokens(world, account, logIn, familyId, newest);
}

export async function signTokens(
  world: World,
  account: Account,
  { clientId, scope, audience }: LogIn,
  sid: string,
  refreshToken?: string,
): Promise<TokenAnswer> {
  // As the function is async, a refused account gives a rejected promise, before anything is
  // signed.
  if (account.refusal) throw refusedAccount(account.refusal);

  const { accessSeconds } = world.grants;
  const access = { sub: account.id, aud: audience, azp: clientId, scope, sid };
  const identity = {
    sub: account.id,
    aud: clientId,
    email: account.email,
    email_verified: account.isEmailVerified,
    name: account.name,
    [`${namespace}app_metadata`]: { customerId: account.customerId },
  };
  // expires_in is the same number that sets the access token's expiry. Spreading false or
  // undefined adds nothing, so a token that wasn't asked for leaves no field.
  return {
    access_token: await signToken({ ...access, [`${namespace}mfaStatus`]: account.hasTwoFactor }, accessSeconds),
    token_type: 'Bearer',
    expires_in: accessSeconds,
    scope,
    ...(scope.includes('openid') && { id_token: await signToken(identity, ID_TOKEN_SECONDS) }),
    ...(refreshToken && { refresh_token: refreshToken }),
  };
}
