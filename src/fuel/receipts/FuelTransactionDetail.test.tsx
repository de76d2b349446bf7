/*
 * Draws the receipt screen against a real store and compares the text of the whole page. Opening
 * the screen dispatches its own load; the tests then dispatch the outcome themselves, so the order
 * is open first, then show or fail. The store is shared, so what one case leaves in it is still
 * there when the next one opens.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  type FuelTransactionDetailResponse,
  loadFuelTransactionDetailsFailureAction,
  loadFuelTransactionDetailsSuccessAction,
  parseFuelTransactionDetail,
} from '#/state/actions/fuel/fuelTransactionDetail';
import { startStore } from '#/state/store.testing';
import { ViewFuelTransactionDetailScreen } from './FuelTransactionDetail';

const store = startStore();
const itemDetail = { itemDescription: 'Unleaded', unitPrice: 3.3, quantity: 12.5, totalAmount: 41.25 };

/**
 * The id goes in as the number 7, while the receipts carry the string '7'; the screen turns its
 * parameter into a string.
 */
const open = () =>
  drawScreen(store, <ViewFuelTransactionDetailScreen {...createTestNavigation({ transactionId: 7 })} />);
/**
 * Goes through the real parser, so the cases can leave out whole sections, as a response may.
 */
const show = (receipt: FuelTransactionDetailResponse) =>
  act(() => void store.dispatch(loadFuelTransactionDetailsSuccessAction(parseFuelTransactionDetail(receipt))));
const read = () => document.body.textContent ?? '';

it.each<[FuelTransactionDetailResponse, string[], string[]]>([
  [{ itemDetail }, ['12.5 gal', '$3.300', '$41.25'], ['You saved', 'Rewards Points', 'Ruvo #']],
  [{ itemDetail, store: { storeNumber: '00571' } }, ['Transaction # 7', 'Ruvo #571'], []],
  [{ itemDetail, transactionId: null }, [], ['#']],
  [{ itemDetail: { ...itemDetail, totalDiscount: 0.3 } }, ['You saved $0.30 on this transaction!'], []],
  [{ itemDetail: { itemDescription: 'Plus' } }, ['Plus', '–'], ['$0.00', '0 gal']],
  [
    { itemDetail, payment: { paymentMethod: 'Credit Card', cardType: 'Visa', lastFour: '1234' } },
    ['Visa: Ends in xx1234'],
    [],
  ],
  [
    {
      itemDetail,
      loyaltyInfo: { status: 'PENDING', pointsBreakdownInfo: [{ pointSourceName: 'Fuel', pointsEarned: 999.5 }] },
    },
    ['Pending', '1,000 pts'],
    [],
  ],
  [{ itemDetail, loyaltyInfo: { status: 'NOT_AVAILABLE', pointsEarned: 5 } }, [], ['5 pts']],
])('writes the receipt %#', (receipt, shown, hidden) => {
  open();
  // The case is spread last, so its own transactionId wins: the one with null replaces '7', and no
  // '#' may appear.
  show({ transactionId: '7', ...receipt });
  for (const text of shown) expect(read()).toContain(text);
  for (const text of hidden) expect(read()).not.toContain(text);
});

it('never shows the receipt before for one that fails', () => {
  open();
  show({ transactionId: '7', itemDetail });
  // The receipt loaded just before had a total of $41.25, so any '$' left on the page would be its
  // remains.
  act(() => void store.dispatch(loadFuelTransactionDetailsFailureAction({ error: 'SE500' })));
  screen.getByText('We couldn’t load this receipt');
  expect(read()).not.toContain('$');
});
