/*
 * Checks on drawn screens that gift cards can be added only up to the limit, and that a refused
 * purchase doesn't block the next attempt. Each test fills a fresh store through the real actions,
 * then draws the screens from it.
 */
import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadGiftCardsSuccessAction } from '#/state/actions/giftCards/giftCardList';
import { virtualGiftCardFailureAction } from '#/state/actions/giftCards/virtualGiftCard';
import { getCheckoutDetailsSuccessAction, parseCheckoutDetails } from '#/state/actions/pay/checkoutDetails';
import { startStore } from '#/state/store.testing';
import { AddGiftCardScreen } from './AddGiftCard';
import { ManageGiftCardsScreen } from './ManageGiftCards';
import { SelectPaymentScreen } from './SelectPayment';

// With a limit of 5, four cards leave room and the fifth fills the wallet, so the two cases lie on
// either side of the border.
it.each([
  ['another card as long as there is room', 4, true],
  ['no more cards than the wallet holds', 5, false],
])('offers %s', (_, held, isOffered) => {
  const store = startStore();
  const giftCards = Array.from({ length: held }, (__, index) => ({ giftCardID: index + 1 }));
  const details = parseCheckoutDetails({ giftCards, autoReloadProperties: { maxGiftCards: 5 } });
  store.dispatch(getCheckoutDetailsSuccessAction(details));
  store.dispatch(loadGiftCardsSuccessAction(details.giftCards));
  const { navigation } = createTestNavigation();

  const { unmount } = drawScreen(store, <AddGiftCardScreen navigation={navigation} />);
  // The first screen keeps its button and turns it off, whereas the second one, below, leaves the
  // button out. That is why the two are checked differently.
  const isOff = screen.getByRole('button', { name: /Add one I already have/ }).getAttribute('aria-disabled') === 'true';
  expect(isOff).toBe(!isOffered);
  // Without this both screens would be in the document and the next query could find a button of
  // the first.
  unmount();
  drawScreen(store, <ManageGiftCardsScreen navigation={navigation} />);
  expect(screen.queryByRole('button', { name: /Add a Gift Card/ }) !== null).toBe(isOffered);
});

it('lets a refused card be tried again after a look at the others', () => {
  const store = startStore();
  store.dispatch(virtualGiftCardFailureAction({ error: 'PE1', description: 'Refused' }));
  const { unmount } = drawScreen(store, <SelectPaymentScreen navigation={createTestNavigation().navigation} />);
  unmount();
  // Leaving the screen must clear the error.
  expect(store.getState().virtualGiftCard.error).toBeNull();
});
