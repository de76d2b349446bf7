/*
 * Drives the sign-in epics through a test store: a test wraps a stubbed service in an epic,
 * dispatches an action, and compares the dispatched actions, the state or the saved credentials.
 * The cases run from the hosted page's answers and errors, through late answers, unlinking and
 * social tokens, to the gateway login. Stubs built with of() and throwError() answer
 * synchronously, so many results can be read at once. Saving credentials is asynchronous, so the
 * tests that get that far wait with vi.waitFor.
 */
import { type Observable, of, Subject, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { plainStorage } from '#/platform/plainStorage';
import { secureStorage } from '#/platform/secureStorage';
import {
  auth0UniversalLoginAction,
  auth0UniversalLoginSuccessAction,
  loginAction,
  registerSocialLoginAction,
  verifyAuth0UserAccountAction,
} from '#/state/actions/session/login';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { getCredentials } from '#/state/services/session/credentials';
import { auth0, type SignedIn } from '#/state/services/session/login';
import { signIn, startStore } from '#/state/store.testing';
import {
  createAuth0UniversalLoginEpic,
  createLoginEpic,
  createRegisterSocialLoginEpic,
  verifyAuth0UserAccountEpic,
} from './authentication';

// Whatever a test leaves in browser storage must not reach the next one; a test below expects to
// find no credentials at all.
beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

const METADATA = 'http://claims.ruvo.example/app_metadata';
const ann = { sub: 'auth0|1', email: 'ann@example.com', email_verified: true, [METADATA]: { customerId: 100021 } };

/**
 * The given claims are spread last and replace those of ann one by one: { email_verified: false }
 * keeps her address and customerId, while { [METADATA]: {} } takes the customerId away.
 */
const signedIn = (claims: object): SignedIn => ({
  accessToken: 'access',
  refreshToken: 'refresh',
  tokenType: 'Bearer',
  decodedIdToken: { ...ann, ...claims },
});

/**
 * Returns what the epic made of the answer. The first dispatched action is the login request
 * itself, so it is cut off.
 */
const afterHostedPage = (answer: Observable<SignedIn>) => {
  const store = startStore(createAuth0UniversalLoginEpic(() => answer));
  store.dispatch(auth0UniversalLoginAction('phone-1', 'login'));
  return store.dispatched.slice(1);
};

describe('the hosted page leads', () => {
  const registration = (routeName: string, userDetails: object) => [
    { type: 'LOAD_AUTH0_USER_DETAILS', userDetails },
    { type: 'NAVIGATE', routeName, key: routeName },
    { type: 'HIDE_LOADING' },
  ];
  const { email } = ann;

  it.each([
    ['a customer to the gateway', {}, [loginAction('Bearer', 'access', 'refresh', 'phone-1', email)]],
    ['a new customer to registration', { [METADATA]: {} }, registration('RegistrationStep1', { email })],
    [
      'one who hasn’t opened our e-mail to the last step',
      { email_verified: false },
      registration('RegistrationStep3', { email, customerId: '100021' }),
    ],
    [
      'a social account to its own way, known or not',
      { sub: 'google-oauth2|7', name: 'Ann Marie Hartley' },
      registration('RegistrationSocialEmail', { email, firstName: 'Ann Marie', lastName: 'Hartley' }),
    ],
    [
      'a social account with one name likewise',
      { sub: 'apple|7', name: 'Ann' },
      registration('RegistrationSocialEmail', { email, firstName: '', lastName: 'Ann' }),
    ],
  ])('%s', (_, claims, actions) => {
    // Two more leading actions are dropped here, so the comparison begins with the part that
    // depends on the claims.
    expect(afterHostedPage(of(signedIn(claims))).slice(2)).toEqual(actions);
  });

  // The reason travels in the route's params. The network code arrives as AUTH0_NETWORK_ERROR,
  // while texts such as 'access_denied' arrive unchanged.
  const explained = (error_code: string) => [
    { type: 'HIDE_LOADING' },
    {
      type: 'NAVIGATE',
      routeName: 'ForcedPasswordReset',
      key: 'ForcedPasswordReset',
      params: { slideUp: true, error_code },
    },
  ];
  const dialog = [
    { type: 'AUTH0_UNIVERSAL_LOGIN_FAILURE', error: expect.objectContaining({ error: 'LOG_IN_ERROR' }) },
    expect.objectContaining({ type: 'OPEN_MODAL', modalName: 'ERROR_MODAL' }),
  ];

  // The rows put the reason in different places: message, code, json.error or error_description.
  // The cancel message is written in capitals here and in small letters further down, and both
  // must end quietly.
  it.each([
    ['a closed page', { message: 'User CANCELLED the Auth' }, [{ type: 'HIDE_LOADING' }]],
    ['a closed browser', { code: 'a0.session.browser_terminated' }, [{ type: 'HIDE_LOADING' }]],
    ['no connection', { code: 'a0.network_error' }, explained('AUTH0_NETWORK_ERROR')],
    ['a blocked account', { code: 'unauthorized', message: 'user is blocked' }, explained('user is blocked')],
    ['denied access', { json: { error: 'access_denied' } }, explained('access_denied')],
    ['an old password', { error_description: 'password_reset_required' }, explained('password_reset_required')],
    ['an answer to another request', { code: 'a0.state.invalid' }, dialog],
    ['anything else', new Error('?'), dialog],
  ])('%s back to the app', (_, error, actions) => expect(afterHostedPage(throwError(() => error))).toEqual(actions));

  // An undefined claim differs from the empty object above: the empty one stands for a new
  // customer, this one for an answer that can't be used.
  it('nowhere without the claims that tell who it is', () =>
    expect(afterHostedPage(of(signedIn({ [METADATA]: undefined })))).toEqual(dialog));
});

it.each([
  ['a sign-in', createAuth0UniversalLoginEpic, auth0UniversalLoginAction('phone-1', 'login')],
  ['the owner of a social account', createRegisterSocialLoginEpic, registerSocialLoginAction()],
  ['who unlinks a social account', verifyAuth0UserAccountEpic, verifyAuth0UserAccountAction()],
])('goes on with %s that finishes late on the page, until somebody signs out', (_, createEpic, action) => {
  // Holds the late-answer listeners that are registered at the moment. The mock adds each one and
  // its remove() deletes it, so the size shows whether an epic has let go.
  const finishers = new Set<() => void>();
  vi.spyOn(auth0, 'onLateAnswer').mockImplementation(finisher => {
    finishers.add(finisher);
    return { remove: () => void finishers.delete(finisher) };
  });
  const { dispatch, dispatched } = startStore(createEpic(() => throwError(() => new Error('User cancelled the Auth'))));
  dispatch(action);
  // The list is copied first because running a finisher may register another one, and a Set also
  // visits entries that are added during the loop.
  for (const finish of [...finishers]) finish();
  // The first attempt is cancelled and hides the loading sign. The late answer then dispatches the
  // same action again, which the stub cancels once more, hence two equal pairs.
  expect(dispatched).toEqual([action, { type: 'HIDE_LOADING' }, action, { type: 'HIDE_LOADING' }]);
  dispatch(logoutSuccessAction());
  // Signing out must remove the listeners, or a late answer could start a sign-in for a session
  // that has ended.
  expect(finishers.size).toBe(0);
});

it.each([
  ['opens to who knows its password', '100021', 'NAVIGATE'],
  ['opens to a customer whose id was kept as a number by an earlier version', 100021, 'NAVIGATE'],
  ['stays closed to anybody else', '100022', 'OPEN_MODAL'],
])('the page that unlinks an account %s', (_, customerId, type) => {
  // The round trip leaves the value as it is, so 100021 stays a number, but JSON.parse returns
  // any, which lets a number stand where the types ask for a string.
  const kept = JSON.parse(JSON.stringify({ customerId }));
  const epic = verifyAuth0UserAccountEpic(() => of(signedIn({})));
  const { dispatch, dispatched } = signIn(kept, epic);
  dispatch(verifyAuth0UserAccountAction());
  // The signed-in claims carry customerId 100021. It matches both '100021' and the number, so the
  // page opens, whereas '100022' gets a dialog; either way the loading sign goes last.
  expect(dispatched.slice(-2)).toMatchObject([{ type }, { type: 'HIDE_LOADING' }]);
});

it('remembers a social account while its owner signs in with the password, until another sign-in begins', () => {
  const { dispatch, dispatched, getState } = startStore(createRegisterSocialLoginEpic(() => of(signedIn({}))));
  const social = { accessToken: 'social', tokenType: 'Bearer', refreshToken: 'x' };
  dispatch(auth0UniversalLoginSuccessAction(social));
  dispatch(registerSocialLoginAction());
  expect(getState().session.socialToken).toBe('Bearer social');
  // The device id and the address are empty here, unlike in a sign-in through the hosted page,
  // which passes on both.
  expect(dispatched.at(-1)).toEqual(loginAction('Bearer', 'access', 'refresh', '', ''));
  // The gateway has turned the owner away, who tries once more, or registers another address.
  dispatch(registerSocialLoginAction());
  // The second attempt must find the social token still there, although the first one has ended in
  // a login with the password.
  expect(getState().session.socialToken).toBe('Bearer social');
  expect(getState().unauthenticatedUser).toMatchObject(social);
  // The next one may be somebody else.
  dispatch(auth0UniversalLoginAction('phone-1', 'login'));
  expect(getState().session.socialToken).toBeUndefined();
});

describe('the gateway', () => {
  const enter = loginAction('Bearer', 'access', 'refresh', 'phone-1', ann.email);

  it.each([
    ['whose credentials are on the phone already', []],
    ['whose phone can keep none', [plainStorage, secureStorage]],
  ])('lets in a customer %s', async (_, fullStores) => {
    // Each write to these stores is rejected. The same four actions are expected, and the
    // credentials must still be readable afterwards.
    for (const store of fullStores) vi.spyOn(store, 'setItem').mockRejectedValue(new Error('full'));
    const { dispatch, dispatched } = startStore(
      createLoginEpic(() => of({ customerId: 1, deviceId: 2, httpStatus: 200 })),
    );
    dispatch(auth0UniversalLoginSuccessAction({ accessToken: 'access', refreshToken: 'refresh', tokenType: 'Bearer' }));
    dispatch(enter);
    // Six are the two dispatched here and the four that follow once the credentials have been
    // handled.
    await vi.waitFor(() => expect(dispatched).toHaveLength(6));
    expect(dispatched.slice(2)).toMatchObject([
      { type: 'SET_ONLINE', isOnline: true },
      { type: 'RESET_NAVIGATION_ROUTE', flow: 0 },
      { type: 'LOGIN_SUCCESS', loginResponse: { customerId: '1' } },
      { type: 'UNAUTHENTICATED_STATE_RESET' },
    ]);
    // The gateway's ids were the numbers 1 and 2, and they must come back as strings.
    expect(await getCredentials()).toEqual({
      customerId: '1',
      deviceId: '2',
      accessToken: 'access',
      refreshToken: 'refresh',
      tokenType: 'Bearer',
    });
  });

  it('lets nobody in who has begun another sign-in meanwhile', () => {
    const answer = new Subject<{ customerId: string; httpStatus: number }>();
    const { dispatch } = startStore(createLoginEpic(() => answer));
    dispatch(enter);
    // Shows that the request was really running, so that the check after the second sign-in proves
    // it was cut off.
    expect(answer.observed).toBe(true);
    dispatch(auth0UniversalLoginAction('phone-1', 'login'));
    expect(answer.observed).toBe(false);
  });

  it('lets nobody in whom it can’t name', async () => {
    const { dispatch, dispatched } = startStore(createLoginEpic(() => of({ httpStatus: 200 })));
    dispatch(enter);
    // The three are the login itself, its failure and the dialog. The reply has status 200 but no
    // customerId, so a good status alone isn't enough.
    await vi.waitFor(() => expect(dispatched).toHaveLength(3));
    expect(dispatched.slice(1)).toMatchObject([{ type: 'LOGIN_FAILURE' }, { type: 'OPEN_MODAL' }]);
    expect(await getCredentials()).toBeUndefined();
  });

  it.each([
    ['turns somebody away with its own words', { error: 'SE403', displayType: 'Custom Dialog' }, 'Not today'],
    // Whoever has just typed a password waits for an answer.
    [
      'tells of a connection that has broken off',
      { error: 'Error-0', displayType: 'Ignore' },
      'Please check your connection, or try again in a moment.',
    ],
  ])('%s', (_, failure, description) => {
    // Both rows share these texts. SE403 shows messageDescription, not description; Error-0 shows
    // the connection sentence instead, and gets its dialog in spite of the display type 'Ignore'.
    const refusal = { description: 'No', messageDescription: 'Not today', ...failure };
    const { dispatch, dispatched } = signIn(
      {},
      createLoginEpic(() => throwError(() => refusal)),
    );
    dispatch(enter);
    expect(dispatched.slice(-2)).toMatchObject([
      { type: 'LOGIN_FAILURE', error: { error: failure.error } },
      { type: 'OPEN_MODAL', modalProps: { description } },
    ]);
  });
});
