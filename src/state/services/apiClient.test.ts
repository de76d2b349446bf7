/*
 * Sends requests through the client in the name of a customer, a guest, somebody signed up or
 * nobody, and checks what reached the server, what the caller got, and what was reported or
 * dispatched. A test first puts an identity into the store, then sets the answers with serve, or
 * with a stubbed fetch where the raw text matters, and then subscribes. The list that serve
 * returns grows as requests arrive, so its order and length show renewals and repeated requests.
 * Storage is emptied before a test; the clock and the globals are put back after it.
 */
import { firstValueFrom, lastValueFrom, NEVER, type Observable } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { trueNow } from '#/foundation/phoneClock';
import { getCrashReports } from '#/platform/crashReporter.web';
import { auth0UniversalLoginSuccessAction } from '#/state/actions/session/login';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { getAnonymousUserTokenSuccessAction, updateCredentialsAction } from '#/state/actions/session/session';
import { createCredentials, createRefreshToken, serve, signIn, startStore, tokenFor } from '#/state/store.testing';
import {
  buildQueryString,
  deleteWithAuthorization,
  get,
  getWithAuthentication,
  getWithAuthorization,
  networkHealthCheck,
  postWithAuthorization,
  unauthPostWithAuthorization,
} from './apiClient';
import { noteArrival } from './session/arrivals';
import { logout } from './session/logout';

const request = { url: 'https://gateway.test/v6/things' };

/**
 * Turns the expected failure into a plain value. A stream that emits ends in expect.unreachable,
 * whose error isn't caught by the second handler of the same then, so the test fails. A stream
 * that completes empty counts as a failure too, with the EmptyError of RxJS, so compare the result
 * where the kind of failure matters.
 */
const failureOf = (stream: Observable<unknown>) =>
  firstValueFrom(stream).then(
    () => expect.unreachable('It should have failed'),
    (error: unknown) => error,
  );

const lastReport = () => getCrashReports().at(-1)?.exception.value;

/**
 * Customers' and guests' renewals go to the same path, so this tells them from the request that
 * they hold up.
 */
const isRenewal = (url: string) => url.endsWith('/oauth/token');
/**
 * Has a sub of its own, so that a header with this token can't be mistaken for one with the token
 * refused or run out.
 */
