/*
 * Turns a register purchase, a fill-up or an app order into the same kind of entry, so that the
 * history can sort and look them up together. Each `describe` function builds the full receipt and
 * shares `describePlace` for the store and `describePoints` for the points. Purchases and fuelings
 * carry their own points, while an order's are worked out anew from its prices through the book.
 */
import type { FastifyRequest } from 'fastify';
import { DeliveryMethods } from '../../../src/foundation/constants/order';
import { PaymentType } from '../../../src/foundation/constants/payment';
import type { TransactionDetailsResponse } from '../../../src/state/actions/rewards/transactionDetails';
import { roundToCents } from '../../money';
import { houseLine } from '../../world/addresses';
import { type Fueling, priceOf } from '../../world/forecourts';
import type { Order } from '../../world/orderRecord';
import { type Purchase, sumOf, WELCOME_POINTS } from '../../world/rewards/purchases';
import { describeOrder } from '../orders/describe';
import { unitPrice } from '../orders/prices';
import { findStore } from '../stores';
import { findRewards, pointsFor } from './book';

/** One visit, order or fill-up. */
export type Entry = { id: string; at: string; receipt: TransactionDetailsResponse };

const TAX_RATE = 0.065;

function describePlace(storeNumber: string): Pick<TransactionDetailsResponse, 'storeLocationID' | 'addresses'> {
  const { address } = findStore(storeNumber);
  const { name, state, zipCode } = address.street.town;
  return {
    storeLocationID: storeNumber,
    addresses: [{ address: houseLine(address), city: name, state, zip: zipCode }],
  };
}

/**
 * While points are pending the total is left out, though the breakdown still names them. A welcome
 * gift is added to the total and gets its own line: 30 points with a gift of 100 would give 130 in
 * all, listed as 30 and 100. A gift of 0 adds no line.
 */
const describePoints = (
  points: number,
  source: string,
  { isPending = false, welcome = 0 } = {},
): TransactionDetailsResponse['loyaltyInfo'] => ({
  status: isPending ? 'PENDING' : 'AVAILABLE',
  ...(!isPending && { pointsEarned: points + welcome }),
  pointsBreakdownInfo: [
    { pointSourceName: source, pointsEarned: points },
    ...(welcome ? [{ pointSourceName: 'Welcome Points', pointsEarned: welcome }] : []),
  ],
});

/** Paid at the register, where the app has no part in it. */
export function describePurchase({ id, at, storeNumber, lines, points, isPending }: Purchase): Entry {
  const gross = roundToCents(sumOf(lines));
  // Tax is rounded by itself before it is added, so the printed amounts add up: a gross of 2.29
  // gives 0.14885, so 0.15, and a total of 2.44.
  const tax = roundToCents(gross * TAX_RATE);
  // `off` is added up as it stands, and a line without a discount counts as 0. The item lines show
  // the same amount with its sign turned, so a discount of 0.50 appears there as -0.5 and in
  // `totalDiscount` as 0.5.
  const saved = lines.reduce((sum, { discount }) => sum + (discount?.off ?? 0), 0);
  return {
    id,
    at,
    receipt: {
      transactionID: id,
      receiptDateTime: at,
      ...describePlace(storeNumber),
      deliveryMethod: DeliveryMethods.IN_STORE_PICKUP,
      customerHubPaymentMethod: PaymentType.IN_STORE,
      itemLine: lines.map(({ name, quantity, price, discount }) => ({
        menuItemName: name,
        quantity,
        totalRegularPrice: price,
        discounts: discount && [{ discountDescription: discount.name, discountAmount: -discount.off }],
      })),
      totalGrossAmount: gross,
      totalTaxSalesAmount: tax,
      totalPurchaseAmount: roundToCents(gross + tax),
      totalDiscount: saved,
      loyaltyInfo: describePoints(points, 'Food and drinks', { isPending }),
    },
  };
}

