import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { expect, vi } from 'vitest';
import type { NavigationState } from '#/router/types';
import type { AppAction } from './actions';
import { type Credentials, updateCredentialsAction } from './actions/session/session';
import { createEpicRunner, type Epic } from './epics/runner';
import { createRootReducer } from './reducers/rootReducer';
import { fillStoreRef } from './storeRef';

/** The app's slices, and the epics under test. `dispatched` holds every action, oldest first. */
export const startStore = (...epics: Epic[]) => startStoreAt({ index: 0, routes: [] }, ...epics);

export function startStoreAt(place: NavigationState, ...epics: Epic[]) {
  const runner = createEpicRunner(error => expect.unreachable(String(error)));
  // The routes know every screen, so that the navigation stands still here.
  const rootReducer = createRootReducer((nav = place) => nav);
  const store = createStore(rootReducer, undefined, applyMiddleware(runner.middleware));
  const dispatched: AppAction[] = [];
  const dispatch = <Action extends AppAction>(action: Action) => {
    dispatched.push(action);
    return store.dispatch(action);
  };
  const face = { ...store, dispatch };
  fillStoreRef(face);
  runner.start(epics, face);
  return { ...face, dispatched };
}

const toBase64Url = (text: string) => btoa(text).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

/** A token that only its claims tell from another. */
export const createToken = (claims: object) => `e30.${toBase64Url(JSON.stringify(claims))}.signed`;

export const tokenFor = (minutes: number, claims: object = {}) =>
  createToken({ ...claims, exp: Math.floor(Date.now() / 1000) + minutes * 60 });

/** As the identity provider makes them: the count of rotations, then 64 bytes. */
export const createRefreshToken = (rotations: number, fill = 'r') =>
  `v1.${toBase64Url(String(rotations) + fill.repeat(64))}`;

export const createCredentials = (fields: Credentials = {}): Credentials => ({
  customerId: '100021',
  deviceId: '700001',
  accessToken: tokenFor(60),
  refreshToken: createRefreshToken(1),
  tokenType: 'Bearer',
  ...fields,
});

/** Signs a customer in, in the store alone. */
export function signIn(fields?: Credentials, ...epics: Epic[]) {
  const store = startStore(...epics);
  const credentials = createCredentials(fields);
  store.dispatch(updateCredentialsAction(credentials));
  return { ...store, credentials };
}

type Answer = { status?: number; body?: unknown; headers?: Record<string, string> };

/** Answers every request of the app, with an empty record unless given; those that were sent are in `sent`. */
export function serve(answer: (request: Request) => Answer | Promise<Answer>) {
  const sent: { method: string; url: string; headers: Headers; body: unknown }[] = [];
  vi.stubGlobal('fetch', async (url: string, { method = 'GET', headers, body }: RequestInit = {}) => {
    const text = typeof body === 'string' ? body : undefined;
    sent.push({ method, url, headers: new Headers(headers), body: text && JSON.parse(text) });
    const { status = 200, headers: replyHeaders, ...given } = await answer(new Request(url, { method }));
    const { body: reply } = status === 200 ? { body: {}, ...given } : given;
    return new Response(reply === undefined ? null : JSON.stringify(reply), { status, headers: replyHeaders });
  });
  return sent;
}
