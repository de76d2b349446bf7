/*
 * Loads a gift card's transactions page by page. `parseTransactionPage` needs the requested page
 * number besides the reply, to fill in a missing one, and reads each amount into a number while
 * the other facts stay as sent. The success action then carries one parsed page, with its number
 * and the page count.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, readNumber, type Sent, type SentNumber } from '#/foundation/sent';

export const LOAD_GIFT_CARD_TRANSACTIONS = 'LOAD_GIFT_CARD_TRANSACTIONS';
export const LOAD_GIFT_CARD_TRANSACTIONS_SUCCESS = 'LOAD_GIFT_CARD_TRANSACTIONS_SUCCESS';
export const LOAD_GIFT_CARD_TRANSACTIONS_FAILURE = 'LOAD_GIFT_CARD_TRANSACTIONS_FAILURE';
export const RESET_GIFT_CARD_TRANSACTIONS = 'RESET_GIFT_CARD_TRANSACTIONS';

type TransactionFacts = Sent<{ transactionDate: string; transactionType: string }>;

export type CardTransaction = TransactionFacts & {
  /** In dollars. What left the card is less than nothing. */
  readonly transactionAmount?: number;
};

export type TransactionPageReply = Sent<{
  totalNumberOfPages: number;
  /** From 0. */
  currentPage: number;
  /**
   * The amount stands apart from the other facts because it alone changes its type in parsing.
   */
  transactions: readonly ((TransactionFacts & Sent<{ transactionAmount: SentNumber }>) | null)[];
}>;

/**
 * Both numbers are always set. A missing page count becomes 0, and a sent `currentPage` of 0 is
 * kept: only null or undefined gives way to the requested page, so a request for page 2 answered
 * without a number yields 2.
 */
export type TransactionPage = {
  readonly totalNumberOfPages: number;
  readonly currentPage: number;
  readonly transactions: readonly CardTransaction[];
};

/** A page that doesn't name itself is the one that was asked for. */
export const parseTransactionPage = (reply: TransactionPageReply, pageNum: number): Parsed<TransactionPage> => ({
  totalNumberOfPages: reply.totalNumberOfPages ?? 0,
  currentPage: reply.currentPage ?? pageNum,
  transactions: entriesOf(reply.transactions).map(
    ({ transactionAmount, ...facts }): Parsed<CardTransaction, TransactionFacts> => ({
      ...facts,
      transactionAmount: readNumber(transactionAmount),
    }),
  ),
});

/**
 * `pageNum` counts from 0, as the reply does, since it may stand in for `currentPage`.
 */
export const loadGiftCardTransaction = (pageNum: number, giftCardID: number) =>
  ({ type: LOAD_GIFT_CARD_TRANSACTIONS, pageNum, giftCardID }) as const;
export const loadGiftCardTransactionsSuccessAction = (response: TransactionPage) =>
  ({ type: LOAD_GIFT_CARD_TRANSACTIONS_SUCCESS, response }) as const;
export const loadTransactionsFailureAction = (error: ApiError) =>
  ({ type: LOAD_GIFT_CARD_TRANSACTIONS_FAILURE, error }) as const;
export const resetGiftCardTransaction = () => ({ type: RESET_GIFT_CARD_TRANSACTIONS }) as const;