const renewal = {
  access_token: tokenFor(60, { sub: 'new' }),
  refresh_token: createRefreshToken(2),
  token_type: 'Bearer',
};

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});
// The tests that fake Date or stub fetch don't undo it themselves. Without this, the next test
// would start eight hours ahead or with a dead network.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('a request goes out', () => {
  it('in the customer’s name, whatever identity the caller has written', async () => {
    const { credentials } = signIn();
    const sent = serve(() => ({ body: { points: 5 } }));
    const headers = { Authorization: 'somebody else', 'x-d-token': 'old', paymentToken: 'step-up' };
    expect(await firstValueFrom(postWithAuthorization({ ...request, headers, body: { id: 1 } }))).toEqual({
      points: 5,
      httpStatus: 200,
    });
    expect(sent).toMatchObject([{ method: 'POST', body: { id: 1 } }]);
    // Compares the whole set of headers, so one more or one less fails. The caller's Authorization
    // and x-d-token are overwritten, while paymentToken goes out twice: as it is, and as a bearer
    // in payment-authorization. Headers writes the names in small letters.
    expect(Object.fromEntries(sent[0]?.headers ?? [])).toEqual({
      authorization: `Bearer ${credentials.accessToken}`,
      'cache-control': 'no-cache',
      'vrk-customerid': '100021',
      'payment-authorization': 'Bearer step-up',
      paymenttoken: 'step-up',
      'vrk-ruvoappversion': '7.0.0',
      'x-d-token': '',
    });
  });

  it('in the name of somebody who has signed up while the token is good', async () => {
    const { dispatch } = startStore();
    const sent = serve(() => ({}));
    const send = () => unauthPostWithAuthorization(request);
    const arrive = (minutes: number) => {
      const accessToken = tokenFor(minutes, { sub: 'new' });
      dispatch(auth0UniversalLoginSuccessAction({ accessToken, tokenType: 'Bearer' }));
      return accessToken;
    };
    expect(await failureOf(send())).toMatchObject({ error: expect.stringMatching(/^Invalid/) });
    const accessToken = arrive(1);
    await firstValueFrom(send());
    expect(sent[0]?.headers.get('authorization')).toBe(`Bearer ${accessToken}`);
    arrive(0);
    expect(await failureOf(send())).toMatchObject({ error: expect.stringMatching(/^Token expired/) });
    // Of the three calls only the middle one was sent: a missing token and one that has run out
    // both fail before the network.
    expect(sent).toHaveLength(1);
  });

  // The numbers are the minutes left to the known token and the renewals expected; undefined puts
  // no token into the store. Two requests start together and must share a renewal: with 0 minutes
  // three requests go out, one for the token and two for the things, and with 1 minute just the
  // two.
  it.each([
    ['is good', 1, 0],
    ['has run out', 0, 1],
    ['is missing', undefined, 1],
  ])('in a guest’s name, with another token first where theirs %s', async (_, minutes, renewals) => {
    const { dispatch, getState } = startStore();
    const known = { access_token: tokenFor(minutes ?? 0, { sub: 'old' }), token_type: 'Bearer' };
    if (minutes !== undefined) dispatch(getAnonymousUserTokenSuccessAction(known));
    const renewed = { access_token: tokenFor(60, { sub: 'guest' }) };
    const sent = serve(({ url }) => ({ body: url.endsWith('/oauth/token') ? renewed : {} }));
    await Promise.all([1, 2].map(() => firstValueFrom(getWithAuthentication(request))));
    expect(sent.filter(({ url }) => url.endsWith('/oauth/token'))).toHaveLength(renewals);
    const token = renewals ? renewed.access_token : known.access_token;
    expect(sent.at(-1)?.headers.get('authorization')).toBe(`Bearer ${token}`);
    expect(getState().session.anonymousUserToken?.access_token).toBe(token);
  });

  it('not in a guest’s name when no token comes, and says why', async () => {
    startStore();
    const sent = serve(() => ({ status: 503 }));
    expect(await failureOf(getWithAuthentication(request))).toMatchObject({ error: 'Error-503' });
    serve(() => ({ body: {} }));
    expect(await failureOf(getWithAuthentication(request))).toMatchObject({ error: 'Invalid A-633' });
    // Counts what the first of the two servers got: the request for a token, and nothing after its
    // 503.
    expect(sent).toHaveLength(1);
  });

  // The server's empty reply brings no token, so a renewal fails as well. With nobody signed in,
  // the check of the identity fails with its own record. With 0.9 minutes left, the failed renewal
  // yields undefined, which is reported and becomes the custom dialog. Renewal requests are left
  // out of the count at the end.
  it('not with a token in its last minute that nobody renews, nor without one', async () => {
    const sent = serve(() => ({}));
    startStore();
    expect(await failureOf(getWithAuthorization(request))).toEqual({
      error: 'Invalid A-365',
      description: 'Invalid A-366',
    });
    signIn({ accessToken: tokenFor(0.9) });
    expect(await failureOf(getWithAuthorization(request))).toMatchObject({ displayType: 'Custom Dialog' });
    expect(lastReport()).toBe('request-invalid-credentials');
    expect(sent.filter(({ url }) => !isRenewal(url))).toEqual([]);
  });
});

describe('after a night, through which one of the phone’s clocks has stood still, a request', () => {
  const accessToken = tokenFor(60, { iat: Math.floor(Date.now() / 1000) });

  // The arrival has to be noted before the clock jumps. Only Date is faked, so it leaps eight
  // hours while the other clocks and timers go on as they were, and a token made for 60 minutes is
  // some seven hours past its end.
  function sleep() {
    noteArrival(accessToken);
    vi.useFakeTimers({ toFake: ['Date'] });
    vi.setSystemTime(Date.now() + 8 * 3_600_000);
    return serve(({ url }) => ({ body: isRenewal(url) ? renewal : {} }));
  }

  it.each([
    ['a customer', () => signIn({ accessToken, refreshToken: createRefreshToken(70) }), getWithAuthorization],
    [
      'a guest',
      () => startStore().dispatch(getAnonymousUserTokenSuccessAction({ access_token: accessToken })),
      getWithAuthentication,
    ],
  ])('of %s waits for another token', async (_, arrive, send) => {
    arrive();
    const sent = sleep();
    await firstValueFrom(send(request));
    // The renewal has to come first. Had the old token been tried and refused, the list would
    // begin with false.
    expect(sent.map(({ url }) => isRenewal(url))).toEqual([true, false]);
    expect(sent[1]?.headers.get('authorization')).toBe(`Bearer ${renewal.access_token}`);
  });

  it('of somebody who is registering, whose token nobody can renew, goes out all the same', async () => {
    startStore().dispatch(auth0UniversalLoginSuccessAction({ accessToken, tokenType: 'Bearer' }));
    const sent = sleep();
    await firstValueFrom(unauthPostWithAuthorization(request));
    expect(sent[0]?.headers.get('authorization')).toBe(`Bearer ${accessToken}`);
  });
});

