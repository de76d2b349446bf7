/*
 * Shows the spendable points in large text under a heading, and below them the points that expire
 * soon. Both texts come from selectors over the store, so the header follows the store and keeps
 * no state of its own. Where details are wanted, a link beside the expiring points opens the
 * expiration page and then reports the tap through a callback that the caller may replace.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { trackDetailsLinkTapRewardsLanding, trackRewardsDetailsTap } from '#/state/analytics/rewards';
import { useAppSelector } from '#/state/hooks';
import { getExpiringPointsText, getPointsText } from '#/state/reducers/rewards/spendablePoints';
import { useExpirationPage } from '../history/useExpirationPage';

/**
 * Stands in where a caller passes no report of its own, and sends two separate events for one tap.
 */
function trackOnLanding() {
  trackRewardsDetailsTap();
  trackDetailsLinkTapRewardsLanding();
}

type Props = {
  name?: string;
  /** Without a network there is no more to say of what goes soon. */
  hasDetails?: boolean;
  /**
   * Replaces both landing events instead of adding to them, so a caller that passes it has to send
   * whatever it wants reported.
   */
  trackDetails?: () => void;
};

/** What there is to spend, and what of it goes soon. */
export function PointsHeader({ name = 'RUVO REWARDS', hasDetails = false, trackDetails = trackOnLanding }: Props) {
  const openExpiration = useExpirationPage();
  const points = useAppSelector(getPointsText);
  // Where this yields no text, the link goes too: hasDetails alone doesn't bring it up.
  const expiring = useAppSelector(state => getExpiringPointsText(state.rewards.rewardsPointsExpiration));

  // Shared by nothing but the link, so opening the page in another way sends no tap event from
  // here.
  const showDetails = () => {
    openExpiration();
    trackDetails();
  };

  return (
    <View style={styles.header}>
      <Text style={styles.name} accessibilityRole="header">
        {name}
      </Text>
      <Text style={textStyles.display}>
        {points}
        <Text style={styles.unit}> PTS</Text>
      </Text>
      {expiring && (
        <View style={styles.expiring}>
          <Text style={styles.small}>{expiring}</Text>
          {hasDetails && (
            <>
              <Text style={styles.small}>{'  |  '}</Text>
              <WordLink style={styles.details} onPress={showDetails} testID="points_details_bttn">
                DETAILS
              </WordLink>
            </>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    paddingTop: 4,
    paddingBottom: 12,
    paddingHorizontal: sideMargin,
    backgroundColor: colors.white,
  },
  name: { ...textStyles.caption, ...font(Weights.Bold), letterSpacing: 1.5 },
  unit: { ...textStyles.heading, ...font(Weights.Bold) },
  expiring: { flexDirection: 'row', alignItems: 'center' },
  small: { ...textStyles.small, ...font(Weights.SemiBold) },
  // No taller in the header than its line.
  details: { marginVertical: -12 },
});
