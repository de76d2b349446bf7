/*
 * Checks that both gift card screens ask for fresh balances when the app returns from the
 * background, by drawing each with a test store and then sending the app state changes.
 */
import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { GiftCardDetailsScreen } from './GiftCardDetails';
import { ManageGiftCardsScreen } from './ManageGiftCards';

it.each([
  ['the card that was held up to a register', GiftCardDetailsScreen],
  ['all cards', ManageGiftCardsScreen],
])('asks what is left on %s when the customer comes back to the app', (_, Screen) => {
  const store = startStore();
  drawScreen(store, <Screen navigation={createTestNavigation().navigation} />);
  // Forgets what drawing the screen dispatched, so a load on opening can't pass for one on return.
  store.dispatched.length = 0;
  // Going to the background first makes the active state a return.
  for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE]) {
    act(() => void store.dispatch(appStateUpdateAction(state)));
  }
  expect(store.dispatched).toContainEqual({ type: 'LOAD_GIFTCARD', isUnseen: true });
});
