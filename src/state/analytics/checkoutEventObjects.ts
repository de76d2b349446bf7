/*
 * Turns bag lines into the flat item records of the checkout events, one for each line and in the
 * same order. Absent values become empty texts, but a price or quantity of 0 stays a number.
 */
import { isNullOrUndefinedOrZeroLength } from '#/foundation/commonUtils';
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import { MenuBadgeType } from '#/state/actions/menu/menuBadge';

type Line = Pick<OrderMenuItem, 'menuItemId' | 'displayName' | 'badgesList' | 'menuItemPrice' | 'menuItemQuantity'>;

const toText = (value: unknown) => (isNullOrUndefinedOrZeroLength(value) ? '' : String(value));

/** A combo is one item. */
const toItem = ({ menuItemId, displayName, badgesList, menuItemPrice, menuItemQuantity }: Line, index: number) => {
  // Only the first badge is told. With no list, or an empty one, badge is undefined and both badge
  // texts come out empty.
  const [badge] = badgesList ?? [];
  return {
    index,
    item_id: toText(menuItemId),
    item_name: toText(displayName),
    badge_type: badge?.type === MenuBadgeType.UNSPECIFIED ? '' : toText(badge?.type),
    badge_text: toText(badge?.displayName),
    item_category: '',
    price: menuItemPrice ?? ('' as const),
    quantity: menuItemQuantity ?? ('' as const),
  };
};

/** The bag as two events tell it: when checkout begins, and when a payment was chosen. */
export const createBeginCheckoutEventObject = (lines: readonly Line[] = []) => lines.map(toItem);
export const createAddPaymentInfoEventObject = createBeginCheckoutEventObject;
