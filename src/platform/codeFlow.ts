// Signing in through a page of the identity provider: it answers with a code, which only this app can turn into tokens.
import { sha256 } from '@noble/hashes/sha2.js';
import { toBase64Url } from './base64Url';
import { exchange } from './exchange';
import { randomBytes } from './secureRandom';

export type ProviderTokens = {
  accessToken: string;
  idToken?: string;
  refreshToken?: string;
  tokenType: string;
  scope?: string;
  /** Seconds since 1970. */
  expiresAt?: number;
};

export type LogInPage = {
  scope: string;
  audience: string;
  /** Empty for a page that offers every way to sign in. */
  connection: string;
  screenHint: string;
  prompt: string;
};

export type IdentityProvider = {
  /** Shows the log-in page and gives the tokens of whoever signed in there. */
  authorize: (page: LogInPage) => Promise<ProviderTokens>;
  /** Called when a customer finishes on a page that they had left. The next `authorize` answers with that, and shows no page. */
  onLateAnswer: (listener: () => void) => { remove: () => void };
  /** The same for the address that has started the app, which the phone may have ended while the page was open. */
  takeFirstAnswer: (address: string) => Promise<boolean>;
  refreshToken: (refreshToken: string) => Promise<ProviderTokens>;
  /** Makes the log-in page forget who signed in on it last. */
  clearSession: () => Promise<void>;
};

export type ProviderSettings = { host: string; clientId: string };

/** Shows the address until the page leads to the redirect address, and gives that; rejects when it is closed. */
export type ShowPage = (url: string, redirectUri: string) => Promise<string>;

export type PageOptions = {
  title?: string;
  /** The page is there. Only a browser can tell; a phone says so at once. */
  onShown?: () => void;
};

/** For secrets, and kept though the phone ends the app. */
export type PageMemory = {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, text: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
};

/** Codes are the provider's own, or those that its clients use: "a0." and what happened. */
export class IdentityError extends Error {
  override readonly name = 'IdentityError';

  constructor(
    readonly code: string,
    readonly description: string,
  ) {
    super(description);
  }
}

export const cancelled = () => new IdentityError('a0.session.user_cancelled', 'User cancelled the Auth');
export const networkError = () => new IdentityError('a0.network_error', 'Network error');

const randomText = () => toBase64Url(randomBytes(32));

type TokenAnswer = {
  access_token?: string;
  id_token?: string;
  refresh_token?: string;
  token_type?: string;
  scope?: string;
  expires_in?: number;
  error?: string;
  error_description?: string;
};

function readTokens(answer: TokenAnswer): ProviderTokens {
  const { access_token: accessToken, error = 'a0.response.invalid', error_description = 'No token came' } = answer;
  if (!accessToken) throw new IdentityError(error, error_description);
  return {
    accessToken,
    tokenType: answer.token_type ?? 'Bearer',
    ...(answer.id_token && { idToken: answer.id_token }),
    ...(answer.refresh_token && { refreshToken: answer.refresh_token }),
    ...(answer.scope && { scope: answer.scope }),
    ...(answer.expires_in && { expiresAt: Math.floor(Date.now() / 1000) + answer.expires_in }),
  };
}

/** A customer who looks for a code in the mail app seems to have closed the page, but may finish on it later. */
const LEFT_PAGE_HOLDS_MS = 10 * 60_000;

const PAGE_KEY = 'ruvoLogInPage';

/** How long the tokens may take. The page is gone by then, and the customer can do nothing but wait. */
const PATIENCE_MS = 20_000;

/** Everything but showing the page, which each phone does in its own way. */
export function createCodeFlow(
  { host, clientId }: ProviderSettings,
  redirectUri: string,
  showPage: ShowPage,
  memory?: PageMemory,
) {
  /** The verifiers of all pages that may still be finished, by the `state` that each was opened with. */
  const verifiers = new Map<string, string>();
  let lateAnswer = '';

  const read = (address: string) => new URLSearchParams(address.split(/[?#]/)[1]);

  async function requestTokens(grant: Readonly<Record<string, string>>) {
    const options = {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ client_id: clientId, ...grant }),
    };
    const answer: TokenAnswer = await exchange(`${host}/oauth/token`, options, PATIENCE_MS)
      .then(({ text }) => JSON.parse(text))
      .catch(() => Promise.reject(networkError()));
    return readTokens(answer);
  }

  async function ask({ scope, audience, connection, screenHint, prompt }: LogInPage) {
    const state = randomText();
    const verifier = randomText();
    verifiers.set(state, verifier);
    memory?.setItem(PAGE_KEY, JSON.stringify({ state, verifier })).catch(() => {});
    const query = new URLSearchParams({
      client_id: clientId,
      response_type: 'code',
      redirect_uri: redirectUri,
      code_challenge: toBase64Url(sha256(new TextEncoder().encode(verifier))),
      code_challenge_method: 'S256',
      state,
      scope,
      audience,
      connection,
      screen_hint: screenHint,
      prompt,
    });
    try {
      return await showPage(`${host}/authorize?${query}`, redirectUri);
    } finally {
      // It may also have been another page, left before, that ended the wait.
      setTimeout(() => verifiers.delete(state), LEFT_PAGE_HOLDS_MS);
    }
  }

  async function authorize(page: LogInPage) {
    const answer = read(lateAnswer || (await ask(page)));
    lateAnswer = '';
    const state = answer.get('state') ?? '';
    const verifier = verifiers.get(state);
    verifiers.delete(state);
    memory?.removeItem(PAGE_KEY).catch(() => {});
    // Another page may have led here: what it brings belongs to somebody else.
    if (!verifier) throw new IdentityError('a0.state.invalid', 'The answer is to another request');
    const error = answer.get('error');
    if (error) throw new IdentityError(error, answer.get('error_description') ?? error);
    return requestTokens({
      grant_type: 'authorization_code',
      code: answer.get('code') ?? '',
      code_verifier: verifier,
      redirect_uri: redirectUri,
    });
  }

  /** Keeps an address that leads into the app if it answers one of these pages, and tells whether it does. */
  function takeLateAnswer(address: string) {
    if (!address.startsWith(redirectUri) || !verifiers.has(read(address).get('state') ?? '')) return false;
    lateAnswer = address;
    return true;
  }

  async function takeFirstAnswer(address: string) {
    const state = read(address).get('state');
    if (!state || verifiers.has(state)) return false;
    const kept: { state?: string; verifier?: string } = JSON.parse((await memory?.getItem(PAGE_KEY)) ?? '{}');
    if (kept.state !== state || !kept.verifier) return false;
    verifiers.set(state, kept.verifier);
    return takeLateAnswer(address);
  }

  const refreshToken = (token: string) => requestTokens({ grant_type: 'refresh_token', refresh_token: token });

  return { authorize, takeLateAnswer, takeFirstAnswer, refreshToken };
}
