import { inDays } from './time';

/** Money that came to a card, or left it. */
export type Movement = {
  at: string;
  kind: 'Card bought' | 'Reload' | 'Auto reload' | 'Purchase' | 'Refund';
  /** Less than nothing when it left. */
  cents: number;
  /** The saved credit card that paid. */
  creditCardId?: number;
};

/** Fills the card up from a credit card, whenever it has less than the threshold. */
export type ReloadRule = {
  id: number;
  creditCardId: number;
  cents: number;
  thresholdCents: number;
  isActive: boolean;
};

export type GiftCard = {
  giftCardID: number;
  giftCardNumber: string;
  pin: string;
  /** Whose wallet it is in; nobody's while it lies in a drawer. */
  customerId?: string;
  /** Has shown the PIN, and may put it into a wallet. */
  shownBy?: string;
  alias: string;
  isPinned: boolean;
  isVirtual: boolean;
  isLocked: boolean;
  isReloadable: boolean;
  /** In dollars: below it the customer wants to be warned. */
  customThreshold: number;
  /** One, unless somebody has asked for another by mistake. Then each of them charges. */
  rules: ReloadRule[];
  /** Oldest first. What they come to is the balance. */
  movements: Movement[];
};

const daysAgo = (days: number) => inDays(-days);

const load = (cents: number, days = 200): Movement => ({ at: daysAgo(days), kind: 'Card bought', cents });

/** Four lunches, and then a reload that makes up for them. */
const month = (start: number): Movement[] => [
  { at: daysAgo(start), kind: 'Purchase', cents: -645 },
  { at: daysAgo(start - 7), kind: 'Purchase', cents: -780 },
  { at: daysAgo(start - 14), kind: 'Purchase', cents: -525 },
  { at: daysAgo(start - 21), kind: 'Purchase', cents: -550 },
  // At the register, in the same moment as the lunch before.
  { at: daysAgo(start - 21), kind: 'Reload', cents: 2500 },
];

export const createGiftCard = (
  card: Partial<GiftCard> & Pick<GiftCard, 'giftCardID' | 'giftCardNumber'>,
): GiftCard => ({
  pin: '20262026',
  alias: '',
  isPinned: false,
  isVirtual: false,
  isLocked: false,
  isReloadable: true,
  customThreshold: 10,
  rules: [],
  movements: [],
  ...card,
});

const ANN = '100021';
const BEN = '100022';

/** In the order in which their owners see them. */
export const createGiftCards = (): GiftCard[] => [
  createGiftCard({
    giftCardID: 31001,
    giftCardNumber: '6006491260310017',
    customerId: ANN,
    alias: 'Road trips',
    movements: [
      load(5000),
      ...[180, 150, 120, 90, 60, 30].flatMap(month),
      { at: daysAgo(2), kind: 'Purchase', cents: -750 },
    ],
  }),
  createGiftCard({
    giftCardID: 31002,
    giftCardNumber: '6006491260310025',
    customerId: ANN,
    alias: 'From Dad',
    movements: [load(715)],
  }),
  // In drawers.
  createGiftCard({ giftCardID: 31010, giftCardNumber: '6006491260310108', movements: [load(2500)] }),
  createGiftCard({
    giftCardID: 31011,
    giftCardNumber: '6006491260310116123',
    pin: '2026',
    isReloadable: false,
    movements: [load(1000)],
  }),
  createGiftCard({ giftCardID: 31012, giftCardNumber: '6006491260310124' }),
  createGiftCard({ giftCardID: 31013, giftCardNumber: '6006491260310132', isLocked: true, movements: [load(2000)] }),
  createGiftCard({
    giftCardID: 31014,
    giftCardNumber: '6006491260310140',
    customerId: BEN,
    movements: [load(3000)],
  }),
];

/** What was answered to wishes that count once, by the id of the request. */
export const createChargeAnswers = () => new Map<string, object>();
