import { bytesToUtf8 } from '@noble/ciphers/utils.js';
import { isRecord } from '#/foundation/commonUtils';
import { AUTH_ZERO_CLAIM_NAMESPACE } from '#/foundation/config';
import { CredentialsValidatorPeriod } from '#/foundation/constants';
import { captureSentryBreadcrumb, REFRESH_TOKEN_UPDATE } from '#/foundation/crashReport';
import { fromBase64Url } from '#/platform/base64Url';
import type { Credentials } from '#/state/actions/session/session';
import { getAges } from './arrivals';

/** Claims of the app's own. */
export const AUTH0_APP_METADATA_ATTR = `${AUTH_ZERO_CLAIM_NAMESPACE}app_metadata`;
export const MFA_STATUS = `${AUTH_ZERO_CLAIM_NAMESPACE}mfaStatus`;

const FIVE_MINUTES = 300_000;

export type Claims = Readonly<Record<string, unknown>>;

/** What a JSON Web Token claims; fails when it is none. Whoever is sent the token checks its signature, not the app. */
export function readClaims(token: string): Claims | undefined {
  const claims: unknown = JSON.parse(bytesToUtf8(fromBase64Url(token.split('.')[1] ?? '')));
  return isRecord(claims) ? claims : undefined;
}

export function decodeClaims(token: unknown): Claims | undefined {
  try {
    return typeof token === 'string' ? readClaims(token) : undefined;
  } catch {
    return undefined;
  }
}

/** Milliseconds until the token runs out; nothing when it doesn't tell. In doubt it is old, and gets renewed a little early. */
export function getTimeLeft(token: unknown, chooseAge = Math.max) {
  const { exp, iat } = decodeClaims(token) ?? {};
  if (typeof exp !== 'number') return undefined;
  const ages = getAges(String(token));
  return ages && typeof iat === 'number' ? (exp - iat) * 1000 - chooseAge(...ages) : exp * 1000 - Date.now();
}

/** Good for more than so many minutes from now. */
export function isValidCredentials(
  credentials: Credentials | null | undefined,
  minutes: CredentialsValidatorPeriod = CredentialsValidatorPeriod.NOW,
) {
  if (!credentials?.accessToken) return false;
  const left = getTimeLeft(credentials.accessToken);
  const isValid = left !== undefined && left > minutes * 60_000;
  captureSentryBreadcrumb(`isValid-C-R-E-D-124: ${isValid}`, REFRESH_TOKEN_UPDATE);
  return isValid;
}

/** A token that can't be read counts as running out. */
export function willExpireInNext5Min(token: unknown, windowInMilliseconds = FIVE_MINUTES) {
  const left = getTimeLeft(token);
  return left === undefined || left <= windowInMilliseconds;
}

export const isAccountHasMfaEnabled = (accessToken: unknown) => Boolean(decodeClaims(accessToken)?.[MFA_STATUS]);

/** The moment that many seconds from now. */
export const calcExpiry = (seconds = 0) => new Date(Date.now() + seconds * 1000).toISOString();
export const isExpired = (expiry?: string) => !expiry || Date.now() > Date.parse(expiry);
