import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** People type passwords here that they use elsewhere, and the worlds are kept in a file: no password is. */
type KeptPassword = { salt: Uint8Array; hash: Uint8Array };

const hashOf = (password: string, salt: Uint8Array) => scryptSync(password, salt, 32);

export function keepPassword(password: string): KeptPassword {
  const salt = randomBytes(16);
  return { salt, hash: hashOf(password, salt) };
}

const isPassword = (password: string, { salt, hash }: KeptPassword) => timingSafeEqual(hashOf(password, salt), hash);

/** Somebody who can sign in at the identity provider. */
export type Account = {
  /** The subject of the tokens; what stands before the bar names the way of signing in. */
  id: string;
  /** Subjects of tokens that were made before the account became one of the provider's own. */
  earlierIds?: string[];
  email: string;
  /** Missing for an account that only signs in through another provider. */
  password?: KeptPassword;
  name: string;
  isEmailVerified: boolean;
  hasTwoFactor: boolean;
  /** Known as a customer of the chain. */
  customerId?: string;
  socialIdentities: SocialIdentity[];
  /** Why the provider turns this account away, in its own words. */
  refusal?: Refusal;
};

type SocialIdentity = { provider: string; user_id: string; connection: string; email: string; isSocial: true };

export const refusals = ['user is blocked', 'password_reset_required', 'access_denied'] as const;
export type Refusal = (typeof refusals)[number];

export const DEMO_PASSWORD = 'ruvo-demo';
const demoPassword = keepPassword(DEMO_PASSWORD);

const account = (id: string, name: string, email: string, customerId: string): Account => ({
  id: `auth0|${id}`,
  name,
  email,
  customerId,
  password: demoPassword,
  isEmailVerified: true,
  hasTwoFactor: false,
  socialIdentities: [],
});

export const createAccounts = (): Account[] => [
  account('5f0a1', 'Ann Hartley', 'ann@example.com', '100021'),
  account('5f0a2', 'Ben Okafor', 'ben@example.com', '100022'),
  { ...account('5f0a3', 'Cleo Marsh', 'cleo@example.com', '100023'), refusal: 'user is blocked' },
];

const sameEmail = (left: string, right: string) => left.trim().toLowerCase() === right.trim().toLowerCase();

export const findByEmail = (accounts: Account[], email: string) =>
  accounts.find(account => sameEmail(account.email, email));

export const findByPassword = (accounts: Account[], email: string, password: string) =>
  accounts.find(
    account => account.password && sameEmail(account.email, email) && isPassword(password, account.password),
  );

export const findById = (accounts: Account[], id?: string) =>
  accounts.find(account => account.id === id || account.earlierIds?.some(earlier => earlier === id));

/** Somebody who came through another provider and hasn't registered holds no address. */
export const findOwner = (accounts: Account[], email: string) =>
  accounts.find(account => account.id.startsWith('auth0|') && sameEmail(account.email, email));
