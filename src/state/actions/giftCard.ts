/** A gift card as the card screens know it. */
export type GiftCardInfo = {
  giftCardID: number;
  giftCardNumber?: string | null;
  alias?: string | null;
  balance?: number | null;
  /** What the customer calls a low balance. */
  customThreshold: number;
  imageUrl?: string | null;
  isPinned: boolean;
};
