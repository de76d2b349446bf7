import type { ScreenName } from '#/foundation/constants';
import type { Sent } from '#/foundation/sent';
import { navigateAction, to } from '#/router/actions';
import type { SentCardId } from '#/state/actions/pay/cardId';

type Card = { giftCardID: number } & Sent<Record<'fdcGiftCardId' | 'reloadRuleID' | 'fdcReloadRuleId', SentCardId>>;

/**
 * Where a gift card is filled up on the way to a payment; `from` is where the customer comes back to. Gateways name the card there
 * by one of two ids.
 */
export const goToReloadGiftCard = (from: ScreenName, card: Card) =>
  navigateAction(
    to('ReloadGiftCardAtCheckout', {
      giftCardID: card.giftCardID,
      fdcGiftCardID: card.fdcGiftCardId || card.reloadRuleID,
      fdcReloadRuleID: Number(card.fdcReloadRuleId ?? 0),
      from,
      slideUp: true,
    }),
  );
