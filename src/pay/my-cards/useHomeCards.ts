import { type GiftCardInfo, readBalance } from '#/state/actions/giftCards/giftCard';
import type { HomeGiftCard } from '#/state/actions/home/customerHome';
import { useAppSelector } from '#/state/hooks';

/** Home knows less of a card than the gateway, but all that a register needs. */
const toGiftCard = ({ giftCardID, isPinned, balance, ...card }: HomeGiftCard): GiftCardInfo => ({
  ...card,
  giftCardID: giftCardID || 0,
  balance: readBalance({ balance }),
  isPinned: isPinned ?? false,
  customThreshold: 0,
});

/** The cards as Home knows them, to be scanned while the gateway hasn't answered. */
export function useHomeCards() {
  const { giftCards, rewardsCardNumber } = useAppSelector(state => state.home);
  return { rewardsCardNumber: rewardsCardNumber ?? '', giftCards: (giftCards ?? []).map(toGiftCard) };
}