// The handler moves the phone's clock while the request is under way, then answers with a date
// from before the sleep. Taken at face value, the second answer would make the phone eight hours
// fast. Date stands still once faked, so trueNow can be compared with it to the millisecond.
it('says nothing about the clock of a phone that has slept while the answer was waiting', async () => {
  signIn();
  const time = new Date();
  const sleep = (hours: number) => {
    serve(() => {
      vi.setSystemTime(time.getTime() + hours * 3_600_000);
      return { headers: { date: time.toUTCString() } };
    });
    return firstValueFrom(get(request));
  };
  vi.useFakeTimers({ toFake: ['Date'] });
  await sleep(0);
  await sleep(8);
  expect(trueNow().ms).toBe(Date.now());
});

describe('a failure becomes one record', () => {
  const server = (error: string) => ({ error, description: 'The server’s own', displayType: 'Banner' });
  const connectivity = { messageDescription: expect.stringContaining('connectivity') };

  // Columns are status, body, expected record and expected crash report; without the last, nothing
  // may be reported. A service's own code passes through, as RO404 does, but "anything" has no
  // such form and becomes ME4004. LOY5001 survives a 503, whereas a 504 puts Error-504 in its
  // place and keeps the description.
  it.each<[number, object | undefined, object, string?]>([
    [401, server('SE401'), server('SE401'), 'loggedIn-SE401'],
    [401, undefined, { error: 'ME4001' }, 'loggedIn-ME4001'],
    [403, undefined, { error: 'ME4003' }, 'ME4003'],
    [403, { message: 'Forbidden' }, { error: 'ME4003' }, 'ME4003'],
    [404, server('RO404'), server('RO404')],
    [404, server('anything'), { error: 'ME4004', title: 'Something Went Wrong' }],
    [400, server('VE306'), server('VE306')],
    [429, { message: 'Too many requests' }, { error: 'Error-429', ...connectivity }, 'HttpStatusElse-429'],
    [500, undefined, { error: 'Error-500', displayType: 'Custom Dialog', ...connectivity }, 'HttpStatusElse-500'],
    [503, undefined, { error: 'Error-503', displayType: 'Ignore', ...connectivity }, 'HttpStatus-503'],
    [503, server('LOY5001'), server('LOY5001')],
    [504, { error: 'Gateway Timeout', status: 504 }, { error: 'Error-504', displayType: 'Ignore' }, 'HttpStatus-504'],
    [504, server('LOY5001'), server('Error-504'), 'HttpStatus-504'],
  ])('%i with %o', async (status, body, record, report) => {
    signIn();
    // Renewals succeed here, so a 401 row meets its refusal twice, before and after the renewal,
    // and must still leave a single report.
    serve(({ url }) => (isRenewal(url) ? { body: renewal } : { status, body }));
    // Earlier rows may have left reports, so only those added from here on are compared.
    const before = getCrashReports().length;
    expect(await failureOf(getWithAuthorization(request))).toMatchObject(record);
    expect(
      getCrashReports()
        .slice(before)
        .map(({ exception }) => exception.value),
    ).toEqual(report ? [report] : []);
  });

  // A 200 whose text begins like markup or JSON but can't be parsed fails with status 0, even for
  // a POST. With a 500 the unreadable page is dropped and the status kept, hence Error-500.
  it.each([
    ['the log-in page of a hotel’s network', '<html><body>Welcome! Please sign in.</body></html>', 200, 'Error-0'],
    ['half an answer', '{"points": 5, "offe', 200, 'Error-0'],
    ['the page of a server in trouble', '<html>Bad Gateway</html>', 500, 'Error-500'],
  ])('when %s comes', async (_, text, status, error) => {
    signIn();
    vi.stubGlobal('fetch', async () => new Response(text, { status }));
    expect(await failureOf(postWithAuthorization(request))).toMatchObject({ error, ...connectivity });
  });

  it.each([
    ['a question', getWithAuthorization],
    ['a change that must be certain', () => deleteWithAuthorization({ ...request, needsBody: true })],
  ])('when %s is answered without a word', async (_, ask) => {
    signIn();
    // One text is used up per request, so a hidden repeat would shift the rest. The first two are
    // blank and "OK" parses to a string, not an object, so three fail; {} is a body, though an
    // empty one, and passes.
    const texts = ['', ' ', '"OK"', '{}'];
    vi.stubGlobal('fetch', async () => new Response(texts.shift()));
    for (const _silence of [1, 2, 3]) expect(await failureOf(ask(request))).toMatchObject({ error: 'ME0000' });
    expect(await firstValueFrom(ask(request))).toEqual({ httpStatus: 200 });
  });

  it('when no answer comes in time', async () => {
    // This fetch settles at no time and ignores its abort signal, so the failure has to come from
    // the 5 ms time-out itself.
    vi.stubGlobal('fetch', () => firstValueFrom(NEVER));
    expect(await failureOf(get({ ...request, timeout: 5 }))).toMatchObject({ error: 'Error-0', displayType: 'Ignore' });
    expect(lastReport()).toBe('HttpStatus-0');
  });
});

