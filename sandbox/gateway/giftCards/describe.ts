import type { FastifyRequest } from 'fastify';
import type { SentGiftCard } from '../../../src/state/actions/giftCards/giftCard';
import { pictureOf } from '../../addresses';
import type { GiftCard } from '../../world/giftCards';
import { balanceOf } from './accounts';

/** Under this id the card is known where it is reloaded. */
export const reloadIdOf = ({ giftCardID, isReloadable }: GiftCard) => (isReloadable ? giftCardID + 400_000 : '');

/** The ways to pay have a second id for the same purpose, as text. */
export const otherReloadIdOf = ({ giftCardID, isReloadable }: GiftCard) => (isReloadable ? `R${giftCardID}` : '');

export const describeBalance = (card: GiftCard) => ({
  balance: balanceOf(card),
  asOfDateTime: new Date().toISOString(),
});

export const describeGiftCard = (card: GiftCard, request: FastifyRequest) => ({
  ...describeBalance(card),
  giftCardID: card.giftCardID,
  giftCardNumber: card.giftCardNumber,
  alias: card.alias,
  imageUrl: pictureOf(request, 'dishes/rose.gift'),
  isPinned: card.isPinned,
  isLocked: card.isLocked,
  isVirtual: card.isVirtual,
  customThreshold: card.customThreshold,
  sortOrder: 1,
  // Says nothing where there is no rule.
  autoReload: card.rules.length > 0 ? String(card.rules.some(({ isActive }) => isActive)) : '',
});

/** As the lists of cards have it. */
export const describeListedCard = (card: GiftCard, request: FastifyRequest) =>
  ({
    ...describeGiftCard(card, request),
    fdcGiftCardID: reloadIdOf(card),
    reloadRuleID: card.rules.at(-1)?.id ?? '',
  }) satisfies SentGiftCard;
