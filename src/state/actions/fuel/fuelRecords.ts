import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import {
  type PaymentMethodEntry,
  type PaymentMethodReply,
  parsePaymentMethodReply,
  parsePaymentMethodsResponse,
} from '#/state/actions/pay/paymentMethod';
import {
  type BonusOffer,
  type GatewayBonusOffer,
  parseBonusOffers,
  parseRewardStoreOffers,
  type RewardStoreCategory,
  type RewardStoreOffers,
} from '#/state/actions/rewards/rewardOffer';
import { type FuelOffer, type FuelStore, getClaimedFuelOffer, type SentFuelStore } from './fuelHelpers';

/** Pay at the pump, while it is being set up. */
export type CurrentFuelOrder = {
  readonly selectedFuelStore: FuelStore | null;
  /** The customer has chosen or confirmed it, so that no reply puts another one in its place. */
  readonly isStoreKept: boolean;
  /** Empty until the customer has read it off the pump. */
  readonly pumpNumber: string;
  readonly fuelingDollarAmount?: number;
  readonly selectedPaymentMethod?: PaymentMethodEntry;
};

export type FuelRewards = {
  readonly availablePoints: number;
  readonly bonusOffers: readonly BonusOffer[];
  readonly rewardStoreOffers: RewardStoreOffers;
};

/** What the next fill-up will use. */
export const findClaimedFuelOffer = (rewards: FuelRewards | undefined): FuelOffer | undefined =>
  getClaimedFuelOffer(rewards?.bonusOffers, rewards?.rewardStoreOffers);

type Claimable = Pick<FuelOffer, 'offerId' | 'isFuelOfferClaimed'>;

/** At most one is put aside for a fill-up: this one, or none. */
export function claimFuelOffer(rewards: FuelRewards, claimed?: Pick<Claimable, 'offerId'>): FuelRewards {
  // Two services tell of the same offer: one may write its id as a number, the other as a text.
  const isClaimed = ({ offerId }: Claimable) => claimed !== undefined && String(offerId) === String(claimed.offerId);
  const mark = <Offer extends Claimable>(offers: readonly Offer[]) =>
    offers.map(offer => ({ ...offer, isFuelOfferClaimed: isClaimed(offer) }));
  return {
    ...rewards,
    bonusOffers: mark(rewards.bonusOffers),
    rewardStoreOffers: new Map(Array.from(rewards.rewardStoreOffers, ([price, offers]) => [price, mark(offers ?? [])])),
  };
}

export type FuelHomeResponse = Sent<{
  /** The nearest first. */
  fuelStores: readonly (SentFuelStore | null)[];
  bonusOffers: readonly GatewayBonusOffer[];
  rewardStoreOffers: readonly RewardStoreCategory[];
  availablePoints: number;
}>;

export type FuelHomeData = { readonly fuelStores: readonly SentFuelStore[]; readonly fuelRewards: FuelRewards };

export const parseFuelHome = (sent: FuelHomeResponse): Parsed<FuelHomeData> => ({
  fuelStores: entriesOf(sent.fuelStores),
  fuelRewards: {
    availablePoints: sent.availablePoints ?? 0,
    bonusOffers: parseBonusOffers(sent.bonusOffers),
    rewardStoreOffers: parseRewardStoreOffers(sent.rewardStoreOffers),
  },
});

type SentFuelProperties = Sent<{ maxFillup: number; presets: readonly (number | null)[] }>;

export type FuelProperties = {
  /** The most that a pump can be switched on for, in dollars. */
  readonly maxFillup?: number;
  /** Amounts to choose from. */
  readonly presets: readonly number[];
};

const readFuelProperties = ({ maxFillup, presets }: SentFuelProperties): Parsed<FuelProperties> => ({
  maxFillup: maxFillup ?? undefined,
  presets: (presets ?? []).flatMap(preset => preset ?? []),
});

export type FuelPaymentMethodsReply = Omit<PaymentMethodReply, 'fuelProperties'> &
  Sent<{ fuelProperties: SentFuelProperties }>;

export type FuelPaymentMethods = {
  readonly paymentMethods: readonly PaymentMethodEntry[];
  readonly payByCreditCard: boolean;
  readonly fuelProperties?: FuelProperties;
};

export function parseFuelPaymentMethods(
  sent: FuelPaymentMethodsReply,
  canPayWithWallet: boolean,
): Parsed<FuelPaymentMethods> {
  const { paymentMethods, paymentMethodGrants } = parsePaymentMethodReply({
    paymentMethods: sent.paymentMethods,
    paymentMethodGrants: sent.paymentMethodGrants,
  });
  return {
    paymentMethods: parsePaymentMethodsResponse(paymentMethods, paymentMethodGrants, canPayWithWallet),
    payByCreditCard: paymentMethodGrants.payByCreditCard,
    fuelProperties: sent.fuelProperties ? readFuelProperties(sent.fuelProperties) : undefined,
  };
}

/** What a phone's wallet has given out to pay for fuel. */
export type MobilePayResult = {
  readonly transactionIdentifier: string | null;
  readonly paymentData: unknown;
  /** Of the billing address. */
  readonly zipCode?: string;
};
