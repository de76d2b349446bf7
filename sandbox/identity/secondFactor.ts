import { randomBytes } from 'node:crypto';
import type { World } from '../world';
import { type Account, findById } from '../world/accounts';
import { codePage, logInPage, type Query } from './pages';
import { redeemPasscode, sendPasscode } from './passwordless';
import { ProviderError } from './refusal';

export type CodeForm = { ticket?: string; code?: string };

/** A browser that has seen the code once isn't asked again. */
export const isCodeWanted = ({ grants }: World, { id, hasTwoFactor, refusal }: Account) =>
  hasTwoFactor && !refusal && !grants.knownAccountIds.has(id);

/** Sends the code. The ticket stands for the password, which isn't asked for twice. */
export function askForCode(world: World, query: Query, account: Account) {
  const ticket = randomBytes(24).toString('base64url');
  world.grants.halfSignedIn.set(ticket, account.id);
  sendPasscode(world, account);
  return pageOf(world, query, ticket, account);
}

const pageOf = ({ grants }: World, query: Query, ticket: string, { id, email }: Account, problem?: string) =>
  codePage({ query, ticket, email, code: grants.passcodes.get(id)?.code, problem });

/** Whose code is right; else the page that says what is wrong. */
export function readCode(world: World, query: Query, { ticket = '', code = '' }: CodeForm) {
  const { accounts, grants } = world;
  const account = findById(accounts, grants.halfSignedIn.get(ticket));
  if (!account) return { page: logInPage({ query, problem: 'This took too long. Please sign in again.' }) };
  try {
    redeemPasscode(world, account.email, code.trim());
  } catch (error) {
    if (error instanceof ProviderError) return { page: pageOf(world, query, ticket, account, error.message) };
    throw error;
  }
  grants.halfSignedIn.delete(ticket);
  grants.knownAccountIds.add(account.id);
  return { account };
}
