/*
 * Opens the app and checks that the splash screen is hidden exactly once, at a moment when the
 * start animation is already drawn.
 */
import { expect, it, jest } from '@jest/globals';
import { screen } from '@testing-library/react-native/pure';
import { openApp, see } from './walk';

/**
 * Jest lifts `jest.mock` above this line, so the factory may name only variables that begin with
 * `mock`, and reads this one when `hide` is called.
 */
const mockHide = jest.fn();
jest.mock('expo-splash-screen', () => ({ preventAutoHideAsync: async () => true, hide: () => mockHide() }));

it('shows the splash screen until the start animation has its place', async () => {
  const covers: boolean[] = [];
  mockHide.mockImplementation(() => void covers.push(screen.queryByLabelText('Ruvo is starting') !== null));
  openApp();
  await see('Sign In');
  expect(covers).toEqual([true]);
});
