/*
 * Shows the barcode of an activated offer with its countdown and, if the customer has a card
 * number, the rewards card as a second page to swipe to. When the countdown ends, it calls
 * redeemedRewardExpired; the notice that the reward is no longer valid appears once the host
 * passes no offer. Nothing about the expiry is kept here.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { useDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { useAppSelector } from '#/state/hooks';
import { RewardsCard } from '../cards/RewardsCard';
import { CarouselWithDots } from '../pictures/CarouselWithDots';
import { ActiveRewardRedemptionExpiryTimer } from './ActiveRewardRedemptionExpiryTimer';
import { OfferBarcode } from './OfferBarcode';

type Props = {
  /** Undefined once no register takes the offer any more. */
  redeemedOffer?: RedeemedOffer;
  /**
   * Handed on to the timer as it is; the host has to drop redeemedOffer in answer.
   */
  redeemedRewardExpired: () => void;
};

/** What the register scans: the offer, and the card that the points go to. */
export function InViewBarcodeContent({ redeemedOffer, redeemedRewardExpired }: Props) {
  const cardWidth = useDeviceWidth() - 2 * sideMargin;
  // Read before the early return below, since hooks must run in the same order whether or not
  // there is an offer.
  const rewardsCardNumber = useAppSelector(state => state.home.rewardsCardNumber);
  if (!redeemedOffer) {
    return (
      <View style={[styles.card, { width: cardWidth }, styles.place, styles.over]}>
        <Text style={styles.title}>Scan Bonus Offer</Text>
        <Text style={styles.text}>This reward is no longer valid.</Text>
      </View>
    );
  }
  const offerCard = (
    <View style={[styles.card, { width: cardWidth }]}>
      <Text style={styles.title}>Scan Bonus Offer</Text>
      <OfferBarcode barcode={redeemedOffer.barcode} width={cardWidth - 56} height={64} />
      <ActiveRewardRedemptionExpiryTimer redeemedOffer={redeemedOffer} onTimerExpiry={redeemedRewardExpired} />
    </View>
  );
  // Without a card number there is a single page, and the dots are hidden.
  const cards = rewardsCardNumber
    ? [offerCard, <RewardsCard key="rewards" cardNumber={rewardsCardNumber} />]
    : [offerCard];
  // A page is one gap wider than its card, which keeps neighbouring cards apart.
  return (
    <CarouselWithDots
      data={cards}
      renderItem={card => card}
      itemWidth={cardWidth + gap}
      inactiveSlideScale={1}
      hideCarouselDots={cards.length === 1}
      style={styles.place}
      testID="redeemed_offer_carousel"
    />
  );
}

/**
 * In the notice, over comes after card in the style list, so its height of 120 and its grey win
 * over 187 and white.
 */
const styles = StyleSheet.create({
  card: {
    height: 187,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  place: { marginTop: gap, marginBottom: 20 },
  over: { height: 120, backgroundColor: colors.lightGrey },
  title: { ...textStyles.title, textAlign: 'center' },
  text: { ...textStyles.heading, textAlign: 'center' },
});
