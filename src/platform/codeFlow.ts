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
  /** The same for an address that answers a page from before the phone ended the app. */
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
  /** Otherwise Android keeps a page that the customer has left, and shows it again in place of the next one. */
  endsWhenLeft?: boolean;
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

const PAGES_KEY = 'ruvoLogInPages';
/** More than anybody leaves unfinished. A phone's store for secrets has little room. */
const PAGES_KEPT = 20;

/** How long the tokens may take. The page is gone by then, and the customer can do nothing but wait. */
const PATIENCE_MS = 20_000;

/** Everything but showing the page, which each phone does in its own way. */
export function createCodeFlow(
  { host, clientId }: ProviderSettings,
  redirectUri: string,
  showPage: ShowPage,
  memory?: PageMemory,
) {
  /**
   * The verifiers of the pages that were opened, by the `state` of each. Who looks for a code in the mail app seems to have closed
   * the page, and Android shows a page that was left again in place of a new one: any of them may be finished.
   */
  const verifiers = new Map<string, string>();
  let lateAnswer = '';

  /** Those from before the phone ended the app. */
  async function recallVerifiers(): Promise<Map<string, string>> {
    try {
      return new Map(JSON.parse((await memory?.getItem(PAGES_KEY)) ?? '[]'));
    } catch {
      return new Map();
    }
  }

  function forgetPages() {
    verifiers.clear();
    memory?.removeItem(PAGES_KEY).catch(() => {});
  }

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
    for (const page of await recallVerifiers()) verifiers.set(...page);
    verifiers.set(state, verifier);
    memory?.setItem(PAGES_KEY, JSON.stringify([...verifiers].slice(-PAGES_KEPT))).catch(() => {});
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
    return showPage(`${host}/authorize?${query}`, redirectUri);
  }

  async function authorize(page: LogInPage) {
    const answer = read(lateAnswer || (await ask(page)));
    lateAnswer = '';
    const verifier = verifiers.get(answer.get('state') ?? '');
    // Another page may have led here: what it brings belongs to somebody else.
    if (!verifier) throw new IdentityError('a0.state.invalid', 'The answer is to another request');
    forgetPages();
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
    const verifier = (await recallVerifiers()).get(state);
    if (!verifier) return false;
    verifiers.set(state, verifier);
    return takeLateAnswer(address);
  }

  const refreshToken = (token: string) => requestTokens({ grant_type: 'refresh_token', refresh_token: token });

  return { authorize, takeLateAnswer, takeFirstAnswer, refreshToken };
}
