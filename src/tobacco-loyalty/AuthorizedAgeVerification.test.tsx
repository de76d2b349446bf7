import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { startStore } from '#/state/store.testing';
import { AuthorizedAgeVerificationScreen } from './AuthorizedAgeVerification';

const minimum = (description: string) => [{ preferenceCategory: 'tobaccoLoyaltyMinimumAge', description }];

it.each([
  ['is 30', 30, [], undefined],
  ['is 19', 19, [], 'You must be at least 21 years old.'],
  ['is 19, where the programme begins earlier', 19, minimum('18'), 'You must be at least 21 years old.'],
  ['is 22, where the programme begins later', 22, minimum('25'), 'You must be at least 25 years old.'],
  ['has never said how old', undefined, [], 'Please add your birthday first.'],
])('lets a customer prove the age who %s, or says why not', (_, age, preferences, reason) => {
  const store = startStore();
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(loadCustomerHomeSuccessAction({ age }));
  drawScreen(store, <AuthorizedAgeVerificationScreen navigation={createTestNavigation().navigation} />);
  store.dispatched.length = 0;
  press('Verify Age');
  expect(store.dispatched.map(({ type }) => type)).toEqual(reason ? [] : ['GET_VERIFY_AGE_URL']);
  if (reason) expect(screen.queryByText(reason)).not.toBeNull();
});
