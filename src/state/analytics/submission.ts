import type { DiscountedLine, DiscountedOrder } from '#/foundation/orderingHelpers';
import type { Sent } from '#/foundation/sent';
import type { Id } from './event';

export type Line = DiscountedLine &
  Sent<{
    menuItemId: Id;
    menuItemUUID: Id;
    displayName: string;
    menuItemQuantity: number;
    menuItemPrice: number;
  }>;

export type Order = Pick<DiscountedOrder, 'orderDiscounts'> &
  Sent<{
    orderId: Id;
    transactionId: Id;
    storeNumber: Id;
    deliveryMethod: number;
    totalPrice: number;
    subTotal: number;
    tax: number;
    deliveryFee: number;
    orderCharge: readonly Sent<{ orderChargeValue: number }>[];
    tip: number | string;
    menuItems: readonly Line[];
  }>;

/** An order as it was sent off, with what the customer had chosen. */
export type Submission = { order: Order; isASAPOrder: boolean; pickupDateTime?: string; paymentType?: number };

/** What the gateway answers to it. Whoever records a purchase has to show the answer: some orders fail. */
export type SubmitReply = { status?: string };

/** An order that isn't refused is on its way, whatever the store is doing with it. */
export const isPurchase = (reply: SubmitReply | null | undefined): boolean => !!reply && reply.status !== 'failed';
