import { inDays } from '../time';
import { type BonusOffer, createBonusOffers, createWelcomeOffers, type StoreOffer } from './offers';
import type { Points } from './points';
import { createPastPurchases, type Purchase } from './purchases';

export * from './extras';
export { type BonusOffer, createRewardStore, type Offer, type StoreOffer } from './offers';
export type { Points } from './points';

/** An offer that the customer activated for a register. */
export type Activation = {
  offerId: string;
  userOfferId?: string;
  barcode?: string;
  couponCode?: string;
  activatedAt: string;
  isScanned: boolean;
};

/** An offer that goes with an order, and the points that it was paid with. */
export type OrderedReward = { offer: BonusOffer | StoreOffer; paid: Points[] };

type GameEntry = { campaignId: string; gameName: string; points: number; at: string };

export type RewardsAccount = {
  points: Points[];
  bonusOffers: BonusOffer[];
  /** How far each punch card is, by its campaign. */
  punches: Record<string, number>;
  /** Cards that had to be begun, and were. */
  begunCards: string[];
  activations: Activation[];
  /** Waits in the bag. */
  inBag: OrderedReward[];
  /** Set aside for the next fill-up. */
  fuelOfferId?: string;
  /** What that costs. It is paid when it is set aside. */
  fuelOfferPaid?: Points[];
  purchases: Purchase[];
  /** Orders whose points are here already. */
  bookedOrders: number[];
  /** The customer's first, which has brought the welcome points too. */
  welcomeOrder?: number;
  entries: GameEntry[];
};

export const createRewardsAccount = (known: Partial<RewardsAccount> = {}): RewardsAccount => ({
  points: [],
  bonusOffers: [],
  punches: {},
  begunCards: [],
  activations: [],
  inBag: [],
  purchases: [],
  bookedOrders: [],
  entries: [],
  ...known,
});

/** By customer. Ann has been around; Ben has just joined. */
export const createRewardsAccounts = () =>
  new Map<string, RewardsAccount>([
    [
      '100021',
      createRewardsAccount({
        points: [
          { points: 180, timeStamp: inDays(-20) },
          { points: 240, timeStamp: inDays(24) },
          { points: 415, timeStamp: inDays(160) },
          { points: 545, timeStamp: inDays(330) },
        ],
        bonusOffers: createBonusOffers('100021'),
        punches: { 'coffee-club': 4 },
        purchases: createPastPurchases(),
        entries: [{ campaignId: 'road-trip', gameName: 'Road trip', points: 100, at: inDays(-6) }],
      }),
    ],
    ['100022', createRewardsAccount({ bonusOffers: createWelcomeOffers('100022') })],
  ]);
