import { bytesToUtf8 } from '@noble/ciphers/utils.js';
import { isRecord } from '#/foundation/commonUtils';
import { AUTH_ZERO_CLAIM_NAMESPACE } from '#/foundation/config';
import { CredentialsValidatorPeriod } from '#/foundation/constants';
import { captureSentryBreadcrumb, REFRESH_TOKEN_UPDATE } from '#/foundation/crashReport';
import { fromBase64Url } from '#/platform/base64Url';
import type { Credentials } from '#/state/actions/session/session';

/** Claims of the app's own. */
export const AUTH0_APP_METADATA_ATTR = `${AUTH_ZERO_CLAIM_NAMESPACE}app_metadata`;
export const MFA_STATUS = `${AUTH_ZERO_CLAIM_NAMESPACE}mfaStatus`;

const FIVE_MINUTES = 300_000;

export type Claims = Readonly<Record<string, unknown>>;

/** What a JSON Web Token claims; nothing when it is none. Whoever is sent the token checks its signature, not the app. */
export function decodeClaims(token: unknown): Claims | undefined {
  if (typeof token !== 'string') return undefined;
  try {
    const claims: unknown = JSON.parse(bytesToUtf8(fromBase64Url(token.split('.')[1] ?? '')));
    return isRecord(claims) ? claims : undefined;
  } catch {
    return undefined;
  }
}

/** When the token runs out, in milliseconds since 1970; nothing when it doesn't say. */
export function getExpiry(token: unknown) {
  const exp = decodeClaims(token)?.exp;
  return typeof exp === 'number' ? exp * 1000 : undefined;
}

/** Good for more than so many minutes from now. */
export function isValidCredentials(
  credentials: Credentials | null | undefined,
  minutes: CredentialsValidatorPeriod = CredentialsValidatorPeriod.NOW,
) {
  if (!credentials?.accessToken) return false;
  const expiry = getExpiry(credentials.accessToken);
  const isValid = expiry !== undefined && Date.now() + minutes * 60_000 < expiry;
  captureSentryBreadcrumb(`isValid-C-R-E-D-124: ${isValid}`, REFRESH_TOKEN_UPDATE);
  return isValid;
}

/** A token that can't be read counts as running out. */
export function willExpireInNext5Min(token: unknown, windowInMilliseconds = FIVE_MINUTES) {
  const expiry = getExpiry(token);
  return expiry === undefined || expiry - Date.now() <= windowInMilliseconds;
}

export const isAccountHasMfaEnabled = (accessToken: unknown) => Boolean(decodeClaims(accessToken)?.[MFA_STATUS]);

/** The moment that many seconds from now. */
export const calcExpiry = (seconds = 0) => new Date(Date.now() + seconds * 1000).toISOString();
export const isExpired = (expiry?: string) => !expiry || Date.now() > Date.parse(expiry);
