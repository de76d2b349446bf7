/*
 * Shows the points that are about to expire and those that recently did, both read from the
 * rewards state and not requested here. Each list is first stripped of entries without points, and
 * the stripped lists then decide everything else: the status sent to analytics, which sections
 * appear, and whether the empty face is drawn instead. The link to the terms stays below in every
 * case.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { HistoryRow } from '#/common/history/HistoryRow';
import { useOnce } from '#/common/hooks/useOnce';
import { getFormattedPoints, webPage } from '#/foundation/commonUtils';
import { ExternalLinks } from '#/foundation/constants';
import { getDateWithFormat } from '#/foundation/dateUtils';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import type { ExpiringPoints } from '#/state/actions/rewards/pointsExpiration';
import { trackPointsExpirationScreenView } from '#/state/analytics/rewards';
import { useAppSelector } from '#/state/hooks';
import { LearnMore } from './LearnMore';

/**
 * A list that is undefined becomes an empty one, and an entry whose points are null counts as 0.
 * Points of 120, 0 and null leave just the entry with 120.
 */
const withPoints = (entries: readonly ExpiringPoints[] = []) => entries.filter(({ points }) => (points ?? 0) > 0);

/** In the words of analytics. */
function getStatus(isExpiring: boolean, hasExpired: boolean) {
  // The combined case has to be tested first; after either single test it could not be reached.
  if (isExpiring && hasExpired) return 'Points Expiration_Points Expiring & Expired Points';
  if (isExpiring) return 'Points Expiration_Points Expiring';
  return hasExpired ? 'Points Expiration_Points Expired' : 'Points Expiration_No Points Expiring';
}

/**
 * `sign` goes straight before the formatted number, so 50 expired points with "-" read "-50 pts".
 */
type SectionProps = { title: string; entries: readonly ExpiringPoints[]; sign?: string };

/**
 * An empty list gives `false`, which React draws as nothing, so no heading stands without rows
 * under it.
 */
const Section = ({ title, entries, sign = '' }: SectionProps) =>
  entries.length > 0 && (
    <View style={styles.section}>
      <Text style={textStyles.heading} accessibilityRole="header">
        {title}
      </Text>
      {entries.map(({ points, timeStamp }, place) => (
        <HistoryRow
          // biome-ignore lint/suspicious/noArrayIndexKey: points of one moment can come in several parts
          key={`${timeStamp} ${place}`}
          title={timeStamp ? getDateWithFormat(timeStamp, 'MM/DD/YY') : 'Date unknown'}
          amount={`${sign}${getFormattedPoints(points ?? 0)} pts`}
        />
      ))}
    </View>
  );

/** Which points go soon, and which have gone. */
export function PointExpirationDetailsScreen({ navigation }: ScreenProps) {
  // Until the state holds an expiration answer this can be undefined; both lists are then empty
  // and the status is the one for no points expiring.
  const expiration = useAppSelector(state => state.rewards.rewardsPointsExpiration);
  const expiring = withPoints(expiration?.pointsExpiringSoon);
  const expired = withPoints(expiration?.pastExpiredPoints);
  // Taken from the filtered lists, so the reported status agrees with the sections on the page: an
  // entry of 0 points does not count as expiring.
  const status = getStatus(expiring.length > 0, expired.length > 0);
  useOnce(() => trackPointsExpirationScreenView({ points_expired_state: status }));

  const openTerms = () =>
    navigation.navigate(webPage(ExternalLinks.externalRuvoRewardsLink, { shouldShowBackButton: true }));

  // The empty face needs both lists to be empty. If only one has entries, that section is drawn
  // and the other leaves itself out.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {expiring.length === 0 && expired.length === 0 && (
        <PageFace
          picture="rewards"
          title="Points Expiring In 90 Days"
          text="Nothing to see here now! Keep on earning and redeeming. Don’t worry: we’ll let you know here if anything is expiring in the next 90 days."
        />
      )}
      <Section title="Points Expiring In 90 Days" entries={expiring} />
      <Section title="Points Expired In The Last 90 Days" entries={expired} sign="-" />
      <LearnMore
        about="about points expiration and Rewards Terms & Conditions."
        onPress={openTerms}
        testID="rewards_terms_bttn"
      />
    </ScrollView>
  );
}

PointExpirationDetailsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Point Expiration</ToolbarTitle>,
  headerRight: <CloseButton />,
} satisfies ScreenOptions;

/**
 * `flexGrow` lets short content fill the height of the scroll view, while longer content can still
 * scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 24, padding: sideMargin },
  section: { gap },
});
