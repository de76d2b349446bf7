/*
 * Runs the epics for loading, changing and closing an account in a real store with fake services,
 * and checks the actions that come out and the state they leave. `dispatched` begins with the
 * action that the test sends itself, so `slice(1)` leaves what the epics have answered. Services
 * that answer at once let a test look at the result right after the dispatch; where something has
 * to happen in between, a Subject holds the answer back. Some cases also use the saved rewards or
 * a given navigation state.
 */
import { of, Subject, take, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { logoutClearUserData } from '#/foundation/localStorage';
import { backAction, jumpToAction, navigateAction, to } from '#/router/actions';
import * as account from '#/state/actions/account/customerAccount';
import { unseen } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { toTabs } from '#/state/actions/app/navigation';
import { keepRedeemedOffers, recallRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { signIn, startStore, startStoreAt } from '#/state/store.testing';
import {
  createDeleteCustomerAccountEpic,
  createGetCustomerAccountEpic,
  createUpdateAccountPreferencesEpic,
  createUpdateCustomerAccountEpic,
} from './customerAccount';
import { createUpdateEmailAddressEpic } from './emailAddress';

const { deleteCustomerAccountAction, getCustomerAccountAction, ProfileInfoFlow } = account;
const saved = () => of({ httpStatus: 200 });
/**
 * A service that refuses with the given code; `displayType` is the same for all of them, so the
 * code alone makes the difference.
 */
const failing = (error: string) => () => throwError(() => ({ error, displayType: 'Ignore' }));

it.each([
  [ProfileInfoFlow.EDIT_PROFILE, [{ routeName: 'EditPersonalInfo', key: 'EditPersonalInfo' }]],
  [ProfileInfoFlow.ASSOCIATE_DEEP_LINK, [{ routeName: 'EditPersonalInfo', params: { navigateFrom: 'deepLink' } }]],
  [ProfileInfoFlow.LOAD, []],
  [undefined, []],
])('opens what the account was loaded for: %s', (flow, screens) => {
  const { dispatch, dispatched } = startStore(
    createGetCustomerAccountEpic(() => of({ customerId: '100021', httpStatus: 200 })),
  );
  dispatch(getCustomerAccountAction(flow));
  // Matching a whole array also checks its length, so for LOAD and for no flow at all a navigation
  // would fail the test.
  expect(dispatched.slice(1)).toMatchObject([{ type: 'GET_ACCOUNT_SUCCESS' }, ...screens]);
});

// Both flows meet the same lost connection; just the one that was to open a form shows a dialog.
it.each([
  [ProfileInfoFlow.EDIT_PROFILE, true],
  [ProfileInfoFlow.LOAD, false],
])('tells of a lost connection only who waits for a screen: %s', (flow, isTold) => {
  const lost = throwError(() => ({ error: 'Error-0', displayType: 'Ignore' }));
  const { dispatch, getState } = startStore(createGetCustomerAccountEpic(() => lost));
  dispatch(getCustomerAccountAction(flow));
  expect(getState().modal.isActive).toBe(isTold);
});

it('says nothing of an account that the app loads by itself', () => {
  const refused = throwError(() => ({ error: 'SE500', displayType: 'Custom Dialog' }));
  const { dispatch, getState } = startStore(createGetCustomerAccountEpic(() => refused));
  // Differs from an ordinary load by the `unseen` wrapper alone, which has to keep even a 'Custom
  // Dialog' error from opening a dialog.
  dispatch(unseen(getCustomerAccountAction()));
  expect(getState().modal.isActive).toBe(false);
});

it.each([
  ['the menu', 'ApplicationMenu', { type: 'NAVIGATE', routeName: 'AccountSettingsAndPreferences' }],
  ['a link', 'Tabs', { type: 'RESET', index: 2, actions: [{}, { routeName: 'ApplicationMenu' }, {}] }],
] as const)('has the menu behind the preferences that %s has opened', (_, routeName, way) => {
  // From the menu a plain navigation is enough, as the menu already lies below. From the tabs the
  // stack is reset to three screens with the third on top, so that going back leads to the menu.
  const { dispatch, dispatched } = startStoreAt(
    { index: 0, routes: [{ routeName, key: routeName }] },
    createGetCustomerAccountEpic(() => of(named('Ann'))),
  );
  dispatch(getCustomerAccountAction(ProfileInfoFlow.EDIT_PREFERENCE));
  expect(dispatched.at(-1)).toMatchObject(way);
});

const named = (firstName: string) => ({ customerId: '100021', firstName, httpStatus: 200 });

it.each([
  ['gone back', false, backAction()],
  ['chosen something else', false, navigateAction(to('PaymentMethodsLanding'))],
  ['chosen another tab', false, jumpToAction(2)],
  ['followed a message', false, toTabs],
  ['wanted to leave a changed form', false, openModalAction('SAVE_WARNING_MODAL')],
  ['only been told something', true, navigateAction(to('Spotlight'))],
])('opens the form for a customer who has %s meanwhile: %s', (_, isOpened, move) => {
  // Holds the answer back until the customer has made the move; `take(1)` then completes it like a
  // single response.
  const late = new Subject<ReturnType<typeof named>>();
  const { dispatch, dispatched, getState } = startStore(createGetCustomerAccountEpic(() => late.pipe(take(1))));
  dispatch(getCustomerAccountAction(ProfileInfoFlow.EDIT_PROFILE));
  dispatch(move);
  // The loading sign tells of the decision before the answer is there: it goes when the customer
  // has left, and stays when the move was just a notice.
  expect(getState().loading.isActive).toBe(isOpened);
  late.next(named('Ann'));
  // The late answer arrives in all six cases, but opens the form in the last one alone.
  expect(dispatched.some(action => action.type === 'NAVIGATE' && action.routeName === 'EditPersonalInfo')).toBe(
    isOpened,
  );
});

it('still opens the form when the account is loaded for something else meanwhile', () => {
  const late = new Subject<ReturnType<typeof named>>();
  const { dispatch, dispatched } = startStore(createGetCustomerAccountEpic(() => late.pipe(take(1))));
  dispatch(getCustomerAccountAction(ProfileInfoFlow.EDIT_PROFILE));
  // This second load carries no flow. It must not make the app forget that the first one was to
  // open the form.
  dispatch(getCustomerAccountAction());
  late.next(named('Ann'));
  expect(dispatched).toContainEqual(expect.objectContaining({ routeName: 'EditPersonalInfo' }));
});

it('asks again for an account that has been changed since', () => {
  // The first request gets an answer that is held back, the second one the new name at once. A
  // third would fail the test as unreachable.
  const answers = [new Subject<ReturnType<typeof named>>(), of(named('Anna'))];
  const { dispatch, getState } = startStore(
    createGetCustomerAccountEpic(() => (answers.shift() ?? expect.unreachable()).pipe(take(1))),
    createUpdateCustomerAccountEpic(saved),
  );
  // Keeps hold of the first answer before the epic takes it out of the list with `shift`.
  const [old] = answers;
  dispatch(getCustomerAccountAction());
  dispatch(account.updateCustomerAccountAction({ firstName: 'Anna' }));
  // The answer from before the change comes in last. If it were still heard, 'Ann' would replace
  // 'Anna' in the state.
  if (old instanceof Subject) old.next(named('Ann'));
  expect(getState().customer.firstName).toBe('Anna');
});

it('signs out once the account is closed, and only then', () => {
  const refused = startStore(
    createDeleteCustomerAccountEpic(() => throwError(() => ({ error: 'SE500', displayType: 'Ignore' }))),
  );
  refused.dispatch(deleteCustomerAccountAction());
  // No LOGOUT_SUCCESS may follow the failure: the customer still has an account to be signed in
  // to.
  expect(refused.dispatched.slice(1)).toMatchObject([{ type: 'DELETE_CUSTOMER_ACCOUNT_FAILURE' }]);

  const closed = startStore(createDeleteCustomerAccountEpic(() => of({ httpStatus: 200 })));
  closed.dispatch(deleteCustomerAccountAction());
  expect(closed.dispatched.slice(1)).toMatchObject([
    { type: 'DELETE_CUSTOMER_ACCOUNT_SUCCESS' },
    { type: 'LOGOUT_SUCCESS' },
  ]);
});

// A lost answer is treated like a closed account, because the account may be gone; only a plain
// refusal keeps the activated rewards.
it.each([
  ['is closed', saved, false],
  ['may be closed, for nobody answered', failing('Error-0'), false],
  ['stays open', failing('LOY4042'), true],
])('leaves the activated rewards for a next sign-in only where the account stays: it %s', async (_, close, isLeft) => {
  const { dispatch } = signIn({}, createDeleteCustomerAccountEpic(close));
  await keepRedeemedOffers([{ offerId: 'coffee' }]);
  dispatch(deleteCustomerAccountAction());
  // Clears the stored data as signing out does, so that what is recalled after the second sign-in
  // has survived it.
  await logoutClearUserData();
  signIn();
  expect(Boolean(await recallRedeemedOffers())).toBe(isLeft);
});

it('closes the form once the change is saved, by its own key, and tells Home', () => {
  const { dispatch, dispatched, getState } = startStore(createUpdateCustomerAccountEpic(saved));
  const change = { firstName: 'Anna', birthdate: '1990-05-14' };
  // `closes` names the screen that the BACK action takes as its key, so this form is closed
  // whatever else has been opened since.
  dispatch(account.updateCustomerAccountAction(change, { closes: 'EditPersonalInfo' }));
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'UPDATE_CUSTOMER_ACCOUNT_SUCCESS' },
    { type: 'LOAD_CUSTOMER_HOME' },
    { type: 'BACK', key: 'EditPersonalInfo' },
  ]);
  // The date that was sent as one text is kept in parts: '1990-05-14' gives day 14 and the month
  // 'May'.
  expect(getState().customer).toMatchObject({ firstName: 'Anna', birthDay: 14, birthMonth: 'May', isLoading: false });
});

