/*
 * Turns the reply about one fill-up into a receipt, and defines the actions that ask for it and
 * report the outcome. `parseFuelTransactionDetail` settles the outer fields, so that ids and date
 * are texts and store and payment are objects, and leaves the loyalty part to `parseLoyalty`. The
 * success action takes the parsed receipt, not the reply, so parsing has to come first, and a
 * reply without item details ends there with an exception.
 */
import { type ApiError, unreadableReply } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

export const LOAD_FUEL_TRANSACTION_DETAILS = 'LOAD_FUEL_TRANSACTION_DETAILS';
export const LOAD_FUEL_TRANSACTION_DETAILS_SUCCESS = 'LOAD_FUEL_TRANSACTION_DETAILS_SUCCESS';
export const LOAD_FUEL_TRANSACTION_DETAILS_FAILURE = 'LOAD_FUEL_TRANSACTION_DETAILS_FAILURE';

type StoreAddress = {
  streetAddress: string;
  city: string;
  stateCode: string;
  postalCode: string;
  countryIsoCode: string;
};

type Payment = {
  /** A `PaymentTypeText`. */
  paymentMethod: string;
  cardType: string;
  lastFour: string;
  expiryDate: string;
};

type ItemDetail = {
  /** The grade. */
  itemDescription: string;
  fuelQuantityTitle: string;
  discountDescription: string;
  /** In dollars a gallon. */
  unitPrice: number;
  /** In gallons. */
  quantity: number;
  totalAmount: number;
  totalDiscount: number;
  subtotal: number;
  taxAmount: number;
};

type LoyaltyInfo = {
  pointsEarned: number;
  pointsBurnt: number;
  /** A `RewardTransactionStatus`. */
  status: string;
  pointsBreakdownInfo: readonly (Sent<{ pointSourceName: string; pointsEarned: number }> | null)[];
};

export type FuelTransactionDetailResponse = Sent<{
  transactionId: string;
  orderId: string;
  transactionDate: string;
  store: Sent<{ storeName: string; storeNumber: string; storeAddress: Sent<StoreAddress> }>;
  payment: Sent<Payment>;
  itemDetail: Sent<ItemDetail>;
  loyaltyInfo: Sent<LoyaltyInfo>;
}>;

/** The receipt of one fill-up. */
export type FuelTransactionDetail = {
  readonly transactionId: string;
  readonly orderId: string;
  readonly transactionDate: string;
  /**
   * Never null itself, but its fields are as sent and may be missing, the address included. The
   * same goes for `payment` and `itemDetail`.
   */
  readonly store: Sent<{ storeName: string; storeNumber: string; storeAddress: Sent<StoreAddress> }>;
  readonly payment: Sent<Payment>;
  readonly itemDetail: Sent<ItemDetail>;
  /**
   * Undefined when the reply had no loyalty part, which differs from a part that is there with
   * nothing earned.
   */
  readonly loyaltyInfo?: {
    readonly pointsEarned?: number;
    readonly pointsBurnt?: number;
    readonly status: string;
    readonly pointsBreakdownInfo: readonly { pointSourceName: string; pointsEarned?: number }[];
  };
};

/**
 * Missing points become undefined and not 0, so a fill-up that earned 0 points can be told from
 * one whose points weren't sent: null gives undefined, 0 stays 0. A missing status or source name
 * becomes an empty text.
 */
const parseLoyalty = ({ pointsEarned, pointsBurnt, status, pointsBreakdownInfo }: Sent<LoyaltyInfo>) => ({
  pointsEarned: pointsEarned ?? undefined,
  pointsBurnt: pointsBurnt ?? undefined,
  status: status ?? '',
  pointsBreakdownInfo: entriesOf(pointsBreakdownInfo).map(source => ({
    pointSourceName: source.pointSourceName ?? '',
    pointsEarned: source.pointsEarned ?? undefined,
  })),
});

/** What was bought is the receipt: without it there is none. */
export function parseFuelTransactionDetail(sent: FuelTransactionDetailResponse): Parsed<FuelTransactionDetail> {
  const { itemDetail } = sent;
  // Only a missing object is refused. An empty one passes, so a receipt may still lack its
  // amounts.
  if (!itemDetail) throw unreadableReply;
  return {
    transactionId: sent.transactionId ?? '',
    orderId: sent.orderId ?? '',
    transactionDate: sent.transactionDate ?? '',
    store: sent.store ?? {},
    payment: sent.payment ?? {},
    itemDetail,
    loyaltyInfo: sent.loyaltyInfo ? parseLoyalty(sent.loyaltyInfo) : undefined,
  };
}

export const loadFuelTransactionDetailsAction = (transactionId: string) =>
  ({ type: LOAD_FUEL_TRANSACTION_DETAILS, transactionId }) as const;
export const loadFuelTransactionDetailsSuccessAction = (response: FuelTransactionDetail) =>
  ({ type: LOAD_FUEL_TRANSACTION_DETAILS_SUCCESS, response }) as const;
export const loadFuelTransactionDetailsFailureAction = (error: ApiError) =>
  ({ type: LOAD_FUEL_TRANSACTION_DETAILS_FAILURE, error }) as const;
