/*
 * Turns a parsed receipt into label and value rows, ready to draw. One function lists a bought
 * line with its discounts and sub-items, the other lists the sums from subtotal to total. Both
 * write amounts through the same helper, and the order of the rows is the order on the receipt.
 * Nothing is added up here to get the total: the sums are shown as the receipt states them.
 */
import { RUVO_DELIVERY } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { isDelivery } from '#/foundation/isDelivery';
import { calculateOrderChargeValue } from '#/foundation/orderItemHelpers';
import type { TransactionDetails } from '#/state/actions/rewards/transactionDetails';

type Row = { label: string; value: string; isIndented?: boolean; isBold?: boolean };

type Amount = number | null | undefined;

/**
 * Zero is a known amount and gives "$0.00"; the dash is only for one that is missing.
 */
const money = (amount: Amount) => (typeof amount === 'number' ? formatCurrency(amount) : '–');

/**
 * Derived from the receipt type, so it follows any change to the parsed lines.
 */
type Line = TransactionDetails['itemLine'][number];

/** What was bought: the thing itself, what was taken off, and what is in it. */
export const getLineRows = (line: Line): Row[] => [
  {
    label: [line.quantity || '', line.menuItemName || line.itemDescription, line.fuelQuantityTitle]
      .filter(Boolean)
      .join(' '),
    value: money(line.totalRegularPrice),
  },
  ...line.discounts.map(({ discountDescription, discountAmount }) => ({
    label: `- ${discountDescription ?? ''}`,
    value: money(discountAmount),
    isIndented: true,
  })),
  ...line.subItems.map(({ itemDescription, totalRegularPrice }) => ({
    label: [(totalRegularPrice ?? 0) > 0 && '+', itemDescription].filter(Boolean).join(' '),
    value: money(totalRegularPrice),
    isIndented: true,
  })),
];

type Delivery = NonNullable<TransactionDetails['deliveryDetails']>;

/** What the chain takes for bringing it. A charge that has a name but no sum is none. */
function getOwnDelivery({ ruvoDeliveryFee: fee, ruvoDeliveryFeeTitle: title }: Delivery): Row[] {
  // A number wins, even 0, and an empty title falls back to the standard name.
  if (typeof fee === 'number') return [{ label: title || RUVO_DELIVERY, value: money(fee) }];
  // A title without a number gives no row. With neither of them the delivery reads "FREE!".
  return typeof title === 'string' ? [] : [{ label: RUVO_DELIVERY, value: 'FREE!' }];
}

export function getTotalRows(receipt: TransactionDetails): Row[] {
  const { orderCharge, deliveryDetails, totalGrossAmount, totalTaxSalesAmount, totalPurchaseAmount } = receipt;
  const { deliveryFee, deliveryFeeTitle, tip } = deliveryDetails ?? {};
  // If the charges come to 0, all their rows are left out, not just those that are 0 themselves.
  const hasCharges = calculateOrderChargeValue(orderCharge) !== 0;
  // The service fee needs only to be a number, so 0 is listed as "$0.00", but a tip must be above
  // 0. Only the chain's own delivery row depends on `isDelivery`.
  return [
    { label: 'Subtotal', value: money(totalGrossAmount) },
    ...(isDelivery(receipt) ? getOwnDelivery(deliveryDetails ?? {}) : []),
    ...(typeof deliveryFee === 'number'
      ? [{ label: deliveryFeeTitle || 'Service Fee', value: money(deliveryFee) }]
      : []),
    ...(tip && tip > 0 ? [{ label: 'Tip', value: money(tip) }] : []),
    { label: 'Tax', value: money(totalTaxSalesAmount) },
    ...(hasCharges
      ? orderCharge.map(({ orderChargeTitle, orderChargeValue }) => ({
          label: orderChargeTitle ?? '',
          value: money(orderChargeValue),
        }))
      : []),
    { label: 'Total', value: money(totalPurchaseAmount), isBold: true },
  ];
}