it('renews a token in its last minute before it sends anything, and no other for the end of a session', async () => {
  signIn({ accessToken: tokenFor(0.9), refreshToken: createRefreshToken(1, 'last') });
  const sent = serve(({ url }) => (isRenewal(url) ? { body: renewal } : { body: { points: 5 } }));
  // Signing out with a token in its last minute sends nothing, not even a renewal. The request
  // after it does renew: first the renewal without an authorization header, then the request with
  // the new token.
  await failureOf(logout());
  expect(sent).toEqual([]);
  expect(await firstValueFrom(getWithAuthorization(request))).toMatchObject({ points: 5 });
  expect(sent.map(({ headers }) => headers.get('authorization'))).toEqual([null, `Bearer ${renewal.access_token}`]);
});

describe('a token that the server refuses, though the phone takes it for good,', () => {
  it('is renewed once for all who came with it, and they are served', async () => {
    const { credentials } = signIn({ refreshToken: createRefreshToken(1, 'a') });
    const sent = serve(({ url }) => {
      if (isRenewal(url)) return { body: renewal };
      // The request being answered is already the last in the list, so its header decides. Two
      // refusals, one shared renewal and two repeats make five requests.
      const isOld = sent.at(-1)?.headers.get('authorization') === `Bearer ${credentials.accessToken}`;
      return isOld ? { status: 401 } : { body: { points: 5 } };
    });
    const ask = () => firstValueFrom(getWithAuthorization(request));
    expect(await Promise.all([ask(), ask()])).toEqual(Array(2).fill({ points: 5, httpStatus: 200 }));
    expect(sent.filter(({ url }) => isRenewal(url))).toHaveLength(1);
  });

  it('isn’t renewed where another request has brought a new one meanwhile', async () => {
    const { dispatch } = signIn({ refreshToken: createRefreshToken(1, 'b') });
    const newest = createCredentials({ accessToken: tokenFor(60, { sub: 'newest' }) });
    const sent = serve(() => {
      if (sent.length > 1) return {};
      // The new credentials must be in the store before the 401 goes back. The client then finds a
      // token other than the refused one and repeats the request with it, without renewing.
      dispatch(updateCredentialsAction(newest));
      return { status: 401 };
    });
    await firstValueFrom(getWithAuthorization(request));
    expect(sent.map(({ url }) => url)).toEqual([request.url, request.url]);
    expect(sent[1]?.headers.get('authorization')).toBe(`Bearer ${newest.accessToken}`);
  });

  it('is given up after the second refusal, and at once by whoever signs out', async () => {
    signIn({ refreshToken: createRefreshToken(1, 'c') });
    const sent = serve(({ url }) => (isRenewal(url) ? { body: renewal } : { status: 401 }));
    expect(await failureOf(getWithAuthorization(request))).toEqual({ error: 'ME4001' });
    // The request, the renewal and the repeat make three; a second 401 isn't followed by another
    // renewal. Signing out adds just one, as its refusal is passed on at once.
    expect(sent).toHaveLength(3);
    await failureOf(logout());
    expect(sent).toHaveLength(4);
  });

  it('is renewed for a guest', async () => {
    const { dispatch } = startStore();
    dispatch(getAnonymousUserTokenSuccessAction({ access_token: tokenFor(60), token_type: 'Bearer' }));
    const sent = serve(({ url }) => {
      if (isRenewal(url)) return { body: renewal };
      // The first request finds a list of length 1 and is refused. The renewal is the second
      // entry, so the repeat sees 3 and gets its 200.
      return { status: sent.length > 1 ? 200 : 401 };
    });
    expect(await firstValueFrom(getWithAuthentication(request))).toEqual({ httpStatus: 200 });
    expect(sent.at(-1)?.headers.get('authorization')).toBe(`Bearer ${renewal.access_token}`);
  });
});

