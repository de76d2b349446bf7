/*
 * Shows the transactions of one gift card as a list that grows page by page. Opening it clears the
 * transaction state in the store and asks for page 0, and PagedList then gets a callback for the
 * next page as long as there is one. Loading, failure and emptiness are passed to the same list,
 * so the screen itself only works out which page comes next and how a row reads.
 */
import { useEffect } from 'react';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { HistoryRow } from '#/common/history/HistoryRow';
import { PagedList } from '#/common/history/PagedList';
import { readDate } from '#/foundation/dates';
import { formatCurrency } from '#/foundation/formatters';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import {
  type CardTransaction,
  loadGiftCardTransaction,
  resetGiftCardTransaction,
} from '#/state/actions/giftCards/giftCardTransaction';
import { GIFT_CARD_TRANSACTIONS_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Each field may be missing without costing the row: a date that can't be read says so, and an
 * undefined amount is left out. An amount of 0 is still formatted.
 */
function TransactionRow({ transactionDate, transactionType, transactionAmount }: CardTransaction) {
  const date = readDate(transactionDate ?? null);
  return (
    <HistoryRow
      title={date.isValid ? date.format('MMMM DD, YYYY h:mm a') : 'Date unknown'}
      detail={transactionType?.toUpperCase()}
      amount={transactionAmount === undefined ? undefined : formatCurrency(transactionAmount)}
    />
  );
}

/** All that has come to one gift card, and left it. */
export function GiftCardTransactionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { transactions, currentPage, totalNumberOfPages, isLoading, error } = useAppSelector(
    state => state.giftCardTransaction,
  );
  const giftCardID = navigation.getParam('giftCardID', -1);
  const load = (page: number) => dispatch(loadGiftCardTransaction(page, giftCardID));

  // The reset has to come before the load. The store holds one history for whichever card is open,
  // and another card's rows and page count must not carry over into this one.
  useEffect(() => {
    dispatch(resetGiftCardTransaction());
    dispatch(loadGiftCardTransaction(0, giftCardID));
  }, [dispatch, giftCardID]);

  // Pages count from 0. Of three pages, currentPage 1 leads to page 2, which is below the total
  // and is offered. After page 2 the next would be 3, so onMore is undefined and loading ends.
  // Without any rows the page is 0, which makes a retry after a failed first load start at the
  // beginning.
  const nextPage = transactions.length > 0 ? currentPage + 1 : 0;
  // Retrying asks for the same nextPage as scrolling does, so a failure further down doesn't
  // reload the rows already shown.
  return (
    <PagedList
      rows={transactions}
      isLoading={isLoading}
      error={error}
      // Two things can happen in the same moment.
      keyOf={({ transactionDate }, place) => `${transactionDate} ${place}`}
      draw={transaction => <TransactionRow {...transaction} />}
      onMore={nextPage < totalNumberOfPages ? () => load(nextPage) : undefined}
      onRetry={() => load(nextPage)}
      failedTitle="We couldn’t load your transactions"
      empty={<PageFace picture="receipt" title="You have no transactions yet." />}
    />
  );
}

GiftCardTransactionsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Gift Card Transactions</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={GIFT_CARD_TRANSACTIONS_SCREEN} />,
} satisfies ScreenOptions;
