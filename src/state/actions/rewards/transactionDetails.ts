/*
 * Describes the receipt of one transaction, reads it from the gateway's answer and builds the
 * actions for loading it. `parseTransactionDetails` first refuses an answer that is no receipt,
 * then replaces the lists that may be missing with real ones, using `parseLine` for each item and
 * `parsePoints` for the loyalty part. The success action takes the parsed form, so an answer has
 * to go through the parser before it is dispatched.
 */
import type { DeliveryMethods, PaymentType } from '#/foundation/constants';
import { type ApiError, unreadableReply } from '#/foundation/errors';
import { entriesOf, type Sent } from '#/foundation/sent';

export const LOAD_TRANSACTION_DETAILS = 'LOAD_TRANSACTION_DETAILS';
export const LOAD_TRANSACTION_DETAILS_SUCCESS = 'LOAD_TRANSACTION_DETAILS_SUCCESS';
export const LOAD_TRANSACTION_DETAILS_FAILURE = 'LOAD_TRANSACTION_DETAILS_FAILURE';

type ReceiptLine = Sent<{
  menuItemName: string;
  itemDescription: string;
  quantity: number;
  fuelQuantityTitle: string;
  totalRegularPrice: number;
  discounts: readonly Sent<{ discountDescription: string; discountAmount: number }>[];
  subItems: readonly Sent<{ itemDescription: string; totalRegularPrice: number }>[];
}>;

/** The receipt of one transaction. */
export type TransactionDetailsResponse = Sent<{
  transactionPurchaseID: string;
  /** Its number on the receipt. */
  transactionID: string;
  totalPurchaseAmount: number;
  totalTaxSalesAmount: number;
  totalGrossAmount: number;
  totalDiscount: number;
  transactionType: string;
  paymentType: number;
  receiptDateTime: string;
  storeLocationID: string;
  itemLine: readonly ReceiptLine[];
  customerHubPaymentMethod: PaymentType;
  deliveryMethod: DeliveryMethods;
  addresses: readonly Sent<{ address: string; city: string; state: string; zip: string }>[];
  ccLastFourDigits: string | number;
  ccCardType: string;
  ccExpiry: string;
  qualifyingReward: Sent<{
    /** One of `RewardStatuses`. */
    spendTowardsRewardStatus: string;
    acceleratedReward: readonly Sent<{ offerName: string; value: number }>[];
  }>;
  orderCharge: readonly Sent<{ orderChargeTitle: string; orderChargeValue: number }>[];
  deliveryDetails: Sent<{
    tip: number;
    deliveryFee: number;
    deliveryFeeTitle: string;
    ruvoDeliveryFee: number;
    ruvoDeliveryFeeTitle: string;
    deliveryAddress: string;
    isHelpAvailable: boolean;
    orderId: string | number;
  }>;
  loyaltyInfo: Sent<{
    /** One of `RewardTransactionStatus`. */
    status: string;
    pointsEarned: number;
    pointsBreakdownInfo: readonly Sent<{ pointSourceName: string; pointsEarned: number }>[];
  }>;
}>;

/**
 * Both inner lists become arrays even when none was sent, so they can be mapped without a check;
 * the other fields of the line may still be missing or null.
 */
const parseLine = ({ discounts, subItems, ...line }: ReceiptLine) => ({
  ...line,
  discounts: entriesOf(discounts),
  subItems: entriesOf(subItems),
});

/**
 * In the breakdown a missing name becomes '' and a null amount undefined, while the total
 * `pointsEarned` passes as it came and may be null.
 */
const parsePoints = ({
  status,
  pointsEarned,
  pointsBreakdownInfo,
}: NonNullable<TransactionDetailsResponse['loyaltyInfo']>) => ({
  status: status ?? undefined,
  pointsEarned,
  pointsBreakdownInfo: entriesOf(pointsBreakdownInfo).map(part => ({
    pointSourceName: part.pointSourceName ?? '',
    pointsEarned: part.pointsEarned ?? undefined,
  })),
});

/** An answer that names neither itself, nor what was bought, nor what it cost, is no receipt. */
export function parseTransactionDetails(sent: TransactionDetailsResponse) {
  const { transactionID, itemLine, totalPurchaseAmount } = sent;
  // One sign of a receipt is enough. The amount is tested by type because 0 is a valid total: `{
  // totalPurchaseAmount: 0 }` passes and gets an empty `itemLine`, while `{}` throws. An empty
  // item list also counts as a sign, but an empty id doesn't.
  if (!transactionID && !itemLine && typeof totalPurchaseAmount !== 'number') throw unreadableReply;
  // The spread comes first so that the parsed lists replace the raw ones. `acceleratedReward` is
  // lifted to the top as a list, while `qualifyingReward` stays as sent. Without `loyaltyInfo`
  // nothing is made up for it, so readers must still check for it.
  return {
    ...sent,
    itemLine: entriesOf(sent.itemLine).map(parseLine),
    addresses: entriesOf(sent.addresses),
    orderCharge: entriesOf(sent.orderCharge),
    loyaltyInfo: sent.loyaltyInfo && parsePoints(sent.loyaltyInfo),
    acceleratedReward: entriesOf(sent.qualifyingReward?.acceleratedReward),
  };
}

/**
 * Follows from the parser, so a field added to its result shows up here by itself.
 */
export type TransactionDetails = Readonly<ReturnType<typeof parseTransactionDetails>>;

export const loadTransactionDetailsAction = (transactionPurchaseID: string) =>
  ({ type: LOAD_TRANSACTION_DETAILS, transactionPurchaseID }) as const;
export const loadTransactionDetailsSuccessAction = (response: TransactionDetails) =>
  ({ type: LOAD_TRANSACTION_DETAILS_SUCCESS, response }) as const;
export const loadTransactionDetailsFailureAction = (error: ApiError) =>
  ({ type: LOAD_TRANSACTION_DETAILS_FAILURE, error }) as const;
