/*
 * Lets a component fail inside the flow's error boundary and follows the customer's way out: the
 * report is sent, the start-up animation ends, and the button clears part of the storage before it
 * reloads. The store and the local storage are real enough to be read back; only the reload is
 * faked.
 */
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { getCrashReports } from '#/platform/crashReporter.web';
import { showStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import { startStore } from '#/state/store.testing';
import { FlowErrorBoundary } from './FlowErrorBoundary';

/**
 * Hoisted because vi.mock moves above the imports, and its factory needs this to exist by then.
 */
const reloadApp = vi.hoisted(() => vi.fn());
vi.mock('#/platform/reloadApp', () => ({ reloadApp }));

beforeEach(() => localStorage.clear());

function Broken(): never {
  throw new Error('null has no preferenceCategory');
}

// Starts with the animation on, since the fallback only hides it when it is loading.
it('gives a way on where a whole flow fails, and keeps what only the phone knows', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { IS_LOGGED_IN_USER, REDEEMED_OFFERS, LOCAL_HOME_DATA, LOCAL_PREFERENCES } = PlainLocalStorage;
  const kept = [IS_LOGGED_IN_USER, REDEEMED_OFFERS, LOCAL_HOME_DATA, LOCAL_PREFERENCES];
  for (const key of kept) await setPlainItem(key, 'kept');
  const store = startStore();
  store.dispatch(showStartUpAnimationAction());
  render(
    <Provider store={store}>
      <FlowErrorBoundary caughtIn="test" reportAs="test-screen-error">
        <Broken />
      </FlowErrorBoundary>
    </Provider>,
  );
  expect(store.getState().startUpAnimation.isLoading).toBe(false);
  expect(getCrashReports().at(-1)).toMatchObject({
    exception: { value: 'test-screen-error' },
    contexts: { message: { extra: { error: expect.stringContaining('null has no preferenceCategory') } } },
  });
  screen.getByRole('button', { name: 'Start Again' }).click();
  // The reload is the last step of the chain, so the storage has been dealt with once it is
  // called.
  await vi.waitFor(() => expect(reloadApp).toHaveBeenCalledOnce());
  expect(await Promise.all(kept.map(getPlainItem))).toEqual(['kept', 'kept', null, null]);
});