it('signs out a customer whom the server doesn’t know, and no guest', async () => {
  const { dispatched, dispatch } = signIn();
  serve(() => ({ status: 404, body: { error: 'CE404' } }));
  await failureOf(getWithAuthorization(request));
  expect(dispatched.at(-1)).toEqual({ type: 'LOGOUT' });
  dispatch(getAnonymousUserTokenSuccessAction({ access_token: tokenFor(5), token_type: 'Bearer' }));
  expect(await failureOf(getWithAuthentication(request))).toEqual({ error: 'CE404' });
  // The guest got the same CE404, yet the count of sign-outs stays at the customer's one.
  expect(dispatched.filter(({ type }) => type === 'LOGOUT')).toHaveLength(1);
});

// The handler signs the customer out and the next one in before it answers. The stream must then
// complete empty, for which lastValueFrom needs a default value. A CE404 would normally sign out,
// so the last action shows that the new customer is left alone.
it.each([200, 404])('keeps from the next customer what comes after a sign-out: %i', async status => {
  const { dispatch, dispatched } = signIn();
  serve(async () => {
    dispatch(logoutSuccessAction());
    dispatch(updateCredentialsAction(createCredentials({ customerId: '100022' })));
    return { status, body: { error: 'CE404' } };
  });
  expect(await lastValueFrom(getWithAuthorization(request), { defaultValue: 'nothing' })).toBe('nothing');
  expect(dispatched.at(-1)).toMatchObject({ type: 'UPDATE_CREDENTIALS' });
});

// Both replies carry the same OPEN header; it is ignored with the 200 and believed with the 500.
it('hears of the loyalty service from failed replies only', async () => {
  const { getState } = signIn();
  const headers = { 'x-circuit-breaker-loyalty': 'OPEN' };
  serve(() => ({ status: 200, headers }));
  await firstValueFrom(getWithAuthorization(request));
  expect(getState().session.isRewardsAvailable).toBe(true);
  serve(() => ({ status: 500, headers }));
  await failureOf(getWithAuthorization(request));
  expect(getState().session.isRewardsAvailable).toBe(false);
});

// Without needsBody a change may be answered by nothing, by words that aren't JSON or by a JSON
// string; they are dropped, and the status alone is returned.
it.each(['', 'OK', '"saved"', '{}'])('takes a change for made that is answered by %j', async text => {
  signIn();
  vi.stubGlobal('fetch', async () => new Response(text, { status: 201 }));
  expect(await firstValueFrom(postWithAuthorization(request))).toEqual({ httpStatus: 201 });
});

// The check doesn't parse the text, so the page doesn't fail as it would for other requests.
// Callers have to compare the status: 200 here, 204 when online.
it('hears the page of a hotel’s network out, which is no sign of the internet', async () => {
  vi.stubGlobal('fetch', async () => new Response('<html><body>Welcome! Please sign in.</body></html>'));
  expect(await firstValueFrom(networkHealthCheck())).toEqual({ httpStatus: 200 });
});

it('takes an empty 204 for an answer', async () => {
  serve(() => ({ status: 204 }));
  expect(await firstValueFrom(networkHealthCheck())).toEqual({ httpStatus: 204 });
});

// No pairs give an empty text, without a question mark. Of the five pairs, the one with null and
// the one without a key are left out, while 0 and the empty text stay. Values are encoded, so the
// & in "R&D, 5 %" becomes %26 and can't begin another pair.
it.each([
  [[], ''],
  [[['deliveryMethod', 2]], '?deliveryMethod=2'],
  [
    [
      ['a', 0],
      ['b', null],
      ['', 'x'],
      ['c', ''],
      ['d', 'R&D, 5 %'],
    ],
    '?a=0&c=&d=R%26D%2C%205%20%25',
  ],
] as const)('writes %j as a query', (pairs, query) => expect(buildQueryString(pairs)).toBe(query));
