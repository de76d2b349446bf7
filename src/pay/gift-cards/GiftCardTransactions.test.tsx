import { fireEvent, screen } from '@testing-library/react';
import { of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { createGiftCardTransactionEpic } from '#/state/epics/giftCards/giftCards';
import { startStore } from '#/state/store.testing';
import { GiftCardTransactionsScreen } from './GiftCardTransactions';

it('loads a page more whenever the end is near, up to the last', async () => {
  const getPage = vi.fn((page: number) =>
    of({ httpStatus: 200, totalNumberOfPages: 3, transactions: [{ transactionType: `Purchase ${page}` }] }),
  );
  const { container } = drawScreen(
    startStore(createGiftCardTransactionEpic(getPage)),
    <GiftCardTransactionsScreen navigation={createTestNavigation({ giftCardID: 5 }).navigation} />,
  );
  const list = container.querySelector('[class*="overflowY"]') ?? container;
  // Nothing has a size here.
  Object.defineProperty(list, 'offsetHeight', { value: 800 });
  Object.defineProperty(list, 'scrollHeight', { get: () => 100 * screen.queryAllByText(/PURCHASE/).length });
  await vi.waitFor(() => {
    fireEvent.scroll(list);
    expect(screen.queryByText('PURCHASE 2')).not.toBeNull();
  });
  expect(getPage.mock.calls.map(([page]) => page)).toEqual([0, 1, 2]);
});
