import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { createTestNavigation } from '#/router/screen.testing';
import { getCredentials, setUserInfo } from '#/state/services/session/credentials';
import { createCredentials, startStore } from '#/state/store.testing';
import { StartupLandingScreen } from './StartupLanding';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
});

function openPage(hasFailedRenewal: boolean) {
  const store = startStore();
  const { navigation } = createTestNavigation();
  const flow = createTestNavigation({ hasFailedRenewal }).navigation;
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <StartupLandingScreen navigation={{ ...navigation, getParent: () => flow }} />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  return store;
}

it('lets whose session can’t be renewed sign in anew, without the old credentials', async () => {
  await setUserInfo(createCredentials());
  const { dispatched } = openPage(true);
  fireEvent.click(screen.getByRole('button', { name: 'Sign In' }));
  expect(dispatched).toMatchObject([{ type: 'LOGOUT_SUCCESS' }, { type: 'AUTH0_UNIVERSAL_LOGIN', prompt: 'login' }]);
  await vi.waitFor(async () => expect(await getCredentials()).toBeUndefined());
});

it('keeps the session of a phone that was only slow', () => {
  openPage(false);
  expect(screen.getAllByRole('button')).toHaveLength(1);
});
