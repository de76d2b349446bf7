import type { Navigation } from '#/router/types';
import type { ReloadIds } from '#/state/actions/giftCards/reloadRule';
import type { SentCardId } from '#/state/actions/pay/cardId';

const isId = (value: unknown): value is SentCardId => typeof value === 'string' || typeof value === 'number';

/** What the opener of a reload says of the card. Without an id of its own there a card can't be reloaded. */
export function readReloadIds({ getParam }: Navigation): ReloadIds {
  const fdcGiftCardID = getParam('fdcGiftCardID');
  return {
    giftCardID: Number(getParam('giftCardID') ?? -1),
    fdcGiftCardID: isId(fdcGiftCardID) ? fdcGiftCardID : '',
    fdcReloadRuleID: getParam('fdcReloadRuleID', 0),
  };
}
