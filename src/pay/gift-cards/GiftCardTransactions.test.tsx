/*
 * Runs the history screen against the real epic with a faked request, to see which pages are asked
 * for while scrolling and that an empty history isn't asked for twice.
 */
import { fireEvent, screen } from '@testing-library/react';
import { of } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { createGiftCardTransactionEpic } from '#/state/epics/giftCards/giftCards';
import { startStore } from '#/state/store.testing';
import { GiftCardTransactionsScreen } from './GiftCardTransactions';

/**
 * Draws the screen for card 5 and returns the element to scroll, with the measurements that the
 * test DOM can't supply.
 */
function openHistory(getPage: Parameters<typeof createGiftCardTransactionEpic>[0]) {
  const { container } = drawScreen(
    startStore(createGiftCardTransactionEpic(getPage)),
    <GiftCardTransactionsScreen navigation={createTestNavigation({ giftCardID: 5 }).navigation} />,
  );
  // Finds the scrolling element by a class name that contains overflowY, and falls back to the
  // whole container.
  const list = container.querySelector('[class*="overflowY"]') ?? container;
  // Nothing has a size here.
  Object.defineProperty(list, 'offsetHeight', { value: 800 });
  // A getter, so that the height grows with the content: 100 for each text found. One row makes
  // 100 and three make 300, well below the visible 800, so the end is always near.
  Object.defineProperty(list, 'scrollHeight', {
    get: () => 100 * screen.queryAllByText(/PURCHASE|no transactions/).length,
  });
  return list;
}

it('loads a page more whenever the end is near, up to the last', async () => {
  // Names each row after its page, so that the text on screen tells which pages have arrived.
  const getPage = vi.fn((page: number) =>
    of({ httpStatus: 200, totalNumberOfPages: 3, transactions: [{ transactionType: `Purchase ${page}` }] }),
  );
  const list = openHistory(getPage);
  // Scrolls again on each attempt, since one scroll event needn't bring in all the pages.
  await vi.waitFor(() => {
    fireEvent.scroll(list);
    expect(screen.queryByText('PURCHASE 2')).not.toBeNull();
  });
  // Pages count from 0, so a total of three ends at page 2. The exact list also rules out a page
  // asked for twice.
  expect(getPage.mock.calls.map(([page]) => page)).toEqual([0, 1, 2]);
});

// The empty reply claims one page, so the page count alone would suggest there is something to
// fetch.
it('asks once for a history without rows, though the gateway counts it as a page', () => {
  const getPage = vi.fn(() => of({ httpStatus: 200, totalNumberOfPages: 1, currentPage: 0, transactions: [] }));
  const list = openHistory(getPage);
  fireEvent.scroll(list);
  expect(screen.queryByText('You have no transactions yet.')).not.toBeNull();
  // The first load is the one call allowed, and the scroll must not add another.
  expect(getPage).toHaveBeenCalledTimes(1);
});
