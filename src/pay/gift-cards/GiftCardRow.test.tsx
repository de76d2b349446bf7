/*
 * Checks the row of a gift card in a list: that removal waits for the modal's confirmation and
 * picks its action by the origin route, and that a locked card shows its balance with a support
 * line.
 */
import { act, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { captureSentryBreadcrumb } from '#/foundation/crashReport';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { parseGiftCards } from '#/state/actions/giftCards/giftCard';
import { startStore } from '#/state/store.testing';
import { GiftCardRow } from './GiftCardRow';

// Replaces the module's functions with mocks, so that the breadcrumbs can be counted.
vi.mock('#/foundation/crashReport');

it.each([
  ['PaymentMethod', 'REMOVE_PROFILE_GIFT_CARD'],
  ['ManageCards', 'REMOVE_CARD'],
])('removes a card from the list of “%s” only for who says OK, and notes it then', (from, removal) => {
  // The mock is shared by the cases of this table. Without clearing, the second one would begin
  // with the breadcrumb of the first.
  vi.mocked(captureSentryBreadcrumb).mockClear();
  const store = startStore();
  const [card] = parseGiftCards([{ giftCardID: 7, giftCardNumber: '6006491260310108' }]);
  if (card) drawScreen(store, <GiftCardRow card={card} navigation={createTestNavigation({ from }).navigation} />);
  press(/^REMOVE/);
  // Reads the callback that the press has left in the modal's props, which stands in for the
  // customer's OK.
  const { action }: { action?: unknown } = { ...store.getState().modal.modalProps };
  // Up to here the customer has only opened the question, so nothing may have been noted.
  expect(captureSentryBreadcrumb).not.toHaveBeenCalled();
  if (typeof action === 'function') act(() => void action());
  expect(captureSentryBreadcrumb).toHaveBeenCalledExactlyOnceWith('Manage GC: Remove Card', expect.anything());
  // The last action is looked at because the one that opened the modal was dispatched before it.
  // The expected type differs by origin, but the card ID is 7 in both.
  expect(store.dispatched.at(-1)).toMatchObject({ type: removal, giftCardId: 7 });
});

// A locked card's balance isn't hidden: 20 appears as $20.00 beside the request to call.
it('shows what is on a locked card, and whom to call', () => {
  const [card] = parseGiftCards([{ giftCardID: 7, giftCardNumber: '6006491260310108', balance: 20, isLocked: true }]);
  if (card) drawScreen(startStore(), <GiftCardRow card={card} navigation={createTestNavigation().navigation} />);
  screen.getByText('Bal: $20.00');
  screen.getByText(/^CALL SUPPORT AT/);
});
