/*
 * Checks the auto reload screen against answers that come late, tell little or name a card that
 * can't pay any more. The tests draw the screen first and dispatch the answers by hand afterwards,
 * so the order of arrival is under their control. The last group also switches the rule off and
 * looks at the action that Save sends.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  loadReloadRuleAction,
  loadReloadRuleSuccessAction,
  parseReloadRule,
} from '#/state/actions/giftCards/reloadRule';
import { getCreditCardsSuccessAction } from '#/state/actions/pay/creditCard';
import { startStore } from '#/state/store.testing';
import { AutoReloadScreen } from './AutoReload';

/**
 * The rule id is not 0, which is how the screen knows that this card has a rule.
 */
const ids = { giftCardID: 1, fdcGiftCardID: 401, fdcReloadRuleID: 57 };
const rule = { creditCardID: 77, reloadAmount: '50.00', reloadThreshold: '20.00', reloadStatus: 'ACTIVE' };

/**
 * Belongs to gift card 1, whichever card the screen shows when it is dispatched.
 */
const answer = loadReloadRuleSuccessAction(parseReloadRule({ reloadRule: rule }, ids));

it('has no rule for a card without one, though that of another card comes late', async () => {
  const store = startStore();
  // The rule of card 1 is requested before the screen opens for card 2, so its answer is still due
  // when the screen resets the state.
  store.dispatch(loadReloadRuleAction(ids));
  const { navigation } = createTestNavigation({ ...ids, giftCardID: 2, fdcReloadRuleID: 0 });
  drawScreen(store, <AutoReloadScreen navigation={navigation} />);
  // The late answer must be ignored, or card 2 would show and could save the rule of card 1.
  await act(async () => void store.dispatch(answer));
  expect(screen.queryByRole('button', { name: 'Reload using Select Method' })).not.toBeNull();
  expect(store.getState().reloadRule.reloadRule).toBeNull();
});

it('names the card that pays, though the rule tells no more of it than its id', async () => {
  const store = startStore();
  drawScreen(store, <AutoReloadScreen navigation={createTestNavigation(ids).navigation} />);
  const card = { id: 77, status: 'ACTIVE', description: 'Travel', lastFour: '4242' };
  // The rule holds only the id 77. The name and the last four digits have to come from the list of
  // cards, matched by that id.
  await act(async () => {
    store.dispatch(answer);
    store.dispatch(getCreditCardsSuccessAction({ creditCards: [card] }));
  });
  expect(screen.queryByRole('button', { name: 'Reload using Travel xx4242' })).not.toBeNull();
});

it.each([
  ['that pays it', { id: 77 }, 'Change something to save it.'],
  ['that has been removed', { id: 78 }, 'Your card was removed. Choose another one.'],
  [
    'that has expired',
    { id: 77, expiration: { month: '11', year: 2024 } },
    'Your card has expired. Choose another one.',
  ],
  ['that may have been removed', undefined, 'One moment, please.'],
])('shows the rule that there is, and can switch it off, with a card %s', async (_, held, reason) => {
  const store = startStore();
  const { navigation } = createTestNavigation(ids);
  drawScreen(store, <AutoReloadScreen navigation={navigation} />);
  await act(async () => {
    store.dispatch(answer);
    // In the last case no list arrives at all, so the screen can't tell whether the card is still
    // there and has to ask for patience.
    if (held) store.dispatch(getCreditCardsSuccessAction({ creditCards: [{ ...held, status: 'ACTIVE' }] }));
  });
  // The rule says '20.00' and '50.00', but the fields show whole amounts without the cents.
  for (const amount of ['20', '50']) expect(screen.queryByDisplayValue(amount)).not.toBeNull();
  expect(screen.queryByText(reason)).not.toBeNull();

  fireEvent.click(screen.getByRole('switch', { name: 'Auto Reload', checked: true }));
  press('Save');
  // Switching off must work in all four cases, even if the card that pays is gone, expired or
  // unknown.
  expect(store.dispatched.at(-1)).toMatchObject({ params: { reloadRule: { reloadStatus: 'SUSPENDED' } } });
});
