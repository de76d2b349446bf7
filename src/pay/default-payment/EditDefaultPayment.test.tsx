/*
 * Draws the screen on a test store, feeds it replies as actions and looks at the buttons, the
 * radios and the dispatched actions. The cases cover when a further gift card is offered, when
 * leaving asks about saving, and what becomes of a choice whose card is gone.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  getPaymentMethodSuccessAction,
  getPaymentMethodsAction,
  parsePaymentMethodReply,
} from '#/state/actions/pay/paymentMethod';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { startStore } from '#/state/store.testing';
import { EditDefaultPaymentScreen } from './EditDefaultPayment';

/**
 * One gift card without a `defaultFlag`, so that picking it is a change still to be saved.
 */
const reply = parsePaymentMethodReply({ paymentMethods: { giftCard: [{ giftCardID: 5, paymentMethodId: 1 }] } });

// The wallet holds one card: a limit of "2" leaves room for another, a limit of "1" leaves none.
it.each([
  ['to a wallet with room for it', '2', true],
  ['to no full one', '1', false],
])('offers a further gift card %s', async (_, description, isOffered) => {
  const store = startStore();
  store.dispatch(getAppPreferenceSuccessAction({ preferences: [{ preferenceCategory: 'total.limit', description }] }));
  drawScreen(store, <EditDefaultPaymentScreen navigation={createTestNavigation().navigation} />);
  await act(async () => store.dispatch(getPaymentMethodSuccessAction(reply, false)));
  // `queryByRole` gives null for a missing button where `getByRole` would throw, so one line
  // serves both cases.
  expect(screen.queryByRole('button', { name: /Add a Gift Card/ }) !== null).toBe(isOffered);
});

it('asks whether to save what isn’t saved yet, and not what is just being saved', async () => {
  const store = startStore();
  const { navigation } = createTestNavigation();
  drawScreen(store, <EditDefaultPaymentScreen navigation={navigation} />);
  await act(async () => store.dispatch(getPaymentMethodSuccessAction(reply, false)));
  await userEvent.click(screen.getByRole('radio'));

  const goBack = () => userEvent.keyboard('{Escape}');
  // Looks at the dispatched actions, not at the screen, so the modal itself needn't be drawn.
  const isAsked = () => store.dispatched.some(({ type }) => type === 'OPEN_MODAL');
  await userEvent.click(screen.getByRole('button', { name: 'Save' }));
  // No reply to "Save" has come yet, so leaving now mustn't ask.
  await goBack();
  expect(isAsked()).toBe(false);
  // This reply still names no default, so the choice counts as unsaved again, and the next attempt
  // to leave has to ask.
  await act(async () => store.dispatch(getPaymentMethodSuccessAction(reply, false)));
  // The ways to pay may be looked up again meanwhile.
  await act(async () => store.dispatch(getPaymentMethodsAction()));
  await goBack();
  expect(isAsked()).toBe(true);
});

it('takes back a choice that has gone on another phone, and saves nothing in its place', async () => {
  const store = startStore();
  drawScreen(store, <EditDefaultPaymentScreen navigation={createTestNavigation().navigation} />);
  // Each call stands for a complete reply: a card left out of it is gone.
  const tell = (...giftCard: object[]) =>
    act(async () =>
      store.dispatch(getPaymentMethodSuccessAction(parsePaymentMethodReply({ paymentMethods: { giftCard } }), false)),
    );
  const usual = { giftCardID: 5, paymentMethodId: 1, defaultFlag: true };
  await tell(usual, { giftCardID: 6, paymentMethodId: 1 });
  // Card 6 is the one radio not checked, as card 5 is the default. With two unchecked ones
  // `getByRole` would throw.
  await userEvent.click(screen.getByRole('radio', { checked: false }));
  await tell(usual);
  // The choice has to fall back to card 5, the only one left. As that is already the default,
  // leaving has nothing to ask about.
  expect(screen.queryByRole('radio', { checked: true })).not.toBeNull();
  await userEvent.keyboard('{Escape}');
  expect(store.dispatched.some(({ type }) => type === 'OPEN_MODAL')).toBe(false);
});
