/*
 * Checks the second step through what a customer sees and what is dispatched or tracked: who is
 * asked about age-restricted products, what is logged about tobacco, and which wishes reach the
 * account. Ages are counted back from today, so the cases hold on any day.
 */
import { screen, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { beforeEach, expect, it, vi } from 'vitest';
import { now } from '#/foundation/dates';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { customerData } from '#/platform/customerData';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import { setAccountInfoStep2Action } from '#/state/actions/account/registration';
import { initialState } from '#/state/reducers/account/newCustomer';
import { startStore } from '#/state/store.testing';
import { RegistrationStep2Screen } from './RegistrationStep2';

// With `spy` the module keeps its real functions and merely records the calls, which the toggle
// test reads back.
vi.mock('#/platform/phoneAnalytics', { spy: true });
// Otherwise the calls logged in one test would be counted in the next.
beforeEach(() => vi.clearAllMocks());

/**
 * Lands on the very birthday: `yearsAgo(21)` is the day on which somebody turns 21.
 */
const yearsAgo = (years: number) => now().plus(-years, 'year');

function openForm(age: number) {
  const store = startStore();
  const birthdate = yearsAgo(age).format('YYYY-MM-DD');
  // The other answers stay as they are at first. They are stored before drawing because the form
  // takes its starting values from the store.
  store.dispatch(setAccountInfoStep2Action({ ...initialState.customerDetailsStep2, birthdate }));
  drawScreen(store, <RegistrationStep2Screen navigation={createTestNavigation().navigation} />);
  return store;
}

const press = (name: string | RegExp) => userEvent.click(screen.getByRole('button', { name }));
/**
 * Gives null when the question isn't there, so a test can check its absence.
 */
const access = () => screen.queryByRole('checkbox', { name: /^I want access to Age Restricted/ });
/**
 * Fails the test at once if there is no checkbox to tick.
 */
const tickAccess = () => userEvent.click(access() ?? expect.unreachable());

// The two sides of the limit: 20 isn't asked, and 21 is asked from the birthday itself.
it.each([
  [20, false],
  [21, true],
])('asks who is %i whether what is for adults is wanted: %s', (age, isAsked) => {
  openForm(age);
  expect(access() !== null).toBe(isAsked);
});

async function chooseBirthday(age: number) {
  await press(/^Birthday/);
  const years = within(screen.getByRole('listbox', { name: 'Year' }));
  // Turning the year is enough to move somebody across the age limit.
  await userEvent.click(years.getByRole('option', { name: yearsAgo(age).format('YYYY') }));
  await press('OK');
}

it('tells whether tobacco may be offered, at each birthday and each turn of the switch', async () => {
  openForm(15);
  await chooseBirthday(30);
  await tickAccess();
  await userEvent.click(screen.getByRole('switch'));
  // Keeps the values logged under the tobacco label and drops every other event.
  const toggles = vi
    .mocked(logEvent)
    .mock.calls.flatMap(([, { component_label, component_value }]) =>
      component_label === 'tobacco promotions and discounts' ? [component_value] : [],
    );
  // The birthday at 30 logs "on" and the switch logs "off"; the tick in between must add nothing
  // to the list.
  expect(toggles).toEqual(['on', 'off']);
});

it('tells that the step is done at “Next”, whatever becomes of the account', async () => {
  const track = vi.spyOn(customerData, 'track');
  openForm(30);
  await press('Next');
  // Other events may be tracked as well, so just the presence of this one counts.
  expect(track.mock.calls.map(([event]) => event)).toContain('Rewards Registration Step Completed');
});

const nothing = { canAccessAgeRestrictedProducts: false, tobaccoOffers: false };

// Each case starts at age 30 with the box ticked and then makes its own change. The last one
// proves that a child's birthday takes back consent already given.
it.each([
  ['ticked', async () => {}, { canAccessAgeRestrictedProducts: true, tobaccoOffers: true }],
  ['unticked again', tickAccess, nothing],
  ['ticked by somebody who then corrects the birthday to a child’s', () => chooseBirthday(15), nothing],
])('registers what was %s', async (_, change, wishes) => {
  const { dispatched } = openForm(30);
  await tickAccess();
  await change();
  await press('Next');
  expect(dispatched.at(-1)).toMatchObject({
    type: 'CREATE_ACCOUNT',
    customerDetails: { customerDetailsStep2: wishes },
  });
});
