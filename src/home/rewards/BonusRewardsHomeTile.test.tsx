/*
 * Draws the two tiles for bonus rewards on a test store and looks for what the customer would see.
 * The first test puts the flag for tobacco offers into the store before drawing and expects the
 * link to come and go with it. The second draws the replacement tile on a store that nothing was
 * dispatched to.
 */
import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import { startStore } from '#/state/store.testing';
import { BonusRewardsHomeTile } from './BonusRewardsHomeTile';
import { DisableBonusRewardsHomeTile } from './DisableBonusRewardsHomeTile';

it.each([
  ['an adult who takes part', true],
  ['a minor', false],
])('leads %s to the offers for adults: %s', (_, tobaccoOffersAvailable) => {
  const store = startStore();
  store.dispatch(setTobaccoLoyaltyFoundationAction({ tobaccoOffersAvailable }, false));
  drawScreen(store, <BonusRewardsHomeTile navigation={createTestNavigation().navigation} />);
  // The pattern fixes just the start of the name, so whatever the counter adds behind the words
  // doesn't matter.
  expect(screen.queryByRole('button', { name: /^VIEW AGE RESTRICTED/i }) !== null).toBe(tobaccoOffersAvailable);
});

it('says that tobacco offers come back, also while nobody can tell who has any', () => {
  drawScreen(startStore(), <DisableBonusRewardsHomeTile />);
  expect(screen.queryByText('Check back soon!')).not.toBeNull();
});
