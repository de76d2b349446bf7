import { getPromoCodes } from '#/foundation/orderingHelpers';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';

/** Has the order priced for what was chosen; the review opens with the answer. */
export function openReviewAction(order: OrderRecord, config: ReviewOrderConfig) {
  const { orderId, storeNumber } = order;
  const { paymentType } = config;
  return loadReviewOrderAction({
    orderId,
    storeNumber,
    paymentType,
    promoCode: getPromoCodes(order, paymentType),
    config,
  });
}
