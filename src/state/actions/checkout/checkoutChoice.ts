import type { CheckoutPaymentOption, DeliveryMethods, PaymentType } from '#/foundation/constants';

export type PickupSelection = {
  /** "Today", "Tomorrow" or a date, as it was on the day of the choice. */
  readonly date?: string | null;
  /** "ASAP" or a time like "10:30 am". */
  readonly time?: string | null;
  /** The date itself, "2026-07-01": an order may be placed after midnight. */
  readonly day?: string;
  /** When an order that was placed "as soon as possible" is ready, with the store's offset. */
  readonly readyAt?: string;
};

export const NOT_CHOSEN: PickupSelection = { date: '', time: '' };

type CardId = string | number;

/** What the customer has chosen before the order is reviewed. */
export type ReviewOrderConfig = {
  readonly giftCardID?: CardId;
  readonly paymentType: PaymentType;
  readonly pickup?: PickupSelection | null;
  readonly deliveryMethod?: DeliveryMethods;
  readonly isPayNow?: boolean;
  /** "ASAP", or written "YYYY-DD-MM h:mm a", the day first. */
  readonly deliveryDateTime?: string;
  readonly userPaymentSourceId?: CardId;
};

/** One of the suggested percentages, or an amount of the customer's own in dollars. */
export type TipChoice = { readonly percentage: number } | { readonly amount: number };

/** How the order is to be handed over at the door. What is shown of it is what is sent. */
export type DeliveryWishes = {
  readonly deliveryInstructions: string;
  readonly isContactlessDelivery: boolean;
};

/** What the customer decides over the review. It stays through every new pricing, and while they change something else. */
export type ReviewChoices = {
  readonly tip?: TipChoice;
  readonly isDonating?: boolean;
  readonly wishes?: DeliveryWishes;
};

/** What the screens of checkout keep for one another. */
export type CheckoutUserSelection = {
  readonly paymentMethod: CheckoutPaymentOption;
  readonly pickup: PickupSelection | null;
  readonly paymentType: PaymentType;
  /** A card's id; a phone wallet's payment type; -1 for none. */
  readonly paymentCardId: CardId;
  readonly reviewOrderConfig: ReviewOrderConfig;
  readonly reviewChoices: ReviewChoices;
};
