import { concatMap, from, map, type Observable, of, reduce, switchMap, takeWhile } from 'rxjs';
import { toCents } from '#/foundation/formatters';
import {
  type CardTransaction,
  parseTransactionPage,
  type TransactionPageReply,
} from '#/state/actions/giftCards/giftCardTransaction';
import type { Trace } from './chargeOutcome';

/** Money that nobody has asked for just now: a rule has loaded it, or a store has given it back. */
const COMES_BY_ITSELF = /auto|refund/i;

const toTrace = ({ transactionDate, transactionType, transactionAmount }: CardTransaction): Trace => ({
  id: `${transactionDate} ${transactionType} ${transactionAmount}`,
  cents: COMES_BY_ITSELF.test(transactionType ?? '') ? 0 : toCents(transactionAmount),
});

const isOldestFirst = (rows: readonly CardTransaction[]) =>
  (rows[0]?.transactionDate ?? '') < (rows.at(-1)?.transactionDate ?? '');

/**
 * The newest movements of a card: page by page back to one that is known, or a single page when none is. In which order they
 * come is for the gateway to choose.
 */
export const listMovements = (
  getPage: (page: number) => Observable<TransactionPageReply>,
  known: readonly string[],
): Observable<readonly Trace[]> => {
  const read = (page: number) => getPage(page).pipe(map(reply => parseTransactionPage(reply, page)));
  const isBeforeKnown = (traces: readonly Trace[]) => known.length > 0 && !traces.some(({ id }) => known.includes(id));
  return read(0).pipe(
    switchMap(first => {
      const pages = Array.from({ length: Math.max(first.totalNumberOfPages, 1) }, (_, page) => page);
      return from(isOldestFirst(first.transactions) ? pages.reverse() : pages).pipe(
        concatMap(page => (page === 0 ? of(first) : read(page))),
        map(({ transactions }) => transactions.map(toTrace)),
        takeWhile(isBeforeKnown, true),
        reduce((all, traces) => [...all, ...traces]),
      );
    }),
  );
};
