import { firstValueFrom, of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { getPlainItem } from '#/foundation/localStorage';
import { checkAuthStatusAction } from '#/state/actions/session/authStatus';
import { logoutAction, logoutSuccessAction } from '#/state/actions/session/logout';
import { updateCredentialsAction } from '#/state/actions/session/session';
import { getCredentials, setUserInfo } from '#/state/services/session/credentials';
import { logout } from '#/state/services/session/logout';
import { updateRefreshToken } from '#/state/services/session/tokenRefresh';
import { createCredentials, serve, signIn } from '#/state/store.testing';
import { createCheckAuthStatusEpic } from './authStatus';
import { createLogoutEpic, createOnLogoutSuccessEpic } from './logout';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  vi.stubGlobal('fetch', async () => new Response());
});

const otherDevice = { authStatus: 'LoginAnotherDevice', msgDescription: 'You signed in elsewhere.' };
const dialog = expect.objectContaining({
  modalProps: expect.objectContaining({ content: otherDevice.msgDescription }),
});

it.each([
  ['the gateway agrees', of({}), undefined, []],
  ['the gateway fails', throwError(() => ({ error: 'Error-500' })), otherDevice, []],
  ['another phone took over', of({}), otherDevice, [dialog]],
])('signs out when %s', async (_, answer, status, dialogs) => {
  const epics = [createLogoutEpic(() => answer), createOnLogoutSuccessEpic()];
  const { dispatch, dispatched } = signIn({}, ...epics);
  await setUserInfo(createCredentials());
  dispatch(logoutAction(status));
  expect(dispatched.slice(2)).toEqual([
    { type: 'LOGOUT_SUCCESS' },
    ...dialogs,
    expect.objectContaining({ type: 'RESET', actions: [expect.objectContaining({ routeName: 'Tabs' })] }),
    { type: 'RESET_NAVIGATION_ROUTE', flow: 2 },
  ]);
  await vi.waitFor(async () => expect(await getCredentials()).toBeUndefined());
});

it('signs out when the gateway keeps silent', async () => {
  vi.useFakeTimers();
  const { dispatch, dispatched } = signIn({}, createLogoutEpic(logout));
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  dispatch(logoutAction());
  await vi.advanceTimersByTimeAsync(15_000);
  vi.useRealTimers();
  expect(dispatched.at(-1)).toEqual({ type: 'LOGOUT_SUCCESS' });
});

it('signs out whom the gateway no longer knows, and asks it once', async () => {
  const { dispatch, dispatched } = signIn({}, createLogoutEpic(logout));
  const sent = serve(() => ({ status: 404, body: { error: 'CE404' } }));
  dispatch(logoutAction());
  await vi.waitFor(() => expect(dispatched.at(-1)).toEqual({ type: 'LOGOUT_SUCCESS' }));
  expect(sent).toHaveLength(1);
});

it('is written down before the gateway hears of it, also while tokens are renewed', async () => {
  const { dispatch, credentials } = signIn({}, createLogoutEpic(logout));
  await setUserInfo(credentials);
  const isKeptSignedIn = () => getPlainItem('ruvoIsLoggedInUser');
  const sent = serve(({ url }) =>
    url.endsWith('/logout') ? new Promise(() => {}) : { body: { access_token: 'new' } },
  );
  dispatch(logoutAction());
  await vi.waitFor(() => expect(sent).toHaveLength(1));
  expect(await isKeptSignedIn()).toBe(false);
  await firstValueFrom(updateRefreshToken(credentials, 'api'));
  expect(await isKeptSignedIn()).toBe(false);
});

it('signs nobody out who came in after a sign-out by another way', () => {
  const answer = new Subject<object>();
  const { dispatch, dispatched } = signIn(
    {},
    createLogoutEpic(() => answer),
  );
  dispatch(logoutAction());
  dispatch(logoutSuccessAction());
  dispatch(updateCredentialsAction(createCredentials()));
  answer.next({});
  expect(dispatched.at(-1)).toMatchObject({ type: 'UPDATE_CREDENTIALS' });
});

it('signs out once when asked twice', () => {
  const answer = new Subject<object>();
  const { dispatch, dispatched } = signIn(
    {},
    createLogoutEpic(() => answer),
  );
  dispatch(logoutAction());
  dispatch(logoutAction());
  answer.next({});
  expect(dispatched.filter(({ type }) => type === 'LOGOUT_SUCCESS')).toHaveLength(1);
});

it('takes no late word on the session before for one on this', () => {
  const word = { ...otherDevice, httpStatus: 200 };
  const answer = new Subject<typeof word>();
  const { dispatch, getState } = signIn(
    {},
    createCheckAuthStatusEpic(() => answer),
  );
  dispatch(checkAuthStatusAction());
  dispatch(logoutSuccessAction());
  dispatch(updateCredentialsAction(createCredentials()));
  answer.next(word);
  expect(getState().session.authStatus).not.toBe(otherDevice.authStatus);
});
