import { roundToCents } from '../money';
import type { Store } from './stores';
import { inDays } from './time';

/** What the customer has at a pump: first money that is held, then a fill-up, then a receipt. */
export type Fueling = {
  transactionId: string;
  customerId: string;
  storeNumber: string;
  pumpNumber: string;
  /** Held in cents; never more is taken. */
  limit: number;
  /** In milliseconds since 1970. */
  switchedOnAt: number;
  state: 'on' | 'lifted' | 'paid' | 'expired';
  grade?: string;
  gallons?: number;
  /** In dollars a gallon, before anything comes off. */
  price?: number;
  /** In dollars a gallon. */
  discount?: number;
  paidAt?: string;
  points?: number;
};

/** What went through the nozzle, less what comes off, in dollars. */
export const priceOf = ({ gallons = 0, price = 0, discount = 0 }: Fueling) =>
  roundToCents(gallons * (price - discount));

/** By the number on the pump. All others are free. */
const troubles = { '3': 'busy', '4': 'broken' } as const;
export type PumpTrouble = (typeof troubles)[keyof typeof troubles];

export const PUMP_COUNT = 12;

/** By the law of its state an attendant holds the nozzle there. */
const ATTENDED = ['05421'];
export const stateOf = ({ storeNumber, address }: Store) =>
  ATTENDED.includes(storeNumber) ? 'NJ' : address.street.town.state;

const past = (transactionId: string, storeNumber: string, days: number, gallons: number): Fueling => ({
  transactionId,
  customerId: '100021',
  storeNumber,
  pumpNumber: '2',
  limit: 7500,
  switchedOnAt: Date.parse(inDays(-days)),
  state: 'paid',
  grade: 'Unleaded',
  gallons,
  price: 3.209,
  discount: 0,
  paidAt: inDays(-days),
  points: Math.round(gallons * 5),
});

export const createForecourts = () => ({
  /** What the app may offer, in dollars. */
  properties: { maxFillup: 75, presets: [5, 10, 20, 30, 40, 50] },
  troubles: new Map<string, PumpTrouble>(Object.entries(troubles)),
  fuelings: [past('70001', '00571', 23, 11.482), past('70002', '01204', 9, 8.9)],
  lastId: 70002,
});
