/*
 * Reports a completed order as one 'purchase' event. The cart and the rewards are flattened into
 * numbered fields, merged with the order's own fields and sent through trackEvent, provided that
 * the reply counts as a purchase and the transaction hasn't been reported before.
 */
import { trackEvent } from './analytics';
import type { Id } from './event';
import { createOnce } from './once';
import { isPurchase, type SubmitReply } from './submission';
import { SUCCESSFUL_SUBMISSION_SCREEN } from './vocabulary';

const FIELD_LIMIT = 5;
const TEXT_LIMIT = 100;

/**
 * Numbers start at 1 and values past the limit are dropped: ids [8, 9] become product_1_name 8 and
 * product_2_name 9.
 */
const numbered = (values: readonly unknown[], getName: (number: number) => string) =>
  Object.fromEntries(values.slice(0, FIELD_LIMIT).map((value, index) => [getName(index + 1), value]));

/**
 * Gives the full length, not the excess: 7 values give 7, and 5 give undefined.
 */
const countAbove = (values: readonly unknown[]) => (values.length > FIELD_LIMIT ? values.length : undefined);

/**
 * A line without an id keeps its number, so later products don't move up.
 */
export function parseCartItems(lines?: readonly { menuItemId?: Id | null }[]) {
  if (!lines) return undefined;
  const ids = lines.map(({ menuItemId }) => menuItemId);
  return { ...numbered(ids, number => `product_${number}_name`), cart_exceeds_five_items: countAbove(lines) };
}

/**
 * Blank descriptions are removed before numbering, which closes the gaps, but the count is taken
 * from the full list.
 */
export function parseInBagRewards(rewards?: readonly { description?: string | null }[]) {
  if (!rewards?.length) return undefined;
  const descriptions = rewards.flatMap(({ description }) => description?.slice(0, TEXT_LIMIT) || []);
  return {
    ...numbered(descriptions, number => `bag_offer_reward_${number}`),
    bag_offer_rewards_exceed: countAbove(rewards),
  };
}

type Order = {
  transaction_id: string;
  payment_type: string;
  pickup_option: string;
  store_number: string;
  fulfillment_method: string;
  currency: string;
  value: number;
  coupon: string;
  delivery_tip?: number;
};

/**
 * Shared by all calls for as long as the module is loaded.
 */
const isFirst = createOnce();

export function trackPurchaseDetail(
  reply: SubmitReply | null | undefined,
  lines: Parameters<typeof parseCartItems>[0],
  rewards: Parameters<typeof parseInBagRewards>[0],
  order: Order,
) {
  // The order of the checks matters: a failed reply stops before isFirst, so a later successful
  // attempt with the same id is still reported.
  if (!isPurchase(reply) || !isFirst(order.transaction_id)) return;
  trackEvent('purchase', {
    ...order,
    ...parseCartItems(lines),
    ...parseInBagRewards(rewards),
    app_screen_view: SUCCESSFUL_SUBMISSION_SCREEN,
  });
}
