/*
 * Checks who may start the age proof and what its result opens. The first test presses the button
 * for customers of several ages and expects either the request or the reason against it. The
 * second plays the verification's answer through the callback carried by the dispatched action.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { isAgeVerified } from '#/state/reducers/account/customer';
import { startStore } from '#/state/store.testing';
import { AuthorizedAgeVerificationScreen } from './AuthorizedAgeVerification';

/**
 * The preference that sets the programme's age. Its value is a text, as in '18'.
 */
const minimum = (description: string) => [{ preferenceCategory: 'tobaccoLoyaltyMinimumAge', description }];

// The limit never falls below 21: a preference of 18 still refuses a customer of 19, while one of
// 25 raises it and refuses one of 22.
it.each([
  ['is 21', 21, [], undefined],
  ['is 19', 19, [], 'You must be at least 21 years old.'],
  ['is 19, where the programme begins earlier', 19, minimum('18'), 'You must be at least 21 years old.'],
  ['is 22, where the programme begins later', 22, minimum('25'), 'You must be at least 25 years old.'],
  ['has never said how old', undefined, [], 'Please add your birthday first.'],
])('lets a customer prove the age who %s, or says why not', (_, age, preferences, reason) => {
  const store = startStore();
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(loadCustomerHomeSuccessAction({ age }));
  drawScreen(store, <AuthorizedAgeVerificationScreen navigation={createTestNavigation().navigation} />);
  // Forgets what was dispatched during setup and drawing, so that the list below holds only what
  // the press caused.
  store.dispatched.length = 0;
  press('Verify Age');
  expect(store.dispatched.map(({ type }) => type)).toEqual(reason ? [] : ['GET_VERIFY_AGE_URL']);
  if (reason) expect(screen.queryByText(reason)).not.toBeNull();
});

// Only PASS opens it. A proof that ends without any status counts like a failed one.
it.each([
  ['PASS', true],
  ['FAIL', false],
  [undefined, false],
])('opens what is for adults to a proof that ended with %s: %s', (status, isOpen) => {
  const store = startStore();
  store.dispatch(loadCustomerHomeSuccessAction({ age: 30 }));
  drawScreen(store, <AuthorizedAgeVerificationScreen navigation={createTestNavigation().navigation} />);
  press('Verify Age');
  const check = store.dispatched.at(-1);
  // Narrows the action to the type that carries the callback, and fails the test if the press sent
  // something else.
  if (check?.type !== 'GET_VERIFY_AGE_URL') return expect.unreachable();
  act(() => check.updateVerificationStatus?.(status));
  expect(isAgeVerified(store.getState())).toBe(isOpen);
});
