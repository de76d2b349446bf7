/*
 * Describes two histories of the rewards, the purchases that earned points and the sweepstakes
 * that cost them, and the actions that carry them. Replies arrive as `Sent` shapes whose fields
 * may be missing or null; a parser fills or drops the gaps, and its result is what the matching
 * success action takes. Purchases come page by page, sweepstakes as one list. The creators only
 * build objects, and `as const` keeps `type` a literal by which a union of actions can be
 * narrowed.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

export const LOAD_TRANSACTIONS = 'LOAD_TRANSACTIONS';
export const LOAD_TRANSACTIONS_SUCCESS = 'LOAD_TRANSACTIONS_SUCCESS';
export const LOAD_TRANSACTIONS_FAILURE = 'LOAD_TRANSACTIONS_FAILURE';
export const GET_SWEEPSTAKES_TRANSACTIONS = 'GET_SWEEPSTAKES_TRANSACTIONS';
export const GET_SWEEPSTAKES_TRANSACTIONS_SUCCESS = 'GET_SWEEPSTAKES_TRANSACTIONS_SUCCESS';
export const GET_SWEEPSTAKES_TRANSACTIONS_FAILURE = 'GET_SWEEPSTAKES_TRANSACTIONS_FAILURE';

/** One purchase, and what it earned. */
export type LoyaltyTransaction = Sent<{
  /** Its receipt is asked for by this. */
  transactionPurchaseID: string;
  transactionDate: string;
  /** "Store 1204". */
  transactionLocation: string;
  transactionAmount: number;
  loyaltyInfo: Sent<{ pointsEarned: number; status: string }>;
}>;

/**
 * The list itself may be missing and single entries may be null, so it has to go through
 * `parseTransactionsPage` first.
 */
export type TransactionsResponse = Sent<{
  totalPages: number;
  /** The first is 1. */
  currentPage: number;
  transactions: readonly (LoyaltyTransaction | null)[];
}>;

type TransactionsPage = {
  totalPages: number;
  currentPage: number;
  transactions: readonly LoyaltyTransaction[];
};

/**
 * A missing number falls back to the page that was asked for: asking for page 3 and getting
 * neither number gives `totalPages` 3 and `currentPage` 3, so that page counts as the last. A sent
 * 0 is kept, since `??` replaces only null and undefined.
 */
export const parseTransactionsPage = (sent: TransactionsResponse, pageNum: number): Parsed<TransactionsPage> => ({
  totalPages: sent.totalPages ?? pageNum,
  currentPage: sent.currentPage ?? pageNum,
  transactions: entriesOf(sent.transactions),
});

/** What a sweepstake has cost the customer. */
export type SweepstakeEntry = Sent<{
  userId: string | number;
  pointsRedeemed: number;
  modificationType: string;
  modificationEntityId: string | number;
  gameName: string;
  gameEntryCount: number;
  timeOfOccurrence: string;
}>;

export type SweepstakesResponse = { userSweeps?: readonly (SweepstakeEntry | null)[] | null };

/**
 * Copies the fields by name, so whatever else the server adds to an entry stays out of the state.
 * A new field must be added here as well as to the type.
 */
export const parseSweepstakeResponse = (sent: SweepstakesResponse['userSweeps']): Parsed<SweepstakeEntry>[] =>
  entriesOf(sent).map(entry => ({
    userId: entry.userId,
    pointsRedeemed: entry.pointsRedeemed,
    modificationType: entry.modificationType,
    modificationEntityId: entry.modificationEntityId,
    gameName: entry.gameName,
    gameEntryCount: entry.gameEntryCount,
    timeOfOccurrence: entry.timeOfOccurrence,
  }));

/** The first page begins anew, the others are added to those that are shown. */
export const loadTransactionAction = (pageNum: number) => ({ type: LOAD_TRANSACTIONS, pageNum }) as const;
export const loadTransactionsSuccessAction = (response: TransactionsPage) =>
  ({ type: LOAD_TRANSACTIONS_SUCCESS, response }) as const;
export const loadTransactionsFailureAction = (error: ApiError) => ({ type: LOAD_TRANSACTIONS_FAILURE, error }) as const;

/** Opens their page once they are there. */
export const getSweepstakesTransactionsAction = () => ({ type: GET_SWEEPSTAKES_TRANSACTIONS }) as const;
export const getSweepstakesTransactionsSuccessAction = (userSweeps: readonly SweepstakeEntry[]) =>
  ({ type: GET_SWEEPSTAKES_TRANSACTIONS_SUCCESS, userSweeps }) as const;
export const getSweepstakesTransactionsFailureAction = (error: ApiError) =>
  ({ type: GET_SWEEPSTAKES_TRANSACTIONS_FAILURE, error }) as const;
