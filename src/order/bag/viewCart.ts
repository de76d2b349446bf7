/*
 * Packs the bag's lines into short JSON texts for an analytics event. describeLine breaks a line
 * into objects of one field each, and packCart fills chunks with them in order.
 */
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import { ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';

/** The service cuts off longer texts. */
const LONGEST_CHUNK = 100;

type Field = Readonly<Record<string, unknown>>;

type Cart = {
  lines: readonly OrderMenuItem[];
  totalPrice?: number | null;
  storeId?: string | number | null;
  fulfillmentMethod: string;
  recommendationId: string;
};

const describeLine = (line: OrderMenuItem, index: number, cart: Cart): Field[] => {
  const [badge] = line.badgesList;
  return [
    { index },
    { currency: 'USD' },
    { screen_view: ORDER_BAG_SCREEN },
    { price: line.menuItemPrice },
    { quantity: line.menuItemQuantity },
    { total_order_value: cart.totalPrice },
    { store_id: cart.storeId },
    { item_id: line.menuItemId },
    { fulfillment_method: cart.fulfillmentMethod },
    { item_name: line.displayName ?? '' },
    { badge_type: badge?.type ?? '' },
    { badge_text: badge?.displayName ?? '' },
    { recommendation_id: cart.recommendationId },
  ];
};

/** The bag's lines as short texts in numbered fields. A text may hold the end of one line and the beginning of the next. */
export function packCart(cart: Cart): Record<`menu_item_data_${number}`, string> {
  const fields = cart.lines.flatMap((line, index) => describeLine(line, index, cart));
  const chunks: Field[] = [];
  let chunk: Field = {};
  let length = 0;
  for (const field of fields) {
    // Summing the fields' own lengths errs on the high side, as each brings its own braces:
    // {"index":0} and {"currency":"USD"} count as 11 + 18 = 29, but merge into 28.
    const added = JSON.stringify(field).length;
    // A field is never split; one that exceeds the limit by itself fills its own chunk. One line's
    // fields add up to over 100, so the same key can't meet itself in a chunk and be overwritten.
    if (length + added > LONGEST_CHUNK) {
      chunks.push(chunk);
      chunk = {};
      length = 0;
    }
    chunk = { ...chunk, ...field };
    length += added;
  }
  if (Object.keys(chunk).length > 0) chunks.push(chunk);
  return Object.fromEntries(chunks.map((one, index) => [`menu_item_data_${index + 1}`, JSON.stringify(one)]));
}
