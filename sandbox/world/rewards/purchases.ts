import { toCents } from '../../money';
import { inDays } from '../time';

type PurchaseLine = { name: string; quantity: number; price: number; discount?: { name: string; off: number } };

/** Something bought at a register with the rewards card. */
export type Purchase = {
  id: string;
  at: string;
  storeNumber: string;
  lines: PurchaseLine[];
  points: number;
  /** Points come within a day. */
  isPending?: boolean;
};

const usual: PurchaseLine[][] = [
  [
    { name: 'Medium House Blend Coffee', quantity: 1, price: 2.29 },
    { name: 'Glazed Donut', quantity: 2, price: 2.98, discount: { name: 'Two for less', off: 0.5 } },
  ],
  [{ name: 'Hot Dog', quantity: 1, price: 3.49 }],
  [
    { name: 'Corner Cola', quantity: 1, price: 1.99 },
    { name: 'Trail Mix', quantity: 1, price: 3.49 },
  ],
];

export const sumOf = (lines: readonly PurchaseLine[]) =>
  lines.reduce((sum, { price, discount }) => sum + price - (discount?.off ?? 0), 0);

const POINTS_A_DOLLAR = 10;
export const pointsOn = (dollars: number) => Math.floor((toCents(dollars) * POINTS_A_DOLLAR) / 100);

/** For the first order in the app. */
export const WELCOME_POINTS = 350;

export const createPurchase = (id: string, at: string, lines: PurchaseLine[]): Purchase => ({
  id,
  at,
  storeNumber: '01204',
  lines,
  points: pointsOn(sumOf(lines)),
});

/** Every ninth day for most of a year. */
export const createPastPurchases = (): Purchase[] =>
  Array.from({ length: 36 }, (_, index) =>
    createPurchase(`R${40100 - index}`, inDays(-2 - index * 9), structuredClone(usual[index % usual.length] ?? [])),
  );
