/*
 * Checks the labels, amounts and order of receipt rows. Every input goes through
 * `parseTransactionDetails` first, so the row builders get receipts in the shape the app gives
 * them.
 */
import { expect, it } from 'vitest';
import { parseTransactionDetails, type TransactionDetailsResponse } from '#/state/actions/rewards/transactionDetails';
import { getLineRows, getTotalRows } from './receiptRows';

/**
 * Joins each row into one string and drops the indent and bold flags, so these tests do not cover
 * the styling.
 */
const textOf = (rows: readonly { label: string; value: string }[]) =>
  rows.map(({ label, value }) => `${label}: ${value}`);

// A fee of 0 is still listed as "$0.00", whereas a delivery without any fee or fee title reads
// "FREE!".
it.each<[string, TransactionDetailsResponse, string[]]>([
  ['a visit', {}, ['Subtotal: $9.00', 'Tax: $0.50', 'Total: $9.50']],
  [
    'a delivery that costs something',
    { deliveryMethod: 2, deliveryDetails: { ruvoDeliveryFee: 2.99, deliveryFee: 0, tip: 3 } },
    ['Subtotal: $9.00', 'Ruvo Delivery: $2.99', 'Service Fee: $0.00', 'Tip: $3.00', 'Tax: $0.50', 'Total: $9.50'],
  ],
  ['a free delivery', { deliveryMethod: 2 }, ['Subtotal: $9.00', 'Ruvo Delivery: FREE!', 'Tax: $0.50', 'Total: $9.50']],
  [
    'charges',
    { orderCharge: [{ orderChargeTitle: 'Bag Fee', orderChargeValue: 0.1 }] },
    ['Subtotal: $9.00', 'Tax: $0.50', 'Bag Fee: $0.10', 'Total: $9.50'],
  ],
  ['sums that nobody sent', { totalGrossAmount: null }, ['Subtotal: –', 'Tax: $0.50', 'Total: $9.50']],
])('sums up %s', (_, fields, rows) => {
  // The fields of a case are spread last, so they can override a sum: a null `totalGrossAmount`
  // replaces the 9 and must give a dash.
  const sums = { totalGrossAmount: 9, totalTaxSalesAmount: 0.5, totalPurchaseAmount: 9.5 };
  expect(textOf(getTotalRows(parseTransactionDetails({ ...sums, ...fields })))).toEqual(rows);
});

// "Toasted" has no price and so gets no plus sign, and the fuel has no quantity, so its label
// starts with the name.
it('lists what was bought, what is in it and what was taken off', () => {
  const { itemLine } = parseTransactionDetails({
    itemLine: [
      {
        quantity: 2,
        itemDescription: 'Bagel',
        totalRegularPrice: 5,
        discounts: [{ discountDescription: 'Two for less', discountAmount: -1 }],
        subItems: [{ itemDescription: 'Extra Cheese', totalRegularPrice: 0.5 }, { itemDescription: 'Toasted' }],
      },
      { menuItemName: 'Unleaded', fuelQuantityTitle: '8 gal', totalRegularPrice: 28 },
    ],
  });
  expect(itemLine.flatMap(line => textOf(getLineRows(line)))).toEqual([
    '2 Bagel: $5.00',
    '- Two for less: -$1.00',
    '+ Extra Cheese: $0.50',
    'Toasted: –',
    'Unleaded 8 gal: $28.00',
  ]);
});
