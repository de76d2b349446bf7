/** What the sandbox knows of a card. Neither its number nor its security code is kept anywhere. */
type Card = {
  id: number;
  /** In the words in which the gateway lists the brands that it supports. */
  brand: string;
  lastFour: string;
  expiryMonth: number;
  expiryYear: number;
  /** Its bank takes it, and then doesn't pay. */
  isDeclined: boolean;
};

/** Reloads gift cards. */
export type SavedCard = Card & { nickname: string };
/** Pays for orders and fuel. */
export type InAppCard = Card;

/** By the numbers in which the app counts the ways to pay. */
export type PaymentKind = 'giftCard' | 'applePay' | 'googlePay' | 'creditCard';
export const paymentKinds: Record<PaymentKind, number> = { giftCard: 1, applePay: 2, googlePay: 3, creditCard: 4 };

type DefaultPayment = { kind: PaymentKind; cardId?: number };

/** Money that was taken for something, an order as a rule, and perhaps given back. */
export type Charge = {
  /** What it was taken for. */
  reference: string;
  kind: PaymentKind;
  cardId?: number;
  cents: number;
  isRefunded: boolean;
};

export type Purse = {
  savedCards: SavedCard[];
  inAppCards: InAppCard[];
  defaultPayment?: DefaultPayment;
  charges: Charge[];
  /** Tokens of phone wallets that have paid. Each is good once. */
  spentTokens: string[];
  isPassInGoogleWallet: boolean;
};

const createPurse = (): Purse => ({
  savedCards: [],
  inAppCards: [],
  charges: [],
  spentTokens: [],
  isPassInGoogleWallet: false,
});

const annsCard: SavedCard = {
  id: 5000,
  brand: 'Visa',
  lastFour: '4242',
  expiryMonth: 11,
  expiryYear: 2044,
  isDeclined: false,
  nickname: 'Everyday',
};

/** By customer. Whoever isn't here has an empty one. */
export const createPurses = () =>
  new Map<string, Purse>([
    ['100021', { ...createPurse(), savedCards: [annsCard], defaultPayment: { kind: 'giftCard', cardId: 31001 } }],
  ]);

export function findPurse({ purses }: { purses: Map<string, Purse> }, customerId: string): Purse {
  const purse = purses.get(customerId) ?? createPurse();
  purses.set(customerId, purse);
  return purse;
}
