/*
 * Checks that the entry to the age-restricted offers appears only when the store says they are
 * available, and that its view is reported only if it was there when the page was drawn.
 */
import { act, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import { startStore } from '#/state/store.testing';
import { TobaccoLoyaltyAvailabilityTileView } from './TobaccoLoyaltyAvailabilityTile';

// Spying keeps the real functions running while their calls are counted.
vi.mock('#/platform/phoneAnalytics', { spy: true });

it.each([
  ['an adult who takes part', true],
  ['a minor', false],
])('leads %s to the offers for adults: %s', (_, tobaccoOffersAvailable) => {
  const store = startStore();
  store.dispatch(setTobaccoLoyaltyFoundationAction({ tobaccoOffersAvailable }, false));
  drawScreen(store, <TobaccoLoyaltyAvailabilityTileView />);
  expect(screen.queryByRole('button', { name: /^View Age Restricted/ }) !== null).toBe(tobaccoOffersAvailable);
});

it.each([
  ['it stood there', true, 1],
  ['it came later', false, 0],
])('counts as seen with the page only where %s', (_, isThere, times) => {
  vi.useFakeTimers();
  // The spy is shared by all cases, so earlier calls must be cleared.
  vi.mocked(logEvent).mockClear();
  const store = startStore();
  const setOpen = (tobaccoOffersAvailable: boolean) =>
    act(() => void store.dispatch(setTobaccoLoyaltyFoundationAction({ tobaccoOffersAvailable }, false)));
  setOpen(isThere);
  drawScreen(store, <TobaccoLoyaltyAvailabilityTileView />);
  // In the second case the entry appears only now, after the one-time check, so no report is ever
  // scheduled.
  setOpen(true);
  vi.advanceTimersByTime(2000);
  expect(logEvent).toHaveBeenCalledTimes(times);
  vi.useRealTimers();
});
