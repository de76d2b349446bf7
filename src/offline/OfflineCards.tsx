import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { CardCarousel } from '#/pay/my-cards/CardCarousel';
import { type GiftCardInfo, readBalance } from '#/state/actions/giftCards/giftCard';
import type { HomeGiftCard } from '#/state/actions/home/customerHome';
import { useAppSelector } from '#/state/hooks';

/** What the phone keeps of a card is all that a register needs. */
const toGiftCard = ({ giftCardID, isPinned, balance, ...card }: HomeGiftCard): GiftCardInfo => ({
  ...card,
  giftCardID: giftCardID || 0,
  balance: readBalance({ balance }),
  isPinned: isPinned ?? false,
  customThreshold: 0,
});

export function OfflineCardsScreen() {
  const { giftCards, rewardsCardNumber } = useAppSelector(state => state.home);
  return (
    <FlowErrorBoundary caughtIn="componentDidCatch" unknownError="offline-card-screen-error">
      <CardCarousel rewardsCardNumber={rewardsCardNumber ?? ''} giftCards={(giftCards ?? []).map(toGiftCard)} />
    </FlowErrorBoundary>
  );
}
