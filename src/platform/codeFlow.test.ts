/*
 * Drives the code flow against a played provider: `start` answers each page by a function of its
 * query, and token requests by `reply`. A page that is left throws `cancelled`, but its verifier
 * stays in the flow and, where one is given, in the memory. An address that comes later is handed
 * in by `takeLateAnswer` or `takeFirstAnswer` and used up by the next `authorize`. Two flows that
 * share a memory play an app before and after the phone ended it.
 */
import { createHash } from 'node:crypto';
import { afterEach, expect, it, vi } from 'vitest';
import { cancelled, createCodeFlow, type PageMemory } from './codeFlow';

afterEach(() => vi.unstubAllGlobals());

const page = { scope: 'openid', audience: 'api', connection: '', screenHint: 'signup', prompt: 'login' };

/** A provider whose page leads back with what `answer` makes of the request. */
function start(
  answer: (asked: URLSearchParams) => Record<string, string> | undefined,
  reply = async () => new Response('{}'),
  memory?: PageMemory,
) {
  // The queries of the pages shown, in order. `state` and the challenge are random, so tests must
  // read them here.
  const asked: URLSearchParams[] = [];
  const tokenRequest = vi.fn((_: string, __: { body: string }) => reply());
  vi.stubGlobal('fetch', tokenRequest);
  const showPage = async (url: string) => {
    const query = new URL(url).searchParams;
    asked.push(query);
    const answered = answer(query);
    if (!answered) throw cancelled();
    // Some browsers leave the mark of an empty fragment.
    return `ruvoapp://callback?${new URLSearchParams(answered)}#`;
  };
  const flow = createCodeFlow({ host: 'https://id.test', clientId: 'app' }, 'ruvoapp://callback', showPage, memory);
  return { ...flow, asked, tokenRequest };
}

function createMemory() {
  const kept = new Map<string, string>();
  return {
    kept,
    getItem: async (key: string) => kept.get(key) ?? null,
    setItem: async (key: string, text: string) => void kept.set(key, text),
    removeItem: async (key: string) => void kept.delete(key),
  };
}

/**
 * Gives back the state of the request, without which `authorize` rejects the answer before it
 * looks at anything else.
 */
const sameState = (asked: URLSearchParams) => ({ state: asked.get('state') ?? '' });

it('proves at the token endpoint that it is the one who asked', async () => {
  const tokens = { access_token: 'a', refresh_token: 'r', token_type: 'Bearer' };
  const { authorize, asked, tokenRequest } = start(
    query => ({ code: 'once', ...sameState(query) }),
    async () => Response.json(tokens),
  );
  expect(await authorize(page)).toEqual({ accessToken: 'a', refreshToken: 'r', tokenType: 'Bearer' });
  const { code_verifier, ...sent } = JSON.parse(tokenRequest.mock.calls[0]?.[1].body ?? '');
  expect(sent).toMatchObject({ grant_type: 'authorization_code', code: 'once', redirect_uri: 'ruvoapp://callback' });
  // The page got only the hash, the token endpoint the verifier itself. Node computes the hash a
  // second time, apart from the library that the flow uses.
  expect(createHash('sha256').update(code_verifier).digest('base64url')).toBe(asked[0]?.get('code_challenge'));
});

it('takes no code that came with another request’s state', async () => {
  const { authorize, tokenRequest } = start(() => ({ state: 'somebody else’s', code: 'stolen' }));
  await expect(authorize(page)).rejects.toMatchObject({ code: 'a0.state.invalid' });
  expect(tokenRequest).not.toHaveBeenCalled();
});

it('takes the answer of a page that was left, once', async () => {
  const tokens = { access_token: 'a' };
  const { authorize, takeLateAnswer, asked, tokenRequest } = start(
    () => undefined,
    async () => Response.json(tokens),
  );
  await expect(authorize(page)).rejects.toMatchObject({ code: 'a0.session.user_cancelled' });
  const answer = `ruvoapp://callback?code=late&state=${asked[0]?.get('state')}`;
  expect(takeLateAnswer('ruvoapp://callback?code=stolen&state=another')).toBe(false);
  expect(takeLateAnswer(answer)).toBe(true);
  // The kept address answers in place of a page, so `asked` stays at one. Success also forgets the
  // verifiers, which is why the same address is refused afterwards.
  expect(await authorize(page)).toMatchObject({ accessToken: 'a' });
  expect(JSON.parse(tokenRequest.mock.calls[0]?.[1].body ?? '')).toMatchObject({ code: 'late' });
  expect(asked).toHaveLength(1);
  expect(takeLateAnswer(answer)).toBe(false);
});

