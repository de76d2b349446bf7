import { expect, it } from 'vitest';
import { type OrderingSummaryReply, parseOrderingSummary } from '#/state/actions/tracking/orderingSummary';
import { listOpenWays } from './openWays';

const [NOW, AT_STORE] = [0, 1];

const store = {
  isStoreOpen: true,
  inAppPaymentAvailable: true,
  isTimeOfDayOrderingAvailable: true,
  isInStorePaymentAvailable: true,
  isInStoreTimeOfDayOrderingAvailable: true,
};
const open = { allowedToPayInApp: true, allowedTimeOfDayOrdering: true, selectedStore: store };
const closed = { ...open, selectedStore: { ...store, isStoreOpen: false } };

function waysAt(reply: OrderingSummaryReply, { deliveryMethod = 0, tax = 0.5 as number | null } = {}) {
  const summary = { isLoading: false, error: null, hasSelectedStore: true, isMobilePayEnabled: false };
  const orderingSummary = { ...summary, ...parseOrderingSummary(reply) };
  return listOpenWays({ orderingSummary, deliveryMethod: deliveryMethod === 1 ? 1 : 0, order: { tax } });
}

it.each([
  ['an open store', open, {}, [NOW, AT_STORE]],
  ['a car', open, { deliveryMethod: 1 }, [NOW]],
  ['an order without a known tax', open, { tax: null }, [AT_STORE]],
  ['an order without any tax', open, { tax: 0 }, [NOW, AT_STORE]],
  ['a closed store that takes orders ahead', closed, {}, [NOW, AT_STORE]],
  ['a closed store that takes none', { ...closed, allowedTimeOfDayOrdering: false }, {}, []],
  ['a store that says nothing of itself', {}, {}, []],
])('offers %s the ways to pay that are open', (_, reply, order, ways) => expect(waysAt(reply, order)).toEqual(ways));
