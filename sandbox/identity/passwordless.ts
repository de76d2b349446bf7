/*
 * Sends six-digit codes by mail and checks them when they come back. Each account has at most one
 * passcode, kept under its id with an expiry time and a count of tries. The route here starts a
 * sign-in without a password, while the second factor and the token endpoint use the same two
 * functions.
 */
import { randomInt } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import settings from '../../settings/sandbox.json';
import { bodyWith } from '../schema';
import type { World } from '../world';
import { type Account, findByEmail } from '../world/accounts';
import { ProviderError } from './refusal';

const LIFE_MS = 15 * 60 * 1000;
const TRIES = 3;

export function sendPasscode({ grants, mail }: World, { id, email }: Account) {
  // Padding keeps leading zeros: 427 becomes 000427.
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  // Replaces an earlier code, which stops working, and starts the tries afresh.
  grants.passcodes.set(id, { code, expiresAt: Date.now() + LIFE_MS, triesLeft: TRIES });
  mail.unshift({
    to: email,
    subject: `${code} is your Ruvo code`,
    text: `Enter ${code} in the app to go on. The code is good for 15 minutes.`,
    sentAt: new Date().toISOString(),
  });
}

/** The account whose mailbox the passcode was read from. */
export function redeemPasscode({ accounts, grants }: World, email: string, code: string) {
  const account = findByEmail(accounts, email);
  const sent = account && grants.passcodes.get(account.id);
  if (account?.refusal === 'user is blocked') {
    throw new ProviderError(
      403,
      'too_many_attempts',
      'Your account has been blocked after multiple consecutive login attempts.',
    );
  }
  // Checked before the code itself: three wrong codes take the count from 3 to 0, and after that
  // even the right one is refused.
  if (sent?.triesLeft === 0) {
    throw new ProviderError(403, 'invalid_grant', "You've reached the maximum number of attempts. Please try again.");
  }
  // An unknown address has no passcode and ends here too, with the answer for an expired one.
  if (!sent || sent.expiresAt < Date.now()) {
    throw new ProviderError(403, 'invalid_grant', 'The verification code has expired. Please try to login again.');
  }
  if (sent.code !== code) {
    // Changes the stored passcode itself, so the count lasts from one request to the next.
    sent.triesLeft -= 1;
    throw new ProviderError(403, 'invalid_grant', 'Wrong email or verification code.');
  }

  // Spent only on success, so a mistyped code can be corrected.
  grants.passcodes.delete(account.id);
  return account;
}

export function passwordlessRoutes(app: FastifyInstance) {
  app.post<{ Body: { client_id: string; email: string } }>(
    '/passwordless/start',
    { schema: bodyWith({ client_id: 'string', email: 'string' }) },
    async ({ world, body: { client_id, email } }) => {
      if (client_id !== settings.AUTH_ZERO_OTP_CLIENT_ID) {
        throw new ProviderError(401, 'access_denied', 'Unauthorized');
      }
      if (!/^\S+@\S+$/.test(email)) {
        throw new ProviderError(400, 'bad.email', 'error in email - email format validation failed: ');
      }

      // A stranger hears the same as a customer, but gets no letter.
      const account = findByEmail(world.accounts, email);
      if (account) sendPasscode(world, account);
      return { email };
    },
  );
}
