import { ProviderError } from './refusal';

/** What a token is good for, known by the path of its address: the sandbox itself has an address a network. */
export const APP_AUDIENCE = '/api/v2/';
/** A token for it proves that the customer has answered a passcode. */
export const PAYMENT_AUDIENCE = '/mobile-backend';

export function readAudience(address?: string) {
  if (!address) return APP_AUDIENCE;
  const path = URL.canParse(address) && new URL(address).pathname;
  if (path === APP_AUDIENCE || path === PAYMENT_AUDIENCE) return path;
  throw new ProviderError(403, 'access_denied', `Service not found: ${address}`);
}
