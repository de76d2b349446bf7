/*
 * Tests the sign-in pages through what they draw, the actions they dispatch and the analytics they
 * log. Each test starts its own store and a test navigation, so the logEvent spy is the one thing
 * they share.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Activity } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import { getCustomerAccountSuccessAction } from '#/state/actions/account/customerAccount';
import { getSocialEnrollmentsSuccess } from '#/state/actions/account/signIn';
import { startStore } from '#/state/store.testing';
import { LinkAssociateAccountScreen } from '../associates/LinkAssociateAccount';
import { EditEmailScreen } from './EditEmail';
import { UnlinkSocialAccountsScreen } from './UnlinkSocialAccounts';

// With spy set, the real functions still run and their calls are recorded as well.
vi.mock('#/platform/phoneAnalytics', { spy: true });
// Calls recorded by one test would otherwise show up in the next, and the last test compares the
// complete list.
beforeEach(() => vi.clearAllMocks());

/**
 * Matches the arguments of one logEvent call: any name, then an object holding at least these
 * fields.
 */
const event = (fields: object) => [expect.any(String), expect.objectContaining(fields)];

it('tells that the form for another address is seen', () => {
  drawScreen(startStore(), <EditEmailScreen navigation={createTestNavigation().navigation} />);
  expect(vi.mocked(logEvent).mock.calls).toContainEqual(event({ component_label: 'edit email' }));
});

// Each row has the new address, its repetition and the fault expected for either. An undefined
// means no fault and is filtered out before comparing, so the last row expects no alerts at all.
// The fourth row differs only in its capital letter.
it.each([
  ['ann@', 'ann@', 'Invalid email', 'Invalid email'],
  ['ann@example.com', 'ann@example.com', 'Please enter a unique email address', 'Please enter a unique email address'],
  ['anna@example.com', 'anna@', undefined, 'Invalid email'],
  ['anna@example.com', 'Anna@example.com', undefined, "Emails don't match"],
  ['anna@example.com', 'anna@example.com', undefined, undefined],
])('says of each of the addresses %j and %j what is wrong with it', (email, again, ...faults) => {
  const store = startStore();
  // Gives the customer a current address, without which the second row would have nothing to
  // collide with.
  store.dispatch(getCustomerAccountSuccessAction({ customerId: '100021', emailAddress: 'ann@example.com' }));
  drawScreen(store, <EditEmailScreen navigation={createTestNavigation().navigation} />);
  for (const [label, value] of Object.entries({ 'New Email': email, 'Re-enter New Email': again })) {
    const field = screen.getByLabelText(label);
    fireEvent.change(field, { target: { value } });
    // A fault is expected to show once its field has been left, so changing the text alone is not
    // enough.
    fireEvent.blur(field);
  }
  expect(screen.queryAllByRole('alert').map(({ textContent }) => textContent)).toEqual(faults.filter(Boolean));
});

it.each([
  ['an address', EditEmailScreen, 'CLEAR_PROFILE_ERROR'],
  ['an associate', LinkAssociateAccountScreen, 'RESET_ASSOCIATE_ACCOUNT_PROFILE'],
])('forgets why %s was refused with the page, and not while the network is gone', (_, Screen, type) => {
  const store = startStore();
  const { navigation, close } = createTestNavigation();
  const page = <Screen navigation={navigation} />;
  const { rerender, unmount } = drawScreen(store, <Activity>{page}</Activity>);
  // Hiding an Activity runs the effect cleanups of the page but keeps its state, and showing it
  // runs the effects again. Nothing may be dispatched by that; an error cleared in an ordinary
  // cleanup would fail here.
  for (const mode of ['hidden', 'visible'] as const) rerender(<Activity mode={mode}>{page}</Activity>);
  expect(store.dispatched).toEqual([]);
  // The route is closed before the page is unmounted, which makes this a real departure and not
  // another hiding.
  close();
  unmount();
  expect(store.dispatched).toMatchObject([{ type }]);
});

it('unlinks a social account at once, and tells which', () => {
  const store = startStore();
  const identity = { provider: 'google-oauth2', user_id: '1' };
  store.dispatch(getSocialEnrollmentsSuccess({ social_identities: [identity] }));
  drawScreen(store, <UnlinkSocialAccountsScreen navigation={createTestNavigation().navigation} />);
  fireEvent.click(screen.getByRole('button', { name: 'Unlink Google' }));
  // Looks at the last action, since the enrollments were dispatched to the same store above.
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'UNLINK_SOCIAL_ACCOUNT_ACTION', identity });
  // Compares the whole list, so an extra event or a swapped order fails too.
  expect(vi.mocked(logEvent).mock.calls).toEqual([
    event({ component_label: 'unlink from google' }),
    event({ component_label: 'unlink from google confirmation' }),
  ]);
});
