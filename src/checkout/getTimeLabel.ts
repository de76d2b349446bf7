import { ASAP } from '#/foundation/constants';
import { readStrictly } from '#/foundation/dates';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';

/** The order in which checkout hands a pickup time on: the day before the month. */
export const DELIVERY_TIME = 'YYYY-DD-MM h:mm a';

/** "2026-07-01 10:30 am", or "asap". */
export function getTimeLabel({ pickup, deliveryDateTime }: Pick<ReviewOrderConfig, 'pickup' | 'deliveryDateTime'>) {
  if (!pickup || pickup.time === ASAP) return 'asap';
  return readStrictly(deliveryDateTime, DELIVERY_TIME).format('YYYY-MM-DD h:mm a');
}
