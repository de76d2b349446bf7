import { type Observable, of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { loadTransactionDetailsAction } from '#/state/actions/rewards/transactionDetails';
import {
  getSweepstakesTransactionsAction,
  getSweepstakesTransactionsSuccessAction,
  loadTransactionAction,
  type TransactionsResponse,
} from '#/state/actions/rewards/transactions';
import { startStore } from '#/state/store.testing';
import { createLoadTransactionDetailsEpic, createLoadTransactionEpic } from './transactions';

const page = (currentPage: number, transactions?: { transactionPurchaseID: string }[]) =>
  of({ httpStatus: 200, currentPage, totalPages: 3, transactions });
const a = { transactionPurchaseID: 'a' };
const b = { transactionPurchaseID: 'b' };

it.each([
  ['adds a page', page(2, [b]), [a, b]],
  ['keeps what has come when a page has no list', page(2), [a]],
  ['keeps what has come when a page fails', throwError(() => ({ error: 'SE500' })), [a]],
])('%s', (_, second: Observable<TransactionsResponse & { httpStatus: number }>, shown) => {
  const pages = [page(1, [a]), second];
  const { dispatch, getState } = startStore(createLoadTransactionEpic(number => pages[number - 1] ?? second));
  dispatch(loadTransactionAction(1));
  dispatch(loadTransactionAction(2));
  expect(getState().transactions).toMatchObject({ transactions: shown, isLoading: false });
});

it('still says that purchases failed to load after the sweepstakes have come', () => {
  const { dispatch, getState } = startStore(createLoadTransactionEpic(() => throwError(() => ({ error: 'SE500' }))));
  dispatch(loadTransactionAction(1));
  dispatch(getSweepstakesTransactionsAction());
  dispatch(getSweepstakesTransactionsSuccessAction([]));
  expect(getState().transactions.error).toMatchObject({ error: 'SE500' });
});

it('never shows the receipt of another purchase', () => {
  const receipts = [of({ httpStatus: 200, totalPurchaseAmount: 5 }), throwError(() => ({ error: 'SE500' }))];
  const { dispatch, getState } = startStore(
    createLoadTransactionDetailsEpic(() => receipts.shift() ?? of({ httpStatus: 200 })),
  );
  dispatch(loadTransactionDetailsAction('a'));
  expect(getState().transactionDetails.receipt?.totalPurchaseAmount).toBe(5);
  dispatch(loadTransactionDetailsAction('b'));
  expect(getState().transactionDetails).toEqual({
    isLoading: false,
    error: expect.objectContaining({ error: 'SE500' }),
  });
});
