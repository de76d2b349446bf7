import { webcrypto } from 'node:crypto';
import Fastify from 'fastify';
import { vi } from 'vitest';
import { gateway } from '../../sandbox/gateway';
import { identityProvider } from '../../sandbox/identity';
import { answerErrors } from '../../sandbox/serviceError';
import { createWorld } from '../../sandbox/world';
import { DEMO_PASSWORD } from '../../sandbox/world/accounts';
import settings from '../../settings/sandbox.json';
import { parseLoginReply } from './actions/session/login';
import { type Credentials, updateCredentialsAction } from './actions/session/session';
import type { Epic } from './epics/runner';
import { getCredentials, setUserInfo } from './services/session/credentials';
import { startStore } from './store.testing';

/** What stands between the app and the sandbox. It passes a request on, once or not at all, and answers as it likes. */
export type Network = (
  pass: () => Promise<Response>,
  request: { method: string; path: string; body: string },
) => Promise<Response>;

// What can come in place of an answer.
export const lost = () => Promise.reject(new TypeError('Failed to fetch'));
export const never = () => new Promise<Response>(() => {});
/** The log-in page of its network. */
export const hotel = () => new Response('<html>Welcome!</html>', { headers: { 'content-type': 'text/html' } });

/** What passes requests on has words of its own, and gives up while the service is still at work. */
export const tooLate = () => new Response('{"status":504,"error":"Gateway Timeout"}', { status: 504 });

/**
 * The chain's services in this very process, with a network that can be had as bad as it comes. `world` is what they hold.
 * Time stands still but for `letPass`.
 */
export async function startSandbox() {
  // The sandbox signs its tokens, which jsdom can't.
  vi.stubGlobal('crypto', webcrypto);
  const world = createWorld();
  const app = Fastify({ forceCloseConnections: true });
  answerErrors(app);
  app.decorateRequest('world');
  app.addHook('onRequest', async request => {
    request.world = world;
  });
  identityProvider(app);
  gateway(app);
  const address = await app.listen();

  const fetchForReal = globalThis.fetch;
  let underWay = 0;
  const send = async (path: string, init: RequestInit) => {
    underWay += 1;
    return fetchForReal(address + path, init).finally(() => {
      underWay -= 1;
    });
  };
  let network: Network = pass => pass();
  vi.stubGlobal('fetch', (url: string, init: RequestInit = {}) => {
    const { pathname: path, search } = new URL(url);
    // Who leaves breaks off the connection, and not the work at its other end.
    const answer = network(() => send(path + search, { ...init, signal: null }), {
      method: init.method ?? 'GET',
      path,
      body: String(init.body ?? ''),
    });
    const left = new Promise<Response>((_, reject) => {
      init.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
    return Promise.race([answer, left]);
  });

  async function signIn(): Promise<Credentials> {
    const post = async (path: string, body: object, headers = {}) => {
      const json = { 'content-type': 'application/json', ...headers };
      return (await send(path, { method: 'POST', headers: json, body: JSON.stringify(body) })).json();
    };
    const { access_token: accessToken, refresh_token: refreshToken } = await post('/oauth/token', {
      grant_type: 'password',
      client_id: settings.AUTH_ZERO_CLIENT_ID,
      username: 'ann@example.com',
      password: DEMO_PASSWORD,
    });
    const device = { uniqueDeviceIdentifier: 'a phone', deviceType: 'Android' };
    const ids = await post('/v6/login', { device }, { authorization: `Bearer ${accessToken}` });
    const credentials = { ...parseLoginReply(ids), accessToken, refreshToken, tokenType: 'Bearer' };
    await setUserInfo(credentials);
    return credentials;
  }

  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
  });

  let hasBegun = false;
  /** Ann has signed in before the first time, and again after a sign-out. Each time is a start of its own, on the same phone. */
  async function openApp(...epics: Epic[]) {
    // Before the first time the store may still be another test's.
    const credentials = (hasBegun && (await getCredentials())) || (await signIn());
    hasBegun = true;
    const store = startStore(...epics);
    store.dispatch(updateCredentialsAction(credentials));
    return store;
  }

  /** Lets fake seconds go by, each as long as the sandbox and the app need for what falls due in it. */
  async function letPass(seconds: number) {
    for (let second = 0; second < seconds; second += 1) {
      await vi.advanceTimersByTimeAsync(1000);
      for (let quiet = 0; quiet < 4; quiet += 1) {
        await new Promise(resolve => setImmediate(resolve));
        if (underWay > 0) quiet = 0;
      }
    }
  }

  return {
    world,
    openApp,
    letPass,
    setNetwork: (next: Network) => {
      network = next;
    },
    close: async () => {
      vi.useRealTimers();
      localStorage.clear();
      sessionStorage.clear();
      vi.unstubAllGlobals();
      await app.close();
    },
  };
}