/**
 * The F in front keeps a fueling apart from an order with the same number, as both stand in one
 * list and are found by id. The price paid serves as gross and as total, with no tax shown. The
 * history passes in paid fuelings only, so the empty default for `paidAt` isn't met there.
 */
export function describeFueling(fueling: Fueling): Entry {
  const { transactionId, storeNumber, gallons = 0, grade, points = 0, paidAt = '' } = fueling;
  // This `priceOf` belongs to the forecourts and takes a fueling; the one in `book` gives an
  // offer's price in points.
  const paid = priceOf(fueling);
  return {
    id: `F${transactionId}`,
    at: paidAt,
    receipt: {
      transactionID: `F${transactionId}`,
      receiptDateTime: paidAt,
      ...describePlace(storeNumber),
      deliveryMethod: DeliveryMethods.IN_STORE_PICKUP,
      customerHubPaymentMethod: PaymentType.IN_STORE,
      itemLine: [{ menuItemName: grade, fuelQuantityTitle: `${gallons} gal`, totalRegularPrice: paid }],
      totalGrossAmount: paid,
      totalTaxSalesAmount: 0,
      totalPurchaseAmount: paid,
      loyaltyInfo: describePoints(points, 'Fuel'),
    },
  };
}

export function describePlacedOrder(request: FastifyRequest, order: Order): Entry {
  const { world } = request;
  const { orderId, customerId, collectedAt = '', storeNumber, placing, deliveryMethod, lines } = order;
  // The amounts, card and delivery details come from the order's own description, so the receipt
  // agrees with what the app shows for the order. Item names are matched by index, so `menuItems`
  // must keep the order of `lines`; without a match the name is undefined.
  const known = describeOrder(request, order);
  const { paymentDetails: card, delivery } = known;
  // The entry is found by `orderId`, while the receipt shows `order.number`. Empty charges are
  // dropped, and a discount joins them as a negative one: 3 off becomes a charge of -3, and 0 adds
  // none. The welcome points appear on just the one order the account remembers as `welcomeOrder`,
  // which `findRewards` sets when it books a first order.
  return {
    id: `O${orderId}`,
    at: collectedAt,
    receipt: {
      transactionID: order.number,
      receiptDateTime: collectedAt,
      ...describePlace(storeNumber),
      deliveryMethod,
      customerHubPaymentMethod: Object.values(PaymentType).find(type => type === placing?.paymentMethodId),
      ccCardType: card?.ccType,
      ccLastFourDigits: card?.ccLastFourDigits,
      ccExpiry: card?.ccExpiry,
      itemLine: lines.map((line, index) => ({
        menuItemName: known.menuItems?.[index]?.displayName,
        quantity: line.quantity,
        totalRegularPrice: roundToCents(unitPrice(line, storeNumber) * line.quantity),
      })),
      totalGrossAmount: known.subTotal,
      totalTaxSalesAmount: known.tax,
      totalPurchaseAmount: known.totalPrice,
      totalDiscount: known.totalDiscount,
      orderCharge: [
        ...(known.orderCharge ?? []).flatMap(charge => charge ?? []),
        ...(known.totalDiscount
          ? [{ orderChargeTitle: 'Discounts & Promotions', orderChargeValue: -known.totalDiscount }]
          : []),
      ],
      deliveryDetails: {
        orderId,
        tip: placing?.tip,
        deliveryFee: known.deliveryFee,
        deliveryFeeTitle: known.deliveryFeeTitle,
        // Without both it was free.
        ...(!known.ruvoDeliveryFeeWaived && {
          ruvoDeliveryFee: known.ruvoDeliveryFee,
          ruvoDeliveryFeeTitle: known.ruvoDeliveryFeeTitle,
        }),
        deliveryAddress: delivery?.deliveryAddress,
        isHelpAvailable: deliveryMethod === DeliveryMethods.IN_APP_DELIVERY,
      },
      loyaltyInfo: describePoints(pointsFor(order, world), 'Ordered in the app', {
        welcome: findRewards(world, customerId).welcomeOrder === orderId ? WELCOME_POINTS : 0,
      }),
    },
  };
}
