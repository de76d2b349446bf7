/*
 * Drives the personal information screen through a real test store, by typing and pressing as a
 * customer would, and checks the actions it dispatches. A shared helper fills the store, draws the
 * screen and then empties the record, so each test sees only what its own steps caused. The cases
 * cover what is sent, what is refused, how leaving behaves, and how the age and the tobacco answer
 * affect each other.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { now } from '#/foundation/dates';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import {
  getCustomerAccountSuccessAction,
  updateAccountPreferencesSuccessAction,
  updateCustomerAccountFailureAction,
  updateCustomerAccountSuccessAction,
} from '#/state/actions/account/customerAccount';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { EditPersonalInformationScreen } from './EditPersonalInformation';

// With spy the real functions still run and their calls are recorded. The record is cleared before
// each test, or an event from an earlier one could satisfy a later check.
vi.mock('#/platform/phoneAnalytics', { spy: true });
beforeEach(() => vi.clearAllMocks());

/**
 * A complete account without any verification or tobacco answer; tests override single fields
 * through openForm.
 */
const ann = {
  customerId: '100021',
  firstName: 'Ann',
  lastName: 'Hartley',
  phoneNumber: '7855550100',
  birthDay: 14,
  birthMonth: 'MAY',
  birthYear: 1990,
};

/**
 * Preferences and account go into the store before the screen is drawn, because the once-only view
 * event judges what is there on the first draw.
 */
function openForm(change: object = {}) {
  const store = startStore();
  const preferences = [
    { preferenceCategory: 'age.verification.enabled', description: 'on' },
    { preferenceCategory: 'customer.age.verify.nudge.enabled', description: 'on' },
    { preferenceCategory: 'rewards.tobacco.age.verify.offer.enabled.text', description: 'Prove it for a coffee' },
  ];
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(getCustomerAccountSuccessAction({ ...ann, ...change }));
  const { navigation } = createTestNavigation();
  drawScreen(store, <EditPersonalInformationScreen navigation={navigation} />);
  // Empties the array in place, so the reference handed back to the test stays the live one. This
  // drops the setup and what the screen dispatches on mounting, such as the request for social
  // enrollments.
  store.dispatched.length = 0;
  // The back handler is looked up at the moment of leaving, not when the form opens, so it is the
  // one the screen set last.
  return { ...store, leave: () => act(() => navigation.getParam('backHandler', () => {})()) };
}

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
/**
 * The async act lets pending promises and state updates settle before the test reads what was
 * dispatched.
 */
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

it('sends only what has changed, as the account takes it', async () => {
  // The props are compared as a whole by toHaveProperty, so an unchanged last name sneaking into
  // them would fail. The name loses its outer spaces, the emptied phone goes out as an empty
  // string, and the tobacco answer goes along although nobody touched it.
  const { dispatched } = openForm();
  type('First Name', ' José ');
  type('Phone Number (Optional)', '');
  await press('Save');
  expect(dispatched).toMatchObject([{ type: 'UPDATE_CUSTOMER_ACCOUNT', after: { closes: 'Screen' } }]);
  expect(dispatched[0]).toHaveProperty('customerProps', {
    firstName: 'José',
    phoneNumber: '',
    preferences: [{ preferenceCategory: 'TOBACCOLOYALTYPREFERENCE', description: 'NO' }],
    verifications: [{ verificationResponse: 'NO', verificationType: 'TOBACCO_AGE' }],
  });
});

it('saves a new name whatever the account has had till now', async () => {
  // Neither the missing last name nor the number beginning with 0 is edited, so they equal the
  // stored values and are not checked again.
  const { dispatched } = openForm({ lastName: null, phoneNumber: '0785550100' });
  type('First Name', 'Anna');
  await press('Save');
  expect(dispatched).toMatchObject([{ type: 'UPDATE_CUSTOMER_ACCOUNT', customerProps: { firstName: 'Anna' } }]);
});

it('leaves at once where nothing has changed, and asks where a save has failed', () => {
  // The first leave finds no change and closes the screen right away. After the failed save the
  // typed name still differs from the account, so the second leave has to ask.
  const { dispatch, dispatched, leave } = openForm();
  leave();
  expect(dispatched).toEqual([{ type: 'CLEAR_PROFILE_ERROR', closes: 'Screen' }]);

  type('First Name', 'Anna');
  act(() => void dispatch(updateCustomerAccountFailureAction({ error: 'SE500' })));
  leave();
  expect(dispatched.at(-1)).toMatchObject({ modalName: 'SAVE_WARNING_MODAL' });
});

