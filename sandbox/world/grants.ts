/** All refresh tokens that came from one log-in; only the newest is good. */
type TokenFamily = {
  accountId: string;
  clientId: string;
  scope: string;
  audience: string;
  counter: number;
  newest: string;
};

type Passcode = { code: string; expiresAt: number; triesLeft: number };

/** What the identity provider has promised to whom. */
export const createGrants = () => ({
  /** How long an access token lives. */
  accessSeconds: 24 * 60 * 60,
  families: new Map<string, TokenFamily>(),
  passcodes: new Map<string, Passcode>(),
  /** Tickets that verify an account's email. */
  verifications: new Map<string, string>(),
  /** Tickets that open a page of the account, like the one for a new password. */
  pages: new Map<string, string>(),
  /** Tickets of those who knew the password and haven't typed the code of their second factor yet. */
  halfSignedIn: new Map<string, string>(),
  /** Who has proved a second factor in this browser, and isn't asked again. */
  knownAccountIds: new Set<string>(),
  /** Who signed in last in this browser. */
  browserAccountId: undefined as string | undefined,
});