it('looks what has become of a change that nobody answered', () => {
  const { dispatch, dispatched, getState } = startStore(createUpdateCustomerAccountEpic(failing('Error-0')));
  dispatch(account.updateCustomerAccountAction({ firstName: 'Anna' }, { closes: 'EditPersonalInfo' }));
  // The failure is told first, then the account and Home are loaded again, since the server may
  // have made the change. No BACK is among the actions, so the form stays open.
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'UPDATE_CUSTOMER_ACCOUNT_FAILURE' },
    { modalName: 'ERROR_MODAL' },
    { type: 'GET_ACCOUNT' },
    { type: 'LOAD_CUSTOMER_HOME' },
  ]);
  // The unconfirmed name isn't taken over. No epic in this store answers GET_ACCOUNT, so the name
  // stays as empty as it began.
  expect(getState().customer.firstName).toBe('');
});

it('sends only the preferences that are meant, and stays where it is', () => {
  const update = vi.fn(saved);
  const { dispatch, dispatched } = startStore(createUpdateAccountPreferencesEpic(update));
  dispatch(account.updateAccountPreferencesAction({ tobaccoloyaltyPreference: false }));
  // The one switch appears twice, as a preference and as a verification of the age, both with
  // 'NO'. The match is exact, so a preference that wasn't meant would fail it.
  expect(update).toHaveBeenCalledWith({
    preferences: [{ preferenceCategory: 'TOBACCOLOYALTYPREFERENCE', description: 'NO' }],
    verifications: [{ verificationResponse: 'NO', verificationType: 'TOBACCO_AGE' }],
  });
  expect(dispatched.slice(1)).toMatchObject([{ type: 'UPDATE_ACCOUNT_PREFERENCES_SUCCESS' }]);
});