it.each([
  ['by "Save"', 'save'],
  ['by "Yes" on leaving', 'leave'],
  ['on the way to the age verification', 'verify'],
])('takes no wrong phone number %s', async (_, way) => {
  // Three digits are too few for a phone number. All three ways run through the same check on the
  // screen, which has to stop them before anything is saved and show the fault.
  const { dispatched, leave } = openForm();
  type('Phone Number (Optional)', '785');
  if (way === 'save') await press('Save');
  if (way === 'verify') fireEvent.click(screen.getByText('Verify My Age'));
  if (way === 'leave') {
    leave();
    const question = dispatched.at(-1);
    expect(question).toMatchObject({ modalName: 'SAVE_WARNING_MODAL' });
    // The dialog itself is not drawn here, so its "Yes" is played by calling the save action from
    // the modal's props.
    if (question?.type === 'OPEN_MODAL') act(() => Reflect.get(question.modalProps ?? {}, 'saveAction')());
  }
  expect(dispatched.map(({ type }) => type)).not.toContain('UPDATE_CUSTOMER_ACCOUNT');
  expect(screen.getAllByText('Please enter a valid phone number.').length).toBeGreaterThan(0);
});

it.each([
  ['7855550100', true],
  [null, false],
])('asks about the number %s only where there is one', (phoneNumber, isAsked) => {
  openForm({ phoneNumber });
  expect(screen.queryByText(/^Is this not your Mobile phone number/) !== null).toBe(isAsked);
});

it('names the invitation in events as their own switch has it, whatever the page shows', () => {
  // An age that the customer only declared does not count as verified, so the view event is sent.
  // The page leaves the invitation's text out, yet the event still carries it as its label.
  openForm({ verifications: [{ verificationStatus: 'VERIFIED', verificationMethod: 'SELF' }] });
  expect(screen.queryByText('Prove it for a coffee')).toBeNull();
  const event = expect.objectContaining({ component_label: 'Prove it for a coffee' });
  expect(vi.mocked(logEvent).mock.calls).toContainEqual([expect.any(String), event]);
});

it('lets nobody change a birthday that was proved', () => {
  // Unlike a declared age, one proved by this method turns the birthday into plain text, with no
  // button left to change it.
  openForm({ verifications: [{ verificationStatus: 'VERIFIED', verificationMethod: 'VERATAD' }] });
  expect(screen.queryByText('May 14, 1990')).not.toBeNull();
  expect(screen.queryByRole('button', { name: /^Birthday/ })).toBeNull();
});

it.each([
  ['no', 'NO'],
  ['yes', 'YES'],
])('keeps the later answer, %s, to whether tobacco may be offered', async (_, answer) => {
  const isWanted = answer === 'YES';
  // The switch turns the stored answer round, and that is saved on the way to verification. A
  // later preferences update then restores the first answer, and the next save must carry the
  // restored one: YES, switched to NO, set back to YES, is sent as YES.
  const { dispatch, dispatched } = openForm({
    preferences: [{ preferenceCategory: 'TOBACCOLOYALTYPREFERENCE', description: answer }],
    verifications: [{ verificationStatus: 'VERIFIED', verificationMethod: 'SELF' }],
  });
  fireEvent.click(screen.getByRole('switch'));
  // The space at the end matters: the form tidies it away, so after saving "Hart" equals the
  // account and the page can say that nothing has changed.
  type('Last Name', 'Hart ');
  fireEvent.click(screen.getByText('Verify My Age'));
  const [saving] = dispatched;
  if (saving?.type !== 'UPDATE_CUSTOMER_ACCOUNT') return expect.unreachable();
  act(() => void dispatch(updateCustomerAccountSuccessAction(saving.customerProps)));
  act(() => void dispatch(updateAccountPreferencesSuccessAction({ tobaccoloyaltyPreference: isWanted })));
  screen.getByText('Nothing has changed yet.');
  type('First Name', 'Anna');
  await press('Save');
  expect(dispatched.at(-1)).toMatchObject({
    type: 'UPDATE_CUSTOMER_ACCOUNT',
    customerProps: { firstName: 'Anna', preferences: [{ description: answer }] },
  });
});

it.each([
  [21, true],
  [20, false],
])('offers tobacco to who is %i: %s', (age, isOffered) => {
  // The birthday falls on today's date, so the first case turns 21 this very day and is offered
  // tobacco, while the second is a full year short.
  const birthYear = now().plus(-age, 'year').format('YYYY');
  const [birthMonth, birthDay] = now().format('MMMM D').split(' ');
  const verifications = [{ verificationStatus: 'VERIFIED', verificationMethod: 'SELF' }];
  openForm({ birthYear, birthMonth, birthDay, verifications });
  expect(screen.queryByRole('switch') !== null).toBe(isOffered);
});

it.each([
  ['PASS', ['Screen']],
  ['FAIL', []],
])('saves the answer on tobacco offers only once the age is proved, and then closes: %s', (status, closed) => {
  // Nothing was edited, so the tap opens the question directly, without a save before it. The
  // outcome is then fed by hand into the action the dialog carries. Comparing the lists also
  // checks the number of saves: one that closes the screen for PASS, none for FAIL.
  const { dispatched } = openForm();
  fireEvent.click(screen.getByText('Verify My Age'));
  const question = dispatched.at(-1);
  const check = question?.type === 'OPEN_MODAL' && Reflect.get(question.modalProps ?? {}, 'action');
  check.updateVerificationStatus(status);
  const saves = dispatched.filter(action => action.type === 'UPDATE_ACCOUNT_PREFERENCES');
  expect(saves.map(({ after }) => after.closes)).toEqual(closed);
});
