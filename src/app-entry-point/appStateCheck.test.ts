import { beforeEach, expect, it, vi } from 'vitest';
import * as appState from '#/platform/appState';
import { startStore } from '#/state/store.testing';
import { createAppStateCheck } from './appStateCheck';

vi.mock('#/platform/appState', { spy: true });

beforeEach(() => {
  vi.useFakeTimers();
  startStore();
});

type Answer = () => appState.PhoneAppState;

const away: Answer = () => 'background';
const noAnswer: Answer = () => {
  throw new Error('The phone does not say');
};

// After these the phone says that the app is active.
it.each<[string, Answer[], { starts: number; surrenders: number }]>([
  ['at once', [], { starts: 1, surrenders: 0 }],
  ['a little later', [away, away], { starts: 1, surrenders: 0 }],
  ['too late', [away, away, away], { starts: 0, surrenders: 1 }],
  ['or it doesn’t say', [noAnswer], { starts: 0, surrenders: 1 }],
])('starts the app if the phone lets it run: %s', async (_, answers, { starts, surrenders }) => {
  for (const answer of answers) vi.mocked(appState.getAppState).mockImplementationOnce(answer);
  const onActive = vi.fn();
  const onFailSafe = vi.fn(async () => {});
  createAppStateCheck({ onActive, onFailSafe })();
  await vi.advanceTimersByTimeAsync(5000);
  expect(onActive).toHaveBeenCalledTimes(starts);
  expect(onFailSafe).toHaveBeenCalledTimes(surrenders);
});