it.each([
  ['the next day', false],
  ['though the phone has ended the app since', true],
])('takes the answer of an old page that Android shows again in place of a new one, %s', async (_, hasEnded) => {
  vi.useFakeTimers();
  const memory = createMemory();
  const shown: URLSearchParams[] = [];
  let isLeft = true;
  const open = () =>
    start(
      query => {
        shown.push(query);
        // Once the customer finishes, the answer bears the state of the first page shown, not of
        // the one just asked for.
        return isLeft ? undefined : { code: 'late', ...sameState(shown[0] ?? query) };
      },
      async () => Response.json({ access_token: 'a' }),
      memory,
    );
  const before = open();
  // Two pages are left, so keeping only the newest verifier would fail: the answer belongs to the
  // older one.
  for (const _ of ['first', 'second']) await expect(before.authorize(page)).rejects.toThrow();
  vi.advanceTimersByTime(24 * 60 * 60_000);
  isLeft = false;
  // A new flow starts with no verifiers of its own and has to recall them from the shared memory.
  const after = hasEnded ? open() : before;
  expect(await after.authorize(page)).toMatchObject({ accessToken: 'a' });
  expect(memory.kept.size).toBe(0);
  vi.useRealTimers();
});

it('takes the answer of a page that was open when the phone ended the app, once', async () => {
  const memory = createMemory();
  const before = start(() => undefined, undefined, memory);
  await expect(before.authorize(page)).rejects.toThrow();
  const answer = `ruvoapp://callback?code=late&state=${before.asked[0]?.get('state')}`;
  // While the app runs, somebody else hears of it.
  expect(await before.takeFirstAnswer(answer)).toBe(false);

  const after = start(
    () => undefined,
    async () => Response.json({ access_token: 'a' }),
    memory,
  );
  expect(await after.takeFirstAnswer('ruvoapp://callback?code=stolen&state=another')).toBe(false);
  expect(await after.takeFirstAnswer('ruvoapp://callback?code=stolen')).toBe(false);
  expect(await after.takeFirstAnswer(answer)).toBe(true);
  // This flow's page would throw `cancelled`, so tokens can come only from the kept answer.
  expect(await after.authorize(page)).toMatchObject({ accessToken: 'a' });
  expect(await after.takeFirstAnswer(answer)).toBe(false);
  expect(memory.kept.size).toBe(0);
});

// The first row fails before any token request. In the second the endpoint answers, but without a
// token, so its own error code is passed on; in the third no answer comes at all.
it.each([
  ['the page refuses', { error: 'unauthorized', error_description: 'user is blocked' }, 'unauthorized', undefined],
  ['the code is refused', { code: 'old' }, 'invalid_grant', async () => Response.json({ error: 'invalid_grant' })],
  ['the connection breaks', { code: 'new' }, 'a0.network_error', () => Promise.reject(new TypeError())],
])('says so when %s', async (_, answer, code, reply) => {
  const { authorize } = start(query => ({ ...sameState(query), ...answer }), reply);
  await expect(authorize(page)).rejects.toMatchObject({ code });
});

it('waits for tokens only so long', async () => {
  vi.useFakeTimers();
  const { authorize } = start(sameState);
  // Put in after `start`, which sets a `fetch` of its own. This one never answers and ends only
  // when its signal aborts.
  vi.stubGlobal('fetch', (_: string, { signal }: { signal: AbortSignal }) => {
    return new Promise((__, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));
  });
  // Attached before the timers run, so that the rejection finds somebody waiting for it.
  const refused = expect(authorize(page)).rejects.toMatchObject({ code: 'a0.network_error' });
  await vi.runAllTimersAsync();
  await refused;
  vi.useRealTimers();
});
