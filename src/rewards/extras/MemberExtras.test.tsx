import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { getRewardsSuccessAction } from '#/state/actions/rewards/rewards';
import { startStore } from '#/state/store.testing';
import { MemberExtras } from './MemberExtras';

it('draws of hundreds of extras no more than can be seen soon', () => {
  const store = startStore();
  const extras = Array.from({ length: 500 }, (_, index) => ({ campaignId: index, header: `Extra ${index}` }));
  store.dispatch(getRewardsSuccessAction({ availablePoints: 5, extras }, [], [], false, true));
  drawScreen(store, <MemberExtras />);
  const drawn = screen.getAllByText(/^Extra \d+$/);
  expect(drawn[0]?.textContent).toBe('Extra 0');
  expect(drawn.length).toBeLessThan(20);
  expect(screen.queryByText('(500 ITEMS)')).not.toBeNull();
});
