/*
 * Checks that purchases and fuel payments are reported once per order or transaction, and that
 * cart lines and rewards are flattened within their limits. The services are spied on rather than
 * replaced, so the calls can be counted. The memory of reported ids outlives a single test, which
 * is why the orders here use different ids.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { logAttributionEvent } from '#/platform/attribution';
import { logEvent } from '#/platform/phoneAnalytics';
import { branchComponentFuelPaymentConfirmation, branchOrderStatus } from './attributionEvents';
import { parseCartItems, parseInBagRewards, trackPurchaseDetail } from './purchase';

// With spy: true the real module still runs while its calls are recorded.
vi.mock('#/platform/phoneAnalytics', { spy: true });
vi.mock('#/platform/attribution', { spy: true });

// Clears the recorded calls only; ids already reported stay remembered by the modules under test.
beforeEach(() => vi.clearAllMocks());

/**
 * The id is the one part that varies, because it decides whether a purchase counts as new.
 */
const orderOf = (transaction_id: string) => ({
  transaction_id,
  payment_type: 'gift card',
  pickup_option: 'delivery',
  store_number: '7',
  fulfillment_method: 'delivery',
  currency: 'USD',
  value: 12,
  coupon: '',
});

// A failed reply comes first on the same id, proving that it doesn't use the id up: the next
// 'submitted' is logged, and the repeat is not.
it.each([
  ['phone', logEvent, (status: string) => trackPurchaseDetail({ status }, [], [], orderOf('1'))],
  [
    'attribution service',
    logAttributionEvent,
    (status: string) => branchOrderStatus({ status }, { order: { orderId: 1 }, isASAPOrder: true }),
  ],
])('tells the %s of a purchase when the order is taken, and once', async (_, log, record) => {
  await record('failed');
  expect(log).not.toHaveBeenCalled();
  await record('submitted');
  await record('submitted');
  expect(log).toHaveBeenCalledTimes(1);
});

// Each status gets its own id, 'order processing' or 'order undefined', so the second round isn't
// taken for a repeat. A missing status counts as a purchase, but a missing reply doesn't, hence
// one call in total.
it.each(['processing', undefined])('counts an order as a purchase whose status is %s', status => {
  trackPurchaseDetail({ status }, [], [], orderOf(`order ${status}`));
  trackPurchaseDetail(undefined, [], [], orderOf('unanswered'));
  expect(logEvent).toHaveBeenCalledTimes(1);
});

it('tells of an active pump once a transaction', async () => {
  const payment = { store_number: '7', pump_number: 3, payment_method: 'gift card', fuel_amount: 20 };
  // Three calls with two distinct ids must give two events.
  for (const transactionId of ['a', 'a', 'b']) await branchComponentFuelPaymentConfirmation({ transactionId }, payment);
  expect(logAttributionEvent).toHaveBeenCalledTimes(2);
  expect(JSON.stringify(vi.mocked(logAttributionEvent).mock.calls)).not.toContain('fuel_amount');
});

// Seven lines give five numbered names and the total 7. Of six rewards the blank one is dropped,
// so 'b' becomes number 2, yet the count stays 6.
it('names the first five lines and rewards, and counts the rest', () => {
  const lines = [1, 2, 3, 4, 5, 6, 7].map(menuItemId => ({ menuItemId }));
  expect(parseCartItems(lines)).toMatchObject({ product_1_name: 1, product_5_name: 5, cart_exceeds_five_items: 7 });
  expect(parseCartItems(lines.slice(0, 3))).toEqual({ product_1_name: 1, product_2_name: 2, product_3_name: 3 });
  const rewards = ['a'.repeat(150), '', 'b', 'c', 'd', 'e'].map(description => ({ description }));
  expect(parseInBagRewards(rewards)).toEqual({
    bag_offer_reward_1: 'a'.repeat(100),
    bag_offer_reward_2: 'b',
    bag_offer_reward_3: 'c',
    bag_offer_reward_4: 'd',
    bag_offer_reward_5: 'e',
    bag_offer_rewards_exceed: 6,
  });
});
