import { isNullOrUndefined } from '#/foundation/commonUtils/values';
import { DEFAULT_CALL_SUPPORT_MESSAGE } from '#/foundation/constants';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import { type GiftCardInfo, parseGiftCards, type SentGiftCard } from '#/state/actions/giftCards/giftCard';

/** An order whose slip the store scans, as it was sent. */
export type SlipOrder = Sent<{
  orderId: string | number;
  /** A `PaymentType`. */
  paymentType: number;
  transactionIdToDisplay: string | number;
  /** What the barcode says. */
  transactionId: string | number;
  pickupDateTime: string;
  receiptDateTime: string;
  store: Sent<{ storeNumber: string }>;
}>;

/** How many gift cards a customer may hold, and what they may hold, in dollars. */
type GiftCardLimits = Sent<{
  loadAmountMin: number;
  loadAmountMax: number;
  thresholdMin: number;
  thresholdMax: number;
  maxGiftCards: number;
  maxVirtualGiftCards: number;
}>;

type CheckoutFacts = Sent<{
  rewardsCardNumber: string;
  pendingOrdersCount: number;
  rewards: readonly object[];
  autoReloadProperties: GiftCardLimits;
}>;

export type CheckoutDetailsReply = CheckoutFacts &
  Sent<{
    giftCards: readonly (SentGiftCard | null)[];
    orders: readonly (SlipOrder | null)[];
    lockedCardMessage: string;
    customerRewardCardId: string | number;
  }>;

/** All that the customer holds up to a register. */
export type CheckoutDetails = CheckoutFacts & {
  readonly giftCards: readonly GiftCardInfo[];
  readonly orders: readonly SlipOrder[];
  readonly lockedCardMessage: string;
  readonly customerRewardCardId?: string;
};

const PHONE_NUMBER = /(?:1?-?\d{3}-?)?\d{3}-?\d{4}/;

/** Without its first phone number: the screens show one that can be tapped. */
export const removePhoneNumber = (text: string): string => text.replace(PHONE_NUMBER, '').trim();

export const getLockedCardMessage = (message?: string | null): string =>
  isNullOrUndefined(message) ? DEFAULT_CALL_SUPPORT_MESSAGE : removePhoneNumber(message);

export const parseCheckoutDetails = (reply: CheckoutDetailsReply): Parsed<CheckoutDetails> => ({
  rewardsCardNumber: reply.rewardsCardNumber,
  pendingOrdersCount: reply.pendingOrdersCount,
  rewards: reply.rewards,
  autoReloadProperties: reply.autoReloadProperties,
  giftCards: parseGiftCards(reply.giftCards),
  orders: entriesOf(reply.orders),
  lockedCardMessage: getLockedCardMessage(reply.lockedCardMessage),
  customerRewardCardId: reply.customerRewardCardId?.toString(),
});
