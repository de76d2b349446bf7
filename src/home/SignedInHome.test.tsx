import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '../navigation/drawScreen.testing';
import { createTestNavigation } from '../router/screen.testing';
import type { AppAction } from '../state/actions';
import { getRewardsAction, getRewardsFailureAction, getRewardsSuccessAction } from '../state/actions/rewards';
import { setRewardsCircuitBreakerAction } from '../state/actions/session';
import { startStore } from '../state/store.testing';
import { SignedInHome } from './SignedInHome';

function openHome(...before: AppAction[]) {
  const store = startStore();
  for (const action of before) store.dispatch(action);
  const { navigation, actions } = createTestNavigation();
  drawScreen(store, <SignedInHome navigation={navigation} />);
  return { store, actions };
}

const ask = getRewardsAction(false, false, true);
const answer = (availablePoints: number) => getRewardsSuccessAction({ availablePoints }, [], [], false, true);

it.each<[string, AppAction[], string]>([
  ['they are told', [ask, answer(1285)], '1,285'],
  ['there are none', [ask, answer(0)], '0'],
  ['they are still asked for', [ask], '–'],
  ['they can’t be told', [ask, getRewardsFailureAction()], '–'],
  ['they are asked for again', [answer(1285), ask], '1,285'],
])('shows the points when %s', (_, actions, text) => {
  openHome(...actions);
  expect(screen.queryByText(text)).not.toBeNull();
});

it('begins an order as the tab bar does', () => {
  const { actions } = openHome();
  fireEvent.click(screen.getByRole('button', { name: /Order/ }));
  expect(actions).toMatchObject([{ routeName: 'DeliveryOption', params: { slideUp: true } }]);
});

it('says so when the rewards are out of order, and stays', () => {
  const { store, actions } = openHome(setRewardsCircuitBreakerAction('open'));
  fireEvent.click(screen.getByRole('button', { name: /Your points/ }));
  expect(store.getState().modal.isActive).toBe(true);
  expect(actions).toEqual([]);
});
