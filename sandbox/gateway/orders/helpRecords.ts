/*
 * Turns an order into what the app shows about help: a request that exists already is reported as
 * in progress or refunded, and without one the order's state and age decide whether it may be
 * asked for. The request types are built once, when the module loads, and shared between replies,
 * so a caller must not change them. What is on offer depends on whether the order was delivered or
 * collected.
 */
import { DELIVERY_SUPPORT_METHOD, orderHelpStatus } from '../../../src/foundation/constants/orderHelp';
import { isDelivery } from '../../../src/foundation/isDelivery';
import type { OrderReply, SentHelpRequestType } from '../../../src/state/actions/bag/orderRecord';
import type { Order } from '../../world/orderRecord';

/**
 * 172,800,000 milliseconds, the unit of the difference it is compared with. The comparison is
 * strict, so an order of exactly 48 hours is already too old.
 */
const HELP_MS = 48 * 60 * 60 * 1000;

const type = (requestTypeId: number, requestTypeTitle: string, requestTypeDescription: string) => ({
  requestTypeId,
  requestTypeTitle,
  requestTypeDescription,
});
const reason = (id: number, title: string, requestReasonTitle: string) => ({
  ...type(id, title, 'Tell us more, so that we can put it right.'),
  requestReasonTitle,
});

const refund: SentHelpRequestType = {
  ...type(10, 'I’d like a refund', ''),
  refundRequestTypes: [
    reason(11, 'Something was missing', 'What was missing?'),
    reason(12, 'I got the wrong item', 'Which item was wrong?'),
    reason(13, 'It wasn’t fresh or well made', 'Which item was it?'),
  ],
};
const atStore = [type(21, 'I had an issue at the store', 'What happened?')];
const atDoor = [
  type(31, 'My order was not delivered', 'Where should we have brought it?'),
  type(32, 'My order arrived late', 'How late was it?'),
  type(33, 'I had an issue with my driver', 'What happened?'),
];
const other = type(41, 'Something else', 'How can we help?');

/** Customers can ask for help with an order that the store has made, for two days after they had it. */
const isHelped = ({ state, placing, collectedAt }: Order) =>
  state.startsWith('COMPLETED') && Date.now() - Date.parse(collectedAt ?? placing?.placedAt ?? '') < HELP_MS;

/** How far the customer's call for help has come, or what they can ask for. */
export function describeHelp(order: Order): OrderReply['orderHelp'] {
  const { help } = order;
  if (help) {
    const { REFUNDED, PROCESSING_REQUEST } = orderHelpStatus;
    // Compared with undefined and not by truth, so that a refund of 0 still counts as refunded.
    return help.refund === undefined
      ? { helpStatus: PROCESSING_REQUEST }
      : { helpStatus: REFUNDED, refundAmount: help.refund };
  }
  if (!isHelped(order)) return undefined;
  // The refund comes first and the open question last, with the choices for the way of collection
  // between them.
  return {
    helpStatus: orderHelpStatus.AVAILABEL_FOR_HELP,
    allowedHelpRequestType: [refund, ...(isDelivery(order) ? atDoor : atStore), other],
  };
}

/** Who answers for how it was brought. */
export const supportMethodOf = (order: Order) => (isDelivery(order) ? DELIVERY_SUPPORT_METHOD : undefined);
