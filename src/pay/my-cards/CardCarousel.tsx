import { CarouselWithDots } from '../../common/CarouselWithDots';
import { getDeviceWidth } from '../../foundation/layout';
import type { GiftCardInfo } from '../../state/actions/giftCard';
import { GiftCard } from './GiftCard';
import { RewardsCard } from './RewardsCard';

/** What the neighbours of a card take of the window. */
const CAROUSEL_PADDING = 55;

/** The rewards card comes first, unless the customer has pinned a gift card before it. */
export function sortRewardsAndGiftCards(rewardsCardNumber: string, giftCards: readonly GiftCardInfo[]) {
  const pinned = giftCards.find(({ isPinned }) => isPinned);
  if (!pinned) return [rewardsCardNumber, ...giftCards];
  return [pinned, rewardsCardNumber, ...giftCards.filter(({ giftCardID }) => giftCardID !== pinned.giftCardID)];
}

type Props = { rewardsCardNumber: string; giftCards: readonly GiftCardInfo[] };

/** All that the customer can hold up to a register's scanner. */
export const CardCarousel = ({ rewardsCardNumber, giftCards }: Props) => (
  <CarouselWithDots
    data={sortRewardsAndGiftCards(rewardsCardNumber, giftCards)}
    itemWidth={getDeviceWidth() - CAROUSEL_PADDING}
    inactiveSlideScale={1}
    renderItem={card =>
      typeof card === 'string' ? card && <RewardsCard cardNumber={card} /> : <GiftCard cardInfo={card} />
    }
  />
);
