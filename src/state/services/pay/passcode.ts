import { firstValueFrom } from 'rxjs';
import {
  AUTH_ZERO_OTP_AUDIENCE,
  AUTH_ZERO_OTP_CLIENT_ID,
  AUTH_ZERO_OTP_REDIRECT_URI,
  AUTH0_HOST,
} from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import { exchange, TimeUp } from '#/platform/exchange';
import { getCustomerAccount } from '#/state/services/account/customerAccount';
import { noteArrival } from '#/state/services/session/arrivals';
import { getStoreState } from '#/state/storeRef';

/** What the passcode screens say when there is nothing better to say. */
export const OTP_INLINE_DEFAULT_ERROR_MESSAGE = 'Something went wrong. Please try again soon.';

const PASSCODE_TIMEOUT = 10_000;
const PASSCODE_GRANT = 'http://auth0.com/oauth/grant-type/passwordless/otp';

type PasscodeToken = { access_token?: string; token_type?: string; expires_in?: number };
type Refusal = { error?: string; error_description?: string };

function parse<Value>(text: string): Value | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Asks the identity provider. After the time is up it fails with the given words; without any, with the others. */
const ask = (path: string, body: object, timeoutMs: number, whenLate: string, otherwise: string) =>
  exchange(
    `${AUTH0_HOST}${path}`,
    { method: 'POST', headers: { 'Content-Type': CONTENT_TYPE }, body: JSON.stringify(body) },
    timeoutMs,
  ).catch(failure => {
    throw new Error(failure instanceof TimeUp ? whenLate : otherwise);
  });

/** As far as it has been told. */
export const getKnownEmailAddress = (): string => {
  const { home, customer } = getStoreState() ?? {};
  return home?.emailAddress || customer?.emailAddress || '';
};

/** Home's answer may leave it out. The account has it. */
export async function findEmailAddress(): Promise<string> {
  const emailAddress = getKnownEmailAddress() || (await firstValueFrom(getCustomerAccount())).emailAddress;
  if (!emailAddress) throw new Error('Nobody knows the address');
  return emailAddress;
}

/** Sends the customer a passcode by e-mail. */
export async function requestOTP(email: string, timeoutMs = PASSCODE_TIMEOUT): Promise<unknown> {
  const { isOk, status, text } = await ask(
    '/passwordless/start',
    {
      email,
      client_id: AUTH_ZERO_OTP_CLIENT_ID,
      connection: 'email',
      send: 'code',
      authParams: { scope: 'payments', state: 'default_state', audience: AUTH_ZERO_OTP_AUDIENCE },
    },
    timeoutMs,
    'Request timed out. Please try again.',
    'Auth0 error',
  );
  if (!isOk) throw new Error(`Auth0 error (${status}): ${text}`);
  // A page of the network in between has sent nothing.
  if (/^\s*</.test(text)) throw new Error('Auth0 error');
  return parse(text);
}

/** Gives the token that authorises a payment method. A refusal comes in the provider's own words. */
export async function verifyOtpCode({ email, otp }: { email: string; otp: string }, timeoutMs = PASSCODE_TIMEOUT) {
  const { isOk, status, text } = await ask(
    '/oauth/token',
    {
      otp,
      audience: AUTH_ZERO_OTP_AUDIENCE,
      client_id: AUTH_ZERO_OTP_CLIENT_ID,
      scope: 'payments',
      redirect_uri: AUTH_ZERO_OTP_REDIRECT_URI,
      grant_type: PASSCODE_GRANT,
      realm: 'email',
      username: email,
    },
    timeoutMs,
    OTP_INLINE_DEFAULT_ERROR_MESSAGE,
    OTP_INLINE_DEFAULT_ERROR_MESSAGE,
  );
  const answer = parse<PasscodeToken & Refusal>(text);
  // Of a provider in trouble there is only a code, which says nothing of the passcode.
  if (!answer || status >= 500) throw new Error(OTP_INLINE_DEFAULT_ERROR_MESSAGE);
  if (!isOk) throw new Error(answer.error_description || answer.error || OTP_INLINE_DEFAULT_ERROR_MESSAGE);
  noteArrival(answer.access_token);
  return answer;
}
