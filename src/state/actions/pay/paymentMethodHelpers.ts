import { PaymentTypeTextValue, PlatFormType } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import type { SentCardId } from './cardId';
import { cardIsExpired } from './creditCardHelpers';
import type {
  GiftCardMethod,
  InAppCardMethod,
  PaymentMethodResponse,
  PaymentMethods,
  WalletMethod,
} from './paymentMethodRecord';

/** One way to pay, of whatever kind. */
export type PaymentMethodEntry = {
  readonly isSelected: boolean;
  /** The kind: a `PaymentMethodsType`. */
  readonly paymentMethodId: number;
  /** The gateway's default, also where the card can't pay right now. */
  readonly defaultFlag: boolean;
  /** By this a choice is remembered: the id of the card, or the kind for a phone's wallet. */
  readonly paymentMethodServerId: number;
} & Partial<
  Pick<
    GiftCardMethod,
    | 'alias'
    | 'autoReload'
    | 'balance'
    | 'giftCardNumber'
    | 'imageUrl'
    | 'isVirtual'
    | 'isLocked'
    | 'reloadRuleID'
    | 'sortOrder'
    | 'fdcReloadRuleId'
  > &
    Pick<InAppCardMethod, 'description' | 'cardType' | 'imageURL' | 'expiryDate'> & {
      fdcGiftCardId: SentCardId;
      isExpired: boolean;
    }
>;

export const parsePaymentCommonAttribute = ({ paymentMethodId, defaultFlag }: WalletMethod) => ({
  isSelected: defaultFlag,
  paymentMethodId,
  defaultFlag,
  paymentMethodServerId: paymentMethodId,
});

export const parseGiftCardAttribute = (card: GiftCardMethod) => ({
  paymentMethodServerId: card.giftCardID,
  alias: card.alias,
  autoReload: card.autoReload,
  balance: card.balance,
  giftCardNumber: card.giftCardNumber,
  isVirtual: card.isVirtual,
  isLocked: card.isLocked,
  reloadRuleID: card.reloadRuleID,
  sortOrder: card.sortOrder,
  fdcGiftCardId: card.fdcGiftCardId || undefined,
  fdcReloadRuleId: card.fdcReloadRuleId ?? undefined,
});

export const parseCreditCardAttribute = (card: InAppCardMethod) => ({
  paymentMethodServerId: card.userPaymentSourceId,
  description: card.description,
  cardType: card.cardType,
  imageURL: card.imageURL,
  expiryDate: card.expiryDate,
  isExpired: cardIsExpired(card.expiryDate),
});

/** An empty or locked card pays for nothing. One whose balance wasn't told may be full. */
function toGiftCardEntry(card: GiftCardMethod): PaymentMethodEntry {
  const isEmpty = card.balance !== undefined && card.balance <= 0;
  return {
    ...parsePaymentCommonAttribute(card),
    ...parseGiftCardAttribute(card),
    imageUrl: card.imageUrl,
    isSelected: card.defaultFlag && !isEmpty && !card.isLocked,
  };
}

function toCreditCardEntry(card: InAppCardMethod): PaymentMethodEntry {
  const attributes = parseCreditCardAttribute(card);
  return {
    ...parsePaymentCommonAttribute(card),
    ...attributes,
    isSelected: card.defaultFlag && !attributes.isExpired,
  };
}

const walletKind = () =>
  phone.os === PlatFormType.IOS ? PaymentTypeTextValue.APPLE_PAY : PaymentTypeTextValue.GOOGLE_PAY;

/** The customer's ways to pay on this phone as one list, the kinds in the gateway's order. */
export function parsePaymentMethodsResponse(
  paymentMethods: PaymentMethods | null | undefined,
  grants: PaymentMethodResponse['paymentMethodGrants'] | null | undefined,
  canPayWithWallet: boolean,
): PaymentMethodEntry[] {
  const { giftCard = [], creditCards = [] } = paymentMethods ?? {};
  const wallet = canPayWithWallet ? paymentMethods?.[walletKind()] : undefined;
  const entries: Record<string, () => PaymentMethodEntry[]> = {
    [PaymentTypeTextValue.GIFT_CARD]: () => giftCard.map(toGiftCardEntry),
    [PaymentTypeTextValue.CREDIT_CARD]: () => (grants?.payByCreditCard ? creditCards.map(toCreditCardEntry) : []),
    [walletKind()]: () => (wallet ? [parsePaymentCommonAttribute(wallet)] : []),
  };
  return Object.keys(paymentMethods ?? {}).flatMap(kind => entries[kind]?.() ?? []);
}

type Entries = readonly PaymentMethodEntry[] | null | undefined;

/** The only way to pay counts as chosen. */
export const getSelectedPaymentMethod = (entries: Entries): PaymentMethodEntry | undefined =>
  entries?.length === 1 ? entries[0] : entries?.find(({ isSelected }) => isSelected);

/** Each kind numbers its cards on its own, so an id counts only together with its kind. */
export type PaymentMethodKey = Pick<PaymentMethodEntry, 'paymentMethodId' | 'paymentMethodServerId'>;

const isSamePaymentMethod = (one: PaymentMethodKey, other: PaymentMethodKey) =>
  one.paymentMethodId === other.paymentMethodId && one.paymentMethodServerId === other.paymentMethodServerId;

/** Without a choice all stay as they are. */
export const resetSelectedPaymentMethod = (
  entries: readonly PaymentMethodEntry[],
  selected?: PaymentMethodKey,
): PaymentMethodEntry[] =>
  entries.map(entry => ({ ...entry, isSelected: selected ? isSamePaymentMethod(entry, selected) : entry.isSelected }));

export const getTotalNumberOfPaymentMethodsByType = (entries: Entries, kind: number): number =>
  entries?.filter(({ paymentMethodId }) => paymentMethodId === kind).length ?? 0;
