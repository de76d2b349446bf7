/*
 * Lists the sweepstakes entries held in the transactions state, each with its date, game, points
 * and number of entries. The screen requests nothing itself, so the entries have to be loaded by
 * an action dispatched elsewhere, such as the one behind the history button on the transactions
 * screen. Without entries, a face offers the way to the rewards store. The link about sweepstakes
 * follows the list in both cases, and the note below stays in place.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { HistoryRow } from '#/common/history/HistoryRow';
import { colors } from '#/foundation/colors';
import { resetTabBarAndNavigateToTabScreen, webPage } from '#/foundation/commonUtils';
import { ExternalLinks } from '#/foundation/constants';
import { formatExpiryDate } from '#/foundation/formatters';
import { flex1, footerShadow } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import type { SweepstakeEntry } from '#/state/actions/rewards/transactions';
import { trackSweepsEntryComponentTap } from '#/state/analytics/sweepstakes';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { LearnMore } from './LearnMore';

/**
 * Made once for the module, as it depends on nothing in the screen; it takes effect only when the
 * button on the empty face dispatches it.
 */
const toRewardStore = resetTabBarAndNavigateToTabScreen('RewardsLanding', {
  selectedRewardStoreOffersCategory: 'ALL',
  instant: true,
});

/**
 * Turns an entry into the texts of a row. 500 points and 3 entries give "500 pts" and "3 entries",
 * while a single one reads "1 entry". Missing points count as 0, and a game name of null becomes
 * undefined.
 */
const describe = ({ timeOfOccurrence, pointsRedeemed, gameName, gameEntryCount }: SweepstakeEntry) => ({
  title: timeOfOccurrence ? formatExpiryDate(timeOfOccurrence) : 'Date unknown',
  detail: gameName ?? undefined,
  amount: `${pointsRedeemed ?? 0} pts`,
  note: `${gameEntryCount ?? 0} ${(gameEntryCount ?? 0) > 1 ? 'entries' : 'entry'}`,
});

/**
 * Serves as the list's footer, so it scrolls with the rows and is also drawn under the empty face.
 */
const About = ({ navigation }: ScreenProps) => (
  <LearnMore
    about="about sweepstakes."
    onPress={() => navigation.navigate(webPage(ExternalLinks.externalSweepstakesLink))}
    testID="about_sweepstakes_bttn"
  />
);

/** What the customer has spent on luck. */
export function SweepstakesTransactionsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // Read straight from the state, so the list redraws when the entries there are replaced.
  const entries = useAppSelector(state => state.transactions.sweepStakeTransactions);
  // The position is part of each key because entries can share one time or have none. A tap on a
  // row is only reported to analytics; it opens no page, and `opensNothing` tells the row so.
  return (
    <View style={flex1}>
      <FlatList
        style={flex1}
        contentContainerStyle={styles.list}
        data={entries}
        keyExtractor={({ timeOfOccurrence }, place) => `${timeOfOccurrence} ${place}`}
        renderItem={({ item }) => (
          <HistoryRow
            {...describe(item)}
            opensNothing
            onPress={() => trackSweepsEntryComponentTap({ component_label: item.gameName ?? undefined })}
          />
        )}
        ListEmptyComponent={
          <PageFace
            picture="ticket"
            title="Looks like you haven't entered in the last 12 months."
            button={{
              text: 'Go to Rewards Store',
              // Dispatched rather than passed to `navigation`, unlike the link to the web page in
              // the footer.
              onPress: () => dispatch(toRewardStore),
              testID: 'go_to_rewards_store_bttn',
            }}
          />
        }
        ListFooterComponent={<About navigation={navigation} />}
      />
      <SafeAreaView style={styles.note} edges={{ bottom: 'maximum' }}>
        <Text style={textStyles.small}>
          Note: Sweepstakes Entries will appear within 24 hours. Only the last 12 months of sweepstakes entries are
          displayed.
        </Text>
      </SafeAreaView>
    </View>
  );
}

// `headerLeft` is set to null, which leaves the close button as the one control these options put
// in the header.
SweepstakesTransactionsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Sweepstakes Entries</ToolbarTitle>,
  headerLeft: null,
  headerRight: <CloseButton />,
} satisfies ScreenOptions;

/**
 * `flexGrow` gives the empty face the whole height of the list to fill, without limiting a long
 * list.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, gap, padding: sideMargin },
  note: { ...footerShadow, paddingVertical: 12, paddingHorizontal: sideMargin, backgroundColor: colors.white },
});
