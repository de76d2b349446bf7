import type { ReactNode } from 'react';
import { CAROUSEL_PADDING } from '#/common/cards/CardFace';
import { RewardsCard } from '#/common/cards/RewardsCard';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { getTestID } from '#/foundation/commonUtils';
import { useDeviceWidth } from '#/foundation/layout';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import { GiftCard } from './GiftCard';

/** The rewards card comes first, unless the customer has pinned a gift card before it. */
export function sortRewardsAndGiftCards(rewardsCardNumber: string, giftCards: readonly GiftCardInfo[]) {
  const pinned = giftCards.find(({ isPinned }) => isPinned);
  if (!pinned) return [rewardsCardNumber, ...giftCards];
  return [pinned, rewardsCardNumber, ...giftCards.filter(card => card !== pinned)];
}

export type ShownCard = string | GiftCardInfo;

type Props = {
  rewardsCardNumber: string;
  giftCards: readonly GiftCardInfo[];
  /** Sets a card among what belongs to it: its number for the rewards card, else the gift card. */
  renderAround?: (card: ShownCard, face: ReactNode) => ReactNode;
  /** Without it there is nothing more to see of a gift card. */
  onOpen?: (card: GiftCardInfo) => void;
};

/** All that the customer can hold up to a register's scanner. */
export function CardCarousel({ rewardsCardNumber, giftCards, renderAround = (_, face) => face, onOpen }: Props) {
  const width = useDeviceWidth();
  const renderFace = (card: ShownCard, index: number) =>
    typeof card === 'string' ? (
      <RewardsCard cardNumber={card} />
    ) : (
      <GiftCard cardInfo={card} onPress={onOpen && (() => onOpen(card))} testID={`gift_card_front_${index}`} />
    );
  return (
    <CarouselWithDots
      data={sortRewardsAndGiftCards(rewardsCardNumber, giftCards)}
      // Beside a small phone's card there is no room for the edge of the next one, with the first letter of what it says.
      itemWidth={width < 360 ? width : width - CAROUSEL_PADDING}
      inactiveSlideScale={1}
      testID={getTestID('mycards_carousel')}
      renderItem={(card, index) => (card ? renderAround(card, renderFace(card, index)) : null)}
    />
  );
}
