import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { DelayValue } from '#/foundation/constants';
import { logEvent } from '#/platform/phoneAnalytics';
import { getAnonymousUserTokenAction } from '#/state/actions/session/session';
import { createToken, startStoreAt, tokenFor } from '#/state/store.testing';
import { createGetAnonymousUserTokenEpic } from './anonymousUser';

vi.mock('#/platform/phoneAnalytics', { spy: true });

const at = (flow: string, screen: string) => ({
  index: 0,
  routes: [{ key: flow, routeName: flow, index: 0, routes: [{ key: screen, routeName: screen }] }],
});

it.each([
  ['waits for the token', 'UnauthorizedFlow', 'UnauthorizedFlowLanding', ['Tabs'], ['HomeScreen']],
  ['went without one', 'UnauthorizedFlow', 'HomeScreen', ['Tabs'], ['HomeScreen']],
  ['looks for a store by now', 'UnauthorizedFlow', 'SelectStoreLoggedOut', [], []],
  ['has signed in meanwhile', 'App', 'Tabs', [], []],
])('leads on a guest alone who still waits: one who %s', (_, flow, screen, afterToken, afterFailure) => {
  const shownAfter = (answer: Parameters<typeof createGetAnonymousUserTokenEpic>[0]) => {
    const { dispatch, dispatched } = startStoreAt(at(flow, screen), createGetAnonymousUserTokenEpic(answer));
    dispatch(getAnonymousUserTokenAction());
    return dispatched.flatMap(action => (action.type === 'RESET' ? action.actions : [])).map(Object);
  };
  const named = (names: string[]) => names.map(routeName => expect.objectContaining({ routeName }));
  expect(shownAfter(() => of({ access_token: tokenFor(60), token_type: 'Bearer' }))).toEqual(named(afterToken));
  expect(shownAfter(() => throwError(() => ({ error: 'Error-500' })))).toEqual(named(afterFailure));
});

it.each([
  ['a guest', 'UnauthorizedFlow', 1],
  ['nobody who has signed in meanwhile: theirs would be lost', 'App', 0],
])('brings the preferences of guests to %s', (_, flow, times) => {
  const answer = () => of({ access_token: tokenFor(60), token_type: 'Bearer' });
  const { dispatch, dispatched } = startStoreAt(at(flow, 'Tabs'), createGetAnonymousUserTokenEpic(answer));
  dispatch(getAnonymousUserTokenAction());
  expect(dispatched.filter(({ type }) => type === 'GET_APP_PREFERENCE')).toHaveLength(times);
});

it('asks again by itself until there is a token', () => {
  vi.useFakeTimers();
  const answer = vi.fn<Parameters<typeof createGetAnonymousUserTokenEpic>[0]>(() => throwError(() => ({})));
  const { dispatch, dispatched } = startStoreAt(
    at('UnauthorizedFlow', 'HomeScreen'),
    createGetAnonymousUserTokenEpic(answer),
  );
  dispatch(getAnonymousUserTokenAction());
  vi.advanceTimersByTime(DelayValue.FORTY_SECONDS);
  answer.mockReturnValue(of({ access_token: tokenFor(60), token_type: 'Bearer' }));
  vi.advanceTimersByTime(2 * DelayValue.FORTY_SECONDS);
  vi.useRealTimers();
  expect(dispatched.filter(({ type }) => type === 'GET_ANONYMOUS_USER_TOKEN_SUCCESS')).toHaveLength(1);
  expect(dispatched.filter(({ type }) => type === 'GET_APP_PREFERENCE')).toHaveLength(1);
});

it.each([
  ['is missing', undefined, ['nullToken']],
  ['claims nothing', 'e30.bnVsbA.x', ['nullDecodedToken']],
  ['is none', 'hello', ['decodeErrorCatch']],
  ['is good', createToken({}), []],
])('notes what is wrong with a token that %s', async (_, access_token, problems) => {
  vi.mocked(logEvent).mockClear();
  const answer = () => of({ access_token, token_type: 'Bearer' });
  startStoreAt(at('App', 'Tabs'), createGetAnonymousUserTokenEpic(answer)).dispatch(getAnonymousUserTokenAction());
  const noted = vi.mocked(logEvent).mock.calls.filter(([name]) => name === 'anonymousToken');
  expect(noted.map(([, fields]) => fields.error_location)).toEqual(problems);
});
