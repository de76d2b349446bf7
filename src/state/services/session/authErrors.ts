import { isRecord } from '#/foundation/commonUtils';
import { SignInTypeProviders, VALID_SOCIAL_SIGN_IN_PREFIXES } from '#/foundation/constants';

/** What a subject begins with names the way of signing in: "auth0|…", "google-oauth2|…". */
export const isolateSubPrefix = (sub: string) => sub.split('-')[0]?.split('|')[0] ?? '';

export const isValidSocialAccount = (sub: string) =>
  VALID_SOCIAL_SIGN_IN_PREFIXES.some(prefix => prefix === isolateSubPrefix(sub));

export function getSocialAccountType(sub: string) {
  const prefix = isolateSubPrefix(sub);
  return prefix === 'auth0' ? SignInTypeProviders.EMAIL : prefix;
}

/** The error's own text, not the one that a customer reads. */
export const getErrorMessage = (error: unknown) =>
  isRecord(error) && typeof error.message === 'string' ? error.message : undefined;

const says = (error: unknown, ...words: string[]) => {
  const message = getErrorMessage(error)?.toLowerCase();
  return message !== undefined && words.every(word => message.includes(word));
};

export const isUserCancelled = (error: unknown) => says(error, 'cancel');
export const isMaxOtpCodeTrailError = (error: unknown) => says(error, 'maximum', 'attempts');
export const isAccountBlockedError = (error: unknown) => says(error, 'account', 'blocked');

/** The outermost code of an error that may wrap another. */
export function getErrorCode(error: unknown): string | undefined {
  if (!isRecord(error)) return undefined;
  const code = typeof error.code === 'string' ? error.code.trim() : '';
  return code || getErrorCode(error.error);
}

export const getAuth0ErrorInfo = (error: unknown) => ({
  code: getErrorCode(error),
  message: getErrorMessage(error),
  domain: isRecord(error) ? error.domain : undefined,
});
