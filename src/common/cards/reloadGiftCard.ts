import type { ScreenName } from '#/foundation/constants';
import { navigateAction, to } from '#/router/actions';
import type { SentCardId } from '#/state/actions/pay/cardId';

type Card = { giftCardID: number; fdcGiftCardId?: SentCardId | null; fdcReloadRuleId?: SentCardId | null };

/** Where a gift card is filled up on the way to a payment; `from` is where the customer comes back to. */
export const goToReloadGiftCard = (from: ScreenName, { giftCardID, fdcGiftCardId, fdcReloadRuleId }: Card) =>
  navigateAction(
    to('ReloadGiftCardAtCheckout', {
      giftCardID,
      fdcGiftCardID: fdcGiftCardId,
      fdcReloadRuleID: Number(fdcReloadRuleId ?? 0),
      from,
      slideUp: true,
    }),
  );
