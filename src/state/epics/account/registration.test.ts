/*
 * Runs the registration epics in a store with service functions that answer at once, then checks
 * the actions that followed and the state they left. The first recorded action is the request
 * itself, which is why the checks begin at `slice(1)`. One test leaves the epics aside and calls
 * the real `createAccount` service to see what it sends.
 */
import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { customerData } from '#/platform/customerData';
import { logEvent } from '#/platform/phoneAnalytics';
import {
  createAccountAction,
  loadAuth0UserDetailsAction,
  resendEmailAction,
  verifyEmailAction,
} from '#/state/actions/account/registration';
import { auth0UniversalLoginSuccessAction } from '#/state/actions/session/login';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { initialState } from '#/state/reducers/account/newCustomer';
import { createAccount } from '#/state/services/account/registration';
import { serve, startStore, tokenFor } from '#/state/store.testing';
import { createAccountEpic, createResendEmailEpic, createVerifyEmailEpic } from './registration';

// With `spy` the module keeps its real behaviour, but its calls are recorded. Vitest lifts this
// call above the imports, so the code under test gets the recorded `logEvent` too.
vi.mock('#/platform/phoneAnalytics', { spy: true });

const names = { emailAddress: 'dora@example.com', firstName: 'Dora', lastName: 'Lind' };
/**
 * Only the second step differs between tests. What a test doesn't name keeps the value of the
 * reducer's initial state.
 */
const details = (change: Partial<typeof initialState.customerDetailsStep2> = {}) => ({
  customerDetailsStep1: names,
  customerDetailsStep2: { ...initialState.customerDetailsStep2, ...change },
});
/**
 * The outer call fixes the error code, and the inner function takes the place of the service. Call
 * it once more, as in `failing('SE500')()`, to get the stream itself.
 */
const failing = (error: string) => () => throwError(() => ({ error, displayType: 'Ignore' }));

function create(epic: ReturnType<typeof createAccountEpic>, change = {}) {
  const store = startStore(epic);
  // The epic leads to the age check only if the customer wants it and this preference is on.
  // Without it the second case below would end at RegistrationStep3.
  const preferences = [{ preferenceCategory: 'age.verification.enabled', description: 'On' }];
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  // Empties the same array, so that the CREATE_ACCOUNT action comes to stand at index 0, where
  // `slice(1)` expects it.
  store.dispatched.length = 0;
  store.dispatch(createAccountAction(details(change)));
  return store;
}

it.each([
  ['the letter', {}, 'RegistrationStep3'],
  ['the proof of an age, where it is wanted', { canAccessAgeRestrictedProducts: true }, 'AgeVerification'],
])('leads a new customer on to %s', (_, change, routeName) => {
  const { dispatched, getState } = create(
    createAccountEpic(() => of({ customerID: 200004, httpStatus: 200 })),
    change,
  );
  expect(dispatched.slice(1)).toMatchObject([{ type: 'CREATE_ACCOUNT_SUCCESS' }, { routeName }]);
  // The service answered with the number 200004; the state keeps it as a string.
  expect(getState().newCustomer.customerID).toBe('200004');
});

// The 17 digits pass the check and count as a card. “123” fails it, and the empty string is falsy,
// so it is never checked at all.
it.each([
  ['a number that is sent along', '12345678901234567', 'add a card'],
  // “Continue Without It” leaves it out.
  ['a wrong number', '123', 'get new card'],
  ['no number', '', 'get new card'],
])('records after %s whether the customer has a rewards card: %s', (_, rewardCardId, select) => {
  // The spy is shared by the cases. Without clearing, the “get new card” of the second case could
  // satisfy the third.
  vi.mocked(logEvent).mockClear();
  create(
    createAccountEpic(() => of({ customerID: 1, httpStatus: 200 })),
    { rewardCardId },
  );
  expect(logEvent).toHaveBeenCalledWith('rewards_card_registration', expect.objectContaining({ select }));
});

it('tells a fraud nothing', () => {
  const { dispatched, getState } = create(createAccountEpic(failing('SE4008')));
  expect(dispatched.slice(1)).toMatchObject([{ type: 'CREATE_ACCOUNT_SUCCESS' }, { routeName: 'RegistrationStep3' }]);
  // The missing ID is what sets this apart from a real success: the actions have the same types
  // and lead to the same screen.
  expect(getState().newCustomer.customerID).toBeNull();
});