it.each([
  ['in a dialog on Home', 'Tabs', true],
  ['on the settings’ own page', 'AccountSettingsAndPreferences', false],
])('says why a preference wasn’t saved %s', (_, page, isDialog) => {
  const place = { index: 0, routes: [{ routeName: page, key: page }] };
  const refused = throwError(() => ({ error: 'VE1', displayType: 'Banner', messageDescription: 'Not now.' }));
  // The refusal is the same on both pages and asks for a banner. The error is kept in the
  // customer's state either way; on Home a dialog is opened in addition.
  const { dispatch, getState } = startStoreAt(
    place,
    createUpdateAccountPreferencesEpic(() => refused),
  );
  dispatch(account.updateAccountPreferencesAction({ enableDonationRoundup: true }));
  expect(getState()).toMatchObject({ modal: { isActive: isDialog }, customer: { error: { error: 'VE1' } } });
});

// Two switches are saved as one word, so the four rows cover each combination: true and false give
// 'email', for example.
it.each([
  [true, true, 'both'],
  [true, false, 'email'],
  [false, true, 'push'],
  [false, false, 'neither'],
])('saves the wish for letters, %s, and for messages, %s, as "%s"', (byEmail, byPush, channel) => {
  const update = vi.fn(saved);
  const { dispatch } = startStore(createUpdateAccountPreferencesEpic(update));
  const wish = { enableEmailCommunications: byEmail, enableNotificationsCommunications: byPush };
  dispatch(account.updateAccountPreferencesAction(wish));
  const entry = { preferenceCategory: 'COMMUNICATIONPREFERENCE', description: channel };
  // `arrayContaining` lets other entries stand beside this one, as the request may hold more than
  // the channel.
  expect(update).toHaveBeenCalledWith({ preferences: expect.arrayContaining([entry]) });
});

it.each([
  ['VE409', [{ type: 'UPDATE_EMAIL_ADDRESS_UNAVAILABLE' }], 'VE409'],
  ['SE500', [{ type: 'UPDATE_EMAIL_ADDRESS_FAILURE' }], 'SE500'],
])('keeps the customer signed in when the new address is refused with %s', (code, answers, error) => {
  const { dispatch, dispatched, getState } = startStore(createUpdateEmailAddressEpic(failing(code), saved));
  dispatch(account.updateEmailAddressAction('anna@example.com'));
  // A taken address and a general failure end in different actions, and neither is followed by a
  // sign-out.
  expect(dispatched.slice(1)).toMatchObject(answers);
  expect(getState().customer).toMatchObject({ isLoading: false, error: { error } });

  // The second try shows that the epic has outlived the refusal. Each try leaves the request and
  // one answer, so four actions are expected; a dead epic would leave three.
  dispatch(account.updateEmailAddressAction('anna@example.com'));
  expect(dispatched).toHaveLength(2 * (answers.length + 1));
});
