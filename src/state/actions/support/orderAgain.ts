import type { OrderRecord } from '#/state/actions/bag/orderRecord';

export const ORDER_AGAIN = 'ORDER_AGAIN';

export type PastOrder = Pick<OrderRecord, 'storeNumber' | 'deliveryMethod' | 'menuItems'>;

/** Puts the same things into the bag once more. */
export const orderAgainAction = (order: PastOrder) => ({ type: ORDER_AGAIN, order }) as const;
