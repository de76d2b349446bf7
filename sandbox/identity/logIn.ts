/*
 * Finds or makes the account of whoever comes through the log-in page. A password log-in or a
 * sign-up gives either an account or a problem to show, not both; a provider log-in gives an
 * account in every case. New accounts go into world.accounts, where later log-ins find them.
 */
import { randomUUID } from 'node:crypto';
import type { World } from '../world';
import { type Account, findByPassword, findOwner, keepPassword } from '../world/accounts';
import { sendVerification } from './mail';
import type { SocialProvider } from './socialProviders';

export type LogInForm = { email?: string; password?: string };
type Outcome = { account?: Account; problem?: string };

const PASSWORD_LENGTH = 8;
/**
 * Seven characters give the text, eight give undefined.
 */
export const findPasswordFault = (password: string) =>
  password.length < PASSWORD_LENGTH ? `Use at least ${PASSWORD_LENGTH} characters.` : undefined;

export function logIn({ accounts }: World, { email = '', password = '' }: LogInForm): Outcome {
  // One text covers both an unknown email and a wrong password.
  const account = findByPassword(accounts, email, password);
  return account ? { account } : { problem: 'Wrong email or password.' };
}

export function signUp(world: World, { email = '', password = '' }: LogInForm): Outcome {
  if (!/^\S+@\S+$/.test(email.trim())) return { problem: 'Enter an email address, like ann@example.com.' };
  const problem = findPasswordFault(password);
  if (problem) return { problem };
  if (findOwner(world.accounts, email)) return { problem: 'This email has an account already. Sign in instead.' };

  const account: Account = {
    id: `auth0|${randomUUID()}`,
    email: email.trim(),
    password: keepPassword(password),
    name: email.trim(),
    isEmailVerified: false,
    hasTwoFactor: false,
    socialIdentities: [],
  };
  world.accounts.push(account);
  sendVerification(world, account);
  return { account };
}

/** The account that this identity was linked to, else one of its own. */
export function logInSocially({ accounts }: World, { connection, person }: SocialProvider): Account {
  // Connection and user id both have to match; the email is not compared. The account made below
  // lists this pair, so the next log-in finds it instead of adding a second.
  const known = accounts.find(({ socialIdentities }) =>
    socialIdentities.some(({ provider, user_id }) => provider === connection && user_id === person.userId),
  );
  if (known) return known;

  // No letter is sent here: the address counts as verified from the start, and the account has no
  // password.
  const account: Account = {
    id: `${connection}|${person.userId}`,
    email: person.email,
    name: person.name,
    isEmailVerified: true,
    hasTwoFactor: false,
    socialIdentities: [
      { provider: connection, user_id: person.userId, connection, email: person.email, isSocial: true },
    ],
  };
  accounts.push(account);
  return account;
}
