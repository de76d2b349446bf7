import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import { startStore } from '#/state/store.testing';
import { TobaccoLoyaltyAvailabilityTileView } from './TobaccoLoyaltyAvailabilityTile';

it.each([
  ['an adult who takes part', true],
  ['a minor', false],
])('leads %s to the offers for adults: %s', (_, tobaccoOffersAvailable) => {
  const store = startStore();
  store.dispatch(setTobaccoLoyaltyFoundationAction({ tobaccoOffersAvailable }, false));
  drawScreen(store, <TobaccoLoyaltyAvailabilityTileView />);
  expect(screen.queryByRole('button', { name: /^View Age Restricted/ }) !== null).toBe(tobaccoOffersAvailable);
});
