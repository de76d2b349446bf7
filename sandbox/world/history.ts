/**
 * Holds the gift cards that known customers start with, by customer id, in a new Map on each call.
 * The balance is a stored number of dollars, such as 42.5, not a sum of movements.
 */
export type GiftCard = {
  giftCardID: number;
  giftCardNumber: string;
  alias: string;
  balance: number;
  isPinned: boolean;
};

export type History = { giftCards: GiftCard[] };

/** What customers have left behind so far. Whoever isn't here is new. */
export const createHistories = () =>
  new Map<string, History>([
    [
      '100021',
      {
        giftCards: [
          {
            giftCardID: 31001,
            giftCardNumber: '6006491260310017',
            alias: 'Road trips',
            balance: 42.5,
            isPinned: false,
          },
          { giftCardID: 31002, giftCardNumber: '6006491260310025', alias: 'From Dad', balance: 7.15, isPinned: false },
        ],
      },
    ],
  ]);