// The last column counts the failure events sent to analytics. The token of somebody else expects
// 0, because that branch makes a crash report instead. Its pattern accepts any text that doesn't
// begin with “The connection”.
it.each([
  ['a lost connection', failing('Error-0'), /^The connection was lost/, 1],
  // Crash reports hear of it.
  ['a token of somebody else', failing('AZE003'), /^(?!The connection)/, 0],
  // It may be there all the same.
  ['an empty answer', () => of({ httpStatus: 200 }), /^The connection was lost/, 1],
])('says after %s that the account isn’t ready, and lets the next try begin afresh', (_, answer, reason, failures) => {
  const track = vi.spyOn(customerData, 'track').mockClear();
  const { dispatch, dispatched, getState } = create(createAccountEpic(answer));
  // The order matters: Home comes first, so that the dialog opens above it.
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'RESET', actions: [{ routeName: 'HomeScreen' }] },
    { type: 'CREATE_ACCOUNT_FAILURE' },
    {
      modalProps: {
        title: 'Your Account Isn’t Ready Yet',
        description: expect.stringMatching(reason),
        confirmAction: { type: 'CLEAR_ACCOUNT_INFO' },
      },
    },
  ]);
  expect(track.mock.calls.filter(([event]) => event === 'Rewards Registration Step Failed')).toHaveLength(failures);
  expect(getState().loading.isActive).toBe(false);
  // Loading user details begins a new try, which must not inherit the error or the loading state
  // of the last one.
  dispatch(loadAuth0UserDetailsAction({ email: 'dora@example.com' }));
  expect(getState().newCustomer).toMatchObject({ error: null, isLoading: false });
});

it('sends what was filled in, and leaves out what is wrong', async () => {
  const sent = serve(() => ({ body: { customerID: 1 } }));
  const { dispatch } = startStore();
  const credentials = { accessToken: tokenFor(5), tokenType: 'Bearer' };
  dispatch(auth0UniversalLoginSuccessAction(credentials));
  // The phone number has only six digits, the card number is too short and the birth date lies in
  // the future.
  const wrong = { phoneNumber: '(785) 555', rewardCardId: '123', birthdate: '2099-01-01' };
  const right = { phoneNumber: '(785) 555-0100', birthdate: '1990-01-05', gender: 'FEMALE' };
  // Each call is waited for before the next begins, so `sent[0]` belongs to the wrong details and
  // `sent[1]` to the right ones.
  await new Promise(done => createAccount(details(wrong)).subscribe({ complete: () => done(undefined) }));
  await new Promise(done => createAccount(details(right), true).subscribe({ complete: () => done(undefined) }));

  expect(sent.map(({ url }) => url.split('/v6')[1])).toEqual(['/customerAccount', '/customerAccount/social']);
  // `birthDay` is worked out from `birthdate`, so it has to vanish along with it. `gender` was
  // simply not filled in.
  for (const field of ['phoneNumber', 'rewardCardId', 'birthdate', 'birthDay', 'gender']) {
    expect(sent[0]?.body).not.toHaveProperty(field);
  }
  // The phone number is sent as bare digits. The birth date is set to noon UTC, which is still the
  // 5th at any offset from twelve hours behind to just under twelve hours ahead.
  expect(sent[1]?.body).toMatchObject({
    ...names,
    phoneNumber: '7855550100',
    gender: 'FEMALE',
    birthdate: '1990-01-05T12:00:00.000Z',
    birthDay: 5,
    birthMonth: 'January',
    applicationSource: 'mobile',
    ruvoAssociate: false,
  });
  vi.unstubAllGlobals();
});

it('says that the letter is out once it is, also after a first failure', () => {
  // The first call takes the failure off the list and the second the success. Both go through one
  // epic, which shows that an error doesn't end its listening.
  const answers = [failing('SE500')(), of({ httpStatus: 200 })];
  const resend = vi.fn(() => answers.shift() ?? of({ httpStatus: 200 }));
  const { dispatch, getState } = startStore(createResendEmailEpic(resend));
  dispatch(resendEmailAction('200004'));
  expect(getState().newCustomer.letter).toBe('none');
  dispatch(resendEmailAction('200004'));
  expect(getState().newCustomer.letter).toBe('sent');
});

it.each(['Token expired-415', 'SE401'])('leads to signing in where the session is over: %s', error => {
  const { dispatch, dispatched } = startStore(createResendEmailEpic(() => throwError(() => ({ error }))));
  dispatch(resendEmailAction('200004'));
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'RESEND_EMAIL_FAILURE' },
    { modalProps: { confirmText: 'Sign In', confirmAction: { type: 'AUTH0_UNIVERSAL_LOGIN' } } },
  ]);
});

const robin = { email: 'robin@example.com', socialSource: 'google', firstName: 'Robin', lastName: 'Reed' };

const isNew = [{ type: 'HIDE_LOADING' }, { type: 'LOAD_AUTH0_USER_DETAILS' }, { routeName: 'RegistrationStep1' }];

// A reply without `emailFound` must lead the same way as one that says false.
it.each([
  ['of an account', { emailFound: true }, [{ type: 'HIDE_LOADING' }, { modalProps: { title: 'Almost done!' } }]],
  ['that is new', { emailFound: false }, isNew],
  ['that nobody has anything to say of', {}, isNew],
])('knows the way on from an address %s', (_, reply, answers) => {
  const { dispatch, dispatched, getState } = startStore(createVerifyEmailEpic(() => of({ ...reply, httpStatus: 200 })));
  dispatch(verifyEmailAction(robin));
  expect(dispatched.slice(1)).toMatchObject(answers);
  expect(getState().loading.isActive).toBe(false);
});
