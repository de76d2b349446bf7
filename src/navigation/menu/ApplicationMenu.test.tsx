import { screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import {
  type AppPreferences,
  getAppPreferenceSuccessAction,
  initializeSuccessAction,
} from '#/state/actions/session/appStart';
import { startStore } from '#/state/store.testing';
import { drawScreen, press } from '../drawScreen.testing';
import { ApplicationMenuScreen } from './ApplicationMenu';

vi.mock('#/platform/phoneAnalytics', { spy: true });

const preference = (preferenceCategory: string, description: string) => ({ preferenceCategory, description });

function openMenu({ isSignedIn = true, ...preferences }: AppPreferences & { isSignedIn?: boolean } = {}) {
  const store = startStore();
  if (isSignedIn) store.dispatch(initializeSuccessAction({ authorized: true }));
  store.dispatch(getAppPreferenceSuccessAction(preferences));
  store.dispatch(loadCustomerHomeSuccessAction({ firstName: 'Ann', lastName: 'Hartley' }));
  drawScreen(store, <ApplicationMenuScreen navigation={createTestNavigation().navigation} />);
  store.dispatched.length = 0;
  return store.dispatched;
}

it.each([
  ['Personal Info', [{ type: 'GET_ACCOUNT', flow: 'edit profile' }]],
  ['Preferences & Settings', [{ type: 'GET_ACCOUNT', flow: 'edit profile preference' }]],
  ['Payment Methods', [{ routeName: 'PaymentMethodsLanding' }]],
  ['Find a Store', [{ type: 'SET_STORE_SEARCH_MODE', fromOrderFlow: false }, { routeName: 'SelectStore' }]],
  ['Nutrition', [{ routeName: 'WebView', key: 'WebView-https://ruvo.test/a%20b#c' }]],
  ['FAQs', [{ routeName: 'WebView', params: { shouldShowBackButton: true, shouldHideCloseButton: true } }]],
  ['Close My Account', [{ modalName: 'CONFIRMATION_MODAL', modalConfig: { hasBlurredBackground: false } }]],
  ['Close', [{ type: 'BACK' }]],
])('leads from "%s" on', (title, actions) => {
  const dispatched = openMenu({ externalNutritionalPageLink: 'https://ruvo.test/a b#c' });
  press(title);
  expect(dispatched).toMatchObject(actions);
});

it('records a sign-out before it happens', () => {
  const dispatched = openMenu();
  vi.mocked(logEvent).mockClear();
  press('Sign Out');
  expect(vi.mocked(logEvent).mock.calls.map(([name]) => name)).toEqual(['settings', 'monitored_expected_errors']);
  expect(dispatched).toEqual([{ type: 'LOGOUT', authStatusResponse: undefined }]);
});

it.each([
  ['ON', true],
  ['off', false],
])('offers to link a rewards card while that is %s', (description, isShown) => {
  openMenu({ preferences: [preference('in.app.order.refund.enabled', description)] });
  expect(screen.queryByText('Link Rewards Card') !== null).toBe(isShown);
});

it.each([
  ['true', true],
  ['false', false],
])('prompts to update while the switch says %s', (description, isShown) => {
  openMenu({
    preferences: [preference('forced.update.enabled', description)],
    appSupport: { userMobileVersionUpgrade: 'PROMPT' },
  });
  expect(screen.queryByText('UPDATE NOW') !== null).toBe(isShown);
});

it('names nobody who isn’t signed in', () => {
  openMenu({ isSignedIn: false });
  expect(screen.queryByText('Ann Hartley')).toBeNull();
});
