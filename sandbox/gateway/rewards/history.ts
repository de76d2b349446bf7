/*
 * Answers with the customer's history: a paged list of receipts, a single receipt, and the games
 * entered. The first two share `findEntries`, which rebuilds the whole list on each request from
 * register purchases, collected orders and paid fuelings, so neither keeps a state of its own. The
 * games come straight from the account's entries.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { SweepstakesResponse, TransactionsResponse } from '../../../src/state/actions/rewards/transactions';
import { header } from '../../headers';
import { ServiceError } from '../../serviceError';
import { requireCustomer } from '../guards';
import { findRewards } from './book';
import { describeFueling, describePlacedOrder, describePurchase, type Entry } from './receipts';

const PAGE_SIZE = 12;

/** All that brought points, the newest first. */
async function findEntries(request: FastifyRequest): Promise<Entry[]> {
  const { customer } = await requireCustomer(request);
  const { world } = request;
  const isOwn = ({ customerId }: { customerId: string }) => customerId === customer.customerId;
  // Orders not yet collected and fuelings not yet paid are left out. Their receipts would have an
  // empty `at`, which parses to NaN and would upset the sort below.
  const entries = [
    ...findRewards(world, customer.customerId).purchases.map(describePurchase),
    ...world.orderBook.orders
      .filter(order => isOwn(order) && order.collectedAt)
      .map(order => describePlacedOrder(request, order)),
    ...world.forecourts.fuelings.filter(fueling => isOwn(fueling) && fueling.paidAt).map(describeFueling),
  ];
  return entries.sort((one, other) => Date.parse(other.at) - Date.parse(one.at));
}

export function rewardsHistoryRoutes(app: FastifyInstance) {
  app.get<{ Querystring: { pageNum?: string } }>('/v6/customerAccount/loyalty/transactions', async request => {
    const entries = await findEntries(request);
    // A missing page number, one that isn't a number, and 0 all become page 1. Page 2 starts at
    // index 12; with 25 entries there are 3 pages, and a page past the end has an empty list.
    const currentPage = Number(request.query.pageNum) || 1;
    const start = (currentPage - 1) * PAGE_SIZE;
    return {
      currentPage,
      totalPages: Math.ceil(entries.length / PAGE_SIZE),
      transactions: entries.slice(start, start + PAGE_SIZE).map(({ id, at, receipt }) => ({
        transactionPurchaseID: id,
        transactionDate: at,
        transactionLocation: `Store ${receipt.storeLocationID}`,
        transactionAmount: receipt.totalPurchaseAmount,
        loyaltyInfo: receipt.loyaltyInfo,
      })),
    } satisfies TransactionsResponse;
  });

  app.get('/v6/customerAccount/loyalty/transaction', async request => {
    const id = header(request, 'VRK-transactionPurchaseID');
    // The search covers the customer's own entries alone, so another customer's id gets the same
    // refusal as an unknown one. The id must be the entry's, such as O or F before the number, not
    // the receipt's `transactionID`.
    const entry = (await findEntries(request)).find(one => one.id === id);
    if (!entry) throw new ServiceError(400, 'VE400', { description: 'We can’t find this receipt.' });
    return { transactionPurchaseID: entry.id, ...entry.receipt };
  });

  app.get('/v6/customer/rewards/points/history/sweepstakes', async request => {
    const { customer } = await requireCustomer(request);
    const { entries } = findRewards(request.world, customer.customerId);
    // Entries are appended as they are made, so reversing puts the newest first. `toReversed`
    // copies; reversing in place would turn round the account's own list.
    return {
      userSweeps: entries.toReversed().map(({ campaignId, gameName, points, at }) => ({
        userId: customer.customerId,
        pointsRedeemed: points,
        modificationType: 'SWEEPS',
        modificationEntityId: campaignId,
        gameName,
        gameEntryCount: 1,
        timeOfOccurrence: at,
      })),
    } satisfies SweepstakesResponse;
  });
}
