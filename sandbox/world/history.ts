import type { pickups } from './stores';

const HOUR_MS = 60 * 60 * 1000;
const hoursAgo = (hours: number) => new Date(Date.now() - hours * HOUR_MS).toISOString();

/** An order as the customer's home tells of it. */
export type PastOrder = {
  orderId: string;
  /** What the customer is told at the counter. */
  number: string;
  storeNumber: string;
  pickup: keyof typeof pickups;
  pickedUpAt: string;
};

export type GiftCard = {
  giftCardID: number;
  giftCardNumber: string;
  alias: string;
  balance: number;
  isPinned: boolean;
};

export type History = { orders: PastOrder[]; giftCards: GiftCard[] };

/** What customers have left behind so far. Whoever isn't here is new. */
export const createHistories = () =>
  new Map<string, History>([
    [
      '100021',
      {
        orders: [
          { orderId: '88120', number: '412', storeNumber: '00571', pickup: 'inStore', pickedUpAt: hoursAgo(22) },
          { orderId: '87655', number: '097', storeNumber: '01204', pickup: 'curbside', pickedUpAt: hoursAgo(24 * 6) },
        ],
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
