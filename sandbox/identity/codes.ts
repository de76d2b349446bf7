import { randomBytes } from 'node:crypto';
import type { World } from '../world';
import type { Account } from '../world/accounts';

/** What a client asked for when it sent somebody to the log-in page. */
export type AuthorizeRequest = {
  clientId: string;
  redirectUri: string;
  scope: string;
  audience: string;
  state?: string;
  codeChallenge: string;
};

type Code = { account: Account; asked: AuthorizeRequest };

/** Beside the worlds: on a phone the page opens in the browser, whose world isn't the app's. */
const codes = new Map<string, Code>();

export function createCode(account: Account, asked: AuthorizeRequest) {
  const code = randomBytes(24).toString('base64url');
  codes.set(code, { account, asked });
  return code;
}

/** Good once. Whoever signed up in another world comes along. */
export function redeemCode({ accounts }: World, code: string): Code | undefined {
  const issued = codes.get(code);
  codes.delete(code);
  if (!issued) return;

  const known = accounts.find(({ id }) => id === issued.account.id);
  const account = known ?? structuredClone(issued.account);
  if (!known) accounts.push(account);
  return { ...issued, account };
}
