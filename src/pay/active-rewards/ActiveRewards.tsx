import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { useInterval } from '#/common/hooks/useInterval';
import { BarcodeView } from '#/common/pictures/BarcodeView';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { colors } from '#/foundation/colors';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { DelayValue } from '#/foundation/constants';
import { isExpiredDate } from '#/foundation/dateUtils';
import { font, Weights } from '#/foundation/fonts';
import { formatTime } from '#/foundation/formatters';
import { flex1 } from '#/foundation/layout';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const hasRunOut = ({ isTimerExpired, redemptionExpirationTime }: RedeemedOffer) =>
  isTimerExpired === true || isExpiredDate(redemptionExpirationTime);

/** One activated offer. Its barcode goes in the moment in which no register takes it any more. */
function ActiveReward({ offer }: { offer: RedeemedOffer }) {
  const [isOver, setIsOver] = useState(() => hasRunOut(offer));
  useInterval(() => setIsOver(hasRunOut(offer)), isOver ? 0 : DelayValue.ONE_SECOND);
  const { title, barcode, redemptionExpirationTime } = offer;
  return (
    <View style={[styles.offer, isOver && styles.over]}>
      <Text style={styles.title} numberOfLines={2}>
        {title}
      </Text>
      {isOver ? (
        <Text style={styles.text}>This reward is no longer valid.</Text>
      ) : (
        <>
          {barcode ? <BarcodeView text={barcode} height={54} /> : null}
          {redemptionExpirationTime && (
            <Text style={styles.text}>{`Scan it until ${formatTime(Date.parse(redemptionExpirationTime))}`}</Text>
          )}
        </>
      )}
    </View>
  );
}

/** The offers that the customer has activated for the register. */
export function ActiveRewardsScreen({ onMyCardsPress }: { onMyCardsPress: () => void }) {
  const dispatch = useAppDispatch();
  const offers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  if (offers.length === 0) {
    const openRewards = () => dispatch(resetTabBarAndNavigateToTabScreen('Rewards', { instant: true }));
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <PageFace
          picture="rewards"
          title="You have no Active Rewards."
          text="Go to Rewards to get started."
          button={{ text: 'Go to Rewards', onPress: openRewards, testID: 'go_to_rewards_bttn' }}
        />
      </ScrollView>
    );
  }
  return (
    <View style={flex1}>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={styles.hint}>Each barcode can only be scanned once.</Text>
        <CarouselWithDots
          data={offers}
          inactiveSlideScale={1}
          hideCarouselDots={offers.length === 1}
          renderItem={offer => <ActiveReward offer={offer} />}
        />
      </ScrollView>
      <PageFooter main={{ text: 'Scan Rewards Card', onPress: onMyCardsPress, testID: 'scan_rewards_card_bttn' }} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: 24 },
  hint: { ...textStyles.small, marginBottom: 16, textAlign: 'center' },
  offer: {
    minHeight: 220,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    marginHorizontal: 6,
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  over: { backgroundColor: colors.lightGray },
  title: { ...textStyles.title, textAlign: 'center' },
  text: { ...textStyles.body, ...font(Weights.Medium), textAlign: 'center' },
});
