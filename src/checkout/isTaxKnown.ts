import { isNullOrUndefinedOrZeroLength } from '#/foundation/commonUtils';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

/** An order without its tax can only be paid in the store. A tax of nothing is known, too. */
export const isTaxKnown = ({ tax }: Pick<OrderRecord, 'tax'>) => !isNullOrUndefinedOrZeroLength(tax);
